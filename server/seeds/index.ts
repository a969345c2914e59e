import type { StartOptions } from '../call';
import { createState, type PlatformState, type SeedName } from '../state';
import { seedAftersale } from './aftersale';
import { seedBenefits } from './benefits';
import { seedCampaigns } from './campaigns';
import { seedCustomers } from './customers';
import { seedDealPages } from './deals';
import { seedDisplayTasks } from './displayTasks';
import { seedExchange } from './exchange';
import { seedGifts } from './gifts';
import { seedHistory } from './history';
import { seedIncome } from './income';
import { seedInvitations } from './invitations';
import { seedMemberships } from './memberships';
import { seedOrders } from './orders';
import { seedPartners } from './partners';
import { seedSupplier } from './supplier';

/**
 * What has happened before the start, feature by feature, through the same rules as everything later. Each
 * feature numbers its records from its own start, so that none are the same: after-sales from 12001,
 * promotion 14001, display tasks and exchange 15001, customers 16001, income and team 17001, partners and
 * sellers 18001, suppliers 19001, campaigns 20001, coverage 21001. Goods have 20 before the number, deals and
 * coupons 9, purchases 4 and orders 5: 12001 belongs to 412001 and 512001.
 */
const seeds: ((state: PlatformState, now: number) => void)[] = [
  seedOrders,
  seedDealPages,
  seedSupplier,
  seedAftersale,
  seedCustomers,
  seedBenefits,
  seedMemberships,
  seedGifts,
  seedCampaigns,
  seedExchange,
  seedDisplayTasks,
  seedInvitations,
  seedIncome,
  seedPartners,
];

/** The platform as every visitor finds it. */
export function startState(
  name: SeedName,
  { hasHistory }: StartOptions = {},
  now = Date.now(),
): PlatformState {
  const state = createState(name, now);
  for (const seed of seeds) seed(state, now);
  if (hasHistory) seedHistory(state, now);
  return state;
}
