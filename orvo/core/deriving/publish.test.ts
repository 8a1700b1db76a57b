// @vitest-environment happy-dom
import { types } from 'node:util';
import { expect, test, vi } from 'vitest';
import orvo from '../..';
import { RuntimeError } from '../runtime-error';
import { type Class, SdkObject } from '../sdk-object';
import type { extend } from './class-util';

const { ClassUtil } = orvo.core;
const { Point, Envelope, Path } = orvo.geom;

/**
 * The class types allow `new` only; this one lets the tests call a class on an object that exists
 * already.
 */
type PlainFunction = { (...args: unknown[]): void; prototype: object };
type Named = InstanceType<typeof Point> & { name: string; hello(): string };

/**
 * The three makers below build the same class in the three ways open to hosts, so that one test
 * can hold them to the same behaviour.
 */
function deriveByExtends() {
  return class extends Point {
    name: string;
    constructor(options: { name: string }) {
      super(options as object);
      this.name = options.name;
    }
    hello() {
      return `${this.name} at ${this.asWkt()}`;
    }
  };
}

function deriveFromFunction() {
  function Derived(this: Named, options: { name: string }) {
    // Called without `new`, the published constructor has no `new.target` and fills `this` instead
    // of returning a new object.
    (Point as unknown as PlainFunction).call(this, options);
    this.name = options.name;
  }
  ClassUtil.extend2(Derived, Point);
  // Set after `extend2`, which would otherwise replace it if the base had a member of that name.
  Derived.prototype.hello = function (this: Named) {
    return `${this.name} at ${this.asWkt()}`;
  };
  return Derived;
}

function deriveFromRecord() {
  return ClassUtil.extend(Point, {
    initialize(this: Named, options: { name: string }) {
      // An `initialize` takes the place of the base constructor, so it has to call the base itself
      // to get the fields of a point.
      (Point as unknown as PlainFunction).call(this, options);
      this.name = options.name;
    },
    hello(this: Named) {
      return `${this.name} at ${this.asWkt()}`;
    },
  });
}

test.each([deriveByExtends, deriveFromFunction, deriveFromRecord])('%o', derive => {
  const Derived = derive() as unknown as new (options: object) => Named;
  const derived = new Derived({ name: 'A', x: 1, y: 2 });
  expect(derived.hello()).toBe('A at point(1 2)');
  // The order counts too: the base's fields come first, then `name`. Operations must not show up
  // here, as they belong on the prototype.
  expect(Object.keys(derived)).toEqual([...Object.keys(new Point()), 'name']);
  expect(Object.getPrototypeOf(derived)).toBe(Derived.prototype);

  // The `class` form inherits `extend` from `Point`, while the other two get it from `extend2`.
  // `Again` has no `initialize`, so its options go on to the constructor of `Derived`; they hold
  // no `x`, which therefore stays 0.
  const Again = (Derived as unknown as Class & { extend: typeof extend }).extend({
    again: () => true,
  });
  expect(new Again({ name: 'B' } as never)).toMatchObject({ name: 'B', x: 0 });
});

test('a constructor run on an existing object knows that object, not a stand-in', () => {
  class Watcher extends SdkObject {
    state = 'new';
    /**
     * The arrow function keeps the `this` of construction. If the fields were made on a second
     * object and copied over, it would go on reading that object's state.
     */
    read = () => this.state;
    constructor() {
      super();
      this.init();
    }
    init() {}
  }
  const Derived = ClassUtil.extend(Watcher, {
    // Called by the base constructor after the fields are set, so 'new' becomes 'started'; the
    // override is found because `this` is already the derived object.
    init(this: Watcher) {
      this.state = 'started';
    },
  });
  const derived = new Derived() as Watcher;
  expect(derived.read()).toBe('started');
  derived.state = 'changed';
  expect(derived.read()).toBe('changed');
});

test('every published class can be run on an object of a plain function', () => {
  // The page of this test has nothing to draw on, and heat maps begin with their colours.
  const surface = { createLinearGradient: () => ({ addColorStop() {} }), fillRect() {} };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(surface as never);
  // A set, so that a class held by several namespaces is run once.
  const classes = new Set(Object.values(orvo).flatMap(space => Object.values<unknown>(space)));
  for (const Class of classes) {
    // `publish` gives its classes an `extend`, which tells them from the other values and
    // functions in the namespaces.
    if (typeof Class !== 'function' || !('extend' in Class)) continue;
    const Derived = function (this: object) {
      Reflect.apply(Class, this, [{}]);
    };
    ClassUtil.extend2(Derived, Class as unknown as Class);
    const derived = Reflect.construct(Derived, []);
    const made = Reflect.construct(Class, [{}]);
    // Compares names and order of the fields with those from a plain `new`; the class name is
    // there to tell which one failed.
    expect(Object.keys(derived), Class.name).toEqual(Object.keys(made));
  }
});

test('a published class is the class itself: instances, class members, base', () => {
  const center = new Envelope({ minx: 0, maxx: 2, miny: 0, maxy: 2 }).center();
  expect(center).toBeInstanceOf(Point);
  // Holds for points made inside the SDK as well, because `publish` shares the prototype and
  // points its `constructor` at the published form.
  expect(center.constructor).toBe(Point);
  const { sfs } = orvo;
  // Each class with the base that `uber` must name: the one noted by `mix` if there is one,
  // otherwise the parent class.
  const bases = [
    [Point, sfs.Transform],
    [Envelope, sfs.Geometry],
    [Path, sfs.PointCollection],
    [sfs.Polygon, sfs.Surface],
    [sfs.PolyHedron, sfs.Polygon],
    [sfs.MultiPolygon, sfs.MultiSurface],
    [sfs.ExtrudedLine, sfs.Polyline],
  ];
  for (const [Class, Base] of bases) {
    expect(Reflect.get(Class!.prototype, 'uber'), Class!.name).toBe(Base!.prototype);
  }

  // The published class forwards the assignment to the class behind it, where the SDK reads it.
  // The centre's x is 1, so 1.05 is off by 0.05: within 0.1, but not within 1e-12.
  orvo.geom.Geometry.tolerate = 0.1;
  expect(center.equals(new Point({ x: 1.05, y: 1 }))).toBe(true);
  orvo.geom.Geometry.tolerate = 1e-12;
  expect(center.equals(new Point({ x: 1.05, y: 1 }))).toBe(false);
});

test('errors keep their nature', () => {
  const error = new orvo.core.RuntimeError('No map');
  expect(error).toBeInstanceOf(Error);
  expect(error).toBeInstanceOf(RuntimeError);
  // Inheriting from `Error` is not enough for this check: the platform must make the object, so
  // `publish` constructs it with the subclass as `new.target`.
  expect(types.isNativeError(new (class extends orvo.core.RuntimeError {})())).toBe(true);
  expect(String(error)).toMatch(/^RuntimeError: No map\n.*No map\n +at /);
});
