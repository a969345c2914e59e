/*
 * Collects one word to search for and hands it to the caller, which decides where to go next.
 * Typed text, last words, popular words and suggestions all end in the same `search` function,
 * which fills in the default word, records the result in the history and calls `onSearch`. Typing
 * also feeds a delayed lookup, whose names cover the other lists as long as there are some.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { LastWords, SearchWords } from '@/components/form/SearchWords';
import { type HistoryKey, useWordHistory } from '@/components/form/useWordHistory';
import { Icon } from '@/components/icons/Icon';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { getSearchTip } from '@/domain/goods/api';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useAfterPause } from '@/kernel/useAfterPause';
import { SEARCH_CONFIG } from './constants';
import { useCommonWords } from './useCommonWords';

/**
 * `historyKey` selects the stored list, so pages with different keys can keep their last words
 * apart. If `placeholder` is left out, the default word is shown in its place.
 */
type Props = {
  /** Stands in the field at first. */
  keyword?: string;
  /** Stands in the empty field, and is searched for when nothing is typed. */
  defaultWord?: string;
  /** Stands in the empty field where there is no such word. */
  placeholder?: string;
  /** Where the storage keeps the last words. */
  historyKey: HistoryKey;
  /** "取消" leaves the page, in place of an arrow. */
  hasCancel?: boolean;
  /** Called once, with the word to search for: it has to leave the page. */
  onSearch: (word: string) => void;
};

/** A search for goods begins here: with a typed word, a suggested one, or one of the last. */
export function GoodsWordPage({
  keyword = '',
  defaultWord = '',
  placeholder = defaultWord,
  historyKey,
  hasCancel = false,
  onSearch,
}: Props) {
  // `keyword` only gives the first value; a later change of the prop doesn't alter what is in the
  // field.
  const [text, setText] = useState(keyword);
  const { hotWords } = useCommonWords();
  const history = useWordHistory(historyKey, SEARCH_CONFIG.recentWordsNum);
  const suggestions = useSuggestions(text);
  // A ref rather than state, because a second press may come before the next render and must
  // already see it.
  const hasLeft = useRef(false);

  function search(given: string) {
    // The flag is never reset, so one mounted page searches once. If `onSearch` didn't leave the
    // page, further presses would have no effect.
    if (hasLeft.current) return;
    hasLeft.current = true;
    // Blanks count as nothing typed: "  " with the default "cola" searches for "cola", and " tea "
    // for "tea". With neither, the history stays as it is and `onSearch` gets an empty string.
    const word = given.trim() || defaultWord;
    if (word) history.addWord(word);
    onSearch(word);
  }

  // Both lists use `handled` so that a press on a word counts at once while the keyboard is up; by
  // default the first tap would just close the keyboard.
  return (
    <SafePage style={styles.page}>
      <View style={styles.header}>
        {hasCancel ? null : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="返回"
            hitSlop={12}
            onPress={() => NavigationService.goBack()}
          >
            <Icon type="lumo_back" width={28} height={28} color="#000" />
          </Pressable>
        )}
        <SearchField
          autoFocus
          hasButton
          before={null}
          label="搜索商品"
          value={text}
          placeholder={placeholder}
          onChange={setText}
          onSubmit={search}
          style={styles.field}
        />
        {hasCancel ? (
          <Pressable
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => NavigationService.goBack()}
          >
            <Text style={styles.cancel}>取消</Text>
          </Pressable>
        ) : null}
      </View>
      <View style={styles.body}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <LastWords history={history} onPress={search} />
          <SearchWords
            title="热门搜索"
            icon={<Icon type="ic-zorva-hotxuanzhong" size={18} color={themes.$primaryColor} />}
            words={hotWords}
            onPress={search}
          />
          {!history.words.length && !hotWords.length && (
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
                onPress={() => search(name)}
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

/** Suggestions for the typed text, loaded once the user pauses. */
function useSuggestions(text: string): string[] {
  const [names, setNames] = useState<string[]>([]);
  // Numbers the texts. If "a" takes turn 1 and "ab" turn 2, an answer for "a" finds 2 here and is
  // ignored, even if it comes last.
  const newest = useRef(0);
  const afterTyping = useAfterPause(400);
  useEffect(() => {
    // Suggestions that arrive for an earlier text are dropped.
    const turn = ++newest.current;
    afterTyping(async () => {
      // An emptied field skips the request and gets an empty list, which uncovers the last and
      // popular words again.
      const word = text.trim();
      // The request client tells a failure.
      const found = word ? await getSearchTip(word).catch(() => undefined) : [];
      // A failed request leaves `found` undefined, so the former names stay. The set removes
      // duplicates, since the page uses each name as a React key.
      if (found && turn === newest.current) setNames([...new Set(found.map(({ name }) => name))]);
    });
  }, [text]);
  return names;
}

/**
 * The inset is added to the header's height as well as its padding, because the height includes
 * the padding: 44 remain for the content. The suggestions are laid over the whole body, so the
 * lists beneath keep their place.
 */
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
    borderBottomColor: '$colorBorder',
  },
  field: { flex: 1, paddingHorizontal: 16, backgroundColor: '$colorBackground' },
  cancel: { paddingHorizontal: 4, fontSize: 15, color: '$colorText' },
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
    borderBottomColor: '$colorBorder',
  },
  suggestionText: { fontSize: 14, color: '#6e6e6e' },
  pressed: { opacity: 0.6 },
});
