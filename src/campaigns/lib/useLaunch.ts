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
  /** Shops may see it: until then it can't be ended in the list either. */
  isOpen?: boolean;
  /** It was sent without an answer, and may have come. */
  isLost?: boolean;
};

/**
 * Creates an activity and opens it to buyers. Sent again, the same form goes on from where it has
 * come to; a changed one becomes a new activity, which takes the place of the first. That from which it was
 * `copied` stays as it is, though it may hold the same.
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

  /** Its maker may be asked whether he throws the form away, or have done so since the last step. */
  const goOn = async () => {
    await answer;
    if (isDropped) throw refusal();
  };

  async function open(wanted: Draft) {
    const former = newest;
    const isSame = JSON.stringify(former?.body) === JSON.stringify(wanted.body);
    // It may be open though its maker has read that it failed.
    if (former && !isSame)
      await end(former).catch((failure) => {
        if (!isAnswer(failure)) throw failure;
        tellThatItStays(former);
      });
    const draft = (isSame && former) || wanted;
    newest = draft;
    // One that is begun twice goes live once: nobody has to wait until he can look.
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
    /** Sends no further step, and ends what has come to the platform all the same. */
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

/** Gives an activity its next status; `isDone` tells by which ones it has come that far already. */
const move = (draft: Draft, next: 7 | 1 | -1, isDone: (status: number) => boolean) =>
  doOnce(updateActivityState(draft.id ?? '', next, draft.operatorId), async () =>
    (await findAlike(draft)).some(
      ({ id, flowingStatus }) => String(id) === String(draft.id) && isDone(flowingStatus),
    ),
  );

/** The newest activities of the same name and kind. */
const findAlike = async ({ body }: Draft) =>
  (await getActivityList({ pageNo: 1, name: body.name, toolId: body.toolId })).data;

/** The activity that has come to the platform and was never opened. */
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
