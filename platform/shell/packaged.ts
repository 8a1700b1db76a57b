import { wait } from './dom.ts';
import { manifest } from './manifest.ts';

/*
 * A phone holds the whole package. A browser would fetch every page when it opens, and without
 * reception show its own error page in its place; so the package is kept in the browser, too.
 */

const prefix = 'widget ';
const name = prefix + manifest.version;
/** Pause before the next try, in milliseconds, while there is no reception. */
const pause = 5000;

const isSupported = 'caches' in globalThis && 'serviceWorker' in navigator;

/** Pages of different builds don't fit together. */
export async function dropOldFiles(): Promise<void> {
  if (!isSupported) return;
  const old = (await caches.keys()).filter(key => key.startsWith(prefix) && key !== name);
  await Promise.all(old.map(key => caches.delete(key)));
}

/** The browser's own cache is closed to scripts; requests of the bridge go past it. */
export async function clearCache(): Promise<void> {
  if (!isSupported) return;
  const others = (await caches.keys()).filter(key => !key.startsWith(prefix));
  await Promise.all(others.map(key => caches.delete(key)));
}

/** One file after the other, so that the installer's own requests don't have to wait. */
export async function keepFiles(): Promise<void> {
  if (!isSupported || !manifest.files) return;
  await navigator.serviceWorker.register('packaged.js', { scope: 'widget/' });
  const kept = await caches.open(name);
  for (const file of manifest.files) {
    const address = `widget/${file}`;
    if (await kept.match(address)) continue;
    const load = () => fetch(address, { priority: 'low' }).catch(() => undefined);
    let answer = await load();
    while (!answer) {
      await wait(pause);
      answer = await load();
    }
    if (answer.ok) await kept.put(address, answer);
  }
}
