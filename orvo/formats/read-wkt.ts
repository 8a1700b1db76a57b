import type { Position } from 'geojson';
import type { Geometry } from '../geometry/geometry';
import { type GeometryRecord, type GeometryTable, readGeoJson } from './read-geojson';

/**
 * Reads well-known text. The keyword stands at the very start, all in lower or all in upper case.
 * Only the outer geometry, or each member of a collection, gets the spatial reference.
 * @returns null when there is no text, nothing for a text or type that can't be read
 */
export function readWkt(
  text: string | null | undefined,
  table: GeometryTable,
  code?: number,
): Geometry | null | undefined {
  if (!text) return null;
  const record = parseWkt(text);
  return record && readGeoJson(record, table, code, undefined);
}

const shapes: { [type: string]: (text: string) => unknown } = {
  Point: text => positions(text)[0],
  MultiPoint: text => filled(positions(text)),
  LineString: text => filled(positions(text)),
  Polygon: text => filled(rings(text)),
  MultiLineString: text => filled(rings(text)),
  MultiPolygon: text => members(text).map(rings).filter(filled),
};

function parseWkt(text: string): GeometryRecord | undefined {
  const startsWith = (type: string) =>
    text.startsWith(type.toLowerCase()) || text.startsWith(type.toUpperCase());
  if (startsWith('GeometryCollection')) {
    const geometries = members(text).map(parseWkt);
    return { type: 'GeometryCollection', geometries: geometries.filter(record => !!record) };
  }
  const type = Object.keys(shapes).find(startsWith);
  const coordinates = type && shapes[type]!(text);
  return coordinates ? { type: type!, coordinates } : undefined;
}

const filled = <T>(list: T[]) => (list.length ? list : undefined);

const number = String.raw`([-+]?(?:\d+(?:\.\d*)?|\.\d+)(?:e[-+]?\d+)?)`;
/** Two numbers; those that follow in the same position are height and measure. */
const position = new RegExp(String.raw`(?:^|[^\w.])${number}\s+${number}[^(),]*`, 'gi');

const positions = (text: string): Position[] =>
  Array.from(text.matchAll(position), ([, x, y]) => [Number(x), Number(y)]);

/** The innermost parentheses, each a list of positions. */
const rings = (text: string) => (text.match(/\([^()]*\)/g) ?? []).map(positions);

/** What stands between the outer parentheses, cut at the commas outside inner ones. */
function members(text: string): string[] {
  const body = text.slice(text.indexOf('(') + 1, Math.max(text.lastIndexOf(')'), 0));
  const pieces: string[] = [];
  let depth = 0;
  for (const piece of body.split(',')) {
    if (depth > 0) pieces.push(`${pieces.pop()},${piece}`);
    else pieces.push(piece.trim());
    depth += piece.split('(').length - piece.split(')').length;
  }
  return pieces;
}
