import {
  type ActivityRecord,
  type ActivityRef,
  getActivityDetail,
  getActivityGoods,
  getActivitySkus,
} from '../api';
import { type ActivityForm, countSkus, termsOf, toForm } from './activityForm';

export type LoadedActivity = {
  record: ActivityRecord;
  form: ActivityForm;
  /** The operator no longer sells some of its goods or gifts. */
  lacksGoods: boolean;
};

/** Loads a stored activity with its goods and gifts; fails if one of these can't be loaded. */
export async function loadActivity(ref: ActivityRef): Promise<LoadedActivity> {
  const record = await getActivityDetail(ref);
  const { goodsKeys, gifts } = termsOf(record);
  const skuIds = gifts.map(({ skuId }) => skuId);
  const [goods, given] = await Promise.all([
    getActivityGoods(record.shopId ?? ref.shopId, goodsKeys),
    skuIds.length ? getActivitySkus(record.operatorId, skuIds) : [],
  ]);
  const form = toForm(record, goods, given);
  const lacksGoods = countSkus(form.goods) < goodsKeys.length || form.gifts.length < gifts.length;
  return { record, form, lacksGoods };
}
