import { type Page, requestPage } from '@/components/list/requestPage';
import { request } from '@/kernel/request';
import type { SHARER, TaskState, WithdrawalStatus } from './constants';

export type Paging = { pageNo: number; pageSize: number };

// Income

/** What an order has earned. All amounts are in fen. */
export type IncomeRecord = {
  orderCode: string;
  orderMoney: number;
  refundMoney?: number | null;
  money: number;
  /** The shop's name. */
  buyer: string;
  ordertime: string;
};

/** The income of a salesman, or of a shop that earns by sharing. */
export const getIncomeByType = (paging: Paging, isSharer: boolean) =>
  request<{ data: Page<IncomeRecord> }>(
    isSharer
      ? '/api/trade/buyer/management/getMyIncomeInfo'
      : '/api/trade/saleman/management/getMyIncomeInfo',
    { data: { ...paging, type: 0 } },
  );

/** `date` is as "2024-3". */
export type MonthChoice = { isCurMonth: 0 | 1; date: string };

export type PreIncomeLine = {
  orderId: number;
  /** 0 for orders of the salesman's own shops, else for those of his team's. */
  comPriceType: number;
  orderTime: string;
  orderType: string;
  money: number;
};

export const getMyIncomePreInfoDetail = (data: Paging & MonthChoice) =>
  request<{ data: Page<PreIncomeLine> }>('/api/trade/saleman/management/getMyIncomePreInfo', {
    data,
  });

export type PreIncomeTotals = { totalMoney?: number; sumMoney?: number };
export const getMyIncomePreTotalMoney = (data: MonthChoice) =>
  request<{ data?: PreIncomeTotals | null }>(
    '/api/trade/saleman/management/getMyIncomePreTotalMoney',
    { data },
  );

// Withdrawals

export type WithdrawalInfo = {
  /** The rules. */
  drawcashDesc?: string | null;
  /** The least that can be withdrawn at once, in fen. */
  drawcashLimit?: number | null;
  /** Whether another withdrawal is possible this month. */
  isDrawcash?: boolean;
};
export const getUserDrawcashInfo = () =>
  request<WithdrawalInfo | null>('/api/user/web/userDrawcash/checkUserDrawcashCountBySalemanid');

/** The sum of withdrawals that are not paid out yet. */
export const getUserUnDrawcashInfo = () =>
  request<number | null>('/api/user/web/userDrawcash/sumUserUnDrawcashBySalemanid');

export type WithdrawalRecord = {
  bankCard: string;
  bankType: string;
  drawcash: number;
  /** One of `WITHDRAWAL_STATES`. */
  status: number;
  createdAt: number | string;
  approveAt?: number | string | null;
};

/** An empty `status` finds all. */
export const getDataByState = (
  data: Paging & { status: WithdrawalStatus | ''; userType?: typeof SHARER },
) => requestPage<WithdrawalRecord>('/api/user/web/userDrawcash/listBySalesManId', { data });

/** 0 accepted, 1 more than can be withdrawn, 2 more than was earned, else too often this month. */
export const createUserDrawcash = (data: { drawcash: number; type?: typeof SHARER }) =>
  request<number | null>('/api/trade/saleman/management/createUserDraw', { method: 'POST', data });

export type BankCard = {
  id: number;
  userName: string;
  bankName: string;
  bankCode: string;
  bankCardNo: string;
};

/** Without an `id` in the answer no card is bound. */
export const getUserBankInfo = () =>
  request<Partial<BankCard> | null>('/api/user/web/userBankCard/view');
export const getUserBankBankList = () =>
  request<BankCard[] | null>('/api/user/web/userBankCard/viewList');
export const createUserBankCard = (data: Omit<BankCard, 'id'>) =>
  request('/api/user/web/userBankCard/create', { method: 'POST', data });
export const updateUserBankCard = (data: BankCard) =>
  request('/api/user/web/userBankCard/update', { method: 'POST', data });

export type Bank = { bankName: string; bankCode: string };
export const getBankList = () =>
  request<{ bankList?: Bank[] | null } | null>('/api/user/web/bankInfo/list');

// Tasks

export type SalesmanTask = {
  /** The task's id; for a received task, the id of the salesman's own record of it. */
  id: number;
  taskName: string;
  taskDetails: string;
  beginDate: number | string;
  endDate: number | string;
  /** In fen. */
  taskBonus: number;
};

/** Tasks that the salesman can still receive. */
export const getTaskData = () => request<SalesmanTask[] | null>('/api/user/web/usertask/getTask');
export const receiveTask = (taskId: number) =>
  request('/api/user/web/usertask/receiveTask', { method: 'POST', data: { taskId } });

export const getCurMonthTaskList = () =>
  request<SalesmanTask[] | null>('/api/user/web/usertask/getMonthTask');
export const getTaskList = (data: Paging & { status: TaskState['key'] }) =>
  requestPage<SalesmanTask>('/api/user/web/usertask/getMyTask', { data });

export type TaskReport = { taskReport?: string | null; paths?: string[] | null };
export const getTaskSaleDetail = (id: number) =>
  request<TaskReport | null>('/api/user/web/usertask/getTaskSalesInfo', { data: { id } });

/** The report's photos, which go before its text. */
export const taskCommitImageUrl = (data: { taskSalesId: number; paths: string[] }) =>
  request<boolean>('/api/user/web/usertask/uploadAttachment', { method: 'POST', data });
export const taskCommit = (data: { id: number; taskReport: string }) =>
  request<boolean>('/api/user/web/usertask/submitTask', { method: 'POST', data });
