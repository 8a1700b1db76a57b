/*
 * Describes a wall by the points of its line and by lower and upper heights, each one number or a
 * list. The line alone gives the envelope its ground extent, and the heights give its vertical
 * range. Unlike the centred solids it has no middle or reach.
 */
import { typeTag } from '../../core/type-tag';
import type { Envelope } from '../envelope';
import { Geometry, type GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';
import { extentOf } from '../point-list';

const $type = typeTag('Wall');

/** One height for the whole wall, or one for each position. */
type Heights = number | number[];

export type WallOptions = GeometryOptions & {
  positions?: Point[];
  minHeights?: Heights;
  maxHeights?: Heights;
};

/** A wall that stands on a line. */
export class Wall extends Geometry {
  positions: Point[];
  minHeights: Heights;
  maxHeights: Heights;

  constructor(options?: WallOptions) {
    super(options);
    this.$type = $type;
    this.positions = options?.positions || [];
    this.minHeights = options?.minHeights as Heights;
    this.maxHeights = options?.maxHeights as Heights;
  }

  override getGeometryType(): number {
    return GeometryType.Wall;
  }

  override envelope(): Envelope {
    const extent = extentOf(this.positions, this.spatialReference);
    // Wrapping and flattening makes a list of either form: 2 becomes [2], and [3, 2, 4] stays,
    // with 2 as its minimum. The first argument keeps the result finite when the list is empty.
    extent.minz = Math.min(Number.MAX_VALUE, ...[this.minHeights].flat());
    extent.maxz = Math.max(-Number.MAX_VALUE, ...[this.maxHeights].flat());
    return extent;
  }

  override copy(): Wall {
    return new Wall({
      positions: this.positions.map(position => position.copy()),
      minHeights: copyHeights(this.minHeights),
      maxHeights: copyHeights(this.maxHeights),
      spatialReference: this.spatialReference,
    });
  }
}

/**
 * A list is spread into a new one, so that changing the copy's heights leaves the first wall
 * alone; a single number needs no copy.
 */
const copyHeights = (heights: Heights) => (Array.isArray(heights) ? [...heights] : heights);
