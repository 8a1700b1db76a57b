/*
 * Holds line strings in order and answers questions about their points by passing the list to the
 * helpers for parts, which count through one line after the other. Text, GeoJSON and copies are
 * built line by line from the same list. Length and closedness aren't worked out from the lines
 * but inherited as constants from `MultiCurve`.
 */
import type { MultiLineString as GeoJsonMultiLineString } from 'geojson';
import { withOperations } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import type { Envelope } from '../envelope';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { MemberList } from '../member-list';
import type { Point } from '../point';
import type { LineString } from './line-string';
import { MultiCurve } from './multi-curve';
import { countPoints, extentOfParts, middleOf, pointAt } from './part-list';

const $type = typeTag('MultiLineString');

/** A list of line strings, to be walked with `numGeometries` and `geometryN`. */
export class MultiLineString extends withOperations(MultiCurve, MemberList<LineString>) {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    // Each instance needs a list of its own, and lines named in the options are not taken over.
    this.geometries = [];
  }

  override getGeometryType(): number {
    return GeometryType.MultiLineString;
  }

  getPointCount(): number {
    return countPoints(this.geometries);
  }

  getPoint(index: number): Point | undefined {
    return pointAt(this.geometries, index);
  }

  middlePoint(): Point | undefined {
    return middleOf(this.geometries);
  }

  override copy(): MultiLineString {
    const copy = new MultiLineString({ spatialReference: this.spatialReference });
    copy.geometries = this.geometries.map(line => line.copy());
    return copy;
  }

  override envelope(): Envelope {
    return extentOfParts(this.geometries, this.spatialReference);
  }

  /** A collection without lines has none. */
  override asWkt(digits?: number): string | undefined {
    const texts = this.geometries.map(line => this.points2WKT(line.points, digits));
    // The template joins the array with commas, so two lines give `multilinestring((0 0,1 1),(2
    // 2,3 3))`.
    return texts.length ? `multilinestring(${texts})` : undefined;
  }

  override asGeoJson(digits?: number): GeoJsonMultiLineString {
    // Without lines this is an empty array, so unlike the text there is still a result.
    const coordinates = this.geometries.map(line => this.getPointsArray(line.points, digits));
    return { type: 'MultiLineString', coordinates };
  }
}
