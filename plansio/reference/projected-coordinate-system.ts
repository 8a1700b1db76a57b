/*
 * Ties a projection, a unit of length and a geographic base into one system whose places lie on a
 * plane. The projection and the system refer to each other: the constructor binds the projection,
 * which later reads the unit and the spheroid back from here. Conversions to and from radians are
 * left to the projection.
 */
import { type InterfaceName, MarkInterface } from '../frame/marks.ts';
import { CoordinateSystem, type LongitudeLatitude } from './coordinate-system.ts';
import type { GeographicCoordinateSystem } from './geographic-coordinate-system.ts';
import type { LinearUnit } from './linear-unit.ts';
import type { TransverseMercatorProjection } from './transverse-mercator-projection.ts';

/** Places on a plane, counted in a unit of length. */
export class ProjectedCoordinateSystem extends CoordinateSystem {
  private readonly authority: string;
  private readonly name: string;
  private readonly abbreviation: string;
  private readonly projection: TransverseMercatorProjection;
  private readonly linearUnit: LinearUnit;
  private readonly base: GeographicCoordinateSystem;

  constructor(
    code: number,
    authority: string,
    name: string,
    abbreviation: string,
    projection: TransverseMercatorProjection,
    linearUnit: LinearUnit,
    base: GeographicCoordinateSystem,
  ) {
    super(code);
    this.authority = authority;
    this.name = name;
    this.abbreviation = abbreviation;
    this.projection = projection;
    this.linearUnit = linearUnit;
    this.base = base;
    // A projection serves one system at a time, the last it was bound to. Binding also takes over
    // the parameters set until now.
    projection?.Bind(this);
  }

  getAuthority(): string {
    return this.authority;
  }

  getName(): string {
    return this.name;
  }

  getAbbreviation(): string {
    return this.abbreviation;
  }

  getProjection(): TransverseMercatorProjection {
    return this.projection;
  }

  getLinearUnit(): LinearUnit {
    return this.linearUnit;
  }

  getGeographicCoordinateSystem(): GeographicCoordinateSystem {
    return this.base;
  }

  geteSpatialReferenceStyle(): 2 {
    return 2;
  }

  /**
   * An unknown unit has the factor NaN and a missing one gives undefined; neither is greater than
   * 0. The projection asks this too, and falls back to WGS 84 and metres when the answer is no.
   */
  getEffective(): boolean {
    return (
      !!this.projection && this.linearUnit?.getConversionFactor() > 0 && this.base?.getEffective()
    );
  }

  /**
   * The projection has to be copied, or binding it to the new system would take it away from this
   * one.
   */
  Clone(): ProjectedCoordinateSystem {
    return new ProjectedCoordinateSystem(
      this.getCode(),
      this.authority,
      this.name,
      this.abbreviation,
      this.projection?.Clone(),
      this.linearUnit?.Clone(),
      this.base?.Clone(),
    );
  }

  /**
   * Code, authority and names don't count here. Units are compared by their factors.
   */
  protected hasEqualParts(other: ProjectedCoordinateSystem): boolean {
    return (
      this.base.IsEqual(other.base) &&
      this.linearUnit.IsEqual(other.linearUnit) &&
      this.projection.IsEqual(other.projection)
    );
  }

  toRadians(x: number, y: number): LongitudeLatitude {
    return this.projection.UnprojectRadians(x, y);
  }

  fromRadians(longitude: number, latitude: number): [number, number] {
    // The projection overwrites this array, so it holds radians before the call and units of
    // length after it.
    const place = [longitude, latitude] as [number, number];
    this.projection.ProjectRadians(place);
    return place;
  }
}

MarkInterface(
  ProjectedCoordinateSystem.prototype,
  'Plansio.Qmap.SpatialReference.IProjectedCoordinateSystem' as InterfaceName,
);
