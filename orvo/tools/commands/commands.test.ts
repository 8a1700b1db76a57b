/*
 * Runs the clearing and deleting commands against real layers and a real selection, with only the
 * tooltips and the notifier mocked. Each test opens its own map. In these commands `isEnabled`
 * answers true when the command is not available, so the expectations read the other way round.
 */
import { expect, test, vi } from 'vitest';
import { Element } from '../../elements/element';
import { ElementLayer } from '../../layers/element-layer';
import { Graphic } from '../../layers/graphic';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { IMap } from '../../map/i-map';
import { ClearLayersCommand, DeleteElementCommand } from '..';
import type { Command } from '../command';

/** A map with two layers: two elements are selected on the first, one on the second. */
function open() {
  const map = new IMap();
  const graphicSelectionSet = new GraphicSelectionSet();
  const layers = ['plan', 'notes'].map(id => new ElementLayer({ id }));
  const [plan, notes] = layers as [ElementLayer, ElementLayer];
  map.layers.push(...layers);
  for (const [id, layer] of [
    ['a', plan],
    ['b', plan],
    ['c', notes],
  ] as const) {
    const element = new Element({ id });
    layer.add(element);
    graphicSelectionSet.add(new Graphic({ layer, element }));
  }
  // Never selected, so it shows that deleting spares the rest of the layer.
  plan.add(new Element({ id: 'd' }));
  const tooltipWare = { remove: vi.fn() };
  const commandNotify = { notify: vi.fn(), activeCommand: vi.fn() };
  const host = { map, graphicSelectionSet, tooltipWare, commandNotify };
  const use = <C extends Command>(command: C) => {
    // Stands in for the host, which hands out the context before a command is used.
    command.onCreate(host as never);
    return command;
  };
  return { plan, notes, use, ...host };
}

const ids = (layer: ElementLayer) =>
  layer.elements.map(element => (element as Element).id).join('');

test('layers are emptied with their tooltips, and nothing stays selected anywhere', () => {
  const { plan, notes, use, tooltipWare, graphicSelectionSet, commandNotify } = open();
  // An id without a layer is dropped from the list, so 'nowhere' does no harm.
  const command = use(new ClearLayersCommand({ layerIds: ['plan', 'nowhere'] }));
  const unselect = vi.spyOn(notes, 'unSelect');
  expect(command.isEnabled()).toBe(false);
  command.onClick();
  expect([ids(plan), ids(notes), graphicSelectionSet.getCount()]).toEqual(['', 'c', 0]);
  // `notes` is not among the layers to clear, so this one call comes from dropping the whole
  // selection at the end.
  expect(unselect).toHaveBeenCalledTimes(1);
  // Spelled out, this is one `remove('plan')` and one `notify()` without arguments.
  expect([tooltipWare.remove.mock.calls, commandNotify.notify.mock.calls]).toEqual(
    [['plan'], []].map(call => [call]),
  );
  expect(command.isEnabled()).toBe(true);
});

test('without names every layer is emptied', () => {
  const { plan, notes, use } = open();
  const command = use(new ClearLayersCommand());
  // Without `layerIds` the answer is a fixed setting that ignores the contents: here it says not
  // available, though both layers are full. `onClick` doesn't ask it and clears all the same.
  expect(command.isEnabled()).toBe(true);
  command.onClick();
  expect(ids(plan) + ids(notes)).toBe('');
});

test('what is selected on a layer is deleted', () => {
  const { plan, notes, use, tooltipWare, graphicSelectionSet } = open();
  const command = new DeleteElementCommand({ layer: plan });
  // Before `onCreate` there is no selection to look in, so nothing counts as selected.
  expect(command.isEnabled()).toBe(true);
  expect(use(command).isEnabled()).toBe(false);
  command.onClick();
  // Element c stays on its layer but loses its selection, since the command ends by unselecting
  // everything.
  expect([ids(plan), ids(notes), graphicSelectionSet.getCount()]).toEqual(['d', 'c', 0]);
  // Deleting removes tooltips by element id, where clearing a layer removes them by layer id.
  expect(tooltipWare.remove.mock.calls).toEqual([['a'], ['b']]);
  expect(command.isEnabled()).toBe(true);
});
