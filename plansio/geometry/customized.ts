import { MarkInterface } from '../frame/marks.ts';
import type { BoundingBox } from './bounding-box.ts';
import type { Geometry, SpatialReference } from './geometry.ts';
import type { GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { MultiPath } from './multi-path.ts';
import { Path } from './path.ts';
import { Region } from './region.ts';

/** Numbers, as a count of steps, and switches. */
export type ShapeParameter = number | boolean;

/** Appends the parts that the recipe of a geometry gives; false when it can't. */
export type Restructure = (geometry: GeoCustomized) => boolean;

/**
 * A list whose parts are made by a recipe: the code of a shape, control points and further
 * parameters. The recipe moves with the parts, so the shape can be made anew at any time.
 */
interface Recipe {
  getGeoCode(): number;
  /** The control points: a list of them, or a list whose first item is that list. */
  getGeoParams(): Geometry | null;
  getObjParams(): ShapeParameter[] | null;
  getGeoParamsInfo(): unknown[];
  getObjParamsInfo(): unknown[];
  /** Makes the parts anew. */
  Restructure(): void;
  /** What makes the parts when nothing else was given; attached by wiring.ts. */
  makeParts: Restructure;
}

export type GeoCustomized = GeometryCollection & Recipe;

export type CustomizedClass<List> = new (
  code?: number,
  controls?: Geometry | null,
  parameters?: ShapeParameter[] | null,
  restructure?: Restructure | null,
  envelope?: BoundingBox | null,
) => List & Recipe;

/** Derives the class whose lists are made by a recipe. They are of the same kind as the others. */
function customized<List extends GeometryCollection>(
  base: new (envelope?: BoundingBox | null) => List,
): CustomizedClass<List> {
  abstract class Customized extends (base as new (
    envelope?: BoundingBox | null,
  ) => GeometryCollection) {
    private readonly code: number;
    private readonly controls: Geometry | null;
    private readonly parameters: ShapeParameter[] | null;
    private readonly restructure: Restructure | null;
    private readonly controlsInfo: unknown[] = [];
    private readonly parametersInfo: unknown[] = [];
    declare makeParts: Restructure;
    /** False while the parts are made, and when that failed. */
    private isMade = true;

    constructor(
      code = 0,
      controls?: Geometry | null,
      parameters?: ShapeParameter[] | null,
      restructure?: Restructure | null,
      envelope?: BoundingBox | null,
    ) {
      super(envelope);
      this.code = code;
      this.controls = controls ?? null;
      this.parameters = parameters ?? null;
      this.restructure = restructure ?? null;
    }

    /** What moves and turns, and takes a reference. */
    protected override parts(): Geometry[] {
      return this.controls ? [...this.items, this.controls] : this.items;
    }

    override getIsEmpty(): boolean {
      return this.isMade && super.getIsEmpty();
    }

    /** The controls also when there are no parts yet. */
    override Project(target: SpatialReference | null): void {
      super.Project(target);
      this.controls?.Project(target);
    }

    override Empty(): void {
      super.Empty();
      this.controls?.Empty();
      if (this.parameters) this.parameters.length = 0;
    }

    getGeoCode(): number {
      return this.code;
    }

    getGeoParams(): Geometry | null {
      return this.controls;
    }

    getObjParams(): ShapeParameter[] | null {
      return this.parameters;
    }

    getGeoParamsInfo(): unknown[] {
      return this.controlsInfo;
    }

    getObjParamsInfo(): unknown[] {
      return this.parametersInfo;
    }

    Restructure(): void {
      this.isMade = false;
      this.Clear();
      this.isMade = (this.restructure ?? this.makeParts)(this);
      this.ResetEnvelope();
    }

    protected override blank(): this {
      const Class = this.constructor as CustomizedClass<this>;
      const parameters = this.parameters && [...this.parameters];
      return new Class(this.code, this.controls?.Clone(), parameters, this.restructure);
    }
  }
  MarkInterface(Customized.prototype, interfaces.IGeoCustomized);
  return Customized as unknown as CustomizedClass<List>;
}

export class PathCustomized extends customized(Path) {}
export class RegionCustomized extends customized(Region) {}
export class MultiPathCustomized extends customized(MultiPath) {}
