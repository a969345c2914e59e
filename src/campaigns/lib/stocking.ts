import type { AreaOperator, PromotionSku } from '../api';
import type { AwardStep } from './awards';

/** The form of a stocking activity ("一键铺店"). Amounts and counts are texts, as typed. */
export type StockingForm = {
  name: string;
  areas: readonly AreaOperator[];
  desc: string;
  products: readonly PromotionSku[];
  areaPrice: string;
  retailPrice: string;
  shops: string;
  pieces: string;
  needsPhotos?: boolean;
  startDay: string;
  endDay: string;
  awards: readonly AwardStep[];
};

export const emptyStocking: StockingForm = {
  name: '',
  areas: [],
  desc: '',
  products: [],
  areaPrice: '',
  retailPrice: '',
  shops: '',
  pieces: '',
  startDay: '',
  endDay: '',
  awards: [],
};

/** The answer to "提交": even a complete form isn't sent, as this kind is only a demonstration. */
export function stockingAnswer(form: StockingForm): string {
  if (!form.name) return '请输入活动名称';
  if (!form.areas.length) return '请选择参与活动区域';
  if (!form.products.length) return '请选择铺店商品';
  if (!form.shops) return '请输入下单门店数';
  if (!form.pieces) return '请输入单门店商品采购数';
  if (!form.startDay || !form.endDay) return '请设置活动时间';
  if (!form.awards.length) return '请设置奖励';
  return '抱歉，您登录的是演示账号，仅用于功能展示';
}
