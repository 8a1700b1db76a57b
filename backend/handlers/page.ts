/** The rows that a paged request asks for; services differ in how they spell the page's number. */
export function pageOf<Row>(
  rows: Row[],
  { pageNo, pageNO, pageSize }: { pageNo?: string; pageNO?: string; pageSize: string },
) {
  const size = Number(pageSize);
  const start = (Number(pageNo ?? pageNO) - 1) * size;
  return { records: rows.slice(start, start + size), total: rows.length };
}
