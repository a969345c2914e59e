import { SalesGroupType } from '@/domain/supplier/supplierApi';

/** What a supplier's sales are ranked by, each with a section of the card and a screen of its own. */
export const rankings = {
  SupplierSalesRankArea: {
    name: '地区',
    title: '市',
    groupType: SalesGroupType.city,
    isNarrow: true,
  },
  SupplierSalesRankService: {
    name: '服务商',
    title: '服务商名称',
    groupType: SalesGroupType.provider,
  },
  SupplierSalesRankStore: {
    name: '门店类型',
    title: '门店类型',
    groupType: SalesGroupType.storeType,
  },
  SupplierSalesRankBrand: { name: '品牌', title: '品牌名称', groupType: SalesGroupType.brand },
  SupplierSalesRankCategory: {
    name: '商品类目',
    title: '商品类目',
    groupType: SalesGroupType.category,
  },
  SupplierSalesRankGoods: {
    name: '商品',
    title: '商品标题',
    groupType: SalesGroupType.goods,
    hasPictures: true,
  },
} as const;

export type RankingRoute = keyof typeof rankings;

/** The ranking by area has three levels: provinces, cities and districts. */
export type AreaLevel = 0 | 1 | 2;
export const AREA_LEVELS = ['省', '市', '区'] as const;
export const areaGroupTypes = [
  SalesGroupType.province,
  SalesGroupType.city,
  SalesGroupType.district,
] as const;
