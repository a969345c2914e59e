import type { TextInputProps, TextStyle } from 'react-native';

/** What the line of a field needs to stand in its middle: phones see to it by themselves. */
export const fieldLine = (_field: TextInputProps): TextStyle | undefined => undefined;
