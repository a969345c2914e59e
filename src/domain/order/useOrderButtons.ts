/*
 * Turns the operations that the server allows for an order into buttons with a text and an action.
 * The actions come from `useOrderOperations`; a table keyed by the operation's `text` joins the
 * two, and a salesman's page can override its entries. Buttons that the server doesn't list, for
 * buying again or joining a deal, are added around them according to the order's own fields. The
 * caller's `source` decides on the order of the buttons and whether invoices are offered.
 */
import { reachesSocialApps } from '@/device/social';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { inviteToDeal, inviteToGroup, startGroupAgain } from './invitations';
import type { OrderButton } from './orderButtons';
import { mayBuyer, type OrderLine, type OrderOperation } from './orderRecord';
import { payButtonOf } from './payButton';
import { type Cancelling, type OperatedOrder, useOrderOperations } from './useOrderOperations';

/** A salesman's buttons for a customer's order, which the salesman's pages pass. */
export type SalesmanButtons = {
  /** By the keys of the server's operations. */
  operations: Record<string, Button>;
  /** Buttons before and behind those of the `operations`. */
  first: OrderButton[];
  last: OrderButton[];
  cancelling: Cancelling;
};

export type OrderButtonsProps = OperatedOrder & {
  /** In the server's order. */
  operations?: readonly OrderOperation[] | null;
  /** The number of bought lines. With only one, the after-sales form opens for that line. */
  goodsNum?: number;
  /** 1: friends can still join the timed deal. */
  isEffective?: number;
  /**
   * Without it there is no button to buy again.
   */
  buyAgain?: (orderId: Id, orderLines?: readonly OrderLine[]) => unknown;
  /** Shows the invoice of an order that has one. */
  showInvoice?: () => unknown;
  salesman?: SalesmanButtons;
};

/**
 * The key is left out because it is the operation's own text, added when the list is built.
 */
type Button = Omit<OrderButton, 'key'>;

/** The buttons of an order, with undefined for each operation that has none here. */
export function useOrderButtons(props: OrderButtonsProps): (OrderButton | undefined)[] {
  const { order, operations, source = 'manage', goodsNum, isEffective, orderLineIds } = props;
  const { buyAgain, showInvoice, salesman } = props;
  // A salesman's own calls take the place of the buyer's for cancelling; without a salesman this
  // is undefined and the buyer's calls are used.
  const does = useOrderOperations({ ...props, cancelling: salesman?.cancelling });
  // Taken from here and not from `order`, as some records carry the number as `orderid`.
  const { orderId } = does;
  const isMerged = order.isInGroup === 1;
  // An unknown `goodsNum` counts as several goods.
  const isSingle = goodsNum === 1;
  // A missing `source` means 'manage', so a caller that leaves it out gets no invoice buttons.
  const hasInvoices = source !== 'manage';

  // Undefined while the rest of a presale can't be paid yet; the 'pay' operation then shows
  // nothing, even if the server lists it.
  function payButton(): Button | undefined {
    const button = payButtonOf(order);
    if (!button) return undefined;
    // For merged orders the cashier is handed on as the dialog's OK action, so the buyer sees the
    // related orders first.
    const ways = {
      cashier: does.openCashier,
      merged: () => does.showRelated('pay', does.openCashier),
      balance: does.openBalance,
    };
    return { text: button.text, isPrimary: true, onPress: ways[button.way] };
  }

  const sendVoucher = () => does.openVoucher(true);
  const viewVoucher = () => does.openVoucher(false);
  const invoice =
    hasInvoices && showInvoice ? { text: '查看发票', onPress: showInvoice } : undefined;
  const cancelPaid = { text: '取消订单', onPress: does.cancelPaid };

  // An undefined value means a known operation without a button here, unlike a missing key, which
  // is shown by its text. The salesman's entries are spread last so that they win over these.
  const buttons: Record<string, Button | undefined> = {
    pay: payButton(),
    comment: {
      text: '立即评价',
      isPrimary: true,
      onPress: () =>
        NavigationService.navigate('CreateComment', {
          orderLineIds: writeParam(orderLineIds ?? []),
        }),
    },
    confirm: { text: '确认收货', isPrimary: true, onPress: does.confirm },
    checkExpressTrack: {
      text: '查看物流',
      onPress: () => NavigationService.navigate('OrderLogistics', { orderId }),
    },
    buyerApplyReverse: { text: '申请售后', onPress: () => does.claim(isSingle) },
    buyerCancelAfterPay: cancelPaid,
    buyerCancelAfterPayNeedAudit: cancelPaid,
    delete: { text: '删除订单', onPress: does.remove },
    buyerCancelBeforePay: {
      text: isMerged ? '合并取消' : '取消订单',
      onPress: does.cancelUnpaid,
    },
    buyerPostponeConfirmDeadline: { text: '延长收货', onPress: does.postpone },
    checkInvoice: invoice,
    buyerCheckVATInvoice: invoice,
    makeupInvoice: hasInvoices
      ? {
          text: '补开发票',
          // The flag may come as text. `Boolean('0')` would be true, so it goes through `Number`
          // first: '0' gives false, '1' gives true.
          onPress: () =>
            NavigationService.navigate('InvoiceSelect', {
              orderId,
              from: 'order',
              supportVAT: Boolean(Number(order.extraInfo?.isSupportVATInvoice)),
            }),
        }
      : undefined,
    offlinePay: {
      text: isMerged ? '合并上传支付凭证' : '上传支付凭证',
      isPrimary: true,
      onPress: isMerged ? () => does.showRelated('voucher', sendVoucher) : sendVoucher,
    },
    offlinePayNeedAudit: { text: '查看支付凭证', onPress: viewVoucher },
    offlinePayAuditFail: { text: '查看并重新提交凭证', isPrimary: true, onPress: viewVoucher },
    reverseView: {
      text: '查看售后流程',
      // Without a claim, whether missing or 0, the general after-sales page opens instead of one
      // claim.
      onPress: () => {
        const { latestReverseOrderId: asid } = order;
        if (asid) NavigationService.navigate('ASDetail', { asid });
        else NavigationService.navigate('AfterSales');
      },
    },
    buyerBatchCancelAfterShipNeedAudit: {
      text: isSingle ? '退款' : '批量退款',
      onPress: () => does.claimRefund(isSingle),
    },
    buyerViewGiftForward: {
      text: '查看礼品',
      onPress: () => NavigationService.navigate('GiftDetails', { giftOrderId: orderId }),
    },
    ...salesman?.operations,
  };

  // Operations not meant for the buyer leave undefined in their place, so the result has as many
  // entries as `operations` and callers must skip the gaps.
  const entries = (operations ?? []).map((operation): OrderButton | undefined => {
    const { text: key } = operation;
    if (!mayBuyer(operation)) return undefined;
    // `hasOwn` tells a known key with an undefined value from an unknown one, and ignores
    // inherited names such as 'toString'. An unknown operation becomes a button with its text and
    // no `onPress`.
    const button = Object.hasOwn(buttons, key) ? buttons[key] : { text: key };
    return button && { key, ...button };
  });

  // Only ordinary orders, with `orderType` 0 or none, can be bought again; timed deals and group
  // buys are left out.
  const again: OrderButton[] =
    !order.orderType && buyAgain && source !== 'confirmation'
      ? [{ key: 'again', text: '再次购买', onPress: () => buyAgain(orderId, props.orderLines) }]
      : [];
  // Parcels and a salesman's list show the operations from the last one on.
  if (source === 'confirmation') return entries.reverse();
  // `reverse` changes `entries` in place, which is harmless as the array was made in this call. A
  // salesman gets no buttons for inviting.
  if (salesman) return [...again, ...salesman.first, ...entries.reverse(), ...salesman.last];
  return [...again, ...entries, ...joiningButtons(props, isEffective)];
}

/** The buttons that invite others to a timed deal or a group buy, or start a new group. */
function joiningButtons(
  { order, orderLines = [] }: OrderButtonsProps,
  isEffective: number | undefined,
): OrderButton[] {
  // Undefined when no lines were passed; the invitations receive it as it is.
  const [line] = orderLines;
  const { orderType, status, teamworkStatus, differenceTeamworkNum } = order;
  const buttons: OrderButton[] = [];
  const add = (key: string, text: string, onPress: () => unknown) =>
    buttons.push({ key, text, isPrimary: true, onPress });
  // Here `isEffective` is the caller's prop, not the field of the same name on the order.
  if (reachesSocialApps && orderType === 1 && isEffective === 1)
    add('invite', '邀请好友', () => inviteToDeal(order, line));
  if (reachesSocialApps && status === 200 && teamworkStatus === 0)
    add('inviteGroup', `再邀请${differenceTeamworkNum ?? ''}人拼团`, () =>
      inviteToGroup(order, line),
    );
  // Needs no social app, unlike the two invitations above. It can't appear beside 'inviteGroup',
  // as `teamworkStatus` is either 0 or 2.
  if (status === 200 && teamworkStatus === 2)
    add('newGroup', '再发起拼团', () => startGroupAgain(order, line));
  return buttons;
}
