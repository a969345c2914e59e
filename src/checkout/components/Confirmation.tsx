/*
 * Puts the checkout page together from its sections and connects them to the order, the buyer's
 * choices and the submission. The order and its address come from useConfirmation, while notes,
 * invoice and other choices live in the store under preOrderCommonData, where other pages can
 * reach them too. Handlers here write to that store or call the confirmation's own methods, and
 * the sections redraw from the result. The chosen payment is the exception, kept as local state
 * and handed to useOrderSubmit. Until there is an order, a placeholder or the reason for the
 * failure takes the place of the sections.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { CheckEvent } from '@/components/form/KitCheckbox';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { SafePage } from '@/components/page/SafePage';
import { useBackWaits } from '@/components/page/useBackWaits';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import { choosePreOrder } from '@/domain/checkout/handOver';
import { isUsable, type Ordering, paymentOf } from '@/domain/checkout/request';
import { NavigationService } from '@/kernel/navigation';
import { store, useCommonData } from '@/kernel/store';
import { isReady } from '../lib/confirmation';
import { type Navigation, useConfirmation } from '../lib/useConfirmation';
import { useOrderSubmit } from '../lib/useOrderSubmit';
import { AddressSection } from './AddressSection';
import { FooterSection } from './FooterSection';
import { GoodsSection } from './GoodsSection';
import { InvoiceSection } from './InvoiceSection';
import { PaymentSection } from './PaymentSection';
import { PointSection } from './PointSection';
import { PresaleMobileSection, PresaleStageSection } from './PresaleSections';
import { PriceSection } from './PriceSection';

type Props = { ordering: Ordering; navigation: Navigation };

/** The order as it will be placed, and everything that its buyer can still choose. */
export function Confirmation({ ordering, navigation }: Props) {
  const confirmation = useConfirmation(ordering, navigation);
  const { order, address, isLoading, failure } = confirmation;
  // Selects just this entry of the common data; it may be undefined, for which the local copy
  // below falls back to an empty object.
  const stored = useCommonData(({ preOrderCommonData }) => preOrderCommonData);
  // The choices of a placed order leave the store, but its page shows them until the payment opens.
  const [choices, setChoices] = useState(stored ?? {});
  // Setting state while rendering makes React start this component over before its children are
  // drawn, so they don't see outdated choices. The comparison with the copy ends the repetition:
  // on the second pass both are the same object. Choices that are already sent, or gone from the
  // store, leave the copy untouched.
  if (stored && !stored.isSent && stored !== choices) setChoices(stored);
  // The code of the payment the buyer tapped, undefined until then. It is resolved against the
  // current order by paymentOf, so the order has to be passed along with it.
  const [picked, setPicked] = useState<string>();
  const { submitOrder, isSending } = useOrderSubmit({
    ordering,
    navigation,
    confirmation,
    picked,
  });
  // The header's back button uses this handler instead of navigating directly, so that leaving
  // takes a running submission into account.
  const back = useBackWaits(navigation, isSending);

  // The target page learns from supportVAT whether this order allows that kind of invoice; without
  // an order it is undefined.
  const chooseInvoice = () =>
    NavigationService.navigate('InvoiceSelect', {
      supportVAT: order?.supportVATInvoice,
      from: 'preorder',
    });
  // Ticking the box stores nothing yet and just opens the selection. Unticking sets the invoice to
  // null at once.
  const handleEnableInvoiceChange = ({ target }: CheckEvent) =>
    target.checked ? chooseInvoice() : choosePreOrder({ selectedInvoice: null });

  // The notes are kept by warehouse and read from the store at the moment of the change, not from
  // the rendered copy. Spreading them first keeps the others: with a note for A stored, a text for
  // B gives both, and a new text for A replaces the old one.
  const handleNoteChange = (warehouseCode: string, text: string) =>
    choosePreOrder({
      buyerNotes: { ...store.get('preOrderCommonData')?.buyerNotes, [warehouseCode]: text },
    });

  // The data for the card page goes into the store before the navigation, so that it is there when
  // the page opens.
  function gotoCartSelect() {
    store.set('cardCommonData', confirmation.forCards());
    NavigationService.navigate('SelectCard', { selectedCards: choices.selectedCards });
  }

  // In stage 1 of a presale the price section is left out, along with the coupons and cards that
  // are chosen there.
  const isDeposit = order?.isPreSale && order.preSale?.stage === 1;
  // The order is tested before the failure, so a reload that fails leaves the loaded order on the
  // page and offers the retry in the footer. The full-page failure appears when there is no order
  // to show. The overlay lies over all three cases and covers both loading and sending.
  return (
    <SafePage bottomColor={order ? themes.$white : undefined}>
      <Header title="确认订单" onLeftClick={back} />
      <View style={styles.fill}>
        {order ? (
          <>
            <KeyboardScroll
              refreshControl={<PullToRefresh onRefresh={confirmation.reload} />}
              contentStyle={styles.sections}
            >
              {order.visibleInfo?.addressInfoIsVisible ? (
                <AddressSection
                  isEmpty={!isUsable(address)}
                  selectedAddress={address}
                  isOpenAreaEdit={confirmation.isOpenAreaEdit && takesOwnAddress(ordering)}
                  goToAddressSelect={confirmation.goToAddressSelect}
                />
              ) : null}
              <GoodsSection
                preOrderData={order}
                buyerNotes={choices.buyerNotes}
                handleNoteChange={handleNoteChange}
                openGoods={confirmation.openGoods}
                backToCart={confirmation.backToCart}
              />
              {isDeposit ? null : (
                <PriceSection
                  preOrderData={order}
                  handleCouponChange={confirmation.handleCouponChange}
                  // A code that a salesman redeems would go to his own account, not to his customer's.
                  afterCouponExchange={
                    ordering.redirectParams?.buyerId ? undefined : confirmation.reload
                  }
                  gotoCartSelect={ordering.redirectParams && gotoCartSelect}
                />
              )}
              <PointSection
                preOrderData={order}
                handlePointChange={confirmation.handlePointChange}
              />
              <PaymentSection
                preOrderData={order}
                selectedPayment={paymentOf(order, picked)}
                handlePaymentChange={({ code }) => setPicked(code)}
              />
              <PresaleStageSection preOrderData={order} />
              <InvoiceSection
                preOrderData={order}
                selectedInvoice={choices.selectedInvoice}
                handleEnableInvoiceChange={handleEnableInvoiceChange}
                chooseInvoice={chooseInvoice}
              />
              <PresaleMobileSection preOrderData={order} presaleMobile={choices.presaleMobile} />
            </KeyboardScroll>
            <FooterSection
              preOrderData={order}
              disabled={!isReady(confirmation)}
              submitOrder={submitOrder}
              onRetry={failure && !isLoading ? confirmation.retry : undefined}
            />
          </>
        ) : failure ? (
          <LoadFailure reason={failure} onReload={confirmation.retry} />
        ) : (
          <Placeholder />
        )}
        <LoadingOverlay loading={isLoading || isSending} />
      </View>
    </SafePage>
  );
}

/** The address can't be chosen for the rest of a presale, nor by a salesman for a customer. */
const takesOwnAddress = ({ redirectParams }: Ordering) =>
  Boolean(redirectParams && !redirectParams.buyerId);

/** Shown until the order has loaded. */
const Placeholder = () => (
  <View style={styles.sections}>
    <View style={styles.address}>
      <Picture name="checkout/address-border" contentFit="cover" style={styles.border} />
    </View>
    <View style={styles.row}>
      <Text style={styles.text}>商品总价</Text>
      <Text style={styles.text}>¥0.00</Text>
    </View>
    <View style={styles.row}>
      <Text style={styles.text}>支付方式</Text>
    </View>
  </View>
);

/**
 * The constant assertion keeps '$white' as a literal type; without it the type would widen to
 * string once the object is spread into the styles below.
 */
const card = { marginHorizontal: 12, borderRadius: 8, backgroundColor: '$white' } as const;

/**
 * The placeholder uses the same padding and row gap as the loaded sections, so the spacing stays
 * the same when the order arrives.
 */
const styles = createStyle({
  fill: { flex: 1 },
  sections: { paddingVertical: 12, rowGap: 12 },
  address: { ...card, height: 87, overflow: 'hidden' },
  border: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4 },
  row: {
    ...card,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  text: { fontSize: 14, color: '$colorText' },
});
