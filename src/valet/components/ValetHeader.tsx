/*
 * Lays out the top of the ordering pages: the shop's name inside the search frame, and below it
 * the search field, passed as children, beside the button for the scanner.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { SearchFrame } from '@/domain/search/SearchHeaders';
import type { Customer } from '@/domain/session/customer';
import { useShopName } from '@/domain/session/useShopName';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  /**
   * Used in three places: by the frame, for the shop's name in the title, and as the parameters of
   * the scan page, which thus learns for whom the salesman is ordering.
   */
  customer: Customer;
  /** The search field. */
  children: ReactNode;
};

/** The header with the name of the shop for which a salesman orders, the search and the scanner. */
export const ValetHeader = ({ customer, children }: Props) => (
  <SearchFrame
    customer={customer}
    color="#333"
    below={
      <View style={styles.search}>
        {children}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="扫一扫"
          hitSlop={12}
          onPress={() => NavigationService.push('ScanPage', customer)}
        >
          <Icon type="ic-zorva-saoyisao" size={22} color="#333" />
        </Pressable>
      </View>
    }
  >
    <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {useShopName(customer)}
    </Text>
  </SearchFrame>
);

const styles = createStyle({
  title: { flex: 1, fontSize: 18, textAlign: 'center', color: '$darkGray' },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
});
