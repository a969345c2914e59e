import { onDemand } from '@/components/page/onDemand';

/** The prize wheel, which few people see: its code comes when it shows. */
export const PrizeWheel = onDemand(() => import('./LuckyDrawPopup'), { isExtra: true });
