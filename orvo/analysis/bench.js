/*
 * Compares two ways to count which of 200 points lie in a district: the SDK's contains and the
 * relate operation of JSTS. Both get the same coordinates, and the shapes are built beforehand, so
 * that only the tests themselves run in the compared functions.
 */
import GeoJSONReader from 'jsts/org/locationtech/jts/io/GeoJSONReader.js';
import RelateOp from 'jsts/org/locationtech/jts/operation/relate/RelateOp.js';
import orvo from '../../dist/widget/script/new_gis/orvo.js';

/** A coast with bays around a place, in degrees. */
function coast(x, y, radius, count) {
  // The reach swings between 8/9 and 10/9 of the radius, one bay about every 57 corners. The first
  // corner is repeated at the end, since a GeoJSON ring must be closed.
  const corners = Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    const reach = radius * (1 + Math.sin(i / 9) / 9);
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
  });
  return [...corners, corners[0]];
}

// A lake with an island, and islets in the corner of the box.
const district = {
  type: 'MultiPolygon',
  coordinates: [
    [coast(113, 23, 0.08, 3000), coast(113, 23, 0.01, 200)],
    [coast(113, 23, 0.003, 80)],
    ...Array.from({ length: 16 }, (_, i) => [coast(112.92 + i / 2000, 22.92, 0.0002, 40)]),
  ],
};
/**
 * Steps of 7 and 5, wrapped at 97 and 89, scatter the points over the box without chance, so every
 * run tests the same ones.
 */
const places = Array.from({ length: 200 }, (_, i) => [
  112.92 + ((i * 7) % 97) / 600,
  22.92 + ((i * 5) % 89) / 550,
]);

const relation = new orvo.sfs.TopoRelation();
const area = orvo.sfs.GeometryFormatter.fromJson(district, 4326);
const points = places.map(([x, y]) => new orvo.geom.Point({ x, y, spatialReference: 4326 }));

const reader = new GeoJSONReader();
const shape = reader.read(district);
const pointShapes = places.map(coordinates => reader.read({ type: 'Point', coordinates }));

export default [
  {
    name: '200 points in a district with islands against the analysis library',
    goal: 1,
    sdk: () => points.filter(point => relation.contains(area, point)).length,
    yardstick: () => pointShapes.filter(point => RelateOp.relate(shape, point).isContains()).length,
  },
];
