import catalog from '@/catalog/screens';
import type { Screens } from '@/kernel/routes';
import goods from '@/team/goodsScreens';
import valet from '@/valet/screens';

/** Salesmen choose goods for their customers, and look up prices, on pages like those of shops. */
export default { ...catalog, ...valet, ...goods } satisfies Screens;
