// Writes dist/widget/, the packaged app as the platform opens it.
import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import { root, runAll } from './run.js';

await rm(join(root, 'dist'), { recursive: true, force: true });
await runAll(
  ['platform', 'app', 'orvo', 'orvo/older', 'plansio', 'backend'].map(
    room => `vite build --config ${room}/vite.config.ts`,
  ),
);
