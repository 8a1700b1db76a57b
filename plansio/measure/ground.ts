// Distances and areas on the ground, measured on planes that are centred on what is measured.
import { CalculatePointToPointDistance } from '../frame/math.ts';
import type { Point } from '../geometry/point.ts';
import { GeographicCoordinateSystem } from '../reference/geographic-coordinate-system.ts';
import { LinearUnit } from '../reference/linear-unit.ts';
import { ProjectedCoordinateSystem } from '../reference/projected-coordinate-system.ts';
import {
  ParameterCollection,
  TransverseMercatorProjection,
} from '../reference/transverse-mercator-projection.ts';

/** A plane distorts more the farther it reaches from its meridian, so this is as wide as one gets. */
const WIDEST = 3;

const wgs84 = new GeographicCoordinateSystem(4326);

const plane = new ProjectedCoordinateSystem(
  43006,
  '',
  'WGS_1984_TransverseMercator_Base_UTM',
  '',
  new TransverseMercatorProjection(
    new ParameterCollection(
      new Map([
        ['Central_Meridian', 0],
        ['Latitude_Of_Origin', 0],
        ['Scale_Factor', 0.9996],
        ['False_Easting', 500000],
        ['False_Northing', 0],
      ]),
    ),
  ),
  new LinearUnit(9001),
  wgs84,
);

/** Longitude and latitude in degrees, or the point's own coordinates when nothing places it. */
interface Place {
  x: number;
  y: number;
  isOnGlobe: boolean;
}

function placesOf(points: readonly (Point | null)[]): Place[] {
  const places = points.map(point => {
    const reference = point?.getSpatialReference() ?? null;
    const xyz = [point?.getX() ?? Number.NaN, point?.getY() ?? Number.NaN, 0];
    const isOnGlobe = wgs84.Project(xyz, reference) || wgs84.IsEqual(reference);
    return { x: xyz[0], y: xyz[1], isOnGlobe };
  });
  const [first] = places;
  // What lies beyond the date line is counted on from this side.
  for (const place of places) {
    if (place.isOnGlobe && first.x - place.x > 180) place.x += 360;
    if (place.isOnGlobe && place.x - first.x > 180) place.x -= 360;
  }
  return places;
}

/**
 * The places in metres on the plane that is centred on their middle meridian. Moving the places
 * to one meridian is the same as moving the plane about.
 */
function onPlane(places: Place[]): Place[] {
  if (!places.every(place => place.isOnGlobe)) return places;
  const longitudes = places.map(place => place.x);
  const middle =
    (longitudes.reduce((a, b) => Math.min(a, b)) + longitudes.reduce((a, b) => Math.max(a, b))) / 2;
  return places.map(place => {
    const xyz = [place.x - middle, place.y, 0];
    const isReached = plane.Project(xyz, wgs84);
    return isReached
      ? { ...place, x: xyz[0], y: xyz[1] }
      : { ...place, x: Number.NaN, y: Number.NaN };
  });
}

function distanceBetween(a: Place, b: Place): number {
  const [from, to] = onPlane([a, b]);
  return CalculatePointToPointDistance(from.x, from.y, to.x, to.y);
}

/**
 * Metres between two points, whichever comes first; NaN when one is missing or empty. A long way is
 * measured in pieces. Points without a reference are measured as they stand.
 */
export function DistanceCalculationUTM(a: Point | null, b: Point | null): number {
  const [west, east] = placesOf([a, b]).sort((p, q) => p.x - q.x);
  const span = east.x - west.x;
  if (!(span > WIDEST) || !west.isOnGlobe || !east.isOnGlobe) return distanceBetween(west, east);
  const slope = (east.y - west.y) / span;
  let distance = 0;
  let from = west;
  for (let ahead = WIDEST; ahead < span; ahead += WIDEST) {
    const to = { ...west, x: west.x + ahead, y: west.y + ahead * slope };
    distance += distanceBetween(from, to);
    from = to;
  }
  return distance + distanceBetween(from, east);
}

/** Square metres in a ring, positive when it runs counter-clockwise; 0 for fewer than 3 points. */
export function AreaCalculationUTM(points: readonly (Point | null)[]): number {
  if (points.length < 3) return 0;
  const places = onPlane(placesOf(points));
  let doubled = 0;
  let previous = places[places.length - 1];
  for (const [index, place] of places.entries()) {
    doubled += place.y * (previous.x - places[(index + 1) % places.length].x);
    previous = place;
  }
  return doubled / 2;
}
