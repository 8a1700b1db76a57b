/*
 * Keeps four sides as plain numbers and uses NaN in them to mean an empty box. Changes mostly run
 * through `setSides` and the four setters, which also pass each side on to the cached envelope
 * inherited from `Geometry`. Envelopes of other geometries are measured by letting them add
 * themselves to an `Extent`, whose sides are then copied into a box. Operations that compare two
 * boxes work on raw coordinates, so the spatial reference matters there.
 */
import { MarkInterface } from '../frame/marks.ts';
import { Extent } from './extent.ts';
import { Geometry, type SpatialReference } from './geometry.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import { Point } from './point.ts';

/** An upright box with y pointing up: a geometry of its own, and the envelope of every other. */
export class BoundingBox extends Geometry {
  private left = Number.NaN;
  private top = Number.NaN;
  private right = Number.NaN;
  private bottom = Number.NaN;

  /** Without all four sides the box is empty. */
  constructor(left?: number, top?: number, right?: number, bottom?: number) {
    super();
    // Testing for undefined lets 0 count as a side. One missing side leaves all four NaN.
    if (left === undefined || top === undefined || right === undefined || bottom === undefined) {
      return;
    }
    this.left = left;
    this.top = top;
    this.right = right;
    this.bottom = bottom;
  }

  /** Measures the envelope of any geometry anew. */
  static GetGeometryBoundingBox(geometry: Geometry): BoundingBox {
    const box = new BoundingBox();
    // An empty geometry yields a box with NaN sides, which still receives the reference below.
    if (!geometry.getIsEmpty()) {
      const extent = new Extent();
      geometry.extend(extent);
      box.setSides(extent.left, extent.top, extent.right, extent.bottom);
    }
    const reference = geometry.getSpatialReference();
    if (reference) box.reference = reference.Clone();
    return box;
  }

  get kind() {
    return kinds.eBoundingBox;
  }

  /** A box of no width or height is not empty, one with swapped sides is. */
  getIsEmpty(): boolean {
    // Comparisons with NaN are false, so the negated form also reports NaN sides as empty; testing
    // for `< 0` would miss them.
    return !(this.getWidth() >= 0 && this.getHeight() >= 0);
  }

  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    // The corners are projected in temporary arrays. If either projection fails, the method
    // returns before anything is stored, and the box keeps its old sides and reference.
    const upperLeft = [this.left, this.top, 0];
    const lowerRight = [this.right, this.bottom, 0];
    if (!target.Project(upperLeft, this.reference!)) return;
    if (!target.Project(lowerRight, this.reference!)) return;
    this.setSides(upperLeft[0], upperLeft[1], lowerRight[0], lowerRight[1]);
    this.setSpatialReference(target.Clone());
  }

  override Empty(): void {
    super.Empty();
    this.setSides(Number.NaN, Number.NaN, Number.NaN, Number.NaN);
  }

  override Offset(dx: number, dy: number): void {
    this.setSides(this.left + dx, this.top + dy, this.right + dx, this.bottom + dy);
  }

  /** The box becomes the extent of its turned corners, so it mostly grows. */
  override Rotate(cx: number, cy: number, angle: number): void {
    const extent = new Extent();
    // `QueryNodes` builds new points, so turning them leaves this box alone until the new sides
    // are set. A 2 by 2 square turned by 45° becomes about 2.83 wide and high.
    for (const corner of this.QueryNodes()) {
      corner.Rotate(cx, cy, angle);
      corner.extend(extent);
    }
    this.setSides(extent.left, extent.top, extent.right, extent.bottom);
  }

  extend(extent: Extent): void {
    // Two opposite corners are enough to span an upright box.
    extent.add(this.left, this.top);
    extent.add(this.right, this.bottom);
  }

  getLeft(): number {
    return this.left;
  }

  setLeft(left: number): void {
    this.left = left;
    // The cached envelope follows at once, so it need not be measured again.
    this.envelope?.setLeft(left);
  }

  getRight(): number {
    return this.right;
  }

  setRight(right: number): void {
    this.right = right;
    this.envelope?.setRight(right);
  }

  getTop(): number {
    return this.top;
  }

  setTop(top: number): void {
    this.top = top;
    this.envelope?.setTop(top);
  }

  getBottom(): number {
    return this.bottom;
  }

  setBottom(bottom: number): void {
    this.bottom = bottom;
    this.envelope?.setBottom(bottom);
  }

  private setSides(left: number, top: number, right: number, bottom: number): void {
    this.setLeft(left);
    this.setTop(top);
    this.setRight(right);
    this.setBottom(bottom);
  }

  getX(): number {
    return this.left;
  }

  getY(): number {
    return this.top;
  }

  getWidth(): number {
    return this.right - this.left;
  }

  getHeight(): number {
    return this.top - this.bottom;
  }

  definition(): readonly number[] {
    return [this.left, this.top, this.right, this.bottom];
  }

  /** The closed ring of the corners, clockwise from the upper left. */
  QueryNodes(): Point[] {
    // The first corner is repeated as a point of its own to close the ring.
    return [
      new Point(this.left, this.top),
      new Point(this.right, this.top),
      new Point(this.right, this.bottom),
      new Point(this.left, this.bottom),
      new Point(this.left, this.top),
    ];
  }

  /** Grows this box to cover the other; a side that is not a number never spreads. */
  Plus(other: BoundingBox | null): void {
    // Sides are compared as they stand, so both boxes must use the same reference.
    if (!other) return;
    const wider = (mine: number, theirs: number, pick: (a: number, b: number) => number) => {
      // NaN on one side yields the other box's side, so an empty box with NaN sides simply takes
      // over the other's. `Math.min` and `Math.max` would return NaN instead.
      if (Number.isNaN(theirs)) return mine;
      return Number.isNaN(mine) ? theirs : pick(mine, theirs);
    };
    this.setSides(
      wider(this.left, other.left, Math.min),
      wider(this.top, other.top, Math.max),
      wider(this.right, other.right, Math.max),
      wider(this.bottom, other.bottom, Math.min),
    );
  }

  /** Scales the box about its centre; a cached envelope keeps its sides. */
  Expand(factorX: number, factorY: number): void {
    // Both shifts are computed before any side moves. A width of 10 with factor 2 gives dx = 5, so
    // 0 to 10 becomes -5 to 15.
    const dx = (this.getWidth() * (factorX - 1)) / 2;
    const dy = (this.getHeight() * (factorY - 1)) / 2;
    this.left -= dx;
    this.right += dx;
    this.top += dy;
    this.bottom -= dy;
  }

  CenterAt(point: Point | null): void {
    // The coordinates of an empty point must not reach the sides, so the box stays where it is.
    if (!point || point.getIsEmpty()) return;
    this.Offset(
      point.getX() - (this.left + this.right) / 2,
      point.getY() - (this.top + this.bottom) / 2,
    );
  }

  /** The smallest box about this one's centre that holds it and has the other's proportions. */
  GetSimilar(other: BoundingBox | null): BoundingBox {
    const similar = this.Clone();
    if (!other || other.getIsEmpty()) return similar;
    let model = other;
    // The proportions are only comparable in one reference. The projection works on a clone, so
    // the caller's box is not changed.
    if (this.reference && !this.reference.IsEqual(other.reference)) {
      model = other.Clone();
      model.Project(this.reference);
    }
    const ratioX = this.getWidth() / model.getWidth();
    const ratioY = this.getHeight() / model.getHeight();
    // The direction with the smaller ratio is widened. For a 10 by 10 box and a 4 by 2 model the
    // ratios are 2.5 and 5, so 5 is added left and right, giving 20 by 10. Equal ratios change
    // nothing.
    if (ratioX < ratioY) {
      const added = (ratioY * model.getWidth() - this.getWidth()) / 2;
      similar.left -= added;
      similar.right += added;
    } else if (ratioX > ratioY) {
      const added = (ratioX * model.getHeight() - this.getHeight()) / 2;
      similar.bottom -= added;
      similar.top += added;
    }
    return similar;
  }

  Clone(): BoundingBox {
    const copy = new BoundingBox(this.left, this.top, this.right, this.bottom);
    // The reference is cloned too, so the copy can be projected or changed independently.
    copy.reference = this.reference?.Clone() ?? null;
    return copy;
  }
}

// The mark sits on the prototype, so every box answers `HasInterface` without storing anything
// itself.
MarkInterface(BoundingBox.prototype, interfaces.IBoundingBox);
