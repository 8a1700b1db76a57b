import type { Ref } from 'vue';
import { onEvent } from '../../contracts/index.ts';

/** What a list shows: nothing while its first rows are coming, and a way to ask again when they got lost. */
export type Rows<Row> = readonly Row[] | (() => unknown) | undefined;

/** Rows of a list from which installers create, when one may have been added since they came. */
const outdated = new WeakSet<object>();

/**
 * What a list shows once its question failed: its rows, unless they are outdated. That there were none was
 * the answer to an earlier question, and says nothing about this one.
 */
export const keptRows = <Row>(rows: Rows<Row>, again: () => unknown): Rows<Row> =>
  Array.isArray(rows) && rows.length && !outdated.has(rows) ? rows : () => again();

/**
 * For lists from which installers create: asks again once a new row may have been taken. Without an answer
 * the rows go, since who misses the new one there would create it twice.
 */
export const onCreation = (rows: Ref<Rows<unknown>>, again: () => unknown) =>
  onEvent('taken', () => {
    if (rows.value) outdated.add(rows.value);
    again();
  });

/** The rows that have come. */
export const rowsIn = <Row>(rows: Rows<Row>) => (typeof rows === 'function' ? undefined : rows);
