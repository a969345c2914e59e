/*
 * Settles the kind, the tool and the first values of an activity and hands them to
 * `ActivityEditor`. A copy waits for its stored activity, which then names kind and tool; a new
 * activity takes both from the route and starts from `emptyForm`. A kind that `isCampaignKind`
 * rejects gets a notice in place of the form.
 */
import { useEffect } from 'react';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { ActivityEditor } from '../components/ActivityEditor';
import { emptyForm, isCampaignKind, titleOf } from '../lib/activityForm';
import { loadActivity } from '../lib/loadActivity';

/** A supplier makes an activity, from nothing or as a copy of another one. */
export default function CreateActivity({ route }: ScreenProps<'CreateActivity'>) {
  const { activitTitleName, toolId, applyType, activityInfo, isCopyActivity } = route.params;
  const copied = isCopyActivity ? activityInfo : undefined;
  const stored = useRecord(() => copied && loadActivity(copied), [copied?.id]);
  // A default applies only where the record has no such field, so what is stored wins over the
  // route.
  const { toolType: kind = applyType ?? '', toolId: tool = toolId ?? '' } =
    stored.value?.record ?? {};
  const title = activitTitleName || titleOf(kind) || '新建活动';

  // Reduced to a boolean, so that the effect runs when it changes and not at every render.
  const lacksGoods = stored.value?.lacksGoods ?? false;
  useEffect(() => {
    if (lacksGoods) toast.info('部分商品已下架，未能复制');
  }, [lacksGoods]);

  // A copy must not reach the editor before its record is there, or `initial` would be
  // `emptyForm`.
  if (isCampaignKind(kind) && (!copied || stored.value))
    return (
      <ActivityEditor
        // Copying another activity begins a new form.
        key={copied?.id}
        title={title}
        kind={kind}
        toolId={tool}
        initial={stored.value?.form ?? emptyForm}
        copied={copied?.id}
      />
    );
  return (
    <RecordPage title={title} record={stored} absent="该类型的活动请前往PC端创建">
      {() => <NothingThere label="该类型的活动请前往PC端创建" />}
    </RecordPage>
  );
}
