import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';
import { signedArea } from '../point-list';
import { Path } from './path';

const $type = typeTag('Ring');

/** A path that closes on its first point: a closed ring ends with a copy of it. */
export class Ring extends Path {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.Ring;
  }

  /** A list is appended as it stands; a single point comes before the last vertex of a closed ring. */
  override addPoint(point: Point | Point[]) {
    if (!Array.isArray(point) && this.isClose()) this.insertPoint(this.points.length - 2, point);
    else super.addPoint(point);
  }

  override isClose(): boolean {
    return this.points.length > 2 && this.points[0].equals(this.points.at(-1));
  }

  close() {
    if (this.points.length && !this.isClose()) this.points.push(this.points[0].copy());
  }

  /** The last vertex, ahead of the closing point. */
  override endPoint(): Point | null {
    return this.isClose() ? this.points.at(-2)! : super.endPoint();
  }

  override normalize() {
    this.close();
    super.normalize();
  }

  override copy(): Ring {
    return this.copyInto(new Ring());
  }

  /** Positive when the ring runs counter-clockwise with y up. */
  area(): number {
    return signedArea(this.points);
  }
}
