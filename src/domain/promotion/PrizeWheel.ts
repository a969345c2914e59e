import { onDemand } from '@/components/page/onDemand';

/** The prize wheel. As few users see it, its code is loaded when it shows. */
export const PrizeWheel = onDemand(() => import('./LuckyDrawPopup'), { isExtra: true });
