/*
 * Draws the heading of a group of goods: a box that ticks the group's lines, the name, the coupons
 * and the minimum order amount with a button to find more goods. Most of it is derived from
 * `group`, while the shared cart state decides whether ticking is refused. The warehouse's
 * self-support flag chooses where the name comes from and whether it links to a vendor. Coupons
 * open in a sheet whose open state lives in `ShopCoupons`, apart from the cart.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { createStyle, themes } from '@/components/theme';
import type { CartWarehouse, CartWarehouseGroup } from '@/domain/buying/types';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { CouponCard } from '@/domain/promotion/CouponCard';
import { useCommonData } from '@/kernel/store';
import { refusalOf } from '../lib/cartState';
import type { PlacedLine } from '../lib/cartTree';
import { findMoreOf, minimumText, visitVendor } from '../lib/makeUp';
import { useCart, useCartActions } from '../lib/useCart';
import { CartTick } from './CartTick';

type Props = {
  /**
   * Source of the name, the coupons and the minimum; its parts may be missing, and each has a
   * fallback below.
   */
  group: CartWarehouseGroup;
  /**
   * The lines that the box ticks together, and those checked for a refusal.
   */
  lines: readonly PlacedLine[];
  /**
   * Matters just in combination with `isInCrossActivity`: the first group there keeps square top
   * corners, whereas a second group is rounded again.
   */
  isFirst: boolean;
  /**
   * Also removes the box, so the group can't be ticked as a whole from this heading.
   */
  isInCrossActivity: boolean;
};

/** The heading above the goods of one warehouse or supplier. */
export function CartShopHeader({ group, lines, isFirst, isInCrossActivity }: Props) {
  const { warehouse, shopInfos, shopCouponList, satisfyMinAmount } = group;
  const { customer } = useCartActions();
  // `Number` lets both 1 and "1" count as on. Without an `authUser` it gives NaN, which equals
  // nothing, so supplier names stay hidden.
  const isShowVendorName = useCommonData(
    ({ authUser }) => Number(authUser?.isShowVendorName) === 1,
  );
  // Goods of suppliers, or that are in the easy order already, can't be ordered with it.
  const refusal = useCart((state) => refusalOf(state, lines));
  // Such a warehouse shows its name whatever the vendor setting says, but as plain text that can't
  // be tapped.
  const isOwn = Boolean(warehouse?.isSelfSupport);
  // A supplier's name comes from the first entry of `shopInfos`, not from the warehouse. The empty
  // object keeps the reads below from throwing when neither is there.
  const shop: Partial<CartWarehouse> = (isOwn ? warehouse : shopInfos?.[0]) ?? {};
  // `||` and not `??`, so an empty shop name falls through to the warehouse name as well.
  const name = shop.shopName || shop.warehouseName;
  // Grey once the minimum is met, the primary colour while goods are still needed. The border of
  // the button uses it in both cases, but its text and arrow turn dark when the minimum is met.
  const color = satisfyMinAmount ? '#86909C' : themes.$primaryColor;
  // When the supplier's name is hidden, an empty view with the same `nameRow` style takes its
  // place: it fills the row, so the coupon icon stays at the right. The minimum and the button
  // below use `warehouse` for suppliers too, not `shop`.
  return (
    <View style={[styles.header, !(isInCrossActivity && isFirst) && styles.rounded]}>
      <View style={styles.row}>
        {isInCrossActivity ? null : (
          <CartTick lines={lines} name={`全选${name ?? ''}`} refusal={refusal} />
        )}
        {isOwn || isShowVendorName ? (
          <Pressable
            accessibilityRole={isOwn ? undefined : 'link'}
            disabled={isOwn}
            hitSlop={8}
            onPress={() => visitVendor(shop, customer)}
            style={styles.nameRow}
          >
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {isOwn ? null : <Icon type="item-right-go-arrow" size={14} color="#4E5969" />}
          </Pressable>
        ) : (
          <View style={styles.nameRow} />
        )}
        {shopCouponList?.length ? <ShopCoupons coupons={shopCouponList} /> : null}
      </View>
      <View style={styles.row}>
        <Text style={[styles.minimum, { color }]}>
          {`${minimumText(warehouse?.minAmount)}，当前已选商品${satisfyMinAmount ? '已' : '未'}满足`}
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => findMoreOf(warehouse ?? {}, customer)}
          style={({ pressed }) => [styles.more, { borderColor: color }, pressed && styles.pressed]}
        >
          <Text style={[styles.moreText, { color: satisfyMinAmount ? '#1D2129' : color }]}>
            {satisfyMinAmount ? '去逛逛' : '去凑单'}
          </Text>
          <Icon type="item-right-go-arrow" size={10} color={satisfyMinAmount ? '#1D2129' : color} />
        </Pressable>
      </View>
    </View>
  );
}

function ShopCoupons({ coupons }: { coupons: readonly UserCoupon[] }) {
  // Held here and not in the header, so opening the sheet doesn't render the heading again.
  const [isOpen, setOpen] = useState(false);
  const { customer } = useCartActions();
  // Shared by the footer button, the sheet's own closing and `onLeave` of a card, so that the
  // sheet doesn't stay open over the page a card leads to.
  const close = () => setOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="优惠券"
        hitSlop={8}
        onPress={() => setOpen(true)}
      >
        <Icon type="ic-zorva-youhuiquan" width={36} height={24} color={themes.$primaryColor} />
      </Pressable>
      <PopupModal
        visible={isOpen}
        title="优惠券"
        hasFooter
        footerProps={{ btnText: '完成', onPress: close }}
        onClose={close}
        style={styles.sheet}
      >
        {coupons.map((coupon) => (
          <CouponCard
            key={coupon.activity.id}
            data={coupon}
            needReceive
            buyerDatas={customer}
            onLeave={close}
            style={styles.coupon}
          />
        ))}
      </PopupModal>
    </>
  );
}

const styles = createStyle({
  header: {
    paddingTop: 8,
    paddingBottom: 6,
    paddingHorizontal: 12,
    rowGap: 2,
    backgroundColor: '$white',
  },
  rounded: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  row: { minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  nameRow: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$ink' },
  minimum: { flex: 1, marginRight: 8, fontSize: 12, lineHeight: 18 },
  more: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 2,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 11,
  },
  moreText: { fontSize: 11, lineHeight: 16 },
  pressed: { opacity: 0.6 },
  sheet: { backgroundColor: '$colorBackground' },
  coupon: { marginBottom: 12 },
});
