/*
 * Derives a contact from an operator's `sellerId` by remainders, so the same operator gets the
 * same person, street and industry each time.
 */
import { salesAreaOf } from './operators';
import type { Operator } from './types';

export const industries = [
  { id: 1, name: '食品饮料批发' },
  { id: 2, name: '供应链管理服务' },
  { id: 3, name: '日用百货批发' },
];

const names = '陈国栋 刘雅琴 张志远 黄晓燕 吴建平 徐丽华 沈文杰 马春梅 邓永康'.split(' ');
const streets = ['物流大道', '创业路', '滨江东路', '工业园路'];

/** A regional operator's contact and address, for suppliers. */
export function contactOf(operator: Operator) {
  // For 1001 this gives `names[2]`, `streets[1]`, house number 19 and `industries[2]`.
  const { sellerId } = operator;
  return {
    name: names[sellerId % names.length] ?? '',
    mobile: `1391000${sellerId}`,
    area: salesAreaOf(operator),
    street: `${streets[sellerId % streets.length]} ${(sellerId % 90) + 8} 号`,
    industry: industries[sellerId % industries.length],
  };
}
