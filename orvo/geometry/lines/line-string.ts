import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';
import { pointAlong } from '../point-list';
import { PointLine } from './point-line';

const $type = typeTag('LineString');

/** A line as the simple-feature model knows it. Unlike a path it stays where it is on `offset`. */
export class LineString extends PointLine {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.LineString;
  }

  numPoints(): number {
    return this.points.length;
  }

  pointN(index: number): Point | undefined {
    return this.points[index];
  }

  override startPoint(): Point | undefined {
    return this.points[0];
  }

  override endPoint(): Point | undefined {
    return this.points.at(-1);
  }

  /** Whether it ends where it starts, as a line of one point does. */
  override isClose(): boolean {
    return this.startPoint()?.equals(this.endPoint()) ?? false;
  }

  /** Line strings stay open; rings close. */
  close() {}

  override normalize() {
    super.normalize();
    this.close();
  }

  middlePoint(): Point | undefined {
    return pointAlong(this.points, this.length() / 2);
  }

  override copy(): LineString {
    return this.copyInto(new LineString());
  }

  override getBaryCenter(): Coordinates | undefined {
    return this.middlePoint()?.getBaryCenter();
  }
}
