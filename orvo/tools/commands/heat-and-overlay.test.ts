/*
 * Calls the heat map tool and the overlay command directly, without a map or any drawing, and
 * looks at what reaches the layers, the selection and the host's views.
 */
import { expect, test, vi } from 'vitest';
import { Element } from '../../elements/element';
import { ElementLayer } from '../../layers/element-layer';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { ClearOverlayCommand, HeatMapTool } from './heat-and-overlay';

/**
 * Shared by both tests and not reset between them, so they read just the last call.
 */
const viewFacade = { activeView: vi.fn(), showView: vi.fn() };

test('the area of a heat map stays selected, and the host is asked to fill it', () => {
  const graphicSelectionSet = new GraphicSelectionSet();
  const heatInputLayer = new ElementLayer();
  const tool = new HeatMapTool({ heatInputLayer });
  tool.onCreate({ viewFacade, graphicSelectionSet, spatialRef: { srid: 4326 } } as never);
  const element = new Element();
  // Stands for the end of a drawing: the element must be on the input layer and selected before
  // the host's view opens with it.
  tool.onEndDraw(element);
  expect([heatInputLayer.elements, graphicSelectionSet.getCount()]).toEqual([[element], 1]);
  const [panel, view, request] = viewFacade.activeView.mock.lastCall!;
  expect([panel, view, request.element]).toEqual(['centerView', 'heatMapRenderView', element]);
});

test('overlays go with their shapes', () => {
  const layer = new ElementLayer();
  layer.add(new Element());
  // The count is fixed at 1, so the command stays available even after clearing.
  const overlayWare = { clear: vi.fn(), getCount: () => 1 };
  const command = new ClearOverlayCommand({ layer });
  command.onCreate({ viewFacade, overlayWare } as never);
  expect(command.isEnabled()).toBe(false);
  // Without a question the command acts at once, so the results can be checked right away.
  command.onClick();
  expect([layer.getCount(), overlayWare.clear.mock.calls.length]).toEqual([0, 1]);
  expect(viewFacade.activeView.mock.lastCall).toContain('overlayWareView');
});
