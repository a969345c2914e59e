import { formatDate } from '@/kernel/format';
import type { SalesmanTask } from '../api';

/** "2026-12-01 ~ 2026-12-31" */
export const periodText = (
  { beginDate, endDate }: Pick<SalesmanTask, 'beginDate' | 'endDate'>,
  between = ' ~ ',
) => [beginDate, endDate].map((date) => formatDate(date, 'day')).join(between);
