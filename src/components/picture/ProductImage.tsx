import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { createStyle } from '@/components/theme';
import { isAndroid } from '@/kernel/platform';
import type { CachedImageProps } from './CachedImage';
import { thumbUrl } from './imageUrl';
import { SafeImage } from './SafeImage';

type Props = Omit<CachedImageProps, 'source' | 'style'> & {
  src?: string | null;
  width?: number;
  height?: number;
  /** Asks for one common size, so that cards of different sizes share a copy. */
  useResize?: boolean;
  resizeWidth?: number;
  resizeHeight?: number;
  style?: StyleProp<ViewStyle>;
  /** Marks over the picture, which place themselves. */
  children?: ReactNode;
};

/**
 * The thumbnail of goods. Some are photographed on white, others on a colour: a slight shade gives all
 * of them the same edge.
 */
export function ProductImage({
  src,
  width = 96,
  height = 96,
  style,
  useResize = false,
  resizeWidth = 96,
  resizeHeight = 96,
  children,
  ...rest
}: Props) {
  const size =
    useResize && isAndroid ? { width: resizeWidth, height: resizeHeight } : { width, height };
  return (
    <View style={[styles.frame, { width, height }, style]}>
      <SafeImage
        source={thumbUrl({ src, ...size })}
        resizeMode="cover"
        {...rest}
        style={styles.picture}
      />
      <View pointerEvents="none" style={styles.shade} />
      {children}
    </View>
  );
}

const whole = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 } as const;

const styles = createStyle({
  frame: { borderRadius: 6, overflow: 'hidden' },
  picture: whole,
  shade: { ...whole, backgroundColor: 'rgba(0, 0, 0, 0.03)' },
});
