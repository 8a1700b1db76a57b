/*
 * Checks that a tour serializes by its underscored fields, with defaults filled in and later
 * changes included, and that its list of stops copes with unknown stops and indexes.
 */
import { expect, test } from 'vitest';
import { Route, RouteStop } from './tour';

test('a tour travels by the fields behind its properties', () => {
  const route = new Route({ routeName: null, speed: 5 });
  const stop = new RouteStop({ heading: 90 });
  route.addStop(stop);
  stop.waitTime = 3;
  expect(JSON.parse(JSON.stringify(route))).toEqual({
    $type: route.$type,
    _routeName: '',
    _speed: 5,
    _stops: [{ $type: stop.$type, _heading: 90, _pitch: 0, _waitTime: 3 }],
  });
  // An equal-looking but different stop is removed, which must leave the list alone.
  route.removeStop(new RouteStop());
  expect([route.getStopIndex(stop), route.getStop(-1), route.getStopCount()]).toEqual([
    0,
    undefined,
    1,
  ]);
});
