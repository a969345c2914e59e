/*
 * Ends or copies an existing activity, and refuses both for demonstration activities before
 * anything is sent. Ending goes through a confirmation, then `run`, then the status update;
 * `onEnded` lets the calling page refresh itself.
 */
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { type ActivityListRow, getActivityDetail, updateActivityState } from '../api';
import { titleOf } from './activityForm';

/**
 * Holds just what both actions read, so a loaded record from the detail page fits as well as a
 * list row.
 */
type Activity = Pick<ActivityListRow, 'id' | 'operatorId' | 'shopId' | 'toolId' | 'toolType'>;

const ENDED = -1;

/** Stocking activities ("一键铺店") are only a demonstration. */
export const isDemonstrated = ({ toolType }: Pick<Activity, 'toolType'>) =>
  toolType === 'AUTU_SET_SHOP';
export const tellDemonstration = () => void toast.info('演示账号暂不能操作');

/** What a supplier can do with an existing activity. */
export function useActivityActions(onEnded: () => unknown) {
  const { isBusy, run } = useBusy();

  return {
    isBusy,
    askToEnd(activity: Activity) {
      if (isDemonstrated(activity)) return tellDemonstration();
      showConfirmDialog('失效后活动停止，确认失效？', null, () =>
        run(async () => {
          // `finally` passes a failure on to `run` after `onEnded` has been called, so the refresh
          // doesn't swallow it.
          const { id, operatorId } = activity;
          // Reloads also after a refusal, as the page showed an old status then.
          await doOnce(
            updateActivityState(id, ENDED, operatorId),
            () => getActivityDetail(activity),
            { flowingStatus: ENDED },
          ).finally(onEnded);
        }),
      );
    },
    // Hands over the ids and the kind, not the record's content, so the copy isn't filled from
    // what this page holds.
    copy(activity: Activity) {
      if (isDemonstrated(activity)) return tellDemonstration();
      const { id, operatorId, shopId, toolId, toolType } = activity;
      NavigationService.navigate('CreateActivity', {
        activitTitleName: titleOf(toolType),
        toolId,
        applyType: toolType,
        activityInfo: writeParam({ id, operatorId, shopId }),
        isCopyActivity: true,
      });
    },
  };
}
