/*
 * Draws one line of an order as a card to press, with the line's buttons under it where they
 * apply. lineKind is the shared source of the layout: the outer component reads from it whether
 * the row is full or small and whether the goods have a page, and each row asks it again for the
 * tag and its own details. The full row gets the props of the whole component, the small one just
 * the line. No state is kept here, so what is drawn follows from the props and from
 * useShowsVendors.
 */
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { CombinationLink } from '@/domain/cards/combos/CombinationLink';
import { SupportReturnUtils } from '@/domain/goods/CornerTag';
import { GoodsRow, goodsRow, SkuValues, SmallGoodsRow } from '@/domain/order/GoodsRow';
import { lineKind } from '@/domain/order/lineKinds';
import { OrderLineActions } from '@/domain/order/OrderLineActions';
import { GIFT_RECEIVING, type OrderLine } from '@/domain/order/orderRecord';
import { getBuyerOrderStatus } from '@/domain/order/orderStatus';
import { useShowsVendors } from '@/domain/order/SellerName';
import { formatPrice, formatUnit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  orderLine: OrderLine;
  orderId?: number;
  /** The operator who sells the goods in this region. */
  operatorId?: number;
  /**
   * Compared with the line's own status, which counts as worth showing only where the two differ.
   */
  orderStatus?: number;
  /**
   * A value other than 0, null or undefined takes away the link to a bundle's contents, save for a
   * present on the detail page.
   */
  orderType?: number | null;
  source?: 'manage' | 'detail' | 'confirmation';
  showOrderLineStatus?: boolean;
  showOrderLineOps?: boolean;
  linkToOrderDetail?: boolean;
  /** How many lines were bought. A single one is claimed for with the order's own buttons. */
  goodsNum?: number;
  /** Shows the company that sells the goods. */
  orderLineItemShopInfo?: (shopId: number | undefined) => unknown;
};

/** One line of an order. */
export function OrderLineItem(props: Props) {
  const { orderLine, orderId, operatorId, linkToOrderDetail = false } = props;
  const { row, hasPage } = lineKind(orderLine);
  const { itemId } = orderLine.skuInfo ?? {};
  // The order wins over the item. Without an orderId a tap falls back to the item's page, and with
  // neither id it does nothing.
  const open = () => {
    if (linkToOrderDetail && orderId) NavigationService.navigate('OrderDetail', { orderId });
    else if (itemId) NavigationService.push('ItemDetail', { itemId, operatorId });
  };
  // Decides whether the card gets a handler at all. Goods without a page, or without an item id,
  // get undefined unless the line leads to its order.
  const leads = linkToOrderDetail || (hasPage && Boolean(itemId));
  // An add-on gets its buttons whatever showOrderLineOps says, a full row only when that is set,
  // and other small rows have none.
  return (
    <View>
      <PressCard onPress={leads ? open : undefined}>
        {row === 'full' ? <FullRow {...props} /> : <SmallRow orderLine={orderLine} />}
      </PressCard>
      {row === 'addOn' || (row === 'full' && props.showOrderLineOps) ? (
        <OrderLineActions {...props} operations={orderLine.operations} />
      ) : null}
    </View>
  );
}

function SmallRow({ orderLine }: { orderLine: OrderLine }) {
  const { row, tag } = lineKind(orderLine);
  const { skuInfo, quantity, displayFee, payPriceDetail } = orderLine;
  // Only an add-on shows what was paid. The price below uses ??, so a paid amount of 0 is kept,
  // while a missing one falls back to displayFee and then to 0.
  const paid = row === 'addOn' ? payPriceDetail?.paidMoney : undefined;
  return (
    <SmallGoodsRow
      image={skuInfo?.skuImage}
      tag={tag}
      name={skuInfo?.skuName}
      quantity={quantity}
      attributes={skuInfo?.skuAttr}
      price={`¥${formatPrice(paid ?? displayFee ?? 0)}`}
    />
  );
}

const CANCELLED_BY_SELLER = [502, 503, 505];
/**
 * Values of masterId. On the detail page a bundle with one of them is linked as a present,
 * whatever its orderType.
 */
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
  // The test against undefined also serves isCancelled: TypeScript carries it along through this
  // constant, so status can be passed to includes there. With the order at 300 and the line at 503
  // this is true; with both at 503 it is false, and neither the line's status nor the cancelled
  // note appears.
  const differs = showOrderLineStatus && status !== undefined && status !== orderStatus;
  const isPresent = isDetail && PRESENTS.includes(masterId ?? 0);
  // The text of the link, or nothing. A bundle with orderType 1 gets none in the list, but with
  // masterId 8 on the detail page it gets 礼品详情. The link needs an item id and an operatorId as
  // well.
  const combination = isBundle && (isPresent ? '礼品详情' : orderType ? undefined : '组合商品详情');
  const isCancelled = isDetail && differs && CANCELLED_BY_SELLER.includes(status);
  // A differing status is named beside the SKU values except on the detail page, which has the
  // vendor and the cancelled note instead. A medium takes the place of the quantity.
  // isFreightCollect is compared with the text 'true', so a boolean would not bring up its label.
  return (
    <GoodsRow
      image={skuInfo?.skuImage}
      tag={tag}
      mark={<SupportReturnUtils notSupportReturn={orderLine.supportReturn === false} />}
    >
      <CardTitle name={skuInfo?.skuName}>
        <Text numberOfLines={2} style={goodsRow.name}>
          {skuInfo?.skuName}
        </Text>
      </CardTitle>
      {combination && skuInfo?.itemId && operatorId ? (
        <CombinationLink text={combination} itemId={skuInfo.itemId} operatorId={operatorId} />
      ) : null}
      {!isBundle && skuInfo?.barcode ? (
        <Text style={goodsRow.note}>{`条形码：${skuInfo.barcode}`}</Text>
      ) : null}
      <View style={goodsRow.between}>
        <SkuValues of={skuInfo?.skuAttr} />
        {differs && !isDetail ? (
          <Text style={goodsRow.note}>{getBuyerOrderStatus(status, { bizCode, isPreSale })}</Text>
        ) : null}
      </View>
      <View style={goodsRow.between}>
        <View style={styles.priceRow}>
          {masterId === GIFT_RECEIVING ? null : (
            <Text style={goodsRow.price}>
              {`${masterId === GROUP_BUY ? '拼团价 ' : ''}¥${formatPrice(displayFee ?? 0)}`}
              <Text style={goodsRow.note}>{formatUnit(unit)}</Text>
            </Text>
          )}
          {isDetail && orderLine.extraInfo?.isFreightCollect === 'true' ? (
            <Text style={styles.label}>运费到付</Text>
          ) : null}
        </View>
        {medium ? (
          <Text style={styles.label}>{medium}</Text>
        ) : (
          <Text style={goodsRow.quantity}>{`x${quantity ?? 0}`}</Text>
        )}
      </View>
      {isDetail && showsVendors ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={6}
          style={styles.vendor}
          onPress={() => orderLineItemShopInfo?.(orderLine.shopId)}
        >
          <Text numberOfLines={1} style={[goodsRow.note, styles.shrinks]}>
            {`供应商: ${orderLine.shopName ?? ''}`}
          </Text>
          <Icon type="item-right-go-arrow" size={10} color="#999" />
        </Pressable>
      ) : null}
      {isCancelled ? <Text style={styles.label}>该商品已被卖家取消</Text> : null}
    </GoodsRow>
  );
}

const styles = createStyle({
  shrinks: { flexShrink: 1 },
  priceRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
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
});
