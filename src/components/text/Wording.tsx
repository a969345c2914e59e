import { Children } from 'react';
import { Text, type TextProps } from 'react-native';

/** Words in the look of their place; what has no words in it draws itself. */
export function Wording({ children, ...look }: TextProps) {
  const hasWords = Children.toArray(children).some((part) => typeof part !== 'object');
  return hasWords ? <Text {...look}>{children}</Text> : children;
}
