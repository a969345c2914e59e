import type { ItemActivity, MallGoodsItem } from './types';

/** Activities that stand on the pictures of goods; the colours in red, green, blue. */
export const typeEnum = {
  presell: { title: '预售中', color: '247, 68, 20' },
  simple: { title: '直降中', color: '238, 72, 61' },
} as const;
export type ActivityType = keyof typeof typeEnum;
/** Whether an activity is marked on the picture; all others are chips below the name. */
export const isOnPicture = (code: string | null | undefined): code is ActivityType =>
  Object.hasOwn(typeEnum, code ?? '');

type WithActivities = Pick<MallGoodsItem, 'activities' | 'lowPrice' | 'highPrice'>;

export type ShownActivity = {
  activityType?: ActivityType;
  discountPrice: WithActivities['lowPrice'];
  originalPrice?: WithActivities['highPrice'];
};

/** The first activity that a card knows, with the price that it shows. */
export function getItemActivity({
  activities,
  lowPrice,
  highPrice,
}: WithActivities): ShownActivity {
  if (!activities?.length) return { discountPrice: lowPrice, originalPrice: highPrice };
  const activityType = activities.map(({ code }) => code).find(isOnPicture);
  if (!activityType) return { discountPrice: lowPrice };
  return { activityType, discountPrice: lowPrice, originalPrice: highPrice };
}

export const getItemCouponActivity = ({
  activities,
}: Pick<MallGoodsItem, 'activities'>): Partial<ItemActivity> | undefined =>
  activities?.length ? activities.find(({ code }) => code === 'coupon') : {};

/** Goods of lists come without stock, as 0, or as the text "0" once they are sold out. */
export const isSoldOut = ({ inStock }: { inStock?: unknown }): boolean => !Number(inStock);
