import { BoundingBox } from './geometry/bounding-box.ts';
import { ExtensionStyle } from './geometry/curve.ts';
import { interfaces } from './geometry/interfaces.ts';
import { CoordinateType, GeometryType } from './geometry/kinds.ts';
import { Point } from './geometry/point.ts';

/** The tree of public names; a host may add to it with `RegisterName`. */
export const Plansio = {
  Qmap: {
    Geometry: {
      ...interfaces,
      GeometryType,
      CoordinateType,
      ExtensionStyle,
      BoundingBox,
      Point,
    },
  },
};
