import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { useWordHistory } from '@/components/form/useWordHistory';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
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
  const [text, setText] = useState('');
  const [category, setCategory] = useState<0 | 1>(0);
  const [isChoosing, setChoosing] = useState(false);
  const { words, addWord, clearWords } = useWordHistory(ORDER_SEARCH_KEY);

  function search(keyword: string) {
    if (!isValidObject(keyword)) return;
    addWord(keyword);
    NavigationService.push('SearchOrders', { tab: activeTab, keyword, categoryIdx: category });
  }
  const askToClear = () =>
    showConfirmDialog(
      '',
      '是否删除记录？',
      () => {
        clearWords();
        toast.info('清除成功');
      },
      { activeOk: true },
    );

  return (
    <SafePage style={styles.page}>
      <Header title="查询订单" headerStyle={styles.page} />
      <View style={styles.bar}>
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
        <TextInputField
          value={text}
          onChange={setText}
          placeholder={CATEGORIES[category].placeholder}
          returnKeyType="search"
          autoFocus
          style={styles.input}
          onSubmitEditing={({ nativeEvent }) => search(nativeEvent.text ?? text)}
        />
        {text ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清空"
            hitSlop={8}
            onPress={() => setText('')}
          >
            <Icon type="ic-zorva-yuanshanchu" size={16} color="#C9CDD4" />
          </Pressable>
        ) : null}
        <View style={styles.rule} />
        <Pressable accessibilityRole="button" hitSlop={8} onPress={() => search(text)}>
          <Text style={styles.label}>搜索</Text>
        </Pressable>
      </View>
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
      {words.length ? (
        <ScrollView keyboardShouldPersistTaps="handled">
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              最近搜索
            </Text>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="删除搜索记录"
              hitSlop={10}
              onPress={askToClear}
            >
              <Icon type="ic-zorva-shanchu" size={16} color="#999" />
            </Pressable>
          </View>
          <View style={styles.words}>
            {words.map((word) => (
              <Pressable
                key={word}
                accessibilityRole="button"
                style={styles.word}
                onPress={() => search(word)}
              >
                <Text numberOfLines={1} style={styles.wordText}>
                  {word}
                </Text>
              </Pressable>
            ))}
          </View>
        </ScrollView>
      ) : null}
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  bar: {
    height: 34,
    marginTop: 8,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    borderRadius: 17,
    backgroundColor: '$fill',
  },
  category: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  label: { fontSize: 14, color: '#333' },
  input: { flex: 1, height: 34, fontSize: 14 },
  rule: { width: 0.5, height: 16, backgroundColor: '$inkOff' },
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
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    paddingTop: 20,
  },
  title: { fontSize: 15, fontWeight: '600', color: '#333' },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 12 },
  word: { maxWidth: '100%', paddingHorizontal: 14, borderRadius: 15, backgroundColor: '$fill' },
  wordText: { fontSize: 13, lineHeight: 30, color: '#666' },
});
