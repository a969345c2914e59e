import { type StyleProp, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { createStyle, themes } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import { GradientView } from './GradientView';
import { Header, type HeaderProps } from './Header';
import { SHORT_WINDOW, useIsTyping } from './useIsTyping';

type Props = Pick<HeaderProps, 'title' | 'onLeftClick'> & {
  label: string;
  /** In fen; undefined while it isn't known, so that it doesn't show as 0. */
  amount: number | undefined;
  style?: StyleProp<ViewStyle>;
};

/**
 * The head of a page about a balance, which it shows. On short phones the balance makes room for the keyboard.
 */
export function BalanceBand({ label, amount, style, ...header }: Props) {
  const isShort = useWindowDimensions().height < SHORT_WINDOW;
  const isLow = useIsTyping() && isShort;
  return (
    <GradientView style={isLow ? undefined : [styles.band, style]}>
      <Header
        {...header}
        headerStyle={styles.header}
        titleStyle={styles.light}
        headerLeftIconColor={themes.$white}
      />
      {isLow ? null : (
        <View style={styles.balance}>
          <Text style={styles.light}>{label}</Text>
          <Text style={styles.light}>
            ¥<Text style={styles.figure}>{formatPrice(amount) ?? '--'}</Text> 元
          </Text>
        </View>
      )}
    </GradientView>
  );
}

const styles = createStyle({
  band: { paddingBottom: 24 },
  header: { backgroundColor: 'transparent' },
  light: { fontSize: 16, color: '$white' },
  balance: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 16,
    rowGap: 8,
  },
  figure: { fontSize: 36, lineHeight: 44, fontWeight: '600' },
});
