/*
 * Shows one activity as a card: its kind, name, status and days, four figures on its orders, and
 * the buttons for it. Everything is derived from the `activity` row at each render, and the card
 * keeps no state. The status decides on the badge, the look of the picture and whether the
 * activity can be ended, while the kind decides which gain is shown. Presses go to the callbacks
 * without arguments, so the caller has to bind them to the right activity.
 */
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { toYuan } from '@/kernel/money';
import type { ActivityListRow } from '../api';
import { canBeEnded, isOver, lookOf } from '../lib/status';
import { KindPicture } from './KindPicture';

type Props = {
  activity: ActivityListRow;
  onEnd: () => void;
  onOpen: () => void;
  onCopy: () => void;
};

/** An activity in its supplier's list, with the orders that it brought. */
export function ActivityCard({ activity, onEnd, onOpen, onCopy }: Props) {
  const { name, toolType, flowingStatus, startAt, expiredAt } = activity;
  // An empty name hides the badge, and a missing colour leaves it in the grey of the styles.
  const status = lookOf(flowingStatus);
  const money = (fen: number | undefined) => `¥${toYuan(fen)}`;
  // `discountAmountCount` is fen for most kinds but pieces for free gifts: 1200 reads as ¥12 or as
  // 1200 goods. Both entries are built for every card, so `money` also gets an undefined bonus.
  // Kinds not listed here fall back to the total discount.
  const gain = {
    AUTU_SET_SHOP: ['预估奖金：', money(activity.estimatedBonus)],
    EMIT_FREE_GIFT: ['已赠商品数：', String(activity.discountAmountCount)],
  }[toolType] ?? ['优惠总金额：', money(activity.discountAmountCount)];
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <KindPicture kind={toolType} size={36} isOver={isOver(flowingStatus)} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {status.name ? (
              <Text
                style={[
                  styles.status,
                  status.color && { color: status.color, borderColor: status.color },
                ]}
              >
                {status.name}
              </Text>
            ) : null}
          </View>
          <Text style={styles.days}>
            {`活动时间：${formatDate(startAt, 'day')}至${formatDate(expiredAt, 'day')}`}
          </Text>
        </View>
      </View>
      <View style={styles.figures}>
        <Figure label="下单总数：" value={String(activity.orderCount)} />
        <Figure label={gain[0]} value={gain[1]} />
        <Figure isRed label="订单总金额：" value={money(activity.orderAmountCount)} />
        <Figure isRed label="完成订单金额：" value={money(activity.orderRealAmountCount)} />
      </View>
      <View style={styles.buttons}>
        {canBeEnded(flowingStatus) ? <ActionButton actionText="使失效" onPress={onEnd} /> : null}
        <ActionButton actionText="查看" onPress={onOpen} />
        <ActionButton actionText="复制活动" onPress={onCopy} />
      </View>
    </View>
  );
}

type FigureProps = { label?: string; value?: string; isRed?: boolean };

/**
 * The value is nested in the label's text, so it flows on the same line and inherits the size,
 * while its own colour wins.
 */
const Figure = ({ label, value, isRed = false }: FigureProps) => (
  <Text style={styles.figure}>
    {label}
    <Text style={[styles.value, isRed && styles.red]}>{value}</Text>
  </Text>
);

/**
 * `figure` takes half the width and `figures` wraps, which sets the four figures in two rows of
 * two.
 */
const styles = createStyle({
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  head: { flexDirection: 'row', columnGap: 8 },
  texts: { flex: 1, rowGap: 2 },
  title: { flexDirection: 'row', columnGap: 8 },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$darkGray' },
  days: { fontSize: 12, lineHeight: 17, color: '$lightGray' },
  status: {
    paddingHorizontal: 6,
    borderWidth: 0.5,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 19,
    color: '$gray',
    borderColor: '$gray',
  },
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4, marginTop: 12 },
  figure: { width: '50%', paddingRight: 4, fontSize: 13, lineHeight: 18, color: '$lightGray' },
  value: { color: '$darkGray' },
  red: { color: '#DB3524' },
  // The margin leaves room for the list's round button.
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 8, marginRight: 37 },
});
