import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { useCommonData } from '@/kernel/store';
import { type Seller, sellerNameOf } from './orderRecord';

/** Some operators let their shops know which vendor sells the goods. */
export const useShowsVendors = () =>
  useCommonData(({ authUser }) => Number(authUser?.isShowVendorName) === 1);

type Props = {
  order: Seller;
  /** Shows that a tap opens the vendor's goods. */
  hasArrow?: boolean;
};

/** Who sells an order; nothing where its buyer may not know. */
export function SellerName({ order, hasArrow = false }: Props) {
  const name = sellerNameOf(order, useShowsVendors());
  if (!name) return null;
  return (
    <View style={styles.row}>
      <View style={styles.sign}>
        <Icon type="ic-zorva-shop" size={16} color="#333" />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {hasArrow ? <Icon type="item-right-go-arrow" size={11} color="#999" /> : null}
    </View>
  );
}

const styles = createStyle({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  sign: { flexShrink: 0 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '600', color: '$darkGray' },
});
