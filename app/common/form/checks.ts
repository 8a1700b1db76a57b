import { fail } from '../feedback.ts';

/** Something that a form can miss; `say` is for a message that shows in another way than the others. */
export type Check = [missing: boolean, message: string, say?: (message: string) => unknown];

/** Says the first thing that is missing. Gives whether nothing is. */
export function complete(checks: Check[], say: (message: string) => unknown = fail) {
  const first = checks.find(([missing]) => missing);
  if (first) (first[2] ?? say)(first[1]);
  return !first;
}

/** The fields that hold something; a request leaves the others out. */
export const filled = <Fields extends Record<string, unknown>>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value || value === 0)) as never;
