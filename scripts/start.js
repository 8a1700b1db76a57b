// Serves the built app with the stand-in back end; builds first where nothing is built yet.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root, run } from './run.js';

const server = join(root, 'dist/backend/server.js');
if (!existsSync(server) && (await run('node scripts/build.js')) !== 0) process.exit(1);
await import(pathToFileURL(server).href);
