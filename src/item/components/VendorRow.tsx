/*
 * Shows the supplier's name as a row that opens a search limited to his goods. Shop and customer
 * both come from the product page's shared context, so a salesman's customer is carried along into
 * the search.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { useItemDetail } from '../lib/itemContext';

/** The `logisticsMode` of goods that their supplier sends himself. */
const VENDOR = 2;

export function VendorRow() {
  const { staticData, customer } = useItemDetail();
  const { shopId, shopName, logisticsMode } = staticData.itemInfo;
  // Both conditions have to hold: the platform asks for the name with exactly 1, and the supplier
  // sends the goods himself.
  if (staticData.displayVendorName !== 1 || logisticsMode !== VENDOR) return null;
  // `customerId` comes after the spread, so the `buyerId` wins over a field of that name in
  // `customer`. Without a customer the spread adds nothing and `customerId` is undefined.
  const open = () =>
    NavigationService.push('Search', {
      makeupType: 'wander',
      vendorIds: shopId,
      isSearchWithVendor: true,
      vendorName: shopName,
      ...customer,
      customerId: customer?.buyerId,
    });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`进入店铺：${shopName ?? ''}`}
      onPress={open}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        <Icon type="qudianpu" size={20} color={themes.$primaryColor} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {shopName}
      </Text>
      <Icon type="item-right-go-arrow" size={14} color="#C9CDD4" />
    </Pressable>
  );
}

const styles = createStyle({
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    marginTop: 10,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.7 },
  icon: {
    width: 32,
    height: 32,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF1EF',
  },
  name: { flex: 1, fontSize: 14, fontWeight: '500', color: '$ink' },
});
