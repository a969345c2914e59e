/*
 * Puts together the cards below the goods on an order's page and decides which of them apply.
 * `OrderFooter` reads the order's type, status and presale flag, and the blocks it calls return
 * null when their own data is missing. The team's status and `flowingStatus` come in as separate
 * props beside the order, and `freshOrder` is passed down to be called when a countdown ends.
 * Presales take a separate path: both amounts, a payment block of their own and, last, the sum
 * that is due next.
 */
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { reachesSocialApps } from '@/device/social';
import { InfoCard, InfoRow, NumberRow } from '@/domain/order/InfoCard';
import { inviteToDeal } from '@/domain/order/invitations';
import {
  GIFT_RECEIVING,
  type Order,
  type OrderInvoice,
  type OrderLine,
  type OrderRecord,
} from '@/domain/order/orderRecord';
import { isVirtualOrder } from '@/domain/order/orderStatus';
import { yuan } from '@/domain/order/texts';
import { PriceTrendPanel } from '@/domain/promotion/PriceTrendPanel';
import { priceAt } from '@/domain/promotion/priceTrend';
import { formatDate } from '@/kernel/format';
import { GroupBuyBlock } from './GroupBuyBlock';
import { OrderPaymentBlock, PresalePaymentBlock } from './OrderPayments';
import { stageOf } from './OrderStatusHeader';

type Props = OrderRecord & {
  /** State of the group buy's team: 0 forming, 1 formed, 2 failed. */
  teamworkStatus: number | undefined;
  flowingStatus: number | undefined;
  /**
   * Called when the group buy's countdown ends, to bring the order up to date.
   */
  freshOrder: () => unknown;
  /** Gets the invoice's distance from the top of the footer. */
  onInvoicePlace: (y: number) => unknown;
};

/** Everything below the goods on an order's page. */
export function OrderFooter(props: Props) {
  const { order, orderLines, teamworkStatus, flowingStatus, freshOrder, onInvoicePlace } = props;
  // The first line stands for the whole order in the deal, the group buy and the gift check. It is
  // undefined for an order without lines, hence the tests for it below.
  const [line] = orderLines;
  const isGift = line?.masterId === GIFT_RECEIVING;
  // Looks for a marker among the order's operations, not at its status. Without operations the
  // result is undefined, and the card with the reason stays away.
  const isRefused = order.operations?.some(({ text }) => text === 'offlinePayAuditFail');
  // Any order with status 200 reaches `GroupBuyBlock`, which draws nothing unless the team's
  // status is 0, 1 or 2. The view around the invoice is kept even when there is none, so its place
  // is still reported. As a fragment adds no view, that distance counts from the footer's top only
  // while the footer has a container to itself.
  return (
    <>
      {order.orderType === 1 && line ? <TimedDealBlock order={order} line={line} /> : null}
      {order.status === 200 ? (
        <GroupBuyBlock
          order={order}
          line={line}
          teamworkStatus={teamworkStatus}
          flowingStatus={flowingStatus}
          onTimeUp={freshOrder}
        />
      ) : null}
      <InfoCard>
        <NumberRow label="订单号" number={order.orderId} />
        <NumberRow label="合并后订单号" number={order.mergeAfterOrderId} />
        <NumberRow label="合并前订单号" number={order.mergeBeforeOrderId} />
        <InfoRow label="下单时间" hasColon value={formatDate(order.createdAt)} />
      </InfoCard>
      {isVirtualOrder(order.bizCode) || isGift ? null : (
        <InfoCard>
          <InfoRow label="备用联系电话" value={order.buyerMobile} />
          {order.buyerNotes === '' ? null : (
            <InfoRow label="订单备注" value={order.buyerNotes ?? '无'} lines={3} />
          )}
        </InfoCard>
      )}
      {order.isPreSale ? <PresaleAmountsBlock order={order} /> : null}
      <View onLayout={({ nativeEvent }) => onInvoicePlace(nativeEvent.layout.y)}>
        <OrderInvoiceBlock invoice={order.invoiceInfo} />
      </View>
      {isGift ? null : order.isPreSale ? (
        <PresalePaymentBlock order={order} />
      ) : (
        <OrderPaymentBlock order={order} />
      )}
      {isRefused ? (
        <InfoCard>
          <InfoRow label="原因:" value={order.payCertificateRefuseReason || '--'} lines={4} />
        </InfoCard>
      ) : null}
      <PresaleDue order={order} />
    </>
  );
}

/** The sales and the refund of a timed deal. The more shops buy, the lower its price is for all. */
function TimedDealBlock({ order, line }: { order: Order; line: OrderLine }) {
  // Only 1 means that the deal still runs. The refund is then worded as an estimate and friends
  // can be invited; afterwards it is worded as final and the button goes.
  const runs = order.isEffective === 1;
  // Missing sales count as 0, both for the price reckoned from the grades and for the number in
  // the text.
  const { priceGrades, sales = 0 } = line;
  return (
    <InfoCard>
      {priceGrades?.length ? (
        <View style={styles.trend}>
          {/* The price is reckoned here, as `activityPrice` is always the lowest one. */}
          <PriceTrendPanel
            isOrderDes
            levelData={priceGrades}
            currentPrice={priceAt(priceGrades, sales)}
          />
        </View>
      ) : null}
      <View style={styles.deal}>
        <Icon
          type={runs ? 'order-statu-wait' : 'order-statu-finish'}
          size={18}
          color={runs ? '#F8A306' : '#009944'}
        />
        <Text style={styles.dealText}>
          {`当前活动销量 ${sales}，${runs ? '预计退还金额' : '退还金额'} ${yuan(line.refundAmount)}`}
        </Text>
      </View>
      {runs && reachesSocialApps ? (
        <GradientButton
          text="邀请好友"
          styles={{ container: styles.invite, btnTitle: styles.inviteText }}
          onPress={() => inviteToDeal(order, line)}
        />
      ) : null}
    </InfoCard>
  );
}

/**
 * Shows deposit and balance side by side and highlights the one due now: the first at status 100,
 * the second at 201, neither at other statuses.
 */
function PresaleAmountsBlock({ order: { paymentInfos, status } }: { order: Order }) {
  if (!paymentInfos?.length) return null;
  // May be undefined when there is no second stage; the row then keeps its label text without an
  // amount.
  const balance = stageOf(paymentInfos, 2)?.paymentAmount;
  return (
    <InfoCard>
      <InfoRow
        label="阶段一"
        value={`商品定金${yuan(stageOf(paymentInfos, 1)?.paymentAmount)}(定金不予退还)`}
        isHighlighted={status === 100}
      />
      <InfoRow
        label="阶段二"
        value={`商品尾款${balance === undefined ? '' : yuan(balance)}`}
        isHighlighted={status === 201}
      />
    </InfoCard>
  );
}

/**
 * This list and the next are indexed by the numbers in the invoice: kind 2 gives 电子发票, receiver
 * type 2 gives 企业. A number beyond the list gives undefined, and the row is skipped.
 */
const KINDS = ['', '普通发票', '电子发票', '专用发票'];
const RECEIVERS = ['', '个人', '企业', '企业专票'];

function OrderInvoiceBlock({ invoice }: { invoice: OrderInvoice | null | undefined }) {
  // Only an explicit 0 hides an existing invoice; a missing `isNeedInvoice` still shows it.
  if (!invoice || invoice.isNeedInvoice === 0) return null;
  // Pairs of label and value in the order they are drawn. The label is also the React key, so each
  // has to be unique.
  const rows = [
    ['发票类型', KINDS[invoice.invoiceKind ?? 0]],
    ['抬头类型', RECEIVERS[invoice.invoiceReceiverType ?? 0]],
    ['抬头', invoice.title],
    ['纳税人识别号', invoice.taxPayerCode],
    ['开户行名称', invoice.registerBankName],
    ['注册电话', invoice.registerPhone],
    ['开户行账户', invoice.registerBankAccount],
    ['注册地址', invoice.registerAddress],
    ['发票内容', invoice.content],
  ] as const;
  return (
    <InfoCard title="发票信息">
      {rows.map(([label, value]) =>
        value ? <InfoRow key={label} label={label} value={value} lines={3} /> : null,
      )}
    </InfoCard>
  );
}

/** What is to be paid next for a presale, and until when. */
function PresaleDue({ order }: { order: Order }) {
  const { status, isPreSale, autoCancelTime, presaleLastPayEndTime } = order;
  // Past this check the status is 100 or 201, so one flag is enough to tell deposit from balance
  // in everything below.
  if (!isPreSale || (status !== 100 && status !== 201)) return null;
  const isDeposit = status === 100;
  const due = isDeposit ? order.presaleDepositOriginAmount : order.presaleLastPayAmount;
  // The two deadlines come from different fields: the deposit's is `autoCancelTime`, which is
  // formatted here, while the balance's end time is printed as it arrives.
  return (
    <InfoCard>
      <InfoRow
        label={isDeposit ? '需支付定金' : '需支付尾款'}
        hasColon
        value={yuan(due)}
        isHighlighted
      />
      <Text style={styles.until}>
        {isDeposit
          ? `${formatDate(autoCancelTime)}前支付定金`
          : `${presaleLastPayEndTime ?? ''}前支付尾款`}
      </Text>
    </InfoCard>
  );
}

const styles = createStyle({
  trend: { marginHorizontal: -16, marginTop: -12 },
  deal: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingVertical: 6 },
  dealText: { flex: 1, fontSize: 14, lineHeight: 20, color: '$darkGray' },
  invite: { height: 44, marginHorizontal: 0, marginVertical: 8 },
  inviteText: { fontSize: 16 },
  until: {
    paddingBottom: 6,
    fontSize: 12,
    lineHeight: 18,
    color: '$gray',
    textAlign: 'right',
  },
});
