import { createElement } from 'react';
import { NotePill, showNote } from '@/components/overlay/notes';
import { getWho, isCertifiedShop } from '@/domain/session/who';
import { request } from '@/kernel/request';
import { store } from '@/kernel/store';

/** What earns points. How many, and how often, the platform decides. */
export const IntegralTaskCode = {
  home: 1001,
  activityPage: 1002,
  goodsSource: 1003,
  addToCart: 1004,
  search: 1005,
  payment: 1006,
  receipt: 1007,
  sharing: 1008,
} as const;
export type IntegralTaskCode = (typeof IntegralTaskCode)[keyof typeof IntegralTaskCode];

/** `receiveStatus`: points were given now, and `msg` says so. */
export type IntegralAward = { receiveStatus: boolean; msg?: string | null };

export const getIntegral = (source: IntegralTaskCode) =>
  request<IntegralAward | null>('/api/promotion/web/integralUserRecord/receiveIntegral', {
    method: 'POST',
    data: { source },
    quiet: true,
  });

export type IntegralTask = {
  /** An `IntegralTaskCode`. */
  activityType: number;
  activityName?: string;
  activityDesc?: string;
  rewardPoints?: number;
  imageUrl?: string;
  finishStatus?: 'FINISH' | 'UN_FINISH';
};

/** A user's points, and what he can do for more. */
export type UserIntegralTask = {
  remainingIntegral?: number;
  /** Points are on for the user. */
  integralSwitch?: number;
  ruleUserTaskInfos?: IntegralTask[] | null;
};

export const getUserIntegralTask = () =>
  request<UserIntegralTask | null>('/api/promotion/web/integralUserRecord/getUserIntegralTask');

/**
 * Reports that a certified shop has done something that earns points, and tells what it has earned.
 * Resolves with false where the platform may not have heard of it.
 */
export async function getIntegralAndToast(code: IntegralTaskCode): Promise<boolean> {
  await store.know('user');
  if (getWho().role !== 'shop') return true;
  await store.know('authUser');
  if (!isCertifiedShop(getWho())) return true;
  const award = await getIntegral(code).catch(() => undefined);
  if (award?.receiveStatus)
    showNote('bottom', createElement(NotePill, { content: award.msg ?? '' }), 2);
  return award !== undefined;
}

export type IntegralAccount = {
  /** The points that are left. */
  remainingIntegral?: number;
  /** 1: points can be exchanged. */
  integralSwitch?: number;
  /** The rules, as one text. */
  integralRuleDesc?: string | null;
};

export const getIntegralAccount = () =>
  request<IntegralAccount | null>('/api/promotion/web/integralUserAccount/findUserIntegralAccount');
