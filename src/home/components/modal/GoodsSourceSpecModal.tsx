/*
 * Lets the user pick an SKU in a bottom sheet and loads its price on each change of choice. Two
 * states carry this: `chosen` follows the tap at once, while `shown` holds an index with its
 * loaded price and moves only after an answer. The head of the sheet and the confirm button use
 * `shown`, so picture, label and price belong to one SKU. Confirming hands index and price to the
 * caller and then closes the sheet.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { getItemDynamicInfo } from '@/domain/goods/api';
import { getSelectedSkuLabel } from '@/domain/goods/shapeItem';
import type { AttributeValue } from '@/domain/goods/types';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { SafeBottomInset } from '@/kernel/constants';
import { formatPrice } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';

type Sku = { skuInfo: { id: number; image?: string; attributes?: AttributeValue[] | null } };

type Props = {
  exactData: {
    /**
     * `skuList` must keep its order while the sheet is open, since both states and the reported
     * result are indexes into it.
     */
    showSKUItem: { skuList: readonly Sku[]; displaySkuRemark?: number; selectedSkuId?: number };
    /** Gets the index of the chosen SKU, and its price in fen. */
    changeShowSkuAction: (index: number, price: number) => void;
    /** The customer for whom a salesman orders. */
    buyerId?: string;
    authId?: string;
    customerChannelId?: string;
  };
  close: () => void;
};

/** Lets people choose one of an item's SKUs, with its price. */
export function GoodsSourceSpecModal({ exactData, close }: Props) {
  const { showSKUItem, changeShowSkuAction, buyerId, authId, customerChannelId } = exactData;
  const { skuList, displaySkuRemark, selectedSkuId } = showSKUItem;
  // `findIndex` gives -1 if no SKU has the selected id, and `Math.max` turns that into 0, so the
  // first SKU is chosen at the start.
  const [chosen, setChosen] = useState(() =>
    Math.max(
      0,
      skuList.findIndex(({ skuInfo }) => skuInfo.id === selectedSkuId),
    ),
  );
  // The SKU at the top of the sheet: the last chosen one whose price has loaded.
  const [shown, setShown] = useState({ at: chosen, price: 0 });
  // Depends on `chosen`, so the price is asked for at the start and after each change of choice.
  // Tapping the chip that is already chosen changes nothing and loads nothing.
  const { loading } = useRecord(async () => {
    const { sellerId } = await readOperatorInfo();
    const skuId = skuList[chosen]?.skuInfo.id;
    // An empty list ends here, because `skuList[0]` is undefined; `shown` then keeps its initial
    // price of 0.
    if (!sellerId || !skuId) return;
    // The optional ids are spread in only when they are filled, so an absent one leaves no key in
    // the request. A failure becomes undefined and is dealt with below.
    const answer = await getItemDynamicInfo({
      operatorId: sellerId,
      skuId,
      ...(authId && { authId }),
      ...(buyerId && { customerId: buyerId }),
      ...(customerChannelId && { channelId: customerChannelId }),
    }).catch(() => undefined);
    if (!answer) {
      // The price could not be loaded: the SKU at the top stays the chosen one.
      setChosen(shown.at);
      return;
    }
    // The activity price goes before the channel price. `??` passes over only null and undefined,
    // so an activity price of 0 counts: 0 with a channel price of 500 gives 0, while no activity
    // price gives 500.
    const price = answer.activityForSku?.activityPrice ?? answer.channelPrice ?? 0;
    // Index and price are set in one object, so that no render can pair the price of one SKU with
    // the picture of another.
    setShown({ at: chosen, price });
  }, [chosen]);

  const sku = skuList[shown.at]?.skuInfo;
  const firstAttributes = skuList[0]?.skuInfo.attributes ?? [];
  // One decision for all chips, taken from the first SKU. Plain chips show only the label; the
  // others are taller and add a remark. With no `buyerId`, an undefined `displaySkuRemark` and one
  // attribute on the first SKU, the remark chips are used; a second attribute, a `buyerId` or a
  // `displaySkuRemark` of 0 makes them plain.
  const isPlain = Boolean(buyerId) || displaySkuRemark === 0 || firstAttributes.length > 1;
  // Reports `shown` instead of `chosen`, as only `shown` has a price that goes with its index. The
  // button is disabled during loading, when the two may differ.
  function confirm() {
    changeShowSkuAction(shown.at, shown.price);
    close();
  }
  return (
    <View style={styles.sheet}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={10}
        onPress={close}
        style={styles.close}
      >
        <Icon type="close" size={20} color="#999" />
      </Pressable>
      <View style={styles.head}>
        <SafeImage source={sku?.image} style={styles.picture} />
        <View style={styles.texts}>
          <Text style={styles.price}>￥{formatPrice(shown.price)}</Text>
          <Text numberOfLines={2} style={styles.chosenText}>
            已选：{getSelectedSkuLabel(sku?.attributes)}
          </Text>
        </View>
      </View>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.chips}>
        {skuList.map(({ skuInfo: { id, attributes } }, at) => {
          // Compared with `chosen`, so the chip lights up on the tap, before the head of the sheet
          // follows. If SKU 0 is shown and the price of SKU 2 fails to load, the mark goes from 0
          // to 2 and back to 0.
          const isChosen = at === chosen;
          // Only the first attribute's remark is used. A chip without one still keeps the taller
          // style of its row.
          const remark = attributes?.[0]?.remark;
          return (
            <Pressable
              key={id}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => setChosen(at)}
              style={[
                isPlain ? styles.chip : styles.remarkChip,
                isChosen && (isPlain ? styles.chosen : styles.chosenRemark),
              ]}
            >
              <Text
                numberOfLines={1}
                style={[isPlain ? styles.label : styles.remarkLabel, isChosen && styles.red]}
              >
                {getSelectedSkuLabel(attributes)}
              </Text>
              {!isPlain && remark ? (
                <Text numberOfLines={1} style={[styles.remark, isChosen && styles.red]}>
                  {remark}
                </Text>
              ) : null}
            </Pressable>
          );
        })}
      </ScrollView>
      <KitButton type="primary" disabled={loading} style={styles.confirm} onPress={confirm}>
        确认
      </KitButton>
      <LoadingOverlay loading={loading} />
    </View>
  );
}

/**
 * The list may shrink and scroll between the heights of 366 and 466, which keeps the head and the
 * confirm button in view however many SKUs there are. The bottom inset is part of the padding, so
 * the button stays above the system's bar.
 */
const styles = createStyle({
  sheet: {
    minHeight: 366,
    maxHeight: 466,
    paddingTop: 20,
    paddingBottom: SafeBottomInset + 10,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  close: { position: 'absolute', top: 14, right: 14, zIndex: 1 },
  head: { flexDirection: 'row', columnGap: 12, paddingHorizontal: 20 },
  picture: { width: 80, height: 80, borderRadius: 6 },
  texts: { flex: 1, justifyContent: 'flex-end', rowGap: 6, paddingRight: 30 },
  price: { fontSize: 20, fontWeight: 'bold', color: '$primaryColor' },
  chosenText: { fontSize: 13, color: '$gray' },
  scroll: { flexShrink: 1, flexGrow: 1, marginVertical: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 20 },
  chip: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 0.5,
    borderColor: '#ccc',
  },
  chosen: { borderColor: '$primaryColor' },
  label: { fontSize: 13, color: '$darkGray' },
  remarkChip: {
    height: 52,
    minWidth: 74,
    maxWidth: 327,
    paddingHorizontal: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: '#F7F7F7',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F7F7F7',
  },
  chosenRemark: { borderColor: '$primaryColor', backgroundColor: '#FFEFED' },
  remarkLabel: { fontSize: 15, color: '$darkGray' },
  remark: { marginTop: 2, fontSize: 12, color: '$darkGray' },
  red: { color: '$primaryColor' },
  confirm: { height: 45, marginHorizontal: 20 },
});
