/*
 * Shows two tabs whose selection belongs to the caller. One boolean drives both, so exactly one
 * tab is selected at a time.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = { isShopLogin: boolean; onChange: (isShopLogin: boolean) => void };

/** Tabs for the login of shops, and for that of suppliers. */
export function LoginTabs({ isShopLogin, onChange }: Props) {
  // Each tab reports a fixed value instead of toggling, so pressing the selected tab again just
  // repeats that value.
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      <Tab title="门店订货" selected={isShopLogin} onPress={() => onChange(true)} />
      <Tab title="duvo服务" selected={!isShopLogin} onPress={() => onChange(false)} />
    </View>
  );
}

type TabProps = { title: string; selected: boolean; onPress: () => void };

/**
 * The bar under the title takes up its space in both states and only gains a colour when selected,
 * so the title doesn't jump when the selection changes.
 */
function Tab({ title, selected, onPress }: TabProps) {
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={selected}
      onPress={onPress}
      style={styles.tab}
    >
      <Text style={[styles.title, selected && styles.selected]}>{title}</Text>
      <View style={[styles.bar, selected && styles.barShown]} />
    </Pressable>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: 12 },
  tab: { height: 48, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, fontWeight: '600', color: '$gray' },
  selected: { color: '$primaryColor' },
  bar: { width: 28, height: 3, marginTop: 6, borderRadius: 1.5 },
  barShown: { backgroundColor: '$primaryColor' },
});
