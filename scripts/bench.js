// Builds and measures: each room's bench in turn, so that none disturbs another.
import { run } from './run.js';

let failed = await run('node scripts/build.js');
for (const room of ['app', 'orvo', 'plansio']) failed ||= await run(`node ${room}/bench.js`);
process.exit(failed);
