import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { SwipeableProps, SwipeEvents } from './swipe';

/**
 * Does what the gesture library's `Swipeable` does. That library is larger than most features, and all
 * later screens would wait for it.
 */
export function Swipeable({
  ref,
  width,
  renderRightActions,
  style,
  children,
  ...events
}: SwipeableProps) {
  const newest = useRef<SwipeEvents>(events);
  useEffect(() => {
    newest.current = events;
  });
  const content = useRef<View>(null);
  const [slide] = useState(createSlide);
  // A row that never slid is drawn as any other: most of a long list are.
  const [isSliding, setSliding] = useState(false);
  useEffect(() => {
    slide.listen((name) => {
      if (name === 'onSwipeableOpenStartDrag') setSliding(true);
      newest.current[name]();
    });
    // React Native's views don't pass on clicks in their capture phase.
    const row = content.current as unknown as HTMLElement;
    row.addEventListener('click', slide.checkClick, { capture: true });
    slide.x.addListener(({ value }) => {
      row.style.transform = value ? `translateX(${value}px)` : '';
    });
  }, [slide]);
  useEffect(() => slide.setWidth(width), [slide, width]);
  useImperativeHandle(ref, () => ({ close: slide.close, reset: slide.reset }), [slide]);

  return (
    <View style={isSliding && styles.place}>
      {isSliding ? <View style={styles.actions}>{renderRightActions()}</View> : null}
      <View ref={content} {...slide.panHandlers} style={[styles.content, style]}>
        {children}
      </View>
    </View>
  );
}

/** From this distance on, a sideways move is a slide. */
const SLIP = 8;

function createSlide() {
  const x = new Animated.Value(0);
  let width = 0;
  /** Where the row stands, or is on its way to. */
  let place = 0;
  let hasSlid = false;
  let tell: (name: keyof SwipeEvents) => void = () => {};

  function glide(to: number) {
    if (to < 0 && place === 0) tell('onSwipeableWillOpen');
    place = to;
    Animated.timing(x, { toValue: to, duration: 200, useNativeDriver: false }).start(
      ({ finished }) => {
        if (finished && to === 0) tell('onSwipeableClose');
      },
    );
  }

  const { panHandlers } = PanResponder.create({
    // An open row takes every touch, and closes.
    onStartShouldSetPanResponderCapture: () => {
      hasSlid = false;
      return place < 0;
    },
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
      dx < -SLIP && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderGrant: () => {
      hasSlid = true;
      x.stopAnimation();
      if (place === 0) tell('onSwipeableOpenStartDrag');
    },
    onPanResponderMove: (_, { dx }) => x.setValue(Math.min(0, Math.max(-width, place + dx))),
    onPanResponderRelease: (_, { dx, vx }) => {
      const isTap = Math.abs(dx) < SLIP;
      glide(!isTap && place + dx + vx * 100 < -width / 2 ? -width : 0);
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => glide(place),
  });

  /** After a slide, the release must not count as a click on what lies under the finger. */
  const checkClick = (event: Event) => {
    if (!hasSlid) return;
    event.stopPropagation();
    event.preventDefault();
  };

  return {
    x,
    panHandlers,
    checkClick,
    close: () => place < 0 && glide(0),
    reset() {
      place = 0;
      x.setValue(0);
    },
    setWidth: (actions: number) => {
      width = actions;
    },
    listen: (listener: typeof tell) => {
      tell = listener;
    },
  };
}

const styles = createStyle({
  place: { overflow: 'hidden' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  // The browser scrolls up and down itself; sideways moves are left to this row.
  content: { touchAction: 'pan-y' } as object,
});
