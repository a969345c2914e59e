/*
 * Draws one customer as a card: name, registration time, sum bought, time of the last order if
 * there is one, and his shops. A tap on the order count opens his order list, and a tap on a shop
 * hands that shop to openStorePapers. The card keeps no state of its own: the parent holds whether
 * it is unfolded and gets onTurn when the button below the shops is tapped.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { yuan } from '@/domain/order/texts';
import { openStorePapers } from '@/domain/papers/openStorePapers';
import { NavigationService } from '@/kernel/navigation';
import type { CustomerAnalysisRow } from '../api';

type Props = {
  customer: CustomerAnalysisRow;
  /** Shows all of his shops. */
  isUnfolded: boolean;
  /**
   * Only reports the tap. The parent has to change isUnfolded, or the shop list stays as it is.
   */
  onTurn: () => unknown;
};

/**
 * How many shops a folded card shows. At a width of 48% each, they fill one row.
 */
const IN_SIGHT = 2;

/** A customer: what he has bought, and his shops. */
export function CustomerCard({ customer, isUnfolded, onTurn }: Props) {
  const { buyerid, orderCount, money, userAuthenticationInfos } = customer;
  // The list may be null or missing; an empty one lets the length and the slice below work without
  // further checks.
  const shops = userAuthenticationInfos ?? [];
  // The number of shops a folded card hides: 5 shops give 3, so the button reads 更多门店(3). Two
  // shops give 0 and none gives -2, and then there is no button. It doesn't depend on isUnfolded,
  // so the button remains after unfolding and can fold the list again.
  const more = shops.length - IN_SIGHT;
  const openOrders = () => {
    // A missing count becomes NaN here and is turned away like 0, so the order list is not opened
    // for a customer without orders.
    if (!Number(orderCount)) return toast.fail('没有订单');
    // The sum is passed on in fen as it came; yuan() is applied only to the text on this card.
    NavigationService.push('CustomOrderList', { buyerid, orderPrice: money });
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.rows}>
          <Row label="客户名称" value={customer.buyerName} isStrong />
        </View>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={`${customer.buyerName}的订单`}
          hitSlop={12}
          style={styles.orders}
          onPress={openOrders}
        >
          <Text style={styles.label}>订单</Text>
          <Text style={styles.count}>{orderCount}</Text>
          <Icon type="item-right-go-arrow" size={11} color="#999" />
        </Pressable>
      </View>
      <Row label="注册时间" value={customer.registerDate} />
      <Row label="购买金额" value={yuan(money)} />
      <View style={styles.shops}>
        {(isUnfolded ? shops : shops.slice(0, IN_SIGHT)).map((shop, at) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: two shops may have one name
            key={at}
            accessibilityRole="link"
            style={({ pressed }) => [styles.shop, pressed && styles.pressed]}
            onPress={() => openStorePapers(shop)}
          >
            <Text numberOfLines={1} style={styles.name}>
              {shop.shopName}
            </Text>
          </Pressable>
        ))}
      </View>
      {more > 0 ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={isUnfolded}
          hitSlop={8}
          style={styles.turn}
          onPress={onTurn}
        >
          <Text style={styles.turnText}>{isUnfolded ? '收起' : `更多门店(${more})`}</Text>
          <Icon
            type={isUnfolded ? 'ic-zorva-shang1' : 'ic-zorva-xia1'}
            size={10}
            color={themes.$primaryColor}
          />
        </Pressable>
      ) : null}
      {customer.lastOrdertime ? <Row label="下单时间" value={customer.lastOrdertime} /> : null}
    </View>
  );
}

type RowProps = { label: string; value?: string | null; isStrong?: boolean };

/**
 * The value takes the width that the label leaves and is cut to one line; null or undefined leaves
 * it blank.
 */
const Row = ({ label, value, isStrong }: RowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text numberOfLines={1} style={[styles.value, isStrong && styles.strong]}>
      {value}
    </Text>
  </View>
);

const styles = createStyle({
  card: { ...whiteCard, padding: 12 },
  head: { flexDirection: 'row', columnGap: 8 },
  rows: { flex: 1 },
  row: { flexDirection: 'row', columnGap: 12 },
  label: { fontSize: 13, lineHeight: 24, color: '$gray' },
  value: { flex: 1, fontSize: 14, lineHeight: 24, color: '$darkGray' },
  strong: { fontWeight: '600' },
  orders: { flexDirection: 'row', alignItems: 'center', columnGap: 4, height: 24 },
  count: { fontSize: 15, fontWeight: '600', color: '$primaryColor' },
  shops: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 6 },
  // Two shops stand in a row.
  shop: {
    width: '48%',
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '$fill',
  },
  pressed: { opacity: 0.6 },
  name: { fontSize: 12, textAlign: 'center', color: '$darkGray' },
  turn: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    columnGap: 4,
    paddingVertical: 4,
  },
  turnText: { fontSize: 12, color: '$primaryColor' },
});
