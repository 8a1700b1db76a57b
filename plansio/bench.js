// Measures the built library (`npm run build` first): node plansio/bench.js
import WKT from 'ol/format/WKT.js';
import wkx from 'wkx';
import '../dist/widget/script/gis_common/plansio.js';

const VERTICES = 10_000;
const ROUNDS = 100;

const ring = Array.from({ length: VERTICES }, (_, index) => {
  const angle = (-2 * Math.PI * index) / VERTICES;
  return `${12950000 + 400 * Math.cos(angle)} ${4865000 + 300 * Math.sin(angle)}`;
});
const text = `POLYGON((${[...ring, ring[0]].join(',')}))`;

const { GeoWKBHelper, GeoWKTHelper } = globalThis.Plansio.Qmap.Geometry;
const { eNDR } = globalThis.Plansio.Qmap.Utils.ByteOrderStyle;
const polygon = GeoWKTHelper.BuildGeometryFromWKT(text);

const mapEngine = new WKT();
const enginePolygon = mapEngine.readGeometry(text);
const wkxPolygon = wkx.Geometry.parse(text);
const bytes = wkxPolygon.toWkb();

/** Each task has the library's way and that of another, which does the same. */
const tasks = [
  {
    name: "reading a polygon's text against the map engine",
    ours: () => GeoWKTHelper.BuildGeometryFromWKT(text),
    theirs: () => mapEngine.readGeometry(text),
  },
  {
    name: "writing a polygon's text against the map engine",
    ours: () => GeoWKTHelper.BuildWellKnownText(polygon, false),
    theirs: () => mapEngine.writeGeometry(enginePolygon),
  },
  {
    name: "reading a polygon's bytes against wkx",
    ours: () => GeoWKBHelper.BuildGeometryFromWKB(bytes),
    theirs: () => wkx.Geometry.parse(bytes),
  },
  {
    name: "writing a polygon's bytes against wkx",
    ours: () => GeoWKBHelper.BuildWellKnownBinary(polygon, eNDR),
    theirs: () => wkxPolygon.toWkb(),
  },
];

if (tasks[1].ours() !== tasks[1].theirs()) throw new Error('The texts differ');
if (!bytes.equals(new Uint8Array(tasks[3].ours().buffer))) throw new Error('The bytes differ');

function time(task) {
  const start = performance.now();
  task();
  return performance.now() - start;
}

const median = times => times.sort((a, b) => a - b)[times.length >> 1];

for (const { name, ours, theirs } of tasks) {
  const times = [[], []];
  // Taken in turns, so that both meet the same state of the machine.
  for (let round = 0; round < ROUNDS; round++) {
    times[0].push(time(ours));
    times[1].push(time(theirs));
  }
  const [own, other] = times.map(median);
  const ratio = (own / other).toFixed(2);
  console.log(`plansio: ${name}: ${own.toFixed(2)} ms, ${ratio} of ${other.toFixed(2)} ms`);
}
