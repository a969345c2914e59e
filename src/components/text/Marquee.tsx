import { useState } from 'react';
import { Animated, Easing, Platform, Text, type TextProps, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { useOnShow } from '@/kernel/page';

/** Points a second: slow enough to be read. */
const SPEED = 40;
const GAP = 48;

/** One line of text. If it is too long for its place, it runs through again and again. */
export function Marquee({ text, style }: Pick<TextProps, 'style'> & { text: string }) {
  const [offset] = useState(() => new Animated.Value(0));
  const [place, setPlace] = useState(0);
  const [length, setLength] = useState(0);
  const way = place && length > place ? length + GAP : 0;

  useOnShow(() => {
    offset.setValue(0);
    if (!way) return;
    const loop = Animated.loop(
      Animated.timing(offset, {
        toValue: -way,
        duration: (way / SPEED) * 1000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [way]);

  return (
    <View
      accessible
      accessibilityLabel={text}
      style={styles.place}
      onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.line, { transform: [{ translateX: offset }] }]}>
        <Text
          numberOfLines={1}
          style={style}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        >
          {text}
        </Text>
        {way ? (
          <Text aria-hidden numberOfLines={1} style={style}>
            {text}
          </Text>
        ) : null}
      </Animated.View>
    </View>
  );
}

const styles = createStyle({
  place: { flex: 1, height: 20, overflow: 'hidden' },
  // Longer than any text, which would otherwise be cut at the edge of its place.
  line: { position: 'absolute', left: 0, width: 10_000, flexDirection: 'row', columnGap: GAP },
});
