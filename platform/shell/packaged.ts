import { wait } from './dom.ts';
import { addressOf, type Manifest, manifest } from './manifest.ts';
import { isAsking } from './page.ts';
import { openPages } from './windows.ts';

/*
 * A phone holds the whole package. A browser would fetch every page when it opens, and have none
 * without reception; so the package is kept in the browser, too, and the app starts from there.
 *
 * Each build has a cache of its own, so that an open app goes on with its pages while a new build is
 * fetched. The start page is kept last, and only that of the newest build: it says which one starts.
 */

const prefix = 'widget ';
const cacheOf = ({ version }: Manifest) => prefix + version;

/** Pauses before the next look, in milliseconds: without reception, and while the installer waits. */
const pause = { lost: 5000, busy: 300 };

/** Whether a page is on its way, or waits for an answer. */
const isBusy = () => isAsking() || openPages().some(({ arrival }) => arrival.isPending);

const isSupported = 'caches' in globalThis && 'serviceWorker' in navigator;

/** The browser's own cache is closed to scripts; requests of the bridge go past it. */
export async function clearCache(): Promise<void> {
  const names = isSupported ? await caches.keys().catch(() => []) : [];
  const others = names.filter(name => !name.startsWith(prefix));
  await Promise.all(others.map(name => caches.delete(name)));
}

export async function keepFiles(): Promise<void> {
  if (!isSupported || !manifest.files) return;
  // Tells other tabs that this build is open, as long as it is.
  navigator.locks?.request(cacheOf(manifest), { mode: 'shared' }, () => new Promise(() => {}));
  await navigator.serviceWorker.register('packaged.js');
  await navigator.serviceWorker.ready;

  let build = await newestBuild();
  let kept: Build;
  do {
    kept = build;
    await keep(kept);
    // The server may have got another build meanwhile: what is kept would be parts of both.
    build = await newestBuild();
  } while (build.startPage !== kept.startPage);
  await startWith(build);
}

interface Build {
  manifest: Manifest;
  /** With the manifest in it, so that the two always belong together. */
  startPage: string;
}

async function newestBuild(): Promise<Build> {
  const text = await (await load('widget/manifest.json')).text();
  const page = await (await load('./')).text();
  const inPage = text.replaceAll('<', '\\u003c');
  return {
    manifest: JSON.parse(text),
    startPage: page.replace(
      /<head>(<script type="application\/json".*?<\/script>)?/s,
      () => `<head><script type="application/json" id="manifest">${inPage}</script>`,
    ),
  };
}

async function keep({ manifest }: Build): Promise<void> {
  const cache = await caches.open(cacheOf(manifest));
  const shell: { file: string; css?: string[] }[] = Object.values(
    await (await load('shell/files.json')).json(),
  );
  const { pages, parts, others } = manifest.files!;
  const addresses = [
    ...shell.flatMap(({ file, css = [] }) => [file, ...css]),
    ...pages.map(file => addressOf(file, manifest)),
    ...parts.map(file => `widget/${file}`),
    ...others.map(file => addressOf(file, manifest)),
  ].values();
  const keepNext = async () => {
    for (const address of addresses) {
      if (!(await cache.match(address))) await cache.put(address, await load(address));
    }
  };
  // Three files at a time leave room for what the installer asks.
  await Promise.all([keepNext(), keepNext(), keepNext()]);
}

/** What the server holds now; waits for reception. */
async function load(address: string): Promise<Response> {
  while (isBusy()) await wait(pause.busy);
  let isGone = false;
  try {
    const answer = await fetch(address, { priority: 'low', cache: 'no-cache' });
    const content = await answer.blob();
    if (answer.ok) return new Response(content);
    isGone = answer.status < 500;
  } catch {}
  if (isGone) throw new Error(`The server has no ${address}`);
  await wait(pause.lost);
  return load(address);
}

async function startWith({ manifest, startPage }: Build): Promise<void> {
  const former = await (await caches.match('./'))?.text();
  const name = cacheOf(manifest);
  const cache = await caches.open(name);
  const headers = { 'content-type': 'text/html; charset=utf-8' };
  await cache.put('./', new Response(startPage, { headers }));

  const held = (await navigator.locks?.query())?.held ?? [];
  for (const other of await caches.keys()) {
    if (!other.startsWith(prefix) || other === name) continue;
    const isOpen = held.some(lock => lock.name === other);
    await (isOpen ? (await caches.open(other)).delete('./') : caches.delete(other));
  }
  // Nobody has touched the former build yet: the new one takes its place at once.
  if (former && former !== startPage && navigator.userActivation?.hasBeenActive === false)
    location.reload();
}
