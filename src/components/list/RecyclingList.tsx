import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, type RefObject, useImperativeHandle, useRef } from 'react';
import { ListOfRow, RowCell } from './RowCell';

type Props<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

/** Draws the rows near the screen only, and hands the views of those that leave to the next ones. */
export function RecyclingList<Row>({ ref, ...rest }: Props<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(ref, () => list.current as FlashListRef<Row>);
  return (
    <ListOfRow value={list as RefObject<FlashListRef<unknown> | null>}>
      <FlashList {...rest} ref={list} CellRendererComponent={RowCell} />
    </ListOfRow>
  );
}
