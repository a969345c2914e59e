import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

export type MomentumFlatListProps<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };
export type MomentumFlatListRef<Row> = FlashListRef<Row>;

/** Browsers report no momentum: a scroll after this much rest counts as a new fling. */
const REST_MS = 150;

/**
 * A recycling list that asks for more rows at most once for each fling, and never before the first
 * one. It fills its parent, which must have a height of its own: never put it into a scroll view.
 */
export function MomentumFlatList<Row>({
  onEndReached,
  onEndReachedThreshold = 0.5,
  onScroll,
  ref,
  ...rest
}: MomentumFlatListProps<Row>) {
  const fling = useRef({ armed: false, endWaits: undefined as typeof rest.data, lastScroll: 0 });

  const endReached = () => {
    const state = fling.current;
    if (state.armed) {
      state.armed = false;
      state.endWaits = undefined;
      onEndReached?.();
    } else state.endWaits = rest.data;
  };

  // The list reports its end once for the same rows. A report that came between two flings is kept
  // for the next one, else a list that was dragged to its end would never grow.
  const arm = () => {
    const state = fling.current;
    state.armed = true;
    if (state.endWaits && state.endWaits === rest.data) endReached();
  };

  const scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const state = fling.current;
    if (Platform.OS === 'web') {
      const now = Date.now();
      if (now - state.lastScroll > REST_MS) arm();
      state.lastScroll = now;
    }
    onScroll?.(event);
  };

  return (
    <FlashList
      // Wide scroll bars of a browser change the width of the rows, which lays the list out again.
      showsVerticalScrollIndicator={Platform.OS !== 'web'}
      {...rest}
      ref={ref}
      onScroll={scrolled}
      onEndReached={endReached}
      onEndReachedThreshold={onEndReachedThreshold}
      onMomentumScrollBegin={arm}
    />
  );
}
