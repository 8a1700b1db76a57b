import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Plugin, Rolldown } from 'vite';
import { framePage, type Room, type WindowPage } from '../common/pages.ts';
import { rooms } from '../pages.ts';
import { dropUnusedStyles, extractFonts, takePages } from './bundle.ts';
import { html } from './html.ts';
import { manifest } from './manifest.ts';

const PREFIX = 'virtual:page/';

/** Shorter styles stand in the pages' own files, in characters: on a slow line, each file costs more. */
const LARGE = 10_000;

interface Page {
  window?: WindowPage;
  /** Path of the component, from the `app` folder. */
  component?: string;
  props?: Record<string, unknown>;
}

const pages = new Map<string, Page>();
for (const [room, { windows = [], pages: own = {} }] of Object.entries<Room>(rooms)) {
  for (const window of windows) pages.set(window.page, { window });
  for (const [page, row] of Object.entries(own)) {
    const { component, props } = typeof row === 'string' ? { component: row, props: {} } : row;
    const path = component.includes('/') ? component : `${room}/${component}`;
    pages.set(page, { component: path.endsWith('.ts') ? path : `${path}.vue`, props });
  }
}
for (const { window } of pages.values()) {
  if (window && !pages.has(framePage(window))) {
    throw new Error(`${window.page} opens ${framePage(window)}, which no page table has`);
  }
}

/** Entries for the bundler, one for each page. */
export const pageEntries = Object.fromEntries([...pages.keys()].map(page => [page, PREFIX + page]));

/** Makes the pages' scripts and HTML files from the page tables, in the build and while developing. */
export function pagesPlugin(): Plugin {
  let packaged = '';
  return {
    name: 'pages',
    // After the bundler's own steps, which drop the chunks that held nothing but styles.
    enforce: 'post',
    configResolved({ publicDir }) {
      packaged = publicDir;
    },
    resolveId: id => (id.startsWith(PREFIX) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${PREFIX}`)) return;
      const { window, component, props } = pages.get(id.slice(PREFIX.length + 1)) as Page;
      if (component?.endsWith('.ts')) return `import 'platform'; import '/${component}';`;
      return window
        ? `import 'platform';
           import { openWindowPage } from '/common/windowPage.ts';
           openWindowPage(${JSON.stringify(window)});`
        : `import 'platform';
           import { mount } from '/common/mount.ts';
           import Page from '/${component}';
           mount(Page, ${JSON.stringify(props)});`;
    },
    generateBundle: {
      // The bundler itself completes scripts until then.
      order: 'post',
      handler(_, bundle) {
        const fonts = extractFonts(this, bundle);
        const built = takePages(bundle);
        const sources = new Map<string, string>();
        for (const [page, { window }] of pages) {
          const { script, modules, styles } = built.get(page)!;
          const up = '../'.repeat(page.split('/').length);
          const assets = {
            script,
            modules: modules.map(file => up + file),
            styles: styles.map(file => {
              const text = String((bundle[file] as Rolldown.OutputAsset).source).trim();
              return text.length > LARGE ? { href: up + file } : { text: inPage(text, up) };
            }),
          };
          sources.set(`html/${page}.html`, html(page, assets, window));
        }

        dropUnusedStyles(bundle, [...sources.values()]);

        // Pages name what they share by content: with the packaged files they tell one build from another.
        const content = createHash('md5').update([...sources.values()].join());
        const others = filesIn(packaged);
        for (const file of others) content.update(file).update(readFileSync(join(packaged, file)));
        const version = content.digest('hex');

        for (const [fileName, text] of sources) {
          const source = text.replace('<html', `<html data-build="${version}"`);
          this.emitFile({ type: 'asset', fileName, source });
        }
        const files = {
          pages: [...sources.keys()],
          parts: [...Object.keys(bundle), ...fonts],
          others,
        };
        const source = manifestText({ version, files });
        this.emitFile({ type: 'asset', fileName: 'manifest.json', source });
      },
    },
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        if (request.url === '/widget/manifest.json') return response.end(manifestText());
        const page = /^\/widget\/html\/(.+)\.html/.exec(request.url ?? '')?.[1] ?? '';
        const found = pages.get(page);
        if (!found) return next();
        const script = { src: `/@id/__x00__${PREFIX}${page}` };
        const text = html(page, { script }, found.window);
        response.setHeader('content-type', 'text/html; charset=utf-8');
        response.end(await server.transformIndexHtml(request.url as string, text));
      });
    },
  };
}

const manifestText = (build = {}) =>
  JSON.stringify({ ...manifest(process.env), ...build }, null, 2);

/** Styles as they read in a page that lies so far below; files name one another from where they lie. */
const inPage = (styles: string, up: string) => styles.replaceAll('url(../', `url(${up}`);

/** Paths of all files in a folder and below. */
const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .sort();
