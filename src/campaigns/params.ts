/*
 * Declares the parameters of each campaign route and merges their types into the app's route
 * table. Renaming a key here therefore means changing the screens that read it and the calls that
 * navigate to it.
 */
import { flag, hidden, id, needed, passed, record, text } from '@/kernel/param';
import type { ActivityGoods, PromotionSku } from './api';
import type { AwardStep } from './lib/awards';

const activity = record({ id: needed(id), operatorId: id, shopId: id });
const goods = passed<readonly ActivityGoods[]>();
/**
 * Such functions and lists can be missing, so the screens default their lists to `[]` and call the
 * setters with `?.`.
 */
const takeGoods = passed<(goods: readonly ActivityGoods[]) => void>();
const skus = passed<readonly PromotionSku[]>();
const takeSkus = passed<(skus: readonly PromotionSku[]) => void>();

const kind = { activitTitleName: hidden(text), toolId: text, applyType: text };

export const campaignsParams = {
  CreateActivity: {
    ...kind,
    /** The activity to be copied. */
    activityInfo: activity,
    isCopyActivity: flag,
  },
  CreateYJPDActivity: kind,
  ActivityDetail: { item: needed(activity) },
  InputActivityDesc: { descContent: text },
  // After a browser's reload, the pages below have lost what was chosen, and the function to call.
  ActivitySelectGoods: {
    /** The one operator whose shops buy. */
    operatorIds: id,
    activitySelectedGoods: goods,
    setActivitySelectedGoods: takeGoods,
    /** The page is read-only. */
    isFromDetail: flag,
    applyType: text,
  },
  ActivityAddGoods: { operatorIds: id, data: goods, setData: takeGoods },
  ActivityGiftGoods: {
    operatorIds: id,
    activitySelectedGoods: skus,
    setActivitySelectedGoods: takeSkus,
    isFromDetail: flag,
  },
  ActivityAddGiftGoods: { operatorIds: id, data: skus, setData: takeSkus, applyType: text },
  AwardSet: {
    awardList: passed<readonly AwardStep[]>(),
    setAwardList: passed<(steps: readonly AwardStep[]) => void>(),
  },
};

type CampaignsParams = typeof campaignsParams;
/**
 * An interface is needed although it adds no members: TypeScript merges interfaces across modules,
 * but not type aliases.
 */
declare module '@/kernel/routes' {
  interface RouteParams extends CampaignsParams {}
}
