// @vitest-environment happy-dom
import type { HttpRequest, WindowRequest } from 'platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { type IndoorRule, type PointOptions, usePoint } from './point.ts';

/** What the services say; a service without an answer can't be reached. */
interface World {
  mapType?: number;
  /** Name of the plan picture; it loads unless the name is "broken". */
  plan?: string;
  indoorData?: boolean;
}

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
      const data = url.endsWith('/getUnitMapType') ? mapType : plan && { floorAreaImg: plan };
      callback(data === undefined ? undefined : { code: 'success', data });
    },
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
  Object.assign(seen, { world, toasts: [], opened: [] });
  return usePoint({
    caller: { name: 'eqmInsMessWin', frameName: 'eqmInsMessFrm' },
    unitId: () => 'u',
    place,
    indoorRule: 'required',
    ...options,
  });
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('fetch', async () => {
    const { indoorData } = seen.world;
    if (indoorData === undefined) throw new Error('offline');
    return new Response(JSON.stringify({ code: 'success', data: String(indoorData) }));
  });
  vi.stubGlobal(
    'Image',
    class {
      onload?: () => void;
      onerror?: () => void;
      set src(address: string) {
        setTimeout(() => (address.endsWith('broken') ? this.onerror?.() : this.onload?.()));
      }
    },
  );
});

const MARK = '请标点后在提交';
const FAILED = '请求发生未知错误';

test.each<[IndoorRule, World, string]>([
  ['required', { mapType: 0, plan: 'plan.jpg' }, MARK],
  ['required', { mapType: 0, plan: 'broken' }, 'sent'],
  ['required', { mapType: 0 }, 'sent'],
  ['required', {}, '发生未知错误'],
  ['required', { mapType: 2 }, '发生未知错误'],
  ['required', { mapType: 1, indoorData: true }, MARK],
  ['required', { mapType: 1, indoorData: false }, MARK],
  ['required', { mapType: 1 }, FAILED],
  ['refused', { mapType: 1, indoorData: true }, '标点不存在'],
  ['dataPasses', { mapType: 1, indoorData: true }, 'sent'],
  ['dataPasses', { mapType: 1, indoorData: false }, MARK],
  ['dataPasses', { mapType: 1 }, FAILED],
  ['dataRequires', { mapType: 1, indoorData: true }, MARK],
  ['dataRequires', { mapType: 1, indoorData: false, plan: 'plan.jpg' }, MARK],
  ['dataRequires', { mapType: 1, indoorData: false }, 'sent'],
])('without a point, by the rule "%s" and %j: %s', async (indoorRule, world, outcome) => {
  const sent = await form(world, { indoorRule }).maySend();
  expect(sent ? 'sent' : seen.toasts.join()).toBe(outcome);
});

test('a record needs the point of the unit’s own map', async () => {
  const { point, maySend } = form({ mapType: 0, plan: 'plan.jpg' });
  Object.assign(point, { mapx: 1, mapy: 2 });
  expect(await maySend()).toBe(false);
  Object.assign(point, { longitude: 0, latitude: 600000 });
  expect(await maySend()).toBe(true);
});

test.each<[string, World, Partial<PointOptions>, string]>([
  ['a plan picture', { mapType: 0, plan: 'plan.jpg' }, {}, '/image/floorImage/plan.jpg'],
  ['a floor without a plan', { mapType: 0, plan: 'broken' }, {}, '该楼层平面图未采集'],
  ['a floor that can’t be asked for', { mapType: 0 }, {}, '获取平面图失败'],
  ['the indoor map', { mapType: 1 }, {}, 'indoor'],
  [
    'no indoor data',
    { mapType: 1, indoorData: false },
    { withoutIndoorData: 'refuse' },
    '请标点后在提交',
  ],
  [
    'no indoor data, but a plan',
    { mapType: 1, indoorData: false, plan: 'plan.jpg' },
    { withoutIndoorData: 'planPicture' },
    '/image/floorImage/plan.jpg',
  ],
  ['a unit that can’t be asked for', {}, {}, '发生未知错误'],
])('marking on %s', async (_, world, options, outcome) => {
  await form(world, options).getUnitMapType();
  const request = seen.opened[0]?.pageParam as { isVector?: boolean; imgUrl?: string } | undefined;
  expect(request?.isVector ? 'indoor' : (request?.imgUrl ?? seen.toasts.join())).toBe(outcome);
});

test('the point page doesn’t open for a floor that was left meanwhile', async () => {
  const moving = { ...place };
  const marking = form({ mapType: 0, plan: 'plan.jpg' }, { place: moving }).getUnitMapType();
  moving.floorId = 'g';
  await marking;
  expect([seen.opened, seen.toasts]).toEqual([[], []]);
});

test('only the form that asked takes an indoor point, in the pair that it keeps', () => {
  const { point } = form({}, { onePair: true });
  seen.listeners.eqmGisPointFrm({ mapx: 5, mapy: 6, askedBy: 'otherWin' });
  expect(point.longitude).toBe('');
  seen.listeners.eqmGisPointFrm({ mapx: 5, mapy: 6, askedBy: 'eqmInsMessWin' });
  expect(point).toEqual({ longitude: 5, latitude: 6, mapx: '', mapy: '' });
});
