/*
 * Turns the details of a provider into three blocks: service area, shop, and terms of cooperation.
 * Codes become words through `textOf`, and what is missing becomes an empty value that `InfoBlock`
 * shows as "--".
 */
import type { ServiceProviderDetail } from '../api';
import { InfoBlock } from './InfoBlock';

/**
 * A code may come as a number or as text, so `textOf` converts it before comparing. With the
 * default `firstCode` of 0, both 0 and "0" give the first text and 1 gives the other; the
 * cooperation mode passes 1 instead.
 */
type Code = number | string | null | undefined;

/** The text of a code that has two values; empty if there is none. */
const textOf = (code: Code, first: string, other: string, firstCode = 0) =>
  code === undefined || code === null || code === ''
    ? ''
    : Number(code) === firstCode
      ? first
      : other;

/** Where a provider works, who he is, and what the supplier has agreed with him. */
export function SupplierServiceBasicInfo({ detailData }: { detailData: ServiceProviderDetail }) {
  // An absent section becomes an empty object, so its rows stay on the page instead of the reads
  // below throwing.
  const area = detailData.areaDetailInfo ?? {};
  const shop = detailData.operatorShopDetailInfo ?? {};
  const rules = detailData.operatorRuleHeadInfo ?? {};
  const { dayType, tdays } = rules;
  // Zero days is a valid cycle, hence the separate test: "T" with 0 gives "T+0". Without a
  // `dayType` or a number of days the row is left empty, so no half-filled text appears.
  const hasCycle = Boolean(dayType) && (Boolean(tdays) || tdays === 0);
  return (
    <>
      <InfoBlock
        rows={[
          ['服务区域', area.salesAreaName],
          ['服务门店', `${area.storeNum ?? ''}家`],
          ['品类', area.categoryNames?.join('、')],
          ['SKU数量', area.skuCount],
          ['服务合同期限', area.contractPeriodAt],
        ]}
      />
      <InfoBlock
        rows={[
          ['所在省市区', shop.area],
          ['详细地址', shop.address],
          ['联系人', shop.userName],
          ['联系电话', shop.phone],
          ['所属行业', shop.industry],
          ['物流模式', shop.logisticsMode],
          ['门店配送模式', shop.orderMode],
        ]}
      />
      <InfoBlock
        rows={[
          ['合作模式', textOf(rules.cooperationMode, '底价服务费', '服务费', 1)],
          ['是否分账', textOf(rules.status, '否', '是')],
          ['订单状态', rules.orderStatus],
          ['结算周期', hasCycle ? `${dayType}+${tdays}` : ''],
          ['间隔时间', rules.executionDays],
          ['通道费率', rules.channelRate],
          ['区域运营商服务费率', rules.regionServiceRate],
          ['平台服务费率', rules.platformServiceRate],
          ['分账方式', textOf(rules.settleMethod, '手动分账', '自动分账')],
        ]}
      />
    </>
  );
}
