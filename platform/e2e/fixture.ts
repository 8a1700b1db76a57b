import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import { test as base, type Frame, type Page } from '@playwright/test';
import { build } from 'vite';
import type { Bridge } from '../bridge.ts';

declare global {
  /** Every page of the fixture shows its bridge to the test. */
  var bridge: Bridge;
  /** What the page was told through `hear`. */
  var heard: unknown[];
  var hear: (value?: unknown) => void;
}

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** The same plain page under every name: a title and a list longer than the screen. */
const pageText = `<!doctype html><meta charset="utf-8"><link rel="stylesheet" href="/page.css">
<h1></h1>${'<p>行</p>'.repeat(50)}
<script type="module">
  import { bridge } from '/shell/page.js';
  window.bridge = bridge;
  window.heard = [];
  window.hear = value => heard.push(value);
  document.querySelector('h1').textContent = bridge.frameName ?? bridge.windowName;
</script>`;

const pageStyles = 'body { margin: 0; font: 16px sans-serif } p { height: 40px; margin: 0 }';

const manifest = {
  name: '试验',
  start: 'index',
  icon: 'widget://icon.svg',
  push: { address: '/push' },
};
const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.wasm': 'application/wasm',
};

/** Serves the built platform with the fixture's pages, and a back end that tells what it received. */
async function startServer() {
  const folder = await mkdtemp(join(tmpdir(), 'platform-'));
  await build({
    configFile: path('../vite.config.ts'),
    logLevel: 'warn',
    build: {
      outDir: folder,
      rolldownOptions: {
        input: { index: path('../index.html'), page: path('../page.ts') },
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: 'shell/[name].js' },
      },
    },
  });

  const answers: Record<string, (request: IncomingMessage, response: ServerResponse) => void> = {
    '/widget/manifest.json': (_, response) => response.end(JSON.stringify(manifest)),
    '/page.css': (_, response) =>
      response.writeHead(200, { 'content-type': types['.css'] }).end(pageStyles),
    '/widget/data/note.txt': (_, response) => response.end('便条'),
    '/time': (_, response) =>
      response.setHeader('cache-control', 'max-age=1000').end(String(performance.now())),
    '/late': (_, response) => setTimeout(() => response.end('{"late":true}'), 400),
    '/hang-up': request => request.socket.destroy(),
    '/not-json': (_, response) => response.end('<html>'),
    '/refuse': (_, response) => response.writeHead(500).end('{"code":"fail"}'),
    '/push': (_, response) =>
      response.writeHead(200, { 'content-type': 'text/event-stream' }).write('data: {"n":1}\n\n'),
    '/echo': async (request, response) => {
      const body = (await buffer(request)).toString('latin1');
      response.end(
        JSON.stringify({
          method: request.method,
          url: request.url,
          type: request.headers['content-type'],
          body,
        }),
      );
    },
  };

  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url!, 'http://localhost');
    const answer = answers[pathname];
    if (answer) return answer(request, response);
    if (pathname.startsWith('/widget/html/')) {
      return response.writeHead(200, { 'content-type': 'text/html' }).end(pageText);
    }
    const file = pathname === '/' ? '/index.html' : pathname;
    const content = await readFile(join(folder, file)).catch(() => undefined);
    const type = types[extname(file)] ?? 'application/octet-stream';
    response.writeHead(content ? 200 : 404, { 'content-type': type }).end(content);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    async stop() {
      server.closeAllConnections();
      server.close();
      await rm(folder, { recursive: true });
    },
  };
}

/** The running app as a test sees it. */
export class App {
  constructor(readonly page: Page) {}

  /** The page of a window or frame, as soon as its bridge is there. */
  async open(name: string): Promise<Frame> {
    await this.page.waitForFunction(wanted => {
      const view = document.querySelector<HTMLIFrameElement>(`iframe[name="${wanted}"]`);
      // Closed to scripts while it shows the browser's own error page.
      return !!(view?.contentDocument?.defaultView as typeof globalThis | null)?.bridge;
    }, name);
    return this.page.frame({ name })!;
  }

  /** Moves a finger over the screen, in its pixels. */
  async swipe(from: [number, number], to: [number, number]): Promise<void> {
    const finger = await this.page.context().newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number, y?: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: x === undefined || y === undefined ? [] : [{ x, y }],
      });
    await touch('touchStart', ...from);
    for (let step = 1; step <= 10; step++) {
      const [x, y] = from.map((start, axis) => start + ((to[axis]! - start) * step) / 10);
      await touch('touchMove', x, y);
    }
    await touch('touchEnd');
    await finger.detach();
  }

  /** Names of the pages in the app, from the back to the front. */
  names(): Promise<string[]> {
    return this.page
      .locator('iframe[name]')
      .evaluateAll(frames => frames.map(frame => (frame as HTMLIFrameElement).name));
  }
}

export const test = base.extend<{ app: App }, { address: string }>({
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of the fixtures here.
    async ({}, use) => {
      const server = await startServer();
      await use(server.address);
      await server.stop();
    },
    { scope: 'worker' },
  ],
  app: async ({ page, address }, use) => {
    await page.goto(address);
    await use(new App(page));
  },
});

export { expect } from '@playwright/test';
