/*
 * A property whose value is a drawn element, read and written through the `getValue` and
 * `setValue` that it overrides.
 */
import { typeTag } from '../../core/type-tag';
import { copyContent, Property, type PropertyOptions } from './property';

const $type = typeTag('ElementProperty');

/**
 * An element need only be able to copy itself here.
 */
export type ElementLike = { copy(): ElementLike };

/** A drawn element of an entity. */
export class ElementProperty extends Property {
  element?: ElementLike | null;

  constructor(options?: PropertyOptions & { element?: ElementLike | null }) {
    super(options);
    this.$type = $type;
    this.element = options?.element;
  }

  override setValue(element: ElementLike | null) {
    this.element = element;
  }

  override getValue(): ElementLike | null | undefined {
    return this.element;
  }

  /**
   * The `changed` mark goes along, while the element passes through `copyContent`.
   */
  override copy(): ElementProperty {
    return new ElementProperty({ changed: this.changed, element: copyContent(this.element) });
  }
}
