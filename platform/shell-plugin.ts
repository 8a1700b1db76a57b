import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const folder = fileURLToPath(new URL('.', import.meta.url));

/**
 * Opens the app on a development server: the shell stands at its root, and the files that the
 * server keeps at its root are found under `widget/`, as in the packaged app.
 */
export function shellPlugin(): Plugin {
  return {
    name: 'shell',
    // The pages themselves are made by an earlier plugin.
    enforce: 'post',
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        if (request.url !== '/') {
          request.url = request.url?.replace(/^\/widget\//, '/');
          return next();
        }
        const text = await readFile(`${folder}index.html`, 'utf8');
        const html = text.replace('./shell/', `/@fs/${folder}shell/`);
        response.setHeader('content-type', 'text/html; charset=utf-8');
        response.end(await server.transformIndexHtml('/', html));
      });
    },
  };
}
