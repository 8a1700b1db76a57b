/*
 * Checks the makers of base classes together: `record` for fields and their defaults,
 * `interfaceOf` for operations that do nothing, and `mix` for several bases. The small classes
 * declared between the tests are shared by them. Some tests also pass classes through `publish`
 * and `ClassUtil.extend`, to see them as hosts do.
 */
import { expect, test } from 'vitest';
import { ClassUtil } from './deriving/class-util';
import { publish } from './deriving/publish';
import { interfaceOf } from './interface-of';
import { mix } from './mix';
import { list, nonEmpty, nullable, optional, record } from './record';

class Marker extends record({ $type: 'Marker', size: 5 }) {}

/**
 * Has one field for each kind of rule. `$type` is given again, after `text`, yet it keeps the
 * place that `Marker` gave it, because assigning to an existing property doesn't move it.
 */
class Label extends record(Marker, {
  text: optional<string>(),
  $type: 'Label',
  offset: nullable(0),
  style: nonEmpty('plain'),
  lines: list<string>,
}) {}

// The rows part the rules: null gives `size` its default but stays in `offset`, and 0 stays in
// both while `style` falls back to `plain`.
test.each([
  [undefined, { size: 5, offset: 0, style: 'plain' }],
  [null, { size: 5, text: null, offset: null, style: 'plain' }],
  [0, { size: 0, text: 0, offset: 0, style: 'plain' }],
  ['', { size: '', text: '', offset: '', style: 'plain' }],
  [7, { size: 7, text: 7, offset: 7, style: 7 }],
])('each field has its own rule for %o', (given, fields) => {
  const options = { size: given, text: given, offset: given, style: given };
  expect(new Label(options as never)).toMatchObject(fields);
});

test('fields travel in their order, the base first, with the tag of the class', () => {
  const text = JSON.stringify(new Label({ text: 'a', size: 1 }));
  const tag = new Label().$type;
  expect(text).toBe(`{"$type":"${tag}","size":1,"text":"a","offset":0,"style":"plain","lines":[]}`);
  expect(tag).toMatch(/^Label,/);
  // `list` runs anew for each record; a shared array would let one record's lines show up in
  // another.
  expect(new Label().lines).not.toBe(new Label().lines);
});

class IPlace extends interfaceOf('find', 'count') {}
class IStreet extends interfaceOf(IPlace, 'walk') {}

class Client extends record({ url: optional<string>(), http: optional<object>() }) {
  count() {
    return 3;
  }
}

test('a class with several bases has the fields of all and the operations of the last', () => {
  class Streets extends mix(IStreet, Client) {}
  const streets = new Streets({ url: 'a' });
  expect(Object.entries(streets)).toEqual([
    ['url', 'a'],
    ['http', undefined],
  ]);
  // `count` comes from both bases, and the later one, `Client`, wins with 3. `find` is inherited
  // through `IStreet` from `IPlace`.
  expect([streets.count(), 'find' in streets, 'walk' in streets]).toEqual([3, true, true]);
});

test("hosts reach the base that a class names as its members' uber", () => {
  class Streets extends mix(IStreet, Client) {}
  const bases = [Label, Marker, IStreet, IPlace, Streets].map(
    Class => Reflect.get(publish(Class, 'Any').prototype, 'uber') as unknown,
  );
  // `Marker` and `IPlace` rest directly on the root, for which no `uber` is expected. `Streets`
  // answers `Client`, the last of its bases.
  expect(bases).toEqual(
    [Marker, undefined, IPlace, undefined, Client].map(Base => Base?.prototype),
  );
});

test('accessors stand over the fields of a base, also for classes that hosts derive', () => {
  class Layer extends record({ visible: true }) {}
  class Drawn extends Layer {
    _visible?: boolean;
    seen = 0;
    override get visible() {
      return this._visible!;
    }
    override set visible(visible) {
      this._visible = visible;
    }
  }
  const Derived = ClassUtil.extend(publish(Drawn, 'Drawn'), {});
  for (const Class of [Drawn, Derived as typeof Drawn]) {
    const drawn = new Class({ visible: false });
    // The record's constructor assigns `visible`, so the setter runs and no own property covers
    // the accessor. `seen` follows because a subclass sets its fields after the base's constructor
    // has returned.
    expect(Object.entries(drawn)).toEqual([
      ['_visible', false],
      ['seen', 0],
    ]);
    drawn.visible = true;
    expect([drawn._visible, drawn.visible]).toEqual([true, true]);
  }
});
