import { typeTag } from '../core/type-tag';
import { boxOutline } from './areas/outline';
import { type Coordinates, isNumber } from './coordinates';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import { Point } from './point';

const $type = typeTag('Envelope');

type Bounds = { minx: number; maxx: number; miny: number; maxy: number };

const emptyBox: Bounds = {
  minx: Number.MAX_VALUE,
  maxx: -Number.MAX_VALUE,
  miny: Number.MAX_VALUE,
  maxy: -Number.MAX_VALUE,
};

/** A flat box. Built without options it is the empty box; with options, bounds may be unknown. */
export class Envelope extends Geometry {
  minx: number;
  maxx: number;
  miny: number;
  maxy: number;
  /** Boxes have no height here; files that both builds share ask for it. */
  declare minz?: number;
  declare maxz?: number;

  constructor(options?: GeometryOptions & Partial<Bounds>) {
    super(options);
    this.$type = $type;
    const { minx = NaN, maxx = NaN, miny = NaN, maxy = NaN } = options ?? emptyBox;
    this.minx = minx;
    this.maxx = maxx;
    this.miny = miny;
    this.maxy = maxy;
  }

  override getGeometryType(): number {
    return GeometryType.Envelope;
  }

  override envelope(): never {
    return this as never;
  }

  override copy(): Envelope {
    return new Envelope(this);
  }

  /** Puts swapped bounds right. */
  override normalize() {
    const { minx, maxx, miny, maxy } = this;
    if (minx > maxx) Object.assign(this, { minx: maxx, maxx: minx });
    if (miny > maxy) Object.assign(this, { miny: maxy, maxy: miny });
  }

  override offset({ x = NaN, y = NaN }: Partial<Coordinates>) {
    this.minx += x;
    this.maxx += x;
    this.miny += y;
    this.maxy += y;
  }

  /** @param ratio how much of its size the box grows by on every side */
  expand(ratio = NaN): Envelope {
    const [dx, dy] = [this.width() * ratio, this.height() * ratio];
    return new Envelope({
      minx: this.minx - dx,
      maxx: this.maxx + dx,
      miny: this.miny - dy,
      maxy: this.maxy + dy,
    });
  }

  center(): Point {
    return new Point({
      x: (this.minx + this.maxx) / 2,
      y: (this.miny + this.maxy) / 2,
      spatialReference: this.spatialReference,
    });
  }

  width(): number {
    return this.maxx - this.minx;
  }

  height(): number {
    return this.maxy - this.miny;
  }

  /** A new envelope around both. Unknown bounds of this one become those of the empty box. */
  union(other: Bounds): Envelope {
    for (const bound of ['minx', 'maxx', 'miny', 'maxy'] as const) {
      if (!isNumber(this[bound])) this[bound] = emptyBox[bound];
    }
    const whole = new Envelope({ ...this, spatialReference: undefined });
    for (const axis of ['x', 'y'] as const) {
      const [min, max] = [`min${axis}`, `max${axis}`] as const;
      if (whole[min] > other[min]) whole[min] = other[min];
      if (!(whole[max] > other[max])) whole[max] = other[max];
    }
    return whole;
  }

  override asWkt(digits?: number): string {
    return `polygon(${this.points2WKT(boxOutline(this), digits)})`;
  }
}
