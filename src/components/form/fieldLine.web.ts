import { StyleSheet, type TextInputProps, type TextStyle } from 'react-native';

/** Browsers put Chinese text below the middle, unless its line is as high as the field. */
export function fieldLine({ multiline, style }: TextInputProps): TextStyle | undefined {
  const { height, lineHeight } = StyleSheet.flatten(style) ?? {};
  return multiline || lineHeight || typeof height !== 'number' ? undefined : { lineHeight: height };
}
