/*
 * Turns the operations listed for a claim into the buyer's buttons. shownOperations filters the
 * list, and a table keyed by event gives each button its text and action. Sending goods back only
 * navigates; cancelling and confirming first ask in a dialog and then go through `change`.
 * awaitsReceipt uses the same filter with the "detail" source, so it finds a receipt to confirm
 * whichever page asks.
 */
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { createStyle } from '@/components/theme';
import { showReceiptDialog } from '@/domain/order/showReceiptDialog';
import { useChange } from '@/domain/order/useOrderOperations';
import { NavigationService } from '@/kernel/navigation';
import type { Run } from '@/kernel/useBusy';
import {
  type AfterSaleOperation,
  buyerCancelReplacement,
  buyerCancelReturn,
  buyerConfirmReceiveReplacement,
  getAfterSalesDetail,
  type ReverseOrder,
} from '../api';

type Source = 'manage' | 'detail';
type Props = {
  operations?: readonly AfterSaleOperation[] | null;
  reverseOrder: ReverseOrder;
  /**
   * Left out, it counts as "manage", which hides the button for confirming a receipt.
   */
  source?: Source;
  run: Run;
  /** Called after each change. */
  refreshData: () => unknown;
};

/** Operations without a button: the card itself shows why the claim was refused. */
const REASONS = [
  'check_seller_reject_reason',
  'check_platform_reject_reason',
  'check_qc_reject_reason',
];
const CONFIRM = 'replacement_buyer_confirmed';

/** Operations that get a button. A receipt is confirmed only on the claim's own page. */
export const shownOperations = (
  operations: readonly AfterSaleOperation[] | null | undefined,
  source: Source,
) =>
  (operations ?? []).filter(
    ({ event, operators }) =>
      operators?.includes('buyer') &&
      !REASONS.includes(event) &&
      (event !== CONFIRM || source === 'detail'),
  );

/** The merchant has sent new goods, whose receipt the buyer has to confirm first. */
export const awaitsReceipt = (operations: readonly AfterSaleOperation[] | null | undefined) =>
  shownOperations(operations, 'detail').some(({ event }) => event === CONFIRM);

/** What the buyer can do with a claim. */
export function AfterSaleOperations(props: Props) {
  const { operations, reverseOrder, source = 'manage', run, refreshData } = props;
  const { reverseOrderId } = reverseOrder;
  // `change` takes the request and a second function, which fetches the claim again and tells from
  // it whether the change has taken effect.
  const change = useChange(run, refreshData);
  // When no claim comes back, the comparison is with undefined and gives false, so a missing
  // answer doesn't count as closed.
  const isClosed = async () =>
    (await getAfterSalesDetail(reverseOrderId))?.reverseOrder.outId === 'REQUEST_CLOSED';
  // Judged by what is no longer offered: the receipt counts as confirmed once the claim lacks that
  // operation, also when it has no operations at all. Without a claim the result is falsy.
  const isConfirmed = async () => {
    const claim = await getAfterSalesDetail(reverseOrderId);
    return claim && !claim.operations?.some(({ event }) => event === CONFIRM);
  };
  // Both kinds of cancelling share this dialog and differ in label and request. Nothing is sent
  // before the buyer agrees.
  const cancel = (text: string, send: typeof buyerCancelReturn) => ({
    text,
    onPress: () =>
      showConfirmDialog(
        '确定取消申请？',
        '取消后售后申请将关闭',
        () => change(() => send({ reverseOrderId }), isClosed),
        { cancelText: '再想想', okText: '取消申请' },
      ),
  });
  const sendBack = (t: 'return' | 'replacement') => ({
    text: '退回商品',
    onPress: () => NavigationService.navigate('ReturnDelivery', { roid: reverseOrderId, t }),
  });
  // Keyed by event name. The values include undefined, so a lookup has to be checked before use.
  const buttons: Record<string, { text: string; onPress: () => unknown } | undefined> = {
    return_buyer_cancel_return: cancel('撤销退货', buyerCancelReturn),
    replacement_buyer_cancel_replacement: cancel('撤销换货', buyerCancelReplacement),
    return_buyer_delivery: sendBack('return'),
    replacement_buyer_delivery: sendBack('replacement'),
    [CONFIRM]: {
      text: '确认收货',
      onPress: () =>
        showReceiptDialog(() =>
          change(() => buyerConfirmReceiveReplacement({ reverseOrderId }), isConfirmed),
        ),
    },
  };
  return (
    <View style={styles.row}>
      {shownOperations(operations, source).map(({ event }) => {
        // `Object.hasOwn` keeps an event named like an inherited member, such as "toString", from
        // finding a function of the prototype. An event without an entry is written out as plain
        // text.
        const button = Object.hasOwn(buttons, event) ? buttons[event] : undefined;
        return button ? (
          <ActionButton key={event} isHighlight actionText={button.text} onPress={button.onPress} />
        ) : (
          <Text key={event} style={styles.plain}>
            {event}
          </Text>
        );
      })}
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  plain: { marginHorizontal: 5, fontSize: 14, color: '$colorTextNote' },
});
