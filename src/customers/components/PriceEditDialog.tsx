/*
 * Takes a new unit price for one line of an order and hands it back in fen. The typed text is the
 * only state; the amount in fen and the added discount are worked out from it at each render.
 * Typing is filtered and capped at the old price. Saving asks the line's own check, then the
 * caller's check for the whole order, and the dialog closes only when neither gives a reason.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { OperationContent } from '@/components/overlay/OperationContent';
import { PublicModal } from '@/components/overlay/PublicModal';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { yuan } from '@/domain/order/texts';
import { formatUnit } from '@/kernel/format';
import { filterMoneyInput, toCents, toYuan } from '@/kernel/money';
import { discountOf, whyNotFor } from '../lib/newPrices';
import type { PricedLine } from '../params';
import { PriceRow } from './PriceLine';

type Props = {
  line: PricedLine;
  /** The price that was entered for this line before. */
  newPrice?: number;
  /** Why the order as a whole can't have this price, or undefined. */
  whyNot: (newPrice: number) => string | undefined;
  /**
   * Gets fen, not the typed yuan. Its result isn't awaited: the dialog closes right after the
   * call.
   */
  onSave: (newPrice: number) => unknown;
  onClose: () => unknown;
};

/** Asks for the new price of a piece. */
export function PriceEditDialog({ line, newPrice, whyNot, onSave, onClose }: Props) {
  const { price, unit, qty } = line;
  // Starts from the price entered earlier, or else from the line's present price, as text in yuan.
  const [typed, setTyped] = useState(toYuan(newPrice ?? price));
  const fen = toCents(typed);

  // The cap compares fen. With a price of 1000, typing 10.01 gives 1001, so the field falls back
  // to the text for 1000; 10.00 itself stays.
  function change(text: string) {
    const amount = filterMoneyInput(text, typed);
    setTyped(toCents(amount) > price ? toYuan(price) : amount);
  }
  // `whyNot` is asked only if the line has no objection, so one reason shows at a time and the
  // typed text stays for correction.
  function save() {
    const reason = whyNotFor(line, fen) ?? whyNot(fen);
    if (reason) return toast.info(reason);
    onSave(fen);
    onClose();
  }

  return (
    <PublicModal
      visible
      onClose={onClose}
      modalStyle={styles.dialog}
      content={
        <OperationContent
          title="编辑价格"
          body={
            <View style={styles.rows}>
              <PriceRow label="底价" text={yuan(line.basePrice)} />
              <PriceRow label="原优惠" text={yuan(line.originalDiscount)} />
              <PriceRow label="改前单价" text={`${yuan(price)}${formatUnit(unit)}  x${qty}`} />
              <View style={styles.field}>
                <Text style={styles.sign}>¥</Text>
                <TextInputField
                  autoFocus
                  accessibilityLabel="改后单价"
                  keyboardType="numeric"
                  placeholder="请填写价格"
                  value={typed}
                  onChangeText={change}
                  style={styles.input}
                />
              </View>
              {fen > 0 && fen < price ? (
                <PriceRow isNew label="叠加优惠" text={yuan(discountOf(line, fen))} />
              ) : null}
            </View>
          }
          btns={[
            { label: '取消', action: onClose },
            { label: '保存', type: 'danger', action: save },
          ]}
        />
      }
    />
  );
}

const styles = createStyle({
  dialog: { height: 330 },
  rows: { rowGap: 4 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    height: 44,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: '$fill',
  },
  sign: { fontSize: 18, fontWeight: '600', color: '$darkGray' },
  input: { flex: 1, minWidth: 0, fontSize: 18 },
});
