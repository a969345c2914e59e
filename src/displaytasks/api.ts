import type { Page } from '@/components/list/requestPage';
import type { AddCartLine } from '@/domain/goods/types';
import type { AuthUser } from '@/domain/session/user';
import { quietly, request } from '@/kernel/request';
import { store } from '@/kernel/store';
import type { TaskStatus } from './taskStatus';

/** Goods that a shop has to display. */
export type DisplayGoods = Required<
  Pick<AddCartLine, 'itemId' | 'operatorId' | 'price' | 'shopId' | 'skuId'>
> & { minQuantity: number; image: string; name: string };

type Moment = number | string;

/** What the rows of the list and a single task have in common. */
type TaskFacts = {
  /** The task as this shop has received it; missing before. */
  userTaskId?: number | null;
  taskId: number;
  taskName: string;
  taskStatus: TaskStatus;
  /** When shops can take it on, and when their check-ins count. */
  applyAtStart: Moment;
  applyAtEnd: Moment;
  cardAtStart: Moment;
  cardAtEnd: Moment;
  totalCard: number;
  perWeekCard: number;
  /** The days of the week, as in "一、三、五". */
  weekCardDays: string;
  finishCard?: number | null;
  cardType?: number | null;
  originalStatus?: number | null;
  reason?: string | null;
  skuList?: DisplayGoods[] | null;
};

export type DisplayTask = TaskFacts & {
  /** The reward. */
  activityName: string;
  /** Places left. */
  currUser: number;
};

export type DisplayTaskDetail = TaskFacts & {
  activity?: { name: string } | null;
  joinDate?: Moment | null;
  needCard: number;
  /** Only orders that were signed for after this time count. */
  orderEffectAt: Moment;
  taskDesc: string;
  imageList?: string[] | null;
};

export type TaskStatistics = Partial<
  Record<
    | 'waitReceiveCount'
    | 'underwayCount'
    | 'waitAuditCount'
    | 'passCount'
    | 'rejectedCount'
    | 'cancelCount',
    number
  >
>;

export type CheckIn = { images?: string[]; week: string; checkInTime: Moment };
export type CheckInWeek = {
  beginWeek: Moment;
  endWeek: Moment;
  userCheckInInfoList?: CheckIn[] | null;
};

export type CheckInRecord = {
  status: TaskStatus;
  reason?: string | null;
  originalStatus?: number | null;
  totalCard: number;
  finishCard: number;
  taskInfo: {
    totalCard: number;
    perWeekCard: number;
    frontWeekCardDays: string;
    taskDesc: string;
    imageList?: string[] | null;
  };
  /** The latest one first. */
  perWeekCardRecords?: CheckInWeek[] | null;
};

export type ReceiveAnswer = {
  success?: boolean;
  /** "purchase": the display goods have to be bought first. */
  result?: string | null;
  error?: string | null;
};

const post = <Answer>(path: string, data: object) =>
  request<Answer>(path, { method: 'POST', data });

/** Hands the current shop's id to a call. After a reload the shop has to be loaded first. */
function forShop<Answer>(call: (shop: { userRegionRelationId?: number }) => Promise<Answer>) {
  const known = store.get('authUser');
  if (known?.userRegionRelationId) return call(idOf(known));
  return store.know('authUser').then((user) => quietly(() => call(idOf(user))));
}

const idOf = (user?: AuthUser) => ({
  userRegionRelationId: user?.userRegionRelationId,
});

export const getTaskStatistics = () =>
  forShop((shop) =>
    request<TaskStatistics | null>('/api/promotion/web/displayTask/statistics', { data: shop }),
  );

const PAGE_SIZE = 10;

export const postTaskList = (taskStatus: TaskStatus, pageNo: number) =>
  forShop((shop) =>
    post<Page<DisplayTask>>('/api/promotion/web/displayTask/page', {
      ...shop,
      taskStatus,
      pageSize: PAGE_SIZE,
      pageNo,
    }),
  );

/** `id` is the `userTaskId`, which a task has once the shop has received it. */
export const getDisplayTaskDetail = (data: { id?: number | null; taskId?: number }) =>
  request<DisplayTaskDetail | null>('/api/promotion/web/displayTask/detail', { data });

export const collectingTasks = (taskId: number) =>
  forShop((shop) =>
    post<ReceiveAnswer>('/api/promotion/web/displayTask/receive', { ...shop, taskId }),
  );

export const cancelTask = (userTaskId: number, reason?: string) =>
  post<boolean>('/api/promotion/web/displayUserTask/cancel/batch', { ids: [userTaskId], reason });

export const getCheckInRecord = (userTaskId: number) =>
  request<CheckInRecord | null>('/api/promotion/web/displayUserCard/detail', {
    data: { id: userTaskId },
  });

export const PicPunch = (userTaskId: number, imageUrls: string[]) =>
  post<boolean>('/api/promotion/web/displayUserCard/create', { userTaskId, imageUrls });
