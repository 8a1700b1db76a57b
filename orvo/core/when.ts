export type Deferred<T> = {
  promise: Promise<T>;
  resolve(value: T | PromiseLike<T>): void;
  reject(reason?: unknown): void;
};

/** Promises that are settled from outside, and waiting for several at once. */
export const When = {
  defer<T = unknown>(): Deferred<T> {
    const deferred = {} as Deferred<T>;
    deferred.promise = new Promise((resolve, reject) =>
      Object.assign(deferred, { resolve, reject }),
    );
    return deferred;
  },

  all<T, R = T[]>(promises: Iterable<T | PromiseLike<T>>, handler?: (values: Awaited<T>[]) => R) {
    return Promise.all(promises).then(handler);
  },
};
