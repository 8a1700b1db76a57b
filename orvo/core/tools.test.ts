/*
 * Pins down four tools of the core: a map keyed by identity, Base64 encoding of bytes, unique
 * identifiers and accessors defined on a prototype. Each test builds what it needs itself, so the
 * tests share no state and can run in any order.
 */
import { expect, test } from 'vitest';
import { Base64Encode, DefineProperties, Guid, HashMap } from '.';

test('a hash map finds keys by identity and keeps their order', () => {
  const map = new HashMap();
  const [one, two] = [{}, {}];
  // A null key is dropped without an error: the count below stays 3.
  map.put(null, 'never');
  map.put(one, 1);
  map.put(two, 2);
  map.put('1', 'text');
  map.put(1, 'number');
  // A known key gets its new value in place, so `one` still comes first.
  map.put(one, 'new');
  expect(map.getEntrys().map(entry => entry.value)).toEqual(['new', 2, 'text', 'number']);
  map.remove(two);
  map.remove('absent');
  expect([map.getCount(), map.get(two), map.get(1), map.contains(one), map.contains(null)]).toEqual(
    [3, null, 'number', true, false],
  );
  // The list is live: taken before `clear`, it still shows the entry put afterwards.
  const entries = map.getEntrys();
  map.clear();
  map.put(one, 1);
  expect(entries).toEqual([{ key: one, value: 1 }]);
});

// The test vectors of RFC 4648, and bytes beyond ASCII.
test.each([
  ['', ''],
  ['f', 'Zg=='],
  ['fo', 'Zm8='],
  ['foo', 'Zm9v'],
  ['foob', 'Zm9vYg=='],
  ['fooba', 'Zm9vYmE='],
  ['foobar', 'Zm9vYmFy'],
  ['\xfb\xff\xfe', '+//+'],
])('encodes %o', (text, encoded) => {
  expect(Base64Encode.decode(Uint8Array.from(text, char => char.charCodeAt(0)))).toBe(encoded);
});

test('identifiers differ and can name files', () => {
  const ids = Array.from({ length: 1000 }, () => Guid.newGuid());
  expect(new Set(ids).size).toBe(1000);
  expect(ids.every(id => /^[\w-]+$/.test(id))).toBe(true);
});

test('computed properties run on the instance', () => {
  class Layer {
    _visible = true;
    /**
     * `declare` emits no field; a real one would be an own property and hide the accessor on the
     * prototype.
     */
    declare visible: boolean;
    declare readonly shown: string;
  }
  DefineProperties(Layer.prototype, {
    visible: {
      get() {
        return this._visible;
      },
      set(value: boolean) {
        this._visible = value;
      },
    },
    shown: {
      get() {
        return this._visible ? 'yes' : 'no';
      },
    },
  });
  const layer = new Layer();
  layer.visible = false;
  expect([layer._visible, layer.visible, layer.shown, new Layer().shown]).toEqual([
    false,
    false,
    'no',
    'yes',
  ]);
});
