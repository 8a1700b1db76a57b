/*
 * Describes places by longitude and latitude in degrees and converts them to radians, in which a
 * plane's projection takes and returns them. The code given at construction decides whether there
 * is a datum; through it the projection reaches the spheroid whose axis and flattening shape its
 * formulas.
 */
import { type InterfaceName, MarkInterface } from '../frame/marks.ts';
import { CoordinateSystem, type LongitudeLatitude } from './coordinate-system.ts';

export class Spheroid {
  private readonly semimajorAxis: number;
  private readonly inverseFlattening: number;

  constructor(semimajorAxis: number, inverseFlattening: number) {
    this.semimajorAxis = semimajorAxis;
    this.inverseFlattening = inverseFlattening;
  }

  /** In metres. */
  getSemimajorAxis(): number {
    return this.semimajorAxis;
  }

  getInverseFlattening(): number {
    return this.inverseFlattening;
  }
}

export class Datum {
  private readonly spheroid: Spheroid;

  constructor(spheroid: Spheroid) {
    this.spheroid = spheroid;
  }

  getSpheroid(): Spheroid {
    return this.spheroid;
  }
}

/**
 * One shared instance, because the projection's cache of formulas compares spheroids by identity.
 * With a new spheroid for each datum, copies of a system would work out their formulas again.
 */
export const WGS84 = /* @__PURE__ */ new Spheroid(6378137, 298.257223563);

const DEGREE = Math.PI / 180;

/** Longitude and latitude in degrees. WGS 84 (4326) is known; any other code stays incomplete. */
export class GeographicCoordinateSystem extends CoordinateSystem {
  private readonly datum: Datum | undefined;

  constructor(code: number) {
    super(code);
    if (code === 4326) this.datum = new Datum(WGS84);
  }

  getDatum(): Datum | undefined {
    return this.datum;
  }

  geteSpatialReferenceStyle(): 1 {
    return 1;
  }

  getEffective(): boolean {
    return !!this.datum;
  }

  Clone(): GeographicCoordinateSystem {
    return new GeographicCoordinateSystem(this.getCode());
  }

  /**
   * The code is enough here, since the datum follows from it alone.
   */
  protected hasEqualParts(other: GeographicCoordinateSystem): boolean {
    return this.getCode() === other.getCode();
  }

  /**
   * Longitude comes first: (180, 90) gives [π, π / 2].
   */
  toRadians(x: number, y: number): LongitudeLatitude {
    return [x * DEGREE, y * DEGREE];
  }

  fromRadians(longitude: number, latitude: number): [number, number] {
    return [longitude / DEGREE, latitude / DEGREE];
  }
}

MarkInterface(
  GeographicCoordinateSystem.prototype,
  'Plansio.Qmap.SpatialReference.IGeographicCoordinateSystem' as InterfaceName,
);
