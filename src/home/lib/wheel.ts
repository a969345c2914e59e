import { getShowPrizeModal } from '@/domain/promotion/luckyDraw';
import { store } from '@/kernel/store';
import { homePopups } from './popups';

/** Loads the user's lucky draws. */
export const loadWheel = () => getShowPrizeModal(store.get('authUser')?.shopId, 0);

/** Loads the lucky draws again after one was used. If that fails, the old data stays. */
export async function refreshWheel(): Promise<void> {
  const data = await loadWheel().catch(() => null);
  if (data) homePopups.update({ kind: 'wheel', data });
}
