import { seedPartnerships } from '../data/partnerships';

/** An application goes from "applied" over "settling" to "covered"; who has none, has no record. */
export const partnershipStatuses = ['applied', 'settling', 'covered', 'refused', 'ended'] as const;
export type PartnershipStatus = (typeof partnershipStatuses)[number];

/** What a supplier and a regional operator have agreed, or what the supplier asks for. */
export type Partnership = {
  id: number;
  vendorId: number;
  operatorId: number;
  status: PartnershipStatus;
  /** Covered since a house of the same company is, without settling in. */
  isAssociated?: boolean;
  /** 1 the operator buys at a floor price, 2 he takes a fee of the sales. */
  cooperationMode: 1 | 2;
  /** 1 the goods lie in the operator's warehouse and he sends them, 2 the supplier sends them. */
  logisticsMode: 1 | 2;
  /** How the supplier sends them: 1 by courier, 2 by his own drivers. */
  orderMode?: 1 | 2;
  /** In per cent. */
  feeRate?: number;
  phone: string;
  advantages?: string;
  /** The goods that the application offers. */
  goodsIds: number[];
  appliedAt: number;
  contract?: { from: number; until: number; settlementDays: number };
};

export type PartnershipsState = { partnerships: Partnership[] };

export const createPartnerships = (now: number): PartnershipsState => ({
  partnerships: seedPartnerships(now),
});
