/*
 * Keeps geometries of mixed kinds in one list and passes operations on to them. Moving,
 * normalizing and setting the spatial reference change the members in place, while copy, envelope
 * and text are built anew from the members at each call. Several methods only give the list
 * operations a second name.
 */
import { lastBase } from '../core/mix';
import { typeTag } from '../core/type-tag';
import type { Coordinates } from './coordinates';
import type { Envelope } from './envelope';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import { extentOfParts } from './lines/part-list';
import { MemberList } from './member-list';

const $type = typeTag('GeometryBag');

/** A list of geometries of any kind. */
export class GeometryBag extends MemberList<Geometry> {
  static readonly [lastBase] = Geometry;

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.geometries = [];
  }

  override removeAllGeometry() {
    this.removeAll();
  }

  override indexOfGeometry(geometry: Geometry): number {
    return this.indexOf(geometry);
  }

  override isGeometryEmpty(): boolean {
    return this.geometries.length === 0;
  }

  override getGeometryCount(): number {
    return this.numGeometries();
  }

  override getGeometry(index: number): Geometry | undefined {
    return this.geometries[index];
  }

  override setSpatialReference(code?: number) {
    this.spatialReference = code;
    // Replaces whatever reference a member had; undefined clears it. Only geometries in the list
    // at this moment are reached.
    for (const geometry of this.geometries) geometry.setSpatialReference(code);
  }

  override getGeometryType(): number {
    return GeometryType.GeometryBag;
  }

  override normalize() {
    for (const geometry of this.geometries) geometry.normalize();
  }

  override offset(delta: Partial<Coordinates>): this {
    // The members themselves move, so others who hold them see it. A geometry listed twice moves
    // twice.
    for (const geometry of this.geometries) geometry.offset(delta);
    return this;
  }

  override copy(): GeometryBag {
    const copy = new GeometryBag({ spatialReference: this.spatialReference });
    // Members are copied too, so the two bags share none. One listed twice becomes two separate
    // geometries.
    copy.geometries = this.geometries.map(geometry => geometry.copy());
    return copy;
  }

  override envelope(): Envelope {
    return extentOfParts(this.geometries, this.spatialReference);
  }

  /** Members without a text of their own are left out. */
  override asWkt(digits?: number): string {
    // Filtering comes before joining, as an undefined text would leave a gap such as "a,,b".
    // Unlike in a multipolygon, each text keeps its leading word, which tells the kinds apart.
    const texts = this.geometries.map(geometry => geometry.asWkt(digits)).filter(Boolean);
    return `geometrycollection(${texts})`;
  }
}
