/*
 * Presents the slot whose field has a model data type as the entity's identity, and works out a
 * position from the other values. The model passes through untyped, while the position is searched
 * for anew at each call.
 */
import { typeTag } from '../../core/type-tag';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';
import type { EntityOptions } from './entity';
import { GEntityPropertyTypes } from './entity-property-types';
import { findByType, GEntity } from './g-entity';

const $type = typeTag('GModel');

/** An entity that is shown by a 3-D model. */
export class GModel extends GEntity {
  constructor(options?: EntityOptions) {
    super(options);
    this.$type = $type;
  }

  getModel(): unknown {
    return this.getIdentity();
  }

  setModel(model: unknown) {
    this.setIdentity(model);
  }

  /** Where the model stands: the first point among the properties. */
  getPosition(): Point | undefined {
    // Gaps in the list are passed over; without properties or a point the result is undefined.
    return this.properties?.map(property => property?.getValue()).find(isPoint);
  }

  override getIdentityIndex(): number {
    return findByType(this.fields, GEntityPropertyTypes.isModelType);
  }
}

function isPoint(value: unknown): value is Point {
  // Numbers, texts and null have no such method, so they yield undefined instead of throwing.
  return (value as Geometry | null)?.getGeometryType?.() === GeometryType.Point;
}
