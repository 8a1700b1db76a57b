import { SdkObject } from './sdk-object';

type Entry = { key: unknown; value: unknown };

/** A short list of entries in the order of their first insertion, found by the very key. */
export class HashMap extends SdkObject {
  private entries: Entry[] = [];

  put(key: unknown, value: unknown) {
    if (key === undefined || key === null) return;
    const entry = this.entries[this._getIndex(key)];
    if (entry) entry.value = value;
    else this.entries.push({ key, value });
  }

  get(key: unknown): unknown {
    return this.entries[this._getIndex(key)]?.value ?? null;
  }

  remove(key: unknown) {
    const index = this._getIndex(key);
    if (index >= 0) this.entries.splice(index, 1);
  }

  clear() {
    this.entries.length = 0;
  }

  contains(key: unknown): boolean {
    return this._getIndex(key) >= 0;
  }

  getCount(): number {
    return this.entries.length;
  }

  /** The list itself: later changes show in it. */
  getEntrys(): Entry[] {
    return this.entries;
  }

  _getIndex(key: unknown): number {
    if (key === undefined || key === null) return -1;
    return this.entries.findIndex(entry => entry?.key === key); // Hosts may empty places of the list.
  }
}
