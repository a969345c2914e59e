import { request } from '@/kernel/request';

/** A shop owner's application to sell. Nobody reads a field of it: having one is what counts. */
export type SettledMerchant = Record<string, unknown>;

/** The consultant who calls back whoever has left his number. */
export type InvestmentSettlement = {
  /** 1 when the user has applied. */
  flag?: number | string | null;
  userName?: string | null;
  mobile?: string | null;
};

/** An empty record where the user has not applied to open a shop. */
export const getSettledMerchantInfo = async (userId: number): Promise<SettledMerchant> =>
  (await request<SettledMerchant | '' | null>('/api/user/settledMerchant/getSettledMerchantInfo', {
    data: { userId },
  })) || {};

/** The platform reads the fields from the URL. */
export function createSeller(userId: number, userName: string, mobile: string) {
  const query = Object.entries({ userId, userName, mobile })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  return request(`/api/user/settledMerchant/create?${query}`, { method: 'POST' });
}

export const getInvestmentSettlementInfo = () =>
  request<InvestmentSettlement | null>('/api/user/web/settled/vendor/find/counselor');

export const createInvestmentSettlementInfo = (userName: string, mobile: string) =>
  request('/api/user/web/settled/vendor/create', { method: 'POST', data: { userName, mobile } });
