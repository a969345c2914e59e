/*
 * Draws the invoice choice, an explanatory text, or both, depending on the flags in the order
 * data. The selected title belongs to the parent: the checkbox and the row only report taps, and
 * the display follows the `selectedInvoice` that comes back.
 */
import { Text, View } from 'react-native';
import { type CheckEvent, KitCheckbox } from '@/components/form/KitCheckbox';
import { createStyle } from '@/components/theme';
import type { PreOrderData } from '@/domain/checkout/api';
import type { PreOrderCommonData } from '@/domain/checkout/handOver';
import { Row } from './Row';

/**
 * Ticking the box and pressing the row are reported separately, so the parent can treat them
 * differently.
 */
type Props = {
  preOrderData: PreOrderData;
  selectedInvoice: PreOrderCommonData['selectedInvoice'];
  handleEnableInvoiceChange: (event: CheckEvent) => unknown;
  /** Opens the list of invoice titles. */
  chooseInvoice: () => unknown;
};

/** Whether the order gets an invoice, and under which title. */
export function InvoiceSection({
  preOrderData,
  selectedInvoice,
  handleEnableInvoiceChange,
  chooseInvoice,
}: Props) {
  const { invoiceInfoIsVisible, invoiceIsEnable, invoiceText } = preOrderData.visibleInfo ?? {};
  // The first flag hides everything. Beyond that one part is enough: with `invoiceIsEnable` false
  // and a text given, only the hint is drawn.
  if (!invoiceInfoIsVisible || !(invoiceIsEnable || invoiceText)) return null;
  // Tests for null and undefined rather than truthiness, so an id of 0 still counts as a selected
  // invoice.
  const hasInvoice = selectedInvoice?.id != null;
  return (
    <View style={styles.section}>
      {invoiceIsEnable ? (
        <View style={styles.card}>
          <Row
            label={
              <KitCheckbox checked={hasInvoice} onChange={handleEnableInvoiceChange}>
                开具发票
              </KitCheckbox>
            }
            onPress={chooseInvoice}
          >
            {hasInvoice ? String(selectedInvoice.title ?? '') : '不开发票'}
          </Row>
        </View>
      ) : null}
      {invoiceText ? (
        <Text style={styles.tip}>
          温馨提示：{'\n'}
          <Text style={styles.star}>*</Text>
          {invoiceText}
        </Text>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  section: { marginHorizontal: 12, rowGap: 12 },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: '$white' },
  tip: { fontSize: 12, lineHeight: 18, color: '$colorTextNote' },
  star: { color: '$primaryColor' },
});
