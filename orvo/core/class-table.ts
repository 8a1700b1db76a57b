import { withoutNewIds } from './deriving/class-util';
import type { Class } from './sdk-object';
import { tagName } from './type-tag';

const operations = {
  addClass(name: string, Class: Class) {
    (ClassTable as Record<string, Class>)[name] = Class;
  },

  /** Registers every class of the namespaces under the tag that its instances carry. */
  addClassCollection(namespaces: object[]) {
    for (const member of namespaces.flatMap(namespace => Object.values(namespace))) {
      if (typeof member !== 'function') continue;
      const tag = withoutNewIds(() => tagOf(member as Class));
      if (tag) operations.addClass(tagName(tag), member as Class);
    }
  },
};

function tagOf(Class: Class): unknown {
  try {
    const probe: object = Reflect.construct(Class, [{}]);
    return Object.hasOwn(probe, '$type') && Reflect.get(probe, '$type');
  } catch {
    return undefined; // A class that needs options never travels by itself.
  }
}

/** The classes by tag name: one class a name, the last one registered. */
export const ClassTable: typeof operations & { [tagName: string]: unknown } = Object.create(
  Object.setPrototypeOf(operations, null),
);

export function classFor(name: string): Class | undefined {
  return Object.hasOwn(ClassTable, name) ? (ClassTable[name] as Class) : undefined;
}
