import type { Page } from '@/components/list/requestPage';
import { type SalesGroupRow, SalesGroupType } from '@/domain/supplier/supplierApi';
import { Refusal, type Routes } from '../call';
import { backCategoriesOf } from '../rules/goods/backCategories';
import { pageOf } from '../rules/pages';
import {
  figuresOf,
  groupSales,
  type Period,
  periodOf,
  type Sale,
  soldDuring,
} from '../rules/suppliers/sales';
import { storeTypeOf } from '../rules/suppliers/terminals';
import { addDays, timeText } from '../time';
import { salesFor } from './supplierHub';

const PATH = '/api/trade/order/vendor/cockpit/sales/group';
const HOUR = 3_600_000;

/** A supplier's sales in a period: the total, and several ways to divide it into groups. */
export const salesGroupRoutes: Routes = {
  [`POST ${PATH}/0`]: (call): Page<SalesGroupRow> => {
    const own = salesFor(call);
    const { from, until: end } = periodOf(call.body.startTime, call.body.endTime);
    // In a period that isn't over yet, only the time until now is compared.
    const until = Math.min(end, Date.now());
    const during = soldDuring(own, { from, until });
    if (!during.length) return { data: [] };

    const now = figuresOf(during);
    // It is compared with the same number of days before, up to the same time of day.
    let days = 1;
    while (addDays(from, days) <= until) days++;
    const earlier = { from: addDays(from, -days), until: addDays(until, -days) };
    const before = figuresOf(soldDuring(own, earlier));
    const change = (key: keyof typeof now) =>
      before[key] ? Math.round((now[key] / before[key] - 1) * 10_000) / 100 : 0;
    return {
      data: [
        {
          groupName: '',
          ...now,
          salesAmountMon: change('salesAmount'),
          orderAvgAmountMon: change('orderAvgAmount'),
          orderCountMon: change('orderCount'),
          buyerCountMon: change('buyerCount'),
          lastTime: timeText(Date.now()),
        },
      ],
    };
  },

  [`POST ${PATH}/{type}`]: (call): Page<SalesGroupRow> => {
    const type = Number(call.params.type);
    const period = periodOf(call.body.startTime, call.body.endTime);
    const during = soldDuring(salesFor(call), period);
    const digits = steps[type];
    if (digits) return { data: during.length ? inTime(during, period, digits) : [] };

    const groupOf = groups[type];
    if (!groupOf) throw new Refusal(`没有这种统计：${type}`, 404);
    const names = new Map(during.map(groupOf));
    const rows = [...groupSales(during, (sale) => groupOf(sale)[0])]
      .map(([id, some]) => ({
        groupName: names.get(id),
        ...figuresOf(some),
        ...(type === SalesGroupType.goods && { image: `${call.origin}/pictures/goods/${id}.svg` }),
      }))
      .sort((one, other) => other.salesAmount - one.salesAmount);
    return { data: pageOf(rows, call.body, 10) };
  },
};

/** The id and name of a sale's group, for each way to group sales. */
const groups: Record<number, (sale: Sale) => [id: number | string, name: string]> = {
  [SalesGroupType.province]: ({ provider: { location } }) => [
    location.provinceId,
    location.province,
  ],
  [SalesGroupType.city]: ({ provider: { location } }) => [location.cityId, location.city],
  [SalesGroupType.district]: ({ provider: { location } }) => [location.regionId, location.region],
  [SalesGroupType.provider]: ({ provider }) => [provider.sellerId, provider.sellerName],
  [SalesGroupType.storeType]: ({ shop }) => [storeTypeOf(shop), storeTypeOf(shop)],
  [SalesGroupType.brand]: ({ goods }) => [goods.brandId, goods.brand],
  [SalesGroupType.category]: ({ goods }) => {
    const [top] = backCategoriesOf(goods.categoryId);
    return [top?.id ?? 0, top?.name ?? '其他'];
  },
  [SalesGroupType.goods]: ({ goods }) => [goods.id, goods.name],
};

/** How many characters of a time text name its hour, day or month. */
const steps: Record<number, number> = {
  [SalesGroupType.hour]: 13,
  [SalesGroupType.day]: 10,
  [SalesGroupType.month]: 7,
};

/** A row for each hour, day or month that has begun, even without sales. */
function inTime(during: Sale[], { from, until }: Period, digits: number): SalesGroupRow[] {
  const stepOf = (at: number) => timeText(at).slice(0, digits);
  const sold = groupSales(during, ({ paidAt }) => stepOf(paidAt));
  const last = Math.min(until, Date.now());
  const all = new Set<string>();
  for (let at = from; at < last; at = digits === 13 ? at + HOUR : addDays(at, 1))
    all.add(stepOf(at));
  all.add(stepOf(last));
  return [...all].map((step) => ({
    groupName: digits === 13 ? `${step.slice(11)}:00` : step,
    ...figuresOf(sold.get(step) ?? []),
  }));
}
