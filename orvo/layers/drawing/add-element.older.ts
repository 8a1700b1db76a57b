import type { Element } from '../../elements/element';
import { AddElement as Adding } from './add-element.ts';
import type { DrawnFeature } from './drawn-feature';

/** Draws each element above those before, also one that comes alone. */
export class AddElement extends Adding {
  override addElement(element: Element) {
    this.addSingleElements([element]);
  }

  /** Hosts reach the feature from the element. JSON leaves it out. */
  protected override drawn(element: Element, former?: DrawnFeature): DrawnFeature {
    const feature = super.drawn(element, former);
    const link = { value: feature, writable: true, configurable: true };
    Object.defineProperty(element, 'Enginefeature', link);
    return feature;
  }
}
