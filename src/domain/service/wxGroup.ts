import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** The places where the app offers the WeChat group. */
export const WX_GROUP_ENTRY = { payResult: 0, userCenter: 1, certified: 2, poster: 3 } as const;

/** `result`: address of the QR code of the WeChat group to join; nothing when there is none. */
export type WxGroup = { result?: string | null };

export const getWXGroup = (
  entry: (typeof WX_GROUP_ENTRY)[keyof typeof WX_GROUP_ENTRY],
  operatorId: Id = '',
) => request<WxGroup | null>('/api/item/shop/wxGroup', { data: { entry, operatorId } });
