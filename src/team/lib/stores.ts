import { readParam } from '@/kernel/param';
import type { CustomerStore } from '../goodsApi';

/** Only stores with an SD code have prices of their own. */
export const hasOwnPrices = ({ extra }: CustomerStore): boolean =>
  Boolean(readParam<{ idCode: string }>(extra).idCode);
