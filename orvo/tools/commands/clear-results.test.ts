/*
 * Checks the order in which a buffer clearing command speaks to its host: both views are hidden
 * first, then the tool is switched, all recorded in one shared list.
 */
import { expect, test, vi } from 'vitest';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { IMap } from '../../map/i-map';
import { ClearBufferResultCommand } from './clear-results';

test('views of results are hidden before the tool ends', () => {
  const told: unknown[] = [];
  // An empty list names no layers, whereas leaving `layerIds` out would mean all of them.
  const command = new ClearBufferResultCommand({ layerIds: [] });
  command.onCreate({
    map: new IMap(),
    graphicSelectionSet: new GraphicSelectionSet(),
    viewFacade: { showView: (...view: unknown[]) => told.push(view) },
    commandNotify: { activeCommand: (name: string) => told.push(name), notify: vi.fn() },
  } as never);
  command.onClick();
  expect(told).toEqual([['bufferInputView', false], ['bufferOutputView', false], 'NoopTool']);
});
