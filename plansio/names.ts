import { BoundingBox } from './geometry/bounding-box.ts';
import { ExtensionStyle } from './geometry/curve.ts';
import { interfaces } from './geometry/interfaces.ts';
import { CoordinateType, GeometryType } from './geometry/kinds.ts';
import { Point } from './geometry/point.ts';
import { ByteConverter, ByteOrderStyle } from './reference/byte-converter.ts';
import { GeographicCoordinateSystem } from './reference/geographic-coordinate-system.ts';
import { LinearUnit } from './reference/linear-unit.ts';
import { ProjectedCoordinateSystem } from './reference/projected-coordinate-system.ts';
import { TransverseMercatorProjection } from './reference/transverse-mercator-projection.ts';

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
    SpatialReference: {
      GeographicCoordinateSystem,
      ProjectedCoordinateSystem,
      TransverseMercatorProjection,
      LinearUnit,
    },
    Utils: { ByteConverter, ByteOrderStyle },
  },
};
