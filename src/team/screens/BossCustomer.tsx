/*
 * Describes the customer report for ReportPage, which does the loading, the permission check and
 * the layout.
 */
import { getCustomerInfo, getCustomerTotalInfo } from '../api';
import { ReportPage } from '../components/ReportPage';

/** The customers of all members, with what they have bought. */
export default function BossCustomer() {
  // The totals are in fen and marked as money, whereas the amounts in the lines already come in
  // yuan and must stay unmarked. A missing name becomes a space, since ReportPage would show an
  // empty one as "0".
  return (
    <ReportPage
      title="客户列表"
      load={getCustomerInfo}
      loadTotals={getCustomerTotalInfo}
      count={{ label: '客户总数', of: (all) => all.buyerCount }}
      totals={[
        [
          { label: '单据量(张)', of: (all) => all.sumOrderCount },
          { label: '本月销售汇总(元)', of: (all) => all.sumMonthAmount, isMoney: true },
          { label: '累计销售汇总(元)', of: (all) => all.sumTotalAmount, isMoney: true },
        ],
      ]}
      lines={[
        { label: '名字', of: (customer) => customer.name || ' ' },
        { label: '手机', of: (customer) => customer.mobilePhone },
        { label: '单据量', of: (customer) => customer.orderCount },
        { label: '本月订单金额', of: (customer) => customer.monthAmount },
        { label: '累计订单金额', of: (customer) => customer.totalAmount },
      ]}
    />
  );
}
