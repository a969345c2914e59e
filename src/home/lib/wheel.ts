import { getShowPrizeModal } from '@/domain/promotion/luckyDraw';
import { store } from '@/kernel/store';
import { homePopups } from './popups';

/** The draws that the user has. */
export const loadWheel = () => getShowPrizeModal(store.get('authUser')?.shopId, 0);

/** After a draw: what was known stays where the new record can't be had. */
export async function refreshWheel(): Promise<void> {
  const data = await loadWheel().catch(() => null);
  if (data) homePopups.update({ kind: 'wheel', data });
}
