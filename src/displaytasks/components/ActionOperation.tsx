/*
 * Picks the body and buttons of a task's dialog from actionKey and reports the presses through
 * callbacks; it sends no request itself. Two keys branch off early, and RECEIVE_TASK is what
 * remains for the purchase hint at the end. The only state held here is the text of the cancel
 * reason, which goes to onCancelTask on confirmation. ReasonContent also works without
 * ActionOperation, as in TaskStatusBar.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { MultiLineText } from '@/components/form/dataForm/MultiLineText';
import { OperationContent } from '@/components/overlay/OperationContent';
import { LabelValueUnit } from '@/components/text/LabelValueUnit';
import { createStyle } from '@/components/theme';
import { CANCELLERS, tabOf } from '../constants';
import { TAB_KEYS, type TaskStatus } from '../taskStatus';

export type DialogKey = 'RECEIVE_TASK' | 'CANCEL_TASK' | 'VIEW_REASON';

/**
 * originalStatus is read only when the task wasn't rejected: it picks the canceller, -1 for 门店取消
 * and -2 for 供应商取消.
 */
type Ended = { taskStatus: TaskStatus; originalStatus?: number | null; reason?: string | null };

type Props = {
  actionKey: DialogKey;
  task: Ended;
  /**
   * Reaches only the red button, as its loading state; 取消 doesn't depend on it.
   */
  isBusy: boolean;
  onCancel: () => unknown;
  onBuy: () => unknown;
  onCancelTask: (reason: string) => unknown;
};

/** The content of a task's dialog: goods to buy first, cancelling the task, or why it has ended. */
export function ActionOperation({ actionKey, task, isBusy, onCancel, onBuy, onCancelTask }: Props) {
  // onCancel doubles as the close handler, since this dialog has a single button.
  if (actionKey === 'VIEW_REASON') return <ReasonContent task={task} onClose={onCancel} />;
  if (actionKey === 'CANCEL_TASK')
    return <CancelContent isBusy={isBusy} onCancel={onCancel} onConfirm={onCancelTask} />;
  return (
    <OperationContent
      title="温馨提示"
      body={
        <View>
          <Text style={styles.strong}>
            检测到您尚未有签收过陈列商品的订单，建议您可以按以下步骤操作，操作完即可领取任务
          </Text>
          <Text style={styles.steps}>
            {
              '1、未下单：点击下方“确认加购”按钮，可将所有陈列商品加到购物车，再前往购物车下单;\n2、已下单：收货后在“我的-我的订单”找到该订单，点击“确认收货”按钮。'
            }
          </Text>
        </View>
      }
      btns={[
        { label: '取消', action: onCancel },
        { label: '确认加购', type: 'danger', loading: isBusy, action: onBuy },
      ]}
    />
  );
}

type CancelProps = {
  isBusy: boolean;
  onCancel: () => unknown;
  onConfirm: (reason: string) => unknown;
};

function CancelContent({ isBusy, onCancel, onConfirm }: CancelProps) {
  // Lives as long as this content is mounted, so a fresh mount starts with an empty field. Nothing
  // here demands a reason: a field of blanks reaches onConfirm as ''.
  const [reason, setReason] = useState('');
  return (
    <OperationContent
      title="确认取消任务？"
      body={
        <MultiLineText
          usageScenarios="singleExample"
          label="取消原因"
          placeholder="请输入"
          multiline
          maxLength={100}
          value={reason}
          onChange={setReason}
        />
      }
      btns={[
        { label: '取消', action: onCancel },
        { label: '确定', type: 'danger', loading: isBusy, action: () => onConfirm(reason.trim()) },
      ]}
    />
  );
}

/** Why a task has ended, and who said so. */
export function ReasonContent({ task, onClose }: { task: Ended; onClose: () => unknown }) {
  const { taskStatus, originalStatus, reason } = task;
  // Decides both who acted and how the reason is labelled. Any other status is treated as a
  // cancellation, where a null originalStatus becomes 0, which has no entry in CANCELLERS and
  // leaves the text undefined.
  const isRejected = taskStatus === TAB_KEYS.REJECT;
  return (
    <OperationContent
      title="原因说明"
      body={
        <View style={styles.lines}>
          <LabelValueUnit label="任务状态：" text={tabOf(taskStatus)?.name} />
          <LabelValueUnit
            label="操作方："
            text={isRejected ? '任务发布方驳回' : CANCELLERS[originalStatus ?? 0]}
          />
          <LabelValueUnit label={isRejected ? '驳回原因：' : '取消原因：'} text={reason} />
        </View>
      }
      btns={[{ label: '我知道了', type: 'danger', action: onClose }]}
    />
  );
}

const styles = createStyle({
  strong: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: '$ink' },
  steps: { marginTop: 8, fontSize: 14, lineHeight: 22, color: '$inkSoft' },
  lines: { rowGap: 8 },
});
