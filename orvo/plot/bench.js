import orvo from '../../dist/widget/script/new_gis/orvo.js';

const { Point } = orvo.geom;

// The symbol with the most points, with the cursor where its third point will be.
const pipes = new orvo.plot.PipeLayingAlgorithm();
const plot = new orvo.sfs.Plot();
plot.addControlPoint(new Point({ x: 0, y: 0 }));
plot.addControlPoint(new Point({ x: 300, y: 400 }));
const cursor = new Point({ x: 900, y: 0 });

export default [
  {
    name: 'redrawing a pipe line as its cursor moves against making its 80,000 points',
    goal: 3,
    sdk: () => pipes.createGeometries(plot, cursor),
    yardstick: () => Array.from({ length: 8e4 }, (_, i) => new Point({ x: i, y: i })),
  },
];
