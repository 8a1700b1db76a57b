import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { files } from './files.ts';
import { createBackend } from './server.ts';

// This file runs as dist/backend/server.js.
const dist = new URL('../', import.meta.url);
const app = createBackend().get('*', files(dist));
const server = serve({ fetch: app.fetch, port: Number(process.env.PORT || 8080) }, () => {
  console.log(`http://localhost:${(server.address() as AddressInfo).port}/`);
});
server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE' || process.env.PORT) throw error;
  // Something else has the usual port: any free one will do.
  server.listen(0);
});
