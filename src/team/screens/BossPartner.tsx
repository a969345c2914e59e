/*
 * Describes a report on the platform's members as data for ReportPage: two requests, one for the
 * rows and one for the totals, and a label with a reading function for each figure. It holds no
 * state and does no arithmetic.
 */
import { getSalemanInfo, getSalemanTotalInfo } from '../api';
import { ReportPage } from '../components/ReportPage';

/** All members of the platform, with what they have sold and earned. */
export default function BossPartner() {
  // Functions in totals and count read the answer with the sums, those in lines read one member. A
  // member without a referrer yields a space instead of an empty value.
  return (
    <ReportPage
      title="会员列表"
      load={getSalemanInfo}
      loadTotals={getSalemanTotalInfo}
      count={{ label: '会员总数', of: (all) => all.salesmanCount }}
      totals={[
        [
          { label: '单据量汇总(张)', of: (all) => all.sumOrderCount },
          { label: '分佣金额汇总(元)', of: (all) => all.sumCommissionAmount, isMoney: true },
        ],
        [
          { label: '本月销售汇总(元)', of: (all) => all.sumMonthAmount, isMoney: true },
          { label: '累计销售汇总(元)', of: (all) => all.sumTotalAmount, isMoney: true },
        ],
      ]}
      lines={[
        { label: '会员', of: (member) => member.mobilePhone },
        { label: '推荐人', of: (member) => member.reMobilePhone || ' ' },
        { label: '分佣金额', of: (member) => member.commissionAmount, isMoney: true },
        { label: '本月订单金额', of: (member) => member.monthAmount, isMoney: true },
        { label: '累计订单金额', of: (member) => member.totalAmount, isMoney: true },
        { label: '一级客户数', of: (member) => member.firstCustomerCount },
        { label: '二级客户数', of: (member) => member.secondCustomerCount },
      ]}
    />
  );
}
