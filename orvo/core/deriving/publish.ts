import { lastBase } from '../mix';
import { type Class, construct, SdkObject } from '../sdk-object';
import { extend } from './class-util';

/**
 * The form in which hosts get a class. It answers `new` and `extends` like the class itself, and it
 * can be called on an existing object, as hosts do that derive classes from plain functions.
 * @param name what a host's debugger shows; the class's own is lost when the SDK is minified
 */
export function publish<C extends Class>(Original: C, name: string): C {
  const takesObjects = Original.prototype instanceof SdkObject;
  function Constructor(this: object, ...args: unknown[]) {
    if (new.target === Constructor) return new Original(...(args as never[]));
    // An error is only one if the platform makes it. All others fill the object that is there:
    // engines are slow with objects that a derived class makes a second time.
    if (new.target && !takesObjects) return Reflect.construct(Original, args, new.target);
    construct(Original, this, args);
  }
  Object.setPrototypeOf(Constructor, Original);
  Object.defineProperty(Constructor, 'name', { value: name });
  for (const member of Object.keys(Original)) {
    Object.defineProperty(Constructor, member, {
      get: () => Reflect.get(Original, member),
      set: value => Reflect.set(Original, member, value),
      enumerable: true,
    });
  }
  Constructor.prototype = Original.prototype;
  Constructor.extend = extend;
  Object.defineProperties(Original.prototype, {
    constructor: { value: Constructor, writable: true, configurable: true },
    uber: { value: baseTable(Original), writable: true, configurable: true },
  });
  return Constructor as unknown as C;
}

function baseTable(Derived: Class): object | undefined {
  const Parent = Object.getPrototypeOf(Derived);
  const noted = [Derived, Parent].find(Class => Object.hasOwn(Class, lastBase));
  const Base = noted ? noted[lastBase] : Parent;
  return Base === SdkObject || Base === Function.prototype ? undefined : Base.prototype;
}
