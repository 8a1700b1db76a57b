import proj4 from 'proj4';
import type { LongitudeLatitude } from './coordinate-system.ts';
import { WGS84 } from './geographic-coordinate-system.ts';
import type { ProjectedCoordinateSystem } from './projected-coordinate-system.ts';

export class ParameterCollection {
  private readonly values: Map<string, number>;

  constructor(values: Iterable<[string, number]> = []) {
    this.values = new Map(values);
  }

  SetParameter(name: string, value: number): void {
    this.values.set(name, value);
  }

  GetParameter(name: string): number | undefined {
    return this.values.get(name);
  }

  IsEqual(other: ParameterCollection): boolean {
    const names = new Set([...this.values.keys(), ...other.values.keys()]);
    return [...names].every(name => this.values.get(name) === other.values.get(name));
  }

  Clone(): ParameterCollection {
    return new ParameterCollection(this.values);
  }
}

type Formulas = InstanceType<typeof proj4.Proj>;

/** By definition: every projected point has a reference of its own, and most are the same. */
const knownFormulas = new Map<string, Formulas>();

function formulasOf(definition: string): Formulas {
  let formulas = knownFormulas.get(definition);
  if (!formulas) {
    // A host that moves a meridian about makes many definitions, and needs none for long.
    if (knownFormulas.size >= 100) knownFormulas.clear();
    formulas = new proj4.Proj(definition);
    knownFormulas.set(definition, formulas);
  }
  return formulas;
}

/**
 * Lays longitude and latitude on a plane along a central meridian. Changed parameters count from
 * the next `Initialization` on.
 */
export class TransverseMercatorProjection {
  private readonly parameters: ParameterCollection;
  private system: ProjectedCoordinateSystem | undefined;
  private definition = '';
  /** Looked up on first use: geometries copy their references all the time. */
  private formulas: Formulas | undefined;
  private metresPerUnit = 1;
  private falseEasting = 0;
  private falseNorthing = 0;

  constructor(parameters = new ParameterCollection()) {
    this.parameters = parameters;
    this.Initialization();
  }

  getCode(): number {
    return 43006;
  }

  getName(): string {
    return 'Transverse_Mercator';
  }

  getParameters(): ParameterCollection {
    return this.parameters;
  }

  /** From now on the projection works with the ellipsoid and the unit of this system. */
  Bind(system: ProjectedCoordinateSystem): void {
    this.system = system;
    this.Initialization();
  }

  Initialization(): void {
    const read = (name: string, otherwise = 0) => this.parameters.GetParameter(name) ?? otherwise;
    const system = this.system?.getEffective() ? this.system : undefined;
    const spheroid = system?.getGeographicCoordinateSystem().getDatum()?.getSpheroid() ?? WGS84;
    const axis = spheroid.getSemimajorAxis();
    const isSphere = this.parameters.GetParameter('Auxiliary_Sphere_Type') !== undefined;
    this.definition = [
      '+proj=tmerc',
      `+lon_0=${read('Central_Meridian')}`,
      `+lat_0=${read('Latitude_Of_Origin')}`,
      `+k_0=${read('Scale_Factor', 1)}`,
      `+a=${axis}`,
      isSphere ? `+b=${axis}` : `+rf=${spheroid.getInverseFlattening()}`,
    ].join(' ');
    this.formulas = undefined;
    this.metresPerUnit = system?.getLinearUnit().getConversionFactor() ?? 1;
    this.falseEasting = read('False_Easting');
    this.falseNorthing = read('False_Northing');
  }

  private getFormulas() {
    this.formulas ??= formulasOf(this.definition);
    return this.formulas;
  }

  /** Replaces longitude and latitude in radians by the place on the plane. */
  ProjectRadians(coordinates: number[]): void {
    const { x, y } = this.getFormulas().forward({ x: coordinates[0], y: coordinates[1] });
    coordinates[0] = x / this.metresPerUnit + this.falseEasting;
    coordinates[1] = y / this.metresPerUnit + this.falseNorthing;
  }

  /** Longitude and latitude in radians of a place on the plane. */
  UnprojectRadians(easting: number, northing: number): LongitudeLatitude {
    const { x, y } = this.getFormulas().inverse({
      x: (easting - this.falseEasting) * this.metresPerUnit,
      y: (northing - this.falseNorthing) * this.metresPerUnit,
    });
    return [x, y];
  }

  IsEqual(other: TransverseMercatorProjection): boolean {
    return this.parameters.IsEqual(other.parameters);
  }

  /** The copy belongs to no system yet. */
  Clone(): TransverseMercatorProjection {
    return new TransverseMercatorProjection(this.parameters.Clone());
  }
}
