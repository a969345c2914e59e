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
 * A list that draws only the rows near the screen, and asks for more at most once for each fling,
 * never before the first one. It fills its parent, which must have a height of its own: never put
 * it into a scroll view.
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
  const lastScroll = useRef(0);

  const endReached = () => {
    if (!armed.current) return;
    armed.current = false;
    onEndReached?.();
  };

  // The list reports its end once for the same rows. A fling that starts there asks again, else a
  // list would never grow after a page that failed, or after it was dragged to its end.
  const fling = (event: ScrollEvent) => {
    armed.current = true;
    if (isNearEnd(event, onEndReachedThreshold ?? 0, rest.horizontal)) endReached();
  };

  const scrolled = (event: ScrollEvent) => {
    if (Platform.OS === 'web') {
      const now = Date.now();
      if (now - lastScroll.current > REST_MS) fling(event);
      lastScroll.current = now;
    }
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
      onEndReached={endReached}
      onEndReachedThreshold={onEndReachedThreshold}
      onMomentumScrollBegin={fling}
    />
  );
}

function isNearEnd({ nativeEvent }: ScrollEvent, threshold: number, horizontal?: boolean | null) {
  const { contentOffset, contentSize, layoutMeasurement } = nativeEvent ?? {};
  if (!contentOffset || !contentSize || !layoutMeasurement) return false;
  const [offset, content, visible] = horizontal
    ? [contentOffset.x, contentSize.width, layoutMeasurement.width]
    : [contentOffset.y, contentSize.height, layoutMeasurement.height];
  return offset + visible * (1 + threshold) >= content;
}
