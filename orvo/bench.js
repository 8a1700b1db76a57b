// Measures the built SDK (`npm run build` first): node orvo/bench.js
import { readdirSync } from 'node:fs';
import { performance } from 'node:perf_hooks';

function time(run) {
  const start = performance.now();
  run();
  return performance.now() - start;
}

const median = values => values.sort((a, b) => a - b)[values.length >> 1];

// Each bench compares the SDK with a yardstick that does the same in the same run.
for (const file of readdirSync(import.meta.dirname, { recursive: true })) {
  if (!/[/\\]bench\.js$/.test(file)) continue;
  const { default: benches } = await import(`./${file}`);
  for (const { name, goal, sdk, yardstick } of benches) {
    const rounds = Array.from({ length: 15 }, () => [time(sdk), time(yardstick)]).slice(4);
    const [own, other] = [0, 1].map(side => median(rounds.map(round => round[side])));
    const ratio = (own / other).toFixed(2);
    console.log(`${name}: ${ratio} times (${own.toFixed(0)} ms), goal ${goal}`);
  }
}
