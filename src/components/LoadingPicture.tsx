/*
 * Centres a spinner of the given colour in a box that the caller's style can size or realign.
 */
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';

type Props = { color: string; style?: StyleProp<ViewStyle> };

export function LoadingPicture({ color, style }: Props) {
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center' }, style]}>
      <ActivityIndicator color={color} />
    </View>
  );
}
