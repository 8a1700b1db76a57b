import { lastBase, seenBase } from './mix';
import { type Class, type OptionsOf, SdkObject } from './sdk-object';
import { typeTag } from './type-tag';

type Fields = { [name: string]: Default | Rule<unknown> };

/** A value, or what makes a new one for each record. An absent option and null get it. */
type Default = string | number | boolean | (() => unknown);

/** Any other way from an option to what the field holds. */
type Rule<Value> = { hold(given: unknown): Value };

type Made<D> = D extends () => infer Value
  ? Value
  : D extends string
    ? string
    : D extends number
      ? number
      : boolean;

type Members<F> = {
  [Name in keyof F]: F[Name] extends Rule<infer Value> ? Value : Made<F[Name]>;
};

type Options<F> = {
  [Name in Exclude<keyof F, '$type'>]?: F[Name] extends Rule<infer Value>
    ? Value
    : Made<F[Name]> | null;
};

/**
 * The base of a class that differs from others in data: `class Stop extends record({ step: 0 }) {}`.
 * The fields travel in the order in which they stand here, those of `Base` first. `$type` is the
 * name by which readers find the class.
 */
export function record<F extends Fields>(fields: F): new (options?: Options<F>) => Members<F>;
export function record<Base extends Class, F extends Fields>(
  Base: Base,
  fields: F,
): new (
  options?: OptionsOf<Base> & Options<F>,
) => InstanceType<Base> & Members<F>;
/* @__NO_SIDE_EFFECTS__ */
export function record(...args: [Fields] | [Class, Fields]): Class {
  const [Base, fields] = args.length === 1 ? [SdkObject, args[0]] : args;
  const rules = Object.entries(fields).map(([name, field]) => [name, ruleOf(name, field)] as const);
  return class extends (Base as Class) {
    static readonly [lastBase] = seenBase(Base);

    constructor(options?: Record<string, unknown>) {
      const given = options ?? {};
      super(given as never);
      const members = this as Record<string, unknown>;
      for (const [name, rule] of rules) members[name] = rule.hold(given[name]);
    }
  };
}

function ruleOf(name: string, field: Fields[string]): Rule<unknown> {
  if (name === '$type') {
    const tag = typeTag(field as string);
    return { hold: () => tag };
  }
  return typeof field === 'object' ? field : { hold: given => given ?? make(field) };
}

const make = (value: Default) => (typeof value === 'function' ? value() : value);

/** A field without a default. */
export const optional = /* @__NO_SIDE_EFFECTS__ */ <Value>(): Rule<Value | undefined> => ({
  hold: given => given as Value | undefined,
});

/** Only an absent option gets the default: null stays. */
export const nullable = /* @__NO_SIDE_EFFECTS__ */ <D extends Default>(
  value: D,
): Rule<Made<D> | null> => ({
  hold: given => (given === undefined ? make(value) : given) as Made<D> | null,
});

/** Not only an absent option gets the default, but also 0, false and the empty text. */
export const nonEmpty = /* @__NO_SIDE_EFFECTS__ */ <D extends Default>(
  value: D,
): Rule<Made<D>> => ({
  hold: given => (given || make(value)) as Made<D>,
});

/** No option reaches the field: each record starts with a value of its own. */
export const own = /* @__NO_SIDE_EFFECTS__ */ <Value>(create: () => Value): Rule<Value> => ({
  hold: create,
});

/** The default of a list that starts empty: `stops: list<Point>`. */
export const list = <Member>(): Member[] => [];
