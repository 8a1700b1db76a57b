/*
 * Type-checks the rooms side by side; one failure exits with 1.
 */
import { runAll } from './run.js';

await runAll([
  ...['platform', 'orvo', 'plansio', 'backend'].map(room => `tsc -p ${room}`),
  'vue-tsc -p app',
  'tsc -p app/e2e',
  'node orvo/older/types.js',
]);
