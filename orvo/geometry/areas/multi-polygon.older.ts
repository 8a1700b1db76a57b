/*
 * Keeps polygons in one array and writes them as a single multipolygon. Text and GeoJSON are put
 * together from what each polygon writes of itself, so the digits are passed on unchanged.
 */
import type { MultiPolygon as GeoJsonMultiPolygon } from 'geojson';
import { typeTag } from '../../core/type-tag';
import type { Geometry, GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { PartCurve } from '../lines/part-curve';
import type { Polygon } from './polygon';

const $type = typeTag('MultiPolygon');

/** A list of polygons. */
export class MultiPolygon extends PartCurve<Polygon> {
  polygons: Polygon[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.polygons = [];
  }

  override getParts(): Polygon[] {
    // This is the array itself, not a copy. `removeAllGeometry` assigns a new array, so a list
    // fetched before keeps its polygons.
    return this.polygons;
  }

  override getGeometryType(): number {
    return GeometryType.MultiPolygon;
  }

  protected override accepts(geometry: Geometry): geometry is Polygon {
    return geometry.getGeometryType() === GeometryType.Polygon;
  }

  override removeAllGeometry() {
    this.polygons = [];
  }

  close() {
    for (const polygon of this.polygons) polygon.close();
  }

  override copy(): MultiPolygon {
    const copy = new MultiPolygon({ spatialReference: this.spatialReference });
    copy.polygons = this.polygons.map(polygon => polygon.copy());
    return copy;
  }

  override asWkt(digits?: number): string {
    // The leading word is cut off, so "polygon((0 0,1 0,0 0))" adds "((0 0,1 0,0 0))". The
    // template below joins the texts with commas.
    const texts = this.polygons.map(polygon => polygon.asWkt(digits)?.replace('polygon', ''));
    return `multipolygon(${texts})`;
  }

  override asGeoJson(digits?: number): GeoJsonMultiPolygon {
    const coordinates = this.polygons.map(polygon => polygon.asGeoJson(digits).coordinates);
    return { type: 'MultiPolygon', coordinates };
  }
}
