import { GeoWKBHelper } from './binary/geo-wkb-helper.ts';
import { Beeline } from './curves/beeline.ts';
import { BezierCurve } from './curves/bezier-curve.ts';
import { Circle } from './curves/circle.ts';
import { CircularArc } from './curves/circular-arc.ts';
import { EllipticArc } from './curves/elliptic-arc.ts';
import { GeoMathHelper } from './frame/geo-math-helper.ts';
import { root } from './frame/registry.ts';
import { Vector2D } from './frame/vector-2d.ts';
import { BoundingBox } from './geometry/bounding-box.ts';
import { ExtensionStyle } from './geometry/curve.ts';
import { MultiPathCustomized, PathCustomized, RegionCustomized } from './geometry/customized.ts';
import { GeometryBag } from './geometry/geometry-bag.ts';
import { GeometryCollection } from './geometry/geometry-collection.ts';
import { interfaces } from './geometry/interfaces.ts';
import { CoordinateType, GeometryType } from './geometry/kinds.ts';
import { MultiPath } from './geometry/multi-path.ts';
import { MultiPoint } from './geometry/multi-point.ts';
import { MultiPolygon } from './geometry/multi-polygon.ts';
import { Path } from './geometry/path.ts';
import { Point } from './geometry/point.ts';
import { Polygon } from './geometry/polygon.ts';
import { Region } from './geometry/region.ts';
import { GeoCalculateHelper } from './measure/geo-calculate-helper.ts';
import { GeoRandom } from './plotting/geo-random.ts';
import { GeometryFactory } from './plotting/geometry-factory.ts';
import { GeometryFactoryItemStyle } from './plotting/styles.ts';
import { ByteConverter, ByteOrderStyle } from './reference/byte-converter.ts';
import { GeographicCoordinateSystem } from './reference/geographic-coordinate-system.ts';
import { LinearUnit } from './reference/linear-unit.ts';
import { ProjectedCoordinateSystem } from './reference/projected-coordinate-system.ts';
import { TransverseMercatorProjection } from './reference/transverse-mercator-projection.ts';
import { RelationalOperatorHelper } from './relations/relational-operator-helper.ts';
import { GeoWKTHelper } from './text/geo-wkt-helper.ts';
import { WKTParser, WKTToken } from './text/wkt-parser.ts';

/** The tree of public names; a host may add to it with `RegisterName`. */
export const Plansio = Object.assign(root, {
  WKT: { WKTParser, WKTToken },
  Qmap: {
    Geometry: {
      ...interfaces,
      GeometryType,
      CoordinateType,
      ExtensionStyle,
      BoundingBox,
      Point,
      Beeline,
      BezierCurve,
      CircularArc,
      EllipticArc,
      Circle,
      GeometryCollection,
      MultiPoint,
      Path,
      Region,
      Polygon,
      MultiPath,
      MultiPolygon,
      GeometryBag,
      GeoCustomized: { PathCustomized, RegionCustomized, MultiPathCustomized },
      GeometryFactory,
      GeoRandom,
      GeometryFactoryItemStyle,
      GeoWKTHelper,
      GeoWKBHelper,
      GeoMathHelper,
      GeoCalculateHelper,
      Vector2D,
      RelationalOperatorHelper,
    },
    SpatialReference: {
      GeographicCoordinateSystem,
      ProjectedCoordinateSystem,
      TransverseMercatorProjection,
      LinearUnit,
    },
    Utils: { ByteConverter, ByteOrderStyle },
  },
});
