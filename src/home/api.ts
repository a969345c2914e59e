import type { UserCategoryTree } from '@/domain/goods/categoryTree';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** Where a picture of an advertisement leads. */
export type HomeAdLink = {
  image?: string;
  /** "item" opens the goods `itemid`, "url" the designed page or address `url`. */
  redirecttype?: string;
  itemid?: number | string;
  url?: string;
};

/** A picture with goods below it, whose ids are joined by ",". */
export type HomeAdZone = HomeAdLink & { itemids?: string };
export type HomeAdTab = { name?: string; itemids?: string };

/** A block of the operator's recommendations: a template, and what it is filled with. */
export type HomeAd = {
  adTemplate: string;
  /** Milliseconds that each picture of a carousel stays. */
  interval?: number;
  detail?: HomeAdZone & {
    list?: (HomeAdLink & HomeAdTab)[] | null;
    otf?: HomeAdZone;
    ott1?: HomeAdZone;
    ott2?: HomeAdZone;
  };
};

export const getHomAdData = (operatorId: Id) =>
  request<HomeAd[] | null>('/api/item/ad/renderForApp', { data: { operatorId } });

/** 0: the operator has one mall. 1 or 2: he has two, and the home opens with this one. */
export const getHomeTitleSwitch = (operatorId: Id) =>
  request<number | string | null>('/api/item/ad/switch/find', {
    data: { operatorId },
    quiet: true,
  });

export const getHomeUserCategory = (userId: Id, operatorId: Id) =>
  request<UserCategoryTree | null>('/api/item/operator/category/binding/home-user-category', {
    data: { userId, operatorId },
  });

/** Whether a live room is open. */
export const getLiveShow = () => request<unknown>('/api/promotion/live/switch');

/** The operator's pop-up over the home. */
export type ActivityPopup = {
  /** Changes when the pop-up is edited; empty where there is no pop-up. */
  updatedTime?: string | number | null;
  imageUrl?: string;
  /** What `skipValue` is: 1 goods, 2 a designed page, 3 a category, 4 an address of the web. */
  skipType?: number | string;
  skipValue?: number | string;
};

export const queryActivityPopupWindows = () =>
  request<ActivityPopup | null>('/api/promotion/config/queryActivityPopupWindows', {
    quiet: true,
  });

/** Sets which categories a shop has, and their order. */
export const requestBindUserCategory = (data: {
  operatorCategoryIds: { operatorCategoryId: number; sort: number }[];
  operatorId: Id;
  userId: Id;
}) =>
  request<unknown>('/api/item/operator/category/binding/user-category-bind', {
    method: 'POST',
    data,
  });

/** `ids`: the activities, joined by ",". */
export const receiveNewUserCoupon = (ids: string) =>
  request(`/api/promotion/userCoupon/obtainForNewUser?activityIds=${encodeURIComponent(ids)}`, {
    method: 'POST',
  });
