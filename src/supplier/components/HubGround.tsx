/*
 * Lays one cached picture twice in a clipped box and animates only the upper one, so the lower
 * still fills the box while the upper is transparent. Showing the page starts an endless loop on
 * two values kept in state, and the returned function stops it.
 */
import { useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { useOnShow } from '@/kernel/page';
import { hubPictures } from '../pictures';

/**
 * The web has no native animation driver. Elsewhere it can carry this loop, because scale and
 * opacity don't affect layout.
 */
const useNativeDriver = Platform.OS !== 'web';

/** The background of the suppliers' first page. While that is in front, a copy grows and fades over it. */
export function HubGround() {
  const [pulse] = useState(() => ({
    scale: new Animated.Value(1),
    opacity: new Animated.Value(1),
  }));
  useOnShow(() => {
    const glide = (value: Animated.Value, toValue: number, duration = 1000) =>
      Animated.timing(value, { toValue, duration, easing: Easing.linear, useNativeDriver });
    // One round takes two seconds: scale goes 1 to 2 while opacity goes 1 to 0, scale jumps back
    // in 0 ms while nothing can be seen, then opacity returns to 1.
    const loop = Animated.loop(
      Animated.sequence([
        Animated.parallel([glide(pulse.scale, 2), glide(pulse.opacity, 0)]),
        glide(pulse.scale, 1, 0),
        glide(pulse.opacity, 1),
      ]),
    );
    loop.start();
    return () => loop.stop();
  });
  const ground = (
    <CachedImage source={hubPictures.ground} resizeMode="stretch" style={StyleSheet.absoluteFill} />
  );
  return (
    <View style={styles.ground}>
      {ground}
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { opacity: pulse.opacity, transform: [{ scale: pulse.scale }] },
        ]}
      >
        {ground}
      </Animated.View>
    </View>
  );
}

const styles = createStyle({
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#12307E' },
});
