/*
 * Lays out the payment page of an order: a banner on a picture, a card with amount and action, and
 * a card with the goods. The frame is fixed here, while the caller fills it through functions.
 * These run inside RecordPage's child with the loaded order as argument, so none of them has to
 * deal with an absent one. The state of the payment stays with the caller, who reports it through
 * busy.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { FriendPayLine, FriendPayOrder } from '@/domain/payment/api';
import { formatPrice } from '@/kernel/format';
import type { Loaded } from '@/kernel/useRecord';
import { FRIEDNPAY_TOPBG } from '../pictures';
import { PayOrderLines } from './PayOrderLines';

type Props = {
  title: string;
  order: Loaded<FriendPayOrder>;
  busy: boolean;
  /** Drawn on the coloured background at the top. */
  banner: (order: FriendPayOrder) => ReactNode;
  /**
   * Returns plain text, because the result is put inside a Text that brings its own style.
   */
  amountLabel: (order: FriendPayOrder) => string;
  /** The button between the amount and the goods. */
  action: (order: FriendPayOrder) => ReactNode;
  /**
   * Called once for the length and, if there are lines, again for drawing them, so it should be
   * cheap and free of side effects. With undefined or an empty list the whole goods card is left
   * out, heading included.
   */
  lines: (order: FriendPayOrder) => readonly FriendPayLine[] | undefined;
  showsDeals?: boolean;
};

/** The page of an order that somebody else can pay. */
export function BehalfPage(props: Props) {
  const { title, order, busy, banner, amountLabel, action, lines, showsDeals } = props;
  return (
    <RecordPage title={title} record={order} busy={busy} contentStyle={styles.content}>
      {(value) => (
        <>
          <View style={styles.banner}>
            <CachedImage source={FRIEDNPAY_TOPBG} style={styles.ground} />
            {banner(value)}
          </View>
          <View style={styles.card}>
            <Text style={styles.label}>{amountLabel(value)}</Text>
            <Text style={styles.amount}>
              <Text style={styles.sign}>￥</Text>
              {/* Shown to everybody who pays, even if he may not see prices yet. */}
              {formatPrice(value.paidAmount ?? 0)}
            </Text>
            {action(value)}
            <Text style={styles.note}>如申请退款，订单金额将原路退还</Text>
          </View>
          {lines(value)?.length ? (
            <View style={[styles.card, styles.goods]}>
              <Text accessibilityRole="header" style={styles.heading}>
                付款订单信息
              </Text>
              <PayOrderLines lines={lines(value)} showsDeals={showsDeals} />
            </View>
          ) : null}
        </>
      )}
    </RecordPage>
  );
}

/**
 * The card is pulled up 24 over the banner, and the banner's bottom padding of 24 keeps its
 * content clear of it: that content is centred in the upper 140 - 24 = 116. The goods card shares
 * the card style, so goods must come after it in the style list. Otherwise the negative margin
 * would draw it over the first card.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  banner: { height: 140, paddingHorizontal: 16, paddingBottom: 24, justifyContent: 'center' },
  ground: { position: 'absolute', left: 0, right: 0, top: 0, height: 140 },
  card: {
    marginTop: -24,
    marginHorizontal: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  goods: { marginTop: 12 },
  label: { fontSize: 14, color: '$gray', textAlign: 'center' },
  amount: {
    marginTop: 8,
    fontSize: 34,
    lineHeight: 42,
    fontWeight: '600',
    color: '$colorText',
    textAlign: 'center',
  },
  sign: { fontSize: 20 },
  note: { fontSize: 12, color: '$gray', textAlign: 'center' },
  heading: { fontSize: 16, fontWeight: '600', color: '$colorText' },
});
