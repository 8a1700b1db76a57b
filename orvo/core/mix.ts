import { memberTable } from './member-table';
import type { Class } from './sdk-object';

/** Where `mix` notes the base named last, whose members a host reaches as `uber`. */
export const lastBase = Symbol('last base');

/**
 * The base of a class with several bases: `class Path extends mix(Curve, PointCollection)`.
 * A later base's operation replaces an earlier one's of the same name. Only the first base's
 * constructor runs, so the others are classes without fields of their own.
 */
export function mix<
  Args extends unknown[],
  First extends object,
  Second extends object,
  Third extends object = Second,
>(
  First: new (...args: Args) => First,
  Second: Class<Second>,
  Third?: Class<Third>,
): new (
  ...args: Args
) => First & Second & Third {
  class Mixed extends (First as unknown as Class) {
    static readonly [lastBase] = (Third ?? Second) as Class;
  }
  for (const Base of [Second, Third]) {
    if (Base) Object.defineProperties(Mixed.prototype, memberTable(Base.prototype));
  }
  return Mixed as unknown as new (
    ...args: Args
  ) => First & Second & Third;
}
