/*
 * Keeps a polygon as one shell and a list of holes, and derives area, centre, text and GeoJSON
 * from the two through `getParts`. Rings added as geometries are checked by kind and fill the
 * shell first, whereas `setShell` and `addHole` store what they are given. The order of the parts
 * matters, as the formats take the first ring for the outer one.
 */
import type { Polygon as GeoJsonPolygon } from 'geojson';
import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import type { Coordinates } from '../coordinates';
import type { Geometry, GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import type { LinearRing } from '../lines/linear-ring';
import { PartCurve } from '../lines/part-curve';
import type { Ring } from '../lines/ring';
import { centerOfMass, centerOfRing, removeItem } from '../point-list';
import { Surface } from './surface';

/** What readers make a polygon's rings of. */
export { LinearRing as PolygonRing } from '../lines/linear-ring';

const $type = typeTag('Polygon');

/**
 * `accepts` tests for the same two kinds, so the two must change together.
 */
type AnyRing = Ring | LinearRing;

/**
 * An area inside a shell and outside its holes. A hole counts as one only when it is wound against
 * the shell. The parts of a polygon are its shell, if it has one, and then its holes.
 */
export class Polygon extends PartCurve<AnyRing> {
  /**
   * The class extends `PartCurve`, so `Surface` is named under this key instead of in the extends
   * clause.
   */
  static override readonly [lastBase]: Class = Surface;

  shell: AnyRing | null;
  holes: AnyRing[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.shell = null;
    this.holes = [];
  }

  override getParts(): AnyRing[] {
    // With a shell this is a new array, without one the list of holes itself. Treat the result as
    // read-only, since writing to it changes the polygon only in the second case.
    return this.shell ? [this.shell, ...this.holes] : this.holes;
  }

  getShell(): AnyRing | null {
    return this.shell;
  }

  setShell(ring: AnyRing | null) {
    // Null takes the shell away and leaves the holes; the next ring given to `addGeometry` then
    // becomes the shell.
    this.shell = ring;
  }

  getHole(index: number): AnyRing | undefined {
    return this.holes[index];
  }

  addHole(ring: AnyRing) {
    this.holes.push(ring);
  }

  removeHole(ring: AnyRing) {
    removeItem(this.holes, ring);
  }

  exteriorRing(): AnyRing | null {
    return this.shell;
  }

  numInteriorRing(): number {
    return this.holes.length;
  }

  interiorRingN(index: number): AnyRing | undefined {
    return this.holes[index];
  }

  area(): number {
    // The signs are dropped only after adding up, so a hole wound against the shell is subtracted:
    // 100 and -4 give 96, as do -100 and 4. Wound alike, they would give 104.
    return Math.abs(this.getParts().reduce((area, ring) => area + ring.area(), 0));
  }

  override getGeometryType(): number {
    return GeometryType.Polygon;
  }

  close() {
    for (const ring of this.getParts()) ring.close();
  }

  protected override accepts(geometry: Geometry): geometry is AnyRing {
    const kind = geometry.getGeometryType();
    return kind === GeometryType.Ring || kind === GeometryType.LinearRing;
  }

  /** The first ring becomes the shell, further ones holes. */
  override addGeometry(ring: Geometry) {
    // Geometries of other kinds are ignored without an error.
    if (!this.accepts(ring)) return;
    if (this.shell) this.holes.push(ring);
    else this.shell = ring;
  }

  /** Inserts a hole. */
  override insertGeometry(index: number, ring: Geometry) {
    // The index counts holes, not parts: with a shell, index 0 puts the ring at place 1 of
    // `getParts`. A missing shell isn't filled here.
    if (this.accepts(ring)) this.holes.splice(index, 0, ring);
  }

  override removeGeometry(ring: Geometry) {
    // The shell is found by identity, so an equal copy doesn't match. No hole moves up to replace
    // it.
    if (ring === this.shell) this.shell = null;
    else removeItem<Geometry>(this.holes, ring);
  }

  override removeAllGeometry() {
    this.shell = null;
    this.holes = [];
  }

  override copy(): Polygon {
    return this.copyInto(new Polygon());
  }

  protected copyInto<Area extends Polygon>(polygon: Area): Area {
    polygon.spatialReference = this.spatialReference;
    // Without a shell the optional call gives undefined, which is turned back into the null that
    // the field uses.
    polygon.shell = this.shell?.copy() ?? null;
    polygon.holes = this.holes.map(hole => hole.copy());
    return polygon;
  }

  override asWkt(digits?: number): string | undefined {
    return `polygon(${this.getParts().map(ring => this.points2WKT(ring.points, digits))})`;
  }

  override asGeoJson(digits?: number): GeoJsonPolygon {
    const coordinates = this.getParts().map(ring => this.getPointsArray(ring.points, digits));
    return { type: 'Polygon', coordinates };
  }

  /** The centre of mass; not a number when a ring has no area. */
  override getBaryCenter(): Coordinates {
    // Areas keep their sign here, unlike in `area`, so a hole wound against the shell pushes the
    // centre away from itself.
    return centerOfMass(
      this.getParts().map(ring => ({ ...centerOfRing(ring.points), weight: ring.area() })),
    );
  }
}
