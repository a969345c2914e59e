import { id, needed, oneOf } from '@/kernel/param';
import { TAB_ITEMS } from './constants';

export const displaytasksParams = {
  MyTaskList: { status: oneOf(...TAB_ITEMS.map(({ key }) => key)) },
  /** `id` is that of the shop's part in the task, there once it was received. */
  MyTaskDetails: { id, taskId: id },
  PunchingCardRecord: { id: needed(id) },
  PicturePunchIn: { id: needed(id) },
};

type DisplaytasksParams = typeof displaytasksParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DisplaytasksParams {}
}
