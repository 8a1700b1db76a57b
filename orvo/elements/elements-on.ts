import type { ElementBase } from './element-base';

/** As much of an element layer as it takes to read it. */
export interface ElementList {
  getCount(): number;
  get(index: number): unknown;
}

/** The elements that a layer shows in the order of its list, which also holds entities shown by one. */
export function elementsOn(layer?: ElementList): ElementBase[] {
  const entries = Array.from({ length: layer?.getCount() ?? 0 }, (_, place) => layer?.get(place));
  return entries.flatMap(entry => {
    const { getElement } = entry as { getElement?(): ElementBase | null };
    return (getElement ? getElement.call(entry) : (entry as ElementBase)) ?? [];
  });
}
