/*
 * Holds a line as a list of paths and answers questions about it from that list. Length and middle
 * point take in all the paths, while start, end and the point at a distance look at the first path
 * alone. The text and GeoJSON forms depend on how many paths there are.
 */
import type {
  LineString as GeoJsonLineString,
  MultiLineString as GeoJsonMultiLineString,
} from 'geojson';
import { lastBase } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import type { Geometry, GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { Point } from '../point';
import { PointCollection } from '../point-collection';
import { PartCurve } from './part-curve';
import { middleOf } from './part-list';
import type { Path } from './path';

const $type = typeTag('Polyline');

/** A list of paths. It takes neither rings nor line strings. */
export class Polyline extends PartCurve<Path> {
  static override readonly [lastBase] = PointCollection;

  paths: Path[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    // The list starts empty whatever the options hold; paths are added afterwards.
    this.paths = [];
  }

  override getParts(): Path[] {
    return this.paths;
  }

  override getGeometryType(): number {
    return GeometryType.Polyline;
  }

  /**
   * The kind code decides, not the class: a Ring extends Path but answers its own code, so it is
   * refused.
   */
  protected override accepts(geometry: Geometry): geometry is Path {
    return geometry.getGeometryType() === GeometryType.Path;
  }

  override removeAllGeometry() {
    this.paths = [];
  }

  override removeAllPoint() {
    super.removeAllPoint();
    // The paths go as well, not just their points, so length() is 0 afterwards.
    this.removeAllGeometry();
  }

  override length(): number {
    return this.paths.reduce((length, path) => length + path.length(), 0);
  }

  /** The point at a distance along the first path. */
  getPartPoint(distance: number): Point | undefined {
    return this.first()?.getPartPoint(distance);
  }

  /** The start of the first path. */
  override startPoint(): Point | null | undefined {
    return this.first()?.startPoint();
  }

  /** The end of the first path, also when there are more. */
  override endPoint(): Point | null | undefined {
    return this.first()?.endPoint();
  }

  /** The point halfway along all paths; a polyline without paths answers itself. */
  middlePoint(): Point | this | undefined {
    return this.paths.length ? middleOf(this.paths) : this;
  }

  override copy(): Polyline {
    return this.copyInto(new Polyline());
  }

  /**
   * Fills the line it is given and returns it with its own type. The paths are copied too, so
   * adding a path to the copy leaves this line alone.
   */
  protected copyInto<Line extends Polyline>(line: Line): Line {
    line.spatialReference = this.spatialReference;
    line.paths = this.paths.map(path => path.copy());
    return line;
  }

  override asWkt(digits?: number): string | undefined {
    const texts = this.paths.map(path => this.points2WKT(path.points, digits));
    // The template joins the array with commas: two texts A and B become multilinestring(A,B).
    if (texts.length > 1) return `multilinestring(${texts})`;
    return texts.length ? `linestring${texts[0]}` : undefined;
  }

  override asGeoJson(digits?: number): GeoJsonLineString | GeoJsonMultiLineString {
    const lines = this.paths.map(path => this.getPointsArray(path.points, digits));
    if (lines.length === 1) return { type: 'LineString', coordinates: lines[0] };
    // Also the form of a polyline without paths, with empty coordinates, where asWkt gives
    // undefined.
    return { type: 'MultiLineString', coordinates: lines };
  }
}
