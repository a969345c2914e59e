/*
 * Lists the buyer's invoice titles with a button for a new one, and lets a page choose one by
 * passing `handleSelect`. Choosing, setting the default and deleting share one busy state. The
 * last two reload the list when they end, while choosing leaves the list alone and, if it is
 * final, first asks for a confirmation.
 */
import { Text } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { RecordPage } from '@/components/page/RecordPage';
import { SpriteEmpty } from '@/components/page/SpriteEmpty';
import { createStyle } from '@/components/theme';
import { INVOICE_KIND } from '@/domain/order/orderCodes';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { SAVED } from '../constants';
import { getInvoiceList, type InvoiceTitle, setDefaultInvoice } from '../invoiceApi';
import { removeInvoice } from '../lib/removeInvoice';
import { InvoiceCard, nameOf } from './InvoiceCard';

type Props = {
  title?: string;
  /** False: titles for VAT invoices can't be chosen. */
  supportVAT?: boolean;
  /** Explains why titles for VAT invoices can't be chosen. */
  showSupportVATTip?: boolean;
  /** Gets the title that was tapped; further taps wait until its promise has ended. */
  handleSelect?: (title: InvoiceTitle) => Promise<unknown>;
  /** Choosing a title requests the invoice for good, so the page asks for a confirmation. */
  isFinal?: boolean;
};

/** The buyer's invoice titles: to keep them, or to choose one. */
export function InvoiceTitles({
  title = '发票信息',
  supportVAT = true,
  showSupportVATTip = false,
  handleSelect,
  isFinal = false,
}: Props) {
  const titles = useRecord(getInvoiceList, [], { reloadOnShow: true });
  // The address form emits the same event, so a saved address reloads this list too while it is
  // mounted.
  useReloadOn(SAVED, titles.reload);
  const { isBusy, run } = useBusy();
  // Reloads after a failure as well, since the server may have made the change although its answer
  // was lost.
  const change = (send: () => Promise<unknown>) => run(() => send().finally(titles.reload));
  const remove = ({ id }: InvoiceTitle) =>
    showConfirmDialog('删除', '确定删除吗？', () => change(() => removeInvoice(id)), {
      activeOk: true,
    });
  // The question names the title together with its kind, because two titles of one company may
  // differ in nothing else: "甲（电子普通发票）" and "甲（增值税专用发票）".
  const select = (row: InvoiceTitle) => {
    // The async wrapper gives `run` a promise even if there is no handler, and turns an error
    // thrown at once into a rejection. With `isFinal` nothing is sent until the dialog is
    // confirmed.
    const send = () => run(async () => handleSelect?.(row));
    const message = `${nameOf(row)}，提交后不能更改`;
    if (isFinal) showConfirmDialog('确定用此抬头开票？', message, send, { activeOk: true });
    else send();
  };
  // The tip needs at least one row besides its two switches: an empty list shows only the picture.
  return (
    <RecordPage
      title={title}
      record={titles}
      busy={isBusy}
      footer={
        <ButtonBar
          text="新建发票信息"
          onPress={() => NavigationService.navigate('InvoiceCreate')}
        />
      }
      contentStyle={styles.rows}
    >
      {(rows) =>
        rows.length ? (
          <>
            {showSupportVATTip && !supportVAT ? (
              <Text style={styles.tip}>当前订单商品不能开具增值税专用发票</Text>
            ) : null}
            {rows.map((row) => {
              // With `supportVAT` false only VAT titles are shut out. Their cards turn grey and
              // get no `handleCheck`, but can still become the default or be deleted.
              const canChoose = supportVAT || row.invoiceKind !== INVOICE_KIND.vat;
              return (
                <InvoiceCard
                  key={row.id}
                  data={row}
                  isOff={!canChoose}
                  handleCheck={handleSelect && canChoose ? () => select(row) : undefined}
                  handleSetDefault={() => change(() => setDefaultInvoice(row.id))}
                  handleDelete={() => remove(row)}
                />
              );
            })}
          </>
        ) : (
          <SpriteEmpty of="invoices" label="您暂未添加发票信息~" />
        )
      }
    </RecordPage>
  );
}

/**
 * The tip's margin of -12 cancels the padding of `rows`, so its background reaches both edges,
 * while its own padding of 12 keeps the text in line with the cards.
 */
const styles = createStyle({
  rows: { flexGrow: 1, paddingHorizontal: 12, paddingBottom: 12 },
  tip: {
    marginHorizontal: -12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '$primaryColor',
    backgroundColor: '$tipBackground',
  },
});
