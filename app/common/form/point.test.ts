// @vitest-environment happy-dom
import type { HttpRequest, WindowRequest } from 'platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { PATIENCE } from '../helpers/pictures.ts';
import { type PointOptions, usePoint } from './point.ts';

/** What the services say; a service without an answer can't be reached. */
interface World {
  /**
   * 0 stands for plan pictures, 1 for the indoor map; 2 ends in the same message as no answer.
   */
  mapType?: number;
  /** Name of the plan picture; it loads unless the name is "broken". */
  plan?: string;
  /**
   * False sends the form on to the plan picture; left out, every `fetch` throws.
   */
  indoorData?: boolean;
  /** The indoor map doesn't know the unit. */
  noAdminCode?: boolean;
}

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted as well.
 * The tests steer the services through `world` and read the rest.
 */
const seen = vi.hoisted(() => ({
  world: {} as World,
  toasts: [] as string[],
  opened: [] as WindowRequest[],
  listeners: {} as Record<string, (extra: unknown) => void>,
}));

vi.mock('platform', () => ({
  bridge: {
    request({ url }: HttpRequest, callback: (answer: unknown) => void) {
      const { mapType, plan } = seen.world;
      // An empty plan name gives '' as data: a successful answer that names no picture. Only an
      // undefined value leaves the callback without an answer, so a map type of 0 still counts as
      // one.
      const data = url.endsWith('/getUnitMapType') ? mapType : plan && { floorAreaImg: plan };
      callback(data === undefined ? undefined : { code: 'success', data });
    },
    // Only failures are noted, so progress toasts can't slip into the outcomes that the tests
    // compare.
    showToast: ({ kind, title }: { kind: string; title: string }) =>
      kind === 'fail' && seen.toasts.push(title),
    hideToast() {},
    openWindow: (window: WindowRequest) => seen.opened.push(window),
    onEvent(name: string, listener: (extra: unknown) => void) {
      seen.listeners[name] = listener;
    },
    store: { get: () => undefined, set() {} },
  },
}));

const place = { buildId: 'b', buildName: 'A座', floorId: 'f', floorName: '1层' };

function form(world: World, options: Partial<PointOptions> = {}) {
  // The world must stand before `usePoint` runs, so that whatever it asks for while being set up
  // meets the right answers.
  Object.assign(seen, { world, toasts: [], opened: [] });
  return usePoint({
    caller: { name: 'eqmInsMessWin', frameName: 'eqmInsMessFrm' },
    unitId: () => 'u',
    place,
    ...options,
  });
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Plays the service of the indoor map. Its yes or no travels as the text "true" or "false", and
  // `noAdminCode` turns only the answer about the admin code into null.
  vi.stubGlobal('fetch', async (address: string) => {
    const { indoorData, noAdminCode } = seen.world;
    if (indoorData === undefined) throw new Error('offline');
    const isHidden = noAdminCode && address.includes('queryAdminCode');
    const data = isHidden ? null : String(indoorData);
    return new Response(JSON.stringify({ code: 'success', data }));
  });
  vi.stubGlobal(
    'Image',
    class {
      onload?: () => void;
      onerror?: () => void;
      complete = false;
      naturalWidth = 0;
      /**
       * Setting the address starts the load, and the timer leaves room to attach handlers
       * afterwards. A name with "begun" has a width at once; one that ends in "late" never calls a
       * handler. "begun, but late" does both.
       */
      set src(address: string) {
        if (address.includes('begun')) this.naturalWidth = 800;
        if (address.endsWith('late')) return;
        setTimeout(() => {
          this.complete = true;
          if (address.endsWith('broken')) this.onerror?.();
          else this.onload?.();
        });
      }
    },
  );
});

const MARK = '请标点后在提交';
const UNREACHED = '请求发生未知错误';

// Three outcomes: a map that can be shown demands a point, a floor known to have no usable plan
// lets the record go without, and a failed question holds it back with a message.
test.each<[World, string]>([
  [{ mapType: 0, plan: 'plan.jpg' }, MARK],
  [{ mapType: 0, plan: 'broken' }, 'sent'],
  [{ mapType: 0, plan: '' }, 'sent'],
  [{ mapType: 0 }, '获取平面图失败'],
  [{ mapType: 1, indoorData: true }, MARK],
  [{ mapType: 1, indoorData: false, plan: 'plan.jpg' }, MARK],
  [{ mapType: 1, indoorData: false, plan: '' }, 'sent'],
  [{ mapType: 1 }, UNREACHED],
  [{ mapType: 1, noAdminCode: true, indoorData: true }, UNREACHED],
  [{ mapType: 2 }, UNREACHED],
  [{}, UNREACHED],
])('without a point, where the services say %j: %s', async (world, outcome) => {
  const sent = await form(world).maySend();
  // The toasts are joined, so a message that shows twice would fail the comparison, too.
  expect(sent ? 'sent' : seen.toasts.join()).toBe(outcome);
});

test.each([
  ['broken', ['plan.jpg'], MARK],
  ['broken', ['broken'], 'sent'],
  ['broken', ['broken', 'plan.jpg'], MARK],
  // Where there is none, nothing is asked again.
  ['', ['plan.jpg'], 'sent'],
])('a plan that was "%s" at first and is %j at the taps: %s', async (first, taps, outcome) => {
  // Faked before the form is made, so that the 1 ms below settles the first picture ahead of any
  // tap. Real timers return afterwards, as the pictures of the taps must settle by themselves.
  vi.useFakeTimers();
  const { maySend } = form({ mapType: 0, plan: first });
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  let sent = false;
  for (const plan of taps) {
    seen.world.plan = plan;
    // Only the last tap's result is kept: with "broken", then "plan.jpg", the first tap may send,
    // but the second finds a plan and is refused.
    sent = await maySend();
  }
  expect(sent ? 'sent' : seen.toasts.join()).toBe(outcome);
});

test.each([
  ['is still on its way', 'late', ['获取平面图失败', '获取平面图失败'], 0],
  ['has begun to come', 'begun, but late', ['请标点后在提交'], 1],
])('a plan that %s is not one that can’t be shown', async (_, plan, toasts, opened) => {
  vi.useFakeTimers();
  const { maySend, getUnitMapType } = form({ mapType: 0, plan });
  // Neither call is awaited yet: the faked clock stands still until it is advanced below, and
  // these pictures never report by themselves.
  const sent = maySend();
  const marking = getUnitMapType();
  await vi.advanceTimersByTimeAsync(2 * PATIENCE);
  vi.useRealTimers();
  expect([await sent, await marking]).toEqual([false, undefined]);
  expect([seen.toasts, seen.opened.length]).toEqual([toasts, opened]);
});

test('a record that holds a point can be corrected while no service tells on which map', async () => {
  const { point, maySend } = form({ mapType: 1 });
  // The indoor service is out of reach in this world, yet the point that is there suffices.
  Object.assign(point, { mapx: 1, mapy: 2 });
  expect(await maySend()).toBe(true);
});

test('a record needs the point of the unit’s own map', async () => {
  const { point, marked, maySend } = form({ mapType: 0, plan: 'plan.jpg' });
  // This is the indoor map's pair, which doesn't count on a unit with plan pictures. `marked` is
  // read after `maySend` has settled.
  Object.assign(point, { mapx: 1, mapy: 2 });
  expect([await maySend(), marked.value]).toEqual([false, false]);
  // A longitude of 0 is a coordinate like another; only an empty one is missing.
  Object.assign(point, { longitude: 0, latitude: 600000 });
  expect([await maySend(), marked.value]).toEqual([true, true]);
});

test.each<[string, World, string]>([
  ['a plan picture', { mapType: 0, plan: 'plan.jpg' }, '/image/floorImage/plan.jpg'],
  ['a floor without a plan', { mapType: 0, plan: 'broken' }, '该楼层平面图未采集'],
  ['a floor that can’t be asked for', { mapType: 0 }, '获取平面图失败'],
  ['the indoor map', { mapType: 1, indoorData: true }, 'indoor'],
  [
    'a floor that the indoor map doesn’t know',
    { mapType: 1, indoorData: false, plan: 'plan.jpg' },
    '/image/floorImage/plan.jpg',
  ],
  ['a unit that can’t be asked for', {}, UNREACHED],
])('marking on %s', async (_, world, outcome) => {
  await form(world).getUnitMapType();
  const request = seen.opened[0]?.pageParam as { isVector?: boolean; imgUrl?: string } | undefined;
  // A vector request means the indoor map, otherwise the picture's address tells the plan. When no
  // window opened, the toasts tell why.
  expect(request?.isVector ? 'indoor' : (request?.imgUrl ?? seen.toasts.join())).toBe(outcome);
});

test('the point page doesn’t open for a floor that was left meanwhile', async () => {
  // A copy, so that changing the floor doesn't reach the `place` that the other tests share.
  const moving = { ...place };
  const marking = form({ mapType: 0, plan: 'plan.jpg' }, { place: moving }).getUnitMapType();
  // The floor changes while the question is still under way, hence no await above. Neither a page
  // nor a message may follow for the floor that was left.
  moving.floorId = 'g';
  await marking;
  expect([seen.opened, seen.toasts]).toEqual([[], []]);
});

test('only the form that asked takes an indoor point, in the pair that it keeps', () => {
  // `bleEqm` has `onePair` set, so the indoor 5 and 6 land in `longitude` and `latitude`, while
  // `mapx` and `mapy` stay empty.
  const { point } = form({}, { caller: { name: 'bleEqm', frameName: 'bleEqmFrm' } });
  seen.listeners.eqmGisPointFrm({ mapx: 5, mapy: 6, askedBy: 'otherWin' });
  expect(point.longitude).toBe('');
  seen.listeners.eqmGisPointFrm({ mapx: 5, mapy: 6, askedBy: 'bleEqm' });
  expect(point).toEqual({ longitude: 5, latitude: 6, mapx: '', mapy: '' });
});
