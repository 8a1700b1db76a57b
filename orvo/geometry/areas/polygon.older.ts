/*
 * Keeps a polygon as a flat list of rings, with no ring marked as shell or hole. Text and GeoJSON
 * write the rings in list order. Derived classes reuse the copying through `copyInto`.
 */
import type { Polygon as GeoJsonPolygon } from 'geojson';
import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { Geometry, GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { PartCurve } from '../lines/part-curve';
import type { Ring } from '../lines/ring';
import { centerOfMass, centerOfRing } from '../point-list';

export { Ring as PolygonRing } from '../lines/ring';

const $type = typeTag('Polygon');

/** A list of rings. All count alike; one wound against the others takes its area away. */
export class Polygon extends PartCurve<Ring> {
  rings: Ring[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.rings = [];
  }

  override getParts(): Ring[] {
    // The list itself, not a copy, so changes to the result change the polygon.
    return this.rings;
  }

  override getGeometryType(): number {
    return GeometryType.Polygon;
  }

  close() {
    for (const ring of this.rings) ring.close();
  }

  protected override accepts(geometry: Geometry): geometry is Ring {
    return geometry.getGeometryType() === GeometryType.Ring;
  }

  override removeAllGeometry() {
    this.rings = [];
  }

  override copy(): Polygon {
    return this.copyInto(new Polygon());
  }

  /**
   * Fills a polygon that the caller has built, so a derived class can pass an instance of its own
   * and get that type back. The rings are copied, not shared.
   */
  protected copyInto<Area extends Polygon>(polygon: Area): Area {
    polygon.spatialReference = this.spatialReference;
    polygon.rings = this.rings.map(ring => ring.copy());
    return polygon;
  }

  override asWkt(digits?: number): string {
    return `polygon(${this.rings.map(ring => this.points2WKT(ring.points, digits))})`;
  }

  override asGeoJson(digits?: number): GeoJsonPolygon {
    const coordinates = this.rings.map(ring => this.getPointsArray(ring.points, digits));
    return { type: 'Polygon', coordinates };
  }

  /** The centre of mass; not a number when a ring has no area. */
  override getBaryCenter(): Coordinates {
    // Ring areas go in with their sign, so a ring wound against the others pushes the centre away
    // from itself: 16 at x 2 and -4 at x 3 give (32 - 12) / 12, about 1.67.
    return centerOfMass(
      this.rings.map(ring => ({ ...centerOfRing(ring.points), weight: ring.area() })),
    );
  }
}
