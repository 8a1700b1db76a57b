/*
 * Feeds small tables to the CSV reader and checks which rows become features, with which geometry
 * and symbol. The text travels as a data URL, so fetching and parsing take part without a server.
 * The last table tests the cell parser alone.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import type { CsvFeature } from './csv-format';
import { parseCsv } from './parse-csv';

const read = async (text: string) => {
  // Encoding keeps line breaks, quotes and `#` from being dropped or read as parts of the URL.
  const { features } = await new orvo.sfs.CsvFormat().fromCsv(
    `data:text/csv,${encodeURIComponent(text)}`,
  );
  return features;
};
const shapes = (features: CsvFeature[]) =>
  features.map(({ geometry, symbol }) => [geometry.type, symbol.type]);

test('points keep the texts of their cells', async () => {
  expect(await read('x,y,name\r\n1.50,2,A\r\n3,4,B\r\n')).toEqual([
    {
      type: 'Feature',
      properties: {},
      geometry: { type: 'Point', coordinates: ['1.50', '2'] },
      symbol: { type: 'SimpleMarkerSymbol' },
    },
    expect.objectContaining({ geometry: { type: 'Point', coordinates: ['3', '4'] } }),
  ]);
  // Both `x` and `X` name the column; the last match wins, so x is '3', not '1'.
  const [last] = await read('x,y,X\n1,2,3');
  expect(last.geometry).toHaveProperty('coordinates', ['3', '2']);
  // `Longitude` in mixed case is no known header, yet the latitude alone suffices for a point.
  const [half] = await read('Longitude,latitude\n1,2');
  expect(half.geometry).toHaveProperty('coordinates', [undefined, '2']);
  expect(await read('a,b\n1,2')).toEqual([]);
  expect(await read('')).toEqual([]);
});

test('a blank shape skips its row and no other', async () => {
  const rows = [
    '"LINESTRING (0 0, 1 1)",a',
    '"POLYGON ((0 0,1 0,1 1,0 0))",b',
    ' ,c',
    'POINT(1 2),d',
  ];
  // Whatever is no LineString gets the fill symbol, even the point.
  expect(shapes(await read(`SDE.ST_ASTEXT(SHAPE),name\n${rows.join('\n')}`))).toEqual([
    ['LineString', 'SimpleLineSymbol'],
    ['Polygon', 'SimpleFillSymbol'],
    ['Point', 'SimpleFillSymbol'],
  ]);
});

test('a row with a shape and a point is drawn once, as its shape', async () => {
  expect(shapes(await read('x,y,wkt\n1,2,"LINESTRING(0 0,1 1)"\n1,2,'))).toEqual([
    ['LineString', 'SimpleLineSymbol'],
    ['Point', 'SimpleMarkerSymbol'],
  ]);
});

test('a file that is not there is no empty table', async () => {
  // Relies on nothing listening at that local port.
  await expect(new orvo.sfs.CsvFormat().fromCsv('http://127.0.0.1:9/none.csv')).rejects.toThrow();
});

test.each([
  ['a,"b ""c"", d"\n', [['a', 'b "c", d']]],
  [
    '"two\nlines",\n\n,x',
    [
      ['two\nlines', ''],
      ['', 'x'],
    ],
  ],
  ['5" pipe,"a"b\r1', [['5" pipe', '"a"b'], ['1']]],
])('cells of %j', (text, rows) => {
  expect(parseCsv(text)).toEqual(rows);
});
