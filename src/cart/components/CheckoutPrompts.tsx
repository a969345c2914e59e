/*
 * Maps the checkout's current `prompt` to one popup, so two questions can't be open together. The
 * answers go back to methods of `checkout` or to the prompt's own `goOn`, and closing goes to
 * `close`; nothing is kept here.
 */
import { useCart } from '../lib/useCart';
import type { Checkout } from '../lib/useCheckout';
import {
  LowPriceExchangePopup,
  MinAmountNotMetPopup,
  OrderNowConfirmDialog,
  PurchaseRestrictionReminder,
} from './Prompts';
import { SplitSettlementPopup } from './SplitSettlementPopup';

/** Shows the question or notice at which the checkout has stopped. */
export function CheckoutPrompts({ checkout }: { checkout: Checkout }) {
  const { prompt, close } = checkout;
  // Read from the cart and not from the prompt, so the list follows the cart while the reminder is
  // open.
  const limits = useCart(({ data }) => data?.toUpdateCartLines);
  switch (prompt?.kind) {
    case 'limits':
      return (
        <PurchaseRestrictionReminder
          items={limits ?? []}
          onConfirm={checkout.keepLimits}
          onClose={close}
        />
      );
    case 'minimum':
      return <MinAmountNotMetPopup onClose={close} />;
    case 'question':
      return (
        <OrderNowConfirmDialog content={prompt.question} rightClick={prompt.goOn} onClose={close} />
      );
    case 'split':
      return (
        <SplitSettlementPopup
          onSubmit={(isNational) => checkout.settleHalf(isNational ? 'nationwide' : 'regional')}
          handleClose={close}
        />
      );
    // The prompt carries the `choice` made earlier, so skipping the offer can hand over exactly
    // that; adding needs the activity and the chosen sku instead.
    case 'lowPrice':
      return (
        <LowPriceExchangePopup
          activity={prompt.activity}
          onSkip={() => checkout.handOver(prompt.choice)}
          onAdd={(sku) => checkout.addExchange(prompt.activity, sku)}
          onClose={close}
        />
      );
    default:
      return null;
  }
}
