// Measures the built SDK (`npm run build` first): node orvo/bench.js
import { performance } from 'node:perf_hooks';
import GeoJSON from 'ol/format/GeoJSON.js';
import orvo from '../dist/widget/script/new_gis/orvo.js';

const { Point } = orvo.geom;
const { Feature, Value } = orvo.fea;
const reader = new orvo.core.Deserializer();

class PlainPoint {
  constructor(options) {
    this.$type = 'Point';
    this.spatialReference = options.spatialReference;
    this.coordinateDimension = options.coordinateDimension;
    this.x = options.x;
    this.y = options.y;
    this.z = options.z;
  }
}

const features = JSON.stringify(
  repeat(1e4, i => {
    const values = [`Smoke detector ${i}`, i % 40, 'in use'].map(value =>
      Object.assign(new Value(), { value }),
    );
    return new Feature({ values, geometry: new Point({ x: i, y: i }), objectId: i });
  }),
);

const collection = {
  type: 'FeatureCollection',
  features: repeat(2e4, i => ({
    type: 'Feature',
    id: i,
    properties: { name: `Smoke detector ${i}`, floor: i % 40, state: 'in use' },
    geometry: [device, corridor, room][i % 3](i),
  })),
};

// Each bench compares the SDK with a yardstick that does the same in the same run.
const benches = [
  {
    name: 'a million points against a plain class',
    goal: 1.5,
    sdk: () => repeat(1e6, i => new Point({ x: i, y: i, z: 0, spatialReference: 3857 })),
    yardstick: () => repeat(1e6, i => new PlainPoint({ x: i, y: i, z: 0, spatialReference: 3857 })),
  },
  {
    name: 'rebuilding 10,000 features against parsing their JSON',
    goal: 5,
    sdk: () => reader.createJsInstance(features),
    yardstick: () => JSON.parse(features),
  },
  {
    name: "reading 20,000 GeoJSON features against the map engine's reader",
    goal: 1,
    sdk: () => orvo.sfs.FeatureFormatter.fromJson(collection),
    yardstick: () => new GeoJSON().readFeatures(collection),
  },
];

function device(i) {
  return { type: 'Point', coordinates: place(i, 0) };
}

function corridor(i) {
  return { type: 'LineString', coordinates: repeat(12, corner => place(i, corner)) };
}

function room(i) {
  const corners = repeat(24, corner => place(i, corner));
  return { type: 'Polygon', coordinates: [[...corners, corners[0]]] };
}

/** A corner on a circle of some hundred metres, in degrees. */
function place(i, corner) {
  const angle = (corner * Math.PI) / 12;
  return [113 + i / 1e5 + Math.cos(angle) / 1e3, 23 + Math.sin(angle) / 1e3];
}

function repeat(count, make) {
  const made = new Array(count);
  for (let i = 0; i < count; i++) made[i] = make(i);
  return made;
}

function time(run) {
  const start = performance.now();
  run();
  return performance.now() - start;
}

const median = values => values.sort((a, b) => a - b)[values.length >> 1];

for (const { name, goal, sdk, yardstick } of benches) {
  const rounds = Array.from({ length: 15 }, () => [time(sdk), time(yardstick)]).slice(4);
  const [own, other] = [0, 1].map(side => median(rounds.map(round => round[side])));
  const ratio = (own / other).toFixed(2);
  console.log(`${name}: ${ratio} times (${own.toFixed(0)} ms), goal ${goal}`);
}
