/*
 * Shows an unpaid easy order as a strip with a checkbox, its price and a way into a popup that
 * lists its goods. The order and the joined flag are read from the cart store, and a tick goes
 * back through `join`, so the strip keeps no copy of that choice; only whether the popup is open
 * is local state. The screen size picks one of two layouts: a small screen gets the price and an
 * arrow, a larger one the count, the price and a row of pictures. Both open the same popup, which
 * repeats the total in its footer.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { GradientView } from '@/components/page/GradientView';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';
import { formatPrice, formatUnit } from '@/kernel/format';
import { useOnHide } from '@/kernel/page';
import type { EasyOrder } from '../api';
import { useCart, useCartActions } from '../lib/useCart';
import { useIsSmallScreen } from '../lib/useIsSmallScreen';

/** An unpaid easy order, which may join this checkout. */
export function EasyOrderStrip() {
  // While the cart is being edited the selector gives undefined, so the strip vanishes through the
  // same early return as when there is no easy order.
  const easyOrder = useCart((state) => (state.isEdit ? undefined : state.easyOrder));
  // The checkbox shows this flag from the store and not what was last pressed.
  const isJoined = useCart((state) => state.easyOrderChecked);
  const { join } = useCartActions();
  const [isOpen, setOpen] = useState(false);
  // Without this, `isOpen` would stay true as long as the strip is mounted, and the popup would
  // still be open on coming back to the page.
  useOnHide(() => setOpen(false));
  const isSmall = useIsSmallScreen();
  // An order without lines counts as no order. The return has to stay below the hooks, because
  // React needs them called in the same order on every render.
  if (!easyOrder?.orderLines.length) return null;
  return (
    <GradientView start="#FFF4F1" end="#FFFFFF" isVertical style={styles.strip}>
      <View style={styles.row}>
        <KitCheckbox checked={isJoined} onChange={({ target }) => join(target.checked)}>
          待补单订单
        </KitCheckbox>
        {isSmall ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="查看详情"
            hitSlop={8}
            onPress={() => setOpen(true)}
            style={styles.row}
          >
            <Text style={styles.sum}>¥{formatPrice(easyOrder.order.paidFee)}</Text>
            {arrow}
          </Pressable>
        ) : (
          <Total easyOrder={easyOrder} />
        )}
      </View>
      {isSmall ? null : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="查看详情"
          onPress={() => setOpen(true)}
          style={styles.row}
        >
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.scroller}
            contentContainerStyle={styles.pictures}
          >
            {easyOrder.orderLines.map(({ skuInfo, quantity }) => (
              <View key={skuInfo.skuId}>
                <ProductImage
                  src={skuInfo.skuImage}
                  width={48}
                  height={48}
                  style={styles.picture}
                />
                <Text style={styles.pieces}>X{quantity}</Text>
              </View>
            ))}
          </ScrollView>
          <Text style={styles.more}>查看详情</Text>
          {arrow}
        </Pressable>
      )}
      <EasyOrderGoodsPopup easyOrder={easyOrder} visible={isOpen} onClose={() => setOpen(false)} />
    </GradientView>
  );
}

/**
 * One element, made when the module loads and used by both layouts, which works because nothing in
 * it depends on the order. It may stand below the component, whose body runs only after the whole
 * module has been evaluated.
 */
const arrow = <Icon type="item-right-go-arrow" size={12} color="#86909C" />;

/**
 * The number counts order lines, not pieces: two lines with quantities 3 and 5 read as 2. The
 * price is the order's `paidFee` and isn't added up from the lines. It is a nested `Text`, so it
 * stays in the same run of text as the label but has its own size and colour.
 */
const Total = ({ easyOrder: { order, orderLines } }: { easyOrder: EasyOrder }) => (
  <Text style={styles.total}>
    {`共 ${orderLines.length} pcs商品    小计：`}
    <Text style={styles.sum}>¥{formatPrice(order.paidFee)}</Text>
  </Text>
);

type PopupProps = { easyOrder: EasyOrder; visible: boolean; onClose: () => void };

/**
 * Keeps no state: the strip decides through `visible`, and closing is reported back by `onClose`.
 * The modal's own scrolling and bottom inset are turned off because the list here scrolls by
 * itself and the footer adds the inset. That keeps the total in place below the list however many
 * goods there are.
 */
const EasyOrderGoodsPopup = ({ easyOrder, visible, onClose }: PopupProps) => (
  <PopupModal
    visible={visible}
    title="待补单订单"
    useScrollView={false}
    needSafeBottom={false}
    onClose={onClose}
    bodyStyle={styles.body}
    style={styles.sheet}
  >
    <ScrollView contentContainerStyle={styles.goods}>
      {easyOrder.orderLines.map(({ skuInfo, displayFee, unit, quantity }) => (
        <View key={skuInfo.skuId} style={styles.line}>
          <ProductImage src={skuInfo.skuImage} width={90} height={90} style={styles.picture} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.name}>
              {skuInfo.skuName}
            </Text>
            <Text style={styles.small}>条形码：{skuInfo.barcode}</Text>
            <Text numberOfLines={1} style={styles.small}>
              {(skuInfo.skuAttr ?? []).map(({ attrVal }) => attrVal).join('  |  ')}
            </Text>
            <View style={styles.priceRow}>
              <Text style={styles.sum}>
                ¥{formatPrice(displayFee)}
                <Text style={styles.small}>{formatUnit(unit)}</Text>
              </Text>
              <Text style={styles.small}>X{quantity}</Text>
            </View>
          </View>
        </View>
      ))}
    </ScrollView>
    <View style={styles.footer}>
      <Total easyOrder={easyOrder} />
    </View>
  </PopupModal>
);

/**
 * `footer` grows by the bottom inset, so with an inset of 34 it is 82 high. Its padding is at the
 * top and not at the bottom, which keeps the total above the inset. `scroller` takes the free
 * width and so holds the link and arrow at the right end, and `pieces` lies over the picture's
 * corner without taking up room.
 */
const styles = createStyle({
  strip: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    rowGap: 4,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '$white',
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.06)',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  total: { fontSize: 12, lineHeight: 20, color: '$inkSoft' },
  sum: { fontSize: 16, lineHeight: 22, color: '$price_color' },
  scroller: { flex: 1, marginRight: 8 },
  pictures: { columnGap: 8 },
  picture: { borderRadius: 4, backgroundColor: '$colorBackground' },
  pieces: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    paddingHorizontal: 4,
    borderRadius: 7,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    color: '$white',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  more: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  sheet: { height: 550, backgroundColor: '$colorBackground' },
  body: { paddingHorizontal: 0 },
  goods: { padding: 12 },
  line: { flexDirection: 'row', padding: 12, backgroundColor: '$white' },
  texts: { flex: 1, marginLeft: 12 },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  small: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  footer: {
    height: 48 + SafeBottomInset,
    paddingTop: 12,
    paddingHorizontal: 12,
    alignItems: 'flex-end',
    backgroundColor: '$white',
  },
});
