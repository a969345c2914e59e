/*
 * Lists the bought gift sets page by page; each card can show the set's parts in a popup or start
 * giving the set away. The parts are asked for by id through `shown`, while giving is left to
 * `useGiving`.
 */
import { useState } from 'react';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { ProductGroup } from '@/domain/cards/combos/ProductGroup';
import { GiftOrderCard } from '../components/GiftOrderCard';
import { queryOrderList } from '../giftApi';
import { useGiving } from '../lib/useGiving';

/** The gift sets that a shop has bought, to be given away. */
export default function PurchasedGifts() {
  const paging = usePagedList({
    load: ({ pageNo }) => queryOrderList({ pageSize: 20, pageNo }),
    reloadOnShow: true,
  });
  // Undefined until the first card is opened, so no popup is mounted before. Closing changes only
  // `isOpen` and keeps the id, so that the popup still knows its set while it disappears.
  const [shown, setShown] = useState<{ id: number; isOpen: boolean }>();
  const give = useGiving();
  return (
    <ListPage
      title="已购礼品"
      paging={paging}
      idOf={({ id }) => id}
      empty={<EmptyInterface />}
      footerTexts={{ end: '没有更多啦!' }}
      renderItem={({ item }) => (
        <GiftOrderCard
          gift={item}
          onShowParts={(id) => setShown({ id, isOpen: true })}
          onGive={() => give(item)}
        />
      )}
    >
      {shown ? (
        <ProductGroup
          visible={shown.isOpen}
          itemId={shown.id}
          onCancel={() => setShown({ ...shown, isOpen: false })}
        />
      ) : null}
    </ListPage>
  );
}
