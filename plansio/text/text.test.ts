import { expect, test } from 'vitest';
import { Plansio } from '../index.ts';

const { GeoWKTHelper: wkt } = Plansio.Qmap.Geometry;
const read = wkt.BuildGeometryFromWKT;

// The examples of the OGC simple features standard, as this library writes them.
test.each([
  'POINT(10 10)',
  'POLYGON((10 10,10 20,20 20,20 15,10 10))',
  'POLYGON((0 0,4 0,4 4,0 0),(1 1,2 1,2 2,1 1))',
  'MULTIPOINT((10 10),(20 20))',
  'MULTILINESTRING((10 10,20 20),(15 15,30 15))',
  'MULTIPOLYGON(((10 10,10 20,20 20,20 15,10 10)),((60 60,70 70,80 60,60 60)))',
  'GEOMETRYCOLLECTION(POINT(10 10),POINT(30 30),MULTIPOINT((15 15),(20 20)))',
  'POINT Z(10 10 5)',
  'POINT ZM(10 10 5 40)',
  'POLYGON M((0 0 1,1 0 2,1 1 3,0 0 1))',
])('reads and writes %s', text => {
  expect(read(text)?.ToWellKnownText(false)).toBe(text);
});
