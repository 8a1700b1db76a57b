/**
 * What a list shows once its question failed: its rows. That there were none was the answer to an earlier
 * question, and says nothing about this one.
 */
export const keptRows = <Row>(rows: Row[] | undefined) => (rows?.length ? rows : undefined);
