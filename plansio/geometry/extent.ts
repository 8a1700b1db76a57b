import { LargestNumber, NegativeLargestNumber } from '../frame/math.ts';

/** Sides that grow as points are added; the envelope of a geometry is measured with one. */
export class Extent {
  left = LargestNumber;
  top = NegativeLargestNumber;
  right = NegativeLargestNumber;
  bottom = LargestNumber;

  /** A coordinate that is not a number changes nothing. */
  add(x: number, y: number): void {
    if (x < this.left) this.left = x;
    if (x > this.right) this.right = x;
    if (y > this.top) this.top = y;
    if (y < this.bottom) this.bottom = y;
  }
}
