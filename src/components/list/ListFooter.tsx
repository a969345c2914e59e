/*
 * Turns the paging state into one line of text under the rows, pressable only when idle with more
 * to load or a failure to retry.
 */
import { Pressable, type StyleProp, Text, type TextStyle } from 'react-native';
import { useReconnect } from '../page/useReconnect';
import { createStyle } from '../theme';
import type { Paging } from './usePagedList';

const FOOTER_TEXTS = {
  loading: '正在加载中...',
  more: '上拉加载更多',
  end: '没有更多啦！',
  failed: '加载失败，点击重试',
};

export type FooterTexts = typeof FOOTER_TEXTS;

interface ListFooterProps {
  paging: Pick<Paging, 'loading' | 'hasMore' | 'failed' | 'loadMore'>;
  texts?: Partial<FooterTexts>;
  style?: StyleProp<TextStyle>;
}

/**
 * Says under a list whether more rows follow. A tap loads them, and so does the return of the network
 * after a failure.
 */
export function ListFooter({ paging, texts, style }: ListFooterProps) {
  const { loading, hasMore, failed, loadMore } = paging;
  useReconnect(() => failed && loadMore());
  // Order matters: with `loading` and `failed` both true the text is that of `loading`, and
  // `failed` hides `more`.
  const text = { ...FOOTER_TEXTS, ...texts }[
    loading ? 'loading' : failed ? 'failed' : hasMore ? 'more' : 'end'
  ];
  // An empty text hides the footer in that state, yet `useReconnect` has already run, so a failure
  // is still retried.
  if (!text) return null;
  // `failed` keeps the tap even when `hasMore` is false.
  if (loading || !(hasMore || failed)) return <Text style={[styles.footer, style]}>{text}</Text>;
  return (
    <Pressable accessibilityRole="button" onPress={loadMore}>
      <Text style={[styles.footer, style]}>{text}</Text>
    </Pressable>
  );
}

const styles = createStyle({
  footer: { fontSize: 14, color: '$lightGray', textAlign: 'center', paddingBottom: 16 },
});
