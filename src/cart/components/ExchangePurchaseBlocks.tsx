/*
 * Draws a card with one block for each exchange activity in the cart data: how far the condition
 * is met, a link to choose goods, and the goods already chosen. The card reads the activities from
 * the store and hands each to its block, and the wording comes from two plain functions that
 * depend on the activity alone. Activities for new customers differ in label, wording and badge
 * colours, and the block works this out once and passes it on to its goods. `progressOf` is
 * exported, so a change to its texts can show outside this card too.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import type { ChosenExchangeSku, ExchangeActivity } from '@/domain/buying/types';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { openItem } from '@/domain/goods/openGoods';
import type { Customer } from '@/domain/session/customer';
import { useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';
import { EXCHANGE_TYPE } from '../constants';
import { openExchange } from '../lib/makeUp';
import { useCart, useCartActions } from '../lib/useCart';
import { GiftQuantity } from './GiftLine';

/** Goods that can be had at a special price once enough is bought. */
export function ExchangePurchaseBlocks() {
  // Undefined until the cart data is there, which the check below treats like an empty list.
  const activities = useCart(({ data }) => data?.marketingActivityInfoResultList);
  const { customer } = useCartActions();
  const isSalesman = useWho().role === 'salesman';
  // A salesman sees the offers only with a customer set; for any other role an activity is enough.
  if (!activities?.length || (isSalesman && !customer)) return null;
  return (
    <View style={styles.card}>
      {activities.map((activity) => (
        <ExchangeBlock key={activity.id} activity={activity} />
      ))}
    </View>
  );
}

/**
 * The same customer goes to the exchange link and to each goods row, so both act for the same
 * person. The result is a fragment, which makes head and panel direct children of the shared card.
 * Without chosen goods the panel is left out, so its margins leave no gap.
 */
function ExchangeBlock({ activity }: { activity: ExchangeActivity }) {
  const { customer } = useCartActions();
  const { activityType, selectMarkGiftSkuInfo } = activity;
  const chosen = selectMarkGiftSkuInfo ?? [];
  const isForNew = activityType === EXCHANGE_TYPE.forNewCustomers;
  return (
    <>
      <GradientView start="#FFF4F1" end="#FFFFFF" isVertical style={styles.head}>
        <Text style={styles.label}>{isForNew ? '新人买满换购活动' : '换购'}</Text>
        <Text numberOfLines={2} style={styles.progress}>
          {progressOf(activity)}
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => openExchange(activity, customer)}
          style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
        >
          <Text style={styles.entryText}>{entryOf(activity)}</Text>
          <Icon type="item-right-go-arrow" size={12} color={themes.$primaryColor} />
        </Pressable>
      </GradientView>
      {chosen.length ? (
        <View style={styles.panel}>
          {chosen.map((sku) => (
            <ExchangeGoods key={sku.skuId} sku={sku} isForNew={isForNew} customer={customer} />
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * The order of the checks matters: activities for new customers come first, whatever their
 * `exchangePurchaseType`. Of the others, those with a type other than 1 get a fixed text without
 * amounts. `diffAmount` shows only while `isValid` is false, and undefined amounts count as 0. For
 * new customers with an unmet condition, a difference formatted as 20 and an exchange amount
 * formatted as 5 give 还差20元，加5元换购商品.
 */
export function progressOf(activity: ExchangeActivity): string {
  const { activityType, isValid, diffAmount = 0, exchangeAmount = 0 } = activity;
  const missing = `还差${formatPrice(diffAmount)}元`;
  if (activityType === EXCHANGE_TYPE.forNewCustomers)
    return `${isValid ? '已满足换购金额' : missing}，加${formatPrice(exchangeAmount)}元换购商品`;
  if (activity.exchangePurchaseType !== 1) return '达到数量即可换购';
  return `${isValid ? '已满足换购金额' : missing}，可换购商品`;
}

/**
 * Outside the activities for new customers, `isValid` has no say and only an earlier choice
 * changes the text. For new customers an unmet condition outweighs a choice: with goods chosen but
 * `isValid` false, the link still reads 查看换购商品.
 */
function entryOf({ activityType, isValid, selectMarkGiftSkuInfo }: ExchangeActivity): string {
  const hasChosen = Boolean(selectMarkGiftSkuInfo?.length);
  if (activityType !== EXCHANGE_TYPE.forNewCustomers) return hasChosen ? '重新选择' : '去换购';
  if (!isValid) return '查看换购商品';
  return hasChosen ? '重新选择' : '换购商品';
}

type GoodsProps = { sku: ChosenExchangeSku; isForNew: boolean; customer?: Customer };

/**
 * The badge's width is set by hand to suit its label, 48 for four characters and 28 for two, so a
 * new label needs a new width. `GiftQuantity` gets a shorter shortage text than its default, which
 * speaks of gifts. A missing `switchPrice` is shown as a price of 0.
 */
const ExchangeGoods = ({ sku, isForNew, customer }: GoodsProps) => (
  <Pressable
    accessibilityRole="link"
    onPress={() => openItem({ id: sku.itemId, operatorId: sku.operatorId }, customer)}
    style={({ pressed }) => [styles.goods, pressed && styles.pressed]}
  >
    <View>
      <ProductImage src={sku.skuImageUrl} width={48} height={48} style={styles.picture} />
      <FloatingLabel
        label={isForNew ? '新人换购' : '换购'}
        width={isForNew ? 48 : 28}
        startColor={isForNew ? '#4CD263' : '#6FA8FF'}
        endColor={isForNew ? '#00B42A' : '#3173E8'}
        style={styles.badge}
      />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {sku.title}
      </Text>
      <Text numberOfLines={1} style={styles.attributes}>
        {attributesOf(sku.skuAttributes)}
      </Text>
    </View>
    <View style={styles.end}>
      <GiftQuantity data={sku} outOfStock="缺货" />
      <Text style={styles.price}>¥{formatPrice(sku.switchPrice ?? 0)}</Text>
    </View>
  </Pressable>
);

/**
 * Takes both shapes in which attributes may come: a list of objects with `attrVal`, or a map whose
 * values are joined as they are. Thus `[{ attrVal: '红' }, { attrVal: 'L' }]` and `{ a: '红', b: 'L'
 * }` both give `红 L`. Null and undefined give an empty string.
 */
const attributesOf = (attributes: ChosenExchangeSku['skuAttributes']) =>
  (Array.isArray(attributes)
    ? attributes.map(({ attrVal }) => attrVal)
    : Object.values(attributes ?? {})
  ).join(' ');

/**
 * `overflow: 'hidden'` on `card` cuts the first block's gradient to the rounded corners.
 */
const styles = createStyle({
  card: { marginBottom: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: '$white' },
  head: { minHeight: 32, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  label: {
    marginRight: 6,
    paddingHorizontal: 4,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 16,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  progress: { flex: 1, fontSize: 12, lineHeight: 18, color: '$primaryColor' },
  entry: { marginLeft: 8, flexDirection: 'row', alignItems: 'center' },
  entryText: { fontSize: 12, lineHeight: 18, color: '$primaryColor' },
  pressed: { opacity: 0.7 },
  panel: { marginHorizontal: 12, marginBottom: 12, borderRadius: 6, backgroundColor: '#FAFAFA' },
  goods: { flexDirection: 'row', alignItems: 'center', padding: 8 },
  picture: { borderRadius: 6, backgroundColor: '$colorBackground' },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, marginHorizontal: 12, rowGap: 2 },
  title: { fontSize: 13, lineHeight: 18, color: '$ink' },
  attributes: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  end: { alignItems: 'flex-end', rowGap: 2 },
  price: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
});
