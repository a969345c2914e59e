import { toast } from '@/components/overlay/toast';
import { leadToLogin } from '@/domain/buying/addToCart';
import { getWho, type Who } from '@/domain/session/who';

/**
 * Whether the user can take part in a deal. If not, he is told why. `isClosedTo` is the rule of this kind of
 * deal; the platform may still refuse an order.
 */
export function mayBuyDeal(isClosedTo: (who: Who) => boolean): boolean {
  if (leadToLogin()) return false;
  if (!isClosedTo(getWho())) return true;
  toast.info('审核未通过，暂不可参与，请联系业务员完成认证');
  return false;
}
