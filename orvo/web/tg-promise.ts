import { SdkObject } from '../core/sdk-object';

/** Hands what becomes of a promise to the callbacks that are set when it settles. */
export class TgPromise extends SdkObject {
  constructor(promise: PromiseLike<unknown>) {
    super();
    Promise.resolve(promise).then(
      answer => this.$done(answer),
      failure => this.$error(failure),
    );
  }

  $done(_answer: unknown) {}

  $error(_failure: unknown) {}

  success(callback: (answer: unknown) => void): this {
    this.$done = callback;
    return this;
  }

  error(callback: (failure: unknown) => void): this {
    this.$error = callback;
    return this;
  }
}
