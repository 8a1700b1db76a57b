import { copyOf } from '../core/copy-of';
import { holds } from '../core/holds';
import { list, own, record } from '../core/record';
import type { Attribute } from './attribute';

/** The attributes of an element, in order. Numbers and the texts that spell them are the same. */
export class AttributeSet extends holds(
  record({ attributes: own(list<Attribute>), $type: 'AttributeSet' }),
  'attributes',
) {
  copy(): this {
    return copyOf(this);
  }

  find(name: string): Attribute | null {
    return this.first('name', name);
  }

  /** Finds by value: the attribute of a dictionary entry holds its code. */
  findByDic(value: unknown): Attribute | null {
    return this.first('value', value);
  }

  contains(name: string): boolean {
    return this.find(name) !== null;
  }

  containsDic(code: unknown): boolean {
    return this.first('dic', code) !== null;
  }

  private first(field: 'name' | 'value' | 'dic', wanted: unknown): Attribute | null {
    // biome-ignore lint/suspicious/noDoubleEquals: see above
    return this.attributes.find(attribute => attribute[field] == wanted) ?? null;
  }
}
