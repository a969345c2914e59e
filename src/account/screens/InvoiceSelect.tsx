/*
 * Shows the buyer's invoice titles and hands the chosen one to whoever opened the page. For an
 * order still being made, the title goes to the checkout through `choosePreOrder`; for an existing
 * order it is sent to the platform. The page is left afterwards in both cases.
 */
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { choosePreOrder } from '@/domain/checkout/handOver';
import { getOrderDetail } from '@/domain/order/api';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { InvoiceTitles } from '../components/InvoiceTitles';
import { type InvoiceTitle, makeupInvoice } from '../invoiceApi';

/** Lets the buyer choose the title for the invoice of an order. */
export default function InvoiceSelect({ navigation, route }: ScreenProps<'InvoiceSelect'>) {
  const { from, orderId, supportVAT = false } = route.params;

  async function choose(title: InvoiceTitle) {
    if (from === 'preorder') choosePreOrder({ selectedInvoice: title });
    else if (orderId) {
      // The invoice as the order's detail is expected to show it, for `doOnce` to compare. The
      // order uses other names than the title: `taxpayerCode` becomes `taxPayerCode`, and
      // `regPhone` becomes `registerPhone`.
      const invoiceInfo = {
        invoiceKind: title.invoiceKind,
        title: title.title,
        taxPayerCode: title.taxpayerCode,
        registerAddress: title.regAddress,
        registerPhone: title.regPhone,
        registerBankName: title.regBankName,
        registerBankAccount: title.regBankAccount,
      };
      await doOnce(makeupInvoice(orderId, title), () => getOrderDetail(orderId), {
        order: { invoiceInfo },
      });
      toast.info('开票申请已提交', 2);
    }
    leave(navigation);
  }

  // Without a target for the choice, the list gets no handler and `choose` is not run.
  const canChoose = from === 'preorder' || (from === 'order' && orderId !== undefined);
  return (
    <InvoiceTitles
      title="选择发票信息"
      supportVAT={supportVAT}
      showSupportVATTip
      handleSelect={canChoose ? choose : undefined}
      isFinal={from === 'order'}
    />
  );
}
