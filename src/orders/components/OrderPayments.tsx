/*
 * Draws how an order was paid and which amounts lead to its sum, with one block for ordinary
 * orders and one for presales. Both look up payments by their stage through stageOf, then choose
 * their cards by whether a payment has a payAt, by its method and by the status of the order.
 * Freight and Deductions are used by both blocks, so a change to either of them shows in both.
 */
import { Pressable, Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { FeeRow, InfoCard, InfoRow } from '@/domain/order/InfoCard';
import type { Order, OrderPaymentInfo } from '@/domain/order/orderRecord';
import { isVirtualOrder } from '@/domain/order/orderStatus';
import { costOf, methodText, yuan } from '@/domain/order/texts';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { stageOf } from './OrderStatusHeader';

type Props = { order: Order };
/**
 * A paymentMethod. In the ordinary block such a payment links to its voucher instead of showing a
 * channel and a serial number, and while it is still open it gets a card that just names the
 * method.
 */
const BY_TRANSFER = 2;
/**
 * The status of a single payment, not of the order, whose statuses are numbers such as 100 or 201.
 */
const PAID = 3;

/** The payment of an order, and the amounts that make up its sum. */
export function OrderPaymentBlock({ order }: Props) {
  const { extraInfo, paidFee, paymentInfos, purchaseOrderId = 0 } = order;
  const first = stageOf(paymentInfos, 1);
  const isOfflinePay = first?.paymentMethod === BY_TRANSFER;
  // 0 and a missing amount both count as no cost. A first payment with a payAt but with neither
  // coins nor a paidFee therefore gets no detailed card.
  const hasCost = Boolean(extraInfo?.virtualCoinAmount || paidFee);
  // Looks through the payments of every stage. Without a list it is undefined, which counts as no.
  const awaitsTransfer = paymentInfos?.some(
    ({ paymentMethod, status }) => paymentMethod === BY_TRANSFER && status !== PAID,
  );
  // The detailed card is tested first, so a finished first payment shows its details even while
  // awaitsTransfer is true. The card with the amounts is drawn in either case, and its last row,
  // the sum still to pay, only at status 100.
  return (
    <>
      {first?.payAt && hasCost ? (
        <InfoCard>
          <InfoRow label="付款方式" value={methodText(first.paymentMethod)} />
          {isOfflinePay ? (
            <InfoRow
              label="付款凭证"
              extra={
                <Pressable
                  accessibilityRole="link"
                  hitSlop={8}
                  onPress={() =>
                    NavigationService.navigate('OfflineCheckOut', {
                      orderId: purchaseOrderId,
                      newCreate: false,
                    })
                  }
                >
                  <Text style={styles.link}>{'查看详情 >'}</Text>
                </Pressable>
              }
            />
          ) : (
            <>
              <InfoRow label="支付方式" value={first.paymentChannelText} />
              <InfoRow label="支付平台流水单号" value={first.externalTradeNo} lines={2} />
            </>
          )}
          {extraInfo?.outTransId ? (
            <InfoRow label="交易单号" value={extraInfo.outTransId} lines={2} />
          ) : null}
          <InfoRow label="支付时间" value={formatDate(first.payAt)} />
        </InfoCard>
      ) : awaitsTransfer ? (
        <InfoCard>
          <InfoRow label="付款方式" value={methodText(first?.paymentMethod)} />
        </InfoCard>
      ) : null}
      <InfoCard>
        {order.isModifyOrder ? <InfoRow label="修改前总额" value={yuan(order.oldPaidFee)} /> : null}
        <InfoRow label="订单总额" value={yuan(paidFee)} />
        <InfoRow label="商品总价" value={costOf(order, order.totalFee)} />
        <Freight order={order} />
        <Deductions order={order} />
        {order.status === 100 ? (
          <InfoRow label="需付款" hasColon value={costOf(order, paidFee)} isHighlighted />
        ) : null}
      </InfoCard>
    </>
  );
}

function Freight({ order }: Props) {
  // Only a saving above 0 gets into the label: 500 puts yuan(500) in the brackets, while 0 or a
  // missing amount leaves just 运费.
  const spared = order.extraInfo?.derateMemberShipmentCost ?? 0;
  return (
    <FeeRow
      label={`运费${spared > 0 ? `(限时减免${yuan(spared)})` : ''}`}
      fen={order.originalShippingFee}
      isForced={!isVirtualOrder(order.bizCode)}
    />
  );
}

/**
 * Used by both blocks, so a further kind of discount has to be added only here.
 */
const Deductions = ({ order }: Props) => (
  <>
    <FeeRow label="运费优惠" fen={order.shippingFeeDiscount} isDeduction />
    <FeeRow label="店铺优惠" fen={order.shopDiscount} isDeduction />
    <FeeRow label="平台优惠" fen={order.platformDiscount} isDeduction />
    <FeeRow label="礼品卡" fen={order.benefitDiscount} isDeduction />
    <FeeRow label="积分抵扣" fen={order.memberPointsDiscount} isDeduction />
  </>
);

/** The two payments of a presale. */
export function PresalePaymentBlock({ order }: Props) {
  // A missing status becomes 0 and so lies below 200, which hides the stage cards and the amounts.
  const { status = 0, paymentInfos, paidFee } = order;
  const first = stageOf(paymentInfos, 1);
  const second = stageOf(paymentInfos, 2);
  // 201 is above 200 but held apart: a paid deposit shows its card then, while the card of the
  // second payment and the amounts stay hidden. At 200 or 300 all of them can appear. The card for
  // an open transfer of the second payment does not look at the status. The sum at the end reads
  // ￥0.00 until one of the two payments has a payAt.
  return (
    <>
      {first?.payAt && status >= 200 ? <StageCard payment={first} name="（定金）" /> : null}
      {second?.payAt && status >= 200 && status !== 201 ? (
        <StageCard payment={second} name="（尾款）" />
      ) : null}
      {second && !second.payAt && second.paymentMethod === BY_TRANSFER ? (
        <InfoCard>
          <InfoRow label="付款方式（尾款）" value={methodText(second.paymentMethod)} />
        </InfoCard>
      ) : null}
      {status >= 200 && status !== 201 ? (
        <InfoCard>
          {first?.payAt ? (
            <>
              <FeeRow label="商品定金" fen={first.originAmount} />
              <FeeRow label="实付定金" fen={first.paymentAmount} />
            </>
          ) : null}
          <FeeRow label="商品总价" fen={order.totalFee} />
          <FeeRow label="定金" fen={first?.originAmount} />
          <FeeRow label="商品尾款" fen={second?.originAmount} />
          <Freight order={order} />
          <Deductions order={order} />
          {second?.payAt ? (
            <FeeRow label="实付尾款" fen={second.paymentAmount} isHighlighted hasLine />
          ) : null}
          <InfoRow
            label="合计实付"
            value={first?.payAt || second?.payAt ? costOf(order, paidFee) : '￥0.00'}
            isHighlighted
          />
        </InfoCard>
      ) : null}
    </>
  );
}

/**
 * Drawn only for payments with a payAt, so the time needs no check here. name brings its own
 * brackets and is joined straight to the label.
 */
const StageCard = ({ payment, name }: { payment: OrderPaymentInfo; name: string }) => (
  <InfoCard>
    <InfoRow label={`付款方式${name}`} value={methodText(payment.paymentMethod)} />
    <InfoRow label="支付方式" value={payment.paymentChannelText} />
    <InfoRow label="支付时间" value={formatDate(payment.payAt)} />
  </InfoCard>
);

const styles = createStyle({
  link: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
});
