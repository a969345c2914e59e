/*
 * Keeps the offset of a scroll view inside its content and tells the app when it moves. `scrollTo`
 * is the path shared by commands, layout and the keyboard: it clamps against `rangeOf`, stores
 * `view.offset`, and only then emits, as `tellScroll` reads the stored offset. `rangeOf` depends
 * on the boxes of the view and its content, so it holds only for the latest layout.
 */
import { emit } from '../renderer/events';
import { placeOf } from '../renderer/places';
import { childrenOf, isWithin, propsOf, type View } from '../renderer/view';
import { soon } from '../tasks';
import { focusedField } from './field';
import type { NativeView } from './nativeView';

/**
 * The name of the view decides the axis. The other axis has range 0, so `scrollTo` sets it to 0
 * whatever is asked.
 */
const isAcross = ({ name }: View) => name === 'AndroidHorizontalScrollView';

/** The size of the content: the last child, as a pull-to-refresh control may come before it. */
const contentOf = (view: View) => childrenOf(view).at(-1)?.box ?? { width: 0, height: 0 };

/** How far it can be scrolled. */
export function rangeOf(view: View) {
  const { width = 0, height = 0 } = view.box ?? {};
  const content = contentOf(view);
  return {
    x: isAcross(view) ? Math.max(0, content.width - width) : 0,
    y: isAcross(view) ? 0 : Math.max(0, content.height - height),
  };
}

/**
 * With content 1000 high in a box of 600 the range is 400: 450 becomes 400 and -20 becomes 0.
 */
const within = (value: number, most: number) => Math.max(0, Math.min(value, most));

export function scrollTo(view: View, x: number, y: number) {
  const range = rangeOf(view);
  view.offset = { x: within(x, range.x), y: within(y, range.y) };
  tellScroll(view, 'topScroll');
}

/** ScrollEvent.kt: getEventData. */
export function tellScroll(view: View, type: string) {
  const { width = 0, height = 0 } = view.box ?? {};
  const content = contentOf(view);
  const payload = {
    contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
    contentOffset: view.offset,
    contentSize: { width: content.width, height: content.height },
    layoutMeasurement: { width, height },
    velocity: { x: 0, y: 0 },
    responderIgnoreScroll: true,
  };
  emit(view, type, payload, 'continuous');
}

/** Scrolls to the field that has the keyboard, as Android's ScrollView does when it gets smaller. */
function followField(view: View) {
  const field = focusedField();
  const [box, room] = [field && placeOf(field), placeOf(view)];
  if (!field || !box || !room || !isWithin(field, view)) return;
  const hidden = box.y + box.height - room.y - room.height;
  // A field at y 500 with height 40 in a room from y 0 with height 300 has 240 hidden, so the
  // offset grows by 240. Zero or less means that its lower edge is in sight already.
  if (hidden > 0) scrollTo(view, view.offset.x, view.offset.y + hidden);
}

/** ReactScrollView.java, ReactHorizontalScrollView.java. */
export const scrollView: NativeView = {
  update(view, before) {
    const { contentOffset } = propsOf(view);
    // Taken from the first props only; later updates must not undo what has been scrolled since.
    if (!before && contentOffset) view.offset = contentOffset as View['offset'];
  },
  placed(view, before) {
    const { x, y } = view.offset;
    const range = rangeOf(view);
    // Content that got shorter can leave the offset past its end. An offset that still fits is
    // left alone, without an event.
    if (x > range.x || y > range.y) scrollTo(view, x, y);
    if (before && view.box && view.box.height < before.height) soon(() => followField(view));
  },
  commands: {
    scrollTo,
    scrollToEnd(view) {
      const { x, y } = rangeOf(view);
      scrollTo(view, x, y);
    },
  },
};
