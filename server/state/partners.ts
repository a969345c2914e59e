import type { PartnerRecord, PromotedUser } from '@/partner/api';

/** A user who has registered through the code of a member. */
export type Promotion = PromotedUser & { id: number; promoterId: number };

/** The applications for the partner programme, and the users whom its members have brought. */
export type PartnersState = { partners: PartnerRecord[]; promotions: Promotion[] };

export const createPartners = (): PartnersState => ({ partners: [], promotions: [] });
