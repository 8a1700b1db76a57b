/** What a list shows: nothing while its first rows are coming, and a way to ask again when they got lost. */
export type Rows<Row> = readonly Row[] | (() => unknown) | undefined;

/**
 * What a list shows once its question failed: its rows. That there were none was the answer to an earlier
 * question, and says nothing about this one.
 */
export const keptRows = <Row>(rows: Rows<Row>, again: () => unknown): Rows<Row> =>
  Array.isArray(rows) && rows.length ? rows : () => again();

/** The rows that have come. */
export const rowsIn = <Row>(rows: Rows<Row>) => (typeof rows === 'function' ? undefined : rows);
