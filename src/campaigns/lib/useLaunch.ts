import { useState } from 'react';
import { errorModal } from '@/components/overlay/dialogs';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { insist, isAnswer, quietly, refusal } from '@/kernel/request';
import { doOnce, holdsAll } from '@/kernel/sending';
import {
  type ActivityBody,
  createActivity,
  getActivityDetail,
  getActivityList,
  updateActivityState,
} from '../api';
import { termsOf } from './activityForm';
import { ACTIVITY_DROPPED } from './events';
import { canBeEnded, isOver } from './status';

const CREATED = 0;
const IN_REVIEW = 7;
const OPEN = 1;
const ENDED = -1;

type Draft = {
  body: ActivityBody;
  operatorId: Id;
  id?: Id;
  /** Shops may see it. Before that, the list of activities can't end it either. */
  isOpen?: boolean;
  /** It was sent without an answer: the platform may have it. */
  isLost?: boolean;
};

/**
 * Creates an activity and opens it to buyers. The same form, sent again, goes on after the last step that
 * worked; a changed one becomes a new activity, and the former one is ended. The activity from which the form
 * was `copied` is never touched, even if it is equal.
 */
export function useLaunch(copied: Id | undefined) {
  const [launcher] = useState(() => createLauncher(copied));
  return launcher;
}

function createLauncher(copied: Id | undefined) {
  let newest: Draft | undefined;
  let isDropped = false;
  let sending: Promise<unknown> = Promise.resolve();
  let answer: Promise<unknown> = Promise.resolve();

  /** Waits while the supplier is asked whether to throw the form away, and stops if he does. */
  const goOn = async () => {
    await answer;
    if (isDropped) throw refusal();
  };

  async function open(wanted: Draft) {
    const former = newest;
    const isSame = JSON.stringify(former?.body) === JSON.stringify(wanted.body);
    // The former activity may be open, though the supplier has read that it failed.
    if (former && !isSame)
      await end(former).catch((failure) => {
        if (!isAnswer(failure)) throw failure;
        tellThatItStays(former);
      });
    const draft = (isSame && former) || wanted;
    newest = draft;
    // If this search fails, the activity is created twice: that does no harm, as only one is opened.
    if (draft.isLost)
      draft.id ??= await quietly(() => findBegun(draft, copied)).catch(() => undefined);
    await goOn();
    draft.id ??= await doOnce(
      insist(createActivity(draft.body), '提交失败，请重试'),
      async (failure) => {
        draft.isLost ||= !isAnswer(failure);
        return draft.isLost ? findBegun(draft, copied) : undefined;
      },
    );
    await goOn();
    await move(draft, IN_REVIEW, (status) => status === IN_REVIEW || canBeEnded(status));
    await goOn();
    draft.isOpen = true;
    await move(draft, OPEN, canBeEnded);
    await goOn();
  }

  return {
    launch(body: ActivityBody, operatorId: Id) {
      const opened = open({ body, operatorId });
      sending = opened.catch(() => {});
      return opened;
    },
    /** Sends no further step until a question is answered. */
    waitFor(asked: Promise<unknown>) {
      answer = asked;
    },
    /** Sends no further step, and ends the activity if the platform has it already. */
    async drop() {
      isDropped = true;
      await sending;
      if (!newest?.id) return;
      await end(newest).catch(() => newest && tellThatItStays(newest));
      deviceEvents.emit(ACTIVITY_DROPPED);
    },
  };
}

const end = async (draft: Draft) => {
  if (draft.id) await move(draft, ENDED, isOver);
};

const tellThatItStays = ({ body, isOpen }: Draft) =>
  errorModal('活动未能失效', `请在“营销”中查看活动“${body.name}”${isOpen ? '，并使其失效' : ''}`);

/** Gives an activity its next status; `isDone` tells whether a status is already that far. */
const move = (draft: Draft, next: 7 | 1 | -1, isDone: (status: number) => boolean) =>
  doOnce(updateActivityState(draft.id ?? '', next, draft.operatorId), async () =>
    (await findAlike(draft)).some(
      ({ id, flowingStatus }) => String(id) === String(draft.id) && isDone(flowingStatus),
    ),
  );

/** The newest activities of the same name and kind. */
const findAlike = async ({ body }: Draft) =>
  (await getActivityList({ pageNo: 1, name: body.name, toolId: body.toolId })).data;

/** Finds the activity that a call without an answer has created, if it was never opened. */
async function findBegun(draft: Draft, copied: Id | undefined): Promise<Id | undefined> {
  const { body, operatorId } = draft;
  const { name, desc, brandImage, startAt, expiredAt } = body;
  const { deviceSource } = body.extra;
  const about = { name, desc, brandImage, startAt, expiredAt, extra: { deviceSource } };
  for (const { id, shopId, flowingStatus } of await findAlike(draft)) {
    if (String(id) === String(copied)) continue;
    if (flowingStatus !== CREATED && flowingStatus !== IN_REVIEW) continue;
    const stored = await getActivityDetail({ id, operatorId, shopId });
    if (holdsAll(stored, about) && holdsAll(termsOf(stored), termsOf(body))) return id;
  }
  return undefined;
}
