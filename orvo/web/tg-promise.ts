import { SdkObject } from '../core/sdk-object';

type Failing = { fail(failed: (failure: unknown) => void): unknown };

/** What pages' own ways to send requests answer. */
interface Request extends Partial<Failing> {
  /** Failures are told to who listens to its answer; where that is nothing, to the request itself. */
  done(answered: (answer: unknown) => void): unknown;
}

/** Hands what becomes of a promise to the callbacks that are set when it settles. */
export class TgPromise extends SdkObject {
  constructor(promise: PromiseLike<unknown> | Request) {
    super();
    settled(promise).then(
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

function settled(sent: PromiseLike<unknown> | Request): Promise<unknown> {
  // A host's own way may also have the answer at once, whatever its fields.
  const isRequest = typeof (sent as Request | null)?.done === 'function' && !('then' in sent);
  if (!isRequest) return Promise.resolve(sent);
  return new Promise((answered, failed) => {
    const next = sent.done(answered) as Partial<Failing> | undefined;
    (typeof next?.fail === 'function' ? next : sent).fail?.(failed);
  });
}
