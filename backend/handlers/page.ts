export interface AskedPage {
  pageNo?: string;
  pageNO?: string;
  pageNum?: string;
  pageSize: string;
}

/** The rows that a paged request asks for; services differ in how they spell the page's number. */
export function pageOf<Row>(rows: Row[], { pageNo, pageNO, pageNum, pageSize }: AskedPage) {
  const size = Number(pageSize);
  const start = (Number(pageNo ?? pageNO ?? pageNum) - 1) * size;
  return { records: rows.slice(start, start + size), total: rows.length };
}
