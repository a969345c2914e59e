import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, type View } from 'react-native';
import { isWeb } from './platform';

export type ViewPlace = {
  /** Place in the parent. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Place on the screen. */
  pageX: number;
  pageY: number;
};

/** Measures a view once it is laid out. */
export const getCompLocation = (viewRef: RefObject<View | null>) =>
  new Promise<ViewPlace>((done) => {
    const measure = () =>
      viewRef.current?.measure((x, y, width, height, pageX, pageY) =>
        done({ x, y, width, height, pageX, pageY }),
      );
    if (isWeb) measure();
    else setTimeout(measure, 0);
  });

/** One plain record of a style, where the platform needs one. */
export const getStyle = <T>(style: StyleProp<T>) =>
  isWeb || typeof style === 'number' ? StyleSheet.flatten(style) : style;
