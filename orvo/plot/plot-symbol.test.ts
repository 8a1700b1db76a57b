/*
 * Checks what the shared base of the plot symbols does beyond single drawings: limits, redrawing,
 * fields, storage and classes that hosts derive. Where `getGraphParts` is asked directly,
 * `createGeometries` runs first, because it leaves behind what the parts are drawn from.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import { path, points } from '../geometry/drawn';
import type { Polyline } from '../geometry/lines/polyline';
import type { Point } from '../geometry/point';
import { distance } from '../geometry/point-list';
import { pathsOf, plotOf } from './samples';

const { CircleAlgorithm, CurveArrowAlgorithm, EvacuateAlgorithm } = orvo.algm;

test('some symbols take other limits from their options, which then hold what counts', () => {
  const options = { minCpt: 0, maxCpt: 5 };
  // Limits that are 0 are filled in the caller's own record: 0 becomes 2, while 5 stands.
  expect(new EvacuateAlgorithm(options)).toMatchObject({ minCpt: 2, maxCpt: 5 });
  expect(options).toEqual({ minCpt: 2, maxCpt: 5 });
  // This symbol isn't adjustable, so the 9 is ignored and the limits of its row count.
  expect(new CircleAlgorithm({ maxCpt: 9 })).toMatchObject({ minCpt: 2, maxCpt: 2 });
});

test('what was drawn last can be had with larger marks', () => {
  const arrow = new CurveArrowAlgorithm();
  const other = new CurveArrowAlgorithm();
  arrow.createGeometries(plotOf(points('0 0,210 0')));
  // Drawn after the first arrow, this would replace its points if the two objects shared their
  // last drawing.
  other.createGeometries(plotOf(points('0 0,9 9')));
  // The arrow lies along y = 0, so the y of a barb is its distance from the axis. It doubles with
  // the scale, from 4 to 8.
  const barbs = [1, 2].map(scale => pathsOf(arrow.getGraphParts(scale)![0] as Point)[0][0].y);
  expect(barbs).toEqual([4, 8].map(y => expect.closeTo(y)));
});

test('a rendezvous area answers its arrows alone, as one geometry', () => {
  const area = new orvo.algm.RendezvousArea2Algorithm();
  const drawn = area.createGeometries(plotOf(points('0 0,100 20,60 80')))!;
  expect(drawn).toHaveLength(2);
  // `createGeometries` lists outline and arrows, while `getGraphParts` gives the last part bare,
  // not in a list.
  expect(area.getGraphParts(1)).toEqual(drawn[1]);
});

test('a rendezvous area of a host has marks of its own, made of the outline that it finds', () => {
  const { RendezvousArea2Algorithm, RendezvousArea3Algorithm } = orvo.algm;
  class Flagged extends RendezvousArea2Algorithm {
    declare bzPoints: Point[];
    /**
     * `createGeometries` fills `bzPoints` before it asks for the parts, so an override can read
     * the outline of the current drawing.
     */
    override getGraphParts = () => this.bzPoints[0]!.copy() as never;
  }
  class Barred extends RendezvousArea3Algorithm {
    declare drawLine: Polyline;
    override getGraphParts() {
      this.drawLine.addGeometry(path('1 2,3 4'));
      return this.drawLine as never;
    }
  }
  const [[outline, flag], barred] = [new Flagged(), new Barred()].map(
    area => area.createGeometries(plotOf(points('0 0,100 20,60 80'))) as Polyline[],
  );
  // The host's answer takes the place of the last part only; the outline before it is still the
  // symbol's own.
  expect(flag!.asWkt()).toBe('point(0 0)');
  // This symbol has a single part, so the host's answer is the entire list: the kept outline with
  // the added path behind it.
  expect(barred!.map(line => line.paths)).toEqual([[outline!.first(), path('1 2,3 4')]]);
});

test('a symbol from storage gives the parts that it had', () => {
  const { CannonAlgorithm, OriginalBirthAlgorithm, RendezvousArea4Algorithm } = orvo.algm;
  for (const [Kind, controls] of [
    [CannonAlgorithm, '0 0,8 0,4 4'],
    [OriginalBirthAlgorithm, '0 0,8 0'],
    [RendezvousArea4Algorithm, '0 0,8 0'],
  ] as const) {
    const symbol = new Kind();
    const parts = [symbol.createGeometries(plotOf(points(controls)))!.at(-1)];
    // The last drawing is remembered outside the object and isn't stored with it. The restored
    // symbol must therefore find everything in its own fields.
    const restored = new orvo.core.Deserializer().createJsInstance(JSON.stringify(symbol));
    // Some symbols answer a list and some a single geometry; flattening lets one comparison serve
    // both.
    expect([(restored as typeof symbol).getGraphParts(1)].flat()).toEqual(parts);
  }
});

test('a rendezvous area over a level or an upright side has no loops', () => {
  const { ArmyRendezvousAreaPropety, RendezvousArea1Algorithm } = orvo.algm;
  const outline = (Area: typeof RendezvousArea1Algorithm, text: string) =>
    pathsOf(new Area().createGeometries(plotOf(points(text)))![0] as Polyline)[0]!;
  // Compares points of the same index, so the second outline needs at least as many points as the
  // first.
  const furthest = (one: Point[], other: Point[]) =>
    Math.max(...one.map((place, i) => distance(place, other[i]!)));
  // The last point of the second text lies 1 higher over a width of 1000. The two outlines should
  // nearly coincide, and a loop in one of them would push the distance past the bound.
  const [level, sloping, upright] = [
    '0 0,500 400,1000 0',
    '0 0,500 400,1000 1',
    '9.5 0,400 500,9.5 1000',
  ];
  for (const Area of [ArmyRendezvousAreaPropety, RendezvousArea1Algorithm]) {
    expect(furthest(outline(Area, level!), outline(Area, sloping!))).toBeLessThan(5);
  }
  // The one rounds what guides its outline.
  const [rounded, exact] = [ArmyRendezvousAreaPropety, RendezvousArea1Algorithm].map(Area =>
    outline(Area, upright!),
  );
  expect(furthest(rounded!, exact!)).toBeLessThan(5);
});

test('fields travel in their order, and hold the ends of the line to the pointer', () => {
  const arrow = new CurveArrowAlgorithm();
  const [start, pointer] = points('0 0,9 9');
  // With one control point the symbol is still a line, and `p2` takes the pointer in place of a
  // second point.
  arrow.createGeometries(plotOf([start]), pointer);
  // `$type` is assigned ahead of the common fields and `p1` and `p2` after them. Setting these two
  // again while drawing doesn't change their place.
  expect(Object.keys(arrow).join()).toBe('$type,minCpt,maxCpt,ctps,_plotElement,p1,p2');
  expect(arrow).toMatchObject({ p1: start, p2: pointer });
  const street = Object.keys(new orvo.algm.PlanningStreetAlgorithm()).join();
  expect(street).toBe('$type,newPoints,minCpt,maxCpt,ctps,_plotElement');
});

test('hosts derive symbols: a burst with a line of its own', () => {
  const Derived = orvo.core.ClassUtil.extend(orvo.algm.NucleusAirExplodeCircleAlgorithm, {
    drawother: () => path('1 2,3 4'),
  }) as unknown as typeof orvo.algm.NucleusAirExplodeCircleAlgorithm;
  // The drawing function receives the object itself, which is how it reaches the replaced
  // operation. The host's path comes first in the body.
  const [, body] = new Derived().createGeometries(plotOf(points('0 0,8 0')))!;
  expect(body.asWkt()).toMatch(/^multilinestring\(\(1 2,3 4\),/);
});
