import type { Polygon as GeoJsonPolygon } from 'geojson';
import { typeTag } from '../../core/type-tag';
import type { Coordinates, Vector } from '../coordinates';
import type { Envelope } from '../envelope';
import { GeometryType } from '../geometry-type';
import { Centered, type CenteredOptions } from './centered';
import { outline } from './outline';

const $type = typeTag('Circle');

export type CircleOptions = CenteredOptions & { radius: number };

export class Circle extends Centered {
  radius: number;

  constructor(options?: CircleOptions) {
    super(options);
    this.$type = $type;
    this.radius = options?.radius as number;
  }

  override getGeometryType(): number {
    return GeometryType.Circle;
  }

  setRadius(radius: number) {
    this.radius = radius;
  }

  getRadius(): number {
    return this.radius;
  }

  override envelope(): Envelope | undefined {
    return this.boxAround({ x: this.radius, y: this.radius, z: 0 });
  }

  override copy(): Circle {
    return new Circle(this.copyOptions());
  }

  /** Moves the centre. */
  move(dx: number, dy: number, dz?: number) {
    this.center?.move(dx, dy, dz);
  }

  /** Turns the centre about an axis through the origin. */
  rotate(axis: Vector, degrees: number) {
    this.center?.rotate(axis, degrees);
  }

  /** Moves the circle's centre away from the given one, or towards it; the radius stays. */
  scale(center: Vector, sx: number, sy: number, sz: number) {
    this.center?.scale(center, sx, sy, sz);
  }

  override asGeoJson(digits?: number): GeoJsonPolygon | undefined {
    if (!this.center) return undefined;
    return { type: 'Polygon', coordinates: [this.getPointsArray(this.getSimuCirPoints(), digits)] };
  }

  override asWkt(digits?: number): string | undefined {
    if (!this.center) return undefined;
    return `polygon(${this.points2WKT(this.getSimuCirPoints(), digits)})`;
  }

  /** The outline, a point every degree. Hosts of the older build ask for it by this name. */
  getSimuCirPoints(): Coordinates[] {
    return this.center ? outline(this.center, this.radius, this.radius) : [];
  }
}
