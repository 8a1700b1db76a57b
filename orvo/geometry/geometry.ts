import type { Geometry as GeoJson } from 'geojson';
import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import { type Coordinates, type Position, pairText, position } from './coordinates';
import type { Envelope } from './envelope';
import { GeometryType } from './geometry-type';

const $type = typeTag('Geometry');

export type GeometryOptions = {
  /** EPSG code */
  spatialReference?: number;
  coordinateDimension?: number;
};

/** Root of all geometries: planar value objects in the units of their spatial reference. */
export class Geometry extends SdkObject {
  /** How far apart two equal points may lie on an axis. */
  static tolerate = 1e-12;

  $type: string;
  spatialReference?: number;
  coordinateDimension?: number;

  constructor(options?: GeometryOptions) {
    super();
    this.$type = $type;
    this.spatialReference = options?.spatialReference;
    this.coordinateDimension = options?.coordinateDimension;
  }

  SRID(): number | undefined {
    return this.getSpatialReference();
  }

  getCoordinateDimension(): number | undefined {
    return this.coordinateDimension;
  }

  setSpatialReference(code?: number) {
    this.spatialReference = code;
  }

  getSpatialReference(): number | undefined {
    return this.spatialReference;
  }

  getGeometryType(): number {
    return GeometryType.Geometry;
  }

  /** Only points can be equal. */
  equals(_other?: unknown): boolean {
    return false;
  }

  normalize() {}

  offset(_delta: Partial<Coordinates>): void {}

  copy(): Geometry {
    return new Geometry(this);
  }

  envelope(): Envelope | null | undefined {
    return undefined;
  }

  getBaryCenter(): Coordinates | undefined {
    return undefined;
  }

  /** @param digits decimals to round to; 0 or none leaves the coordinates as they are */
  asWkt(_digits?: number): string | undefined {
    return undefined;
  }

  /** @param digits decimals to round to; 0 or none leaves the coordinates as they are */
  asGeoJson(_digits?: number): GeoJson | undefined {
    return undefined;
  }

  points2WKT(points: Coordinates[], digits?: number): string {
    return `(${points.map(point => pairText(point, digits)).join(',')})`;
  }

  getPointsArray(points: Coordinates[], digits?: number): Position[] {
    return points.map(point => position(point, digits));
  }
}
