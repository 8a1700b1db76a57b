import { fail } from '../feedback.ts';

/** Says the first thing that is missing. Gives whether nothing is. */
export function complete(...checks: [missing: boolean, message: string][]) {
  const first = checks.find(([missing]) => missing);
  if (first) fail(first[1]);
  return !first;
}

/** The fields that hold something; a request leaves the others out. */
export const filled = <Fields extends Record<string, unknown>>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value || value === 0)) as never;
