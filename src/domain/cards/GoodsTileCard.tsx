import type { ReactNode } from 'react';
import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { HighlightText } from '@/domain/goods/HighlightText';
import { getItemActivity, getItemCouponActivity, isSoldOut } from '@/domain/goods/itemActivity';
import { visitItem } from '@/domain/goods/openGoods';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import type { MallGoodsItem } from '@/domain/goods/types';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { VendorLink } from '@/domain/goods/VendorLink';
import type { Customer } from '@/domain/session/customer';
import { showsCartButton, useWho } from '@/domain/session/who';
import { Unit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { isValidObject } from '@/kernel/utils';
import { ActivityChip, MinimumHint } from './cardParts';
import { useTileGrid } from './useTileGrid';

export type GoodsTileProps = {
  item: MallGoodsItem;
  /** Of the tile, and of its square picture. */
  width?: number;
  wrapStyle?: StyleProp<ViewStyle>;
  /** Marks a presale or a price cut on the picture. */
  showActivityLabel?: boolean;
  showCoupon?: boolean;
  /** Adds a link to the shops that have ordered the goods. */
  showOrderShop?: boolean;
  /** Says how many pieces open an exchange purchase. */
  showExchange?: boolean;
  /** The list's cart button; those who can't buy don't see it. */
  extraContent?: ReactNode;
  /** For whom a salesman orders. */
  customer?: Customer;
  /** Marks goods that can't be returned. */
  inSearch?: boolean;
  /** 1: the card names the vendor; a list of one vendor's goods leaves it out. */
  displayVendorName?: number;
  /** In place of opening the goods. */
  onPress?: () => void;
  /** Called before the goods open. */
  onVisit?: (itemId: number) => void;
};

/** Goods as a tile of a grid with two columns. */
export function GoodsTileCard({
  item,
  width: given,
  wrapStyle,
  showActivityLabel = false,
  showCoupon = false,
  showOrderShop = false,
  showExchange = false,
  extraContent,
  customer,
  inSearch = false,
  displayVendorName,
  onPress,
  onVisit,
}: GoodsTileProps) {
  const { tile } = useTileGrid();
  const width = given ?? tile;
  const { activityType, discountPrice } = getItemActivity(item);
  const coupon = getItemCouponActivity(item);
  const { isNotShowPrice } = usePriceText();
  const canAdd = showsCartButton(useWho(), Boolean(customer));
  const open = () => visitItem(item, { customer, letsSalesmenPass: true, onVisit });
  return (
    <PressCard style={[styles.tile, { width }, wrapStyle]} onPress={onPress ?? open}>
      <GoodsPicture
        src={item.mainImage}
        size={width}
        inset={12}
        brandImage={item.brandImage}
        activity={showActivityLabel ? activityType : undefined}
        isSoldOut={isSoldOut(item)}
        notSupportReturn={inSearch && !item.supportReturn}
      />
      <View style={styles.info}>
        <CardTitle name={item.name}>
          <HighlightText
            value={item.nameWrapper || item.name}
            style={styles.name}
            numberOfLines={2}
          />
        </CardTitle>
        {item.note && (
          <Text style={styles.note} numberOfLines={1}>
            {item.note}
          </Text>
        )}
        {item.minQuantity != null && <MinimumHint {...item} word="起售" />}
        {showCoupon && coupon?.tag && <ActivityChip {...coupon} />}
        <View style={styles.bottom}>
          <PriceBlock
            style={styles.price}
            isMemberPrice={item.isMemberPrice}
            price={discountPrice}
            comparison={item.price}
            oldCostPrice={item.oldCostPrice}
            unit={item.unit}
            isHidden={isNotShowPrice}
            hiddenText={`¥${HIDDEN_PRICE}`}
            marks={[
              ...(item.ispromotion === 1 ? (['促'] as const) : []),
              ...(activityType === 'simple' ? (['惠'] as const) : []),
            ]}
          />
          {canAdd && extraContent}
        </View>
        <VendorLink item={item} displayVendorName={displayVendorName} customer={customer} />
        {showExchange && isValidObject(item.conditionNum) && (
          <Text style={styles.exchange}>{`满${item.conditionNum}${Unit(item.unit)}可换购`}</Text>
        )}
        {showOrderShop && <OrderShops itemId={item.itemId ?? item.id} />}
      </View>
    </PressCard>
  );
}

const OrderShops = ({ itemId }: { itemId: number }) => (
  <TouchableOpacity
    accessibilityRole="link"
    style={styles.shops}
    onPress={() => NavigationService.navigate('OrderShop', { itemId })}
  >
    <Text style={styles.shopsText}>下单门店</Text>
    <Icon type="item-right-go-arrow" size={12} color="#86909C" />
  </TouchableOpacity>
);

const styles = createStyle({
  tile: { borderRadius: 8, backgroundColor: '$white', overflow: 'hidden' },
  info: { flexGrow: 1, paddingHorizontal: 10, paddingBottom: 10, rowGap: 4 },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  note: { fontSize: 12, color: '$inkSoft' },
  // Tiles side by side are as high as each other: their prices stand in a line.
  bottom: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 28,
    marginTop: 'auto',
    columnGap: 4,
  },
  price: { flex: 1 },
  exchange: { fontSize: 12, color: '$primaryColor' },
  shops: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 4,
    paddingTop: 8,
    borderTopWidth: 0.5,
    borderTopColor: '$line',
  },
  shopsText: { fontSize: 13, color: '$inkSoft' },
});
