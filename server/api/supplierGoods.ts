import {
  type BackCategory,
  type GoodsStatisticsPage,
  type GoodsStatisticsRow,
  ItemStatus,
} from '@/domain/supplier/goodsApi';
import type { Call, Routes } from '../call';
import type { Goods } from '../data/types';
import { backCategoriesBelow, backCategoriesOf } from '../rules/backCategories';
import { pageOf } from '../rules/pages';
import { figuresOf, sales } from '../rules/sales';
import { supplierOf } from './supplierHub';

/** What a supplier sells, as he keeps it. */
export const supplierGoodsRoutes: Routes = {
  'GET /api/seller/backCategories/children': ({ query }): BackCategory[] =>
    backCategoriesBelow(Number(query.pid)),

  'GET /api/item/item/searchItemStatistics': (call): GoodsStatisticsPage => {
    const { name = '', status, categoryId, sortField = '1' } = call.query;
    const rows = ownGoods(call)
      .filter(
        (goods) =>
          goods.name.includes(name) &&
          (!status || statusOf(goods) === Number(status)) &&
          (!categoryId ||
            backCategoriesOf(goods.categoryId).some(({ id }) => id === Number(categoryId))),
      )
      .map(rowMaker(call));
    const key = sortKeys[Math.ceil(Number(sortField) / 2) - 1] ?? 'totalAmount';
    const direction = Number(sortField) % 2 ? -1 : 1;
    rows.sort((one, other) => (one[key] - other[key]) * direction);
    return { data: pageOf(rows, call.query, 10), total: rows.length, empty: !rows.length };
  },
};

const sortKeys = ['totalAmount', 'orderCount', 'quantity'] as const;

function ownGoods(call: Call): Goods[] {
  const { id } = supplierOf(call);
  return [...call.state.goods.values()].filter(({ vendorId }) => vendorId === id);
}

const statusOf = ({ status }: Goods) => (status === -2 ? ItemStatus.Freeze : ItemStatus.InSales);

function rowMaker({ state, origin }: Call) {
  const all = sales(state);
  return (goods: Goods): GoodsStatisticsRow => {
    const own = all.filter((sale) => sale.goods.id === goods.id);
    const { salesAmount, orderCount } = figuresOf(own);
    return {
      id: goods.id,
      name: goods.name,
      mainImage: `${origin}/pictures/goods/${goods.id}.svg`,
      isPublish: goods.skus.some(({ listings }) => Object.keys(listings).length),
      status: statusOf(goods),
      orderCount,
      quantity: own.reduce((sum, { pieces }) => sum + pieces, 0),
      totalAmount: salesAmount,
    };
  };
}
