import { type Class, construct } from '../sdk-object';
import { memberTable } from './member-table';

type Members = Record<string, unknown>;

let lastId = 9999;

/** Runs something whose results are thrown away, so that it uses up no identifiers. */
export function withoutNewIds<T>(run: () => T): T {
  const before = lastId;
  try {
    return run();
  } finally {
    lastId = before;
  }
}

/** The class-level operation that every derived class has; its subclasses inherit it. */
export function extend(this: Class, members: Members): Class {
  return ClassUtil.extend(this, members);
}

/** Deriving and copying for hosts; the SDK's own classes use `extends` and `mix`. */
export const ClassUtil = {
  /** Copies the base's members into the derived class, replacing those of the same name. */
  extend2(Derived: { prototype: object }, Base: { prototype: object }) {
    Object.defineProperties(Derived.prototype, memberTable(Base.prototype));
    Object.assign(Derived.prototype, { uber: Base.prototype });
    Object.assign(Derived, { extend });
  },

  /** Makes a class from a base and a record of members; `initialize` becomes its constructor. */
  extend(Base: Class, members: Members): Class {
    const { initialize } = members;
    const { initialize: _, ...own } = Object.getOwnPropertyDescriptors(members);
    function Derived(this: object, ...args: unknown[]) {
      if (typeof initialize === 'function') Reflect.apply(initialize, this, args);
      else construct(Base, this, [args[0] ?? {}]);
    }
    ClassUtil.extend2(Derived, Base);
    Object.defineProperties(Derived.prototype, own);
    return Derived as unknown as Class;
  },

  isArray: (value?: unknown) => Array.isArray(value),

  /** The next whole number, from 10000 on. */
  newId: () => ++lastId,

  extendCopy: (record: object) => ({ ...record, uber: record }),

  /**
   * Copies records and lists member by member. The copy of an instance is a plain record that
   * still answers the operations of its class. The source must be a tree.
   */
  deepCopy(source: object, target: object = {}): object {
    const from = source as Members;
    const to = target as Members;
    const operations = Array.isArray(source) ? {} : memberTable(Object.getPrototypeOf(source));
    for (const name of new Set([...Object.keys(source), ...Object.keys(operations)])) {
      const value = from[name];
      // `uber` is a table of operations, and operations are shared.
      if (typeof value !== 'object' || value === null || name === 'uber') to[name] = value;
      else to[name] = ClassUtil.deepCopy(value, Array.isArray(value) ? [] : {});
    }
    return target;
  },

  /** An object with its own members that falls back to another record for all others. */
  objectPlus: (fallback: object, members: object) =>
    Object.assign(Object.create(fallback), { uber: fallback }, members),

  extendMulti: (...records: object[]) => Object.assign({}, ...records),
};
