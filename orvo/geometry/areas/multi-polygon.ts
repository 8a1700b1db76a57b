/*
 * Keeps polygons in one array and derives area, centre, text and GeoJSON from it by asking each
 * polygon in turn. Nothing derived is stored, so a change to a polygon shows in the next result.
 * Both ways of emptying the list end in `removeAll`.
 */
import type { MultiPolygon as GeoJsonMultiPolygon } from 'geojson';
import { lastBase } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { Geometry, GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { PartCurve } from '../lines/part-curve';
import { centerOfMass } from '../point-list';
import { MultiSurface } from './multi-surface';
import type { Polygon } from './polygon';

const $type = typeTag('MultiPolygon');

/** A list of polygons. */
export class MultiPolygon extends PartCurve<Polygon> {
  /**
   * The class extends `PartCurve`, so `MultiSurface` is named under this key instead of in the
   * extends clause.
   */
  static override readonly [lastBase] = MultiSurface;

  geometries: Polygon[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.geometries = [];
  }

  override getParts(): Polygon[] {
    return this.geometries;
  }

  override getGeometryType(): number {
    return GeometryType.MultiPolygon;
  }

  area(): number {
    // Polygon areas carry no sign, so the winding of one polygon can't cancel another: 4 and 1
    // give 5. Overlaps count twice, and an empty list gives 0.
    return this.geometries.reduce((area, polygon) => area + polygon.area(), 0);
  }

  protected override accepts(geometry: Geometry): geometry is Polygon {
    return geometry.getGeometryType() === GeometryType.Polygon;
  }

  removeAll() {
    // A new array, so a list fetched earlier through `getParts` keeps its polygons.
    this.geometries = [];
  }

  override removeAllGeometry() {
    this.removeAll();
  }

  indexOf(polygon: Geometry): number {
    return this.indexOfGeometry(polygon);
  }

  close() {
    for (const polygon of this.geometries) polygon.close();
  }

  override copy(): MultiPolygon {
    const copy = new MultiPolygon({ spatialReference: this.spatialReference });
    // The polygons are copied too, so changing the copy leaves these alone.
    copy.geometries = this.geometries.map(polygon => polygon.copy());
    return copy;
  }

  override asWkt(digits?: number): string {
    const texts = this.geometries.map(polygon => polygon.asWkt(digits)?.replace('polygon', ''));
    return `multipolygon(${texts})`;
  }

  override asGeoJson(digits?: number): GeoJsonMultiPolygon {
    const coordinates = this.geometries.map(polygon => polygon.asGeoJson(digits).coordinates);
    return { type: 'MultiPolygon', coordinates };
  }

  /** The centre of mass; not a number without polygons or when one has no area. */
  override getBaryCenter(): Coordinates {
    // Each centre weighs as much as its polygon's area: centres at x 0 and 10 with areas 1 and 3
    // give 7.5.
    return centerOfMass(
      this.geometries.map(polygon => ({ ...polygon.getBaryCenter(), weight: polygon.area() })),
    );
  }
}
