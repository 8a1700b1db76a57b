import { HasInterface, MarkInterface } from '../frame/marks.ts';
import { BoundingBox } from './bounding-box.ts';
import type { Extent } from './extent.ts';
import { Geometry, type SpatialReference } from './geometry.ts';
import { interfaces } from './interfaces.ts';
import { CoordinateType, kinds } from './kinds.ts';
import { Point } from './point.ts';
import type { Region } from './region.ts';

/** A list of rings. It drops what is no ring, and projects what it takes as its polygon is. */
export class RingList extends Array<Region> {
  readonly #polygon: Polygon;

  constructor(polygon: Polygon) {
    super();
    this.#polygon = polygon;
  }

  /** What `map`, `splice` and the like answer is a plain array: only a polygon has a ring list. */
  static override get [Symbol.species]() {
    return Array;
  }

  override push(...rings: Geometry[]): number {
    return super.push(...this.#accept(rings));
  }

  override unshift(...rings: Geometry[]): number {
    return super.unshift(...this.#accept(rings));
  }

  override splice(start: number, count = this.length, ...rings: Geometry[]): Region[] {
    return super.splice(start, count, ...this.#accept(rings));
  }

  #accept(rings: Geometry[]): Region[] {
    const accepted = rings.filter(ring => HasInterface(ring, interfaces.IRing));
    for (const ring of accepted) ring.Project(this.#polygon.getSpatialReference());
    return accepted;
  }
}

/** An outer ring with holes. Its reference, coordinate type and envelope are the outer ring's. */
export class Polygon extends Geometry {
  static readonly RingList = RingList;

  private readonly exteriorRing: Region | null;
  private readonly interiorRings = new RingList(this);

  constructor(ring?: Geometry | null) {
    super();
    this.exteriorRing = HasInterface(ring, interfaces.IRing) ? ring : null;
    const reference = this.getSpatialReference();
    if (reference) this.setSpatialReference(reference);
  }

  get kind() {
    return kinds.ePolygon;
  }

  protected override parts(): Region[] {
    return this.exteriorRing ? [this.exteriorRing, ...this.interiorRings] : this.interiorRings;
  }

  definition(): readonly (Region | null)[] {
    return [this.exteriorRing, ...this.interiorRings];
  }

  /** An outer ring without items still makes a polygon that is not empty. */
  getIsEmpty(): boolean {
    return !this.exteriorRing;
  }

  override geteCoordinateType(): number {
    return this.exteriorRing?.geteCoordinateType() ?? CoordinateType.eXY;
  }

  override seteCoordinateType(type: number): void {
    this.exteriorRing?.seteCoordinateType(type);
  }

  override getSpatialReference(): SpatialReference | null {
    return this.exteriorRing?.getSpatialReference() ?? null;
  }

  override setSpatialReference(reference: SpatialReference | null): void {
    for (const ring of this.parts()) ring.setSpatialReference(reference);
  }

  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    for (const ring of this.parts()) ring.Project(target);
  }

  override getEnvelope(): BoundingBox {
    return this.exteriorRing?.getEnvelope() ?? new BoundingBox();
  }

  override ResetEnvelope(): void {
    this.exteriorRing?.ResetEnvelope();
  }

  override Empty(): void {
    this.exteriorRing?.Empty();
    this.interiorRings.length = 0;
  }

  /** Turns the outer ring round, so a second call turns it back. */
  override Normalize(): void {
    this.exteriorRing?.Reverse();
    for (const ring of this.interiorRings) ring.seteCoordinateType(this.geteCoordinateType());
  }

  extend(extent: Extent): void {
    this.exteriorRing?.extend(extent);
  }

  getExteriorRing(): Region | null {
    return this.exteriorRing;
  }

  /** The live list. */
  getInteriorRings(): RingList {
    return this.interiorRings;
  }

  /** The area without the holes, whichever way these run, with the sign of the outer ring's. */
  getArea(): number {
    const area = this.exteriorRing?.getArea() ?? 0;
    const holes = this.interiorRings.reduce((sum, ring) => sum + Math.abs(ring.getArea()), 0);
    return area < 0 ? area + holes : area - holes;
  }

  /** The outer ring's; holes don't count. */
  getCentroid(): Point {
    return this.exteriorRing?.getCentroid() ?? new Point();
  }

  /** The reference of the outer ring counts here too. */
  override Equals(other: unknown): boolean {
    return super.Equals(other) && !!this.exteriorRing?.IsEqual((other as Polygon).exteriorRing);
  }

  Clone(): Polygon {
    const copy = new Polygon(this.exteriorRing?.Clone());
    copy.interiorRings.push(...this.interiorRings.map(ring => ring.Clone()));
    return copy;
  }
}

MarkInterface(Polygon.prototype, interfaces.IArea, interfaces.IPolygon);
