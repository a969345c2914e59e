import { requestList } from '@/components/list/requestPage';
import type { INVOICE_KIND, INVOICE_TYPE } from '@/domain/order/orderCodes';
import { request } from '@/kernel/request';

/** A title under which the buyer gets invoices. */
export type InvoiceTitle = {
  id: number;
  invoiceKind: (typeof INVOICE_KIND)[keyof typeof INVOICE_KIND];
  /** Missing in a title for VAT invoices, which only companies have. */
  invoiceType?: (typeof INVOICE_TYPE)[keyof typeof INVOICE_TYPE];
  /** The company's name, or "个人". */
  title: string;
  company?: string;
  taxpayerCode?: string;
  regAddress?: string;
  regPhone?: string;
  regBankName?: string;
  regBankAccount?: string;
  isDefault: boolean;
};

/** Keeps fields that are null, as `makeupInvoice` sends the whole title back. */
export const getInvoiceList = () =>
  requestList<InvoiceTitle>('/api/user/web/invoice/self/list-all', { keepsNulls: true });

export const createInvoice = (title: Omit<InvoiceTitle, 'id' | 'isDefault'>) =>
  request<unknown>('/api/user/web/invoice/add', { method: 'POST', data: title });

export const deleteInvoice = (id: number) =>
  request<unknown>(`/api/user/web/invoice/delete/${id}`, { method: 'DELETE' });

export const setDefaultInvoice = (id: number) =>
  request<unknown>('/api/user/web/invoice/set-default', {
    method: 'PUT',
    data: { id, isDefault: true },
  });

/** Asks for the invoice of an order that was placed without one. */
export const makeupInvoice = (orderId: number, title: InvoiceTitle) =>
  request<unknown>('/api/trade/order/management/buyer/invoice/append', {
    method: 'PUT',
    data: { ...title, orderId, invoiceType: 0, invoiceReceiverType: title.invoiceType },
  });
