/*
 * Picks the points at which a geometry gets its handles, going by its geometry type. Callers wrap
 * each point in a handle that keeps this same object, so moving a vertex moves the geometry, while
 * a point made here holds only a copy of the position.
 */
import * as differences from '../../core/differences';
import type { Circle } from '../../geometry/areas/circle';
import type { Ellipse } from '../../geometry/areas/ellipse';
import { boxOutline } from '../../geometry/areas/outline';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import { Point } from '../../geometry/point';

type Pointed = { getPointCount(): number; getPoint(index: number): Point };

/** The points that move a geometry: its very vertices, or new points where it has none. */
export function handlePoints(geometry: Geometry): Point[] {
  switch (geometry.getGeometryType()) {
    case GeometryType.Point:
      return [geometry as Point];
    case GeometryType.Envelope: {
      const corners = boxOutline(geometry as Envelope).map(corner => new Point(corner));
      // Otherwise the first and third corners of the outline suffice to span the box.
      return differences.handlesAtAllCorners ? corners : [corners[0]!, corners[2]!];
    }
    case GeometryType.Circle: {
      const { center, radius } = geometry as Circle;
      // The second point lies on the rim: center (10, 20) with radius 5 gives (15, 20).
      return center ? [center, new Point({ x: center.x + radius, y: center.y })] : [];
    }
    case GeometryType.Ellipse: {
      const { center, axisX, axisY } = geometry as Ellipse;
      // Here y is subtracted: center (10, 20) with axes 4 and 3 gives (14, 17).
      return center ? [center, new Point({ x: center.x + axisX, y: center.y - axisY })] : [];
    }
    case GeometryType.Path:
    case GeometryType.Polyline:
    case GeometryType.Polygon:
    case GeometryType.MultiPoint:
    case GeometryType.MultiPolygon:
    case GeometryType.Line:
    case GeometryType.LineString:
    case GeometryType.MultiLineString: {
      const pointed = geometry as unknown as Pointed;
      return Array.from({ length: pointed.getPointCount() }, (_, place) => pointed.getPoint(place));
    }
    default:
      return [];
  }
}
