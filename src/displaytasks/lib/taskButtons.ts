/*
 * Decides which buttons a task offers, and in what order, from its status, card type and goods.
 * buttonsOf takes the list of the status, filters it and then rewords 去打卡 if the check-in is done.
 * It only returns data: TaskItem and BottomOperationBar draw the result and pass the presses on.
 */
import type { DisplayTask } from '../api';
import { CARD_CLOSED, CARD_DONE } from '../constants';
import { TAB_KEYS, type TaskStatus } from '../taskStatus';

export type ActionKey =
  | 'ADD_TO_CART'
  | 'RECEIVE_TASK'
  | 'CANCEL_TASK'
  | 'CONTACT_SUPPORT'
  | 'CHECK_IN_RECORD'
  | 'GO_CHECK_IN'
  | 'VIEW_REASON'
  | 'VIEW_COUPON'
  | 'AUDITING';

export type TaskButton = {
  label: string;
  action: ActionKey;
  isMain?: boolean;
  /** It only shows a state, and can't be pressed. */
  isOff?: boolean;
};

/**
 * These three objects are shared by several statuses, so they mustn't be modified; buttonsOf puts
 * a new object in place of a button it changes.
 */
const support: TaskButton = { label: '联系客服', action: 'CONTACT_SUPPORT' };
const record: TaskButton = { label: '打卡记录', action: 'CHECK_IN_RECORD' };
const reason: TaskButton = { label: '查看原因', action: 'VIEW_REASON' };

/**
 * The order in a list is the order on screen. For PROCESSING, a cardType of 3 removes 去打卡 and
 * leaves three buttons, while 2 turns it into 已打卡, switched off and no longer main.
 */
const statusButtonConfig: Record<TaskStatus, readonly TaskButton[]> = {
  [TAB_KEYS.RECEIVE]: [
    { label: '一键加购物车', action: 'ADD_TO_CART' },
    { label: '领取任务', action: 'RECEIVE_TASK', isMain: true },
  ],
  [TAB_KEYS.PROCESSING]: [
    { label: '取消任务', action: 'CANCEL_TASK' },
    support,
    record,
    { label: '去打卡', action: 'GO_CHECK_IN', isMain: true },
  ],
  [TAB_KEYS.AUDITING]: [{ label: '待审核', action: 'AUDITING', isOff: true }, support, record],
  [TAB_KEYS.PASS]: [support, record, { label: '查看优惠券', action: 'VIEW_COUPON', isMain: true }],
  [TAB_KEYS.REJECT]: [support, record, reason],
  [TAB_KEYS.CANCELED]: [support, record, reason],
};

/** The buttons of a task, without those that the card or page draws in another place. */
export const buttonsOf = (
  { taskStatus, cardType, skuList }: Pick<DisplayTask, 'taskStatus' | 'cardType' | 'skuList'>,
  drawnElsewhere: readonly ActionKey[],
): TaskButton[] =>
  (statusButtonConfig[taskStatus] ?? [])
    .filter(
      ({ action }) =>
        !drawnElsewhere.includes(action) &&
        !(action === 'GO_CHECK_IN' && cardType === CARD_CLOSED) &&
        !(action === 'ADD_TO_CART' && !skuList?.length),
    )
    .map((button) =>
      button.action === 'GO_CHECK_IN' && cardType === CARD_DONE
        ? { label: '已打卡', action: button.action, isOff: true }
        : button,
    );
