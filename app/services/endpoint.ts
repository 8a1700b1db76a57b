import type { FieldValue } from 'platform';
import type { webapp_global } from '../common/settings.ts';

/** One call of a service: where it goes, what it takes and what it gives. */
export interface Endpoint<Fields, Data> {
  method: 'GET' | 'POST';
  base: keyof typeof webapp_global;
  path: string;
  /** Seconds. */
  timeout?: number;
  /** It hands something in: the installer reads how that ended, be it on another page. */
  changes?: boolean;
  /** How the service refuses what it has taken before. */
  repeated?: string;
  /** Carries the types only. */
  types?: (fields: Fields) => Data;
}

export interface Page<Row> {
  records?: Row[];
  total?: number;
}

/** A page as the hardware service gives it. */
export interface Rows<Row> {
  rows?: Row[];
}

export type None = Record<string, never>;

/** Fields whose set depends on the form that sends them. */
export type Body = Record<string, FieldValue>;

export const post = <Fields, Data>(
  base: keyof typeof webapp_global,
  path: string,
  more: Partial<Endpoint<Fields, Data>> = {},
): Endpoint<Fields, Data> => ({ method: 'POST', base, path, ...more });

/** A call by which a form hands in what was entered. */
export const change = <Fields, Data>(
  base: keyof typeof webapp_global,
  path: string,
  more: Pick<Endpoint<Fields, Data>, 'repeated'> = {},
): Endpoint<Fields, Data> => post(base, path, { changes: true, ...more });

export const get = <Fields, Data>(
  base: keyof typeof webapp_global,
  path: string,
): Endpoint<Fields, Data> => ({ method: 'GET', base, path });
