import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { KitButton, type KitButtonProps } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';

type Props = Omit<KitButtonProps, 'children' | 'style'> & {
  text: string;
  style?: StyleProp<ViewStyle>;
};

/** A button of the bars below goods; side by side they share the width. */
export const RenderBtn = ({ text, type = 'primary', style, textStyle, ...button }: Props) => (
  <View style={styles.share}>
    <KitButton
      type={type}
      style={[styles.button, style]}
      textStyle={[styles.text, textStyle]}
      {...button}
    >
      {text}
    </KitButton>
  </View>
);

/** Stands in place of the buttons while there is nothing to buy. */
export const RenderSellOut = ({ text = '已售罄，补货中' }: { text?: string }) => (
  <RenderBtn text={text} disabled style={styles.soldOut} />
);

const styles = createStyle({
  share: { flex: 1 },
  button: { height: 44, borderRadius: 22 },
  text: { fontSize: 16, fontWeight: '500' },
  soldOut: { borderColor: '#BFBFBF', backgroundColor: '#BFBFBF', opacity: 1 },
});
