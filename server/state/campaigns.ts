import type { ActivityBody } from '@/campaigns/api';

/** An activity of a supplier. When it runs, its row in `deals` tells. */
export type Campaign = {
  id: number;
  vendorId: number;
  operatorId: number;
  createdAt: number;
  /** 0 created, 7 in review, 8 refused, 1 open to buyers, −1 ended by hand. */
  status: 0 | 7 | 8 | 1 | -1;
  /** As the supplier has sent it. */
  body: ActivityBody;
  /** Of the kind AUTU_SET_SHOP. */
  bonus?: number;
};

export type CampaignsState = { campaigns: Campaign[] };

export const createCampaigns = (): CampaignsState => ({ campaigns: [] });
