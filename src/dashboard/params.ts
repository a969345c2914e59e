import type { DashboardRangeChoice } from '@/domain/figures/periods';
import type { SelectedArea } from '@/domain/supplier/selectedAreas';
import { id, oneOf, passed } from '@/kernel/param';

const SalesRank = {
  /** The level of regions: 0 province, 1 city, 2 district. */
  defaultIndex: oneOf(0, 1, 2),
  /** 0 today, 1 the last 7 days, 2 the last 30, 3 what `defaultConf` says. */
  dateIndex: oneOf(0, 1, 2, 3),
  defaultConf: passed<DashboardRangeChoice>(),
  areaIdListOut: passed<readonly SelectedArea[]>(),
  /** Set to rank only the sales of one of the goods, or of one provider. */
  itemId: id,
  operatorId: id,
};

export const dashboardParams = {
  SupplierSalesRankArea: SalesRank,
  SupplierSalesRankService: SalesRank,
  SupplierSalesRankStore: SalesRank,
  SupplierSalesRankBrand: SalesRank,
  SupplierSalesRankCategory: SalesRank,
  SupplierSalesRankGoods: SalesRank,
};

type DashboardParams = typeof dashboardParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DashboardParams {}
}
