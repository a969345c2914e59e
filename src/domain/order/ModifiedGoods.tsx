/*
 * Draws a notice that an order was changed and, after a tap on it, a popup with a table of the
 * goods concerned. Both hang on one local state, which the notice sets and the popup clears. The
 * notice appears even if `lines` is empty or null, and the table then has only its heading, so the
 * caller decides whether to show the component at all.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { createStyle } from '@/components/theme';
import type { ModifiedLine } from './orderRecord';

/** Tells that the operator has changed an order, and shows what. */
export function ModifiedGoods({ lines }: { lines: readonly ModifiedLine[] | null | undefined }) {
  const [isOpen, setOpen] = useState(false);
  // The popup stays in the tree and is switched by `visible`. By the headings, `quantity` is the
  // number before the change and `modifyQuantity` the number cancelled, not the new one: 10 and 3
  // mean that 7 remain. A missing number reads 0.
  return (
    <>
      <Pressable accessibilityRole="button" style={styles.notice} onPress={() => setOpen(true)}>
        <Icon type="ic-zorva-notify-info" size={14} color="#666" />
        <Text style={styles.noticeText}>运营商已协助修改</Text>
        <Icon type="item-right-go-arrow" size={11} color="#999" />
      </Pressable>
      <PopupModal
        visible={isOpen}
        title="修改明细"
        maskClosable
        style={styles.sheet}
        onClose={() => setOpen(false)}
      >
        <View style={styles.row}>
          <Text style={[styles.name, styles.head]}>商品</Text>
          <Text style={[styles.quantity, styles.head]}>修改前数量</Text>
          <Text style={[styles.quantity, styles.head]}>取消数量</Text>
        </View>
        {lines?.map(({ skuDetail, quantity, modifyQuantity }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a gift may be the same SKU once more
          <View key={at} style={styles.row}>
            <Text numberOfLines={2} style={styles.name}>
              {skuDetail?.skuName}
            </Text>
            <Text style={styles.quantity}>{quantity ?? 0}</Text>
            <Text style={[styles.quantity, styles.cancelled]}>{modifyQuantity ?? 0}</Text>
          </View>
        ))}
      </PopupModal>
    </>
  );
}

/**
 * The heading and the rows share `name` and `quantity`, whose fixed width keeps the columns
 * aligned. `head` and `cancelled` come last in their style arrays, so their colours win.
 */
const styles = createStyle({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    marginTop: 8,
    paddingHorizontal: 8,
    height: 32,
    borderRadius: 6,
    backgroundColor: '$colorBackground',
  },
  noticeText: { flex: 1, fontSize: 13, color: '$gray' },
  sheet: { height: 600, backgroundColor: '$white' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 0.5,
    borderColor: '$colorBorder',
  },
  head: { fontSize: 13, color: '$gray' },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: '$colorText' },
  quantity: { width: 76, fontSize: 14, color: '$colorText', textAlign: 'center' },
  cancelled: { color: '$primaryColor' },
});
