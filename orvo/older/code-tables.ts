import * as geometry from '../geometry/geometry-type';
import * as layers from '../layers/layer-type';
import { words } from './modules';

/*
 * The tables of codes as hosts of this build know them. The classes themselves go by the whole tables, as
 * they share files with kinds that came later.
 */

export const GeometryType = without(
  geometry.GeometryType,
  `Sphere Ellipsoid Cone Cylinder Wall Cube Polyhedron Pipeline ExtrutedLine Surface LineString
  LinearRing MultiCurve MultiLineString MultiSurface`,
);

export const LayerType = without(
  layers.LayerType,
  `ElementLayer3D FeatureLayer3D TerrainLayer ModelLayer BuildingLayer BIMLayer ContourLayer
  PipleLayer ParticleLayer`,
);

export const TileType = without(layers.TileType, 'WDMS');

function without(table: Record<string, number>, later: string): Record<string, number> {
  const names = new Set(words(later));
  return Object.fromEntries(Object.entries(table).filter(([name]) => !names.has(name)));
}
