import { loadText } from './load-text.ts';

export interface Manifest {
  name: string;
  /** The page of the root window. */
  start: string;
  /** A picture's `widget://` address. */
  icon: string;
  permissions?: string[];
  push?: { address: string };
  /** What the package holds, from its folder; absent while developing. */
  files?: {
    pages: string[];
    /** Scripts, styles and pictures that are named after their content. */
    parts: string[];
    others: string[];
  };
  /** Another text for every other content. Each page says in `data-build` to which it belongs. */
  version?: string;
}

const address = 'widget/manifest.json';
/** A start page that the browser has kept brings its manifest along, so that both are of one build. */
const text = document.querySelector('#manifest')?.textContent ?? (await loadText(address));
if (!text) {
  document.body.replaceChildren(document.querySelector('#start .again')!);
  // The tap there starts anew.
  await new Promise(() => {});
}

export const manifest: Manifest = JSON.parse(text!);

/** Where a packaged file is found. Builds share names, so the address says which build is meant. */
export const addressOf = (file: string, { version } = manifest) =>
  `widget/${file}${version ? `?${version}` : ''}`;

/** Whether the server has got another build since the app started. */
export async function isOutdated(): Promise<boolean> {
  const newest = await loadText(address);
  return !!newest && JSON.parse(newest).version !== manifest.version;
}
