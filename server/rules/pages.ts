/** The page parameters of a call, as texts or numbers. */
type Asked = { pageNo?: unknown; pageSize?: unknown };

/** One page of rows; page numbers begin with 1, and `size` is the default. */
export function pageOf<Row>(rows: Row[], { pageNo, pageSize }: Asked, size = 20): Row[] {
  const count = Number(pageSize) || size;
  const from = ((Number(pageNo) || 1) - 1) * count;
  return rows.slice(from, from + count);
}
