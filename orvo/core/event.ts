import { SdkObject } from './sdk-object';

type Listener = (...args: never[]) => unknown;

/** A list of listeners, each with the object that it runs on. */
export class Event extends SdkObject {
  _listeners: (Listener | null)[] = [];
  _scopes: unknown[] = [];
  _toRemove: number[] = [];
  // True until the first raise has ended: removals before it keep their places until then.
  _insideRaiseEvent = true;

  get numberOfListeners(): number {
    return this._listeners.length - this._toRemove.length;
  }

  /** @returns removes this listener again */
  addEventListener(listener: Listener, scope?: unknown): () => boolean {
    this._listeners.push(listener);
    this._scopes.push(scope);
    return () => this.removeEventListener(listener, scope);
  }

  /** @returns whether there was such a listener with that scope */
  removeEventListener(listener: Listener, scope?: unknown): boolean {
    const index = this._listeners.findIndex(
      (held, place) => held === listener && this._scopes[place] === scope,
    );
    if (index < 0) return false;
    if (this._insideRaiseEvent) {
      this._toRemove.push(index);
      this._listeners[index] = null;
      this._scopes[index] = null;
    } else {
      this.removePlace(index);
    }
    return true;
  }

  raiseEvent(...args: unknown[]) {
    this._insideRaiseEvent = true;
    const count = this._listeners.length;
    for (let place = 0; place < count; place++) {
      const listener = this._listeners[place];
      if (listener) Reflect.apply(listener, this._scopes[place], args);
    }
    for (const place of this._toRemove.sort((a, b) => b - a)) this.removePlace(place);
    this._toRemove = [];
    this._insideRaiseEvent = false;
  }

  private removePlace(index: number) {
    this._listeners.splice(index, 1);
    this._scopes.splice(index, 1);
  }
}
