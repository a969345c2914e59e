import type { PartnerRecord, PromotedUser } from '@/partner/api';

/** Somebody who has joined the platform through a member. */
export type Promotion = PromotedUser & { id: number; promoterId: number };

/** The partner programme: who has applied for it, and whom its members have won. */
export type PartnersState = { partners: PartnerRecord[]; promotions: Promotion[] };

export const createPartners = (): PartnersState => ({ partners: [], promotions: [] });
