import benefits from '@/benefits/screens';
import type { Screens } from '@/kernel/routes';
import promotion from '@/promotion/screens';

/** One file for both: users who look for deals look at their coupons and points, too. */
export default { ...promotion, ...benefits } satisfies Screens;
