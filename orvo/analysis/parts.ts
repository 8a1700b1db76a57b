import type { Geometry as GeoJson, GeometryCollection, Position } from 'geojson';
import type { Geometry } from '../geometry/geometry';
import type { GeometryBag } from '../geometry/geometry-bag';
import { GeometryType } from '../geometry/geometry-type';
import type { TfGeometryConvertor } from './tf-geometry-convertor';

/** A geometry of GeoJSON that isn't a collection. */
export type Part = Exclude<GeoJson, GeometryCollection>;

/**
 * The members of a bag, or the geometry alone; nothing when one can't be worked on.
 * @param code the spatial reference in which they are wanted, null for none
 */
export function partsOf(
  geometry: Geometry | null | undefined,
  code: number | null,
  convertor: TfGeometryConvertor,
): Part[] | undefined {
  if (geometry?.getGeometryType() !== GeometryType.GeometryBag) {
    const feature = convertor.toGeometry(geometry, code);
    return feature && [feature.geometry];
  }
  const parts = (geometry as GeometryBag).geometries.map(each => partsOf(each, code, convertor));
  return parts.every(part => !!part) ? parts.flat() : undefined;
}

/** The spatial reference; a bag that has none goes by its first member. */
export function codeOf(geometry?: Geometry | null): number | undefined {
  const code = geometry?.getSpatialReference();
  if (code || geometry?.getGeometryType() !== GeometryType.GeometryBag) return code;
  return codeOf((geometry as GeometryBag).geometries[0]);
}

/** Parts of two geometries in the spatial reference of the first, so that only the other is projected. */
export function partsOfBoth(
  geometry: Geometry,
  other: Geometry,
  convertor: TfGeometryConvertor,
): [Part[], Part[]] | undefined {
  const code = codeOf(geometry) ?? null;
  const parts = partsOf(geometry, code, convertor);
  const otherParts = partsOf(other, code, convertor);
  return parts && otherParts && [parts, otherParts];
}

export function pointsOf(part: Part): Position[] {
  if (part.type === 'Point') return [part.coordinates];
  return part.type === 'MultiPoint' ? part.coordinates : [];
}

export function linesOf(part: Part): Position[][] {
  if (part.type === 'LineString') return [part.coordinates];
  return part.type === 'MultiLineString' ? part.coordinates : [];
}

export function polygonsOf(part: Part): Position[][][] {
  if (part.type === 'Polygon') return [part.coordinates];
  return part.type === 'MultiPolygon' ? part.coordinates : [];
}

type Range = { min: number; max: number };

export function extentOf(parts: Part[]): { x: Range; y: Range } {
  const corners = [
    ...parts.flatMap(pointsOf),
    ...parts.flatMap(linesOf).flat(),
    ...parts.flatMap(polygonsOf).flat(2),
  ];
  return { x: rangeOf(corners.map(([x]) => x!)), y: rangeOf(corners.map(([, y]) => y!)) };
}

const rangeOf = (values: number[]): Range => ({
  min: values.reduce((least, value) => Math.min(least, value), Infinity),
  max: values.reduce((most, value) => Math.max(most, value), -Infinity),
});

type PositionMap = (position: Position) => Position;

export function mapPositions(part: Part, map: PositionMap): Part {
  return { ...part, coordinates: mapNested(part.coordinates, map) } as Part;
}

const mapNested = (list: unknown[], map: PositionMap): unknown[] =>
  typeof list[0] === 'number'
    ? map(list as Position)
    : list.map(inner => mapNested(inner as unknown[], map));
