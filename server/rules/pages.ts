/** What a call says of the page that it wants, as texts or numbers. */
type Asked = { pageNo?: unknown; pageSize?: unknown };

/** One page of some rows, counted from 1; `size` where the call names none. */
export function pageOf<Row>(rows: Row[], { pageNo, pageSize }: Asked, size = 20): Row[] {
  const count = Number(pageSize) || size;
  const from = ((Number(pageNo) || 1) - 1) * count;
  return rows.slice(from, from + count);
}
