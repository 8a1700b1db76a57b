/*
 * Converts symbols with a shared convertor that has no cache and reads the results back through
 * the engine's getters. Separate cases cover strokes, the measures of markers and texts, symbols
 * without a style, and the cache. `styleOf` casts the result to a single style, so the symbol that
 * gives an array goes to `toSymbol` directly.
 */
import type RegularShape from 'ol/style/RegularShape';
import Style from 'ol/style/Style';
import { expect, test } from 'vitest';
import {
  CurrencySymbol,
  FillSymbol,
  LineCombinedSymbol,
  MixSymbol,
  RadioGradientFillSymbol,
  RegularShapeMarkerSymbol,
  SimpleFillSymbol,
  SimpleLineSymbol,
  SimpleMarkerSymbol,
  SymbolConvertor,
  TextSymbol,
} from '..';

const convertor = new SymbolConvertor();
const styleOf = (symbol: Parameters<typeof convertor.toSymbol>[0]) =>
  convertor.toSymbol(symbol) as Style;

test('dashes grow with the line and the border', () => {
  const line = new SimpleLineSymbol({ width: 5 });
  expect(styleOf(line).getStroke()!.getLineDash()).toEqual([]);
  line.style = 0;
  // Pattern lengths are multiplied by the width and 0.8: at width 5 the factor is 4, so 28 and 12
  // come from a pattern of 7 and 3.
  expect(styleOf(line).getStroke()!.getLineDash()).toEqual([28, 12]);
  const border = styleOf(new SimpleFillSymbol({ borderThickness: 2, style: 1 })).getStroke()!;
  // Rounded to one decimal, because products such as 3 * 2 * 0.8 aren't exactly 4.8 in floating
  // point.
  expect(border.getLineDash()!.map(length => length.toFixed(1))).toEqual([
    '4.8',
    '4.8',
    '1.6',
    '4.8',
  ]);
  expect(styleOf(new SimpleFillSymbol({ borderThickness: 0 })).getStroke()).toBeNull();
});

test('markers and texts are measured in pixels and turned in radians', () => {
  const shape = (symbol: SimpleMarkerSymbol | RegularShapeMarkerSymbol) => {
    const image = styleOf(symbol).getImage() as RegularShape;
    return [image.getPoints(), image.getRadius(), image.getRadius2(), image.getAngle()];
  };
  // The size loses its fraction, 5.7 to 5, and infinitely many points make a circle.
  expect(shape(new SimpleMarkerSymbol({ size: 5.7 }))).toEqual([Infinity, 5, undefined, 0]);
  expect(shape(new SimpleMarkerSymbol({ size: 10, style: 'star', angle: 90 }))).toEqual([
    5,
    10,
    3.8197097020626436,
    Math.PI / 2,
  ]);
  expect(shape(new RegularShapeMarkerSymbol({ pointCount: 6, radius1: 8 }))).toEqual([
    6,
    8,
    undefined,
    0,
  ]);
  // A negative radius would stop the drawing of the whole map.
  expect(shape(new SimpleMarkerSymbol({ size: -3 }))).toEqual([Infinity, 0, undefined, 0]);
  // An inner radius of 0 is none; else there would be spokes.
  expect(shape(new SimpleMarkerSymbol({ style: 'regular', points: 5, size: 9 }))).toEqual([
    5,
    9,
    undefined,
    0,
  ]);
  const textSymbol = new TextSymbol({ fontSize: 25, fontFamilyName: '宋体', fontWeight: 'bold' });
  // The label's font is built with a fixed `normal`, so the bold weight given above doesn't show
  // in it.
  expect(styleOf(new CurrencySymbol({ textSymbol })).getText()!.getFont()).toBe('normal 25px 宋体');
});

test('what has no form on the map gives no style, and no symbol an empty one', () => {
  const kinds = [FillSymbol, MixSymbol, RadioGradientFillSymbol].map(Kind => new Kind());
  // The convertor's table has entries for certain subclasses, such as `SimpleFillSymbol`, but none
  // for these classes, so the lookup gives undefined.
  expect(kinds.map(styleOf)).toEqual([undefined, undefined, undefined]);
  expect(convertor.toSymbol(new LineCombinedSymbol({ lineSymbols: [] }))).toEqual([]);
  expect(styleOf(null).getFill()).toBeNull();
  const tag = new Style();
  expect(convertor.toSymbol(Object.assign(new SimpleLineSymbol(), { tag }))).toBe(tag);
});

test('one symbol keeps one style where the convertor has a cache', () => {
  const keeping = new SymbolConvertor({ cache: true });
  const [one, other] = [new SimpleLineSymbol(), new SimpleLineSymbol()];
  expect(keeping.toSymbol(one)).toBe(keeping.toSymbol(one));
  expect(keeping.toSymbol(one)).not.toBe(keeping.toSymbol(other));
  expect(convertor.toSymbol(one)).not.toBe(convertor.toSymbol(one));
});
