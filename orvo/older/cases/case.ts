import type orvo from '../..';

export type Sdk = typeof orvo;

/** What runs on both builds, and its answer; the older build gives the last one where it differs. */
export type Case = [
  what: string,
  run: (sdk: Sdk) => unknown,
  answer: unknown,
  olderAnswer?: unknown,
];

/** Commands and map tools, which each build has in other namespaces. */
export const toolsOf = ({ basic, analyst, cmds }: Sdk) => ({ ...basic, ...analyst, ...cmds });
