/*
 * Cases that turn geometries into those of the engine and back. `throughEngine` builds most of
 * them from a text, with one answer for both builds unless a second is given.
 */
import type { Case } from './case';

const ring = '(0 0,2 0,2 2,0 0)';

/** What the engine is given for a text, and what comes back from it. */
const throughEngine = (text: string, answer: string[], olderAnswer = answer): Case => [
  `through the engine: ${text}`,
  ({ geom, geoc }) => {
    const convertor = new geoc.GeometryConvertor();
    const geometry = convertor.toGeometry(geom.GeometryFactory.createGeometryFromWkt(text));
    // The type shows what the text hides: a multipolygon stays one in the engine but is written as
    // a single polygon with two rings when it returns.
    return [geometry?.getType(), convertor.fromGeometry(geometry)?.asWkt()];
  },
  answer,
  olderAnswer,
];

export const formats: Case[] = [
  throughEngine(
    'linestring(0 0,1 1)',
    ['LineString', 'linestring(0 0,1 1)'],
    ['MultiLineString', 'linestring(0 0,1 1)'],
  ),
  throughEngine(`multipolygon((${ring}),(${ring}))`, ['MultiPolygon', `polygon(${ring},${ring})`]),
  throughEngine('geometrycollection(linestring(0 0,1 1),multilinestring((0 0,1 1),(2 2,3 3)))', [
    'GeometryCollection',
    'geometrycollection(linestring(0 0,1 1),multilinestring((0 0,1 1),(2 2,3 3)))',
  ]),
  throughEngine('geometrycollection(point(1 2),multipoint(3 4))', [
    'GeometryCollection',
    'geometrycollection(point(1 2),multipoint(3 4))',
  ]),
  [
    'through the engine: a line of GeoJSON',
    ({ geom, geoc }) => {
      const coordinates = [
        [0, 0],
        [1, 1],
      ];
      // Read by the formatter and not by the factory, whose lines of text may be of another kind
      // in the older build.
      const line = geom.GeometryFormatter.fromJson({ type: 'LineString', coordinates });
      const convertor = new geoc.GeometryConvertor();
      return convertor.fromGeometry(convertor.toGeometry(line))?.asWkt();
    },
    'linestring(0 0,1 1)',
  ],
];
