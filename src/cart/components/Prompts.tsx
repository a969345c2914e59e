/*
 * Holds the dialogs that can stand between the cart and an order: limits exceeded, minimums not
 * reached, gifts left out, a last exchange offer and changed stock. Each sets `visible` for good,
 * so the parent shows it by mounting it and ends it by unmounting it. They decide nothing about
 * the order themselves: the buttons call back, and the confirming ones call their own callback,
 * not `onClose`. Most of the content comes as props, but the warehouses are read from the cart
 * store. Only the exchange offer has state, the goods picked so far, which is lost on unmounting.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { toast } from '@/components/overlay/toast';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import type { CartLine, ExchangeActivity, ExchangeSku, OverLimitLine } from '@/domain/buying/types';
import { formatMoney, formatPrice, formatUnit } from '@/kernel/format';
import { LIMIT, sellableOf } from '../lib/lineRules';
import { findMoreOf, minimumText } from '../lib/makeUp';
import { useCart, useCartActions } from '../lib/useCart';

/**
 * Shared by all the dialogs here. As none of them can hide itself, the parent has to stop
 * rendering the dialog when `onClose` is called.
 */
type Closing = { onClose: () => void };

/** Lists lines above a purchase limit: they must be lowered before the order. */
export function PurchaseRestrictionReminder({
  items,
  onConfirm,
  onClose,
}: Closing & { items: readonly OverLimitLine[]; onConfirm: () => unknown }) {
  // Unlike the other dialogs, this one doesn't set `maskClosable`. Only `LIMIT.order` gets the
  // label 每单限购; any other `limitType` reads 活动限购. An order limit with `quantity` 5 and the unit 件
  // shows 每单限购：5 件, and a missing unit is simply left blank.
  return (
    <KitModal
      visible
      title="提醒"
      onClose={onClose}
      footer={[
        { text: '取消', onPress: onClose, style: { color: '#4E5969' } },
        { text: '修改数量', onPress: onConfirm, style: { color: themes.$primaryColor } },
      ]}
      bodyStyle={styles.body}
    >
      <Text style={styles.hint}>以下商品超过限购数量</Text>
      {items.map(({ cartLineId, itemName, limitType, quantity, unit }) => (
        <View key={cartLineId} style={[styles.card, styles.greyCard]}>
          <Text style={styles.name}>{itemName}</Text>
          <Text style={styles.red}>
            {`${limitType === LIMIT.order ? '每单限购' : '活动限购'}：${quantity} ${unit ?? ''}`}
          </Text>
        </View>
      ))}
    </KitModal>
  );
}

/** Lists the warehouses whose minimum isn't reached, each with a link to more of its goods. */
export function MinAmountNotMetPopup({ onClose }: Closing) {
  const { customer } = useCartActions();
  // Read from the store and not passed in, so the list follows the cart while the dialog is open.
  // If any step of the path is missing, the result is undefined and only the hint and the button
  // appear.
  const warehouses = useCart(
    ({ data }) => data?.cartSummary?.warehouseLimitInfo?.notSatisfyWarehouses,
  );
  // The two amounts are easy to mix up: `minAmount` is the minimum itself and goes to
  // `minimumText`, while `startingAmount` is printed as what is still missing. The warehouse's
  // name serves as the key, so it has to be unique in the list.
  return (
    <KitModal
      visible
      maskClosable
      title="温馨提示"
      onClose={onClose}
      footer={[{ text: '返回购物车', onPress: onClose }]}
      style={styles.wide}
      bodyStyle={styles.body}
    >
      <Text style={styles.hint}>所购商品未满足起售金额要求，请调整数量或去凑单</Text>
      {warehouses?.map((warehouse) => (
        <View key={warehouse.warehouseName} style={[styles.card, styles.greyCard]}>
          <View style={styles.row}>
            <Text numberOfLines={1} style={[styles.name, styles.fill]}>
              {warehouse.warehouseName}
            </Text>
            <Pressable
              accessibilityRole="button"
              hitSlop={8}
              onPress={() => {
                // Closing comes first, so that the dialog doesn't stay above whatever `findMoreOf`
                // opens.
                onClose();
                findMoreOf(warehouse, customer);
              }}
              style={({ pressed }) => [styles.more, pressed && styles.pressed]}
            >
              <Text style={styles.moreText}>去凑单</Text>
              <Icon type="item-right-go-arrow" size={10} color="#fff" />
            </Pressable>
          </View>
          <Text style={styles.red}>
            {`${minimumText(warehouse.minAmount)}，所购商品还差${formatMoney(warehouse.startingAmount)}元`}
          </Text>
        </View>
      ))}
    </KitModal>
  );
}

/** Asks whether to order though gifts or exchange goods are left out. */
export const OrderNowConfirmDialog = ({
  content,
  leftText = '暂不下单',
  rightText = '立即下单',
  rightClick,
  onClose,
}: Closing & {
  content: string;
  /**
   * Only the wording can be changed: this button is tied to `onClose`, so its text should always
   * describe backing out. Going ahead is left to `rightClick`.
   */
  leftText?: string;
  rightText?: string;
  rightClick: () => unknown;
}) => (
  <KitModal
    visible
    maskClosable
    title="温馨提示"
    onClose={onClose}
    footer={[
      { text: leftText, onPress: onClose, style: { color: '#4E5969' } },
      { text: rightText, onPress: rightClick, style: { color: themes.$primaryColor } },
    ]}
    bodyStyle={styles.body}
  >
    <Text style={styles.question}>{content}</Text>
  </KitModal>
);

type LowPriceProps = Closing & {
  /**
   * The goods on offer are its `markGiftSpecialSkuInfo`; without that list the dialog has just its
   * title and buttons.
   */
  activity: ExchangeActivity;
  /**
   * Goes on to the order without exchange goods, whereas `onClose` merely dismisses the dialog.
   */
  onSkip: () => unknown;
  /** Puts the goods into the cart; the checkout ends there. */
  onAdd: (sku: ExchangeSku) => unknown;
};

/** Offers goods at a special price once more before the order. */
export function LowPriceExchangePopup({ activity, onSkip, onAdd, onClose }: LowPriceProps) {
  // Undefined until a press, so nothing is chosen beforehand. It holds the sku object itself and
  // the ticks compare by identity, which needs `activity` to keep the same objects while the
  // dialog is open.
  const [chosen, setChosen] = useState<ExchangeSku>();
  // The card and its checkbox set the same goods, so a press anywhere on the card chooses them.
  // The card itself is taken out of the accessibility tree and the tab order, which leaves the
  // checkbox as the one control for screen readers and keyboards. The boxes work like radio
  // buttons: choosing another replaces the first, and pressing the chosen one again keeps it. The
  // struck-through price is the normal `unitRealPrice`, next to the special `switchPrice`.
  return (
    <KitModal
      visible
      maskClosable
      title="本次下单可参与低价换购"
      onClose={onClose}
      footer={[
        { text: '跳过并结算', onPress: onSkip, style: { color: '#4E5969' } },
        {
          text: '添加购物车',
          // With nothing chosen, a press shows only a hint and the dialog stays as it is, so
          // `onAdd` runs only with a sku.
          onPress: () => (chosen ? onAdd(chosen) : toast.info('请选择换购商品')),
          style: { color: themes.$primaryColor },
        },
      ]}
      style={styles.wide}
      bodyStyle={styles.body}
    >
      {activity.markGiftSpecialSkuInfo?.map((sku) => (
        <Pressable
          key={sku.skuId}
          accessible={false}
          tabIndex={-1}
          onPress={() => setChosen(sku)}
          style={[styles.card, styles.greyCard, styles.row]}
        >
          <KitCheckbox
            accessibilityLabel={sku.title}
            checked={sku === chosen}
            onChange={() => setChosen(sku)}
            style={styles.tick}
          />
          <ProductImage src={sku.skuImageUrl} width={64} height={64} style={styles.picture} />
          <View style={styles.fill}>
            <Text numberOfLines={2} style={styles.name}>
              {sku.title}
            </Text>
            <Text numberOfLines={1} style={styles.small}>
              {(sku.attributes ?? []).map(({ attrVal }) => attrVal).join(' ')}
            </Text>
            <Text style={styles.price}>
              ¥{formatPrice(sku.switchPrice ?? 0)}
              <Text style={styles.former}>
                {`  ¥${formatPrice(sku.price?.unitRealPrice ?? 0)}`}
              </Text>
            </Text>
          </View>
        </Pressable>
      ))}
    </KitModal>
  );
}

/** Lists goods with less stock than the cart wants; the button lowers them to what is left. */
export const StockChangedPopup = ({
  lines,
  onConfirm,
  onClose,
}: Closing & { lines: readonly CartLine[]; onConfirm: () => unknown }) => (
  <KitModal
    visible
    closable
    maskClosable
    title="提示"
    onClose={onClose}
    footer={[{ text: '我知道了', onPress: onConfirm, style: { color: themes.$primaryColor } }]}
    style={styles.wide}
    bodyStyle={styles.body}
  >
    <Text style={styles.hint}>以下商品可售库存发生变更</Text>
    {lines.map((line) => (
      <View key={line.cartLineId} style={[styles.card, styles.greyCard]}>
        <Text numberOfLines={2} style={styles.name}>
          {line.title}
        </Text>
        <Text style={styles.red}>
          {`可售${sellableOf(line).quantity}${formatUnit(line.buyLimit?.unit)}`}
        </Text>
      </View>
    ))}
  </KitModal>
);

/**
 * The dialogs share these styles, so a change to `card`, `greyCard`, `hint` or `name` shows in
 * several of them. `fill` gives a text the width left over by its neighbours; in the warehouse row
 * this makes a long name end in an ellipsis and not push the link out of the card.
 */
const styles = createStyle({
  wide: { width: 320 },
  body: { padding: 20 },
  hint: { marginBottom: 12, fontSize: 13, lineHeight: 20, color: '$inkFaint', textAlign: 'center' },
  question: { fontSize: 15, lineHeight: 22, color: '$inkSoft', textAlign: 'center' },
  card: { marginBottom: 8, padding: 12, borderRadius: 8, rowGap: 4 },
  greyCard: { backgroundColor: '$colorBackground' },
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  small: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  red: { fontSize: 12, lineHeight: 18, color: '$price_color' },
  price: { fontSize: 15, lineHeight: 22, color: '$price_color' },
  former: { fontSize: 12, color: '$inkFaint', textDecorationLine: 'line-through' },
  tick: { width: 28 },
  picture: { marginRight: 12, borderRadius: 4 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 24,
    marginLeft: 8,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: '$primaryColor',
  },
  moreText: { fontSize: 12, lineHeight: 18, color: '$white' },
  pressed: { opacity: 0.7 },
});
