export interface Manifest {
  name: string;
  /** The page of the root window. */
  start: string;
  /** A picture's `widget://` address. */
  icon: string;
  permissions?: string[];
  push?: { address: string };
  /** What the package holds, from its folder; absent while developing. */
  files?: string[];
  /** Another text for every other content. */
  version?: string;
}

export const manifest: Manifest = await fetch('widget/manifest.json').then(answer => answer.json());
