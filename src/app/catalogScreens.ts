import catalog from '@/catalog/screens';
import type { Screens } from '@/kernel/routes';
import valet from '@/valet/screens';

/** Salesmen choose goods for their customers on the pages on which shops do. */
export default { ...catalog, ...valet } satisfies Screens;
