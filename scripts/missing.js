// Functions that the oldest browsers lack, up to those that `lib` in tsconfig.base.json promises.

const ofLists = {
  // A missing index or NaN counts as 0. On three items, at(-1) reads place 2, and at(-4) reads
  // place -1, which is undefined.
  at(index) {
    const place = Math.trunc(index) || 0;
    return this[place < 0 ? this.length + place : place];
  },
  findLast(test, self) {
    return this[this.findLastIndex(test, self)];
  },
  // Ends at -1 when nothing passes, so findLast then reads this[-1] and gives undefined.
  findLastIndex(test, self) {
    let index = this.length - 1;
    while (index >= 0 && !test.call(self, this[index], index, this)) index--;
    return index;
  },
  toReversed() {
    return this.slice().reverse();
  },
  toSorted(compare) {
    return this.slice().sort(compare);
  },
  toSpliced(...change) {
    const copy = this.slice();
    copy.splice(...change);
    return copy;
  },
  with(index, value) {
    const copy = this.slice();
    copy[index < 0 ? this.length + index : index] = value;
    return copy;
  },
};

/**
 * Keeps what the browser already has. Additions are not enumerable, so for...in over a list
 * doesn't meet them.
 */
function add(owner, functions) {
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in owner))
      Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

add(Array.prototype, ofLists);
// Typed arrays share this parent prototype, so one call serves them all.
add(Object.getPrototypeOf(Uint8Array.prototype), ofLists);
add(String.prototype, { at: ofLists.at });
add(Object, {
  hasOwn: (owner, name) => Object.getOwnPropertyDescriptor(owner, name) !== undefined,
});
