/** Anything that `new` takes. */
export type Class<T extends object = object> = new (...args: never[]) => T;

/** The options record that a class takes. */
export type OptionsOf<Base extends Class> = NonNullable<ConstructorParameters<Base>[0]>;

let waiting: { instance: object; newTarget: unknown } | undefined;

/**
 * Root of the SDK's classes. Hosts may run a constructor on an object that exists already
 * (`Base.call(this, options)`); a native class refuses that unless its root hands the object out.
 */
export class SdkObject {
  constructor(_options?: object) {
    if (waiting?.newTarget === new.target) {
      const { instance } = waiting as { instance: object };
      waiting = undefined;
      // biome-ignore lint/correctness/noConstructorReturn: the very purpose of this class.
      return instance as this;
    }
  }
}

/** Tells a class from a plain function: only a plain function's member table can be replaced. */
export function isNativeClass(value: unknown): value is Class {
  return (
    typeof value === 'function' &&
    Object.getOwnPropertyDescriptor(value, 'prototype')?.writable === false
  );
}

/** Runs a constructor, of a class or a plain function, on an object that exists already. */
export function construct(Base: Class, instance: object, args: unknown[]) {
  if (!isNativeClass(Base)) {
    Reflect.apply(Base, instance, args);
    return;
  }
  const made = constructNative(Base, instance, args);
  // A class with a root of the platform's own, such as an error, has made a new object all the same.
  if (made !== instance) {
    Object.defineProperties(instance, Object.getOwnPropertyDescriptors(made));
  }
}

/** Runs the constructor of an SDK class on an object that exists already, and answers that object. */
export function constructNative(Base: Class, instance: object, args: unknown[]): object {
  waiting = { instance, newTarget: Base };
  try {
    return Reflect.construct(Base, args);
  } finally {
    waiting = undefined;
  }
}
