/*
 * Cases for reading, writing, moving and joining geometries on both builds. Most go from a text or
 * GeoJSON to a geometry and back to a text, since texts compare easily. Where the builds differ,
 * the second answer shows what the older one gives, often a missing spatial reference or another
 * form of the same data.
 */
import type { Case } from './case';

/**
 * Shared by several cases, so they build envelopes from it and never change it.
 */
const box = { minx: 0, maxx: 4, miny: 0, maxy: 2, spatialReference: 4326 };
/**
 * A ring within the brackets of a polygon: it follows `polygon` directly, and several in one more
 * pair of brackets make a multipolygon.
 */
const square = '((0 0,2 0,2 2,0 2,0 0))';

export const geometry: Case[] = [
  [
    'a collection is read as it was written',
    ({ geom }) =>
      geom.GeometryFactory.createGeometryFromWkt(
        'geometrycollection(point(1e-7 -2),point(3 4))',
      )?.asWkt(),
    'geometrycollection(point(1e-7 -2),point(3 4))',
  ],
  [
    'a collection has the texts of its lines',
    ({ geom }) => {
      // Each member keeps its own word: a single line must not turn into a multilinestring, nor
      // the other way round.
      const text = 'geometrycollection(linestring(0 0,1 1),multilinestring((0 0,1 1),(2 2,3 3)))';
      return geom.GeometryFactory.createGeometryFromWkt(text)?.asWkt();
    },
    'geometrycollection(linestring(0 0,1 1),multilinestring((0 0,1 1),(2 2,3 3)))',
  ],
  [
    'polygons that were read, projected or sent to the engine move',
    ({ geom, geoc, ext }) => {
      const text = `polygon${square}`;
      const convertor = new geoc.GeometryConvertor();
      // Four ways to come by the same square: by the formatter, by the factory as a multipolygon,
      // by projecting and by the engine. The replacement only adds the pair of brackets that
      // `multipolygon` needs. Each way must leave points that `offset` really reaches.
      const polygons = [
        geom.GeometryFormatter.fromWKT(text)!,
        geom.GeometryFactory.createGeometryFromWkt(`multi${text.replace(square, `(${square})`)}`)!,
        new ext.ProjectService().transform(geom.GeometryFormatter.fromWKT(text, 4326), 4490)!,
        convertor.fromGeometry(convertor.toGeometry(geom.GeometryFormatter.fromWKT(text)))!,
      ];
      return polygons.map(polygon => {
        polygon.offset({ x: 7, y: 0 });
        // The text may begin with either word, so only the ring is looked for. It went from 0 to 2
        // in x and must now go from 7 to 9; one decimal hides tiny differences from projecting.
        return polygon.asWkt(1)?.includes('((7.0 0.0,9.0 0.0,9.0 2.0,7.0 2.0,7.0 0.0))');
      });
    },
    [true, true, true, true],
  ],
  [
    'the kind that the factory reads a line as',
    ({ geom }) =>
      geom.GeometryFactory.createGeometryFromWkt('LINESTRING(0 0,1 1)')?.getGeometryType(),
    28,
    13,
  ],
  [
    'the formatter puts polygons together',
    ({ geom }) => {
      // Two polygons of one ring with one position each. They are written as two rings of one
      // polygon, unlike the multipolygon that is read from a text below.
      const coordinates = [[[[0, 0]]], [[[1, 1]]]];
      return geom.GeometryFormatter.fromJson({ type: 'MultiPolygon', coordinates })?.asWkt();
    },
    'polygon((0 0),(1 1))',
  ],
  [
    'lines of GeoJSON are written as they were read',
    ({ geom: { GeometryFactory, GeometryFormatter } }) => {
      const coordinates = [
        [0, 0],
        [1, 1],
      ];
      const record = { type: 'LineString', coordinates };
      const lines = [
        GeometryFormatter.fromJson(record),
        GeometryFactory.createGeometryFromGeoJson(record),
      ];
      // Comparing the JSON texts also checks the order of the keys and that coordinates are
      // numbers, not strings.
      return lines.map(line => [
        GeometryFormatter.toWKT(line),
        line!.asWkt(1),
        JSON.stringify(line!.asGeoJson()) === JSON.stringify(record),
      ]);
    },
    [
      ['linestring(0 0,1 1)', 'linestring(0.0 0.0,1.0 1.0)', true],
      ['linestring(0 0,1 1)', 'linestring(0.0 0.0,1.0 1.0)', true],
    ],
  ],
  [
    'several polygons',
    ({ geom }) => geom.GeometryFormatter.fromWKT(`multipolygon(${square},${square})`)?.asWkt(),
    `multipolygon(${square},${square})`,
  ],
  [
    'a union',
    ({ geom }) => {
      const first = new geom.Envelope(box);
      const union = first.union(new geom.Envelope({ ...box, maxx: 9 }));
      // In this build the envelope that is asked grows itself, so its width goes from 4 to 9. In
      // the older one it stays at 4, and the union has no spatial reference.
      return [union.width(), first.width(), union.spatialReference];
    },
    [9, 9, 4326],
    [9, 4, undefined],
  ],
  [
    'an unknown box takes the other',
    ({ geom }) => new geom.Envelope({}).union(new geom.Envelope(box)).asWkt(),
    'polygon((0 0,0 2,4 2,4 0,0 0))',
  ],
  [
    'bounds that a service did not know',
    ({ geom }) => {
      // The nulls are laid over a new envelope, as data from a service would be. They must count
      // as unknown, so that the union has just the corners of `box`.
      const unknown = JSON.parse('{ "minx": null, "maxx": null, "miny": null, "maxy": null }');
      return Object.assign(new geom.Envelope(), unknown).union(new geom.Envelope(box)).asWkt();
    },
    'polygon((0 0,0 2,4 2,4 0,0 0))',
  ],
  [
    'the envelope of parts',
    ({ geom }) => {
      // The reference is given to the reader and must reach the envelope, which the older build
      // leaves without one.
      const polygon = geom.GeometryFormatter.fromWKT(`polygon${square}`, 4326);
      const envelope = polygon?.envelope();
      return [envelope?.asWkt(), envelope?.spatialReference];
    },
    ['polygon((0 0,0 2,2 2,2 0,0 0))', 4326],
    ['polygon((0 0,0 2,2 2,2 0,0 0))', undefined],
  ],
  [
    'rounded coordinates',
    ({ geom }) => new geom.Point({ x: 0.125, y: 1 }).asGeoJson(2).coordinates,
    [0.13, 1],
    ['0.13', '1.00'],
  ],
  [
    'the copy of a path',
    ({ geom }) => new geom.Path({ spatialReference: 4326 }).copy().spatialReference,
    4326,
    undefined,
  ],
  [
    'what geometries send',
    ({ geom }) =>
      [new geom.Polygon(), new geom.MultiPolygon(), new geom.MultiPoint(), new geom.Line()].map(
        geometry =>
          Object.keys(JSON.parse(JSON.stringify(geometry)))
            .slice(1)
            .join(' '),
      ),
    ['shell holes', 'geometries', 'geometries', 'points'],
    ['rings', 'polygons', 'points', 'geometryType'],
  ],
];
