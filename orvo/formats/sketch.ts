import type { Geometry, Point } from '../geometry';

type Sent = {
  points?: Point[];
  paths?: Geometry[];
  geometries?: Geometry[];
  shell?: Geometry | null;
  holes?: Geometry[];
};

/**
 * For tests: a geometry as a short text that names its class, parts and spatial references, such as
 * "MultiPoint@4326(1 2@4326, 3 4@4326)".
 */
export function sketch(geometry: Geometry | null | undefined): string | null | undefined {
  if (!geometry) return geometry;
  const code = geometry.spatialReference ? `@${geometry.spatialReference}` : '';
  const name = geometry.$type.split(',')[0];
  if (name === 'Point') {
    const { x, y, z } = geometry as Point;
    return `${x} ${y}${z ? ` ${z}` : ''}${code}`;
  }
  const { points, paths, geometries, shell, holes = [] } = geometry as Sent;
  const parts = points ?? paths ?? geometries ?? (shell ? [shell, ...holes] : holes);
  return `${name}${code}(${parts.map(sketch).join(', ')})`;
}
