import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPage } from '@/components/page/RecordPage';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { SalesCards } from '@/dashboard/components/SalesCards';
import {
  publishedAreaSkus,
  serverItemDetail,
  serverOperatorPublishList,
} from '@/domain/supplier/goodsApi';
import { SupplierTabs } from '@/domain/supplier/SupplierTabs';
import { NavigationService } from '@/kernel/navigation';
import { initNetWork } from '@/kernel/requestSetup';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { AttributeModal } from '../components/AttributeModal';
import { BottomBtns } from '../components/BottomBtns';
import { GoodCard } from '../components/GoodCard';
import { ListingStatuses } from '../components/ListingStatuses';
import { ReleaseAreaModal } from '../components/ReleaseAreaModal';
import { PublicationStatus } from '../lib/publication';

const tabs = ['经营概况', '上架概况'];
const SALES = 0;

/** One of the supplier's goods: what was sold of it, who has it, and what can be done with it. */
export default function SupplierGoodsDetail({ route }: ScreenProps<'SupplierGoodsDetail'>) {
  const { itemId } = route.params;
  const onShow = { reloadOnShow: true };
  const detail = useRecord(() => serverItemDetail(itemId), [itemId], onShow);
  const operators = useRecord(() => serverOperatorPublishList(itemId), [itemId], onShow);
  const listings = useRecord(() => publishedAreaSkus(itemId), [itemId], onShow);
  const refresh = () => Promise.all([detail.reload(), operators.reload(), listings.reload()]);

  const supplierId = useCommonData((data) => data.supplierShop?.id);
  const ownerId = detail.value?.skuInfos?.[0]?.shopId;
  const isOwn = ownerId !== undefined && String(ownerId) === String(supplierId);

  const [tab, setTab] = useState(0);
  const [releaseTab, setReleaseTab] = useState<PublicationStatus>(PublicationStatus.UNPUBLISHED);
  const [sheet, setSheet] = useState<'release' | 'attributes'>();
  const closeSheet = () => setSheet(undefined);

  async function preview(operatorId: number) {
    await initNetWork();
    NavigationService.navigate('ItemDetail', { itemId, operatorId, isFromVendor: true });
  }

  return (
    <RecordPage
      title="商品详情"
      headerStyle={styles.header}
      record={detail}
      scrolls={false}
      footer={(item) => (isOwn ? <BottomBtns itemInfo={item} refreshPage={refresh} /> : null)}
    >
      {(item) => (
        <>
          <ScrollView
            stickyHeaderIndices={[1]}
            refreshControl={<PullToRefresh onRefresh={refresh} />}
          >
            <GoodCard
              info={item}
              operatorPublishList={operators.value}
              onRelease={(next) => {
                setReleaseTab(next);
                setSheet('release');
              }}
              onAttributes={() => setSheet('attributes')}
            />
            <SupplierTabs titles={tabs} chosen={tab} onChoose={setTab} />
            {tab === SALES ? (
              <SalesCards itemId={itemId} />
            ) : (
              <View style={styles.place}>
                <RecordPlace record={listings}>
                  {(groups) => <ListingStatuses groups={groups} onPreview={preview} />}
                </RecordPlace>
              </View>
            )}
          </ScrollView>
          <ReleaseAreaModal
            visible={sheet === 'release'}
            onClose={closeSheet}
            currentTab={releaseTab}
            setCurrentTab={setReleaseTab}
            itemId={itemId}
            operatorPublishList={operators.value}
            selfOperatedProducts={isOwn}
            refreshPage={refresh}
          />
          <AttributeModal visible={sheet === 'attributes'} onClose={closeSheet} itemInfo={item} />
        </>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  place: { minHeight: 320 },
});
