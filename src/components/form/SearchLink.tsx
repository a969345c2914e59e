import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  /** A hint at what can be searched for, or the last word that was. */
  text: string;
  /** What screen readers call it. */
  label?: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** Looks like a search field, and leads to the page where words are typed. */
export const SearchLink = ({ text, label, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="search"
    accessibilityLabel={label ?? `搜索：${text}`}
    style={[styles.field, style]}
    onPress={onPress}
  >
    <Icon type="ic-zorva-search" size={14} color="#999" />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </Pressable>
);

/** A header with a `SearchLink`, and `children` beside it. */
export const SearchLinkHeader = ({ children, ...link }: Props & { children?: ReactNode }) => (
  <View style={styles.header}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="返回"
      hitSlop={12}
      onPress={() => NavigationService.goBack()}
    >
      <Icon type="lumo_back" size={28} color="#333" />
    </Pressable>
    <SearchLink {...link} style={styles.grown} />
    {children}
  </View>
);

const styles = createStyle({
  field: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '$white',
  },
  text: { flexShrink: 1, fontSize: 14, color: '$lightGray' },
  header: {
    height: 48 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    backgroundColor: '$white',
  },
  grown: { flex: 1, backgroundColor: '$fill' },
});
