/*
 * Fetches a floor's devices and pairs them with numeric coordinates; without an answer the list is
 * empty.
 */
import { call } from '../common/call.ts';
import type { PointRequest } from '../contracts/index.ts';
import { endpoints, type FloorDevice } from '../services/index.ts';
import type { Place } from './floorMap.ts';

/** The other devices of a floor, with their places on the map that the page shows. */
export async function floorDevices(
  request: PointRequest,
): Promise<[device: FloorDevice, place: Place][]> {
  const { floorId, unitId, deviceId: currDeviceId, isVector } = request;
  const answer = await call(endpoints.devicesOfFloor, { floorId, unitId, currDeviceId });
  return (answer?.data ?? []).flatMap(device => {
    const { mapx, mapy, longitude, latitude } = device;
    const place = isVector ? [mapx, mapy] : [longitude, latitude];
    const [x, y] = place.map(value => Number.parseFloat(String(value))) as Place;
    // One unusable coordinate makes the sum NaN and drops the device: '12.5' with null fails,
    // since the text 'null' parses to NaN.
    return Number.isFinite(x + y) ? [[device, [x, y]]] : [];
  });
}
