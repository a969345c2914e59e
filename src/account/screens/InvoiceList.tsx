import { InvoiceTitles } from '../components/InvoiceTitles';

/** Where buyers keep the titles for their invoices. */
export default function InvoiceList() {
  return <InvoiceTitles />;
}
