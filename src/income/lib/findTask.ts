import type { ParamsRead } from '@/kernel/param';
import type { SalesmanTask } from '../api';
import type { taskFields } from '../params';

export type OpenedTask = ParamsRead<typeof taskFields>;

/** The task with which a page was opened. A link only brings its id, so the rest is looked up in the list. */
export const findTask = async (
  opened: OpenedTask,
  list: () => Promise<SalesmanTask[] | null>,
): Promise<OpenedTask | undefined> =>
  opened.taskName ? opened : (await list())?.find(({ id }) => Number(id) === opened.id);
