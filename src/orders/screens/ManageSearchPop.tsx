import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { LastWords } from '@/components/form/SearchWords';
import { useWordHistory } from '@/components/form/useWordHistory';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { isValidObject } from '@/kernel/utils';
import { ORDER_SEARCH_KEY } from '../constants';

const CATEGORIES = [
  { label: '搜订单', placeholder: '订单编号/商品/商家名称' },
  { label: '搜条码', placeholder: '请输入商品条形码' },
] as const;

/** Searches the buyer's orders by a text, or by the bar code of goods. */
export default function ManageSearchPop({ route }: ScreenProps<'ManageSearchPop'>) {
  const { activeTab } = route.params;
  const [category, setCategory] = useState<0 | 1>(0);
  const [isChoosing, setChoosing] = useState(false);
  const history = useWordHistory(ORDER_SEARCH_KEY);

  function search(keyword: string) {
    if (!isValidObject(keyword)) return;
    history.addWord(keyword);
    NavigationService.push('SearchOrders', { tab: activeTab, keyword, categoryIdx: category });
  }

  return (
    <SafePage style={styles.page}>
      <Header title="查询订单" headerStyle={styles.page} />
      <SearchField
        autoFocus
        hasButton
        onSubmit={search}
        placeholder={CATEGORIES[category].placeholder}
        style={styles.bar}
        before={
          <Pressable
            accessibilityRole="button"
            aria-expanded={isChoosing}
            hitSlop={8}
            style={styles.category}
            onPress={() => setChoosing(!isChoosing)}
          >
            <Text style={styles.label}>{CATEGORIES[category].label}</Text>
            <Icon type="ic-zorva-xiala" size={10} color="#666" />
          </Pressable>
        }
      />
      {isChoosing ? (
        <View role="menu" style={styles.bubble}>
          {CATEGORIES.map(({ label }, at) => (
            <Pressable
              key={label}
              role="menuitem"
              style={styles.choice}
              onPress={() => {
                setCategory(at === 1 ? 1 : 0);
                setChoosing(false);
              }}
            >
              <Text style={[styles.label, at === category && styles.chosen]}>{label}</Text>
            </Pressable>
          ))}
        </View>
      ) : null}
      <ScrollView keyboardShouldPersistTaps="handled">
        <LastWords history={history} onPress={search} />
      </ScrollView>
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  bar: { marginTop: 8, marginHorizontal: 12 },
  category: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  label: { fontSize: 14, color: '#333' },
  bubble: {
    position: 'absolute',
    zIndex: 1,
    left: 12,
    top: SafeTopInset + 92,
    width: 120,
    height: 120,
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '$white',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.18)',
  },
  choice: { height: 48, alignItems: 'center', justifyContent: 'center' },
  chosen: { color: '$primaryColor' },
});
