import { memberTable } from './deriving/member-table';
import { type Class, constructNative, type OptionsOf } from './sdk-object';

/**
 * Where a class notes the base whose members hosts reach as `uber`, if that isn't simply the one that it
 * extends. Bases that hosts don't see name one for the classes that extend them.
 */
export const lastBase = Symbol('last base');

/** What hosts see of a base: one that a maker has made stands for its own. */
export const seenBase = (Base: Class & { [lastBase]?: Class }): Class =>
  Object.hasOwn(Base, lastBase) ? Base[lastBase]! : Base;

type Mixed<First extends Class, Second extends Class, Third extends Class> = new (
  options?: OptionsOf<First> & OptionsOf<Second> & OptionsOf<Third>,
) => InstanceType<First> & InstanceType<Second> & InstanceType<Third>;

/**
 * The base of a class with several bases: `class Client extends mix(IClient, RestClient)`. Every
 * base's constructor runs with the same options, in order, so that all fields are there. A later
 * base's operation replaces an earlier one's of the same name.
 */
/* @__NO_SIDE_EFFECTS__ */
export function mix<First extends Class, Second extends Class, Third extends Class = Second>(
  First: First,
  Second: Second,
  Third?: Third,
): Mixed<First, Second, Third> {
  const others: Class[] = Third ? [Second, Third] : [Second];
  class Whole extends (withOperations(First, Second, Third) as Class) {
    static readonly [lastBase] = others.at(-1);

    constructor(...options: never[]) {
      super(...options);
      for (const Base of others) constructNative(Base, this, options);
    }
  }
  return Whole as never;
}

/**
 * A lighter `mix` for instances that are many, such as points: it takes only the operations of the
 * later bases, which therefore are classes without fields of their own.
 */
/* @__NO_SIDE_EFFECTS__ */
export function withOperations<
  First extends Class,
  Second extends Class,
  Third extends Class = Second,
>(First: First, Second: Second, Third?: Third): Mixed<First, Second, Third> {
  class Whole extends (First as Class) {
    static readonly [lastBase] = (Third ?? Second) as Class;
  }
  for (const Base of [Second, Third]) {
    if (Base) Object.defineProperties(Whole.prototype, memberTable(Base.prototype));
  }
  return Whole as never;
}
