import type { ReactNode } from 'react';
import { Pressable, ScrollView, type StyleProp, Text, type ViewStyle } from 'react-native';
import { Header, type HeaderProps } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';

interface Props extends HeaderProps {
  /** Drawn behind the header and the top of the page. */
  ground?: ReactNode;
  /** Drawn between the header and the content, without scrolling. */
  bar?: ReactNode;
  /** Drawn below the content, without scrolling. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A page of the seller mode, which only shows what an open shop could do. */
export const PreviewPage = ({
  ground,
  bar,
  footer,
  style,
  contentStyle,
  children,
  ...header
}: Props) => (
  <SafePage style={style}>
    {ground}
    <Header headerStyle={ground ? styles.clear : styles.header} {...header} />
    {bar}
    <ScrollView tabIndex={0} contentContainerStyle={[styles.content, contentStyle]}>
      {children}
    </ScrollView>
    {footer}
  </SafePage>
);

type LinkProps = { text: string; color?: string; onPress: () => unknown };

/** A text button at the end of a header. */
export const HeaderLink = ({ text, color = '#333', onPress }: LinkProps) => (
  <Pressable accessibilityRole="button" hitSlop={12} onPress={onPress}>
    <Text style={[styles.link, { color }]}>{text}</Text>
  </Pressable>
);

const styles = createStyle({
  header: { backgroundColor: '$white' },
  clear: { backgroundColor: 'transparent' },
  content: { flexGrow: 1, padding: 10, gap: 10 },
  link: { fontSize: 14 },
});
