import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, Text, TextInput, View } from 'react-native';
import { useWordHistory } from '@/components/form/useWordHistory';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { getSearchTip } from '@/domain/goods/api';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useAfterPause } from '@/kernel/useAfterPause';
import { SEARCH_CONFIG } from '../constants';
import { useCommonWords } from '../lib/useCommonWords';

/** Where a search for goods begins: with a typed word, a suggested one, or one of the last. */
export default function SearchPop({ route }: ScreenProps<'SearchPop'>) {
  const { keyword = '', specialId, brandIds } = route.params;
  const [text, setText] = useState(keyword);
  const { hotWords, defaultWord } = useCommonWords();
  const { words, addWord, clearWords } = useWordHistory(
    'searchHistory',
    SEARCH_CONFIG.recentWordsNum,
  );
  const suggestions = useSuggestions(text);
  const hasLeft = useRef(false);

  function submitSearchWord(given: string) {
    if (hasLeft.current) return;
    hasLeft.current = true;
    const word = given.trim() || defaultWord;
    if (word) addWord(word);
    NavigationService.replace('Search', { specialId, keyword: word, brandIds });
  }
  const clear = () =>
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
      <SearchField
        text={text}
        placeholder={defaultWord}
        onChange={setText}
        onSubmit={submitSearchWord}
      />
      <View style={styles.body}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {words.length > 0 && (
            <Words
              title="最近搜索"
              words={words}
              onPress={submitSearchWord}
              action={
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel="清除搜索记录"
                  hitSlop={12}
                  onPress={clear}
                >
                  <Icon type="ic-zorva-shanchusmall" size={16} color={themes.$lightGray} />
                </Pressable>
              }
            />
          )}
          {hotWords.length > 0 && (
            <Words
              title="热门搜索"
              icon={<Icon type="ic-zorva-hotxuanzhong" size={18} color={themes.$primaryColor} />}
              words={hotWords}
              onPress={submitSearchWord}
            />
          )}
          {!words.length && !hotWords.length && (
            <Text style={styles.hint}>输入商品名称、品牌或规格</Text>
          )}
        </ScrollView>
        {suggestions.length > 0 && (
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.suggestions}>
            {suggestions.map((name) => (
              <Pressable
                key={name}
                accessibilityRole="button"
                style={({ pressed }) => [styles.suggestion, pressed && styles.pressed]}
                onPress={() => submitSearchWord(name)}
              >
                <Text style={styles.suggestionText} numberOfLines={1}>
                  {name}
                </Text>
              </Pressable>
            ))}
          </ScrollView>
        )}
      </View>
    </SafePage>
  );
}

/** What fits the typed text, asked for once the typing pauses. */
function useSuggestions(text: string): string[] {
  const [names, setNames] = useState<string[]>([]);
  const newest = useRef(0);
  const afterTyping = useAfterPause(400);
  useEffect(() => {
    // What comes for an earlier text is dropped.
    const turn = ++newest.current;
    afterTyping(async () => {
      const word = text.trim();
      // The request client tells a failure.
      const found = word ? await getSearchTip(word).catch(() => undefined) : [];
      if (found && turn === newest.current) setNames([...new Set(found.map(({ name }) => name))]);
    });
  }, [text]);
  return names;
}

type FieldProps = {
  text: string;
  placeholder: string;
  onChange: (text: string) => void;
  onSubmit: (text: string) => void;
};

function SearchField({ text, placeholder, onChange, onSubmit }: FieldProps) {
  const input = useRef<TextInput>(null);
  return (
    <View style={styles.header}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="返回"
        hitSlop={12}
        onPress={() => NavigationService.goBack()}
      >
        <Icon type="lumo_back" width={28} height={28} color="#000" />
      </Pressable>
      <Pressable accessible={false} style={styles.field} onPress={() => input.current?.focus()}>
        <TextInput
          ref={input}
          role="searchbox"
          accessibilityLabel="搜索商品"
          autoFocus
          value={text}
          placeholder={placeholder}
          placeholderTextColor={themes.$colorTextNote}
          returnKeyType="search"
          underlineColorAndroid="transparent"
          style={styles.input}
          onChangeText={onChange}
          onSubmitEditing={({ nativeEvent }) => onSubmit(nativeEvent.text)}
        />
        {text !== '' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清除"
            hitSlop={10}
            onPress={() => {
              onChange('');
              input.current?.focus();
            }}
          >
            <Icon type="ic-zorva-yuanshanchu" size={16} color="#c7c7c7" />
          </Pressable>
        )}
        <View style={styles.divider} />
        <Pressable accessibilityRole="button" hitSlop={10} onPress={() => onSubmit(text)}>
          <Text style={styles.submit}>搜索</Text>
        </Pressable>
      </Pressable>
    </View>
  );
}

type WordsProps = {
  title: string;
  words: readonly string[];
  onPress: (word: string) => void;
  icon?: ReactNode;
  /** At the right of the title. */
  action?: ReactNode;
};

const Words = ({ title, words, onPress, icon, action }: WordsProps) => (
  <View style={styles.block}>
    <View style={styles.blockHeader}>
      {icon}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {action}
    </View>
    <View style={styles.chips}>
      {words.map((word) => (
        <Pressable
          key={word}
          accessibilityRole="button"
          hitSlop={4}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
          onPress={() => onPress(word)}
        >
          <Text style={styles.chipText} numberOfLines={1}>
            {word}
          </Text>
        </Pressable>
      ))}
    </View>
  </View>
);

const styles = createStyle({
  page: { backgroundColor: '$white' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingLeft: 8,
    paddingRight: 12,
    columnGap: 8,
    borderBottomWidth: 1,
    borderBottomColor: '#eee',
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingHorizontal: 16,
    columnGap: 10,
    borderRadius: 17,
    backgroundColor: '$colorBackground',
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 34,
    paddingVertical: 0,
    fontSize: 14,
    color: '#333',
  },
  divider: { width: 1, height: 14, backgroundColor: '#D9D9D9' },
  submit: { fontSize: 14, color: '$primaryColor' },
  body: { flex: 1 },
  hint: { marginTop: 60, fontSize: 14, textAlign: 'center', color: '$colorTextNote' },
  suggestions: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: '$white',
  },
  suggestion: {
    height: 44,
    justifyContent: 'center',
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: '#eee',
  },
  suggestionText: { fontSize: 14, color: '#6e6e6e' },
  pressed: { opacity: 0.6 },
  block: { paddingTop: 20, paddingHorizontal: 16 },
  blockHeader: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: '#333' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12, gap: 10 },
  chip: {
    minWidth: 48,
    maxWidth: 165,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '#F7F7F7',
  },
  chipText: { fontSize: 13, textAlign: 'center', color: '#333' },
});
