import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { SearchBar } from './SearchBar';

type Props = {
  placeholder: string;
  /** With an empty text once the field is cleared. */
  onSearch: (text: string) => void;
};

/** The header of a list that is searched where it stands; "取消" leaves the page. */
export const SearchBarHeader = ({ placeholder, onSearch }: Props) => (
  <View style={styles.header}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="返回"
      hitSlop={12}
      onPress={NavigationService.pop}
    >
      <Icon type="lumo_back" width={28} height={28} color="#000" />
    </Pressable>
    <SearchBar
      placeholder={placeholder}
      showCancelButton
      onSubmit={(text) => onSearch(text.trim())}
      onClear={() => onSearch('')}
      onCancel={NavigationService.pop}
      style={styles.search}
    />
  </View>
);

const styles = createStyle({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: SafeTopInset,
    paddingLeft: 8,
    backgroundColor: '$white',
  },
  search: { flex: 1, paddingLeft: 8 },
});
