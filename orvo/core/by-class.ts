import type { Class } from './sdk-object';

type Case<Rest extends unknown[], Answer> = readonly [
  prototype: object,
  run: (instance: never, ...rest: Rest) => Answer,
];

/**
 * Runs the function that belongs to the very class of an object, and answers nothing for other
 * classes: a class derived from one is another.
 */
/* @__NO_SIDE_EFFECTS__ */
export function byClass<Rest extends unknown[], Answer>(...cases: Case<Rest, Answer>[]) {
  const table = new Map(cases);
  return (instance: object, ...rest: Rest): Answer | undefined =>
    table.get(Object.getPrototypeOf(instance))?.(instance as never, ...rest);
}

/** Whether it was made by that very class. */
export const isExactly = <T extends object>(item: unknown, Class: Class<T>): item is T =>
  item != null && Object.getPrototypeOf(item) === Class.prototype;

/** One class for `byClass`. */
export const of = /* @__NO_SIDE_EFFECTS__ */ <T extends object, Rest extends unknown[], Answer>(
  Class: Class<T>,
  run: (instance: T, ...rest: Rest) => Answer,
): Case<Rest, Answer> => [Class.prototype, run];
