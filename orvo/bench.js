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
    geometry: i % 2 ? device(i) : room(i),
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
  return { type: 'Point', coordinates: [i, i + 0.5] };
}

function room(i) {
  const corners = [0, 1, 3, 2, 0].map(corner => [i + (corner & 1), i + (corner >> 1)]);
  return { type: 'Polygon', coordinates: [corners] };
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
