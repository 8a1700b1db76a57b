/*
 * Keeps a geometry in a member of its own and redirects the general getValue and setValue to it,
 * so callers can treat it like any other property.
 */
import { typeTag } from '../../core/type-tag';
import type { Geometry } from '../../geometry/geometry';
import { copyContent, Property, type PropertyOptions } from './property';

const $type = typeTag('GeometryProperty');

/** A geometry of an entity. */
export class GeometryProperty extends Property {
  geometry?: Geometry | null;

  constructor(options?: PropertyOptions & { geometry?: Geometry | null }) {
    super(options);
    this.$type = $type;
    this.geometry = options?.geometry;
  }

  override setValue(geometry: Geometry | null) {
    this.geometry = geometry;
  }

  override getValue(): Geometry | null | undefined {
    return this.geometry;
  }

  override copy(): GeometryProperty {
    // The geometry is copied too, so moving the copy's geometry leaves this one in place.
    return new GeometryProperty({ changed: this.changed, geometry: copyContent(this.geometry) });
  }
}
