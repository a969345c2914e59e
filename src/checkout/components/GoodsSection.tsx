/*
 * Draws one block per warehouse order: an optional name, the goods grouped by promotion, and a
 * note field if the order data allows it. The goods are walked twice, first for exchange goods and
 * then for promotion headers with the remaining goods. Rows of goods are drawn by `GoodsStrip`,
 * and a tap on one reports warehouse, promotion index and gift flag through `openGoods`. Nothing
 * is stored here: notes go up to the parent by warehouse code, and choosing gifts is left to the
 * cart.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { InputItem } from '@/components/form/InputItem';
import { Icon } from '@/components/icons/Icon';
import { ProductImage } from '@/components/picture/ProductImage';
import { Tag } from '@/components/text/Tag';
import { createStyle, themes } from '@/components/theme';
import type {
  ActivityOrder,
  OrderGoods,
  PreOrderData,
  WarehouseOrder,
} from '@/domain/checkout/api';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { PromotionActivityText } from '@/domain/promotion/PromotionActivityText';
import { formatPrice } from '@/kernel/format';
import { useCommonData } from '@/kernel/store';
import type { OrderGoodsQuery } from '../api';
import { GoodsStrip } from './GoodsStrip';
import { OrderLineImage } from './OrderLineImage';

type Props = {
  preOrderData: PreOrderData;
  /**
   * Keyed by the same warehouse code that `handleNoteChange` reports; a warehouse without an entry
   * starts with no note.
   */
  buyerNotes: Record<string, string> | undefined;
  handleNoteChange: (warehouseCode: string, text: string) => unknown;
  /** Shows all goods of a row. */
  openGoods: (goods: OpenGoods) => unknown;
  /** Leads back to the cart, where gifts can be chosen. */
  backToCart: () => unknown;
};

/**
 * Identifies the row that was tapped. `cacheKey` isn't known here, so whoever handles `openGoods`
 * has to supply it for a query. `warehouseName` isn't part of the query and may hold the text for
 * exchange goods instead of a warehouse's name.
 */
export type OpenGoods = Omit<OrderGoodsQuery, 'cacheKey'> & { warehouseName?: string };

/** What is ordered, warehouse by warehouse, with a note for each. */
export function GoodsSection({
  preOrderData,
  buyerNotes,
  handleNoteChange,
  openGoods,
  backToCart,
}: Props) {
  // `Number` accepts both 1 and "1"; without a user it gives NaN, and the names stay hidden. This
  // hook must stay above the early return below, because React needs the same hooks in each
  // render.
  const isShowVendorName = useCommonData(
    ({ authUser }) => Number(authUser?.isShowVendorName) === 1,
  );
  const { orderList, visibleInfo } = preOrderData;
  // Covers a missing list as well as an empty one, so no empty white card is left on the page.
  if (!orderList?.length) return null;
  return (
    <View style={styles.card}>
      {orderList.map((order, at) => {
        // The code does double duty as the React key of the block and as the key of its note.
        // Without `warehouseInfo` it is an empty string.
        const { warehouseCode = '', warehouseName, isSelfSupport } = order.warehouseInfo ?? {};
        // A self-run warehouse shows its name regardless of the user's setting; others need the
        // setting. When hidden, the name is also kept from `openGoods`, and a small spacer
        // replaces the heading.
        const name = isSelfSupport || isShowVendorName ? warehouseName : undefined;
        return (
          <View key={warehouseCode} style={at > 0 && styles.next}>
            {name ? (
              <View style={styles.warehouse}>
                <Icon type="ic-zorva-cang" size="xxs" color={themes.$primaryColor} />
                <Text numberOfLines={1} style={styles.warehouseName}>
                  {name}
                </Text>
              </View>
            ) : (
              <View style={styles.nameless} />
            )}
            <WarehouseGoods
              order={order}
              name={name}
              openGoods={openGoods}
              backToCart={backToCart}
            />
            {visibleInfo?.buyerNoteIsVisible ? (
              <InputItem
                last
                maxLength={60}
                placeholder="请详细说明您的需求"
                defaultValue={buyerNotes?.[warehouseCode]}
                onChange={(text) => handleNoteChange(warehouseCode, text)}
                styles={{ text: styles.noteLabel, input: styles.note }}
              >
                订单备注
              </InputItem>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

/**
 * A promotion without a matched line or activity gives false, so its goods are drawn with the
 * ordinary ones.
 */
const isExchange = ({ activityMatchedLine }: ActivityOrder) =>
  activityMatchedLine?.activity?.code === 'exchange';

/**
 * `name` is already undefined when it must not be shown, so it can be passed on without another
 * check.
 */
type GoodsProps = Pick<Props, 'openGoods' | 'backToCart'> & {
  order: WarehouseOrder;
  name: string | undefined;
};

/** Exchange goods come first; the others stand under their promotion. */
function WarehouseGoods({ order, name, openGoods, backToCart }: GoodsProps) {
  // Both passes map the whole list and return null for what they skip, since filtering first would
  // shift `arrayIndex`. With an ordinary promotion at 0 and an exchange at 1, the exchange goods
  // are drawn first but still report index 1. The exchange's header, if `activityExist` is set,
  // stays in the second pass at its own place, without goods below it.
  const { warehouseCode = '' } = order.warehouseInfo ?? {};
  const activities = order.activityOrderList ?? [];
  // Calls `draw` for each group of lines in a promotion; without groups it returns undefined,
  // which React draws as nothing. The callers hide empty rows themselves, since a group may hold
  // bought goods, gifts or both.
  const stripsOf = (
    activity: ActivityOrder,
    draw: (group: NonNullable<ActivityOrder['orderLineGroups']>[number]) => ReactNode,
  ) => activity.orderLineGroups?.map(draw);

  return (
    <>
      {activities.map((activity, arrayIndex) =>
        isExchange(activity)
          ? stripsOf(activity, ({ orderLineList }) =>
              orderLineList?.length ? (
                <GoodsStrip
                  key={`exchange ${orderLineList[0]?.lineId}`}
                  isExtra
                  lines={orderLineList}
                  renderLine={(line) => <ExchangeImage line={line} />}
                  counts={[`共${activity.orderLineQuantitySize ?? 0}pcs`, '换购商品']}
                  onPress={() =>
                    openGoods({ warehouseCode, warehouseName: '换购商品', arrayIndex, isGift: 0 })
                  }
                />
              ) : null,
            )
          : null,
      )}
      {activities.map((activity, arrayIndex) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the platform knows an activity by its index
        <View key={arrayIndex}>
          {activity.activityExist ? (
            <ActivityHeader activity={activity} backToCart={backToCart} />
          ) : null}
          {isExchange(activity)
            ? null
            : stripsOf(activity, ({ orderLineList, giftOrderLineList }) => (
                <View key={(orderLineList?.[0] ?? giftOrderLineList?.[0])?.lineId}>
                  {giftOrderLineList?.length ? (
                    <GoodsStrip
                      isExtra
                      lines={giftOrderLineList}
                      renderLine={(line) => <GiftImage line={line} />}
                      counts={[`${activity.giftOrderLineQuantitySize ?? 0}pcs`, '赠品']}
                      onPress={() =>
                        openGoods({ warehouseCode, warehouseName: name, arrayIndex, isGift: 1 })
                      }
                    />
                  ) : null}
                  {orderLineList?.length ? (
                    <GoodsStrip
                      lines={orderLineList}
                      renderLine={(line) => <OrderLineImage data={line} />}
                      {...countsOf(activity, orderLineList)}
                      onPress={() =>
                        openGoods({ warehouseCode, warehouseName: name, arrayIndex, isGift: 0 })
                      }
                    />
                  ) : null}
                  <View style={styles.divider} />
                </View>
              ))}
        </View>
      ))}
    </>
  );
}

/** `masterId` of a group buy, a timed deal and a gift set, which are ordered alone. */
const ORDERED_ALONE = [5, 6, 8];

/** The texts beside a row of goods: how many there are and, for a deal, its price and unit. */
function countsOf(activity: ActivityOrder, [line]: OrderGoods[]) {
  // The counts come from the whole promotion, while unit, name and price come from the first line
  // of the group. That is why price and unit are used only when the promotion has a single kind of
  // goods.
  const { orderLineGroupSize = 0, orderLineQuantitySize = 0 } = activity;
  // `includes` compares strictly, so `Number` is needed for a `masterId` that arrives as text. A
  // missing one becomes NaN, which isn't in the list.
  const isDeal = orderLineGroupSize === 1 && ORDERED_ALONE.includes(Number(line?.masterId));
  // A deal with quantity 3 and unit "箱" gives "3箱". The same deal without a unit, or goods that
  // aren't a deal, give "3pcs".
  const pieces = `${orderLineQuantitySize}${(isDeal && line?.unit) || 'pcs'}`;
  // False for ordinary goods; a missing price or a price of 0 also leaves `text` undefined below.
  const price = isDeal && line?.preferSalePrice;
  // `text` also steers the layout of `GoodsStrip`: with it the pictures stop growing and the text
  // takes the free width; without it the pictures fill the row. Four kinds with 12 pieces give
  // "共4种" and "12pcs" and no text.
  return {
    counts: [`共${orderLineGroupSize}种`, pieces],
    text: price ? (
      <>
        <Text numberOfLines={1} style={styles.name}>
          {line?.skuName}
        </Text>
        <Text style={styles.price}>{`¥${formatPrice(price)} × ${pieces}`}</Text>
      </>
    ) : undefined,
  };
}

/**
 * Type 2 gets the longer newcomer label in green, and any other type the plain one in blue. The
 * same labels and colours stand in the tags of `OrderGoodsCard`, so change them together.
 */
const ExchangeImage = ({ line }: { line: OrderGoods }) => {
  const isForNewcomers = line.marketingActivityType === 2;
  // The label's width is set by hand below: 46 for four characters, 30 for two. A new text needs a
  // new width.
  const [start, end] = isForNewcomers ? ['#3DBE6C', '#20A162'] : ['#5A9CF8', '#3173E8'];
  return (
    <View>
      <ProductImage
        src={line.mainImage}
        alt={line.skuName}
        width={48}
        height={48}
        style={styles.small}
      />
      <FloatingLabel
        label={isForNewcomers ? '新人换购' : '换购'}
        startColor={start}
        endColor={end}
        width={isForNewcomers ? 46 : 30}
        style={styles.bottomRight}
      />
    </View>
  );
};

/**
 * The label is the same for any gift, whatever its `marketingActivityType`. It sits at the top
 * left, whereas exchange goods have theirs at the bottom right.
 */
const GiftImage = ({ line }: { line: OrderGoods }) => (
  <View>
    <ProductImage
      src={line.mainImage}
      alt={line.skuName}
      width={48}
      height={48}
      style={styles.small}
    />
    <FloatingLabel
      label="赠品"
      startColor="#FF0101"
      endColor="#FF9B7B"
      width={28}
      style={styles.topLeft}
    />
  </View>
);

/** A promotion's progress, with a button back to the cart while gifts can still be chosen. */
function ActivityHeader({
  activity: { activityMatchedLine },
  backToCart,
}: Pick<Props, 'backToCart'> & { activity: ActivityOrder }) {
  // The fallback to an empty object lets the header draw without a matched line: there is then no
  // tag and no button.
  const { activity, display } = activityMatchedLine ?? {};
  // Missing or non-numeric values become 0 here and in the next line, so the comparison below
  // never meets NaN. With a limit of 3 and 1 gift chosen the cart button shows; with 3 of 3, or
  // with no limit given, it doesn't.
  const maxCount = Number(display?.details?.limitedQuantity) || 0;
  const selectedCount = Number(display?.details?.validGiftQuantity) || 0;
  // The button needs this as well as free gift places: before the promotion's condition is met,
  // there is nothing to fetch from the cart.
  const satisfied = activity?.satisfied;
  return (
    <View style={styles.activity}>
      {activity?.label ? <Tag type="primary" text={activity.label} /> : null}
      <PromotionActivityText
        activity={{ display }}
        satisfied={satisfied}
        giftData={{ pageType: 'preorder', selectedCount, maxCount }}
        style={styles.activityText}
      />
      {satisfied && selectedCount < maxCount ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="返回购物车领取赠品"
          hitSlop={12}
          onPress={backToCart}
        >
          <Icon type="ic-zorva-fanhuigouwuche" size={18} color={themes.$primaryColor} />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * The gap between warehouses is the top border of `next`, given from the second block on, so that
 * the card has no stripe at its top. `topLeft` and `bottomRight` place the labels over the
 * pictures.
 */
const styles = createStyle({
  card: { marginHorizontal: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: '$white' },
  next: { borderTopWidth: 8, borderColor: '$colorBackground' },
  warehouse: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 12,
    paddingBottom: 6,
    paddingHorizontal: 12,
  },
  warehouseName: { flex: 1, marginLeft: 6, fontSize: 14, fontWeight: '500', color: '$colorText' },
  nameless: { height: 6 },
  activity: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingVertical: 6,
    paddingHorizontal: 12,
  },
  activityText: { flex: 1, fontSize: 12 },
  name: { fontSize: 14, lineHeight: 20, color: '$colorText' },
  price: { marginTop: 4, fontSize: 14, lineHeight: 20, color: '$price_color' },
  divider: { height: 0.5, marginHorizontal: 12, backgroundColor: '$colorBorder' },
  small: { borderRadius: 6 },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
  noteLabel: { fontSize: 14, color: '$colorText' },
  note: { fontSize: 14, textAlign: 'right' },
});
