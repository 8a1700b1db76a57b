/*
 * Implements the editing and querying of geometries, paths and points on top of a single list that
 * a subclass supplies through `getParts`. Changes to parts go through `accepts` and alter that
 * list in place; changes to points are handed on to the parts. Point indexes run through all parts
 * in list order, so adding or removing a part shifts the places of the points behind it.
 */
import * as differences from '../../core/differences';
import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import type { Coordinates } from '../coordinates';
import type { Envelope } from '../envelope';
import type { Geometry } from '../geometry';
import { GeometryCollection } from '../geometry-collection';
import type { Point } from '../point';
import { removeItem } from '../point-list';
import { countPoints, extentOfParts, type Part, placeOfPoint, pointAt } from './part-list';
import { PolyCurve } from './poly-curve';

/**
 * What a part must offer so that edits, closedness and point counts can be delegated to it.
 */
type EditablePart = Part &
  Geometry & {
    addPoint(point: Point | Point[]): void;
    insertPoint(index: number, point: Point): void;
    removePoint(point: Point): void;
    removeAllPoint(): void;
    isClose(): boolean;
  };

/** Base of the geometries that reach their points through their parts; hosts don't see it. */
export abstract class PartCurve<P extends EditablePart> extends PolyCurve {
  static readonly [lastBase]: Class = GeometryCollection;

  /** The parts in the order in which their points count. */
  abstract getParts(): P[];

  /** Whether a geometry can be a part. All others are passed over. */
  protected abstract accepts(geometry: Geometry): geometry is P;

  override addGeometry(part: Geometry) {
    // `getParts` must return the live list: a fresh array would lose this push, and likewise the
    // splice and the removal below.
    if (this.accepts(part)) this.getParts().push(part);
  }

  override insertGeometry(index: number, part: Geometry) {
    if (this.accepts(part)) this.getParts().splice(index, 0, part);
  }

  override removeGeometry(part: Geometry) {
    removeItem<Geometry>(this.getParts(), part);
  }

  override numGeometries(): number {
    return this.getParts().length;
  }

  override geometryN(index: number): P | undefined {
    return this.getParts()[index];
  }

  override getGeometryCount(): number {
    return this.getParts().length;
  }

  override getGeometry(index: number): P | undefined {
    return this.getParts()[index];
  }

  /** The place of this very part, or -1. */
  override indexOfGeometry(part: Geometry): number {
    // The cast only satisfies the type of `indexOf`; a geometry of another kind is simply not
    // found.
    return this.getParts().indexOf(part as P);
  }

  override isGeometryEmpty(): boolean {
    return this.getParts().length === 0;
  }

  first(): P | undefined {
    return this.getParts()[0];
  }

  last(): P | undefined {
    return this.getParts().at(-1);
  }

  override isClose(): boolean {
    // `every` is true for an empty list, so without the first test a geometry with no parts would
    // count as closed.
    return !this.isGeometryEmpty() && this.getParts().every(part => part.isClose());
  }

  /** Adds to the last part. */
  override addPoint(point: Point | Point[]) {
    // With no parts there is nowhere to put the point, and the call does nothing.
    this.last()?.addPoint(point);
  }

  /** Inserts into the last part. */
  override insertPoint(index: number, point: Point) {
    this.last()?.insertPoint(index, point);
  }

  override removePoint(point: Point) {
    // Unlike adding, this asks each part, as the point may lie in any of them.
    for (const part of this.getParts()) part.removePoint(point);
  }

  override removeAllPoint() {
    // Only the points go; the parts stay in the list.
    for (const part of this.getParts()) part.removeAllPoint();
  }

  override getPointCount(): number {
    return countPoints(this.getParts());
  }

  override getPoint(index: number): Point | undefined {
    // With parts of 2 and 3 points, index 3 is the second point of the second part; index 5 is
    // undefined.
    return pointAt(this.getParts(), index);
  }

  override indexOfPoint(point: Point): number {
    return placeOfPoint(this.getParts(), point);
  }

  override isPointEmpty(): boolean {
    // Parts that hold no points also count as empty here, even though `isGeometryEmpty` is then
    // false.
    return this.getPointCount() === 0;
  }

  override normalize() {
    for (const part of this.getParts()) part.normalize();
  }

  override envelope(): Envelope {
    const extent = extentOfParts(this.getParts(), this.spatialReference);
    // The union takes over the reference of the last part, so the geometry's own code has to be
    // put back afterwards.
    if (differences.envelopesKeepReference) extent.spatialReference = this.spatialReference;
    return extent;
  }

  override offset(delta: Partial<Coordinates>): this {
    for (const part of this.getParts()) part.offset(delta);
    return this;
  }
}
