/*
 * Shows orders whose payments belong together in a bottom sheet, with their sums and one button,
 * whose effect depends on `use`. For `create` the button sends the ids of the orders to be merged,
 * then tells the caller, closes the sheet and opens the cashier with the id of the payment; a
 * Refusal closes the sheet and calls `onRefused` instead. For the other uses it closes the sheet
 * and hands over to `handleOk`. Hint and OrderBlock draw what they are given, though OrderBlock
 * also keeps its scroll position and reads the vendor setting from the common store.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { GradientView } from '@/components/page/GradientView';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { insist, Refusal } from '@/kernel/request';
import { doOnce, holdsAll } from '@/kernel/sending';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { pick } from '@/kernel/utils';
import { getOrderDetail, queryPurchaseOrder, submitMergePay } from './api';
import { type MergePayInfo, type MergePayOrder, sellerNameOf } from './orderRecord';

export type MergePayUse = 'create' | 'pay' | 'voucher' | 'cancel';

type Props = {
  /**
   * Its fields may be missing: counts and sums then read 0, and the list of orders stays empty.
   */
  data: MergePayInfo;
  use: MergePayUse;
  /** What the button does; `create` merges the orders and opens their cashier. */
  handleOk?: () => unknown;
  /** Called once the orders are merged. */
  onMerged?: () => unknown;
  /** Called when the orders can't be merged, as one was paid or closed meanwhile. */
  onRefused?: () => unknown;
};

/**
 * A use added to MergePayUse needs an entry here, as the dialog destructures the entry without a
 * fallback.
 */
const TEXTS = {
  create: { title: '合并支付确认', button: '提交合并支付' },
  pay: { title: '以下为合并支付订单', button: '合并支付' },
  voucher: { title: '以下为合并支付订单', button: '合并上传支付凭证' },
  cancel: { title: '关联订单将同时被取消', button: '确认取消' },
};

/** The id of a payment for exactly these orders: another phone may have merged some with others. */
async function findMerged(orders: readonly Pick<MergePayOrder, 'orderId'>[]) {
  // One order is enough to ask, since a payment for the whole list has the same purchase id on its
  // first order. Whether the other orders belong to it is settled by the next step.
  const id = (await getOrderDetail(orders[0]?.orderId ?? 0))?.order.purchaseOrderId ?? 0;
  // Gives the id only if the comparison holds, otherwise `false`. A first order without a purchase
  // has the id 0, so the result is falsy whatever the query returns.
  return holdsAll(await queryPurchaseOrder(id), { orders }) && id;
}

/** Orders that can only be paid or cancelled together: the content of a bottom sheet. */
export function MergePayDialog({ data, use, handleOk, onMerged, onRefused }: Props) {
  const { hide } = useModal();
  // At least 100 points of the screen stay free above the sheet: a window 667 high gives 567, one
  // 800 high gives the full 620.
  const height = Math.min(620, useWindowDimensions().height - 100);
  // Only `create` goes through `run`; `isBusy` puts the loading overlay over the sheet.
  const { isBusy, run } = useBusy();
  const orders = data.orders ?? [];
  const { title, button } = TEXTS[use];

  async function merge() {
    // The request takes both ids of each order: its own and that of the purchase it belongs to so
    // far.
    const merged = orders.map((each) => pick(each, 'orderId', 'purchaseOrderId'));
    // `findMerged` goes along as the way to look up a payment that already exists for these
    // orders. A rejection here skips the three steps below and ends in `followRefusal`.
    const id = await doOnce(insist(submitMergePay(merged), '提交失败，请重试'), () =>
      findMerged(orders.map((each) => pick(each, 'orderId'))),
    );
    onMerged?.();
    hide();
    // The cashier's parameter is called `orderId`, but it carries the id of the merged payment,
    // not that of one of the orders.
    NavigationService.navigate('Cashier', { orderId: id });
  }
  function followRefusal(reason: unknown) {
    // After any other failure the sheet stays open, so the button can be pressed again. The error
    // ends here and doesn't reach `run`.
    if (!(reason instanceof Refusal)) return;
    hide();
    onRefused?.();
  }
  const press = () => {
    // `handleOk` isn't called for this use. The promise is returned to the caller of `press`.
    if (use === 'create') return run(() => merge().catch(followRefusal));
    // The sheet is told to close before the caller's action starts, so a page or dialog opened by
    // that action comes after it.
    hide();
    handleOk?.();
  };

  return (
    <View style={[styles.sheet, { height }]}>
      <SheetHead title={title} onClose={hide} />
      <Hint data={data} use={use} />
      <ScrollView style={styles.scroll} nestedScrollEnabled>
        {orders.map((order) => (
          <OrderBlock key={order.orderId} order={order} />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Text style={styles.sums}>
          {`订单数 ${data.orderCount ?? 0}    商品种类 ${data.skuCount ?? 0}    进货数 ${data.purchaseCount ?? 0}`}
        </Text>
        <Text style={styles.sums}>
          实付款：
          <Text style={styles.total}>{`¥${formatPrice(data.paidFee ?? 0)}`}</Text>
        </Text>
        <Pressable
          accessibilityRole="button"
          style={({ pressed }) => pressed && styles.pressed}
          onPress={press}
        >
          <GradientView start="#F55E4F" end={themes.$primaryColor} style={styles.button}>
            <Text style={styles.buttonText}>{button}</Text>
          </GradientView>
        </Pressable>
      </View>
      <LoadingOverlay loading={isBusy} />
    </View>
  );
}

function Hint({ data, use }: Pick<Props, 'data' | 'use'>) {
  // Before the merge there is no common payment number to show, so this use gets a warning that
  // the orders can't be paid separately afterwards.
  if (use === 'create')
    return (
      <View style={styles.hintRow}>
        <Icon type="update-order-hint-icon" size={14} color={themes.$primaryColor} />
        <Text style={[styles.hint, styles.warning]}>
          提交合并支付后，将生成合并支付单，无法改为单独支付
        </Text>
      </View>
    );
  // Cancelling counts the orders, so three of them read "确定取消以下 3 个订单？". The remaining uses show
  // the payment number, with nothing after the colon if it is missing.
  const text =
    use === 'cancel'
      ? `确定取消以下 ${data.orders?.length ?? 0} 个订单？`
      : `合并支付单号：${data.purchaseOrderId ?? ''}`;
  return (
    <View style={styles.hintRow}>
      <Text style={styles.hint}>{text}</Text>
    </View>
  );
}

/** How many pictures fit side by side. */
const PICTURES_IN_SIGHT = 4;

function OrderBlock({ order }: { order: MergePayOrder }) {
  // Number() lets 1 and "1" count alike, and a missing user gives NaN, thus false.
  // `useShowsVendors` in SellerName.tsx makes the same test, so both have to change together.
  const showsVendors = useCommonData(({ authUser }) => Number(authUser?.isShowVendorName) === 1);
  // Hides the strip "滑动查看" within 10 points of the end. Five pictures take 5 × (70 + 10) = 400
  // points; in a view 300 wide the last offset is 100, and the strip goes once the offset exceeds
  // 90. Scrolling back shows it again.
  const [isAtEnd, setAtEnd] = useState(false);
  const lines = order.orderLines ?? [];
  // The shop's name is lifted out of `shop`, and as it comes after the spread it replaces a
  // `shopName` of the order itself.
  const seller = sellerNameOf({ ...order, shopName: order.shop?.shopName }, showsVendors);
  return (
    <View style={styles.block}>
      {seller ? (
        <Text numberOfLines={1} style={styles.seller}>
          {seller}
        </Text>
      ) : null}
      <Text style={styles.number}>{`订单号：${order.orderId}`}</Text>
      <View>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
            setAtEnd(contentOffset.x + 10 > contentSize.width - layoutMeasurement.width)
          }
        >
          {lines.map(({ skuInfo, quantity }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a gift may be the same SKU once more
            <View key={at} style={styles.goods}>
              <ProductImage src={skuInfo?.skuImage} width={70} height={70} style={styles.picture} />
              <Text style={styles.quantity}>{`X${quantity ?? 0}`}</Text>
            </View>
          ))}
        </ScrollView>
        {lines.length > PICTURES_IN_SIGHT && !isAtEnd ? (
          <View pointerEvents="none" style={styles.strip}>
            <Text style={styles.stripText}>滑动查看</Text>
            <Icon type="item-right-go-arrow" size={10} color="#666" />
          </View>
        ) : null}
      </View>
      <Text style={styles.sums}>
        {`共 ${order.totalQuantity ?? 0} pcs    合计：`}
        <Text style={styles.price}>{`¥${formatPrice(order.paidFee ?? 0)}`}</Text>
      </Text>
    </View>
  );
}

/**
 * The sheet gets a fixed height from the component and `scroll` fills what the other parts leave,
 * so the footer stays in sight however long the list is. `stripText` is as wide as one character,
 * which sets its text vertically.
 */
const styles = createStyle({
  sheet: {
    paddingBottom: SafeBottomInset,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$colorBackground',
    overflow: 'hidden',
  },
  hintRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  hint: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '$colorTextNote' },
  warning: { color: '$primaryColor' },
  scroll: { flex: 1 },
  block: {
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  footer: { paddingTop: 8, paddingHorizontal: 16, backgroundColor: '$white' },
  seller: { fontSize: 15, fontWeight: 'bold', color: '$colorText' },
  number: { fontSize: 13, color: '$gray' },
  goods: { marginRight: 10, alignItems: 'center' },
  picture: { borderRadius: 8 },
  quantity: {
    marginTop: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    fontSize: 11,
    lineHeight: 16,
    color: '$gray',
    backgroundColor: '$fill',
    overflow: 'hidden',
  },
  strip: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
  },
  stripText: { width: 12, fontSize: 12, lineHeight: 15, color: '$gray', textAlign: 'center' },
  sums: { fontSize: 13, lineHeight: 22, color: '$gray', textAlign: 'right' },
  price: { fontSize: 15, fontWeight: '500', color: '$price_color' },
  total: { fontSize: 22, fontWeight: '600', color: '$price_color' },
  button: {
    height: 44,
    marginVertical: 10,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 16, fontWeight: '500', color: '$white' },
  pressed: { opacity: 0.7 },
});
