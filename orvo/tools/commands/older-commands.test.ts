/*
 * Covers two commands: one unselects the graphics of a single layer, the other waits for the
 * user's answer before it runs its named commands and clears the tooltips.
 */
import { expect, test, vi } from 'vitest';
import { ElementLayer } from '../../layers/element-layer';
import { Graphic } from '../../layers/graphic';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { CancelSelectedCommand, CompositeClearsCommand } from './older-commands';

test('only one layer loses its selection', () => {
  const [plan, notes] = ['plan', 'notes'].map(id => new ElementLayer({ id }));
  const graphicSelectionSet = new GraphicSelectionSet();
  const graphics = [plan, plan, notes].map(layer => new Graphic({ layer }));
  for (const graphic of graphics) graphicSelectionSet.add(graphic);
  const command = new CancelSelectedCommand({ layerId: 'plan' });
  command.onCreate({ graphicSelectionSet } as never);
  command.onClick();
  // Both graphics of `plan` are gone, and the one on `notes` is still selected.
  expect(graphicSelectionSet.graphiclist).toEqual([graphics[2]]);
});

test('commands clear, and the tooltips go, once the user agrees', async () => {
  const activeCommand = vi.fn();
  const clear = vi.fn();
  // The promise below replaces this at once, because its executor runs synchronously.
  let agree = () => {};
  const result = new Promise<void>(resolve => {
    agree = resolve;
  });
  const command = new CompositeClearsCommand({ cmds: ['ClearNetwork', 'ClearCluster'] });
  command.onCreate({
    commandNotify: { activeCommand },
    messagebox: { show: () => ({ result }) },
    tooltipWare: { clear },
  } as never);
  command.onClick('Clear all?');
  expect(activeCommand).not.toHaveBeenCalled();
  agree();
  // The command attached its handler to `result` earlier, so that has run by the time the test
  // goes on.
  await result;
  // Each call also carries an undefined argument, so only the names are compared, in the order of
  // `cmds`.
  expect(activeCommand.mock.calls.map(([name]) => name)).toEqual(['ClearNetwork', 'ClearCluster']);
  expect(clear).toHaveBeenCalledTimes(1);
});
