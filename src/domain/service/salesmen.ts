import { request } from '@/kernel/request';

export type Salesman = { nickname?: string; mobile?: string; avatar?: string };
export type Salesmen = {
  /** The shop's own. */
  salesman?: Salesman | null;
  /** Those of the brands. */
  factorySalesman?: Salesman[] | null;
};

/** Who looks after the current shop. It never rejects: a failure is told by a toast. */
export const getUserAllSalesman = (): Promise<Salesmen | undefined> =>
  request<Salesmen | null>('/api/user/web/userAuthentication/queryAllSalesManInfoForApp').then(
    (answer) => answer ?? {},
    () => undefined,
  );
