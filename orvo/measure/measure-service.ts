/*
 * Measures areas and lengths without a server. Each public call picks a function from a table by
 * the geometry's type, has the project service bring the geometry into the system that the table
 * expects, and applies the function. Areas and the outlines of simple shapes are reckoned in the
 * plane, lines and polygon rings on a sphere from degrees.
 */
import type { Circle } from '../geometry/areas/circle';
import type { Ellipse } from '../geometry/areas/ellipse';
import type { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Polygon } from '../geometry/areas/polygon';
import type { Square } from '../geometry/areas/square';
import type { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import type { LineString } from '../geometry/lines/line-string';
import type { MultiLineString } from '../geometry/lines/multi-line-string';
import type { Path } from '../geometry/lines/path';
import type { Polyline } from '../geometry/lines/polyline';
import type { Point } from '../geometry/point';
import { EnumSpatialReference } from '../geometry/spatial-reference';
import { IMeasureService } from './i-measure-service';
import type { IProjectService } from './i-project-service';
import { earthRadius } from './projections';

const { EPSG3857, EPSG4326 } = EnumSpatialReference;
const degree = Math.PI / 180;

/**
 * `never` lets each entry take its own geometry class; the compiler therefore doesn't check that
 * key and class belong together.
 */
type Measures = { [kind: number]: (geometry: never) => number };

/**
 * Names functions declared further down, which works at load time because function declarations
 * are hoisted; constants there would throw.
 */
const areas: Measures = {
  [GeometryType.Polygon]: areaOf,
  [GeometryType.MultiPolygon]: (polygons: MultiPolygon) => total(polygons.getParts(), areaOf),
  [GeometryType.Circle]: ({ radius }: Circle) => Math.PI * radius ** 2,
  [GeometryType.Ellipse]: ({ axisX, axisY }: Ellipse) => Math.PI * axisX * axisY,
  // Swapped corners make a side negative: -3 by 2 still counts as 6.
  [GeometryType.Envelope]: (box: Envelope) => Math.abs(box.width() * box.height()),
  [GeometryType.Square]: ({ side }: Square) => side ** 2,
};

const outlines: Measures = {
  [GeometryType.Circle]: ({ radius }: Circle) => 2 * Math.PI * radius,
  // An approximation, exact when both axes are equal: axes 1 and 3 give 2π + 8, about 14.28.
  [GeometryType.Ellipse]: ({ axisX, axisY }: Ellipse) =>
    2 * Math.PI * Math.min(axisX, axisY) + 4 * Math.abs(axisX - axisY),
  [GeometryType.Envelope]: (box: Envelope) => 2 * (Math.abs(box.width()) + Math.abs(box.height())),
  [GeometryType.Square]: ({ side }: Square) => 4 * side,
};

/** Lines in degrees are measured on a sphere. */
const lines: Measures = {
  [GeometryType.LineString]: ({ points }: LineString) => lengthOnSphere(points),
  [GeometryType.Path]: ({ points }: Path) => lengthOnSphere(points),
  [GeometryType.MultiLineString]: ({ geometries }: MultiLineString) => lengthOfAll(geometries),
  [GeometryType.Polyline]: ({ paths }: Polyline) => lengthOfAll(paths),
  [GeometryType.Polygon]: outlineOf,
  [GeometryType.MultiPolygon]: (polygons: MultiPolygon) => total(polygons.getParts(), outlineOf),
};

/** Measures on the device: areas in the Web Mercator plane, whose units count as metres. */
export class MeasureService extends IMeasureService {
  projectService: IProjectService;

  constructor(options?: { projectService?: IProjectService }) {
    super(options);
    this.projectService = options?.projectService as IProjectService;
  }

  /** In square metres; 0 for a geometry without an area. */
  area(geometry: Geometry): number {
    return this.measure(geometry, areas, EPSG3857);
  }

  /** Length or perimeter in metres; 0 for a geometry without one. */
  length(geometry: Geometry): number {
    // No type stands in both tables, so a line of length 0 finds nothing in the second and stays
    // 0.
    return this.measure(geometry, lines, EPSG4326) || this.measure(geometry, outlines, EPSG3857);
  }

  /** The measuring tool shows a point's coordinates. */
  position<Kind>(geometry: Kind): Kind {
    return geometry;
  }

  private measure(geometry: Geometry, measures: Measures, code: number): number {
    const measure = measures[geometry.getGeometryType()];
    // The type is looked up first: a point, say, is never projected. For the others `transform`
    // has to return a geometry.
    return measure ? measure(this.projectService.transform(geometry, code) as never) : 0;
  }
}

function total<Part>(parts: Part[], measure: (part: Part) => number): number {
  return parts.reduce((sum, part) => sum + measure(part), 0);
}

/** A hole is wound against its shell. */
function areaOf(polygon: Polygon): number {
  // Ring areas carry a sign, 81 - 1 = 80 for a shell with a hole. The absolute value is taken once
  // per polygon, after its rings are summed, so the shell may run either way.
  return Math.abs(total<{ area(): number }>(polygon.getParts(), ring => ring.area()));
}

/** A ring that isn't closed yet is measured as if it were, as for its area. */
function outlineOf(polygon: Polygon): number {
  // Repeating the first point adds the missing side of an open ring and a side of length 0 to a
  // closed one. An empty ring stays empty.
  return total(polygon.getParts(), ({ points }) =>
    lengthOnSphere([...points, ...points.slice(0, 1)]),
  );
}

/**
 * Gaps between the parts don't count: lines of 9 and 3 make 12.
 */
function lengthOfAll(lines: { points: Point[] }[]): number {
  return total(lines, ({ points }) => lengthOnSphere(points));
}

function lengthOnSphere(points: Point[]): number {
  // Stays 0 with fewer than two points.
  let angle = 0;
  for (let i = 1; i < points.length; i++) angle += angleBetween(points[i - 1]!, points[i]!);
  return angle * earthRadius;
}

/** Haversine formula, in radians. */
function angleBetween(a: Point, b: Point): number {
  const [latitude, otherLatitude] = [a.y * degree, b.y * degree];
  const across = Math.sin((latitude - otherLatitude) / 2) ** 2;
  const along = Math.sin(((a.x - b.x) * degree) / 2) ** 2;
  // Takes the short way across the date line: longitudes 179 and -179 on the equator differ by 358
  // degrees, yet the squared sine gives 2.
  return 2 * Math.asin(Math.sqrt(across + Math.cos(latitude) * Math.cos(otherLatitude) * along));
}
