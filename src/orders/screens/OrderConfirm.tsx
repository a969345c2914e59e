/*
 * Lists the parcels of an order and confirms their receipt, either with the buttons of a card or
 * for several ticked parcels in one request. The parcels are loaded with the operator's id and
 * loaded again when the page is shown or pulled down. Ticks are kept as ids and matched with the
 * loaded parcels on each render, so a reload corrects the choice by itself. Batch mode replaces
 * the buttons of the cards with checkboxes and adds the bar at the bottom. Page and cards share
 * one `run`.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { NothingThere } from '@/components/page/Empty';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, whiteCard } from '@/components/theme';
import { OrderActions } from '@/domain/order/OrderActions';
import { getBuyerOrderStatus } from '@/domain/order/orderStatus';
import { getPackages, RECEIVED, type ShipmentPackage } from '@/domain/order/parcels';
import { showReceiptDialog } from '@/domain/order/showReceiptDialog';
import { useChange } from '@/domain/order/useOrderOperations';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { SafeBottomInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { type Run, useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { buyerBatchConfirmReceiving } from '../api';
import { OrderLineItem } from '../components/OrderLineItem';
import { lineOfParcel, parcelTitle } from '../lib/parcels';

const SHIPPED = 300;
/**
 * Decides which parcels can be confirmed in a batch, and also, after a request, which ones are
 * still open.
 */
const isComing = ({ status }: ShipmentPackage) => status === SHIPPED;

/** Confirms the receipt of an order parcel by parcel, or of several parcels at once. */
export default function OrderConfirm({ route }: ScreenProps<'OrderConfirm'>) {
  const { orderId } = route.params;
  // A link without an order opens the list.
  useEffect(() => {
    // Replaces the page, so that going back doesn't return to one without content. It happens in
    // an effect because rendering itself must not navigate; until then nothing is drawn.
    if (!orderId) NavigationService.replace('Orders', { tab: 'unreceived' });
  }, [orderId]);
  return orderId ? <Parcels orderId={orderId} /> : null;
}

function Parcels({ orderId }: { orderId: number }) {
  const record = useRecord(
    async () => {
      // Both are asked for at once, and the record fails if either is rejected. An order without
      // parcels gives an empty list, for which the page has its own text.
      const [parcels, operator] = await Promise.all([getPackages(orderId), readOperatorInfo()]);
      return { parcels: parcels ?? [], operatorId: operator.sellerId };
    },
    [orderId],
    { reloadOnShow: true },
  );
  // Read on each render, so the button of the bar follows a rotation. On a width of 390 it gets
  // 390 - 160 = 230, and after the padding of 16 on both sides 128 remain for the checkbox.
  const { width } = useWindowDimensions();
  const { isBusy, run } = useBusy();
  const change = useChange(run, record.reload);
  const [isBatch, setBatch] = useState(false);
  const [ticked, setTicked] = useState<readonly number[]>([]);
  const parcels = record.value?.parcels ?? [];
  const coming = parcels.filter(isComing).map(({ shipmentInfoId }) => shipmentInfoId);
  // With parcels 1, 2 and 3 on their way and ticks on 2 and 5, only 2 is chosen: 5 was received in
  // the meantime or is gone.
  const chosen = coming.filter((id) => ticked.includes(id));

  const turn = () => {
    // Cleared in both directions, so batch mode begins without ticks from the last time.
    setTicked([]);
    setBatch(!isBatch);
  };
  // Runs once the receipt dialog calls back. `change` gets two functions: the request, and a test
  // whether the parcels have been received.
  const receive = () =>
    showReceiptDialog(() =>
      change(
        () => {
          // Ends batch mode when the request starts. The ids to send are those of the render in
          // which the button was pressed, so this doesn't alter them.
          setBatch(false);
          return buyerBatchConfirmReceiving({ orderId, shipmentInfoIdList: chosen });
        },
        async () => {
          // Loads the parcels anew and keeps those that are no longer on their way. With 1 and 2
          // chosen and 2 still at 300, the result is false; a chosen parcel that is missing from
          // the answer makes it false, too.
          const there = (await getPackages(orderId))?.filter((parcel) => !isComing(parcel)) ?? [];
          return chosen.every((id) => there.some(({ shipmentInfoId }) => shipmentInfoId === id));
        },
      ),
    );

  return (
    <RecordPage
      title="确认收货"
      record={record}
      busy={isBusy}
      scrolls={false}
      rightContent={
        parcels.length ? (
          <Pressable accessibilityRole="button" hitSlop={12} onPress={turn}>
            <Text style={styles.batch}>{isBatch ? '取消批量' : '批量收货'}</Text>
          </Pressable>
        ) : null
      }
      footer={
        isBatch ? (
          <View style={styles.bar}>
            <KitCheckbox
              checked={coming.length > 0 && chosen.length === coming.length}
              disabled={!coming.length}
              onChange={({ target }) => setTicked(target.checked ? coming : [])}
            >
              全选
            </KitCheckbox>
            <GradientButton
              text="确认收货"
              enabled={chosen.length > 0}
              styles={{
                container: [styles.submit, { width: width - 160 }],
                btnTitle: styles.submitText,
              }}
              onPress={receive}
            />
          </View>
        ) : null
      }
    >
      {({ operatorId }) => (
        <ScrollView
          refreshControl={<PullToRefresh onRefresh={record.reload} />}
          contentContainerStyle={styles.content}
        >
          {parcels.length ? null : <NothingThere label="暂无包裹" />}
          {parcels.map((parcel, at) => (
            <ParcelCard
              key={parcel.shipmentInfoId}
              title={parcelTitle(at)}
              parcel={parcel}
              orderId={orderId}
              operatorId={operatorId}
              isBatch={isBatch}
              isTicked={ticked.includes(parcel.shipmentInfoId)}
              onTick={(isTicked) =>
                setTicked([
                  ...ticked.filter((id) => id !== parcel.shipmentInfoId),
                  ...(isTicked ? [parcel.shipmentInfoId] : []),
                ])
              }
              run={run}
              refreshData={record.reload}
            />
          ))}
        </ScrollView>
      )}
    </RecordPage>
  );
}

/**
 * What a card needs from the page. The ticks live in the page, since the bar counts them across
 * all cards; the card just reports a change.
 */
type CardProps = {
  title: string;
  parcel: ShipmentPackage;
  orderId: number;
  operatorId: number | undefined;
  isBatch: boolean;
  isTicked: boolean;
  onTick: (isTicked: boolean) => unknown;
  /**
   * The page's own `run`, handed on to the actions of the parcel.
   */
  run: Run;
  refreshData: () => unknown;
};

function ParcelCard({ title, parcel, orderId, operatorId, isBatch, ...props }: CardProps) {
  // A parcel without a status gets 0 and so doesn't count as received.
  const { shipmentInfoId, status = 0, postponeConfirmPeriod, packageOperations } = parcel;
  const isReceived = status === RECEIVED;
  // The goods of a parcel are turned into order lines, so the same components can show them and
  // act on them. A parcel without items gives an empty list.
  const lines = parcel.items?.map(lineOfParcel) ?? [];
  // For these two statuses the head of the card shows the title alone.
  const hasStatus = status !== 100 && status !== 201;
  return (
    <View style={[styles.card, isBatch && isReceived && styles.pale]}>
      <View style={styles.head}>
        {isBatch && !isReceived ? (
          <KitCheckbox
            checked={props.isTicked}
            accessibilityLabel={`选择${title}`}
            onChange={({ target }) => props.onTick(target.checked)}
          />
        ) : null}
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {hasStatus ? (
          <Text style={[styles.status, isReceived && styles.received]}>
            {getBuyerOrderStatus(status)}
          </Text>
        ) : null}
      </View>
      {lines.map((line) => (
        <OrderLineItem
          key={line.orderLineId}
          orderLine={line}
          source="confirmation"
          orderId={orderId}
          orderStatus={status}
          operatorId={operatorId}
          showOrderLineStatus={false}
        />
      ))}
      {isBatch ? null : (
        <OrderActions
          source="confirmation"
          operationTarget="pkg"
          order={{ orderId, shipmentInfoId, status, postponeConfirmPeriod, operatorId }}
          operations={packageOperations}
          orderLines={lines}
          orderLineIds={lines.map(({ orderLineId }) => orderLineId)}
          run={props.run}
          refreshData={props.refreshData}
        />
      )}
    </View>
  );
}

/**
 * The height of the bar is settled once, when the module is loaded: 60 on devices with an inset at
 * the bottom, 74 on those without. Received parcels turn pale in batch mode, where they have no
 * checkbox.
 */
const styles = createStyle({
  batch: { fontSize: 14, color: '$darkGray' },
  content: { flexGrow: 1, paddingBottom: 24 },
  card: { ...whiteCard, padding: 12 },
  pale: { opacity: 0.5 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingBottom: 4 },
  title: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$darkGray' },
  status: { fontSize: 14, color: '#F8A306' },
  received: { color: '#009944' },
  bar: {
    height: SafeBottomInset ? 60 : 74,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: '$white',
  },
  submit: { height: 44, margin: 0 },
  submitText: { fontSize: 16 },
});
