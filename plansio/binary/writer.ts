import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { CoordinateType } from '../geometry/kinds.ts';
import { type OgcForm, ogcFormOf, writtenTypeOf } from '../geometry/ogc-form.ts';
import { Point } from '../geometry/point.ts';
import { Region } from '../geometry/region.ts';
import { ByteOrderStyle } from '../reference/byte-converter.ts';
import { ByteWriter } from './byte-writer.ts';

const { eXYZ, eXYM, eXYZM } = CoordinateType;

/** Added to the order byte of a record in the library's own form. */
export const EXTENDED = 10;

/** Writes geometries as records, all in one byte order. */
class RecordWriter extends ByteWriter {
  private readonly order: number;

  constructor(order: number) {
    super(order === ByteOrderStyle.eNDR);
    this.order = order === ByteOrderStyle.eNDR ? order : ByteOrderStyle.eXDR;
  }

  private head(form: number, code: number, type: number): void {
    this.byte(form + this.order);
    this.count(code + type);
  }

  private tuple(point: Point, type: number): void {
    this.place(point.getX(), point.getY());
    if (type === eXYZ || type === eXYZM) this.number(point.getZ());
    if (type === eXYM || type === eXYZM) this.number(point.getM());
  }

  private tuples(points: Point[], type: number): void {
    this.count(points.length);
    for (const point of points) this.tuple(point, type);
  }

  ogc(geometry: Geometry, type = writtenTypeOf(geometry)): void {
    this.ogcForm(ogcFormOf(geometry), type);
  }

  private ogcForm(form: OgcForm, type: number): void {
    this.head(0, form.code, type);
    switch (form.code) {
      case 1:
        this.tuple(form.point, type);
        break;
      case 2:
      case 4: // the points of a multipoint have no heads of their own
        this.tuples(form.nodes, type);
        break;
      case 3:
        this.count(form.rings.length);
        for (const nodes of form.rings) this.tuples(nodes, type);
        break;
      case 5:
        this.count(form.lines.length);
        for (const nodes of form.lines) this.ogcForm({ code: 2, nodes }, type);
        break;
      case 6:
        this.count(form.polygons.length);
        for (const rings of form.polygons) this.ogcForm({ code: 3, rings }, type);
        break;
      case 7:
        this.count(form.members.length);
        for (const member of form.members) this.ogc(member);
    }
  }

  /** The library's own form. A geometry hands its coordinate type down, a bag doesn't. */
  extended(geometry: Geometry, type = writtenTypeOf(geometry)): void {
    if (HasInterface(geometry, interfaces.IPoint)) {
      this.ogc(geometry, type);
      return;
    }
    this.head(EXTENDED, geometry.kind.code, type);
    if (
      HasInterface(geometry, interfaces.IGeometryCollection) ||
      HasInterface(geometry, interfaces.IPolygon)
    ) {
      const handedDown = HasInterface(geometry, interfaces.IGeometryBag) ? undefined : type;
      const members = geometry.definition();
      this.count(members.length);
      // Only the outer ring of a polygon may be missing.
      for (const member of members) this.extended(member ?? new Region(), handedDown);
      return;
    }
    for (const value of geometry.definition()) {
      if (typeof value === 'number') this.number(value);
      else this.tuple((value as Point | null) ?? new Point(), type);
    }
  }
}

/**
 * Bytes in the library's own form, which keeps every kind, or in the OGC form. The byte order is a
 * `ByteOrderStyle`. Null for a missing or empty geometry.
 */
export function BuildWellKnownBinary(
  geometry: Geometry | null,
  order: number,
  extended?: boolean,
): DataView | null {
  if (!geometry || geometry.getIsEmpty()) return null;
  const writer = new RecordWriter(order);
  if (extended) writer.extended(geometry);
  else writer.ogc(geometry);
  return writer.bytes();
}
