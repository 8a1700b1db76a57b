/*
 * Checks the relation a spatial filter keeps and how a route puts its roads in order, with objects
 * built from the namespaces handed in.
 */
import type { Case } from './case';

export const services: Case[] = [
  [
    'the relation that a filter asks for',
    ({ ows, gdb }) => {
      const { SpatialFilter, SpatialRel } = { ...ows, ...gdb };
      return new SpatialFilter({ spatialRel: SpatialRel.Contains }).spatialRel;
    },
    9,
    0,
  ],
  [
    'the roads of a route lead away from its start',
    ({ geom, network }) => {
      const roads = ['1 1,0 0', '2 0,1 1'].map(points => {
        const line = geom.GeometryFormatter.fromWKT(`linestring(${points})`);
        return Object.assign(new network.RoadInfo(), { road: line });
      });
      roads[0]!.nextRoad = roads[1]!;
      const result = Object.assign(new network.RouteResult(), { road: roads[0] });
      // Both lines are written against the direction of travel. From 0 0 the first is turned to
      // end at 1 1, where the second, turned as well, goes on to 2 0. Rising at 45 degrees and
      // then falling at 45 makes a corner of 90.
      result.normalize({ x: 0, y: 0 });
      return [roads.map(({ road }) => road!.asWkt()), roads[0]!.corner()];
    },
    [['linestring(0 0,1 1)', 'linestring(1 1,2 0)'], 90],
  ],
];
