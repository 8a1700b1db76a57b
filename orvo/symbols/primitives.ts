/*
 * Describes solid bodies by their measures alone; nothing here draws them. The shapes share `copy`
 * through `Primitive` and replace its `$type` with their own name. Sizes may be left out, while
 * the number of side faces starts at 8.
 */
import { copyOf } from '../core/copy-of';
import { nonEmpty, optional, record } from '../core/record';

/** A body for three-dimensional viewers. */
export class Primitive extends record({ $type: 'Primitive' }) {
  /**
   * The return type `this` keeps a copied cone typed as a cone, without an override in the
   * subclass.
   */
  copy(): this {
    return copyOf(this);
  }
}

/** `slices` is the number of its side faces. */
export class ConePrimitive extends record(Primitive, {
  radius: optional<number>(),
  height: optional<number>(),
  slices: nonEmpty(8),
  $type: 'ConePrimitive',
}) {}

export class CubePrimitive extends record(Primitive, {
  height: optional<number>(),
  depth: optional<number>(),
  width: optional<number>(),
  $type: 'CubePrimitive',
}) {}

/** `slices` is the number of its side faces. */
export class CylinderPrimitive extends record(Primitive, {
  height: optional<number>(),
  bottomRadius: optional<number>(),
  topRadius: optional<number>(),
  slices: nonEmpty(8),
  $type: 'CylinderPrimitive',
}) {}

export class EllipsoidPrimitive extends record(Primitive, {
  radiusX: optional<number>(),
  radiusY: optional<number>(),
  radiusZ: optional<number>(),
  $type: 'EllipsoidPrimitive',
}) {}

export class SpherePrimitive extends record(Primitive, {
  radius: optional<number>(),
  $type: 'SpherePrimitive',
}) {}
