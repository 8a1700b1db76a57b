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
}
