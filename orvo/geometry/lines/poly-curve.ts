/*
 * Gives geometries made of several curves a shared way to pass on a spatial reference and to
 * measure their extent. Both walk the members by count and index through the collection
 * operations, so a subclass has to answer those for its own storage.
 */
import { withOperations } from '../../core/mix';
import { typeTag } from '../../core/type-tag';
import { Envelope } from '../envelope';
import type { GeometryOptions } from '../geometry';
import { GeometryCollection } from '../geometry-collection';
import { GeometryType } from '../geometry-type';
import { PointCollection } from '../point-collection';
import { extentOf } from '../point-list';
import { Curve } from './curve';

const $type = typeTag('PolyCurve');

/** Base of the geometries made of several curves. */
export class PolyCurve extends withOperations(Curve, PointCollection, GeometryCollection) {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
  }

  override getGeometryType(): number {
    return GeometryType.PolyCurve;
  }

  override setSpatialReference(code?: number) {
    this.spatialReference = code;
    // A collection that answers undefined has no members to reach; then just the own code changes.
    const count = this.getGeometryCount() ?? 0;
    for (let i = 0; i < count; i++) this.getGeometry(i)?.setSpatialReference(code);
  }

  override envelope(): Envelope {
    const count = this.getPointCount() ?? 0;
    const points = Array.from({ length: count }, (_, i) => this.getPoint(i)!);
    // The later zeros win over the spread, so points at heights 5 to 9 still give a box from 0 to
    // 0.
    return new Envelope({ ...extentOf(points), minz: 0, maxz: 0 });
  }

  override copy(): PolyCurve {
    return new PolyCurve(this);
  }
}
