// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { CompositeElement, Element, type ElementBase, PlotElement } from '../elements';
import { made, polygon, polyline, ring } from '../geometry/drawn';
import { Envelope } from '../geometry/envelope';
import { GeometryBag } from '../geometry/geometry-bag';
import { Point } from '../geometry/point';
import {
  Color,
  PictureMarkerSymbol,
  SimpleFillSymbol,
  SimpleLineSymbol,
  TextSymbol,
} from '../symbols';
import { DefaultLegendBuilder } from './default-legend-builder';
import { Legend } from './legend';
import { LegendBuilder } from './legend-builder';

/**
 * Half transparent, so the plain '#ff0000' expected below shows that pictures leave the alpha out.
 */
const half = { r: 255, a: 128 };
const fill = new SimpleFillSymbol({ fillColor: new Color(half), borderColor: new Color({ b: 9 }) });
const line = new SimpleLineSymbol({ color: new Color(half) });

/** On the map, y grows upwards; a unit is a pixel. */
function legendOf(...elements: ElementBase[]) {
  // Each call to legendOf has a layer of its own, which holds the elements in the order given;
  // that order decides which one of a kind is drawn.
  const layer = {
    getLayerName: () => '标绘图层',
    getCount: () => elements.length,
    get: (index: number) => elements[index],
  };
  const map = {
    findLayer: () => layer as never,
    // Flips y about 100, so the place 12.7 40.2 lands on pixel 12.7 59.8.
    getPixelFromCoordinate: ([x, y]: number[]) => [x!, 100 - y!],
    getCenter: () => [0, 0],
    getResolution: () => 1,
  };
  return new DefaultLegendBuilder({ map });
}

/**
 * The members are added in order, which matters where the first sign among them wins.
 */
function plot(kind: string, ...members: Element[]) {
  const whole = new PlotElement({ kind });
  for (const member of members) whole.add(member);
  return whole;
}

/**
 * Reads the inside of the box that convert makes; an item without a picture gives undefined.
 */
const pictures = (...elements: ElementBase[]) =>
  legendOf(...elements)
    .build('plotLayer')!
    .items.map(({ svg }) => svg?.innerHTML);

test('a plot layer has an item for each kind, drawn as its first element', () => {
  // The third has the kind of the first, so it must neither add an item nor change the picture.
  const [area, lines, other] = [
    new Element({ kind: 'area', geometry: polygon('0 0,12.7 0,12.7 40.2,0 0'), symbol: fill }),
    plot(
      'arrow',
      new Element({ geometry: polyline('0 0,9 9', '20 0,20 5'), symbol: line }),
      new Element({ geometry: polygon('5 5,6 5,6 6,5 5'), symbol: fill }),
    ),
    new Element({ kind: 'area', geometry: polyline('0 0,1 1') }),
  ];
  const box = new Envelope({ minx: 1, miny: 1, maxx: 2, maxy: 2 });
  const square = new Element({ kind: 'square', geometry: box, symbol: fill });
  const legend = legendOf(area, lines, other, square).build('plotLayer')!;
  expect([legend.name, legend.items.map(({ content }) => content)]).toEqual([
    '标绘图层图例',
    ['area', 'arrow', 'square'],
  ]);
  // Each item's svg is the surrounding div, so the drawing itself is its first child.
  const [first, second, third] = legend.items.map(({ svg }) => svg!.firstElementChild!);
  // 12.7 by 40.2 pixels are cut to 12 by 40, and the box begins at 100 - 40 = 60.
  expect(first!.getAttribute('viewBox')).toBe('0 60 12 40');
  expect(first!.innerHTML).toBe(
    '<path d="M0 100 L12.7 100 L12.7 59.8 L0 100" fill="#ff0000" stroke="#000009" vector-effect="non-scaling-stroke"></path>',
  );
  // The line reaches furthest both ways, to x 20 and y 9, so the small area adds nothing to the
  // box: it begins at 100 - 9 = 91.
  expect(second!.getAttribute('viewBox')).toBe('0 91 20 9');
  expect(second!.innerHTML).toContain(
    '<path d="M0 100 L9 91 M20 100 L20 95" stroke="#ff0000" fill="none" style="stroke-width:3px;"',
  );
  // One path for each member, each in the colours of its own symbol.
  expect(second!.children).toHaveLength(2);
  expect(third!.firstElementChild!.getAttribute('fill')).toBe('#ff0000');
});

test('collections are drawn with their members', () => {
  const geometry = made(new GeometryBag(), ring('0 0,9 0,9 9'), polyline('0 0,5 9'));
  const [picture] = pictures(new Element({ geometry, symbol: fill }));
  // Both members share one path, each with an M of its own; the ring keeps its three points and
  // gets no closing one.
  expect(picture).toContain('d="M0 100 L9 100 L9 91 M0 100 L5 91"');
});

test('a sign stands for its whole plot symbol; groups have no picture', () => {
  const way = new Element({ geometry: polyline('0 0,9 9'), symbol: line });
  const at = (symbol: PictureMarkerSymbol | TextSymbol) =>
    new Element({ geometry: new Point({ x: 1, y: 1 }), symbol });
  const picture = at(new PictureMarkerSymbol({ source: 'a.png' }));
  const text = at(new TextSymbol());
  // Where two signs meet, the first member wins: the picture in 'a', even after a line, and the
  // text in 'b'.
  const shown = pictures(
    plot('a', way, picture, text),
    plot('b', text, picture),
    new CompositeElement({ kind: 'c' }),
  );
  expect(shown).toEqual([
    '<img width="30" height="30" src="a.png" draggable="false">',
    expect.stringContaining('>Text</text>'),
    undefined,
  ]);
});

test('other layers are for the next builder', () => {
  const builder = legendOf();
  // The layer is found, but there is no builder after this one yet.
  expect(builder.build('roads')).toBeUndefined();
  const next = new LegendBuilder();
  // Reads the name from its argument, which proves that the layer itself is passed on and not the
  // word 'roads'.
  next.build = layer => new Legend({ name: (layer as { getLayerName(): string }).getLayerName() });
  builder.setBuilder(next);
  expect(builder.build('roads')?.name).toBe('标绘图层');
  // Stays without a legend although a next builder is now set.
  expect(builder.build('modelLayer')).toBeUndefined();
});
