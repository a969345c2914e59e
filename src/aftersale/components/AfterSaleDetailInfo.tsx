/*
 * Draws the cards of a claim's page: the address for returned goods, a parcel with its courier,
 * the outcome with the claim's data, and the description of the problem. The four exported blocks
 * keep no state and don't call each other, so a page can place them in any order. Missing data is
 * treated differently: the address and problem blocks draw nothing without it, while the shipment
 * card always stands and leaves its texts empty. Refund amounts come in fen and go through
 * MoneyRow.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { Thumbnails } from '@/components/upload/Thumbnails';
import { CourierLogo } from '@/domain/order/CourierLogo';
import { InfoCard, InfoRow, NumberRow } from '@/domain/order/InfoCard';
import { formatDate, formatPrice } from '@/kernel/format';
import type { AfterSaleDetail, ReturnWarehouse, ReverseOrder } from '../api';
import { rejectReasonOf } from '../lib/claimLines';

/** The address to which the merchant wants the goods of this claim. */
export function ReturnAddressBlock({ warehouseInfo }: Pick<ReverseOrder, 'warehouseInfo'>) {
  // The contact's name decides whether there is an address at all: without it nothing is drawn,
  // even if a province or street is filled in.
  if (!warehouseInfo?.contactName) return null;
  // Name and mobile are taken out here, so that `place` keeps just what placeOf joins.
  const { contactName, contactMobile, ...place } = warehouseInfo;
  return (
    <InfoCard title="退货地址">
      <Text selectable style={styles.text}>{`${contactName}\t${contactMobile ?? ''}`}</Text>
      <Text selectable style={styles.text}>
        {placeOf(place)}
      </Text>
    </InfoCard>
  );
}

/**
 * Runs from the widest part to the narrowest, without separators. `join` writes null and undefined
 * as nothing, so a missing part leaves no gap: "浙江省", "杭州市", no region, "文一路" and " 1号 " give
 * "浙江省杭州市文一路1号". Only the last part is trimmed.
 */
const placeOf = (place: ReturnWarehouse) =>
  [
    place.refundProvince,
    place.refundCity,
    place.refundRegion,
    place.street,
    place.refundDetailAddress?.trim(),
  ].join('');

type ShipmentProps = {
  /** The signed paper of the delivery. */
  evidence?: string;
  corpCode?: string;
  /**
   * Can be null, which a default in the parameter list would not replace; that is why the text
   * below uses `??` instead.
   */
  corpName?: string | null;
  trackingNum?: string;
};

/** A parcel and its courier. */
export const ShipmentInfoBlock = ({
  evidence,
  corpCode = '',
  corpName,
  trackingNum = '',
}: ShipmentProps) => (
  <InfoCard>
    {evidence ? (
      <View style={[styles.between, styles.evidence]}>
        <Text style={styles.label}>签收单</Text>
        <Thumbnails urls={[evidence]} width={60} height={34} name="签收单" />
      </View>
    ) : null}
    <View style={styles.courier}>
      <CourierLogo corpCode={corpCode} size={38} />
      <View>
        <Text style={styles.text}>{`物流公司: ${corpName ?? ''}`}</Text>
        <Text selectable style={styles.text}>{`物流单号: ${trackingNum}`}</Text>
      </View>
    </View>
  </InfoCard>
);

/** How a claim has ended, and what was claimed. */
export function AfterSaleDetailInfo({ reverseOrder, rejectReason }: AfterSaleDetail) {
  // `refundAmount` fills the row of what was applied for, `actualRefundAmount` the row below the
  // success title, so the two figures may differ on one page.
  const { outId, reverseType, refundAmount, actualRefundAmount, createdAt } = reverseOrder;
  const reason = rejectReasonOf(reverseOrder, rejectReason);
  // An exchange shows a refund only where no new goods came.
  const isReplacement = reverseType?.value === 'replacement';
  // The success card depends on `outId` alone. Inside it, amount and type appear for a return or
  // an exchange; a claim of another type gets just the title. The last card is always drawn, but
  // an exchange has no requested amount in it.
  return (
    <>
      {outId === 'REFUND_SUCCESS' ? (
        <InfoCard>
          <View style={styles.outcome}>
            <Icon type="ic-succ" size={20} color="#47964D" />
            <Text accessibilityRole="header" style={styles.title}>
              退款成功
            </Text>
          </View>
          {reverseType?.value === 'return' || isReplacement ? (
            <>
              <MoneyRow label="退款金额" fen={actualRefundAmount} />
              <InfoRow label="类型" hasColon value={reverseType?.desc} />
            </>
          ) : null}
        </InfoCard>
      ) : null}
      {reason ? (
        <InfoCard>
          <Text style={styles.refused}>
            <Text style={styles.bold}>拒绝原因：</Text>
            {reason}
          </Text>
        </InfoCard>
      ) : null}
      <InfoCard>
        {isReplacement ? null : <MoneyRow label="申请退款金额" fen={refundAmount} />}
        <InfoRow label="申请类型" hasColon value={reverseType?.desc} />
        <NumberRow label="售后单号" number={reverseOrder.reverseOrderId} />
        <InfoRow label="申请时间" hasColon value={<Bold>{formatDate(createdAt)}</Bold>} />
        <InfoRow label="申请原因" hasColon lines={2} value={reverseOrder.reasonText} />
      </InfoCard>
    </>
  );
}

const Bold = ({ children }: { children: ReactNode }) => <Text style={styles.bold}>{children}</Text>;

/**
 * The plain truth test drops the row for 0 as well as for a missing amount, so a refund of 0 fen
 * shows no row instead of a zero price.
 */
const MoneyRow = ({ label, fen }: { label: string; fen?: number }) =>
  fen ? (
    <InfoRow
      label={label}
      hasColon
      isHighlighted
      value={
        <>
          <Text style={styles.sign}>￥</Text>
          <Text style={styles.money}>{formatPrice(fen)}</Text>
        </>
      }
    />
  ) : null;

type ProblemProps = { notes?: string | null; images?: readonly string[] | null };

/** The shop's description of the problem. */
export function ProblemBlock({ notes, images }: ProblemProps) {
  // An empty text and an empty list count as nothing, like null, so the card never stands there
  // with its title alone. One of the two is enough to show it.
  if (!notes && !images?.length) return null;
  return (
    <InfoCard title="问题描述">
      {notes ? <Text style={[styles.text, styles.notes]}>{notes}</Text> : null}
      {images?.length ? (
        <View style={styles.notes}>
          <Thumbnails urls={images} name="问题图片" />
        </View>
      ) : null}
    </InfoCard>
  );
}

/**
 * Fixed heights leave room around their content: the 34 high thumbnail has 7 above and below it in
 * the 48 high evidence row, and two text lines of 20 fit into the courier row of 50.
 */
const styles = createStyle({
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  evidence: { height: 48 },
  courier: { height: 50, flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  label: { fontSize: 14, color: '$gray' },
  text: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  outcome: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingVertical: 4 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: '$darkGray' },
  bold: { fontWeight: 'bold' },
  refused: {
    padding: 8,
    borderRadius: 6,
    fontSize: 14,
    lineHeight: 20,
    color: '$primaryColor',
    backgroundColor: '#FFF0EF',
  },
  sign: { fontSize: 12 },
  money: { fontSize: 16 },
  notes: { paddingVertical: 6 },
});
