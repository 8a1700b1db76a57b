import type { Geometry } from '../geometry/geometry';
import { Field } from './field';
import { Fields, isFields } from './fields';
import { Value } from './value';

/** Features and models are rows: a value for each field, at the field's position. */
export type Row = {
  fields?: Fields | null;
  values?: Value[];
};

function holding(content: unknown): Value {
  const value = new Value();
  value.setValue(content);
  return value;
}

/** Gives a new row the named members of its options; the fields alone give it empty values. */
export function fillRow<R extends Row>(
  row: R,
  options: Fields | Partial<R> | undefined,
  ...members: (keyof R)[]
) {
  if (isFields(options)) {
    row.fields = options;
    row.values = options.fields.map(() => new Value());
  } else if (options) {
    for (const member of members) row[member] = options[member] as R[keyof R];
  }
}

/** Rows of a kind that nobody knows arrive as gaps. The list stays the one that others hold. */
export function dropGaps(rows: unknown[]) {
  let kept = 0;
  for (const row of rows) if (row) rows[kept++] = row;
  rows.length = kept;
}

export const copyValues = ({ values }: Row) =>
  values?.map(value => holding(copyContent(value.getValue())));

/** Features from the map engine hold its geometry; if copies shared it, one would move with the other. */
export const copyContent = (content: unknown) =>
  isEngineGeometry(content) ? content.clone() : content;

function isEngineGeometry(content: unknown): content is { clone(): unknown } {
  const { clone, getExtent } = (content ?? {}) as { clone?: unknown; getExtent?: unknown };
  return typeof clone === 'function' && typeof getExtent === 'function';
}

/** The holder of the value of the field that has the name. */
export function findValue({ fields, values }: Row, name: string): Value | null {
  return values?.[fields?.findIndex(name) ?? -1] ?? null;
}

/**
 * What a feature holds under a name. Features of the older build, and those that hosts make, may
 * answer the holder.
 */
export function valueUnder(feature: { getValue(name: string): unknown }, name: string): unknown {
  const value = feature.getValue(name);
  return value instanceof Value ? value.getValue() : value;
}

interface Shaped {
  geometry?: Geometry | null;
  getGeometry?(): Geometry | null | undefined;
}

/** Simple features hold their geometry; those of feature services answer it. */
export function geometryOf(feature?: object | null): Geometry | null | undefined {
  const shaped = feature as Shaped | null | undefined;
  return shaped?.geometry ?? shaped?.getGeometry?.();
}

/** Makes a field and a value of each member of a record. */
export function rowOf(record: object) {
  const fields = new Fields();
  fields.fields = Object.keys(record).map(name => new Field({ name }));
  return { fields, values: Object.values(record).map(holding) };
}
