/*
 * Holds the drawn device pictures against the table of device types, by code, name and picture.
 */
import { expect, test } from 'vitest';
import types from '../packaged/script/new_gis/gisConfig/data.json';
import icons from '../packaged/script/new_gis/gisConfig/deviceIcons.json';

test('every device type has a picture of its own in both states', () => {
  const { normal, calltheplice } = icons.deviceIcons;
  const names = types.map(type => type.deviceTypeName);
  expect(Object.keys(normal).sort()).toEqual(types.map(type => type.deviceTypeCode).sort());
  expect(
    Object.values(normal)
      .map(({ text }) => text)
      .sort(),
  ).toEqual([...names].sort());
  const pictures = [...Object.values(normal), ...Object.values(calltheplice)].map(
    ({ icon }) => icon,
  );
  // A Set drops equal pictures: 3 types need 6 different ones, so neither two types nor two states
  // may share one.
  expect(new Set(pictures).size).toBe(2 * types.length);
});
