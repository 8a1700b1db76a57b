import type { Bridge } from './bridge.ts';

type Shell = { bridgeOf?: (page: Window) => Bridge };

/** The document that runs the app holds this page and hands it its bridge. */
const shell = globalThis.parent as (Window & Shell) | undefined;
const [folder, isPacked] = globalThis.location?.href.split('widget/html/') ?? [];
// Opened by itself, a page can't work: the app starts instead.
if (!shell?.bridgeOf && isPacked) location.replace(folder);

export const bridge = shell?.bridgeOf?.(window) as Bridge;
