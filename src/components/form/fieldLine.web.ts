import type { TextStyle } from 'react-native';

/** Browsers put Chinese text below the middle, unless its line is as high as the field. */
export const fieldLine: TextStyle = { lineHeight: 40 };
