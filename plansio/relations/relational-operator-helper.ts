import * as boxes from './boxes.ts';
import {
  DistancePointToPointList,
  IsVerticesClockwise,
  PointWithinNodesList,
} from './node-lists.ts';
import * as rings from './rings.ts';
import * as segments from './segments.ts';

/** The plane geometry that relations between geometries rest on. */
export const RelationalOperatorHelper = {
  ...segments,
  ...boxes,
  ...rings,
  DistancePointToPointList,
  IsVerticesClockwise,
  PointWithinNodesList,
};
