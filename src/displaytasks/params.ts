import { id, needed, oneOf } from '@/kernel/param';
import { TAB_ITEMS } from './constants';

export const displaytasksParams = {
  MyTaskList: { status: oneOf(...TAB_ITEMS.map(({ key }) => key)) },
  /** `id` is the `userTaskId`, which a task has once the shop has received it. */
  MyTaskDetails: { id, taskId: id },
  PunchingCardRecord: { id: needed(id) },
  PicturePunchIn: { id: needed(id) },
};

type DisplaytasksParams = typeof displaytasksParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DisplaytasksParams {}
}
