import { useRef } from 'react';
import type { Id } from '@/domain/area/positionApi';
import { useSendOnce } from '@/kernel/useSendOnce';
import {
  type ActivityBody,
  type ActivityRecord,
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
  const hasLeft =
    (...statuses: number[]) =>
    async () =>
      newest.current !== undefined && !statuses.includes(await statusOf(newest.current));
  const createOnce = useSendOnce(
    async () => newest.current !== undefined && isThere(newest.current),
  );
  const reviewOnce = useSendOnce(hasLeft(CREATED));
  const openOnce = useSendOnce(hasLeft(CREATED, IN_REVIEW));

  return async (body: ActivityBody, operatorId: Id) => {
    const isSame = JSON.stringify(newest.current?.body) === JSON.stringify(body);
    if (!isSame && newest.current) await withdraw(newest.current);
    const draft: Draft = (isSame && newest.current) || { body, operatorId };
    newest.current = draft;
    await createOnce(async () => {
      draft.id = await createActivity(body);
    });
    const { id = '' } = draft;
    await reviewOnce(() => updateActivityState(id, IN_REVIEW, operatorId));
    await openOnce(() => updateActivityState(id, OPEN, operatorId));
  };
}

const statusOf = async ({ id = '', operatorId }: Draft) =>
  (await getActivityDetail({ id, operatorId })).flowingStatus;

/** An activity may be open though its maker has read that it failed. */
async function withdraw(draft: Draft) {
  const { id, operatorId } = draft;
  if (id !== undefined && canBeEnded(await statusOf(draft)))
    await updateActivityState(id, ENDED, operatorId);
}

async function isThere(draft: Draft): Promise<boolean> {
  draft.id ??= await findCreated(draft);
  return draft.id !== undefined;
}

/** The activity that has come to the platform though its answer never came back. */
async function findCreated({ body, operatorId }: Draft): Promise<Id | undefined> {
  const { data } = await getActivityList({ pageNo: 1, name: body.name, toolId: body.toolId });
  for (const { id, shopId, flowingStatus } of data) {
    if (flowingStatus !== CREATED) continue;
    const stored = await getActivityDetail({ id, operatorId, shopId });
    if (contentOf(stored) === contentOf(body)) return id;
  }
  return undefined;
}

function contentOf(activity: ActivityBody | ActivityRecord): string {
  const { name, desc, brandImage, startAt, expiredAt, extra } = activity;
  const { prices, ...terms } = termsOf(activity);
  const about = [name, desc, brandImage, startAt, expiredAt, extra?.deviceSource];
  return JSON.stringify([about, [...prices], terms]);
}
