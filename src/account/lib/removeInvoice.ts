import { choosePreOrder } from '@/domain/checkout/handOver';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { deleteInvoice, getInvoiceList } from '../invoiceApi';

/** Deletes a title, and takes it out of the order that is being made. */
export async function removeInvoice(id: number): Promise<void> {
  await doOnce(deleteInvoice(id), async () =>
    (await getInvoiceList()).every((title) => title.id !== id),
  );
  const chosen = store.get('preOrderCommonData')?.selectedInvoice?.id;
  if (String(chosen) === String(id)) choosePreOrder({ selectedInvoice: null });
}
