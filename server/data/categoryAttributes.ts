/*
 * Decides which attributes a supplier is asked for, by finding the shelf of a category and
 * choosing the list for food or the one for other goods. It also builds sample values for existing
 * goods, whose rows refer to the lists by attribute id, so an id changed in one place has to be
 * changed in the other.
 */
import type { CategoryAttribute } from '@/supplier/goodsApi';
import { shelfOf } from './goods';
import type { Goods } from './types';

export const BASIC = '基本属性';
const PACKING = '规格_包装';
const SAFETY = '食品安全';

/**
 * The order matters: `toldBefore` takes the entry at `id % 4`, so goods 6 get 罐装, and the fifth is
 * never picked there.
 */
const packings = ['袋装', '瓶装', '罐装', '盒装', '散装'];

const packed: CategoryAttribute[] = [
  { id: 1904, group: PACKING, name: '包装方式', required: true, attrVals: packings },
  { id: 1905, group: PACKING, name: '箱规', customizable: true },
];

const food: CategoryAttribute[] = [
  { id: 1901, group: BASIC, name: '产地', required: true, customizable: true },
  {
    id: 1902,
    group: BASIC,
    name: '保质期',
    required: true,
    attrVals: ['6个月', '9个月', '12个月', '18个月', '24个月'],
  },
  { id: 1903, group: BASIC, name: '储存条件', attrVals: ['常温', '冷藏', '冷冻'] },
  ...packed,
  { id: 1906, group: SAFETY, name: '生产许可证编号', required: true, customizable: true },
];

const otherGoods: CategoryAttribute[] = [
  { id: 1901, group: BASIC, name: '产地', required: true, customizable: true },
  { id: 1911, group: BASIC, name: '材质', required: true, customizable: true },
  ...packed,
];

/**
 * These are ids of shelves, not of the categories themselves. Any shelf not listed gets
 * `otherGoods`.
 */
const foodShelves = [1001, 1002, 1003, 1004, 1005, 1006, 1009, 1010];

/** The attributes that suppliers have to fill in for goods of a category. */
export const attributesOf = (categoryId: number) =>
  foodShelves.includes(shelfOf(categoryId)) ? food : otherGoods;

/** The attributes that 绿源 has filled in: not all that are required now, and some additional ones. */
export const toldBefore = ({ id, spec, unit }: Goods): Goods['parameters'] => [
  {
    group: BASIC,
    rows: [
      ['产地', '浙江省杭州市', 1901],
      ['保质期', id % 2 ? '12个月' : '18个月', 1902],
      ['储存条件', '常温', 1903],
    ],
  },
  {
    group: PACKING,
    rows: [
      ['包装方式', packings[id % 4] ?? '', 1904],
      ['箱规', `${spec}/${unit}`, 1905],
    ],
  },
  { group: SAFETY, rows: [['致敏物提示', '见包装标签', 1907]] },
];
