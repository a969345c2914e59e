/*
 * Shows one item of goods with its sales figures, its listings by area and the actions open to its
 * supplier. Three records load side by side and again whenever the page is shown; the detail
 * decides whether the page can be drawn, while the two lists fill in their own parts. The actions
 * in the footer appear only for the owner. Saved edits and pulls reload the records, and the
 * sheets for release and attributes lie over the page.
 */
import { useState } from 'react';
import { RecordPage } from '@/components/page/RecordPage';
import { RecordPlace } from '@/components/page/RecordPlace';
import { PulledPage, usePulling } from '@/domain/figures/pulling';
import { SalesCards } from '@/domain/figures/SalesCards';
import { ItemStatus } from '@/domain/supplier/goodsApi';
import { TabbedScroll } from '@/domain/supplier/TabbedScroll';
import { NavigationService } from '@/kernel/navigation';
import { initNetWork } from '@/kernel/requestSetup';
import type { ScreenProps } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { useCommonData } from '@/kernel/store';
import { CurrentSupplierIdkey } from '@/kernel/supplierConstants';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { AttributeModal } from '../components/AttributeModal';
import { BottomBtns } from '../components/BottomBtns';
import { GoodCard } from '../components/GoodCard';
import { ListingStatuses } from '../components/ListingStatuses';
import { ReleaseAreaModal } from '../components/ReleaseAreaModal';
import { publishedAreaSkus, serverItemDetail, serverOperatorPublishList } from '../goodsApi';
import { GOODS_EDITED } from '../lib/goodsSheet';
import { onlySkuOf } from '../lib/missingStock';
import { PublicationStatus, sellersIn, unreleasedPart } from '../lib/publication';

/** One of the supplier's goods: what was sold of it, who has it, and what can be done with it. */
export default function SupplierGoodsDetail({ route }: ScreenProps<'SupplierGoodsDetail'>) {
  const { itemId } = route.params;
  const onShow = { reloadOnShow: true };
  const detail = useRecord(() => serverItemDetail(itemId), [itemId], onShow);
  const operators = useRecord(() => serverOperatorPublishList(itemId), [itemId], onShow);
  const listings = useRecord(() => publishedAreaSkus(itemId), [itemId], onShow);
  // The figures load inside SalesCards, so they are reached through the value that PulledPage
  // hands down. Only a pull reloads them; refresh leaves them alone.
  const { parts: figures, reloadParts } = usePulling();
  const refreshLists = () => Promise.all([operators.reload(), listings.reload()]);
  const refresh = () => Promise.all([detail.reload(), refreshLists()]);
  // The form for edits emits this event even when the supplier has already left it, so a save that
  // ends late still shows up here.
  useReloadOn(GOODS_EDITED, refresh);

  // If the record of the supplier's shop fails to load, his stored id still tells who he is.
  const stored = useRecord(() => appStorage.get(CurrentSupplierIdkey), []);
  // The id from the shop's record goes first; the stored one steps in while that is absent.
  const supplierId = useCommonData((data) => data.supplierShop?.id) ?? stored.value;
  const ownerId = detail.value?.skuInfos?.[0]?.shopId;
  // Compared as text, because the stored id is a string. The check for undefined is needed: before
  // the ids arrive both sides would read "undefined" and the goods would count as his own.
  const isOwn = ownerId !== undefined && String(ownerId) === String(supplierId);

  const [releaseTab, setReleaseTab] = useState<PublicationStatus>(PublicationStatus.UNPUBLISHED);
  // One value for both sheets, so at most one is open at a time.
  const [sheet, setSheet] = useState<'release' | 'attributes'>();
  const closeSheet = () => setSheet(undefined);
  // The tab is set together with the sheet, so it opens on the group that was tapped and not on
  // the one seen last.
  function openRelease(next: PublicationStatus) {
    setReleaseTab(next);
    setSheet('release');
  }

  async function preview(operatorId: number) {
    // The preview opens only after this has settled; if it rejects, the page stays where it is.
    await initNetWork();
    NavigationService.navigate('ItemDetail', { itemId, operatorId, isFromVendor: true });
  }

  return (
    <RecordPage
      title="商品详情"
      record={detail}
      scrolls={false}
      footer={(item) =>
        isOwn ? (
          <BottomBtns
            itemInfo={item}
            reload={() => {
              // Started but not awaited: the caller gets the promise of the detail alone, so a
              // slow list of operators does not keep the sale button disabled.
              refreshLists();
              return detail.reload();
            }}
            unreleased={unreleasedPart(operators.value, listings.value)}
            onRelease={() => openRelease(PublicationStatus.UNPUBLISHED)}
          />
        ) : null
      }
    >
      {(item) => (
        <>
          <TabbedScroll
            head={
              <GoodCard
                info={item}
                operatorPublishList={operators.value}
                onRelease={openRelease}
                onAttributes={() => setSheet('attributes')}
              />
            }
            parts={[
              {
                title: '经营概况',
                content: (
                  <PulledPage value={figures}>
                    <SalesCards itemId={itemId} />
                  </PulledPage>
                ),
              },
              {
                title: '上架概况',
                content: (
                  <RecordPlace record={listings}>
                    {(groups) => <ListingStatuses groups={groups} onPreview={preview} />}
                  </RecordPlace>
                ),
              },
            ]}
            onRefresh={() => Promise.all([refresh(), reloadParts()])}
          />
          <ReleaseAreaModal
            visible={sheet === 'release'}
            onClose={closeSheet}
            currentTab={releaseTab}
            setCurrentTab={setReleaseTab}
            itemId={itemId}
            operatorPublishList={operators.value}
            sellers={sellersIn(listings.value)}
            selfOperatedProducts={isOwn}
            isStopped={item.status === ItemStatus.Freeze}
            refreshPage={refresh}
            skuId={onlySkuOf(item)?.id}
          />
          <AttributeModal visible={sheet === 'attributes'} onClose={closeSheet} itemInfo={item} />
        </>
      )}
    </RecordPage>
  );
}
