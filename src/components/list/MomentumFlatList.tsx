import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { Fragment, type Ref, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { RecyclingList } from './RecyclingList';

export type MomentumFlatListProps<Row> = FlashListProps<Row> & {
  ref?: Ref<FlashListRef<Row>>;
  /** Both without effect: the list knows by itself how many rows the screen takes. */
  initialNumToRender?: number;
  windowSize?: number;
};
export type MomentumFlatListRef<Row> = FlashListRef<Row>;
type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Browsers report no momentum: a scroll after this much rest counts as a new fling. */
const REST_MS = 150;

/**
 * A list that draws only the rows near the screen. It calls `onEndReached` only after a fling: once for
 * each, and again when new rows have come and their end is still near. It fills its parent, which must
 * have a height of its own: never put it into a scroll view.
 */
export function MomentumFlatList<Row>({
  onEndReached,
  onEndReachedThreshold = 0.5,
  onScroll,
  renderItem,
  keyExtractor,
  ref,
  ...rest
}: MomentumFlatListProps<Row>) {
  const armed = useRef(false);
  const lastScroll = useRef(Number.NEGATIVE_INFINITY);
  const place = useRef<Partial<NativeScrollEvent>>({});
  const rows = rest.data?.length ?? 0;
  /** How many rows there were when more was asked for. */
  const askedAt = useRef(Number.POSITIVE_INFINITY);

  const ask = () => {
    armed.current = false;
    askedAt.current = rows;
    onEndReached?.();
  };
  // A long fling may also reach the end of the rows that it has loaded.
  const endReached = () => {
    if (armed.current || rows > askedAt.current) ask();
  };
  const isEndNear = (at: Partial<NativeScrollEvent> | undefined) =>
    isNearEnd(at, onEndReachedThreshold ?? 0, rest.horizontal);

  // The list reports its end once for the same rows. A fling that starts there asks again, else a
  // list would never grow after a page that failed, or after it was dragged to its end.
  const fling = (event: ScrollEvent) => {
    armed.current = true;
    if (isEndNear(event.nativeEvent)) endReached();
  };

  const sizeChanged = (width: number, height: number) => {
    // Fewer rows than before belong to a new list.
    if (rows < askedAt.current) askedAt.current = Number.POSITIVE_INFINITY;
    // A user who is at the end already can't fling any further.
    if (rows > askedAt.current && isEndNear({ ...place.current, contentSize: { width, height } }))
      ask();
    rest.onContentSizeChange?.(width, height);
  };

  const scrolled = (event: ScrollEvent) => {
    place.current = event.nativeEvent;
    if (Platform.OS === 'web') {
      const now = performance.now();
      if (now - lastScroll.current > REST_MS) armed.current = true;
      lastScroll.current = now;
    }
    // The list may have reported this end before the fling.
    if (isEndNear(event.nativeEvent)) endReached();
    onScroll?.(event);
  };

  const row: typeof renderItem = (info) => (
    // The list hands the views of a row that scrolled away to another one. What the row remembered,
    // a count or an open menu, must not go along.
    <Fragment key={keyExtractor?.(info.item, info.index) ?? info.index}>
      {renderItem?.(info)}
    </Fragment>
  );

  return (
    <RecyclingList
      {...rest}
      renderItem={row}
      keyExtractor={keyExtractor}
      ref={ref}
      onScroll={scrolled}
      onContentSizeChange={sizeChanged}
      onEndReached={endReached}
      onEndReachedThreshold={onEndReachedThreshold}
      onMomentumScrollBegin={fling}
    />
  );
}

function isNearEnd(
  { contentOffset, contentSize, layoutMeasurement }: Partial<NativeScrollEvent> = {},
  threshold: number,
  horizontal?: boolean | null,
) {
  if (!contentOffset || !contentSize || !layoutMeasurement) return false;
  const [offset, content, visible] = horizontal
    ? [contentOffset.x, contentSize.width, layoutMeasurement.width]
    : [contentOffset.y, contentSize.height, layoutMeasurement.height];
  // In browsers a list that goes out of sight scrolls once more, without any size.
  return visible > 0 && offset + visible * (1 + threshold) >= content;
}
