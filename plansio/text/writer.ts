import { HasInterface } from '../frame/marks.ts';
import type { GeoCustomized } from '../geometry/customized.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { CoordinateType, kinds } from '../geometry/kinds.ts';
import { type OgcForm, ogcFormOf, writtenTypeOf } from '../geometry/ogc-form.ts';
import type { Point } from '../geometry/point.ts';

const { eXYZ, eXYM, eXYZM } = CoordinateType;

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

/** "(x y,x y)" of the nodes that have a place; nothing with fewer of them than it takes. */
function nodeList(nodes: Point[], coordinateType: number, least = 1): string {
  let list = '';
  let count = 0;
  for (const node of nodes) {
    if (isWritable(node)) list += (count++ ? ',' : '(') + tuple(node, coordinateType);
  }
  return count < least ? '' : `${list})`;
}

/** "(first,second)"; nothing without members. */
const group = (members: string[]) => (members.length ? `(${members.join(',')})` : '');

/** "((x y,...),(x y,...))"; nothing when the outer ring has too few nodes to be an area. */
function ringLists(rings: Point[][], coordinateType: number): string {
  const [exterior, ...holes] = rings.map(nodes => nodeList(nodes, coordinateType, 3));
  return exterior ? group([exterior, ...holes.filter(hole => hole)]) : '';
}

/** What follows the tag; nothing when there is nothing to write. */
function ogcBody(form: OgcForm, type: number): string {
  switch (form.code) {
    case 1:
      return nodeList([form.point], type);
    case 2:
      return nodeList(form.nodes, type);
    case 3:
      return ringLists(form.rings, type);
    case 4:
      return group(form.nodes.filter(isWritable).map(point => nodeList([point], type)));
    case 5:
      return group(form.lines.map(nodes => nodeList(nodes, type) || 'EMPTY'));
    case 6:
      return group(form.polygons.map(rings => ringLists(rings, type)).filter(rings => rings));
    case 7:
      return group(form.members.map(member => writeOgc(member) || ogcTagOf(member) + EMPTY));
  }
}

/** A bag's tag says nothing of z and m: its members have tags of their own. */
function ogcTagOf(geometry: Geometry): string {
  const { kind } = geometry;
  const isBag = kind === kinds.eGeometryCollection;
  return kind.ogcTag + (isBag ? '' : suffixOf(writtenTypeOf(geometry)));
}

/** Nothing for a geometry that has nothing to write, as an area with too few nodes. */
function writeOgc(geometry: Geometry): string {
  const body = ogcBody(ogcFormOf(geometry), writtenTypeOf(geometry));
  return body && ogcTagOf(geometry) + body;
}

/** What defines the geometry, piece by piece; each point has its own coordinate type. */
function piecesOf(geometry: Geometry): string[] {
  const own = (point: Point) => tuple(point, point.geteCoordinateType());
  if (HasInterface(geometry, interfaces.IGeometryCollection)) {
    return geometry.getItems().map(writeShort);
  }
  if (geometry.getIsEmpty()) return [];
  if (HasInterface(geometry, interfaces.IPolygon)) {
    return geometry.definition().map(ring => writeShort(ring!));
  }
  if (HasInterface(geometry, interfaces.IPoint)) return isWritable(geometry) ? [own(geometry)] : [];
  if (HasInterface(geometry, interfaces.IBoundingBox)) {
    const [left, top, right, bottom] = geometry.definition();
    return [`${left} ${top}`, `${right} ${bottom}`];
  }
  return geometry
    .definition()
    .map(value => (HasInterface(value, interfaces.IPoint) ? own(value) : `${value}`));
}

/** A shape's recipe: kind and shape code, control points and parameters, a switch as 1 or 0. */
function recipeOf(geometry: GeoCustomized): string {
  const controls = geometry.getGeoParams();
  const parameters = geometry.getObjParams();
  const groups = [`C_E(${geometry.getGeometryType()} ${geometry.getGeoCode()})`];
  if (controls) groups.push(`C_GP(${writeShort(controls)})`);
  if (parameters) {
    const written = parameters.filter(value => ['number', 'boolean'].includes(typeof value));
    groups.push(`C_OP(${written.map(value => `T6(${Number(value)})`).join(',')})`);
  }
  return `C(${groups.join(',')})`;
}

/** Keeps every kind with its defining values. */
function writeShort(geometry: Geometry): string {
  if (HasInterface(geometry, interfaces.IGeoCustomized)) return recipeOf(geometry);
  const { kind } = geometry;
  const isBag = kind === kinds.eGeometryCollection;
  const tag = kind.tag + (isBag ? '' : suffixOf(writtenTypeOf(geometry)));
  const pieces = piecesOf(geometry);
  return tag + (pieces.length ? `(${pieces.join(',')})` : EMPTY);
}

/** The library's own form, or the OGC form; the empty text for a missing or empty geometry. */
export function BuildWellKnownText(geometry: Geometry | null, shortForm?: boolean): string {
  if (!geometry || geometry.getIsEmpty()) return '';
  return shortForm ? writeShort(geometry) : writeOgc(geometry);
}
