/*
 * A base with stubs: reading gives undefined and writing does nothing until a subclass overrides
 * them.
 */
import { SdkObject } from '../core/sdk-object';

/** Reads tables of places. */
export class ICsvFormat extends SdkObject {
  constructor(_options?: object) {
    super();
  }

  fromCsv(_location: string): unknown {
    return undefined;
  }

  toCsv() {}
}
