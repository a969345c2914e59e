import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

export type PositionAnswer = {
  /** The regional operator that serves the shop or area. */
  operatorId?: Id;
  location?: {
    sellerId?: Id;
    provinceId?: Id;
    cityId?: Id;
    regionId?: Id;
    province?: string;
    city?: string;
    region?: string;
  };
};

/** Screens wait for the position, so this call has less time than others. */
const TIME_LIMIT = 10_000;

export const getAdvanceInfoV2 = (data: { operatorid: Id }) =>
  request<PositionAnswer | null>('/api/user/ov/locationv2', { data, timeout: TIME_LIMIT });

export const getAdvanceInfo = (data: object) => request('/api/user/ov/location', { data });

export const getShopInfo = () => request('/api/user/ov/operator');
