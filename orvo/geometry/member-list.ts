import { withOperations } from '../core/mix';
import { Geometry } from './geometry';
import { GeometryCollection } from './geometry-collection';
import { removeItem } from './point-list';

/** Base of the collections that hold any members they are given; hosts don't see it. */
export class MemberList<Member extends Geometry> extends withOperations(
  Geometry,
  GeometryCollection,
) {
  declare geometries: Member[];

  override numGeometries(): number {
    return this.geometries.length;
  }

  override geometryN(index: number): Member | undefined {
    return this.geometries[index];
  }

  override addGeometry(geometry: Member) {
    this.geometries.push(geometry);
  }

  override insertGeometry(index: number, geometry: Member) {
    this.geometries.splice(index, 0, geometry);
  }

  override removeGeometry(geometry: Member) {
    removeItem(this.geometries, geometry);
  }

  removeAll() {
    this.geometries = [];
  }

  /** The place of this very member, or -1. */
  indexOf(geometry: Member): number {
    return this.geometries.indexOf(geometry);
  }
}
