import { Text, TouchableOpacity } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import type { Customer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';
import type { MallGoodsItem } from './types';

type Props = {
  item: Pick<MallGoodsItem, 'vendorId' | 'vendorName' | 'logisticsMode'>;
  /** 1: the answer that brought the goods lets cards name their vendors. */
  displayVendorName?: number;
  customer?: Customer;
};

/** The `logisticsMode` of goods that their vendor sends, and not the operator. */
const BY_VENDOR = 2;

/** A link to all goods of the vendor, on goods that he delivers himself. */
export function VendorLink({ item, displayVendorName, customer }: Props) {
  const { vendorId, vendorName, logisticsMode } = item;
  if (displayVendorName !== 1 || logisticsMode !== BY_VENDOR || !vendorName) return null;
  const open = () =>
    NavigationService.push('Search', {
      makeupType: 'wander',
      vendorIds: vendorId,
      isSearchWithVendor: true,
      vendorName,
      ...customer,
      customerId: customer?.buyerId,
    });
  return (
    <TouchableOpacity
      accessibilityRole="link"
      style={styles.link}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={open}
    >
      <Text style={styles.name} numberOfLines={1}>
        {vendorName}
      </Text>
      <Icon type="item-right-go-arrow" size={10} color="#86909C" />
    </TouchableOpacity>
  );
}

const styles = createStyle({
  link: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  name: { flexShrink: 1, fontSize: 12, color: '$inkFaint' },
});
