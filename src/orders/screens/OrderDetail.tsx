/*
 * Shows one order and lets the buyer act on it. The order is loaded first, and its teamwork id
 * then decides whether a group buy is loaded too. Status header, lines and footer are drawn from
 * both, and whatever may have changed the order calls the same `reload`. Actions, buying again and
 * the vendor card share one `run`, so a single busy state covers them. The place of the invoice is
 * passed up from the footer, which lets a button outside the scrolled content scroll to it.
 */
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, whiteCard } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getOrderDetail } from '@/domain/order/api';
import { OrderActions } from '@/domain/order/OrderActions';
import { boughtLines, type OrderRecord } from '@/domain/order/orderRecord';
import { SellerName } from '@/domain/order/SellerName';
import { ServiceButton } from '@/domain/order/ServiceButton';
import { yuan } from '@/domain/order/texts';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { useReturnToApp } from '@/kernel/useReturnToApp';
import { isValidObject } from '@/kernel/utils';
import { getEnterpriseDetails, getGroupBuyInfo, type VendorCompany } from '../api';
import { WaitsForMore } from '../components/OrderCard';
import { OrderFooter } from '../components/OrderFooter';
import { OrderLineItem } from '../components/OrderLineItem';
import { OrderStatusHeader, PresaleStageBlock } from '../components/OrderStatusHeader';
import { ShopInfoModal } from '../components/ShopInfoModal';
import { COMMENTED } from '../constants';
import { useBuyAgain } from '../lib/useBuyAgain';

/** One order of the buyer's. */
export default function OrderDetail({ route }: ScreenProps<'OrderDetail'>) {
  const { orderId } = route.params;
  // Everything below hangs on this record. Its `value` is undefined until the order has loaded,
  // hence the optional chaining up to the render.
  const record = useRecord(() => getOrderDetail(orderId), [orderId], { reloadOnShow: true });
  const { value, reload } = record;
  // A comment can arrive after its form was left, when this page is in front again. The event then
  // brings the new state of the order.
  useReloadOn(COMMENTED, reload);
  const teamworkId = value?.order.extraInfo?.teamworkId;
  // Depends on the loaded order and not on the teamwork id, so an order that was loaded anew has
  // its group asked for again, even under the same id. Without a valid id the result is null and
  // nothing is requested.
  const group = useRecord(
    () => (isValidObject(teamworkId) ? getGroupBuyInfo(teamworkId) : null),
    [value],
    { keepValue: true },
  );
  const { isBusy, run } = useBusy();
  const buyAgain = useBuyAgain(run);
  const setConfirmClicked = useReturnToApp(reload);
  const vendor = useVendorCard(run);
  const scroll = useRef<ScrollView>(null);
  // Both offsets are refs because they are read only on a tap. Keeping them in state would draw
  // the page again after each layout.
  const footerAt = useRef(0);
  const invoiceAt = useRef(0);
  // The two offsets add up because each counts from its own container: a footer at 620 with the
  // invoice at 180 scrolls to 800. Before any layout both are 0, which means the top.
  const showInvoice = () => scroll.current?.scrollTo({ y: footerAt.current + invoiceAt.current });

  // Until the group buy has loaded, and if that fails, its state in the order is used.
  const teamworkStatus = group.value?.status ?? value?.order.teamworkStatus ?? undefined;

  // Called with the loaded record, so order and lines need no checks for undefined here.
  const content = ({ order, orderLines }: OrderRecord) => (
    <ScrollView ref={scroll} refreshControl={<PullToRefresh onRefresh={reload} />}>
      <OrderStatusHeader
        order={order}
        line={orderLines[0]}
        teamworkStatus={teamworkStatus}
        onTimeUp={reload}
      />
      <PresaleStageBlock order={order} />
      {order.valetId ? (
        <View style={[styles.card, styles.valet]}>
          <Text style={styles.label}>代下单业务员</Text>
          <Text style={styles.text}>{order.valetName}</Text>
        </View>
      ) : null}
      <View style={[styles.card, order.isWaitFill && styles.tagged]}>
        {order.isWaitFill ? <WaitsForMore /> : null}
        <SellerName order={order} />
        {orderLines.map((line) => (
          <OrderLineItem
            key={line.orderLineId}
            orderLine={line}
            source="detail"
            orderId={order.orderId}
            orderStatus={order.status}
            orderType={order.orderType}
            operatorId={order.operatorId}
            goodsNum={boughtLines(orderLines).length}
            orderLineItemShopInfo={vendor.open}
          />
        ))}
      </View>
      <View
        style={styles.footer}
        onLayout={({ nativeEvent }) => {
          // `layout.y` counts from the parent, here the scrolled content. It is measured again
          // when something above the footer changes its height.
          footerAt.current = nativeEvent.layout.y;
        }}
      >
        <OrderFooter
          order={order}
          orderLines={orderLines}
          teamworkStatus={teamworkStatus}
          flowingStatus={group.value?.flowingStatus}
          freshOrder={reload}
          onInvoicePlace={(y) => {
            // Has to count from the top of the footer, as `showInvoice` adds the footer's own
            // offset.
            invoiceAt.current = y;
          }}
        />
      </View>
    </ScrollView>
  );

  // The page does not scroll by itself, because `content` brings the ScrollView that holds the ref
  // and the pull to refresh. Actions and modal sit in the footer, outside that scrolled part.
  return (
    <RecordPage
      title="订单详情"
      record={record}
      busy={isBusy}
      scrolls={false}
      absent="订单不存在"
      rightContent={value ? <OrderService record={value} /> : null}
      footer={({ order, orderLines }) => (
        <>
          <OrderActions
            source="detail"
            outStyles={styles.actions}
            order={order}
            operations={order.operations}
            orderLines={orderLines}
            orderLineIds={orderLines.map(({ orderLineId }) => orderLineId)}
            run={run}
            refreshData={reload}
            buyAgain={buyAgain}
            setConfirmClicked={setConfirmClicked}
            showInvoice={showInvoice}
          />
          <ShopInfoModal
            visible={vendor.isOpen}
            storeInfoData={vendor.company}
            onClose={vendor.close}
          />
        </>
      )}
    >
      {content}
    </RecordPage>
  );
}

/** Loads and shows the company that sells a line of the order. */
function useVendorCard(run: ReturnType<typeof useBusy>['run']) {
  const position = usePosition();
  const isInFront = useInFront();
  const [company, setCompany] = useState<VendorCompany>();
  const [isOpen, setOpen] = useState(false);
  const open = (id: number | undefined) =>
    run(async () => {
      // `||` also skips 0 and an empty string, so the seller's id steps in for those and not just
      // for a missing operator.
      const operatorId = position.operatorId || position.sellerId;
      const found = await getEnterpriseDetails({ operatorId, id });
      // Asked after the wait, since the buyer may have gone to another page meanwhile. The modal
      // must not open over that one.
      if (!isInFront()) return;
      // An absent answer becomes an empty object, so the modal still opens. The company is set
      // before the modal opens, which keeps that of an earlier tap from showing.
      setCompany(found ?? {});
      setOpen(true);
    });
  // Closing keeps the company, which the next answer replaces.
  return { company, isOpen, open, close: () => setOpen(false) };
}

/** A button that opens the chat with the operator about this order. */
const OrderService = ({ record: { order, orderLines } }: { record: OrderRecord }) => (
  <ServiceButton
    goods={orderLines.map(({ skuInfo }) => ({ name: skuInfo?.skuName, image: skuInfo?.skuImage }))}
    told={{
      sub_title: `实际支付 ${yuan(order.paidFee)}`,
      other_title_one: `订单号：${order.orderId}`,
      other_title_two: `创建时间：${formatDate(order.createdAt)}`,
    }}
  />
);

/**
 * The shared card is spread first, so the padding given here wins over any that it sets.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12 },
  tagged: { marginTop: 20 },
  valet: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 14, color: '$gray' },
  text: { fontSize: 14, color: '$darkGray' },
  footer: { paddingBottom: 24 },
  actions: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: '$white' },
});
