/*
 * Shows where the parcels of an order are. The route gives either a courier code with a tracking
 * number, which makes a parcel without asking for the order's packages, or an order id whose
 * packages are loaded. Both ways end in the same list, from which the chosen index picks the
 * parcel to draw. That parcel alone feeds goods, driver, courier and timeline, so they change
 * together when another one is chosen.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { CopyButton } from '@/components/button/CopyButton';
import { Icon } from '@/components/icons/Icon';
import { errorModal } from '@/components/overlay/dialogs';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { dial } from '@/device/dialler';
import { usePosition } from '@/domain/area/position';
import { CourierLogo } from '@/domain/order/CourierLogo';
import { getPackages, type ShipmentPackage } from '@/domain/order/parcels';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { LogisticsTimeline } from '../components/LogisticsTimeline';
import { OrderLineItem } from '../components/OrderLineItem';
import { ParcelChooser } from '../components/ParcelChooser';
import { lineOfParcel } from '../lib/parcels';

/**
 * Each field is optional: a parcel made from the route has just code, name and number, and an
 * empty list is drawn as `{}`.
 */
type Parcel = Partial<ShipmentPackage>;

/** The parcels of an order, or a single one by its tracking number. */
export default function OrderLogistics({ route }: ScreenProps<'OrderLogistics'>) {
  const { orderId, nm, no, tno } = route.params;
  // A code with its number comes before the order id, so an order id passed along with them is not
  // used. An absent answer for an order becomes an empty list. Undefined is kept for a route that
  // gives too little to load anything.
  const record = useRecord(async (): Promise<Parcel[] | undefined> => {
    if (no && tno) return [{ corpCode: no, corpName: nm, trackingNum: tno }];
    return orderId ? ((await getPackages(orderId)) ?? []) : undefined;
  }, [orderId, nm, no, tno]);
  // This is a position in the list and not an id, so it can point past the end once a reload
  // brings fewer parcels.
  const [chosen, setChosen] = useState(0);

  return (
    <RecordPage
      title="物流详情"
      record={record}
      absent={tno ? '暂无物流信息' : '请从售后详情重新打开'}
      scrolls={false}
    >
      {(parcels) => {
        // With `chosen` 2 and two parcels left, the first one is drawn. An empty list gives `{}`,
        // which ParcelView can take apart without a check.
        const parcel = parcels[chosen] ?? parcels[0] ?? {};
        // The ScrollView is keyed by the shipment. A parcel with another id therefore starts at
        // the top with its goods folded, instead of taking over the scroll position and the open
        // state.
        return (
          <>
            {parcels.length > 1 ? (
              <ParcelChooser count={parcels.length} chosen={chosen} onChoose={setChosen} />
            ) : null}
            <ScrollView
              key={parcel.shipmentInfoId}
              refreshControl={<PullToRefresh onRefresh={record.reload} />}
              contentContainerStyle={styles.content}
            >
              <ParcelView parcel={parcel} />
            </ScrollView>
          </>
        );
      }}
    </RecordPage>
  );
}

/**
 * Draws a parcel from what is known of it. Driver and courier are checked separately, so a parcel
 * may show both cards, one or none. The timeline is drawn in each case, with empty strings for a
 * missing code or number.
 */
function ParcelView({ parcel }: { parcel: Parcel }) {
  const { corpCode, corpName, trackingNum, driverName, driverPhone } = parcel;
  // The code stands in for a missing name. The logo needs both, so a parcel with the code alone
  // shows that code as plain text.
  const name = corpName || corpCode;
  // Either a name or a number is enough for the card. The timeline is told as well, since the card
  // above it has square lower corners.
  const hasCourier = Boolean(name || trackingNum);
  return (
    <>
      <Goods parcel={parcel} />
      {driverName ? (
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={styles.label}>派车司机</Text>
            <Text style={styles.bold}>{driverName}</Text>
          </View>
          {driverPhone ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`拨打${driverPhone}`}
              style={styles.row}
              onPress={() => callDriver(driverPhone)}
            >
              <Text style={styles.label}>联系方式</Text>
              <Text style={styles.bold}>{driverPhone}</Text>
              <Icon type="phone-icon" size={16} color={themes.$primaryColor} />
            </Pressable>
          ) : null}
        </View>
      ) : null}
      {hasCourier ? (
        <View style={[styles.card, styles.courier]}>
          {corpCode && corpName ? <CourierLogo corpCode={corpCode} /> : null}
          {name ? (
            <Text numberOfLines={1} style={[styles.label, styles.shrinks]}>
              {name}
            </Text>
          ) : null}
          <Text selectable numberOfLines={1} style={[styles.bold, styles.number]}>
            {trackingNum}
          </Text>
          {trackingNum ? <CopyButton text={trackingNum} what="物流单号" /> : null}
        </View>
      ) : null}
      <LogisticsTimeline
        corpCode={corpCode ?? ''}
        trackingNum={trackingNum ?? ''}
        isJoined={hasCourier}
      />
    </>
  );
}

/**
 * A failed call ends in a dialog with the number, so that the buyer can still dial it by hand.
 */
const callDriver = (number: string) =>
  dial(number).catch(() => errorModal('提示', `您的设备不支持该功能，请手动拨打 ${number}`));

/** The first goods of a parcel. A tap shows all of them. */
function Goods({ parcel: { items } }: { parcel: Parcel }) {
  // Both hooks stand before the early return, because React needs the same hooks in the same order
  // at each render.
  const { operatorId, sellerId } = usePosition();
  const [isExpanded, setExpanded] = useState(false);
  if (!items?.length) return null;
  // Of three items one is shown until the tap, then three. A single item gets no button, as there
  // is nothing to unfold.
  return (
    <View style={styles.card}>
      {(isExpanded ? items : items.slice(0, 1)).map((item) => (
        <OrderLineItem
          key={item.orderLineId}
          orderLine={lineOfParcel(item)}
          operatorId={Number(operatorId || sellerId) || undefined}
          showOrderLineStatus={false}
        />
      ))}
      {items.length > 1 ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={isExpanded}
          style={styles.all}
          onPress={() => setExpanded(!isExpanded)}
        >
          <Text style={styles.label}>{isExpanded ? '收起订单' : '查看全部订单'}</Text>
          <Icon type={isExpanded ? 'fiflter-up' : 'fiflter-pull'} size={12} color="#999" />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `courier` is applied after `card`, so its upper padding and its square lower corners win.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  card: { ...whiteCard, paddingVertical: 8, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 10, paddingVertical: 8 },
  courier: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingTop: 14,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  label: { fontSize: 14, lineHeight: 20, color: '$gray' },
  bold: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: '$darkGray' },
  shrinks: { flexShrink: 1 },
  number: { flexGrow: 1, flexShrink: 1 },
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    paddingVertical: 6,
  },
});
