import { Guid } from '../core/guid';
import { optional, own, record } from '../core/record';
import { AttributeSet } from './attribute-set';
import type { CompositeElement } from './composite-element';

export interface ElementVisitor {
  visit(element: ElementBase): unknown;
}

/** What all elements have: things on a map with a name, attributes and whatever is hung on them. */
export class ElementBase extends record({
  name: optional<string>(),
  /** What the element stands for; a plot element has the name of its tool. */
  kind: optional<string>(),
  attributeSet: own(() => new AttributeSet()),
  id: optional<string>(),
  /** Anything of its maker's. Copies share it. */
  tag: optional<unknown>(),
  parent: optional<unknown>(),
  $type: 'ElementBase',
}) {
  /** The group that holds the element; see `reset`. */
  declare parent: CompositeElement | null | undefined;

  getCompositeElement(): CompositeElement | null {
    return null;
  }

  contains(_value: unknown): boolean {
    return false;
  }

  /** A new element of the same class, with an identifier of its own and in no group. */
  copy(): this {
    const copy: this = Reflect.construct(this.constructor, []);
    copy.clone(this);
    return copy;
  }

  /** Takes over what another element holds. */
  clone(source: ElementBase) {
    this.name = source.name;
    this.kind = source.kind;
    this.tag = source.tag;
    this.attributeSet = source.attributeSet.copy();
    this.id = Guid.newGuid();
  }

  /** Links what the element holds to it, after it was built or decoded. */
  reset() {}

  /** Undoes the link to the group. */
  unReset() {
    this.parent = null;
  }

  /** The group holds the element already: what is written has no way back to it. */
  toJSON(): object {
    return { ...this, parent: this.parent && null };
  }

  setName(name: string) {
    this.name = name;
  }

  accept(visitor: ElementVisitor) {
    visitor.visit(this);
  }

  /** Takes over a newer version of the element. */
  replace(_other?: ElementBase | null) {}
}
