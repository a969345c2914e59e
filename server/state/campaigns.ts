import type { ActivityBody } from '@/campaigns/api';

/** An activity of a supplier. Its deal in `deals` has its times. */
export type Campaign = {
  id: number;
  vendorId: number;
  operatorId: number;
  createdAt: number;
  /** 0 created, 7 in review, 8 refused, 1 open to buyers, −1 ended by the supplier. */
  status: 0 | 7 | 8 | 1 | -1;
  /** The activity as the supplier has sent it. */
  body: ActivityBody;
  /** Only for activities of the kind AUTU_SET_SHOP. */
  bonus?: number;
};

export type CampaignsState = { campaigns: Campaign[] };

export const createCampaigns = (): CampaignsState => ({ campaigns: [] });
