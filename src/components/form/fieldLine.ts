import type { TextStyle } from 'react-native';

/** The line of a field that is 40 high. */
export const fieldLine: TextStyle = {};
