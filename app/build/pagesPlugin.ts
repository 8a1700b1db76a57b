import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Plugin, Rolldown } from 'vite';
import { framePage, type Room, type WindowPage } from '../common/pages.ts';
import { rooms } from '../pages.ts';
import { html } from './html.ts';
import { manifest } from './manifest.ts';

const PREFIX = 'virtual:page/';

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
    pages.set(page, { component: `${path}.vue`, props });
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
      return window
        ? `import 'platform';
           import { openWindowPage } from '/common/windowPage.ts';
           openWindowPage(${JSON.stringify(window)});`
        : `import 'platform';
           import { mount } from '/common/mount.ts';
           import Page from '/${component}';
           mount(Page, ${JSON.stringify(props)});`;
    },
    generateBundle(_, bundle) {
      // Pages name their scripts by content: with the packaged files they tell one build from another.
      const content = createHash('md5');
      const files = {
        pages: [] as string[],
        parts: Object.keys(bundle),
        others: filesIn(packaged),
      };
      for (const file of files.others) {
        content.update(file).update(readFileSync(join(packaged, file)));
      }
      for (const [page, { window }] of pages) {
        const entry = Object.values(bundle).find(
          part => part.type === 'chunk' && part.isEntry && part.name === page,
        ) as Rolldown.OutputChunk;
        const up = '../'.repeat(page.split('/').length);
        const { modules, styles } = needs(entry, bundle);
        const source = html(
          page,
          {
            script: up + entry.fileName,
            modules: modules.map(file => up + file),
            styles: styles.map(file => up + file),
          },
          window,
        );
        const fileName = `html/${page}.html`;
        this.emitFile({ type: 'asset', fileName, source });
        content.update(source);
        files.pages.push(fileName);
      }
      const source = manifestText({ version: content.digest('hex'), files });
      this.emitFile({ type: 'asset', fileName: 'manifest.json', source });
    },
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        if (request.url === '/widget/manifest.json') return response.end(manifestText());
        const page = /^\/widget\/html\/(.+)\.html/.exec(request.url ?? '')?.[1] ?? '';
        const found = pages.get(page);
        if (!found) return next();
        const text = html(page, { script: `/@id/__x00__${PREFIX}${page}` }, found.window);
        response.setHeader('content-type', 'text/html; charset=utf-8');
        response.end(await server.transformIndexHtml(request.url as string, text));
      });
    },
  };
}

const manifestText = (build = {}) =>
  JSON.stringify({ ...manifest(process.env), ...build }, null, 2);

/** Paths of all files in a folder and below. */
const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .sort();

/** Every module and style that a page loads at its start. */
function needs(entry: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle) {
  const modules = new Set<string>();
  const styles = new Set<string>();
  const visit = (chunk: Rolldown.OutputChunk) => {
    for (const file of chunk.imports) {
      const part = bundle[file];
      if (part?.type !== 'chunk' || modules.has(file)) continue;
      modules.add(file);
      visit(part);
    }
    for (const file of chunk.viteMetadata?.importedCss ?? []) styles.add(file);
  };
  visit(entry);
  return { modules: [...modules], styles: [...styles] };
}
