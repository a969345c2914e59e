import type { FlashListRef } from '@shopify/flash-list';
import { createContext, type RefObject, use } from 'react';
import { View, type ViewProps } from 'react-native';
import { PictureLoading } from '@/components/picture/loading';

/** The list around a row. */
export const ListOfRow = createContext<RefObject<FlashListRef<unknown> | null>>({ current: null });

/**
 * The view around each row of a list. Its size may arrive when the row's data have gone already, as
 * after a return to a list that has become shorter: the list would fail to find its place.
 */
export function RowCell({ index, onLayout, ...view }: ViewProps & { index: number }) {
  const list = use(ListOfRow);
  return (
    <PictureLoading value="eager">
      <View
        {...view}
        onLayout={(event) => {
          if (index < (list.current?.props.data?.length ?? 0)) onLayout?.(event);
        }}
      />
    </PictureLoading>
  );
}
