/*
 * Drives playback, tracking and the sample provider on a fake clock, so that a marker's moves can
 * be pinned to the millisecond. A small recording layer takes the markers and lines, and places
 * and point counts are read back from the elements left on the device. Where the coordinate system
 * counts, the global `map` is set up first, since the code under test reads it there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Element } from '../../elements/element';
import type { Polyline } from '../../geometry/lines/polyline';
import type { Point } from '../../geometry/point';
import { Device, DevicePlayer, DevicePosition, DeviceProvider, DeviceTrackor } from '.';

beforeEach(() => void vi.useFakeTimers());
// A trackor's interval runs on even after `stopAll`; leaving the fake clock behind silences it
// before the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A layer that knows what it shows. */
function elementLayer() {
  const shown = new Set<Element>();
  return {
    shown,
    add: (element: unknown) => void shown.add(element as Element),
    remove: (element: unknown) => void shown.delete(element as Element),
    update: vi.fn(),
  };
}

const placeOf = (device: Device) => {
  const { x, y } = device.locationEle!.geometry as Point;
  return [x, y];
};
const lengthOf = (device: Device) => (device.trackLineEle!.geometry as Polyline).getPointCount();
const positions = [1, 2, 3].map(x => new DevicePosition({ x, y: 0 }));

test('a recorded way is played back at even intervals and can be paused', () => {
  // Must come before the player, which copies `page.map` into a field when it is built.
  vi.stubGlobal('map', { spatialReference: 3857 });
  const layer = elementLayer();
  const player = new DevicePlayer({ layer });
  const device = new Device();
  player.play(device, 3000, positions);
  expect([...layer.shown]).toEqual([device.locationEle, device.trackLineEle]);
  expect([lengthOf(device), device.trackLineEle!.geometry!.spatialReference]).toEqual([3, 3857]);

  vi.advanceTimersByTime(1500);
  expect(placeOf(device)).toEqual([1, 0]);
  player.animater!.pause();
  vi.advanceTimersByTime(4000);
  expect(placeOf(device)).toEqual([1, 0]);
  // The interval runs on during a pause and merely skips its steps, so the beat is kept: resumed
  // at 5500, it steps at 6000.
  player.animater!.continue();
  vi.advanceTimersByTime(500);
  expect(placeOf(device)).toEqual([2, 0]);
  vi.advanceTimersByTime(1999);
  expect([placeOf(device), player.isPlaying()]).toEqual([[3, 0], true]);
  // The last place is reached at 7000, but playback ends one tick later, at 8000, when `index` 3
  // meets `count`. Marker and line stay on the layer.
  vi.advanceTimersByTime(1);
  expect([player.isPlaying(), vi.getTimerCount(), layer.shown.size]).toEqual([false, 0, 2]);

  player.play(device, 3000, []);
  expect(player.isPlaying()).toBe(false);

  player.play(device, 3000, positions);
  vi.advanceTimersByTime(2000);
  player.play(device, 3000, positions);
  vi.advanceTimersByTime(1000);
  // Lines have no `x`, so the empty array drops them. By now the second playback has made three
  // steps and the third only one.
  const places = [...layer.shown].flatMap(({ geometry }) => (geometry as Point).x ?? []);
  expect(places, 'each playback has its own marker').toEqual([3, 3, 1]);
});

test('devices are followed until they are let go', () => {
  const known = new Map([['a', new Device({ x: 5, y: 5 })]]);
  const deviceProviderMock = Object.assign(new DeviceProvider(), {
    position: (id: unknown) => known.get(id as string) ?? null,
  });
  const layer = elementLayer();
  const other = elementLayer();
  const options = { deviceProviderMock, interval: 1000, srid: 4326 };
  const trackor = new DeviceTrackor({ ...options, layer });
  new DeviceTrackor({ ...options, layer: other });
  const [a, lost, stranger] = ['a', 'b', 'c'].map(id => new Device({ id, x: 1, y: 1 }));
  trackor.startTrack(a);
  trackor.startTrack(lost);
  expect((a.trackLineEle!.geometry as Polyline).paths[0]!.spatialReference).toBe(4326);

  vi.advanceTimersByTime(2000);
  expect([a.x, placeOf(a), lengthOf(a)]).toEqual([5, [5, 5], 3]);
  expect([placeOf(lost), lengthOf(lost)]).toEqual([[1, 1], 1]);
  expect(other.update).not.toHaveBeenCalled();

  trackor.stopDevice(stranger);
  trackor.stopDevice(a);
  vi.advanceTimersByTime(1000);
  expect([lengthOf(a), trackor.devices, layer.shown.size]).toEqual([3, [lost], 2]);
  trackor.stopAll();
  // Gives the provider a place for `lost`, so its line would grow if it were still followed.
  known.set('b', a);
  vi.advanceTimersByTime(1000);
  expect([lengthOf(lost), layer.shown.size]).toEqual([1, 0]);

  trackor.startTrack(a);
  trackor.startTrack(a);
  // Playing puts another marker and line on `a`, so the trackor must remove the pair it
  // remembered, not the one it finds there.
  new DevicePlayer({ layer: other }).play(a, 3000, positions);
  expect([trackor.devices, layer.shown.size]).toEqual([[a], 2]);
  trackor.stopDevice(a);
  expect([layer.shown.size, other.shown.size]).toEqual([0, 2]);
});

test.each([
  [3857, -7313977.3751, 1111167.7549, 500, -7474928.8701],
  [4326, -66.01, 10.19, 0.2, 114.04],
])('the sample devices lie where a map in %i shows them', (spatialReference, x, y, size, past) => {
  // Stubbing first lets `afterEach` also undo what the provider's constructor assigns to the
  // global.
  vi.stubGlobal('map', undefined);
  const provider = new DeviceProvider({ map: { spatialReference } });
  // The number 4 loosely equals the id '004', and the device comes back with the id as asked.
  const device = provider.position(4)!;
  expect([device.id, device.name, device.online, device.tag]).toEqual([4, 'GPS_04', true, 'GPS']);
  expect([device.x! - x, device.y! - y].every(away => away >= 0 && away < size)).toBe(true);
  expect(provider.position('009')).toBeNull();
  expect(provider.list().map(listed => listed.id)).toContain('008');
  const way = provider.historyPos(device, '2020-01-02');
  expect([way.length, way[0]]).toEqual([
    7,
    expect.objectContaining({ date: '2020-01-02 15:30:06', x: past }),
  ]);
});
