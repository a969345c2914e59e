/*
 * Builds the bars above search results from one frame with a back button, the cart with its count
 * and a menu of links. What stands in the middle differs: a box that leads to the typing page, a
 * field that searches in place, or a vendor's name with such a field below. `AnySearchHeader`
 * chooses among these by the flags it is given. The search context supplies the customer, the rows
 * and the setter of the search arguments, so these three variants need its provider above them.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { Icon } from '@/components/icons/Icon';
import { Badge } from '@/components/text/Badge';
import { createStyle, themes } from '@/components/theme';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import { useCartCount } from '@/domain/buying/useCartCount';
import type { Customer } from '@/domain/session/customer';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { isValidObject } from '@/kernel/utils';
import { MoreQuickMenu } from './MoreQuickMenu';
import { useSearch } from './SearchProvider';
import { useCommonWords } from './useCommonWords';

type HeaderProps = {
  /** The customer whose cart the header opens; by default the user's own. */
  customer?: Customer;
  /** The colour of the icons. */
  color?: string;
  /** Stands between the back button and the cart. */
  children: ReactNode;
  /** Under the bar. */
  below?: ReactNode;
};

/** The look that all headers of searches share. */
export function SearchFrame({
  customer,
  color = themes.$primaryColor,
  children,
  below,
}: HeaderProps) {
  const [isMenuOpen, setMenuOpen] = useState(false);
  // Count and cart button follow the same `customer`, so the badge belongs to the cart that a
  // press opens.
  const count = useCartCount(customer);
  const openCart = () =>
    customer
      ? openCustomerCart(customer)
      : NavigationService.navigate('MainForBusiness', { screen: 'TabCartV2' });
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <HeaderIcon
          label="返回"
          type="ic-zorva-fanhui"
          color={color}
          onPress={() => NavigationService.pop()}
        />
        {children}
        <HeaderIcon
          label="购物车"
          type="ic-zorva-gouwuche"
          color={color}
          badge={count}
          onPress={openCart}
        />
        <HeaderIcon
          label="更多"
          type="ic-zorva-gengduo"
          color={color}
          onPress={() => setMenuOpen(true)}
        />
      </View>
      {below}
      <MoreQuickMenu
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        btns={['message', 'home', 'collect', 'history']}
      />
    </View>
  );
}

/**
 * Fills in the customer from the search context. `SearchFrame` itself takes it as a prop, which
 * lets a page without that context use the frame.
 */
const SearchHeader = (props: Omit<HeaderProps, 'customer'>) => (
  <SearchFrame customer={useSearch().customer} {...props} />
);

type IconProps = {
  label: string;
  type: string;
  color: string;
  badge?: number;
  onPress: () => void;
};

/**
 * With a badge of 3 the cart is announced as "购物车，3件"; with 0, the default, the label is read
 * alone.
 */
const HeaderIcon = ({ label, type, color, badge = 0, onPress }: IconProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={badge ? `${label}，${badge}件` : label}
    hitSlop={8}
    onPress={onPress}
  >
    <Badge text={badge}>
      <Icon type={type} width={28} height={28} color={color} />
    </Badge>
  </Pressable>
);

type Props = { keyword?: string; specialId?: string; brandIds?: string };

/** Leads back to the page where words are typed. */
export function DefaultSearchHeader({ keyword, specialId, brandIds }: Props) {
  const { defaultWord } = useCommonWords();
  // A search by brand leaves the box empty, whatever the keyword. Otherwise just a missing keyword
  // brings in the default word: an empty string is kept, since `??` replaces only null and
  // undefined.
  const word = brandIds ? '' : (keyword ?? defaultWord);
  // The default word is drawn in the paler colour, to tell it from a word that was really searched
  // for.
  const isHint = !keyword;
  // A press replaces the results instead of stacking the typing page on them, so going back
  // doesn't return to the old results. The special and brand ids travel along, which keeps the
  // next search within them.
  return (
    <SearchHeader>
      <Pressable
        accessibilityRole="search"
        accessibilityLabel={`搜索 ${word}`.trim()}
        style={[styles.field, styles.grown]}
        onPress={() =>
          NavigationService.replace('SearchPop', { keyword: word, specialId, brandIds })
        }
      >
        <Icon type="ic-zorva-search" size={16} color={themes.$lightGray} />
        <Text style={[styles.word, isHint && styles.hint]} numberOfLines={1}>
          {word}
        </Text>
      </Pressable>
    </SearchHeader>
  );
}

/** Searches among the goods of a promotion, without opening another page. */
export const PromotionSearchHeader = () => (
  <SearchHeader color="#333">
    <InlineField style={styles.grown} />
  </SearchHeader>
);

/** Searches among the goods of one vendor. */
export function VendorSearchHeader({ vendorName }: { vendorName?: string }) {
  // The first row stands in when no name was passed. Before any rows are there, `goods` is
  // undefined and the title stays blank.
  const [goods] = useSearch().paging.rows;
  return (
    <SearchHeader color="#333" below={<InlineField style={styles.below} />}>
      <Text accessibilityRole="header" style={styles.title} numberOfLines={1}>
        {vendorName ?? goods?.vendorName}
      </Text>
    </SearchHeader>
  );
}

function InlineField({ style }: { style: object }) {
  const { setArgs } = useSearch();
  // Each new keyword also empties the barcode, so that an earlier scan doesn't go on narrowing the
  // results. Clearing the field runs the same search with an empty keyword.
  const search = (keyword: string) => setArgs({ keyword, barcode: '' });
  return (
    <SearchField
      label="搜索商品"
      placeholder="请输入商品名称"
      onSubmit={search}
      onClear={() => search('')}
      style={[styles.field, style]}
    />
  );
}

type AnyHeaderProps = Props & {
  isFromPromotionActivit?: boolean;
  isSearchWithVendor?: boolean;
  vendorName?: string;
};

/** The header for what the search was opened with: a promotion, a vendor or any goods. */
export function AnySearchHeader({
  isFromPromotionActivit,
  isSearchWithVendor,
  vendorName,
  ...rest
}: AnyHeaderProps) {
  // The order matters: a search that has both flags gets the promotion's header.
  if (isFromPromotionActivit) return <PromotionSearchHeader />;
  // A name that fails the check is passed as undefined, as the vendor header falls back to the
  // first row for null or undefined alone; an empty string would be shown as it is.
  if (isSearchWithVendor)
    return <VendorSearchHeader vendorName={isValidObject(vendorName) ? vendorName : undefined} />;
  return <DefaultSearchHeader {...rest} />;
}

/**
 * The inset is padding of the outer header, outside the bar's fixed height, so the 44 are all left
 * for icons and field.
 */
const styles = createStyle({
  header: { paddingTop: SafeTopInset, backgroundColor: '$white' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 16,
    columnGap: 10,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 30,
    paddingHorizontal: 12,
    columnGap: 8,
    borderRadius: 15,
    backgroundColor: '$backgroundColorBase',
  },
  grown: { flex: 1 },
  below: { marginHorizontal: 12, marginBottom: 8 },
  word: { flex: 1, fontSize: 14, color: '$colorText' },
  hint: { color: '$lightGray' },
  title: { flex: 1, fontSize: 18, textAlign: 'center', color: '$darkGray' },
});
