import { Animated, Dimensions, Easing, type GestureResponderEvent, Platform } from 'react-native';
import { follow, type Grip, gripOf, type Placement, RESTING, settled } from './zoom';

const useNativeDriver = Platform.OS !== 'web';
const animated = (value: number) => new Animated.Value(value, { useNativeDriver });

const DOUBLE_TAP_SCALE = 2.5;
/** Milliseconds between the taps of a double tap, and points that a tap may move. */
const TAP = { pause: 300, slip: 12 };
/** Points a millisecond: a swipe this fast turns the page however short it is. */
const FLICK = 0.3;

type Hold = { fingers: number; from: Grip; place: Placement; row: number };

/** One finger turns the pages or moves an enlarged one, two fingers or a double tap enlarge it. */
export function createZoomGestures(count: number, first: number, onTurn: (page: number) => void) {
  /** The place in the row of pages, counted in pages. */
  const row = animated(first);
  const zooms = Array.from({ length: count }, () => ({
    scale: animated(1),
    x: animated(0),
    y: animated(0),
  }));
  /** Width ÷ height of the pictures that have loaded. */
  const ratios: number[] = [];

  let page = first;
  let at = { place: RESTING, row: first };
  let hold: Hold | undefined;
  let finger = { x: 0, y: 0, time: 0, speed: 0, moved: false };
  let lastTap = { x: 0, y: 0, time: 0 };

  const screen = () => Dimensions.get('window');
  const settle = (place: Placement) => {
    const { width, height } = screen();
    return settled(place, ratios[page] ?? width / height, { width, height });
  };

  function move(place: Placement, rowAt: number, set: (value: Animated.Value, to: number) => void) {
    at = { place, row: rowAt };
    set(row, rowAt);
    const zoom = zooms[page];
    if (!zoom) return;
    set(zoom.scale, place.scale);
    set(zoom.x, place.x);
    set(zoom.y, place.y);
  }
  const jump = (value: Animated.Value, to: number) => value.setValue(to);
  const glide = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: 220,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    }).start();

  function turnTo(next: number) {
    const target = Math.max(0, Math.min(count - 1, next));
    move(target === page ? settle(at.place) : RESTING, target, glide);
    if (target === page) return;
    page = target;
    onTurn(target);
  }

  function grab({ nativeEvent: { touches } }: GestureResponderEvent) {
    hold = { fingers: touches.length, from: gripOf(touches, screen()), ...at };
  }

  function drag(event: GestureResponderEvent) {
    const { touches, pageX, pageY } = event.nativeEvent;
    if (!hold) return;
    if (touches.length < hold.fingers) {
      // Two fingers never lift at the same time: what the last one still does moves nothing.
      hold = undefined;
      return turnTo(page);
    }
    if (touches.length > hold.fingers) return grab(event);
    const to = gripOf(touches, screen());
    const place = follow(hold.place, hold.from, to);
    if (touches.length > 1) {
      finger.moved = true;
      return move(place, hold.row, jump);
    }

    const time = Date.now();
    const speed = (pageX - finger.x) / Math.max(1, time - finger.time);
    const moved = finger.moved || Math.hypot(to.x - hold.from.x, to.y - hold.from.y) > TAP.slip;
    finger = { x: pageX, y: pageY, time, speed, moved };
    // Once the picture has reached its edge, the finger moves the row of pages; less so at the row's ends.
    const kept = settle(place);
    const rowAt = hold.row - (place.x - kept.x) / screen().width;
    const isBeyond = rowAt < 0 || rowAt > count - 1;
    move(kept, isBeyond ? page + (rowAt - page) / 3 : rowAt, jump);
  }

  function release() {
    if (!finger.moved) return tap();
    const offset = at.row - page;
    const isFlick =
      Date.now() - finger.time < 100 && Math.abs(finger.speed) > FLICK && offset * finger.speed < 0;
    turnTo(isFlick || Math.abs(offset) > 0.5 ? page + Math.sign(offset) : page);
  }

  function tap() {
    const { x, y } = finger;
    const time = Date.now();
    const isSecond =
      time - lastTap.time < TAP.pause && Math.hypot(x - lastTap.x, y - lastTap.y) < 3 * TAP.slip;
    lastTap = { x, y, time: isSecond ? 0 : time };
    if (!isSecond) return turnTo(page);
    const grip = gripOf([{ pageX: x, pageY: y }], screen());
    const enlarged = follow(RESTING, grip, { ...grip, spread: DOUBLE_TAP_SCALE });
    move(at.place.scale > 1 ? RESTING : settle(enlarged), page, glide);
  }

  const handlers = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant(event: GestureResponderEvent) {
      const { pageX: x, pageY: y } = event.nativeEvent;
      finger = { x, y, time: Date.now(), speed: 0, moved: false };
      grab(event);
    },
    onResponderMove: drag,
    onResponderRelease: release,
    onResponderTerminate: () => turnTo(page),
  };
  const setRatio = (of: number, ratio: number) => {
    ratios[of] = ratio;
  };
  return { row, zooms, handlers, turnTo, setRatio };
}
