import proj4 from 'proj4';
import type { LongitudeLatitude } from './coordinate-system.ts';
import { type Spheroid, WGS84 } from './geographic-coordinate-system.ts';
import type { ProjectedCoordinateSystem } from './projected-coordinate-system.ts';

export class ParameterCollection {
  /** Never changed in place, so that copies can share it. */
  private values: ReadonlyMap<string, number>;

  constructor(values: ReadonlyMap<string, number> = new Map()) {
    this.values = values;
  }

  SetParameter(name: string, value: number): void {
    this.values = new Map(this.values).set(name, value);
  }

  getValues(): ReadonlyMap<string, number> {
    return this.values;
  }

  GetParameter(name: string): number | undefined {
    return this.values.get(name);
  }

  IsEqual(other: ParameterCollection): boolean {
    if (other.values === this.values) return true;
    const names = new Set([...this.values.keys(), ...other.values.keys()]);
    return [...names].every(name => this.values.get(name) === other.values.get(name));
  }

  Clone(): ParameterCollection {
    return new ParameterCollection(this.values);
  }
}

type Formulas = InstanceType<typeof proj4.Proj>;

/** Every projected point has a copy of its reference; copies share their values, and these. */
const knownFormulas = new WeakMap<object, { spheroid: Spheroid; formulas: Formulas }>();

function formulasOf(parameters: ParameterCollection, spheroid: Spheroid): Formulas {
  const known = knownFormulas.get(parameters.getValues());
  if (known?.spheroid === spheroid) return known.formulas;
  const read = (name: string, otherwise = 0) => parameters.GetParameter(name) ?? otherwise;
  const axis = spheroid.getSemimajorAxis();
  const isSphere = parameters.GetParameter('Auxiliary_Sphere_Type') !== undefined;
  const definition = [
    '+proj=tmerc',
    `+lon_0=${read('Central_Meridian')}`,
    `+lat_0=${read('Latitude_Of_Origin')}`,
    `+k_0=${read('Scale_Factor', 1)}`,
    `+a=${axis}`,
    isSphere ? `+b=${axis}` : `+rf=${spheroid.getInverseFlattening()}`,
  ];
  const formulas = new proj4.Proj(definition.join(' '));
  knownFormulas.set(parameters.getValues(), { spheroid, formulas });
  return formulas;
}

/** What the parameters and the system come to. */
interface Plane {
  formulas: Formulas;
  metresPerUnit: number;
  falseEasting: number;
  falseNorthing: number;
}

/**
 * Lays longitude and latitude on a plane along a central meridian. Changed parameters count from
 * the next `Initialization` on.
 */
export class TransverseMercatorProjection {
  private readonly parameters: ParameterCollection;
  private counted: ParameterCollection;
  private system: ProjectedCoordinateSystem | undefined;
  /** Made on first use: geometries copy their references all the time. */
  private plane: Plane | undefined;

  constructor(parameters = new ParameterCollection()) {
    this.parameters = parameters;
    this.counted = parameters.Clone();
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
    this.counted = this.parameters.Clone();
    this.plane = undefined;
  }

  private getPlane(): Plane {
    this.plane ??= this.makePlane();
    return this.plane;
  }

  private makePlane(): Plane {
    const system = this.system?.getEffective() ? this.system : undefined;
    const spheroid = system?.getGeographicCoordinateSystem().getDatum()?.getSpheroid() ?? WGS84;
    return {
      formulas: formulasOf(this.counted, spheroid),
      metresPerUnit: system?.getLinearUnit().getConversionFactor() ?? 1,
      falseEasting: this.counted.GetParameter('False_Easting') ?? 0,
      falseNorthing: this.counted.GetParameter('False_Northing') ?? 0,
    };
  }

  /** Replaces longitude and latitude in radians by the place on the plane. */
  ProjectRadians(coordinates: number[]): void {
    const { formulas, metresPerUnit, falseEasting, falseNorthing } = this.getPlane();
    const { x, y } = formulas.forward({ x: coordinates[0], y: coordinates[1] });
    coordinates[0] = x / metresPerUnit + falseEasting;
    coordinates[1] = y / metresPerUnit + falseNorthing;
  }

  /** Longitude and latitude in radians of a place on the plane. */
  UnprojectRadians(easting: number, northing: number): LongitudeLatitude {
    const { formulas, metresPerUnit, falseEasting, falseNorthing } = this.getPlane();
    const { x, y } = formulas.inverse({
      x: (easting - falseEasting) * metresPerUnit,
      y: (northing - falseNorthing) * metresPerUnit,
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
