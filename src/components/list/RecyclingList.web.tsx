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

  // Under another screen it has no size, and lays its rows out for that: its place would be lost.
  const place = useRef({ offset: 0, isHidden: false, isLost: false });
  const returnTo = (contentHeight: number) => {
    const { offset, isHidden, isLost } = place.current;
    if (isHidden || !isLost || contentHeight <= offset) return;
    place.current.isLost = false;
    list.current?.scrollToOffset({ offset, animated: false });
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
          if (!place.current.isLost) place.current.offset = event.nativeEvent.contentOffset.y;
          onScroll?.(event);
        }}
        onLayout={(event) => {
          const isHidden = event.nativeEvent.layout.height === 0;
          place.current.isHidden = isHidden;
          if (isHidden) place.current.isLost = true;
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          returnTo(height);
          onContentSizeChange?.(width, height);
        }}
      />
    </ListOfRow>
  );
}
