/*
 * Draws one line of the table of claims, with the links that change or cancel a set. It sends
 * nothing itself: a tap only reports a GiftTask to the parent, which is the task GiftClaimDialog
 * takes. The status alone decides the text, its colour and whether the links appear.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { CLAIM, type GiftForward } from '../giftApi';
import type { GiftTask } from './GiftClaimDialog';

/**
 * The order must match the five cells of GiftClaimRow, which are tied to these headings by
 * position only.
 */
export const CLAIM_COLUMNS = ['指定手机号', '领取状态', '操作', '领取时间', '最后更新时间'];

/**
 * The undefined in the type makes readers of the table allow for a status that isn't listed.
 */
const STATES: Record<number, { text: string; color: string } | undefined> = {
  [CLAIM.open]: { text: '未领取', color: '#4E5969' },
  [CLAIM.claimed]: { text: '已领取', color: '#00A854' },
  [CLAIM.cancelled]: { text: '已取消', color: '#A9AEB8' },
};

type Props = { portion: GiftForward; onPress: (task: GiftTask) => void };

/** A receiver, and the state of his set. */
export function GiftClaimRow({ portion, onPress }: Props) {
  const { mobile, status, receiveAt, updatedAt } = portion;
  // For an unlisted status this is undefined, and the state cell stays empty instead of the row
  // throwing.
  const state = STATES[status];
  // Builds both links from one place. The label joins the action and the mobile number, so a
  // screen reader can tell the same link in different rows apart.
  const link = (text: string, task: GiftTask) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${text}${mobile}`}
      hitSlop={{ top: 12, bottom: 12, left: 4, right: 4 }}
      onPress={() => onPress(task)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Text style={styles.link}>{text}</Text>
    </Pressable>
  );
  // Links appear only while the set is open; any other status gets -- as a filler, which takes the
  // same share of the width and keeps the later cells under their headings.
  return (
    <View style={styles.row}>
      <Text style={styles.cell}>{mobile}</Text>
      <Text style={[styles.cell, { color: state?.color }]}>{state?.text}</Text>
      {status === CLAIM.open ? (
        <View style={styles.links}>
          {link('修改', 'change')}
          <View style={styles.bar} />
          {link('作废', 'cancel')}
        </View>
      ) : (
        <Text style={styles.cell}>--</Text>
      )}
      <Text style={styles.cell}>{formatDate(receiveAt)}</Text>
      <Text style={styles.cell}>{formatDate(updatedAt)}</Text>
    </View>
  );
}

const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    borderBottomWidth: 0.5,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  cell: { flex: 1, paddingHorizontal: 4, fontSize: 12, lineHeight: 16, textAlign: 'center' },
  links: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { paddingHorizontal: 8, fontSize: 13, lineHeight: 20, color: '$primaryColor' },
  bar: { width: 1, height: 12, backgroundColor: '$line' },
  pressed: { opacity: 0.6 },
});
