/*
 * Checks what passes between the plot commands and the plug-in. Clearing has to report each symbol
 * to a mocked plug-in, while the manager command listens to a real one and passes the selected
 * symbol to the view.
 */
import { expect, test, vi } from 'vitest';
import { Element } from '../../elements/element';
import { ElementLayer } from '../../layers/element-layer';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { IMap } from '../../map/i-map';
import { PlotClearCommand, PlotManagerCommand } from './plot-commands';
import { PlotPlugin } from './plot-plugin';

test('the plug-in hears of every symbol that is cleared', () => {
  const map = new IMap();
  const layer = new ElementLayer({ id: 'plots' });
  map.layers.push(layer);
  for (const id of ['a', 'b', 'c']) layer.add(new Element({ id }));
  const plotPlugin = { removeElement: vi.fn(), clear: vi.fn() };
  const command = new PlotClearCommand({ layerIds: ['plots'] });
  const host = { map, plotPlugin, graphicSelectionSet: new GraphicSelectionSet() };
  command.onCreate({
    ...host,
    viewFacade: { showView: vi.fn() },
    tooltipWare: { remove: vi.fn() },
  } as never);
  command.onClick();
  // The second argument is the id. Removing from the layer while counting up through its places
  // would skip 'b', since 'c' would slip into an earlier place.
  expect(plotPlugin.removeElement.mock.calls.map(([, id]) => id)).toEqual(['a', 'b', 'c']);
  expect([plotPlugin.clear.mock.calls.length, layer.getCount()]).toEqual([1, 0]);
});

test('the list of symbols opens with the selected one, until that is removed', () => {
  const plotPlugin = new PlotPlugin();
  const activeView = vi.fn();
  const command = new PlotManagerCommand();
  // Here the command signs up with the plug-in, so the calls made on `plotPlugin` below reach it.
  command.onCreate({ plotPlugin, viewFacade: { activeView } } as never);
  // Each reading clicks the command again, because the selection is passed on at the click.
  const selected = () => {
    command.onClick();
    return activeView.mock.lastCall![2].selectedElement;
  };
  const element = new Element({ id: 'a' });
  plotPlugin.selectElement(undefined, element);
  expect(selected()).toBe(element);
  // Another symbol's id must leave the selection alone.
  plotPlugin.removeElement(undefined, 'b');
  expect(selected()).toBe(element);
  plotPlugin.removeElement(undefined, 'a');
  expect(selected()).toBeUndefined();
});
