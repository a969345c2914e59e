import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { KitButton } from './KitButton';

export type BmButton = {
  label: string;
  /** The main one; the others are outlined. */
  type?: 'danger';
  /** Shows a spinner, and can't be pressed. */
  loading?: boolean;
  disabled?: boolean;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type Props = { btns: readonly BmButton[]; style?: StyleProp<ViewStyle> };

/** The bar with buttons at the lower end of a page or a sheet. */
export const BmBtnGroup = ({ btns, style }: Props) => (
  <View style={[styles.bar, style]}>
    {btns.map(({ label, type, style: own, ...button }) => (
      <KitButton
        key={label}
        type={type === 'danger' ? 'primary' : 'ghost'}
        style={[styles.button, own]}
        {...button}
      >
        {label}
      </KitButton>
    ))}
  </View>
);

const styles = createStyle({
  bar: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  button: { flex: 1, height: 40, paddingHorizontal: 8, borderRadius: 20 },
});
