/*
 * Plays an SVGA animation in a frame that is imported when first rendered; `Suspense` has no
 * fallback, so the place stays empty until then.
 */
import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = {
  /** Address of the animation file. */
  source: string;
  style?: StyleProp<ViewStyle>;
};

const SvgaFrame = lazy(() => import('./SvgaFrame'));

export const SvgaPlayer = ({ source, style }: Props) => (
  <View pointerEvents="none" style={style}>
    <Suspense>
      <SvgaFrame source={source} />
    </Suspense>
  </View>
);

export { SvgaPlayer as RNSvgaPlayer };
