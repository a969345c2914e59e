/*
 * Draws a titled block of word chips and, built on top of it, a variant for the search history
 * with a button that empties it. Tapping a chip hands its word to the caller. No state is kept
 * here, so the chips change only when the caller passes other words. The history's button asks for
 * confirmation first, and the words are cleared and a toast is shown only from the dialog's
 * callback.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';

type Props = {
  title: string;
  /**
   * Each word also serves as the React key of its chip, so the words have to be distinct: with
   * 'tea' twice, React warns and may repeat or drop a chip on updates.
   */
  words: readonly string[];
  onPress: (word: string) => void;
  icon?: ReactNode;
  /** At the right of the title. */
  action?: ReactNode;
};

/** Words that can be searched for with one tap. */
export function SearchWords({ title, words, onPress, icon, action }: Props) {
  // An empty list hides the whole block with title and `action`, so the history's clear button
  // goes away together with its last word.
  if (!words.length) return null;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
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
            <Text style={styles.word} numberOfLines={1}>
              {word}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

type LastWordsProps = {
  /** What `useWordHistory` gave. */
  history: { words: readonly string[]; clearWords: () => unknown };
  onPress: (word: string) => void;
};

/** What the user searched for last, until he clears it. */
export const LastWords = ({ history, onPress }: LastWordsProps) => (
  <SearchWords
    title="最近搜索"
    words={history.words}
    onPress={onPress}
    action={
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="清除搜索记录"
        hitSlop={12}
        onPress={() => askToClear(history.clearWords)}
      >
        <Icon type="ic-zorva-shanchusmall" size={16} color={themes.$lightGray} />
      </Pressable>
    }
  />
);

/**
 * `clearWords` arrives here detached from its `history` object and is called bare, so it must not
 * rely on `this`.
 */
function askToClear(clearWords: () => unknown) {
  // The toast comes after the call, so it is left out if `clearWords` throws; a returned promise
  // is not waited for.
  const clear = () => {
    clearWords();
    toast.info('清除成功');
  };
  showConfirmDialog('', '是否删除记录？', clear, { activeOk: true });
}

const styles = createStyle({
  block: { paddingTop: 20, paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: '$colorText' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12, gap: 10 },
  chip: {
    minWidth: 48,
    maxWidth: 165,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '$fill_grey',
  },
  pressed: { opacity: 0.6 },
  word: { fontSize: 13, textAlign: 'center', color: '$colorText' },
});
