import { HasInterface, type InterfaceName, MarkInterface } from '../frame/marks.ts';
import type { BoundingBox } from './bounding-box.ts';
import type { Extent } from './extent.ts';
import { ICloneable, IEqual, interfaces } from './interfaces.ts';
import { CoordinateType, type Kind } from './kinds.ts';

/** What geometries ask of the spatial reference that they carry. */
export interface SpatialReference {
  /**
   * Brings `coordinates` (x, y, z) from the source reference into this one, in place.
   * Answers false, and leaves them as they are, when there is nothing to do or no way to do it.
   */
  Project(coordinates: number[], source: SpatialReference): boolean;
  IsEqual(other: SpatialReference | null): boolean;
  Clone(): SpatialReference;
}

/** False without another geometry, and where either is empty. */
type Relation = (other: Geometry | null) => boolean;

export function ReferencesMatch(a: SpatialReference | null, b: SpatialReference | null): boolean {
  // Scripts may also say undefined for none.
  if (!a || !b) return !a && !b;
  return a.IsEqual(b) || b.IsEqual(a);
}

/**
 * What all geometries have in common. A geometry made of others (the points of a curve, the items
 * of a collection) names them in `parts` and inherits how it moves, turns and projects.
 */
export abstract class Geometry {
  protected coordinateType: number = CoordinateType.eXY;
  /** Shared with other geometries, never copied when it is set. */
  protected reference: SpatialReference | null = null;
  /** The cached extent; it may be stale until `ResetEnvelope`. */
  protected envelope: BoundingBox | null;

  /** The precomputed envelope, where given, is taken as it is. */
  constructor(envelope?: BoundingBox | null) {
    this.envelope = envelope ?? null;
  }

  /** The geometry's row of the kind table. */
  abstract get kind(): Kind;
  abstract getIsEmpty(): boolean;
  abstract Clone(): Geometry;
  /**
   * What the geometry is made of, in the order in which its own text and binary forms keep it: the
   * points and numbers that define a figure, the rings of a polygon, the items of a collection.
   */
  abstract definition(): readonly (Geometry | number | null)[];
  /** Grows the extent to cover this geometry, which is not empty. */
  abstract extend(extent: Extent): void;

  // Attached by wiring.ts: what these call needs the classes of all kinds.
  declare measureEnvelope: () => BoundingBox;
  declare ToWellKnownText: (shortForm?: boolean) => string;
  declare ToWellKnownBinary: (order: number, extended?: boolean) => DataView | null;
  declare Contains: Relation;
  declare Crosses: Relation;
  declare Overlaps: Relation;
  declare Intersects: Relation;
  declare Touches: Relation;

  /** The geometries that this one is made of. */
  protected parts(): Iterable<Geometry> {
    return [];
  }

  getDimension(): number {
    return this.kind.dimension;
  }

  getGeometryType(): number {
    return this.kind.code;
  }

  geteCoordinateType(): number {
    return this.coordinateType;
  }

  seteCoordinateType(type: number): void {
    this.coordinateType = type;
  }

  getSpatialReference(): SpatialReference | null {
    return this.reference;
  }

  /** The parts and the cached envelope share the very object. */
  setSpatialReference(reference: SpatialReference | null): void {
    this.reference = reference;
    for (const part of this.parts()) part.setSpatialReference(reference);
    this.envelope?.setSpatialReference(reference);
  }

  /** Brings the coordinates into another reference; a geometry without one stays as it is. */
  Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    for (const part of this.parts()) part.Project(target);
    this.envelope?.Project(target);
    this.reference = target.Clone();
  }

  protected needsProjection(target: SpatialReference | null): target is SpatialReference {
    const reference = this.getSpatialReference();
    return !!target && !!reference && !reference.IsEqual(target);
  }

  /** The cached box itself, measured on first use. */
  getEnvelope(): BoundingBox {
    if (!this.envelope) this.ResetEnvelope();
    return this.envelope!;
  }

  ResetEnvelope(): void {
    this.envelope = this.measureEnvelope();
  }

  GetEnvelope(): BoundingBox {
    this.ResetEnvelope();
    return this.getEnvelope();
  }

  /** Back to the state of a new, empty geometry; derived classes clear their own fields too. */
  Empty(): void {
    this.coordinateType = CoordinateType.eXY;
    this.reference = null;
    this.envelope = null;
  }

  /** Hands the coordinate type down. */
  Normalize(): void {
    for (const part of this.parts()) {
      part.Normalize();
      part.seteCoordinateType(this.coordinateType);
    }
  }

  /**
   * Moves the geometry. Parts often share point objects (a ring closed with its first point, the
   * pieces of a split curve), so `moved` remembers what has moved already.
   */
  Offset(dx: number, dy: number, moved: Set<Geometry> = new Set()): void {
    for (const part of notIn(moved, this.parts())) part.Offset(dx, dy, moved);
    this.envelope?.Offset(dx, dy);
  }

  /** Turns the geometry about (cx, cy), counter-clockwise; `turned` as in `Offset`. */
  Rotate(cx: number, cy: number, angle: number, turned: Set<Geometry> = new Set()): void {
    for (const part of notIn(turned, this.parts())) part.Rotate(cx, cy, angle, turned);
    if (this.envelope) this.ResetEnvelope();
  }

  /** The same kind of geometry, made of the same in the same reference. */
  IsEqual(other: unknown): boolean {
    return this.matches(other, true);
  }

  /** As `IsEqual`, whatever the references are. */
  Equals(other: unknown): boolean {
    return this.matches(other, false);
  }

  /** True without another geometry. */
  Disjoint(other: Geometry | null): boolean {
    return !this.Intersects(other);
  }

  Within(other: Geometry | null): boolean {
    return HasInterface(other, interfaces.IGeometry) && other.Contains(this);
  }

  /** The one comparison behind both; a part that is missing equals nothing. */
  protected matches(other: unknown, withReference: boolean): boolean {
    if (!HasInterface(other, this.kind.mark as InterfaceName<Geometry>)) return false;
    if (
      withReference &&
      !ReferencesMatch(this.getSpatialReference(), other.getSpatialReference())
    ) {
      return false;
    }
    const theirs = other.definition();
    const mine = this.definition();
    return (
      mine.length === theirs.length &&
      mine.every((value, index) =>
        value instanceof Geometry
          ? value.matches(theirs[index], withReference)
          : value !== null && value === theirs[index],
      )
    );
  }

  toString(): string {
    return this.ToWellKnownText(true);
  }

  /** Brings a new part into this geometry's reference, which without one takes over the part's. */
  protected adopt(part: Geometry | null): void {
    if (!part) return;
    const theirs = part.getSpatialReference();
    if (!this.reference && theirs) this.setSpatialReference(theirs);
    part.Project(this.reference);
  }

  /** Gives the answer to a query a copy of the reference, when that was asked for. */
  protected answer<Answer extends Geometry | null>(answer: Answer, withReference: boolean): Answer {
    const reference = this.getSpatialReference();
    if (withReference && reference) answer?.setSpatialReference(reference.Clone());
    return answer;
  }

  /** Gives a copy its own copies of the cached envelope and the reference. */
  protected copyCommonTo<Copy extends Geometry>(copy: Copy): Copy {
    copy.envelope = this.envelope?.Clone() ?? null;
    if (this.reference) copy.setSpatialReference(this.reference.Clone());
    return copy;
  }
}

/** The parts that are not in the set yet; each enters it as it is handed out. */
function* notIn(met: Set<Geometry>, parts: Iterable<Geometry>): Generator<Geometry> {
  for (const part of parts) {
    if (met.has(part)) continue;
    met.add(part);
    yield part;
  }
}

const { IGeometry, ITopologicalOperator, IRelationalOperator, IGeometryDescription } = interfaces;
MarkInterface(
  Geometry.prototype,
  ICloneable,
  IEqual,
  IGeometry,
  ITopologicalOperator,
  IRelationalOperator,
  IGeometryDescription,
);
