/*
 * Checks how tagged answers become SDK objects again, and how classes get into the table that this
 * relies on. One reader serves all tests, since it keeps no state between calls. The class table
 * is shared by the whole SDK, so the classes registered in the last test stay in it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import orvo from '..';

const { Deserializer, ClassTable, ClassUtil } = orvo.core;
const { Point } = orvo.geom;
const reader = new Deserializer();
const tag = new Point().$type;

afterEach(() => vi.restoreAllMocks());

test.each([[null], [undefined], [''], [0]])('nothing gives nothing back: %o', nothing => {
  expect(reader.createJsInstance(nothing)).toBe(nothing);
});

// The class name is what stands before the comma, without spaces; a tag with no comma is a name
// already.
test.each([tag, ' Point ,x', 'Point'])('finds the class of the tag "%s"', $type => {
  const point = reader.createJsInstance({ $type, x: 3, y: 4, extra: true });
  expect(point).toBeInstanceOf(Point);
  expect(point).toEqual({ ...new Point({ x: 3, y: 4 }), extra: true });
});

test('rebuilds what is nested, and hands over untagged records as they are', () => {
  const plain = { inner: { $type: tag } };
  const answer = {
    $type: tag,
    list: [{ $type: tag, x: 1 }, { $type: 'Nobody,x' }, [{ $type: tag, x: 2 }]],
    plain,
    nobody: { $type: 'Nobody,x' },
    z: null,
  };
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const result = reader.create(answer) as typeof answer;
  // The very same object, so the tagged record inside `plain` is not rebuilt either.
  expect(result.plain).toBe(plain);
  expect(result.z).toBeNull();
  expect(result).not.toHaveProperty('nobody');
  expect(result.list).toHaveLength(3);
  // An unknown member leaves a hole, so that those after it keep their index. At the end of a
  // list, as further down, it leaves the list shorter instead.
  expect(1 in result.list).toBe(false);
  expect(result.list[0]).toBeInstanceOf(Point);
  expect((result.list[2] as unknown[])[0]).toBeInstanceOf(Point);
  expect(log.mock.calls).toEqual([
    ['msgType is not exist: Nobody'],
    ['msgType is not exist: Nobody'],
  ]);

  const list = reader.createJsInstance([{ $type: tag }, { $type: 'Nobody' }]);
  expect(list).toHaveLength(1);
});

test('an answer never takes the class from an instance', () => {
  // `JSON.parse` makes `__proto__` an ordinary own member; assigning it to the point would replace
  // its prototype.
  const point = reader.create(`{"$type":"${tag}","__proto__":{"x":1}}`);
  expect(point).toBeInstanceOf(Point);
});

test('dates arrive in milliseconds of UTC', () => {
  const read = (x: string) =>
    (reader.create(JSON.stringify({ $type: tag, x })) as { x: unknown }).x;
  // 86,400,000 ms are one day after the start of 1970. The offset is not applied, and a text with
  // any other offset stays a text.
  expect(read('/Date(86400000-0800)/')).toEqual(new Date('1970-01-02T00:00Z'));
  expect(read('/Date(-86400000-0800)/')).toEqual(new Date('1969-12-31T00:00Z'));
  expect(read('/Date(86400000+0800)/')).toBe('/Date(86400000+0800)/');
});

// `toString` must not be found through inheritance, and the last text is not valid JSON.
test.each([{}, { $type: 'Nobody' }, { $type: 'toString' }, '{"x"'])('refuses %o', answer => {
  expect(() => reader.createJsInstance(answer)).toThrow();
});

test('the last class registered under a name stays; probing leaves no trace', () => {
  class First {
    $type = 'Mine,x';
    id = ClassUtil.newId();
  }
  class Last extends First {}
  // Probing passes an empty record, so reading `needed.x` throws and the class is left out;
  // otherwise it would replace `Last`.
  class Fails extends First {
    constructor(options: { needed: { x: number } }) {
      super();
      this.id = options.needed.x;
    }
  }
  const Untagged = function Untagged() {};
  // On the prototype and not on the instance, so probing finds no tag of its own.
  Untagged.prototype.$type = 'Untagged,x';
  const before = ClassUtil.newId();
  ClassTable.addClassCollection([{ First }, { codes: { a: 1 }, Last, Fails, Untagged }]);
  // Each probe of the three classes draws an identifier, and each time the counter is set back.
  expect(ClassUtil.newId()).toBe(before + 1);
  expect(reader.create({ $type: 'Mine' })).toBeInstanceOf(Last);
  expect(['Mine', 'Untagged', 'toString', 'addClass'].map(name => reader.exist(name))).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
