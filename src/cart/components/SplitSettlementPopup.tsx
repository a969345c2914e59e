/*
 * Splits one checkout into two and reports which half the user picks. The cart store supplies the
 * summary with both groups and, where it is ticked, the easy order; the popup hands each part to a
 * `Group`, which draws its pictures, its total and its button. Nothing is ordered or changed here:
 * a press only passes true or false to `onSubmit`, and closing is left to the caller too.
 */
import { ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { PopupModal } from '@/components/overlay/PopupModal';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import type { SettlementGroup } from '@/domain/buying/types';
import { formatPrice } from '@/kernel/format';
import type { EasyOrder } from '../api';
import { useCart } from '../lib/useCart';

type Props = {
  /** Called with true for the goods of the nationwide agency, false for the regional ones. */
  onSubmit: (isNational: boolean) => unknown;
  handleClose: () => void;
};

/** Nationwide and regional goods are settled by different parties: one kind after the other. */
export function SplitSettlementPopup({ onSubmit, handleClose }: Props) {
  // Undefined while the store holds no cart. A group without data has no lines, so its button
  // stays disabled.
  const summary = useCart(({ data }) => data?.cartSummary);
  // The easy order belongs to the regional operator, and is ordered with his goods.
  const easyOrder = useCart((state) => (state.easyOrderChecked ? state.easyOrder : undefined));
  return (
    <PopupModal visible title="请分开结算以下商品" onClose={handleClose} style={styles.sheet}>
      <Text style={styles.note}>
        根据平台多主体结算政策，国代商品和区域商品需要分开结算，给您造成不便敬请谅解
      </Text>
      <Group title="国代商品" group={summary?.nationwideAgency} onPress={() => onSubmit(true)} />
      <Group
        title="区域商品"
        group={summary?.nonNationwideAgencyList}
        easyOrder={easyOrder}
        onPress={() => onSubmit(false)}
      />
    </PopupModal>
  );
}

type GroupProps = {
  title: string;
  group: SettlementGroup | null | undefined;
  /**
   * Passed for the regional group only, and there only while the easy order joins the checkout.
   */
  easyOrder?: EasyOrder;
  onPress: () => unknown;
};

function Group({ title, group, easyOrder, onPress }: GroupProps) {
  // These lines alone enable the button: with nothing but an easy order, its pictures and fee
  // show, yet it can't be pressed. The number on the button counts pictures, so three cart lines
  // and two of the easy order read "结算(5)".
  const lines = group?.cartLineGroupInfos ?? [];
  // These have no cart line id and are keyed by SKU. The prefix in the key keeps a SKU id that
  // equals some cart line id from giving two pictures the same key.
  const joining = easyOrder?.orderLines ?? [];
  const pictures = [
    ...lines.map(({ cartLineId, skuImageUrl }) => ({ id: cartLineId, src: skuImageUrl })),
    ...joining.map(({ skuInfo }) => ({ id: `joining ${skuInfo.skuId}`, src: skuInfo.skuImage })),
  ];
  // The easy order's fee is added here, so this relies on `totalAmount` not containing it: 300 and
  // a fee of 50 show as 350. A missing group or easy order counts as 0.
  const total = (group?.totalAmount ?? 0) + (easyOrder?.order.paidFee ?? 0);
  return (
    <View style={styles.group}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {pictures.map(({ id, src }) => (
          <View key={id} style={styles.frame}>
            <ProductImage src={src} width={68} height={68} resizeMode="contain" />
          </View>
        ))}
      </ScrollView>
      <View style={styles.row}>
        <View>
          <Text style={styles.total}>
            合计：<Text style={styles.sum}>￥{formatPrice(total)}</Text>
          </Text>
          {easyOrder ? (
            <Text style={styles.hint}>含待补单订单￥{formatPrice(easyOrder.order.paidFee)}</Text>
          ) : null}
          <Text style={styles.hint}>实际价格以结算为准</Text>
        </View>
        <KitButton
          type="primary"
          size="small"
          disabled={!lines.length}
          accessibilityLabel={`结算${title}`}
          onPress={onPress}
          style={styles.button}
        >
          {`结算(${pictures.length})`}
        </KitButton>
      </View>
    </View>
  );
}

const styles = createStyle({
  sheet: { height: '72%', backgroundColor: '$search_bar_fill' },
  note: { marginVertical: 12, fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  group: { marginBottom: 12, padding: 12, borderRadius: 8, backgroundColor: '$white', rowGap: 12 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$ink' },
  frame: {
    width: 88,
    height: 70,
    marginRight: 8,
    alignItems: 'center',
    borderWidth: 0.5,
    borderRadius: 4,
    borderColor: '$line',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  total: { fontSize: 14, lineHeight: 20, color: '$ink' },
  sum: { fontSize: 16, fontWeight: '600', color: '$price_color' },
  hint: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  button: { height: 32, paddingHorizontal: 16, borderRadius: 16 },
});
