/*
 * Draws goods as a row, for lists and, with `asApply`, for a line of an order. The viewer's rights
 * decide whether the list's extra content appears and how far prices are hidden. `RowPrice` weighs
 * the latter against the item's member price mode and picks an empty space, the price paid for a
 * piece, or a full price block. In an order the extra content is drawn whatever the viewer's
 * rights are, since it is no cart button there.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { createStyle, useScaleSize } from '@/components/theme';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { type DealTag, dealTags } from '@/domain/goods/dealTags';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { HighlightText } from '@/domain/goods/HighlightText';
import { getItemActivity, getItemCouponActivity, isSoldOut } from '@/domain/goods/itemActivity';
import { visitItem } from '@/domain/goods/openGoods';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import type { MallGoodsItem } from '@/domain/goods/types';
import { VendorLink } from '@/domain/goods/VendorLink';
import type { Customer } from '@/domain/session/customer';
import {
  hidesPrices,
  seesMemberPricesOnly,
  showsCartButtonInRows,
  useWho,
} from '@/domain/session/who';
import { formatPrice, formatUnit } from '@/kernel/format';
import { isValidObject } from '@/kernel/utils';
import { ActivityChip, MinimumHint } from './cardParts';

/**
 * Any field of the goods may be missing here, so that a line of an order fits as well. Code that
 * needs a field has to check it first, as `press` does with `id`.
 */
export type HorizontalGoods = Partial<MallGoodsItem> & {
  /** 1: several goods of brands, sold as one. */
  sourceType?: number;
  /** Only for a line of an order. */
  unitPrice?: number;
  skuAttr?: { attrVal: string }[];
};

export type HorizontalGoodsProps = {
  item: HorizontalGoods;
  /** The kind of an order's line, for the label on its picture. */
  masterId?: number;
  wrapStyle?: StyleProp<ViewStyle>;
  showActivityLabel?: boolean;
  showCoupon?: boolean;
  /**
   * False leaves the price's place empty, but only for plain prices: goods with a member price
   * mode other than 0 keep their price block, unless the viewer sees no prices at all.
   */
  showPrice?: boolean;
  showMinQuantity?: boolean;
  /** Says how many pieces open an exchange purchase. */
  showExchange?: boolean;
  /** As part of an order: with the chosen values and what was paid for a piece. */
  asApply?: boolean;
  /** Stands beside the price, as a list's cart button does; below it in an order. */
  extraContent?: ReactNode;
  customer?: Customer;
  /** Marks goods on the picture that are sold out. */
  isSearch?: boolean;
  /** Marks goods that can't be returned. */
  inSearch?: boolean;
  displayVendorName?: number;
  onPress?: () => void;
  /**
   * Only handed to `visitItem`, so it has no effect when `onPress` is given or the goods have no
   * id.
   */
  onVisit?: (itemId: number) => void;
};

/** Goods as a row: the picture left, name and price right. Without an id it can't be opened. */
export function HorizontalGoodsCard({
  item,
  masterId,
  wrapStyle,
  showActivityLabel = false,
  showCoupon = false,
  showPrice = true,
  showMinQuantity = true,
  showExchange = false,
  asApply = false,
  extraContent,
  customer,
  isSearch = false,
  inSearch = false,
  displayVendorName,
  onPress,
  onVisit,
}: HorizontalGoodsProps) {
  const scaleSize = useScaleSize();
  const { id, name } = item;
  const { activityType } = getItemActivity(item);
  const coupon = getItemCouponActivity(item);
  const isWithoutPrice = useIsWithoutPrice();
  const mayAdd = showsCartButtonInRows(useWho(), Boolean(customer));
  // A given `onPress` works even without an id. Otherwise a missing id, or 0, leaves `press`
  // undefined. Putting `id` in again after the spread tells the type checker that it is set, which
  // `Partial` leaves open.
  const press =
    onPress ?? (id ? () => visitItem({ ...item, id }, { customer, onVisit }) : undefined);
  return (
    <PressCard style={[styles.card, wrapStyle]} onPress={press}>
      <GoodsPicture
        src={item.mainImage}
        size={scaleSize(112)}
        inset={8}
        brandImage={item.brandImage}
        activity={showActivityLabel ? activityType : undefined}
        isSoldOut={isSearch && isSoldOut(item)}
        notSupportReturn={inSearch && !item.supportReturn}
      >
        <KindLabel masterId={masterId} sourceType={item.sourceType} />
      </GoodsPicture>
      <View style={styles.info}>
        <View style={styles.texts}>
          <CardTitle name={name}>
            <HighlightText value={item.nameWrapper || name} style={styles.name} numberOfLines={2} />
          </CardTitle>
          {item.note && (
            <Text style={styles.note} numberOfLines={1}>
              {item.note}
            </Text>
          )}
          {asApply && (
            <Text style={styles.note}>
              {item.skuAttr?.map(({ attrVal }) => attrVal).join('  ')}
            </Text>
          )}
          {showMinQuantity && item.minQuantity != null && <MinimumHint {...item} word="起售" />}
          {showCoupon && coupon?.tag && <ActivityChip {...coupon} />}
        </View>
        <View style={styles.bottom}>
          <RowPrice
            item={item}
            asApply={asApply}
            showPrice={showPrice}
            isWithoutPrice={isWithoutPrice}
            isCut={activityType === 'simple'}
          />
          {mayAdd && !asApply && extraContent}
        </View>
        {asApply && extraContent}
        <VendorLink item={item} displayVendorName={displayVendorName} customer={customer} />
        {showExchange && isValidObject(item.conditionNum) && (
          <Text style={styles.exchange}>{`满${item.conditionNum}包可换购`}</Text>
        )}
      </View>
    </PressCard>
  );
}

/**
 * 'all': this shop sees no price at all; 'plain': it sees prices only on goods that have one for
 * members, as it has no valid certification.
 */
function useIsWithoutPrice(): 'all' | 'plain' | undefined {
  const who = useWho();
  // The stricter rule has to be asked first: if both hold, 'all' must win, because 'plain' would
  // still let member prices through.
  if (hidesPrices(who)) return 'all';
  return seesMemberPricesOnly(who) ? 'plain' : undefined;
}

type RowPriceProps = {
  item: HorizontalGoods;
  asApply: boolean;
  showPrice: boolean;
  isWithoutPrice: 'all' | 'plain' | undefined;
  isCut: boolean;
};

/**
 * Takes the first case that fits, so the order of the returns matters: the empty space, then the
 * price paid, then the price block, which can also hide its price.
 */
function RowPrice({ item, asApply, showPrice, isWithoutPrice, isCut }: RowPriceProps) {
  const mode = item.isMemberPrice ?? 0;
  // Under 'all' a member price is treated like a plain one, so that it gets hidden too. For
  // example, mode 1 with 'plain' gives false and the price shows, while mode 1 with 'all', or mode
  // 0 with 'plain', ends in a hidden price.
  const isPlain = mode === 0 || isWithoutPrice === 'all';
  // An empty view instead of null: it keeps `flex: 1`, and so holds the extra content at the right
  // edge.
  if (isPlain && !showPrice) return <View style={styles.price} />;
  // A viewer with hidden prices must not see what was paid either, so with `isWithoutPrice` set an
  // order's line goes on to the price block, which hides it. A missing `unitPrice` is shown as 0.
  if (isPlain && asApply && !isWithoutPrice)
    return (
      <Text style={[styles.price, styles.paid]}>
        {`¥${formatPrice(item.unitPrice ?? 0)}${formatUnit(item.unit)}`}
      </Text>
    );
  return (
    <PriceBlock
      style={styles.price}
      isMemberPrice={mode}
      price={item.lowPrice}
      comparison={item.price}
      oldCostPrice={item.oldCostPrice}
      unit={item.unit}
      isHidden={isPlain && Boolean(isWithoutPrice)}
      marks={isCut ? ['惠'] : []}
    />
  );
}

const BUNDLE: DealTag = { label: '品牌搭售', start: '#2BC1ED', end: '#1B96F6' };

function KindLabel({ masterId = 0, sourceType }: { masterId?: number; sourceType?: number }) {
  // There is room for one label, and a deal's tag goes before the bundle's. Without a `masterId`
  // the lookup uses 0; if that finds nothing, `sourceType` decides.
  const tag = dealTags[masterId] ?? (sourceType === 1 ? BUNDLE : undefined);
  // The width is worked out from the number of characters, as the label gets a fixed one: the four
  // of 品牌搭售 give 4 × 9 + 6 = 42. A longer text widens it by 9 per character.
  return tag ? (
    <FloatingLabel
      label={tag.label}
      startColor={tag.start}
      endColor={tag.end}
      width={tag.label.length * 9 + 6}
      style={styles.kind}
    />
  ) : null;
}

const styles = createStyle({
  card: {
    flexDirection: 'row',
    padding: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  info: { flex: 1, marginLeft: 8, paddingVertical: 4 },
  texts: { flexGrow: 1, rowGap: 4 },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  note: { fontSize: 12, color: '$inkSoft' },
  bottom: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 4 },
  price: { flex: 1 },
  paid: { fontSize: 16, color: '$ink' },
  exchange: { fontSize: 12, color: '$primaryColor' },
  kind: { position: 'absolute', right: 8, bottom: 8 },
});
