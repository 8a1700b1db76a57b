import { MarkInterface } from '../frame/marks.ts';
import type { SpatialReference } from '../geometry/geometry.ts';
import { ICloneable, IEqual } from '../geometry/interfaces.ts';

export type LongitudeLatitude = [longitude: number, latitude: number];

/** A spatial reference that knows how to reach longitude and latitude. */
export abstract class CoordinateSystem implements SpatialReference {
  private readonly code: number;

  constructor(code: number) {
    this.code = code;
  }

  getCode(): number {
    return this.code;
  }

  /** 1 for a geographic, 2 for a projected system. */
  abstract geteSpatialReferenceStyle(): 1 | 2;

  /** Whether the system has all its parts, so that coordinates can be brought into and out of it. */
  abstract getEffective(): boolean;

  abstract Clone(): CoordinateSystem;

  /** Asked only of two complete systems of one style. */
  protected abstract hasEqualParts(other: CoordinateSystem): boolean;

  /** Longitude and latitude in radians of a place given in this system. */
  abstract toRadians(x: number, y: number): LongitudeLatitude;

  abstract fromRadians(longitude: number, latitude: number): [x: number, y: number];

  IsEqual(other: SpatialReference | null): boolean {
    if (!(other instanceof CoordinateSystem)) return false;
    if (other.geteSpatialReferenceStyle() !== this.geteSpatialReferenceStyle()) return false;
    if (this.getEffective() && other.getEffective()) return this.hasEqualParts(other);
    return this.getEffective() === other.getEffective();
  }

  Project(coordinates: number[], source: SpatialReference | null): boolean {
    if (!(source instanceof CoordinateSystem) || this.IsEqual(source)) return false;
    if (!this.getEffective() || !source.getEffective()) return false;
    const [longitude, latitude] = source.toRadians(coordinates[0], coordinates[1]);
    const [x, y] = this.fromRadians(longitude, latitude);
    // An empty point has no place anywhere, and a plane doesn't reach round the globe.
    if (!Number.isFinite(x) || !Number.isFinite(y)) return false;
    [coordinates[0], coordinates[1]] = [x, y];
    return true;
  }
}

MarkInterface(CoordinateSystem.prototype, ICloneable, IEqual);
