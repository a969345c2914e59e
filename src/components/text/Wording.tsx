import { Children } from 'react';
import { Text, type TextProps } from 'react-native';

/** Draws text in the given style; an element without text is drawn as it is. */
export function Wording({ children, ...look }: TextProps) {
  const hasWords = Children.toArray(children).some((part) => typeof part !== 'object');
  return hasWords ? <Text {...look}>{children}</Text> : children;
}
