/*
 * Shows one claim with its progress, parcels, goods, problem and log, and offers the operations
 * that are still possible. The claim and its log are two records, loaded by the same number from
 * the route and again when the page is shown. The claim feeds the header, the cards, the footer
 * and the chat button, while the log feeds only its own card. Operations in the footer run through
 * the page's busy state and then reload both records.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { RecordPage } from '@/components/page/RecordPage';
import { StepBar } from '@/components/page/StepBar';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import { ServiceButton } from '@/domain/order/ServiceButton';
import { formatDate, formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { getAfterSaleLogs, getAfterSalesDetail, type ReverseOrder } from '../api';
import {
  AfterSaleDetailInfo,
  ProblemBlock,
  ReturnAddressBlock,
  ShipmentInfoBlock,
} from '../components/AfterSaleDetailInfo';
import { AfterSaleLog } from '../components/AfterSaleLog';
import { AfterSaleOperations, shownOperations } from '../components/AfterSaleOperations';
import { SendBackCard } from '../components/SendBackCard';
import { stepsConf } from '../lib/stepsConf';

/** One claim, from its beginning to its end. */
export default function ASDetail({ route }: ScreenProps<'ASDetail'>) {
  const { asid } = route.params;
  const options = { reloadOnShow: true };
  const claim = useRecord(
    async () => {
      // A reply without a reverseOrder counts as no claim at all, so the parts of the page that
      // draw a claim can read reverseOrder without checking it.
      const found = await getAfterSalesDetail(asid);
      return found?.reverseOrder ? found : null;
    },
    [asid],
    options,
  );
  // Kept apart from the claim, with an empty list for a missing reply, so that the claim can be
  // drawn without any entries.
  const log = useRecord(async () => (await getAfterSaleLogs(asid))?.data ?? [], [asid], options);
  const { isBusy, run } = useBusy();
  // An operation can change the status as well as add an entry. Reloading only one record would
  // let the header and the log disagree.
  const refresh = () => Promise.all([claim.reload(), log.reload()]);

  return (
    <RecordPage
      title="售后详情"
      record={claim}
      onRefresh={log.reload}
      busy={isBusy}
      absent="售后单不存在"
      contentStyle={styles.content}
      rightContent={claim.value ? <ClaimService reverseOrder={claim.value.reverseOrder} /> : null}
      footer={({ operations, reverseOrder }) =>
        shownOperations(operations, 'detail').length ? (
          <View style={styles.bar}>
            <AfterSaleOperations
              source="detail"
              operations={operations}
              reverseOrder={reverseOrder}
              run={run}
              refreshData={refresh}
            />
          </View>
        ) : null
      }
    >
      {(detail) => {
        const { reverseOrder } = detail;
        // This parcel is the one from the warehouse, not the one that the buyer sent. Its block
        // needs both the carrier's code and the number; with only one of them it is left out.
        const { shopId, buyerNotes, warehouseInfo, warehouseLogisticInfo: parcel } = reverseOrder;
        // A claim without a kind gets an empty text, which is not in GOES_BACK, so its card is
        // told that no goods go back.
        const kind = reverseOrder.reverseType?.value ?? '';
        return (
          <>
            <StatusHeader reverseOrder={reverseOrder} />
            <View style={styles.cards}>
              <ReturnAddressBlock warehouseInfo={warehouseInfo} />
              {parcel?.expressCorpNo && parcel.trackingNumber ? (
                <ShipmentInfoBlock
                  corpCode={parcel.expressCorpNo}
                  corpName={parcel.expressCorpName}
                  trackingNum={parcel.trackingNumber}
                />
              ) : null}
              <AfterSaleDetailInfo {...detail} />
              {shopId ? <SendBackCard shopId={shopId} goesBack={GOES_BACK.includes(kind)} /> : null}
              <ProblemBlock notes={buyerNotes} images={detail.imageInfo?.applyImageList} />
              <AfterSaleLog log={log} reverseOrder={reverseOrder} />
            </View>
          </>
        );
      }}
    </RecordPage>
  );
}

/** Kinds of claims for which the shop sends goods back. */
const GOES_BACK = ['return', 'replacement'];
/**
 * Only this status replaces the step bar with a notice. stepsConf also gives 102 the title for a
 * cancelled claim, but there the bar stays and shows it as the third step.
 */
const CANCELLED = 101;

function StatusHeader({ reverseOrder }: { reverseOrder: ReverseOrder }) {
  // The index can lie outside the steps: it is −1 for a status that no step knows, and 5 for a
  // finished return, which has five steps.
  const { stepConfig, current } = stepsConf(reverseOrder);
  return (
    <View style={styles.status}>
      <Picture name="order/order-detail-top-bg" contentFit="cover" style={styles.ground} />
      {reverseOrder.status?.code === CANCELLED ? (
        <View style={styles.cancelled}>
          <Icon type="ic-fail" size={30} color="#fff" />
          <View>
            <Text accessibilityRole="header" style={styles.title}>
              售后取消
            </Text>
            <Text style={styles.note}>您的售后已取消</Text>
          </View>
        </View>
      ) : (
        <StepBar
          steps={stepConfig}
          current={current}
          styleOptions={{
            activeColor: '#fff',
            inactiveColor: '#fff8',
            activeTxtColor: '#fff',
            activedFillColor: '#fff',
            activedTextColor: themes.$primaryColor,
          }}
        />
      )}
    </View>
  );
}

/** What the claim is about, for the chat: the refund, or the exchange that was asked for. */
function soughtOf({ reverseType, actualRefundAmount, refundAmount }: ReverseOrder) {
  const isReplacement = reverseType?.value === 'replacement';
  // An exchange is named by its description as long as no money has come back, which holds for 0
  // as well as for a missing amount. Once it ended with a refund, it is told like any other
  // refund.
  if (isReplacement && !actualRefundAmount) return reverseType?.desc ?? '';
  // The amount really refunded goes before the one asked for: with 1200 asked and 1000 refunded,
  // 1000 is shown. Here a refund of 0 counts as known and doesn't fall back to the amount asked
  // for.
  return `退款 ¥${formatPrice(actualRefundAmount ?? refundAmount ?? 0)}`;
}

/**
 * Sits in the title bar, outside the part that is drawn with a loaded claim, so the page has to
 * check that there is a claim before it draws this.
 */
const ClaimService = ({ reverseOrder }: { reverseOrder: ReverseOrder }) => (
  <ServiceButton
    goods={(reverseOrder.skuDetail ?? []).map(({ name, skuImage }) => ({ name, image: skuImage }))}
    told={{
      sub_title: soughtOf(reverseOrder),
      other_title_one: `订单号：${reverseOrder.orderId}`,
      other_title_two: `售后单号：${reverseOrder.reverseOrderId}`,
      other_title_three: `创建时间：${formatDate(reverseOrder.createdAt)}`,
    }}
  />
);

/**
 * The heights depend on each other. Of the header's 110, the cards cover the lowest 42 and the
 * padding takes 20 at the top, which leaves 48 for the steps or the notice. The header also has to
 * clip its overflow, because the picture reaches 110 beyond the right edge.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  status: { height: 110, paddingTop: 20, paddingHorizontal: 12, overflow: 'hidden' },
  // Wider than the page, so that the parcel at the picture's right isn't behind the last step.
  ground: { position: 'absolute', left: 0, right: -110, top: 0, height: 110 },
  cancelled: { flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingHorizontal: 8 },
  title: { fontSize: 20, lineHeight: 28, color: '$white' },
  note: { fontSize: 14, lineHeight: 20, color: '$white' },
  // The first card lies over the lower edge of the header.
  cards: { marginTop: -42 },
  bar: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: '$white' },
});
