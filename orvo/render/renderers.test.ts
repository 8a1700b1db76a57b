/*
 * Checks what the renderers draw for single values, and that the catalogue's descriptions lead to
 * the right ones. Most cases hand a renderer a small object in place of a feature and compare the
 * symbol that comes back. Identity matters as much as looks, so many checks use `toBe`: features
 * that may share a symbol must get the very same object. The dot density cases replace the map and
 * its layer by plain objects that collect the dots.
 */
import { expect, test } from 'vitest';
import { Feature } from '../features/feature';
import { rowOf } from '../features/row';
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Polygon } from '../geometry/areas/polygon';
import { polygon } from '../geometry/drawn';
import { CurrencySymbol } from '../symbols/currency-symbol';
import { SimpleFillSymbol } from '../symbols/fills';
import { SymbolTable } from '../symbols/library/symbol-table';
import { TextSymbol } from '../symbols/markers';
import type { BaseSymbol } from '../symbols/symbol';
import { ClassBreaksRenderer } from './class-breaks-renderer';
import { ColorRamp } from './color-ramp';
import { DotDensityRenderer } from './dot-density-renderer';
import { RenderCreator } from './render-creator';
import { SimpleRenderer } from './simple-renderer';
import { UniqueValueInfo, UniqueValueRenderer } from './unique-value-renderer';

/** A feature with a value, and the text of its label. */
const valued = (value: unknown, label = '') => ({
  // Neither function looks at the name it is asked for, so the renderers in these tests can do
  // without a field name.
  getValue: () => value,
  getProperty: () => ({ getValue: () => label }),
});

const colorRamp = new ColorRamp({ fromColor: '#ff0000', toColor: '#0000ff', size: 3 });

test('a ramp runs from its second colour to its first', () => {
  // Alpha comes first in these texts, so the first entry is opaque blue, the `toColor`. The middle
  // has 7f, which is 127, half of 255 rounded down.
  expect(colorRamp.createRamp()).toEqual(['#ff0000ff', '#ff7f007f', '#ffff0000']);
});

test.each([
  { range: [0, 100], contents: ['0-33', '33-66', '66-100'], classes: [33, 34, -5, 500] },
  // Whole numbers would put every share into one class.
  { range: [0, 0.6], contents: ['0-0.2', '0.2-0.4', '0.4-0.6'], classes: [0.2, 0.3, -1, 2] },
])('graded classes of $range', ({ range: [minDataValue, maxDataValue], contents, classes }) => {
  // Three grades over 0 to 100 meet at 33 and 66. The value 33 belongs to the first class and 34
  // to the second, while -5 and 500 lie outside and take the nearest class.
  const renderer = new ClassBreaksRenderer({ grade: 3, colorRamp, minDataValue, maxDataValue });
  const legend = () => renderer.createLegend().items.map(({ color, content }) => [content, color]);
  const colors = ['#0000ff', '#7f007f', '#ff0000'];
  expect(legend()).toEqual(contents.map((content, place) => [content, colors[place]]));
  // Making a legend must leave nothing behind in the renderer: a second one has the same items.
  expect(legend()).toEqual(legend());
  const drawn = classes.map(value => renderer.render(valued(value)) as SimpleFillSymbol);
  expect(drawn.map(({ fillColor }) => fillColor.toHexExcludeAlpha())).toEqual([
    ...['#0000ff', '#7f007f', '#0000ff', '#ff0000'],
  ]);
  // 33 and -5 fall into one class and get one object, not two equal ones.
  expect(drawn[0]).toBe(drawn[2]);
  expect(renderer.render(valued('未知'))).toBeUndefined();
});

// Both ends belong to a range, so 10 lies in both and the first in the list wins. 25 lies in none
// and takes the renderer's own symbol, and null is placed like 0.
test('a value takes the first range of the list that has it, else the default', () => {
  const [low, high, symbol] = [1, 2, 3].map(() => new SimpleFillSymbol());
  const renderer = new ClassBreaksRenderer({
    symbol,
    classfications: [
      { startValue: 0, endValue: 10, symbol: low },
      { startValue: 10, endValue: 20, symbol: high },
    ],
  });
  for (const [value, expected] of [
    [10, low],
    [11, high],
    [25, symbol],
    [null, low],
  ] as const) {
    expect(renderer.render(valued(value)), `${value}`).toBe(expected);
  }
});

test('a value has the first symbol that was given for it; a number isn’t its text', () => {
  const [first, second] = [new SimpleFillSymbol(), new SimpleFillSymbol()];
  const renderer = new UniqueValueRenderer({ symbol: second });
  // The renderer's own symbol serves only while no value has been added. After that a value that
  // isn't listed gives undefined, as '5' does below.
  expect(renderer.render(valued(5))).toBe(second);
  renderer.addValue(new UniqueValueInfo({ value: 5, symbol: first }));
  renderer.addValue(new UniqueValueInfo({ value: 5, symbol: second }));
  expect(renderer.render(valued(5))).toBe(first);
  expect(renderer.render(valued('5'))).toBeUndefined();
  // Two Date objects are never identical, so this passes only because dates are compared by their
  // time.
  renderer.addValue(new UniqueValueInfo({ value: new Date(0), symbol: second }));
  expect(renderer.render(valued(new Date(0)))).toBe(second);
});

test('features with one label and value share a symbol', () => {
  const symbol = new CurrencySymbol({ textSymbol: new TextSymbol() });
  const textOf = (drawn?: BaseSymbol | null) => (drawn as CurrencySymbol).textSymbol?.text;
  const renderer = new UniqueValueRenderer({ symbol, showLabel: true });
  const labelled = renderer.render(valued(1, 'A'));
  expect(textOf(labelled)).toBe('A');
  expect(renderer.render(valued(1, 'A'))).toBe(labelled);
  expect(renderer.render(valued(2, 'A'))).not.toBe(labelled);
  // The label goes onto a copy. If it were written into the given symbol, every feature would show
  // the text of the last one.
  expect(textOf(symbol)).toBeUndefined();
  // Texts that change all the time would fill the memory.
  for (let reading = 0; reading <= 50_000; reading++) renderer.render(valued(1, `${reading}`));
  // The loop has asked for more than 50,000 different labels, so the symbol first made for 'A' is
  // no longer kept and a new one takes its place.
  expect(renderer.render(valued(1, 'A'))).not.toBe(labelled);
  const row = new Feature(rowOf({ name: 'B' }));
  const named = new SimpleRenderer({ symbol, showLabel: true, labelField: 'name' });
  expect(textOf(named.render(row))).toBe('B');
  const built = new Date(0);
  expect(textOf(named.render(new Feature(rowOf({ name: built }))))).toBe(built.toLocaleString());
  const plain = new SimpleFillSymbol();
  // A fill has no text to put a label in, so it comes back as it is, even with labels on.
  expect(new SimpleRenderer({ symbol: plain, showLabel: true }).render(valued(1, 'A'))).toBe(plain);
});

test('dots stand for a value, inside the area and out of its holes', () => {
  // A square of 10 by 10 whose hole leaves a border one unit wide, so points that ignored the hole
  // would mostly land in it.
  const room = polygon('0 0,10 0,10 10,0 10,0 0', '1 1,9 1,9 9,1 9,1 1') as Polygon;
  const dots: { x: number; y: number }[] = [];
  const layer = { add: ({ geometry }: { geometry: (typeof dots)[0] }) => dots.push(geometry) };
  const map = { findLayer: () => layer } as never;
  const renderer = new DotDensityRenderer({ map, dotValue: 100 });
  const rooms = new MultiPolygon();
  rooms.addGeometry(room);
  rooms.addGeometry(room);
  // One dot stands for 100 and the rest is dropped, so 250 gives 2 dots. The single room gets 2
  // and the pair of rooms 2 each, which makes 6; 99 gives none.
  const counts = [250, 99].map(value => {
    dots.length = 0;
    renderer.render({ ...valued(value), geometry: room });
    renderer.render({ ...valued(value), geometry: rooms });
    return dots.length;
  });
  expect(counts).toEqual([6, 0]);
  const places = DotDensityRenderer.calRandomPoints(room, 200);
  expect(places.filter(({ x, y }) => x > 1 && x < 9 && y > 1 && y < 9)).toEqual([]);
  // An area without surface has hardly a place for a dot. The search must give up with fewer than
  // were asked for, or it would never end.
  const line = polygon('0 0,10 0,0 0') as Polygon;
  expect(DotDensityRenderer.calRandomPoints(line, 3).length).toBeLessThan(3);
});

test('dots that were taken off come back on a layer of the map', () => {
  const layers: Feature[][] = [];
  const map = {
    findLayer: () => layers[0],
    addLayer: (layer: Feature[]) => layers.push(layer),
    removeLayer: () => layers.pop(),
  };
  // An array whose `add` is `push` can stand for a layer, and its length then counts the dots.
  const layerCreator = { createLayer: () => Object.assign([], { add: Array.prototype.push }) };
  const renderer = new DotDensityRenderer({ map: map as never, layerCreator, dotValue: 1 });
  // Nothing has been drawn yet, and still this call must do no harm. The render after it finds no
  // layer on the map, so it has to have one created and added.
  renderer.unRender();
  renderer.render({ ...valued(3), geometry: polygon('0 0,9 0,9 9,0 9,0 0') });
  expect(layers.map(({ length }) => length)).toEqual([3]);
});

test('the catalogue’s descriptions become renderers', () => {
  const symbolTable = new SymbolTable();
  const [road, other] = [new SimpleFillSymbol(), new SimpleFillSymbol()];
  symbolTable.append('road', road);
  symbolTable.append('other', other);
  const creator = new RenderCreator({ symbolTable });
  // Each description gets 'other' as its default style, so a value without a style of its own can
  // be told from one that has 'road'.
  const make = ($type: string, more: object) =>
    creator.createRender({ $type, defaultStyleName: 'other', ...more } as never, 'kind');
  expect(make('SimpleRenderDescriptor , x', { styleName: 'road' })?.render(valued(1))).toBe(road);
  const unique = make('UniqueRenderDescriptor,x', {
    uniqueStyles: [{ uniqueValue: 7, styleName: 'road' }],
  });
  expect(unique?.render(valued(7))).toBe(road);
  const classified = make('ClassifyRenderDescriptor,x', {
    classifyStyles: [{ startValue: 1, endValue: 2, styleName: 'road' }],
  });
  // 1 lies in the range from 1 to 2, while 3 lies outside and falls back to the default style.
  expect([1, 3].map(value => classified?.render(valued(value)))).toEqual([road, other]);
  expect(make('RenderDescriptor,x', {})).toBeUndefined();
});
