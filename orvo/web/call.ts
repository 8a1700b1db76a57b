import type { Path, Query } from './address';

/** One request to a service, and how its answer is read. */
export type Call<Answer = unknown> = {
  verb: 'get' | 'post' | 'put' | 'delete';
  path: Path;
  query?: Query;
  /** sent as JSON; a form is sent as it is */
  body?: unknown;
  read?: Read<Answer>;
  /** what a callback gets after the answer */
  besides?: unknown[];
};

/** Takes the answer once it is rebuilt. Calls without it give the answer as it was sent. */
export type Read<Answer> = (rebuilt: never) => Answer;

/** What clients offer: for each operation, the call that its arguments make. */
export type Calls = { [operation: string]: (...args: never[]) => Call };

export const get = <Answer>(path: Path, query?: Query, read?: Read<Answer>): Call<Answer> => ({
  verb: 'get',
  path,
  query,
  read,
});

export const post = <Answer>(
  path: Path,
  query?: Query,
  body?: unknown,
  read?: Read<Answer>,
): Call<Answer> => ({ verb: 'post', path, query, body, read });

export const put = (path: Path, query: Query, body: unknown): Call => ({
  verb: 'put',
  path,
  query,
  body,
});

export const remove = (path: Path, query: Query, body?: unknown): Call => ({
  verb: 'delete',
  path,
  query,
  body,
});

/** For answers that are complete once they are rebuilt: `get('list', {}, rebuilt<Road[]>)`. */
export const rebuilt = <Answer>(answer: Answer): Answer => answer;

/** A set whose members share one field list. */
export type Shared = { reset(): void };

/** Hands the field list, which travels once for all members of a set, to each of them. */
export function withFields<Set extends Shared>(set: Set): Set {
  set.reset();
  return set;
}

/** The same for answers that may be empty. */
export const withAnyFields = <Set extends Shared>(set?: Set) => set && withFields(set);
