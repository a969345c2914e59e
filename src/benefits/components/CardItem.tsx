/*
 * Draws the face of a gift card: number, face value, balance, validity and where it may be used.
 * The face is built once as an element and then wrapped, in a plain box or in a checkbox row,
 * depending on `hasCheck`. No selection is kept here: the tick is read from
 * `item.activity.checked`, and a press reports the opposite value through `handleCheck`. The tick
 * therefore moves when the caller passes an item with the new value.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitIcon } from '@/components/icons/KitIcon';
import { Picture } from '@/components/picture/Picture';
import { createStyle, getThemeValue, themes } from '@/components/theme';
import type { OrderCard } from '@/domain/checkout/api';
import { formatDate, formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { GiftCard } from '../api';

/**
 * The balance on the face comes from `available`; the `balance` of a `GiftCard` isn't picked, so
 * whoever holds such a card has to supply the amount as `available`.
 */
type CardFace = Pick<GiftCard, 'id' | 'resourceId' | 'display' | 'startAt' | 'expiredAt'> &
  Pick<OrderCard, 'available' | 'currentUse'> & {
    activity?: (GiftCard['activity'] & { checked?: boolean }) | null;
  };

type Props = {
  /** One of the user's cards, or one as an order may use it. */
  item: CardFace;
  /**
   * Picks the background picture, `card/valid` or `card/invalid`; it doesn't disable the checkbox.
   */
  type: 'valid' | 'invalid';
  /** Shows a checkbox that chooses the card. */
  hasCheck?: boolean;
  /**
   * Gets the state that the press asks for: true for a card that isn't ticked yet.
   */
  handleCheck?: (isWanted: boolean) => unknown;
  /** Shows a link to what the card has paid. */
  hasViewDetail?: boolean;
  wrapStyle?: StyleProp<ViewStyle>;
};

/** A gift card with its balance. */
export function CardItem({ item, type, hasCheck, handleCheck, hasViewDetail, wrapStyle }: Props) {
  const { resourceId, display, available, currentUse, activity } = item;
  const isChosen = Boolean(activity?.checked);
  // The default covers undefined, so a missing amount is printed as zero.
  const yuan = (amount = 0) => `¥${formatPrice(amount)}`;
  const day = (time?: number | null) => formatDate(time, 'day');
  // `||` rather than `??`: a date of 0 falls through to the activity's date, just as null does.
  const start = day(item.startAt || activity?.startAt);
  const end = day(item.expiredAt || activity?.expiredAt);
  // Both `activity` and its `extra` may be null, and destructuring null would throw; the empty
  // object leaves `useRemark` undefined and its line out.
  const { useRemark } = activity?.extra ?? {};
  const card = (
    <View style={styles.card}>
      <Picture name={`card/${type}`} contentFit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.row}>
        <Text style={styles.text}>{`卡号 ${resourceId}`}</Text>
        <Text style={styles.text}>
          面值 <Text style={styles.value}>{yuan(display?.details?.discount)}</Text>
        </Text>
      </View>
      <View style={[styles.row, styles.band]}>
        <Text style={styles.text}>
          余额 <Text style={styles.balance}>{yuan(available)}</Text>
        </Text>
        {isChosen ? <Text style={styles.text}>{`本次使用：${yuan(currentUse)}`}</Text> : null}
        {hasViewDetail && item.id ? <ToRecords id={item.id} /> : null}
      </View>
      <View style={styles.notes}>
        <Text style={styles.text}>{`有效期：${start} - ${end}`}</Text>
        {useRemark ? (
          <Text numberOfLines={1} style={styles.text}>{`适用：${useRemark}`}</Text>
        ) : null}
      </View>
    </View>
  );
  // Without a checkbox the card gets no press handler, and `wrapStyle` goes to the plain box
  // instead of the row.
  if (!hasCheck) return <View style={wrapStyle}>{card}</View>;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`礼品卡${resourceId}，余额${yuan(available)}`}
      aria-checked={isChosen}
      onPress={() => handleCheck?.(!isChosen)}
      style={[styles.choice, wrapStyle]}
    >
      <KitIcon
        type={isChosen ? 'checked-circle' : 'no-checked-circle'}
        size={20}
        color={isChosen ? themes.$primaryColor : getThemeValue('$checkbox_border_color')}
      />
      {card}
    </Pressable>
  );
}

/**
 * The record page requires an `id`, which is why the card shows the link only when `item.id` is
 * set.
 */
const ToRecords = ({ id }: { id: number }) => (
  <Pressable
    accessibilityRole="link"
    hitSlop={10}
    onPress={() => NavigationService.push('ShoppingCardRecord', { id })}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <Text style={styles.text}>查看使用详情</Text>
    <Icon type="ic-zorva-right" size={10} color={themes.$white} />
  </Pressable>
);

const styles = createStyle({
  choice: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  card: { flex: 1, borderRadius: 4, overflow: 'hidden' },
  row: {
    minHeight: 36,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  band: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  text: { fontSize: 12, lineHeight: 18, color: '$white' },
  value: { fontSize: 16 },
  balance: { fontSize: 24, lineHeight: 32 },
  notes: { paddingVertical: 8, paddingHorizontal: 12 },
  link: {
    height: 24,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 2,
    borderWidth: 1,
    borderColor: '$white',
    borderRadius: 12,
  },
  pressed: { opacity: 0.6 },
});
