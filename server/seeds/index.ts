import type { StartOptions } from '../call';
import { createState, type PlatformState, type SeedName } from '../state';
import { seedHistory } from './history';
import { seedOrders } from './orders';

/** What has happened before the start, feature by feature: each acts as its people would. */
const seeds: ((state: PlatformState, now: number) => void)[] = [seedOrders];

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
