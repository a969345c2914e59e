/*
 * Turns a scrolling list into a choice of one row and reports the row once the list has come to
 * rest. A drag marks the wheel as turning; a slow lift, the end of momentum, a timer or a tap on a
 * row leads to rest(), which calls onRest if the row is new and then clears the mark. The refs
 * hold what must survive between scroll events without a new render.
 */
import { useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import { setTurning } from './turning';
import { rowAt, type WheelProps } from './types';
import { WheelRow } from './WheelRow';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** A released wheel that hasn't moved for this long has come to rest, even if the phone doesn't say so. */
const REST_MS = 300;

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
  // The row last settled on or asked for by the caller. The ref object itself also tells
  // setTurning which wheel is meant.
  const shown = useRef(index);
  // True from a lift with speed until rest or the next drag; the timer is set only in that time,
  // so a finger holding still doesn't settle the wheel.
  const runsOn = useRef(false);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [start] = useState({ x: 0, y: index * itemHeight });

  // The list is padded by half of what a row leaves free, 72 for a height of 180 and rows of 36,
  // so offset 72 puts row 2 in the middle.
  const turnTo = (row: number, animated: boolean) =>
    list.current?.scrollTo({ y: row * itemHeight, animated });

  // When the caller hands back the row just reported, there is nothing to scroll. For another row,
  // shown changes first, so that coming to rest there isn't reported as the user's turn.
  useEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    turnTo(index, false);
  }, [index, itemHeight]);

  // Several endings may follow one turn, such as the timer and then the end of momentum. The first
  // one reports; a later one on the same row finds it in shown and stays silent.
  const rest = (row: number) => {
    clearTimeout(resting.current);
    runsOn.current = false;
    if (row !== shown.current) {
      shown.current = row;
      onRest(row);
    }
    setTurning(shown, false);
  };
  const settle = ({ nativeEvent }: ScrollEvent) =>
    rest(rowAt(nativeEvent.contentOffset.y, itemHeight, labels.length));
  // Each scroll event puts the timer off again, so it fires once the events have stopped for
  // REST_MS.
  const settleLater = (event: ScrollEvent) => {
    clearTimeout(resting.current);
    const row = rowAt(event.nativeEvent.contentOffset.y, itemHeight, labels.length);
    if (runsOn.current) resting.current = setTimeout(() => rest(row), REST_MS);
  };

  useEffect(
    () => () => {
      // A wheel can be removed in mid-turn, as when DateRangeWheel changes sides; without this its
      // mark as turning would remain.
      clearTimeout(resting.current);
      setTurning(shown, false);
    },
    [],
  );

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
      scrollEventThrottle={16}
      onScrollBeginDrag={() => {
        clearTimeout(resting.current);
        runsOn.current = false;
        setTurning(shown, true);
      }}
      onScroll={settleLater}
      onScrollEndDrag={(event) => {
        // A finger that lifts without a fling is followed by no momentum.
        if (Math.abs(event.nativeEvent.velocity?.y ?? 0) < 0.05) return settle(event);
        // Set before settleLater, which starts no timer otherwise; the wheel then settles even if
        // no further event comes.
        runsOn.current = true;
        settleLater(event);
      }}
      onMomentumScrollEnd={settle}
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
            // The row is reported at once, without waiting for the animation to end.
            turnTo(row, true);
            rest(row);
          }}
        />
      ))}
    </ScrollView>
  );
}
