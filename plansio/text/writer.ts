import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { CoordinateType, kinds } from '../geometry/kinds.ts';
import type { Point } from '../geometry/point.ts';
import type { Polygon } from '../geometry/polygon.ts';
import type { Region } from '../geometry/region.ts';

const { eXY, eXYZ, eXYM, eXYZM } = CoordinateType;

const suffixes: Record<number, string> = { [eXYZ]: ' Z', [eXYM]: ' M', [eXYZM]: ' ZM' };

const suffixOf = (coordinateType: number) => suffixes[coordinateType] ?? '';

/** Without the word, a reader would take what follows for the members of the empty geometry. */
const EMPTY = ' EMPTY';

/** The texts have no word for what is no finite number. */
const ordinate = (value: number) => (Number.isFinite(value) ? value : 0);

/** "x y" and what else the coordinate type asks for. */
function tuple(point: Point, coordinateType: number): string {
  const xy = `${point.getX()} ${point.getY()}`;
  switch (coordinateType) {
    case eXYZ:
      return `${xy} ${ordinate(point.getZ())}`;
    case eXYM:
      return `${xy} ${ordinate(point.getM())}`;
    case eXYZM:
      return `${xy} ${ordinate(point.getZ())} ${ordinate(point.getM())}`;
    default:
      return xy;
  }
}

const isWritable = (point: Point) => Number.isFinite(point.getX()) && Number.isFinite(point.getY());

/** "(x y,x y)" of the nodes that have a place; nothing without any. */
function nodeList(nodes: Point[], coordinateType: number): string {
  let list = '';
  for (const node of nodes) {
    if (isWritable(node)) list += (list ? ',' : '(') + tuple(node, coordinateType);
  }
  return list && `${list})`;
}

/** "((x y,...),(x y,...))"; nothing when the outer ring has too few nodes to be an area. */
function ringLists(polygon: Polygon, coordinateType: number): string {
  const nodesOf = (ring: Region | null) => ring?.QueryNodes() ?? [];
  const exterior = nodesOf(polygon.getExteriorRing());
  if (exterior.length < 3) return '';
  const holes = polygon
    .getInteriorRings()
    .map(nodesOf)
    .filter(nodes => nodes.length >= 3);
  return `(${[exterior, ...holes].map(nodes => nodeList(nodes, coordinateType)).join(',')})`;
}

/** Curves, circles and boxes are reduced to lists of nodes. */
function writeOgc(geometry: Geometry): string {
  const type = geometry.geteCoordinateType();
  const tag = geometry.kind.ogcTag + suffixOf(type);
  if (HasInterface(geometry, interfaces.IPoint)) {
    return tag + (isWritable(geometry) ? `(${tuple(geometry, type)})` : EMPTY);
  }
  if (HasInterface(geometry, interfaces.IBoundingBox)) {
    // A box has no z or m.
    return `${geometry.kind.ogcTag}(${nodeList(geometry.QueryNodes(), eXY)})`;
  }
  if (HasInterface(geometry, interfaces.IRegion) || HasInterface(geometry, interfaces.ICircle)) {
    return `${tag}(${nodeList(geometry.QueryNodes(), type)})`;
  }
  if (HasInterface(geometry, interfaces.ICurve)) {
    return tag + (nodeList(geometry.QueryNodes(), type) || EMPTY);
  }
  if (HasInterface(geometry, interfaces.IPolygon)) {
    const rings = ringLists(geometry, type);
    return rings && tag + rings;
  }
  if (HasInterface(geometry, interfaces.IMultiPoint)) {
    const points = geometry.getItems().filter(isWritable);
    return `${tag}(${points.map(point => `(${tuple(point, type)})`).join(',')})`;
  }
  if (HasInterface(geometry, interfaces.IMultiPath)) {
    const paths = geometry.getItems();
    return `${tag}(${paths.map(path => nodeList(path.QueryNodes(), type)).join(',')})`;
  }
  if (HasInterface(geometry, interfaces.IMultiPolygon)) {
    const polygons = geometry.getItems().map(polygon => ringLists(polygon, type));
    return `${tag}(${polygons.filter(rings => rings).join(',')})`;
  }
  if (HasInterface(geometry, interfaces.IGeometryBag)) {
    return `${geometry.kind.ogcTag}(${geometry.getItems().map(writeOgc).join(',')})`;
  }
  return '';
}

/** What defines the geometry, piece by piece; each point has its own coordinate type. */
function piecesOf(geometry: Geometry): (string | number)[] {
  const own = (point: Point | null) => (point ? tuple(point, point.geteCoordinateType()) : '');
  if (HasInterface(geometry, interfaces.IPoint)) return isWritable(geometry) ? [own(geometry)] : [];
  if (HasInterface(geometry, interfaces.IGeometryCollection)) {
    return geometry.getItems().map(writeShort);
  }
  if (HasInterface(geometry, interfaces.IPolygon)) {
    const exterior = geometry.getExteriorRing();
    return exterior ? [exterior, ...geometry.getInteriorRings()].map(writeShort) : [];
  }
  if (geometry.getIsEmpty()) return [];
  if (HasInterface(geometry, interfaces.IBoundingBox)) {
    return [
      `${geometry.getLeft()} ${geometry.getTop()}`,
      `${geometry.getRight()} ${geometry.getBottom()}`,
    ];
  }
  if (HasInterface(geometry, interfaces.IBeeline)) return geometry.QueryNodes().map(own);
  if (HasInterface(geometry, interfaces.IBezierCurve)) return geometry.parts().map(own);
  if (HasInterface(geometry, interfaces.ICircle)) {
    return [own(geometry.getCenterPoint()), geometry.getRadius()];
  }
  if (HasInterface(geometry, interfaces.ICircularArc)) {
    return [
      own(geometry.getCenterPoint()),
      geometry.getRadius(),
      geometry.getStartAngle(),
      geometry.getCentralAngle(),
    ];
  }
  if (HasInterface(geometry, interfaces.IEllipticArc)) {
    return [
      own(geometry.getCenterPoint()),
      geometry.getRadiusX(),
      geometry.getRadiusY(),
      geometry.getStartAngle(),
      geometry.getCentralAngle(),
      geometry.getRotateAngle(),
    ];
  }
  return [];
}

/** Keeps every kind with its defining values. */
function writeShort(geometry: Geometry): string {
  const { kind } = geometry;
  const hasSuffix = kind !== kinds.eBoundingBox && kind !== kinds.eGeometryCollection;
  const tag = kind.tag + (hasSuffix ? suffixOf(geometry.geteCoordinateType()) : '');
  const pieces = piecesOf(geometry);
  return tag + (pieces.length ? `(${pieces.join(',')})` : EMPTY);
}

/** The library's own form, or the OGC form; the empty text for a missing or empty geometry. */
export function BuildWellKnownText(geometry: Geometry | null, shortForm?: boolean): string {
  if (!geometry || geometry.getIsEmpty()) return '';
  return shortForm ? writeShort(geometry) : writeOgc(geometry);
}
