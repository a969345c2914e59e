/*
 * Wraps the scroll view and lets a round sign follow the finger. `watchPull` reports the distance,
 * which moves and fades in the sign; a release at `ENOUGH` or beyond starts the reload from
 * `useRefreshing`, and the sign waits at that distance until refreshing ends.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStyle, themes } from '@/components/theme';
import { LoadingPicture } from './LoadingPicture';
import { watchPull } from './pull';
import { type PullToRefreshProps, useRefreshing } from './useRefreshing';

/** Pulled this far, the page is loaded again when it is let go. */
const ENOUGH = 64;
/**
 * Side of the sign. At rest it lies this far above its offset, so with offset 0 the container's
 * hidden overflow cuts it off.
 */
const SIGN = 40;

/** Browsers know no refresh by pulling; the scroll view is drawn inside this one. */
export function PullToRefresh({ onRefresh, progressViewOffset = 0, children }: PullToRefreshProps) {
  const place = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [refreshing, refresh] = useRefreshing(onRefresh);
  // The pull is watched from the first mount on, with callbacks of that render; through this ref
  // they reach the latest `refresh` instead of the first one.
  const newest = useRef(refresh);
  useEffect(() => {
    newest.current = refresh;
  });

  useEffect(
    () =>
      watchPull(place.current as unknown as HTMLElement, {
        onPull: setPulled,
        onRelease: (distance) => {
          setPulled(0);
          if (distance >= ENOUGH) newest.current();
        },
      }),
    [],
  );

  // Pulled 32, the sign moves down 32 at opacity 0.5. Let go at 70, it rests at 64 while
  // refreshing, then returns to 0 and its picture is unmounted.
  const distance = Math.max(pulled, refreshing ? ENOUGH : 0);
  return (
    <View ref={place} style={styles.place}>
      {children}
      <View
        {...(refreshing && { accessibilityRole: 'progressbar', accessibilityLabel: '正在刷新' })}
        style={[
          styles.sign,
          refreshing && styles.gliding,
          {
            top: progressViewOffset - SIGN,
            opacity: Math.min(1, distance / ENOUGH),
            transform: [{ translateY: distance }],
          },
        ]}
      >
        {distance > 0 ? (
          <LoadingPicture color={themes.$primaryColor} style={StyleSheet.absoluteFill} />
        ) : null}
      </View>
    </View>
  );
}

const styles = createStyle({
  place: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIGN,
    height: SIGN,
    borderRadius: SIGN / 2,
    backgroundColor: '$white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.16)',
    pointerEvents: 'none',
  },
  gliding: { transitionProperty: 'transform', transitionDuration: '200ms' } as object,
});
