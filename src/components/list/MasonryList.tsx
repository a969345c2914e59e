import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { RecyclingList } from './RecyclingList';

type Part = FlashListProps<unknown>['ListHeaderComponent'];
type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export interface MasonryListHandle extends Pick<FlashListRef<unknown>, 'computeVisibleIndices'> {
  scrollTo: (to: { y?: number; animated?: boolean }) => void;
}

export interface MasonryListProps<Item>
  extends Omit<
    FlashListProps<Item>,
    | 'renderItem'
    | 'onEndReached'
    | 'masonry'
    | 'onScroll'
    | 'horizontal'
    | 'refreshing'
    | 'onRefresh'
  > {
  renderItem: (info: { item: Item; i: number }) => ReactElement | null | undefined;
  onEndReached?: () => void;
  /** Gets every scroll event. */
  onScollCallback?: (event: ScrollEvent) => void;
  loading?: boolean;
  /** Shown after the columns while `loading`. */
  LoadingView?: ReactElement | null;
  /** Style of the list itself; `style` is that of the columns, and insets them. */
  containerStyle?: StyleProp<ViewStyle>;
  innerRef?: Ref<MasonryListHandle>;
  /** Without effect: the columns have no keys of their own. */
  keyPrefix?: string;
}

const QUIET_MS = 300;

/**
 * Deals its items into columns: item i stands in column i modulo `numColumns`. It recycles its rows;
 * with `scrollEnabled` false it draws them all, for a page that scrolls around it.
 */
export function MasonryList<Item>({
  data,
  renderItem,
  keyExtractor,
  numColumns = 2,
  onEndReached,
  onEndReachedThreshold,
  onScollCallback,
  loading,
  LoadingView,
  ListFooterComponent,
  containerStyle,
  style,
  innerRef,
  ...rest
}: MasonryListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const quietUntil = useRef(0);
  useImperativeHandle(innerRef, () => ({
    scrollTo: ({ y = 0, animated = true }) =>
      list.current?.scrollToOffset({ offset: y, animated, skipFirstItemOffset: true }),
    computeVisibleIndices: () =>
      list.current?.computeVisibleIndices() ?? { startIndex: -1, endIndex: -1 },
  }));

  const scrolled = (event: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const end = contentSize.height * (1 - (onEndReachedThreshold || 0.1));
    const now = performance.now();
    if (layoutMeasurement.height + contentOffset.y >= end && now >= quietUntil.current) {
      quietUntil.current = now + QUIET_MS;
      onEndReached?.();
    }
    onScollCallback?.(event);
  };

  const cell = (item: Item, i: number) => (
    // The key keeps a tile's state from going to the next one that gets its views.
    <View
      key={keyExtractor?.(item, i) ?? i}
      style={{ alignItems: i % numColumns === 0 ? 'flex-start' : 'flex-end' }}
    >
      {renderItem({ item, i })}
    </View>
  );

  const footer = (
    <>
      {loading ? LoadingView : null}
      {element(ListFooterComponent)}
    </>
  );

  if (rest.scrollEnabled === false)
    return (
      <View style={containerStyle}>
        <View style={rest.ListHeaderComponentStyle}>{element(rest.ListHeaderComponent)}</View>
        {data?.length ? (
          <View style={[{ flexDirection: 'row' }, style]}>
            {Array.from({ length: numColumns }, (_, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place.
              <View key={column} style={{ flex: 1 / numColumns }}>
                {data.map((item, i) => (i % numColumns === column ? cell(item, i) : null))}
              </View>
            ))}
          </View>
        ) : (
          element(rest.ListEmptyComponent)
        )}
        {footer}
      </View>
    );

  // The list would apply insets to all its content, but `style` means the columns alone.
  const {
    paddingHorizontal = 0,
    paddingLeft = paddingHorizontal,
    paddingRight = paddingHorizontal,
  } = StyleSheet.flatten(style) ?? {};
  const outset = { marginLeft: -Number(paddingLeft), marginRight: -Number(paddingRight) };

  return (
    <RecyclingList
      {...rest}
      ref={list}
      masonry
      optimizeItemArrangement={false}
      numColumns={numColumns}
      data={data}
      renderItem={({ item, index }) => cell(item, index)}
      keyExtractor={keyExtractor}
      onScroll={scrolled}
      ListHeaderComponentStyle={[outset, rest.ListHeaderComponentStyle]}
      ListEmptyComponentStyle={outset}
      ListFooterComponent={footer}
      ListFooterComponentStyle={outset}
      style={containerStyle}
      contentContainerStyle={[rest.contentContainerStyle, style]}
    />
  );
}

function element(part: Part): ReactElement | null {
  if (!part) return null;
  if (typeof part === 'object' && 'props' in part) return part as ReactElement;
  const Component = part as React.ComponentType;
  return <Component />;
}
