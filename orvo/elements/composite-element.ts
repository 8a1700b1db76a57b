import { holds } from '../core/holds';
import { list, own, record } from '../core/record';
import { ElementBase } from './element-base';

/** Those that are there: hosts and services leave gaps in their lists. */
export const membersOf = <Member>({ elements }: { elements: Member[] }) => elements.filter(Boolean);

/** Elements in drawing order that belong together; groups may hold groups. */
export class CompositeElement extends holds(
  record(ElementBase, { elements: own(list<ElementBase>), $type: 'CompositeElement' }),
  'elements',
) {
  /** Names what the group holds; the group keeps its own name. */
  override setName(name: string) {
    for (const element of membersOf(this)) element.setName(name);
  }

  override clone(source: CompositeElement) {
    super.clone(source);
    this.elements.push(...membersOf(source).map(element => element.copy()));
  }

  override reset() {
    for (const element of membersOf(this)) {
      element.parent = this;
      element.reset();
    }
  }

  /** Leaves its own link alone: whoever holds the group undoes that. */
  override unReset() {
    for (const element of membersOf(this)) {
      element.parent = null;
      element.unReset();
    }
  }

  /** Looks among the direct members only. */
  find(id: string): ElementBase | null {
    return membersOf(this).find(element => element.id === id) ?? null;
  }
}
