import { createContext, use } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, View, type ViewProps } from 'react-native';

const CardPress = createContext<(() => unknown) | undefined>(undefined);

type CardProps = Omit<TouchableOpacityProps, 'onPress' | 'disabled'> & {
  /** Without it the card can't be opened. */
  onPress?: () => unknown;
};

/**
 * A card that opens wherever a finger taps it, and holds buttons of its own. Screen readers find no
 * button within a button: for them the card is opened by its `CardTitle`, a neighbour of the others.
 */
export const PressCard = ({ onPress, activeOpacity = 0.8, ...rest }: CardProps) => (
  <CardPress value={onPress}>
    {onPress ? (
      <TouchableOpacity
        {...rest}
        activeOpacity={activeOpacity}
        accessible={false}
        focusable={false}
        onPress={() => onPress()}
      />
    ) : (
      // A touchable that is disabled would disable the fields and buttons within, too.
      <View {...rest} />
    )}
  </CardPress>
);

type TitleProps = Omit<ViewProps, 'role'> & {
  /** What opens, for people who can't see the card. */
  name: string | undefined;
  role?: 'link' | 'button' | 'checkbox';
};

/** The part of a card that names it. Taps go through to the card. */
export function CardTitle({ name, role = 'link', ...rest }: TitleProps) {
  const press = use(CardPress);
  if (!press) return <View {...rest} />;
  return (
    <View
      {...rest}
      accessible
      tabIndex={0}
      accessibilityRole={role}
      accessibilityLabel={name}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={() => press()}
    />
  );
}

const ACTIVATE = [{ name: 'activate' }];
