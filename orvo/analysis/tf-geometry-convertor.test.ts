/*
 * Sends geometries through one shared convertor to GeoJSON features in degrees and back. Results
 * are compared as short texts from sketch, or by ring coordinates where closing and projection
 * matter. The cases cover geometries already in degrees, ones that must be projected first, and
 * kinds that yield nothing.
 */
import { expect, test } from 'vitest';
import { GeometryFactory } from '../formats';
import { sketch } from '../formats/sketch';
import { Circle, Envelope, Point, Ring } from '../geometry';
import { ProjectService } from '../measure';
import { TfGeometryConvertor } from '.';

const convertor = new TfGeometryConvertor({ projectService: new ProjectService() });
const spatialReference = 4326;

test.each([
  ['POINT(1 2)', '1 2@4326'],
  ['MULTIPOINT(1 2,3 4)', 'MultiPoint@4326(1 2, 3 4)'],
  ['LINESTRING(0 0,1 1)', 'LineString@4326(0 0, 1 1)'],
  ['MULTILINESTRING((0 0,1 1))', 'MultiLineString@4326(LineString@4326(0 0, 1 1))'],
  ['POLYGON((0 0,4 0,4 4,0 0))', 'Polygon@4326(LinearRing(0 0, 4 0, 4 4, 0 0))'],
  [
    'MULTIPOLYGON(((0 0,4 0,4 4,0 0)))',
    'MultiPolygon@4326(Polygon@4326(LinearRing(0 0, 4 0, 4 4, 0 0)))',
  ],
])('%s comes back with the reference on all but rings and points', (text, back) => {
  const feature = convertor.toGeometry(GeometryFactory.createGeometryFromWkt(text, 4326))!;
  expect(sketch(convertor.fromGeometry(feature.geometry))).toBe(back);
});

test('rings end exactly where they start', () => {
  const center = new Point({ x: 10, y: 20 });
  const circle = new Circle({ center, radius: 0.1, spatialReference });
  const open = GeometryFactory.createGeometryFromWkt('POLYGON((0 0,4 0,4 4))', 4326);
  // The circle gives 360 corners, one per degree, and the first again. The open triangle has 3
  // corners and gets its start appended, which makes 4.
  for (const [geometry, count] of [
    [circle, 361],
    [open, 4],
  ] as const) {
    const { geometry: polygon } = convertor.toGeometry(geometry)!;
    const [ring] = (polygon as { coordinates: number[][][] }).coordinates;
    expect(ring).toHaveLength(count);
    expect(ring.at(-1)).toEqual(ring[0]);
  }
});

test('a circle on the map is drawn before it goes to degrees', () => {
  const projectService = new ProjectService();
  const center = projectService.transform(new Point({ x: 116, y: 40, spatialReference }), 3857);
  const circle = new Circle({ center: center as Point, radius: 1000, spatialReference: 3857 });
  const { geometry } = convertor.toGeometry(circle)!;
  const [ring] = (geometry as { coordinates: number[][][] }).coordinates;
  // Corner 0 lies east of the center and corner 90 north of it. On this map the same 1000 units
  // span fewer degrees northward than eastward, by the cosine of the latitude: about 0.766 at 40
  // degrees.
  const [east, north] = [ring[0]![0]! - 116, ring[90]![1]! - 40];
  expect(north / east).toBeCloseTo(Math.cos((40 * Math.PI) / 180), 4);
});

test('works in degrees, and not with every kind', () => {
  const far = new Point({ x: 20037508.342789244, spatialReference: 3857 });
  const { geometry: inDegrees } = convertor.toGeometry(far)!;
  expect((inDegrees as { coordinates: number[] }).coordinates[0]).toBeCloseTo(180, 9);
  const box = new Envelope({ minx: 0, miny: 0, maxx: 2, maxy: 1, spatialReference });
  expect(convertor.toGeometry(box)!.geometry.type).toBe('Polygon');
  // GeoJSON has no type for a bare ring, so there is no feature to return. Likewise a feature
  // without a geometry gives nothing to read.
  expect(convertor.toGeometry(new Ring({ spatialReference }))).toBeUndefined();
  expect(convertor.fromGeometry({ type: 'Feature' })).toBeUndefined();
});
