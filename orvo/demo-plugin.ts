/*
 * Adds two handlers to the development server: the first answers requests below `/orvo/service`
 * with the demo's own service, the second serves the demo page at exactly `/orvo/`. Both pass on
 * with `next()` what they have no answer for.
 */
import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const folder = fileURLToPath(new URL('demo/', import.meta.url));

/** Shows the SDK's layers on a development server, with a small map service, under `/orvo/`. */
export function demoPlugin(): Plugin {
  return {
    name: 'sdk-demo',
    configureServer(server) {
      server.middlewares.use('/orvo/service', async (request, response, next) => {
        const { answer } = await server.ssrLoadModule(`${folder}service.ts`);
        // `use` has cut off the mount path, so `answer` sees addresses such as `/tiles/1/2/3`.
        const found = answer(request.url);
        if (!found) return next();
        response.setHeader('content-type', found.type);
        response.end(found.body);
      });
      server.middlewares.use(async (request, response, next) => {
        if (request.url !== '/orvo/') return next();
        const text = await readFile(`${folder}index.html`, 'utf8');
        const html = text.replace('./main.ts', `/@fs/${folder}main.ts`);
        response.setHeader('content-type', 'text/html; charset=utf-8');
        response.end(await server.transformIndexHtml('/orvo/', html));
      });
      const { printUrls } = server;
      server.printUrls = () => {
        printUrls();
        const [address] = server.resolvedUrls?.local ?? [];
        server.config.logger.info(`  ➜  The SDK's layers: ${address}orvo/`);
      };
    },
  };
}
