import type { ParamsRead } from '@/kernel/param';
import type { SalesmanTask } from '../api';
import type { taskFields } from '../params';

export type OpenedTask = ParamsRead<typeof taskFields>;

/** A task as a list has opened it. A link names its number alone, and the same list tells the rest. */
export const findTask = async (
  opened: OpenedTask,
  list: () => Promise<SalesmanTask[] | null>,
): Promise<OpenedTask | undefined> =>
  opened.taskName ? opened : (await list())?.find(({ id }) => Number(id) === opened.id);
