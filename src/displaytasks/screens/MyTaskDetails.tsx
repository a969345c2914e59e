/*
 * Shows one display task: its reward, dates and progress, then its conditions and pictures, with
 * the task's buttons in the footer. The route's ids decide what `useRecord` loads, and
 * `RecordPage` hands the loaded task to both the footer and the content. A tap in the footer goes
 * to `useOperationGroup`, which loads the same record again after a change and supplies the dialog
 * drawn below the cards.
 */
import { View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { LabelValueUnit } from '@/components/text/LabelValueUnit';
import { createStyle } from '@/components/theme';
import { PhotoWall } from '@/components/upload/PhotoWall';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type DisplayTaskDetail, getDisplayTaskDetail } from '../api';
import { BottomOperationBar } from '../components/BottomOperationBar';
import { StatusTag } from '../components/StatusTag';
import { useOperationGroup } from '../lib/useOperationGroup';
import { TAB_KEYS } from '../taskStatus';

/** All about one display task. */
export default function MyTaskDetails({ route }: ScreenProps<'MyTaskDetails'>) {
  const { id, taskId } = route.params;
  // Either id is enough to load the task: `id` for one the shop has received, `taskId` for one it
  // may still receive. With neither, nothing is requested.
  const record = useRecord(
    () => (id || taskId ? getDisplayTaskDetail({ id, taskId }) : null),
    [id, taskId],
    { reloadOnShow: true },
  );
  const { handleBtnClick, isBusy, dialog } = useOperationGroup(record.reload);
  // The footer's task takes its `taskId` from the route where there is one, and from the loaded
  // record otherwise. Receiving a task depends on that field.
  return (
    <RecordPage
      title="任务详情"
      record={record}
      busy={isBusy}
      contentStyle={styles.content}
      footer={(task) => (
        <BottomOperationBar
          task={{ ...task, taskId: taskId ?? task.taskId }}
          onAction={handleBtnClick}
        />
      )}
    >
      {(task) => (
        <>
          <Summary task={task} />
          <Conditions task={task} />
          {dialog}
        </>
      )}
    </RecordPage>
  );
}

/**
 * The join date and the progress are left out while the task can still be received, as the shop
 * hasn't joined it yet. A missing `finishCard` counts as 0, so a new task with `needCard` 12 reads
 * 已打卡0 / 需打卡12.
 */
const Summary = ({ task }: { task: DisplayTaskDetail }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <View style={styles.name}>
        <LabelValueUnit
          label="任务名称："
          text={task.taskName}
          numberOfLines={2}
          infoType="importance"
          boldInfo
        />
      </View>
      <StatusTag status={task.taskStatus} />
    </View>
    <LabelValueUnit label="任务奖励：" text={task.activity?.name} infoType="warning" boldInfo />
    <LabelValueUnit label="报名时间：" text={spanOf(task.applyAtStart, task.applyAtEnd)} />
    <LabelValueUnit label="活动时间：" text={spanOf(task.cardAtStart, task.cardAtEnd)} />
    {task.taskStatus === TAB_KEYS.RECEIVE ? null : (
      <>
        <LabelValueUnit label="参与时间：" text={formatDate(task.joinDate)} />
        <LabelValueUnit
          label="打卡进度："
          text={`已打卡${task.finishCard ?? 0} / 需打卡${task.needCard}`}
          infoType="importance"
          boldInfo
        />
      </>
    )}
  </View>
);

/**
 * Products and guide pictures are each left out, heading included, when their list is missing or
 * empty.
 */
const Conditions = ({ task }: { task: DisplayTaskDetail }) => (
  <View style={styles.card}>
    <LabelValueUnit
      label="参与条件："
      text={`${formatDate(task.orderEffectAt, 'day')}后签收陈列商品可参与任务，如有多个陈列商品，必须在同一张订单中完成签收`}
      infoType="importance"
    />
    {task.skuList?.length ? (
      <PhotoWall
        name="陈列商品："
        photos={task.skuList.map(({ image, name }) => ({ url: image, label: name }))}
      />
    ) : null}
    <LabelValueUnit
      label="打卡条件："
      text={`总打卡次数(${task.totalCard}) \n\n每周打卡${task.perWeekCard}次，每周${task.weekCardDays}打卡`}
      infoType="importance"
    />
    <LabelValueUnit label="陈列要求：" text={task.taskDesc} infoType="importance" />
    {task.imageList?.length ? (
      <PhotoWall
        name="陈列指导图："
        doNotIntroduce
        photos={task.imageList.map((url) => ({ url }))}
      />
    ) : null}
  </View>
);

/**
 * Both ends are shown as days, without a time.
 */
const spanOf = (from: number | string, to: number | string) =>
  `${formatDate(from, 'day')} 至 ${formatDate(to, 'day')}`;

const styles = createStyle({
  content: { padding: 12, rowGap: 12 },
  card: { padding: 12, rowGap: 8, borderRadius: 8, backgroundColor: '$white' },
  head: { flexDirection: 'row', columnGap: 8 },
  name: { flex: 1 },
});
