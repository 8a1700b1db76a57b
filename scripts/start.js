// Builds the app and serves it with the stand-in back end.
import { run } from './run.js';

if ((await run('node scripts/build.js')) !== 0) process.exit(1);
await import('../dist/backend/server.js');
