import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Icon } from '@/components/icons/Icon';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { CombinationLink } from '@/domain/cards/combos/CombinationLink';
import { FloatingLabel, SupportReturnUtils } from '@/domain/goods/CornerTag';
import {
  GIFT_RECEIVING,
  mayBuyer,
  type OrderLine,
  type OrderOperation,
  skuAttributes,
} from '@/domain/order/orderRecord';
import { getBuyerOrderStatus } from '@/domain/order/orderStatus';
import { useShowsVendors } from '@/domain/order/SellerName';
import { formatPrice, formatUnit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { type LineTag, lineKind } from '../lib/lineKinds';

type Props = {
  orderLine: OrderLine;
  orderId?: number;
  /** Who sells it in this region. */
  operatorId?: number;
  orderStatus?: number;
  orderType?: number | null;
  source?: 'manage' | 'detail' | 'confirmation';
  showOrderLineStatus?: boolean;
  showOrderLineOps?: boolean;
  linkToOrderDetail?: boolean;
  /** Bought lines of the order: a single one is claimed for by the order's own buttons. */
  goodsNum?: number;
  /** Shows the company that sells it. */
  orderLineItemShopInfo?: (shopId: number | undefined) => unknown;
};

/** One line of an order. */
export function OrderLineItem(props: Props) {
  const { orderLine, orderId, operatorId, linkToOrderDetail = false } = props;
  const { row, hasPage } = lineKind(orderLine);
  const { itemId, skuName } = orderLine.skuInfo ?? {};
  const open = () => {
    if (linkToOrderDetail && orderId) NavigationService.navigate('OrderDetail', { orderId });
    else if (itemId) NavigationService.push('ItemDetail', { itemId, operatorId });
  };
  const leads = linkToOrderDetail || (hasPage && Boolean(itemId));
  return (
    <View>
      <Pressable
        accessibilityRole={leads ? 'link' : undefined}
        accessibilityLabel={skuName}
        disabled={!leads}
        style={({ pressed }) => pressed && styles.pressed}
        onPress={open}
      >
        {row === 'full' ? <FullRow {...props} /> : <SmallRow orderLine={orderLine} />}
      </Pressable>
      {row === 'addOn' || (row === 'full' && props.showOrderLineOps) ? (
        <OrderLineActions {...props} operations={orderLine.operations} />
      ) : null}
    </View>
  );
}

/** Goods that came along with others. */
function SmallRow({ orderLine }: { orderLine: OrderLine }) {
  const { row, tag } = lineKind(orderLine);
  const { skuInfo, quantity, displayFee, payPriceDetail } = orderLine;
  const paid = row === 'addOn' ? payPriceDetail?.paidMoney : undefined;
  return (
    <View style={[styles.row, styles.small]}>
      <Framed size={48} src={skuInfo?.skuImage} tag={tag} />
      <View style={styles.texts}>
        <View style={styles.between}>
          <Text numberOfLines={1} style={styles.smallName}>
            {skuInfo?.skuName}
          </Text>
          <Text style={styles.note}>{`x${quantity ?? 0}`}</Text>
        </View>
        <Attributes orderLine={orderLine} />
        <Text style={styles.smallPrice}>{`¥${formatPrice(paid ?? displayFee ?? 0)}`}</Text>
      </View>
    </View>
  );
}

const CANCELLED_BY_SELLER = [502, 503, 505];
const PRESENTS = [8, 9];
const GROUP_BUY = 5;

function FullRow({
  orderLine,
  orderStatus,
  orderType,
  operatorId,
  source = 'manage',
  showOrderLineStatus = true,
  orderLineItemShopInfo,
}: Props) {
  const { tag, isBundle, medium } = lineKind(orderLine);
  const showsVendors = useShowsVendors();
  const { skuInfo, masterId, displayFee, unit, quantity, status, bizCode, isPreSale } = orderLine;
  const isDetail = source === 'detail';
  const differs = showOrderLineStatus && status !== undefined && status !== orderStatus;
  const isPresent = isDetail && PRESENTS.includes(masterId ?? 0);
  const combination = isBundle && (isPresent ? '礼品详情' : orderType ? undefined : '组合商品详情');
  const isCancelled = isDetail && differs && CANCELLED_BY_SELLER.includes(status);
  return (
    <View style={styles.row}>
      <Framed size={96} src={skuInfo?.skuImage} tag={tag}>
        <View style={styles.topLeft}>
          <SupportReturnUtils notSupportReturn={orderLine.supportReturn === false} />
        </View>
      </Framed>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {skuInfo?.skuName}
        </Text>
        {combination && skuInfo?.itemId && operatorId ? (
          <CombinationLink text={combination} itemId={skuInfo.itemId} operatorId={operatorId} />
        ) : null}
        {!isBundle && skuInfo?.barcode ? (
          <Text style={styles.note}>{`条形码：${skuInfo.barcode}`}</Text>
        ) : null}
        <View style={styles.between}>
          <Attributes orderLine={orderLine} />
          {differs && !isDetail ? (
            <Text style={styles.note}>{getBuyerOrderStatus(status, { bizCode, isPreSale })}</Text>
          ) : null}
        </View>
        <View style={styles.between}>
          <View style={styles.priceRow}>
            {masterId === GIFT_RECEIVING ? null : (
              <Text style={styles.price}>
                {`${masterId === GROUP_BUY ? '拼团价 ' : ''}¥${formatPrice(displayFee ?? 0)}`}
                <Text style={styles.note}>{formatUnit(unit)}</Text>
              </Text>
            )}
            {isDetail && orderLine.extraInfo?.isFreightCollect === 'true' ? (
              <Text style={styles.label}>运费到付</Text>
            ) : null}
          </View>
          {medium ? (
            <Text style={styles.label}>{medium}</Text>
          ) : (
            <Text style={styles.quantity}>{`x${quantity ?? 0}`}</Text>
          )}
        </View>
        {isDetail && showsVendors ? (
          <Pressable
            accessibilityRole="button"
            hitSlop={6}
            style={styles.vendor}
            onPress={() => orderLineItemShopInfo?.(orderLine.shopId)}
          >
            <Text numberOfLines={1} style={[styles.note, styles.shrinks]}>
              {`供应商: ${orderLine.shopName ?? ''}`}
            </Text>
            <Icon type="item-right-go-arrow" size={10} color="#999" />
          </Pressable>
        ) : null}
        {isCancelled ? <Text style={styles.label}>该商品已被卖家取消</Text> : null}
      </View>
    </View>
  );
}

type FramedProps = { size: number; src?: string; tag?: LineTag; children?: ReactNode };

const Framed = ({ size, src, tag, children }: FramedProps) => (
  <View style={[styles.frame, { width: size, height: size }]}>
    <ProductImage src={src} width={size} height={size} />
    {tag ? (
      <FloatingLabel
        label={tag.label}
        startColor={tag.start}
        endColor={tag.end}
        width={tag.label.length * 10 + 4}
        style={tag.atTop ? styles.topLeft : styles.bottomRight}
      />
    ) : null}
    {children}
  </View>
);

const Attributes = ({ orderLine: { skuInfo } }: { orderLine: OrderLine }) => (
  <Text numberOfLines={1} style={[styles.note, styles.shrinks]}>
    {skuAttributes(skuInfo?.skuAttr).join('  ')}
  </Text>
);

type ActionsProps = {
  orderId?: number;
  orderLine: OrderLine;
  operations?: readonly OrderOperation[] | null;
  goodsNum?: number;
};

/** What can be claimed for one of several lines. */
export function OrderLineActions({ orderId, orderLine, operations, goodsNum = 0 }: ActionsProps) {
  if (goodsNum <= 1) return null;
  const claim = { tradeOrderId: orderId, tradeOrderLineId: orderLine.orderLineId };
  const targets: Record<string, { text: string; params: object } | undefined> = {
    buyerApplyReverse: { text: '申请售后', params: claim },
    buyerCancelAfterShipNeedAudit: { text: '退款', params: { ...claim, onlyRefund: true } },
  };
  const buttons = operations?.filter(mayBuyer).flatMap(({ text }) => targets[text] ?? []);
  if (!buttons?.length) return null;
  return (
    <View style={styles.actions}>
      {buttons.map(({ text, params }) => (
        <ActionButton
          key={text}
          actionText={text}
          styles={styles.action}
          onPress={() => NavigationService.navigate('AsApply', params)}
        />
      ))}
    </View>
  );
}

const styles = createStyle({
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', paddingVertical: 8, columnGap: 10 },
  small: {
    marginVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: '#F7F8FA',
  },
  frame: { borderRadius: 6, overflow: 'hidden', backgroundColor: '#F7F8FA' },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, rowGap: 3 },
  between: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    columnGap: 8,
  },
  shrinks: { flexShrink: 1 },
  name: { fontSize: 14, lineHeight: 20, color: '#333' },
  smallName: { flex: 1, fontSize: 13, lineHeight: 18, color: '#333' },
  note: { fontSize: 12, lineHeight: 17, fontWeight: 'normal', color: '#999' },
  priceRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  price: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: '#333' },
  smallPrice: { fontSize: 13, lineHeight: 18, color: '#333' },
  quantity: { fontSize: 13, color: '#666' },
  label: {
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 16,
    color: '$primaryColor',
    backgroundColor: '#FFF0EF',
    overflow: 'hidden',
  },
  vendor: { flexDirection: 'row', alignItems: 'center', columnGap: 4, paddingVertical: 4 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end' },
  action: { height: 26 },
});
