import benefits from '@/benefits/screens';
import type { Screens } from '@/kernel/routes';
import promotion from '@/promotion/screens';

/** Who looks for deals looks at his coupons and points, too. */
export default { ...promotion, ...benefits } satisfies Screens;
