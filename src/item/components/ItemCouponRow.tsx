/*
 * Offers the coupons from the item's dynamic data in one row, with up to two of them as labels. A
 * tap opens a popup that receives the whole list, together with the customer and the preview flag
 * from the item context.
 */
import { Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { useItemDetail } from '../lib/itemContext';
import { CouponListPopup } from './CouponListPopup';
import { OptionRow } from './Section';

/** Coupons that can be claimed for the chosen SKU. */
export function ItemCouponRow() {
  const modal = useModal();
  const { dynamicData, customer, isFromVendor } = useItemDetail();
  // The order matters, as the labels are taken from the front. With one entry in `couponsZB` and
  // three in `coupons`, the row shows the first of each and the popup gets all four.
  const coupons = [...dynamicData.couponsZB, ...dynamicData.coupons];
  // Without coupons the whole row goes, not just its labels. The hooks stand above this return
  // because they must run on each render.
  if (!coupons.length) return null;
  const open = () =>
    modal.showBottom({
      content: (
        <CouponListPopup
          coupons={coupons}
          onHide={modal.hide}
          isFromVendor={isFromVendor}
          buyerDatas={customer}
        />
      ),
    });
  return (
    <OptionRow label="领券" name="领券" onPress={open}>
      <View style={styles.labels}>
        {coupons.slice(0, 2).map(({ activity }) => (
          <View key={activity.id} style={styles.coupon}>
            <Text numberOfLines={1} style={styles.text}>
              {activity.displayName?.replaceAll('￥', '')}
            </Text>
            <View style={[styles.notch, styles.left]} />
            <View style={[styles.notch, styles.right]} />
          </View>
        ))}
      </View>
    </OptionRow>
  );
}

const styles = createStyle({
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  coupon: {
    maxWidth: 180,
    height: 20,
    paddingHorizontal: 9,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#F5483F',
  },
  text: { fontSize: 12, lineHeight: 20, color: '$white' },
  notch: {
    position: 'absolute',
    top: 7,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: '$white',
  },
  left: { left: -3 },
  right: { right: -3 },
});
