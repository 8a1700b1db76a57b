import { SdkObject } from '../core/sdk-object';
import type { Geometry } from './geometry';
import { removeItem } from './point-list';

/** Operations of the collections that hold any members they are given; hosts don't see it. */
export class MemberList<Member extends Geometry> extends SdkObject {
  declare geometries: Member[];

  numGeometries(): number {
    return this.geometries.length;
  }

  geometryN(index: number): Member | undefined {
    return this.geometries[index];
  }

  addGeometry(geometry: Member) {
    this.geometries.push(geometry);
  }

  insertGeometry(index: number, geometry: Member) {
    this.geometries.splice(index, 0, geometry);
  }

  removeGeometry(geometry: Member) {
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
