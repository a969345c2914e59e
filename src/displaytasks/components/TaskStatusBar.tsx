/*
 * Shows a status as an icon with its name and, for a rejected or cancelled task, a link that opens
 * the reason in a modal. The content of the modal is the same ReasonContent that the task's dialog
 * uses; its button and the modal's own onClose share one handler. Whether the modal is open is the
 * only state here.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitIcon } from '@/components/icons/KitIcon';
import { PublicModal } from '@/components/overlay/PublicModal';
import { createStyle, themes } from '@/components/theme';
import type { CheckInRecord } from '../api';
import { tabOf } from '../constants';
import { TAB_KEYS, type TaskStatus } from '../taskStatus';
import { ReasonContent } from './ActionOperation';

/** Where a status has no icon, a clock is shown. */
const SIGNS: Partial<Record<TaskStatus, { icon?: string; color: string }>> = {
  [TAB_KEYS.PROCESSING]: { color: '#FF7D00' },
  [TAB_KEYS.AUDITING]: { color: '#FF7D00' },
  [TAB_KEYS.PASS]: { icon: 'success-circle', color: '#00B42A' },
  [TAB_KEYS.REJECT]: { icon: 'close-circle', color: '#F51E1D' },
  [TAB_KEYS.CANCELED]: { icon: 'close-circle', color: '#86909C' },
};

/**
 * ReasonContent expects the status under the name taskStatus, so it is taken out and renamed
 * below, while reason and originalStatus travel on unchanged in `end`.
 */
type Props = Pick<CheckInRecord, 'status' | 'reason' | 'originalStatus'>;

/** The status of a task, and why it has ended. */
export function TaskStatusBar({ status, ...end }: Props) {
  // Has to stay above the early return: hooks must run in the same order on each render, and the
  // status may change between two of them.
  const [isOpen, setOpen] = useState(false);
  // SIGNS has no entry for RECEIVE, so a task with that status gets no bar.
  const sign = SIGNS[status];
  if (!sign) return null;
  const close = () => setOpen(false);
  return (
    <View style={styles.bar}>
      {sign.icon ? (
        <KitIcon type={sign.icon} size="sm" color={sign.color} />
      ) : (
        <Icon type="ic-time" size={20} color={sign.color} />
      )}
      <Text style={styles.name}>{tabOf(status)?.name}</Text>
      {status === TAB_KEYS.REJECT || status === TAB_KEYS.CANCELED ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={12}
          onPress={() => setOpen(true)}
          style={styles.link}
        >
          <Text style={styles.reason}>查看原因</Text>
          <KitIcon type="right" size="xxs" color={themes.$primaryColor} />
        </Pressable>
      ) : null}
      <PublicModal
        visible={isOpen}
        onClose={close}
        content={<ReasonContent task={{ taskStatus: status, ...end }} onClose={close} />}
      />
    </View>
  );
}

const styles = createStyle({
  bar: { minHeight: 28, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: '$ink' },
  link: { flexDirection: 'row', alignItems: 'center', columnGap: 2, marginLeft: 'auto' },
  reason: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
});
