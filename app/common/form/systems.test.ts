/*
 * Runs useSystems against a stubbed platform bridge and checks how system, type, brand and model
 * fill themselves in. The bridge answers from a shared table, so a test steers what there is to
 * choose by changing that table. The table is rebuilt before each test, because the second one
 * replaces an answer.
 */
import type { HttpRequest } from 'platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { useSystems } from './systems.ts';

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted as well.
 */
const service = vi.hoisted(() => ({ answers: {} as Record<string, unknown> }));
vi.mock('platform', () => ({
  bridge: {
    request({ url }: HttpRequest, callback: (answer: unknown) => void) {
      // The key is what follows the last slash of the address; a name the table lacks gives
      // undefined as data.
      callback({ code: 'success', data: service.answers[url.slice(url.lastIndexOf('/') + 1)] });
    },
  },
}));

const caller = { name: 'addNewMonitorWin', frameName: 'addNewMonitorFrm' as never } as const;
const pump = { code: '03000000', name: '消防给水系统' };

beforeEach(() => {
  service.answers = {
    getDeviceTypeChildren: [{ id: '03030000', name: '消防水泵' }],
    findNonHostBrandByLike: ['中恒'],
    findNonHostModelByLike: ['ZH-1', 'ZH-2'],
  };
});

test('a system fills in what leaves no choice, and stops where there is one', async () => {
  const { system, models, offers } = useSystems({ caller });
  await offers.systemChangeRolad(pump);
  // The awaited call ends with the choice of the type; the brand comes later, so it needs a wait
  // of its own.
  await vi.waitUntil(() => models.brand);
  // One brand is on offer but two models, so the model stays empty.
  expect([system.name, models.typeName, models.model]).toEqual(['消防给水系统', '消防水泵', '']);
});

test('a type picked meanwhile stays; a new brand keeps the model, a picked one clears it', async () => {
  const { models, offers } = useSystems({ caller });
  // Not awaited here: the type is picked while the lookup is pending, and the answer then finds
  // `typeId` set and is dropped.
  const filling = offers.systemChangeRolad(pump);
  offers.typeChangeRolad({ id: '03060000', name: '消火栓' });
  await filling;
  await vi.waitUntil(() => models.brand);
  expect(models.typeName).toBe('消火栓');
  offers.reloadBrandAndModel({ type: 'hotstModel', data: 'ZH-2' });
  offers.newBrandAndModelReload({ type: 'hostBrand', data: '新牌' });
  expect(models).toMatchObject({ brand: '新牌', model: 'ZH-2' });
  // With a single model on offer, the same brand reported again replaces ZH-2 by XP-1.
  service.answers.findNonHostModelByLike = ['XP-1'];
  offers.newBrandAndModelReload({ type: 'hostBrand', data: '新牌' });
  await vi.waitUntil(() => models.model === 'XP-1');
  offers.reloadBrandAndModel({ type: 'hostBrand', data: '中恒' });
  expect(models).toMatchObject({ brand: '中恒', model: '' });
});
