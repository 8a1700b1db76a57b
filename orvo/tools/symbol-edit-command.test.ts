/*
 * Checks which view the command asks the host for, given the symbols of a plot element's parts,
 * and that running it without an element hides the panel. Each row builds a plot element, runs the
 * command on its first part and reads the calls on a mocked `viewFacade`.
 */
import { expect, test, vi } from 'vitest';
import { Attribute, Element, PlotElement } from '../elements';
import {
  type Symbol as BaseSymbol,
  LineCombinedSymbol,
  PictureMarkerSymbol,
  SimpleFillSymbol,
  SimpleLineSymbol,
  TextSymbol,
} from '../symbols';
import { SymbolEditCommand } from './symbol-edit-command';

const [fill, line, text] = [new SimpleFillSymbol(), new SimpleLineSymbol(), new TextSymbol()];

// A text as second part counts as a label: fill and text still give the fill view, two texts give
// none, but line and text give the complex view.
test.each<[view: string | undefined, ...symbols: BaseSymbol[]]>([
  ['fillPropertyView', fill],
  ['lineCombinedPropertyView', new LineCombinedSymbol()],
  ['pictureMarkerView', new PictureMarkerSymbol()],
  ['fillPropertyView', fill, text],
  [undefined, text, text],
  ['complexPropertyView', line, text],
  ['complexPropertyView', fill, line],
])('%s', (view, ...symbols) => {
  const whole = new PlotElement();
  for (const symbol of symbols) whole.add(new Element({ symbol }));
  whole.reset();
  const element = whole.getItem(0) as Element;
  const viewFacade = { activeView: vi.fn(), showView: vi.fn() };
  const command = new SymbolEditCommand({ plotAtrributeConfig: 'config' });
  command.onCreate({ viewFacade } as never);

  command.onClick(element);
  const request = { plotLayer: undefined, element, plotAtrributeConfig: 'config' };
  const asked = view ? [['plotPropertyView', view, request]] : [];
  expect(viewFacade.activeView.mock.calls).toEqual(asked);

  // One attribute on the parent outranks the symbols, so even the row without a view now gets one.
  whole.attributeSet.add(new Attribute());
  command.onClick(element);
  expect(viewFacade.activeView.mock.lastCall?.[1]).toBe('plotAttributeView');
  command.onClick();
  expect(viewFacade.showView).toHaveBeenCalledWith('plotPropertyView', false);
});
