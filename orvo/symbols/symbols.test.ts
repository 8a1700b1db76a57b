/*
 * Tests the symbol classes as data: copies, a round trip through JSON, defaults and the reading of
 * colours. The copy test fills the fields of an object by their names, with `isColor` and
 * `samples`, then changes the copy and compares the original with its earlier JSON text. A field
 * that holds an object other than a colour needs a sample under its name, or it gets 7 and sharing
 * goes unnoticed.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import type { Class } from '../core/sdk-object';
import * as classes from '.';
import { Marker3DSymbol } from './markers';

const { Color, LineCombinedSymbol, SimpleLineSymbol, Stop, StopCollection } = classes;

const red = () => new Color({ r: 255 });
const texture = () => new classes.Texture({ source: 'data:,', width: 3 });
const picture = () => new classes.PictureMarkerSymbol({ source: 'a.png', width: 28, height: 28 });

function stops() {
  const collection = new StopCollection();
  collection.addStop(new Stop({ step: 0.5, color: red() }));
  return collection;
}

/** What a field of each name can hold; any other holds a number. */
const samples: Record<string, () => unknown> = {
  stops,
  texture,
  marker: picture,
  markerSymbol: picture,
  fill: () => new classes.SimpleFillSymbol(),
  fillSymbol: () => new classes.SimpleFillSymbol({ fillColor: red() }),
  textSymbol: () => new classes.TextSymbol({ text: '消防栓' }),
  lineSymbols: () => [new SimpleLineSymbol({ color: red() })],
};

const isColor = (name: string) => /color|foreground|background/i.test(name);

/**
 * `Symbol` has a `copy` too, but that gives undefined, so it can't take part.
 */
const copied = Object.entries<unknown>({ ...classes, Marker3DSymbol })
  .map(([name, Class]) => [name, Class as Class<{ copy(): object }>] as const)
  .filter(([name, Class]) => Class.prototype?.copy && !['Symbol', 'StopCollection'].includes(name));

test.each(copied)('a copy of %s has every field and shares no colour', (_name, Class) => {
  const original = new Class();
  for (const name of Object.keys(original)) {
    if (name === '$type') continue;
    const sample = isColor(name) ? red : (samples[name] ?? (() => 7));
    Reflect.set(original, name, sample());
  }
  // Taken before the copy is touched; the last expectation needs it to show that the changes below
  // didn't reach the original.
  const text = JSON.stringify(original);
  const copy = original.copy();
  expect(JSON.stringify(copy)).toBe(text);
  expect(Object.getPrototypeOf(copy)).toBe(Class.prototype);
  for (const [name, value] of Object.entries(copy)) {
    if (typeof value !== 'object') continue;
    expect(value, name).not.toBe(Reflect.get(original, name));
    // One change serves several kinds of objects: `r` alters colours, `width` lines and textures,
    // `stops` collections. Of an array the first element is changed, since a copied array could
    // still share its elements.
    Object.assign(Array.isArray(value) ? value[0] : value, { r: 1, width: 1, stops: [] });
  }
  expect(JSON.stringify(original)).toBe(text);
});

test('symbols come back from JSON as they were', () => {
  const { syms, sfs, core } = orvo;
  const sent = new sfs.CurrencySymbol({
    markerSymbol: new syms.Picturemarkersymbol({ source: 'a.png', width: '28' as never }),
    fillSymbol: new syms.SimpleFillsymbol({ fillColor: new syms.Color({ r: 3 }) }),
  });
  const received = new core.Deserializer().create(JSON.stringify(sent));
  expect(received).toEqual(sent);
  // The width was given as text; as `received` equals `sent` and holds the number 28, `sent` must
  // have held the number already.
  expect(received).toMatchObject({ markerSymbol: { width: 28 } });
});

test('defaults stand in for what is missing, some also for nothing and 0', () => {
  // A style of 0 counts as missing and becomes 5, while a width of 0 is kept.
  expect(new SimpleLineSymbol({ style: 0, width: 0 })).toMatchObject({ style: 5, width: 0 });
  expect(new classes.SimpleMarkerSymbol({ offsetX: null })).toMatchObject({
    offsetX: null,
    offsetY: 0,
    style: 'circle',
  });
  expect(new classes.RegularShapeMarkerSymbol({ pointCount: 0 }).pointCount).toBe(3);
  expect(new StopCollection({ stops: [new Stop()] }).getCount()).toBe(0);
  expect(new LineCombinedSymbol().lineSymbols.map(line => line.width)).toEqual([24, 16]);
  expect(new LineCombinedSymbol({ lineSymbols: [] }).getCount()).toBe(0);
  expect(new classes.Symbol().copy()).toBeUndefined();
});

// Alpha stands first where it is given: `#8f00` doubles to 88, ff, 00, 00, so alpha is 136 and red
// 255. An alpha of 0 is left out of the written form, and unreadable text gives opaque black.
test.each([
  ['#ABC', [170, 187, 204, 255], '#ffaabbcc'],
  ['#8f00', [255, 0, 0, 136], '#88ff0000'],
  ['#010203', [1, 2, 3, 255], '#ff010203'],
  ['#80ff0000', [255, 0, 0, 128], '#80ff0000'],
  ['#00010203', [1, 2, 3, 0], '#010203'],
  ['red', [0, 0, 0, 255], '#ff000000'],
  [undefined, [0, 0, 0, 255], '#ff000000'],
])('%s is read as a colour', (text, [r, g, b, a], written) => {
  const color = Color.fromHex(text);
  expect(color).toMatchObject({ r, g, b, a });
  expect(color.toHex()).toBe(written);
  expect(color.toArray()).toEqual([r, g, b, a! / 255]);
  expect(color.toHexExcludeAlpha()).toBe(`#${written.slice(-6)}`);
});
