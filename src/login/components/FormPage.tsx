/*
 * Lays out a header, a scrolling form and a loading overlay. The header and the overlay are
 * siblings of the scroll area, so they stay in place while the form moves. The page holds no
 * state: the caller owns both the form and the loading flag.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Passed to the overlay alone; the form stays mounted while it is true, so its state is kept.
   */
  loading: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A page with one form, which scrolls above the keyboard. */
export function FormPage({ title, titleStyle, loading, style, children }: Props) {
  return (
    <SafePage style={style}>
      <Header title={title} titleStyle={titleStyle} headerStyle={styles.header} />
      <KeyboardScroll contentStyle={styles.content}>{children}</KeyboardScroll>
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  content: { paddingTop: 12, paddingBottom: 24 },
});
