import { type RefObject, useRef } from 'react';
import type { Id } from '@/kernel/id';
import { insist } from '@/kernel/request';
import { doOnce, holdsAll } from '@/kernel/sending';
import {
  type ActivityBody,
  createActivity,
  getActivityDetail,
  getActivityList,
  updateActivityState,
} from '../api';
import { termsOf } from './activityForm';
import { canBeEnded } from './status';

const CREATED = 0;
const IN_REVIEW = 7;
const OPEN = 1;
const ENDED = -1;

type Draft = { body: ActivityBody; operatorId: Id; id?: Id };

/**
 * Creates an activity and opens it to buyers. Sent again, the same form goes on from where it has
 * come to; a changed one becomes a new activity, which takes the place of the first.
 */
export function useLaunch() {
  const newest = useRef<Draft>(undefined);
  return (body: ActivityBody, operatorId: Id) => launch(newest, { body, operatorId });
}

async function launch(newest: RefObject<Draft | undefined>, wanted: Draft) {
  const former = newest.current;
  const isSame = JSON.stringify(former?.body) === JSON.stringify(wanted.body);
  // It may be open though its maker has read that it failed.
  if (former?.id && !isSame) await move(former, ENDED, (status) => !canBeEnded(status));
  const draft = (isSame && former) || wanted;
  newest.current = draft;
  // An earlier try may have come late, or its page may have been left.
  draft.id ??=
    (await findBegun(draft)) ??
    (await doOnce(insist(createActivity(draft.body), '提交失败，请重试'), () => findBegun(draft)));
  await move(draft, IN_REVIEW, (status) => status === IN_REVIEW || canBeEnded(status));
  await move(draft, OPEN, canBeEnded);
}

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
async function findBegun(draft: Draft): Promise<Id | undefined> {
  const { body, operatorId } = draft;
  const { name, desc, brandImage, startAt, expiredAt } = body;
  const { deviceSource } = body.extra;
  const about = { name, desc, brandImage, startAt, expiredAt, extra: { deviceSource } };
  for (const { id, shopId, flowingStatus } of await findAlike(draft)) {
    if (flowingStatus !== CREATED && flowingStatus !== IN_REVIEW) continue;
    const stored = await getActivityDetail({ id, operatorId, shopId });
    if (holdsAll(stored, about) && holdsAll(termsOf(stored), termsOf(body))) return id;
  }
  return undefined;
}
