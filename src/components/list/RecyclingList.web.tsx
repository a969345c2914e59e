import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, type RefObject, useImperativeHandle, useRef } from 'react';
import { ListOfRow, RowCell } from './RowCell';

type Props<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

/** The list as browsers need it. */
export function RecyclingList<Row>({
  ref,
  onScroll,
  onLayout,
  onContentSizeChange,
  ...rest
}: Props<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(ref, () => list.current as FlashListRef<Row>);

  // Under another screen a browser's list has no size and loses its place, which is restored afterwards.
  // The sizes of the list and of its rows arrive one after the other, in any order.
  const place = useRef({ offset: 0, height: 0, contentHeight: 0, isLost: false });
  const resized = (change: { height: number } | { contentHeight: number }) => {
    const now = Object.assign(place.current, change);
    if (now.height === 0) now.isLost = true;
    else if (now.isLost && now.contentHeight > now.offset) {
      now.isLost = false;
      list.current?.scrollToOffset({ offset: now.offset, animated: false });
    }
  };

  return (
    <ListOfRow value={list as RefObject<FlashListRef<unknown> | null>}>
      <FlashList
        CellRendererComponent={RowCell}
        // Wide scroll bars change the width of the rows, which lays the list out again.
        showsVerticalScrollIndicator={false}
        {...rest}
        ref={list}
        onScroll={(event) => {
          const { contentOffset, layoutMeasurement } = event.nativeEvent;
          if (!place.current.isLost && layoutMeasurement.height > 0)
            place.current.offset = contentOffset.y;
          onScroll?.(event);
        }}
        onLayout={(event) => {
          resized({ height: event.nativeEvent.layout.height });
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          resized({ contentHeight: height });
          onContentSizeChange?.(width, height);
        }}
      />
    </ListOfRow>
  );
}
