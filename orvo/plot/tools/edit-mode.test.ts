/*
 * Drives `EditMode` as a pointer would, on symbols that `open` has finished and handed over. The
 * tests move, turn and reshape them, then compare the elements' geometries and the plot's points
 * with worked values or with a fresh drawing. The last one also takes `PlotTool` through a
 * drawing, since both tools draw roughly until the pointer is done.
 */
import { expect, test } from 'vitest';
import { Element } from '../../elements/element';
import { PlotElement } from '../../elements/plot-element';
import { points } from '../../geometry/drawn';
import type { Polyline } from '../../geometry/lines/polyline';
import { Point } from '../../geometry/point';
import { ElementLayer } from '../../layers/element-layer';
import { PipeLayingAlgorithm, PlotTool, PointAlgorithm, PolylineAlgorithm } from '..';
import type { PlotAlgorithm } from '../plot-algorithm';
import { classes, draw, samples } from '../samples';
import { EditMode } from './edit-mode';

/** A symbol as it is after its drawing has ended. */
function open(algorithm: PlotAlgorithm, controls: string) {
  const element = new PlotElement({ algorithm });
  element.plot.setControlPoints(points(controls));
  // One element for each part must exist beforehand, because `updateElement` puts geometries into
  // the elements by their place.
  for (const _ of algorithm.createGeometries(element.plot)!) element.add(new Element());
  const edit = new EditMode({ plotLayer: new ElementLayer(), srid: 3857 });
  // This has to precede `updateElement`, which works on the element set here. It also makes the
  // origin the start of the next drag.
  edit.beginEdit(element, new Point());
  edit.updateElement(true);
  const parts = element.elements as Element[];
  return { edit, plot: element.plot, parts, part: parts[0]! };
}

test('a symbol whose part is its control point moves once', () => {
  const { edit, plot, part } = open(new PointAlgorithm(), '5 5');
  edit.drag(new Point({ x: 10, y: 2 }));
  // The drag from 0 0 to 10 2 takes 5 5 to 15 7. Shifting the shared vertex twice would end at 25
  // 9.
  expect(part.geometry).toMatchObject({ x: 15, y: 7 });
  expect(plot).toMatchObject({ controlPoints: [{ x: 15, y: 7 }], centerPoint: { x: 15, y: 7 } });
});

test('a symbol turns about its middle, as far as its handle is dragged', () => {
  const { edit, plot, part } = open(new PolylineAlgorithm(), '4 0,-4 0');
  edit.editingPoint(plot.rotatePoint, new Point({ x: 2 }));
  // In the middle there is no direction.
  edit.drag(new Point());
  edit.drag(new Point({ y: 3 }));
  // Only the pointer's direction counts: dragged to 0 3, the handle stays 2 from the middle. The
  // same quarter turn takes the end at 4 0 to 0 4.
  const [x, y] = [expect.closeTo(0), expect.closeTo(2)];
  expect(plot.rotatePoint).toMatchObject({ x, y });
  expect(part.geometry!.asWkt(3)).toBe('linestring(0.000 4.000,-0.000 -4.000)');
});

test.each(samples)('%s is after a drag as its drawing has left it', (name, sample) => {
  const { edit, plot, parts } = open(new classes[name](), sample.points);
  const [start] = plot.controlPoints;
  // The handle is the plot's own point, as that is what gets shifted. The drag goes nowhere, yet
  // it redraws the symbol roughly and `endEdit` then redraws it in full.
  edit.editingPoint(start!, start!.copy());
  edit.drag(start!.copy());
  edit.endEdit();
  const drawn = draw(name, points(sample.points));
  // `updateElement` normalizes parts once the drag is over, so the fresh drawing needs the same
  // before the texts can agree.
  for (const part of drawn) part.normalize();
  expect(parts.map(({ geometry }) => geometry!.asWkt())).toEqual(drawn.map(part => part.asWkt()));
});

test('the rings of a pipe are rough while they follow the pointer, and fine afterwards', () => {
  const sides = (part: unknown) =>
    ((part as Element).geometry as Polyline).getParts()[1]!.points.length;
  const { edit, plot, part } = open(new PipeLayingAlgorithm(), '0 0,80 0');
  edit.editingPoint(plot.controlPoints[1]!, new Point({ x: 80 }));
  edit.drag(new Point({ x: 60 }));
  // 100 points while `isMoving` is set. `endEdit` then calls the kept `complete`, which draws
  // again without it.
  expect(sides(part)).toBe(100);
  edit.endEdit();
  expect(sides(part)).toBe(1000);

  const algorithm = new PipeLayingAlgorithm();
  const plotLayer = new ElementLayer();
  const tool = new PlotTool({ algorithm, plotLayer, elements: [new Element()] });
  const map = {
    stopDbClick() {},
    resumeDbClick() {},
    getPixelFromCoordinate: (at: number[]) => at,
  };
  tool.onCreate({
    map,
    spatialRef: { srid: 3857 },
    commandNotify: { activeCommand() {} },
  } as never);
  // Two clicks leave the drawing open, so the move to 80 shows a rough preview.
  for (const x of [0, 50]) tool.onMouseDown(0, false, 0, 0, x, 0, false);
  tool.onMouseMove(0, false, 0, 0, 80, 0, false);
  expect(sides(tool.plotElement!.elements[0])).toBe(100);
  // Any button but the left one ends the drawing, and `endDraw` creates the parts without the flag
  // for moving.
  tool.onMouseDown(2, false, 0, 0, 80, 0, false);
  expect(sides(tool.plotElement!.elements[0])).toBe(1000);
});
