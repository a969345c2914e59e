import type { TextInputProps, TextStyle } from 'react-native';

/** Centres a field's text vertically, which phones do by themselves: see the twin of this file. */
export const fieldLine = (_field: TextInputProps): TextStyle | undefined => undefined;
