/*
 * Holds one position with a height and changes it in place. Moving, rotating and scaling build a
 * matrix and apply it to the point itself, so geometries that share the point follow. Comparison,
 * text, GeoJSON and the centre use x and y alone, while the envelope and the copy keep the height.
 */
import type { Point as GeoJsonPoint } from 'geojson';
import * as differences from '../core/differences';
import { withOperations } from '../core/mix';
import { typeTag } from '../core/type-tag';
import { type Coordinates, pairText, position, type Vector } from './coordinates';
import { Envelope } from './envelope';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import { Matrix4 } from './transforms/matrix4';
import { Transform } from './transforms/transform';
import { Vector3 } from './transforms/vector3';

const $type = typeTag('Point');

export type PointOptions = GeometryOptions & Partial<Coordinates>;

/** The vertex of all geometries. They hold the points they are given, so a moved point moves them. */
export class Point extends withOperations(Geometry, Transform) {
  x: number;
  y: number;
  z: number;

  constructor(options?: PointOptions) {
    super(options);
    this.$type = $type;
    // Null and undefined become 0, but NaN is let through.
    this.x = options?.x ?? 0;
    this.y = options?.y ?? 0;
    this.z = options?.z ?? 0;
  }

  override getGeometryType(): number {
    return GeometryType.Point;
  }

  /** Whether the other is a point at the same place; height doesn't count. */
  override equals(other?: Geometry | null): boolean {
    // Comes first so that a point equals itself even with NaN coordinates, which would fail the
    // comparison below.
    if (other === this) return true;
    if (other?.getGeometryType() !== GeometryType.Point) return false;
    const { x, y } = other as Point;
    // Each axis is compared by itself and has to stay below the tolerance; a difference of exactly
    // that size counts as another place.
    return Math.abs(this.x - x) < Geometry.tolerate && Math.abs(this.y - y) < Geometry.tolerate;
  }

  override offset(delta: Partial<Coordinates>): void {
    // A part that is absent, null or NaN moves nothing: { x: 1 } leaves y and z as they are.
    this.x += delta.x || 0;
    this.y += delta.y || 0;
    this.z += delta.z || 0;
  }

  override envelope(): Envelope {
    const { x, y, z } = this;
    // The setting is read at each call, so it affects envelopes made after a change, not those
    // already handed out.
    const spatialReference = differences.envelopesKeepReference ? this.spatialReference : undefined;
    return new Envelope({ minx: x, maxx: x, miny: y, maxy: y, minz: z, maxz: z, spatialReference });
  }

  override copy(): Point {
    // The point serves as its own options; the constructor reads x, y, z from it into a new
    // object.
    return new Point(this);
  }

  override getBaryCenter(): Coordinates {
    return { x: this.x, y: this.y };
  }

  override asWkt(digits?: number): string {
    return `point(${pairText(this, digits)})`;
  }

  override asGeoJson(digits?: number): GeoJsonPoint {
    return { type: 'Point', coordinates: position(this, digits) };
  }

  override move(dx: number, dy: number, dz?: number) {
    // Writes the result back into this point; a caller who needs the old place has to copy first.
    Vector3.applyMatrix4(this, Matrix4.makeTransform(dx, dy, dz));
  }

  override rotate(axis: Vector, degrees: number) {
    Vector3.applyMatrix4(this, Matrix4.makeRotationAxis(axis, degrees));
  }

  override scale(center: Vector, sx: number, sy: number, sz: number) {
    Vector3.applyMatrix4(this, Matrix4.makeScale(center, sx, sy, sz));
  }
}
