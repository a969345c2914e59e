import type { BankCard } from '@/income/api';
import type { WithdrawalStatus } from '@/income/constants';

/** A task for salesmen. They get its bonus when their report is accepted. */
export type SalesTask = {
  id: number;
  name: string;
  details: string;
  from: number;
  until: number;
  bonus: number;
};

/** A task that a salesman has received. Its state follows from his report and the review. */
export type SalesTaskPart = {
  id: number;
  taskId: number;
  salesmanId: number;
  paths: string[];
  report?: string;
  reportedAt?: number;
  verdict?: { isApproved: boolean; at: number; reason?: string };
};

export type Withdrawal = {
  id: number;
  userId: number;
  /** Withdrawn from the income by shared links, not from a salesman's income. */
  isSharer: boolean;
  amount: number;
  at: number;
  card: BankCard;
  status: WithdrawalStatus;
  paidAt?: number;
};

/** Somebody has opened goods through the link of a shop that earns by sharing. */
export type LinkVisit = { userId: number; itemId: number; sharerId: number };

export type IncomeState = {
  salesTasks: SalesTask[];
  salesTaskParts: SalesTaskPart[];
  bankCards: (BankCard & { userId: number })[];
  withdrawals: Withdrawal[];
  linkVisits: LinkVisit[];
};

export const createIncome = (): IncomeState => ({
  salesTasks: [],
  salesTaskParts: [],
  bankCards: [],
  withdrawals: [],
  linkVisits: [],
});
