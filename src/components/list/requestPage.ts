import { type RequestOptions, request } from '@/kernel/request';

export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;

/** Where there are no rows, the platform may leave them out, or answer nothing at all. */
export function readPage<Answer extends Page<unknown>>(answer: Answer | null | undefined): Answer {
  const rows = answer?.data ?? [];
  if (!Array.isArray(rows) || !(isRecord(answer) || answer == null)) throw new Error('响应异常');
  return { ...answer, data: rows } as Answer;
}

/** Calls a path that answers with a page of rows, and maybe more beside them. */
export const requestPage = async <Row, More = unknown>(path: string, options?: RequestOptions) =>
  readPage(await request<(Page<Row> & More) | null>(path, options));

/** Calls a path that answers with a list: where the platform answers nothing, it is empty. */
export const requestList = async <Row>(path: string, options?: RequestOptions) =>
  (await request<Row[] | null>(path, options)) ?? [];

/** What a paged call answers: one page of rows and the number of rows in all pages together. */
export interface Page<Row> {
  data: Row[];
  total?: number;
}
