import { request } from '@/kernel/request';

export type Salesman = { nickname?: string; mobile?: string; avatar?: string };
export type Salesmen = {
  /** The shop's own. */
  salesman?: Salesman | null;
  /** Those of the brands. */
  factorySalesman?: Salesman[] | null;
};

/** The salesmen of the current shop. Undefined after a failure, which a toast has told. */
export const getUserAllSalesman = (): Promise<Salesmen | undefined> =>
  request<Salesmen | null>('/api/user/web/userAuthentication/queryAllSalesManInfoForApp').then(
    (answer) => answer ?? {},
    () => undefined,
  );

/** In fen. */
export type SalesmanIncome = {
  /** What this month will come to. */
  monthPre?: number;
  total?: number;
  month?: number;
  yesterday?: number;
  /** What can be withdrawn. */
  account?: number;
};

/** The income of a salesman; with `userType` 3, what a shop earns by sharing goods. */
export const getMineData = (data: { userType?: number } = {}) =>
  request<{ data?: SalesmanIncome | null } | null>('/api/trade/saleman/management/getMyIncome', {
    data,
  });

/** Whether the user may open the report on all members. */
export const getAppReportPermissonPhones = () =>
  request<boolean | null>('/api/user/web/userAuthentication/getAppReportPermissonPhones');
