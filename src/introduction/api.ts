import { request } from '@/kernel/request';

/** A brand that wants its goods to be sold here. */
export type BrandApplication = {
  /** Id of the application to change; blank for a new one. */
  id: string;
  brandName: string;
  /** The names of its categories, joined by ",". */
  category: string;
  username: string;
  mobile: string;
  companyName: string;
};

/** Answers with the application's id. */
export const addOrUpdateBrand = (application: BrandApplication) =>
  request<string | number | null>('/api/user/web/brandTraderJoin/addOrUpdate', {
    method: 'POST',
    data: application,
  });

/** A company that wants to be the platform's operator in its region. */
export type OperatorApplication = {
  name: string;
  industryType: string;
  supplyChainRole: string;
  /** The role in words, where the list doesn't have it. */
  supplyChainRoleOther: string;
  contactName: string;
  mobile: string;
  smsCode: string;
  remarks: string;
};

/** Truthy once the operator has an account: "u" and his mobile number. */
export const addOperatorRegister = (application: Partial<OperatorApplication>) =>
  request<unknown>('/api/user/web/login/operator/register', { method: 'POST', data: application });
