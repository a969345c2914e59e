import { toast } from '@/components/overlay/toast';
import { leadToLogin } from '@/domain/buying/addToCart';
import { getWho, type Who } from '@/domain/session/who';

/**
 * False for those who can't take part in a deal yet; they are told what they lack. Each kind of deal
 * is closed to others: whoever it is open to, the platform may still refuse his order.
 */
export function mayBuyDeal(isClosedTo: (who: Who) => boolean): boolean {
  if (leadToLogin()) return false;
  if (!isClosedTo(getWho())) return true;
  toast.info('审核未通过，暂不可参与，请联系业务员完成认证');
  return false;
}
