import { createContext, type ReactNode, use } from 'react';
import {
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';

const CardPress = createContext<(() => unknown) | undefined>(undefined);

type CardProps = Omit<TouchableOpacityProps, 'onPress' | 'disabled'> & {
  /** Without it the card can't be opened. */
  onPress?: () => unknown;
};

/**
 * A card that opens wherever a finger taps it, and holds buttons of its own. Screen readers find no
 * button within a button: for them the card is opened by its `CardTitle`, a neighbour of the others.
 */
export const PressCard = ({ onPress, ...rest }: CardProps) => (
  <CardPress value={onPress}>
    <TouchableOpacity
      activeOpacity={0.8}
      {...rest}
      accessible={false}
      focusable={false}
      disabled={!onPress}
      onPress={onPress && (() => onPress())}
    />
  </CardPress>
);

type TitleProps = {
  /** What opens, for people who can't see the card. */
  name: string | undefined;
  role?: 'link' | 'button';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The part of a card that names it. Taps go through to the card. */
export function CardTitle({ name, role = 'link', style, children }: TitleProps) {
  const press = use(CardPress);
  if (!press) return <View style={style}>{children}</View>;
  return (
    <View
      accessible
      tabIndex={0}
      accessibilityRole={role}
      accessibilityLabel={name}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={() => press()}
      style={style}
    >
      {children}
    </View>
  );
}

const ACTIVATE = [{ name: 'activate' }];
