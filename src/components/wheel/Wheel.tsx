import { useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import { rowAt, type WheelProps } from './types';
import { WheelRow } from './WheelRow';

/** One turning column: a list that snaps to its rows. */
export function Wheel({
  labels,
  index,
  onRest,
  itemHeight,
  height,
  itemStyle,
  isNarrow,
  name,
}: WheelProps) {
  const list = useRef<ScrollView>(null);
  const shown = useRef(index);
  const [start] = useState({ x: 0, y: index * itemHeight });

  const turnTo = (row: number, animated: boolean) =>
    list.current?.scrollTo({ y: row * itemHeight, animated });

  useEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    turnTo(index, false);
  }, [index, itemHeight]);

  const rest = (row: number) => {
    if (row === shown.current) return;
    shown.current = row;
    onRest(row);
  };

  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    rest(rowAt(nativeEvent.contentOffset.y, itemHeight, labels.length));

  return (
    <ScrollView
      ref={list}
      accessibilityRole="radiogroup"
      accessibilityLabel={name}
      style={{ height }}
      contentContainerStyle={{ paddingVertical: (height - itemHeight) / 2 }}
      contentOffset={start}
      onContentSizeChange={() => turnTo(shown.current, false)}
      snapToInterval={itemHeight}
      decelerationRate="fast"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      onMomentumScrollEnd={settle}
      onScrollEndDrag={(event) => {
        // A finger that lifts without a fling is followed by no momentum.
        if (Math.abs(event.nativeEvent.velocity?.y ?? 0) < 0.05) settle(event);
      }}
    >
      {labels.map((label, row) => (
        <WheelRow
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, rows never move.
          key={row}
          label={label}
          selected={row === index}
          height={itemHeight}
          style={itemStyle}
          isSmall={isNarrow && label.length > 5}
          onPress={() => {
            turnTo(row, true);
            rest(row);
          }}
        />
      ))}
    </ScrollView>
  );
}
