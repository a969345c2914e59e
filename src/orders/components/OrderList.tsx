/*
 * Shows one tab of orders as a paged list, with recommendations below it and a bar for paying
 * several unpaid orders at once. usePagedList fetches the pages and holds the rows; its reload is
 * handed to useReloadOn, useReturnToApp, useMergePay and each card, so all of them refresh the
 * list by the same path. In the same way the run of useBusy is shared by the cards, buying again
 * and the merged payment, and its isBusy drives the one overlay.
 */
import { useRef } from 'react';
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SpriteEmpty } from '@/components/page/SpriteEmpty';
import { createStyle } from '@/components/theme';
import { RecommendList, type RecommendListHandle } from '@/domain/cards/RecommendList';
import { useBusy } from '@/kernel/useBusy';
import { useReloadOn } from '@/kernel/useReloadOn';
import { useReturnToApp } from '@/kernel/useReturnToApp';
import { getOrderList } from '../api';
import { COMMENTED, ORDER_TAB_QUERY_MAP, type OrderTab } from '../constants';
import { useBuyAgain } from '../lib/useBuyAgain';
import { canBeMerged, useMergePay } from '../lib/useMergePay';
import { OrderCard } from './OrderCard';

type Props = {
  tab: OrderTab;
  /** Set by links: only this order, or only orders that can be commented on. */
  orderId?: number;
  canComment?: boolean;
  /** The results of a search can't be ticked for a merged payment. */
  search?: { keyword: string } | { barcode: string };
};

/** Long pages of unpaid orders, as several can be ticked and paid at once. */
const pageSizeOf = (tab: OrderTab) => (tab === 'unpaid' ? 50 : 10);

/** A tab of the buyer's orders, with their buttons. */
export function OrderList({ tab, orderId, canComment, search }: Props) {
  const { isBusy, run } = useBusy();
  // Lets the end of the list ask the recommendations for more. It is empty until that block is
  // mounted, hence the optional call.
  const recommended = useRef<RecommendListHandle>(null);
  // query names what load depends on, so a new filter used in load belongs there too. search goes
  // in as text, because a caller may pass a new object at each render, while equal content gives
  // equal text.
  const paging = usePagedList({
    // The offset goes out as afterId. search is spread last: undefined adds nothing, otherwise its
    // keyword or barcode joins the request.
    load: async ({ offset }) => {
      const found = await getOrderList({
        afterId: offset,
        pageSize: pageSizeOf(tab),
        status: ORDER_TAB_QUERY_MAP[tab],
        orderId,
        canComment,
        ...search,
      });
      // An answer without data counts as an empty page, so the list gets an array in either case;
      // total may stay undefined.
      return { data: found?.data ?? [], total: found?.total };
    },
    query: [tab, orderId, canComment, JSON.stringify(search)],
    reloadOnShow: true,
  });
  const { rows, reload } = paging;
  useReloadOn(COMMENTED, reload);
  const setConfirmClicked = useReturnToApp(reload);
  const buyAgain = useBuyAgain(run);
  const mergePay = useMergePay(rows, run, reload);
  // Ticking needs the unpaid tab without a search, and an order must also pass canBeMerged to get
  // an onTick. showsMergedPayment is wider, as it holds on the 'all' tab too.
  const merges = tab === 'unpaid' && !search;

  // The bar is there only while something is ticked. At 0 it is gone together with 全选, so the
  // first tick has to be made on a card.
  return (
    <View style={styles.fill}>
      <PagedList
        paging={paging}
        idOf={({ order }) => order.orderId}
        renderItem={({ item: { order, orderLines } }) => (
          <OrderCard
            order={order}
            orderLines={orderLines}
            showsMergedPayment={!search && (tab === 'unpaid' || tab === 'all')}
            isTicked={mergePay.isTicked(order)}
            onTick={
              merges && canBeMerged(order)
                ? (isTicked) => mergePay.tick(order, isTicked)
                : undefined
            }
            run={run}
            refreshData={reload}
            buyAgain={buyAgain}
            setConfirmClicked={setConfirmClicked}
          />
        )}
        footerTexts={{ end: '' }}
        empty={<SpriteEmpty of="orders" label="暂无相关订单~" style={styles.empty} />}
        below={
          <RecommendList
            ref={recommended}
            title="平台精选"
            pageType="cart"
            layoutMode="home-business"
          />
        }
        onEndReached={() => recommended.current?.LoadMore()}
        // The ticks are drawn by the rows, which are drawn again only for new data.
        extraData={mergePay}
      />
      {merges && mergePay.count > 0 ? (
        <View style={styles.bar}>
          <KitCheckbox
            checked={mergePay.isAll}
            onChange={({ target }) => mergePay.tickAll(target.checked)}
          >
            全选
          </KitCheckbox>
          <Text style={styles.count}>{`已选${mergePay.count}单`}</Text>
          <GradientButton
            text="合并支付"
            onPress={mergePay.pay}
            styles={{ container: styles.pay, btnTitle: styles.payText }}
          />
        </View>
      ) : null}
      <LoadingOverlay loading={isBusy} />
    </View>
  );
}

/**
 * count takes the free width of the bar, which keeps the pay button at the right edge.
 */
const styles = createStyle({
  fill: { flex: 1 },
  empty: { minHeight: 240 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 60,
    paddingHorizontal: 16,
    backgroundColor: '$white',
  },
  count: { flex: 1, marginLeft: 8, fontSize: 13, color: '$colorTextNote' },
  pay: { width: 120, height: 40, margin: 0 },
  payText: { fontSize: 16 },
});
