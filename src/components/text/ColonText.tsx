import { memo } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

/** Stands between a label and its value. */
export const ColonText = memo(function ColonText({ style }: { style?: StyleProp<TextStyle> }) {
  return <Text style={style}>: </Text>;
});
