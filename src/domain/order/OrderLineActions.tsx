/*
 * Turns the operations allowed on an order line into buttons that open the after-sales form for
 * that line.
 */
import { View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { createStyle } from '@/components/theme';
import { claimLine } from './claiming';
import { mayBuyer, type OrderLine, type OrderOperation } from './orderRecord';

type ActionsProps = {
  orderId?: number;
  orderLine: OrderLine;
  operations?: readonly OrderOperation[] | null;
  goodsNum?: number;
};

/** The after-sales buttons of a line. An order with a single line has them in its own bar. */
export function OrderLineActions({ orderId, orderLine, operations, goodsNum = 0 }: ActionsProps) {
  // A caller that leaves out `goodsNum` gets no buttons, as it then counts as 0.
  if (goodsNum <= 1 || !orderId) return null;
  // Returns a press handler, so nothing opens while drawing; `true` limits the form to a refund.
  const claim = (onlyRefund?: true) => () => claimLine(orderId, orderLine.orderLineId, onlyRefund);
  const claims: Record<string, { text: string; open: () => unknown } | undefined> = {
    buyerApplyReverse: { text: '申请售后', open: claim() },
    buyerCancelAfterShipNeedAudit: { text: '退款', open: claim(true) },
  };
  // An operation's `text` is a code, not a label. Codes without an entry in `claims` become an
  // empty list, which flatMap drops.
  const buttons = operations?.filter(mayBuyer).flatMap(({ text }) => claims[text] ?? []);
  if (!buttons?.length) return null;
  return (
    <View style={styles.actions}>
      {buttons.map(({ text, open }) => (
        <ActionButton key={text} actionText={text} styles={styles.action} onPress={open} />
      ))}
    </View>
  );
}

const styles = createStyle({
  actions: { flexDirection: 'row', justifyContent: 'flex-end' },
  action: { height: 26 },
});
