import { formatPrice } from '@/kernel/format';
import {
  getBrandRankData,
  getCategorySalesData,
  getChannelSalesData,
  getGoodsRankData,
  getSalesmanRankData,
  type SalesGroup,
  type Scope,
} from '../api';
import { yuan } from './yuan';

/** The texts of a card for one row of a statistic. */
export type SalesCard = {
  title?: string;
  figures: { label: string; value: string | number; isName?: boolean }[];
};
type Load = (scope: Scope, month: string) => Promise<SalesCard[]>;

const groups =
  (load: typeof getChannelSalesData): Load =>
  async (scope, month) =>
    ((await load(scope, month))?.data ?? []).map(
      ({ name, buyerCount, orderCount, money, chain }: SalesGroup) => ({
        title: name,
        figures: [
          { label: '客户数', value: buyerCount },
          { label: '订单数', value: orderCount },
          { label: '销售金额', value: yuan(money) },
          { label: '销售环比', value: chain ? formatPrice(chain) : ' ' },
        ],
      }),
    );

/** A ranking. The platform sends the rows in their order, so an index gives the rank. */
const ranking =
  <Row extends { money: number }>(
    load: (scope: Scope, month: string) => Promise<{ data?: Row[] | null } | null>,
    label: string,
    nameOf: (row: Row) => string | null | undefined,
  ): Load =>
  async (scope, month) =>
    ((await load(scope, month))?.data ?? []).map((row, at) => ({
      figures: [
        { label: '排名', value: at + 1 },
        { label, value: nameOf(row) || ' ', isName: true },
        { label: '销售金额', value: yuan(row.money) },
      ],
    }));

/** The tabs of the page 销售数据. The first one shows the orders of a month, and has no rows. */
export const SALES_TABS: readonly { title: string; load?: Load }[] = [
  { title: '订单销售' },
  { title: '渠道销售', load: groups(getChannelSalesData) },
  { title: '品类销售', load: groups(getCategorySalesData) },
  { title: '品牌排名', load: ranking(getBrandRankData, '品牌', ({ brandName }) => brandName) },
  { title: '单品排名', load: ranking(getGoodsRankData, '商品', ({ goodsName }) => goodsName) },
  { title: '销售排名', load: ranking(getSalesmanRankData, '业务员', ({ name }) => name) },
];
