// Operations of every geometry that need the classes of all kinds: classes that imported them
// would import one another in a circle.
import { BuildWellKnownBinary } from './binary/writer.ts';
import { BoundingBox } from './geometry/bounding-box.ts';
import { MultiPathCustomized, PathCustomized, RegionCustomized } from './geometry/customized.ts';
import { Geometry } from './geometry/geometry.ts';
import { CreateGeoCustomizedEx } from './plotting/geometry-factory.ts';
import { operations, relate } from './relations/rules.ts';
import { BuildWellKnownText } from './text/writer.ts';

Geometry.prototype.measureEnvelope = function () {
  return BoundingBox.GetGeometryBoundingBox(this);
};

Geometry.prototype.ToWellKnownText = function (shortForm) {
  return BuildWellKnownText(this, shortForm);
};

Geometry.prototype.ToWellKnownBinary = function (order, extended) {
  return BuildWellKnownBinary(this, order, extended);
};

for (const operation of operations) {
  Geometry.prototype[operation] = function (other) {
    return relate(operation, this, other);
  };
}

for (const { prototype } of [PathCustomized, RegionCustomized, MultiPathCustomized]) {
  prototype.makeParts = CreateGeoCustomizedEx;
}
