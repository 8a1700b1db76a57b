/*
 * Pairs the built SDK with plain JavaScript that does comparable work. Each exported entry holds
 * an `sdk` run, a `yardstick` run and a `goal` for the two. Inputs are made once as the module
 * loads, so neither run of a pair includes preparing them.
 */
import orvo from '../../dist/widget/script/new_gis/orvo.js';

const { Point } = orvo.geom;
const { Feature, Value } = orvo.fea;
const reader = new orvo.core.Deserializer();

/**
 * Adds nothing to its base, so its run differs from that of `Point` by the cost of constructing
 * through a subclass alone.
 */
class HostPoint extends Point {}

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

function million(Class) {
  const points = new Array(1e6);
  for (let i = 0; i < 1e6; i++) {
    points[i] = new Class({ x: i, y: i, z: 0, spatialReference: 3857 });
  }
}

/**
 * Made from real instances, so the text carries the type tags that the reader looks classes up by.
 */
const features = JSON.stringify(
  Array.from({ length: 1e4 }, (_, i) => {
    const values = [`Smoke detector ${i}`, i % 40, 'in use'].map(value =>
      Object.assign(new Value(), { value }),
    );
    return new Feature({ values, geometry: new Point({ x: i, y: i }), objectId: i });
  }),
);

export default [
  {
    name: 'a million points against a plain class',
    goal: 1.5,
    sdk: () => million(Point),
    yardstick: () => million(PlainPoint),
  },
  {
    name: 'rebuilding 10,000 features against parsing their JSON',
    goal: 5,
    sdk: () => reader.createJsInstance(features),
    yardstick: () => JSON.parse(features),
  },
  {
    name: "a million points of a host's own class against a plain class",
    goal: 2,
    sdk: () => million(HostPoint),
    yardstick: () => million(PlainPoint),
  },
];
