import { typeTag } from '../core/type-tag';
import { boxOutline } from './areas/outline';
import { type Coordinates, isNumber } from './coordinates';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import { Point } from './point';

const $type = typeTag('Envelope');

export type EnvelopeOptions = GeometryOptions & {
  minx?: number;
  maxx?: number;
  miny?: number;
  maxy?: number;
  minz?: number;
  maxz?: number;
  demision?: number;
};

const axes = ['x', 'y', 'z'] as const;

const emptyBox = {
  minx: Number.MAX_VALUE,
  maxx: -Number.MAX_VALUE,
  miny: Number.MAX_VALUE,
  maxy: -Number.MAX_VALUE,
  minz: Number.MAX_VALUE,
  maxz: -Number.MAX_VALUE,
  demision: 2,
};

/** An axis-aligned box. Built without options it is the empty box, which a union fills. */
export class Envelope extends Geometry {
  // With options that lack them, the bounds in x and y stay unset.
  minx: number;
  maxx: number;
  miny: number;
  maxy: number;
  minz: number;
  maxz: number;
  /** How many axes the box spans; services know it by this name. */
  demision: number;

  constructor(options?: EnvelopeOptions) {
    super(options);
    this.$type = $type;
    const box = (options ?? emptyBox) as typeof emptyBox;
    this.minx = box.minx;
    this.maxx = box.maxx;
    this.miny = box.miny;
    this.maxy = box.maxy;
    this.minz = box.minz || 0;
    this.maxz = box.maxz || 0;
    this.demision = box.demision || 2;
  }

  override getGeometryType(): number {
    return GeometryType.Envelope;
  }

  override envelope(): Envelope {
    return this;
  }

  override copy(): Envelope {
    return new Envelope(this);
  }

  /** Puts swapped bounds right. */
  override normalize() {
    if (this.demision !== 2) return;
    for (const axis of axes) {
      const min = this[`min${axis}`];
      const max = this[`max${axis}`];
      if (min > max) {
        this[`min${axis}`] = max;
        this[`max${axis}`] = min;
      }
    }
  }

  override offset(delta: Partial<Coordinates>): void {
    for (const axis of axes) {
      this[`min${axis}`] += delta[axis] || 0;
      this[`max${axis}`] += delta[axis] || 0;
    }
  }

  /** @param ratio how much of its size the box grows by on every side */
  expand(ratio = 0): Envelope {
    const [dx, dy, dz] = [this.width() * ratio, this.height() * ratio, this.depth() * ratio];
    return new Envelope({
      minx: this.minx - dx,
      maxx: this.maxx + dx,
      miny: this.miny - dy,
      maxy: this.maxy + dy,
      minz: this.minz - dz,
      maxz: this.maxz + dz,
      spatialReference: this.spatialReference,
    });
  }

  center(): Point {
    return new Point({
      x: (this.minx + this.maxx) / 2,
      y: (this.miny + this.maxy) / 2,
      z: (this.minz + this.maxz) / 2,
      spatialReference: this.spatialReference,
    });
  }

  width(): number {
    return this.maxx - this.minx;
  }

  depth(): number {
    return this.maxz - this.minz;
  }

  height(): number {
    return this.maxy - this.miny;
  }

  /** Grows this envelope to cover the other one. */
  union(other: Envelope): this {
    this.emptyUnsetBounds();
    for (const axis of axes) {
      const [min, max] = [`min${axis}`, `max${axis}`] as const;
      if (this[min] > other[min]) this[min] = other[min];
      if (!(this[max] > other[max])) this[max] = other[max];
    }
    this.spatialReference = other.spatialReference;
    return this;
  }

  /** The overlap; of boxes that don't meet, a box whose minimum exceeds its maximum. */
  intersect(other: Envelope): Envelope {
    this.emptyUnsetBounds();
    const overlap = new Envelope({ spatialReference: this.spatialReference });
    for (const axis of axes) {
      const [min, max] = [`min${axis}`, `max${axis}`] as const;
      overlap[min] = Math.max(this[min], other[min]);
      overlap[max] = this[max];
      if (this[max] > other[max]) overlap[max] = other[max];
    }
    return overlap;
  }

  override asWkt(digits?: number): string {
    return `polygon(${this.points2WKT(boxOutline(this), digits)})`;
  }

  private emptyUnsetBounds() {
    for (const axis of axes) {
      for (const bound of [`min${axis}`, `max${axis}`] as const) {
        if (!isNumber(this[bound])) this[bound] = emptyBox[bound];
      }
    }
  }
}
