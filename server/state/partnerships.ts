import { seedPartnerships } from '../data/partnerships';

/** Applications go from "applied" to "settling" and "covered". Without one there is no record. */
export const partnershipStatuses = ['applied', 'settling', 'covered', 'refused', 'ended'] as const;
export type PartnershipStatus = (typeof partnershipStatuses)[number];

/** The agreement between a supplier and a regional operator, or the supplier's application for one. */
export type Partnership = {
  id: number;
  vendorId: number;
  operatorId: number;
  status: PartnershipStatus;
  /** Covered without an application, as another company of the operator's group is. */
  isAssociated?: boolean;
  /** 1 the operator buys at a floor price, 2 he gets a fee of the sales. */
  cooperationMode: 1 | 2;
  /** 1 the operator stores and sends the goods, 2 the supplier sends them. */
  logisticsMode: 1 | 2;
  /** How the supplier sends them: 1 by courier, 2 by his own drivers. */
  orderMode?: 1 | 2;
  /** The fee in per cent. */
  feeRate?: number;
  phone: string;
  advantages?: string;
  /** The goods that the supplier offers. */
  goodsIds: number[];
  appliedAt: number;
  contract?: { from: number; until: number; settlementDays: number };
};

export type PartnershipsState = { partnerships: Partnership[] };

export const createPartnerships = (now: number): PartnershipsState => ({
  partnerships: seedPartnerships(now),
});
