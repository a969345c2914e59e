/*
 * Shows one order of gift sets: pictures, price, contents and order data, with a footer whose
 * buttons depend on how far the giving has come. The order is the record of the page, so `Gift`
 * and the footer are drawn from the same loaded order. The pictures come from a second request for
 * the goods themselves, and the order's own picture stands in when that brings none. The full list
 * of parts opens in a sheet over the page.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BmBtnGroup, type BmButton } from '@/components/button/BmBtnGroup';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { GiftWall } from '@/domain/cards/combos/ComboItemsStrip';
import { ProductGroup } from '@/domain/cards/combos/ProductGroup';
import { getItemBaseInfo } from '@/domain/goods/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { formatDate, formatPrice, formatUnit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { quietly } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { GiftCarousel } from '../components/GiftCarousel';
import { type GiftOrder, getGiftOrder } from '../giftApi';
import { canGive, useGiving } from '../lib/useGiving';

/** An order of gift sets, with the button for the next step. */
export default function GiftDetails({ route }: ScreenProps<'GiftDetails'>) {
  const { giftOrderId } = route.params;
  // Giving can lead to the page where the receivers are entered. The order is read again when the
  // user comes back, so that the buttons follow its new state.
  const gift = useRecord(() => getGiftOrder(giftOrderId), [giftOrderId], { reloadOnShow: true });
  const give = useGiving();

  // Gives none, one or both buttons. Before `isSend` an unfinished order has only "赠送"; after it
  // "领取记录" appears, and "赠送" stays beside it while the order is unfinished and the phone can
  // share.
  function buttonsFor(order: GiftOrder): BmButton[] {
    const record = () => NavigationService.navigate('GiftRecord', { giftOrderId });
    return [
      ...(order.isSend ? [{ label: '领取记录', onPress: record }] : []),
      ...(canGive(order)
        ? [{ label: '赠送', type: 'danger' as const, onPress: () => give(order) }]
        : []),
    ];
  }

  return (
    <RecordPage
      record={gift}
      title="礼品详情"
      absent="礼品订单不存在"
      footer={(order) => {
        // An order that is finished but has no `isSend` gets no button at all, and then the footer
        // is left out instead of showing an empty bar.
        const btns = buttonsFor(order);
        return btns.length ? <BmBtnGroup btns={btns} /> : null;
      }}
    >
      {(order) => <Gift gift={order} />}
    </RecordPage>
  );
}

/**
 * Missing amounts are shown as 0 and a missing quantity as 1. The sheet of parts needs the id of
 * the item, so it is mounted only if the order has one.
 */
function Gift({ gift }: { gift: GiftOrder }) {
  const { skuInfo, paidFee, defaultPrice, quantity, orderId, createdAt } = gift;
  const itemId = skuInfo?.item?.id;
  // Until this has a value the carousel shows the order's own picture, or gets an empty list if
  // there is none.
  const pictures = usePictures(itemId);
  const [showsParts, setShowsParts] = useState(false);
  return (
    <>
      <GiftCarousel images={pictures ?? (skuInfo?.image ? [{ url: skuInfo.image }] : [])} />
      <View style={styles.block}>
        <View style={styles.line}>
          <Text style={styles.price}>
            {`¥${formatPrice(paidFee ?? 0)}`}
            <Text style={styles.unit}>{formatUnit(skuInfo?.unit)}</Text>
          </Text>
          <Text style={styles.label}>{`X${quantity ?? 1}`}</Text>
        </View>
        <Text style={styles.label}>
          原价 <Text style={styles.normal}>{`¥${formatPrice(defaultPrice ?? 0)}`}</Text>
        </Text>
        <Text numberOfLines={2} style={styles.name}>
          {skuInfo?.skuName}
        </Text>
      </View>
      <View style={styles.block}>
        <Text style={styles.name}>商品组合</Text>
        <GiftWall leftIcon items={gift.comboSubItemInfos} onShowMore={() => setShowsParts(true)} />
      </View>
      <View style={styles.block}>
        <InfoBox title="订单号" value={String(orderId)} />
        <InfoBox title="下单时间" value={formatDate(createdAt)} />
      </View>
      {itemId ? (
        <ProductGroup visible={showsParts} itemId={itemId} onCancel={() => setShowsParts(false)} />
      ) : null}
    </>
  );
}

/** All pictures of the goods; undefined if they are no longer sold. */
function usePictures(itemId: number | undefined) {
  const { value } = useRecord(async () => {
    if (!itemId) return undefined;
    const { sellerId = '' } = await readOperatorInfo();
    // A failed request is treated like goods that are gone: `null` leaves the list below empty, so
    // the order can still be shown.
    const render = await quietly(() => getItemBaseInfo(itemId, sellerId)).catch(() => null);
    const { mainImage } = render?.item ?? {};
    // The main picture comes first: with one main picture and three others the carousel gets four.
    const all = [...(mainImage ? [{ url: mainImage }] : []), ...(render?.images ?? [])];
    // An empty array would pass the `??` in `Gift` and leave the carousel empty, so it becomes
    // undefined and the order's own picture is used.
    return all.length ? all : undefined;
  }, [itemId]);
  return value;
}

/**
 * The value is selectable so that the user can copy an order number.
 */
const InfoBox = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.info}>
    <Text style={styles.label}>{title}</Text>
    <Text selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = createStyle({
  block: {
    margin: 12,
    marginBottom: 0,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  price: { fontSize: 22, fontWeight: '600', color: '$primaryColor' },
  unit: { fontSize: 13, fontWeight: 'normal' },
  label: { fontSize: 13, color: '$inkFaint' },
  normal: { textDecorationLine: 'line-through' },
  name: { fontSize: 15, lineHeight: 21, fontWeight: '500', color: '$ink' },
  info: {
    minHeight: 35,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  value: { fontSize: 14, color: '$ink' },
});
