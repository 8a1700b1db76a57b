// Reads and writes a large polygon as OGC text, against the map engine's own text format.
import WKT from 'ol/format/WKT.js';
import '../dist/widget/script/gis_common/plansio.js';

const VERTICES = 10_000;
const ROUNDS = 60;

const ring = Array.from({ length: VERTICES }, (_, index) => {
  const angle = (-2 * Math.PI * index) / VERTICES;
  return `${12950000 + 400 * Math.cos(angle)} ${4865000 + 300 * Math.sin(angle)}`;
});
const text = `POLYGON((${[...ring, ring[0]].join(',')}))`;

const { GeoWKTHelper } = globalThis.Plansio.Qmap.Geometry;
const engine = new WKT();
const [mine, theirs] = [GeoWKTHelper.BuildGeometryFromWKT(text), engine.readGeometry(text)];
const tasks = {
  read: [() => GeoWKTHelper.BuildGeometryFromWKT(text), () => engine.readGeometry(text)],
  write: [() => GeoWKTHelper.BuildWellKnownText(mine, false), () => engine.writeGeometry(theirs)],
};

if (tasks.write.some(write => write() !== text)) throw new Error('The texts differ');

function time(task) {
  const start = performance.now();
  task();
  return performance.now() - start;
}

const median = times => times.sort((a, b) => a - b)[times.length >> 1];

for (const [name, [ours, engines]] of Object.entries(tasks)) {
  const times = [[], []];
  // Taken in turns, so that both meet the same state of the machine.
  for (let round = 0; round < ROUNDS; round++) {
    times[0].push(time(ours));
    times[1].push(time(engines));
  }
  const [own, other] = times.map(median);
  const ratio = (own / other).toFixed(2);
  console.log(
    `plansio: ${name} a polygon of ${VERTICES} vertices: ${own.toFixed(2)} ms, ` +
      `${ratio} of the map engine's ${other.toFixed(2)} ms`,
  );
}
