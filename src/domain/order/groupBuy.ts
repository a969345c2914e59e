import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { isValidObject } from '@/kernel/utils';

/** How far a group buy has come. */
export type GroupBuyInfo = { status?: number; flowingStatus?: number };

/** Asks by the group, by the order, or by both. */
export function getGroupBuyInfo(teamworkId?: Id | null, orderId?: Id | null) {
  const known = Object.entries({ teamworkId, orderId }).filter(([, id]) => isValidObject(id));
  return request<GroupBuyInfo | null>('/api/promotion/web/marketingActivity/get/teamwork', {
    data: Object.fromEntries(known),
    headers: { 'device-type': 'H5' },
  });
}
