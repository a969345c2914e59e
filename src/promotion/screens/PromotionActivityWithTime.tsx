/*
 * Shows the current timed deal with its goods and sells them through a panel. The page takes no
 * parameters, as `getActivityData` itself tells which deal there is. A press on a row asks for the
 * purchase details, which `useBuyNow` holds together with the state of the panel. From the panel,
 * `buy` closes it and hands a single order line to the checkout.
 */
import { useRef, useState } from 'react';
import { NothingThere } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getDivisionIdsString } from '@/domain/buying/api';
import { ORDER_SOURCE } from '@/domain/checkout/api';
import { openPreOrder } from '@/domain/checkout/handOver';
import { getActivyImage } from '@/domain/goods/api';
import { DEFAULT_ADDRESS } from '@/kernel/constants';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { type BuyNowInfo, getActivityData, getBuyNowInfo, type TimedDealActivity } from '../api';
import { ActivityStatusHeader } from '../components/ActivityStatusHeader';
import { DealBanner } from '../components/DealBanner';
import { DealHeader } from '../components/DealHeader';
import { TimedDealRow } from '../components/TimedDealRow';
import { TimedDealSkuPanel } from '../components/TimedDealSkuPanel';
import { FLOWING, useActivityTurn } from '../lib/activityState';

/** A timed deal: the more of its goods are sold, the less they cost. */
export default function PromotionActivityWithTime() {
  const activity = useRecord(getActivityData, [], { reloadOnShow: true });
  useActivityTurn(activity);
  // Loaded apart from the deal, so missing pictures don't hold back the goods.
  const { value: images, loading } = useRecord(() => getActivyImage({ type: 7 }), []);
  const { operatorId } = usePosition();
  const { isOpen, info, open, close } = useBuyNow();

  // The deal gives the activity's fields, while the SKU and the quantity are those that the panel
  // hands over, not those of the pressed row.
  function buy(
    { id, activityType, promotionTag }: TimedDealActivity,
    { skuId }: BuyNowInfo,
    quantity: number,
  ) {
    // Closed first, so that the panel isn't still open when the user comes back from the checkout.
    close();
    // The deal's id is sent under two names, `activityId` and `marketingActivityId`. The operator
    // comes from the user's position, but the division ids from the default address.
    openPreOrder('itemDetail', {
      operatorId,
      orderLineList: [
        {
          skuId,
          quantity,
          marketingActivityType: activityType,
          promotionTag,
          activityId: id,
          marketingActivityId: id,
        },
      ],
      orderSource: ORDER_SOURCE.pdp,
      divisionIds: getDivisionIdsString(DEFAULT_ADDRESS),
    });
  }

  // The same message serves two cases: no deal at all, where it replaces the content, and a deal
  // without goods, where it stands below the banner and the state.
  return (
    <RecordPage
      record={activity}
      header={<DealHeader title="定时约惠" ground={images?.backImage} />}
      absent={<NothingThere hasGround label="暂无数据" />}
      style={styles.page}
      contentStyle={styles.content}
    >
      {(deal) => (
        <>
          <DealBanner source={images?.mainImage} isLoading={loading} />
          <ActivityStatusHeader
            activity={deal}
            rule={images?.rule}
            alwaysHasRule
            onEnd={activity.reload}
          />
          {deal.skuList?.length ? null : <NothingThere hasGround label="暂无数据" />}
          {deal.skuList?.map((goods) => (
            <TimedDealRow
              key={goods.skuId}
              goods={goods}
              isRunning={deal.flowingStatus === FLOWING.running}
              onPress={() => open(deal.id, goods.skuId)}
            />
          ))}
          <TimedDealSkuPanel
            visible={isOpen}
            onClose={close}
            info={info}
            flowingStatus={deal.flowingStatus}
            onBuy={(sku, quantity) => buy(deal, sku, quantity)}
          />
        </>
      )}
    </RecordPage>
  );
}

/** The goods whose panel is open. Late answers for others are dropped. */
function useBuyNow() {
  // Open without `info` means that the details are still loading.
  const [opened, setOpened] = useState<{ isOpen: boolean; info?: BuyNowInfo }>({ isOpen: false });
  // Numbers the requests. It is a ref because a waiting `open` has to see the latest number, not
  // that of the render in which it began.
  const newest = useRef(0);
  const isInFront = useInFront();
  const close = () => {
    // Makes a request that is still running out of date. Otherwise its answer would open the panel
    // again after the user has closed it.
    newest.current++;
    // The content stays while the panel slides out.
    setOpened((last) => ({ ...last, isOpen: false }));
  };
  // A press on one row takes number 1, a quick press on another takes 2. When the first answer
  // arrives, 1 is no longer the newest and it is dropped, whichever order the answers come in. A
  // failed call becomes undefined and closes the panel, and so does an answer that comes after the
  // user has left the page.
  async function open(activityId: number, skuId: number) {
    const turn = ++newest.current;
    // Leaves out the former `info`, so that the panel doesn't show the previous goods while the
    // new ones load.
    setOpened({ isOpen: true });
    const info = await getBuyNowInfo({ activityId, skuId }).catch(() => undefined);
    if (turn !== newest.current) return;
    // If the call has failed, the request client has shown why.
    if (info && isInFront()) setOpened({ isOpen: true, info });
    else close();
  }
  return { ...opened, open, close };
}

const styles = createStyle({
  page: { backgroundColor: '#C2371F' },
  content: { paddingBottom: 12 },
});
