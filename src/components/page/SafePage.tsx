import type { ColorValue, ViewProps } from 'react-native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStyle } from '@/components/theme';
import { tellTouch } from './touches';

type Inset = 'never' | 'always';

export type SafePageProps = ViewProps & {
  /** The edges padded by the device's insets; by default the bottom only. */
  forceInset?: { top?: Inset; bottom?: Inset };
  /** Colour of the strip under the content, where the bottom inset is. */
  bottomColor?: ColorValue;
};

/** A screen's outer container. */
export function SafePage({ forceInset, bottomColor, style, children, ...rest }: SafePageProps) {
  const insets = useSafeAreaInsets();
  const { top, bottom } = { top: 'never', bottom: 'always', ...forceInset };
  const paddingTop = top === 'never' ? 0 : insets.top;
  const paddingBottom = bottom === 'never' ? 0 : insets.bottom;
  return (
    <View
      onTouchStart={tellTouch}
      {...rest}
      style={[styles.page, style, { paddingTop, paddingBottom }]}
    >
      {children}
      {bottomColor && paddingBottom ? (
        <View style={[styles.strip, { height: paddingBottom, backgroundColor: bottomColor }]} />
      ) : null}
    </View>
  );
}

const styles = createStyle({
  page: { flex: 1, backgroundColor: '$colorBackground' },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
