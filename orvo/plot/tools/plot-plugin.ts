/*
 * Passes each event about plot symbols on to the registered listeners. Tools and commands call the
 * method for an event with themselves as source, and it runs through `plugins` at once, in the
 * order of registration. Nothing is stored besides that list, so a listener that joins late
 * doesn't learn of earlier events.
 */
import { SdkObject } from '../../core/sdk-object';
import type { ElementBase } from '../../elements/element-base';

type Element = ElementBase | null | undefined;

/** What a view may hear of plot symbols. The source is the tool or command that tells. */
interface PlotListener {
  /**
   * Listeners implement just the events they need; the optional calls below pass over the rest.
   */
  addElement?(source: unknown, element: Element): void;
  removeElement?(source: unknown, id: string): void;
  updateElement?(source: unknown, element: Element): void;
  showElement?(source: unknown, element: Element, visible: boolean): void;
  clear?(source?: unknown): void;
  selectElement?(source: unknown, element: Element): void;
  /**
   * The element can be undefined, as when an edit ends with nothing selected.
   */
  unSelectElement?(source: unknown, element: Element): void;
}

/** Tells the host's views what happens to plot symbols, in the order in which they came. */
export class PlotPlugin extends SdkObject implements Required<PlotListener> {
  plugins: PlotListener[] = [];

  addSucessor(listener: PlotListener) {
    // Duplicates aren't filtered out, so a listener added twice hears everything twice.
    this.plugins.push(listener);
  }

  addElement(source: unknown, element: Element) {
    // An error thrown by one listener keeps the event from those after it.
    for (const plugin of this.plugins) plugin.addElement?.(source, element);
  }

  removeElement(source: unknown, id: string) {
    for (const plugin of this.plugins) plugin.removeElement?.(source, id);
  }

  updateElement(source: unknown, element: Element) {
    for (const plugin of this.plugins) plugin.updateElement?.(source, element);
  }

  showElement(source: unknown, element: Element, visible: boolean) {
    for (const plugin of this.plugins) plugin.showElement?.(source, element, visible);
  }

  clear(source?: unknown) {
    for (const plugin of this.plugins) plugin.clear?.(source);
  }

  selectElement(source: unknown, element: Element) {
    for (const plugin of this.plugins) plugin.selectElement?.(source, element);
  }

  unSelectElement(source: unknown, element: Element) {
    for (const plugin of this.plugins) plugin.unSelectElement?.(source, element);
  }
}
