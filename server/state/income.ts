import type { BankCard } from '@/income/api';
import type { WithdrawalStatus } from '@/income/constants';

/** Published for salesmen, who earn its bonus by a report that passes. */
export type SalesTask = {
  id: number;
  name: string;
  details: string;
  from: number;
  until: number;
  bonus: number;
};

/** A salesman's part in a task. How far he is follows from his report and what became of it. */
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
  /** Of what his shared links have earned, not of a salesman's income. */
  isSharer: boolean;
  amount: number;
  at: number;
  card: BankCard;
  status: WithdrawalStatus;
  paidAt?: number;
};

/** Somebody has come to some goods through the link of a shop that earns by sharing. */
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
