import { toast } from '@/components/overlay/toast';
import { leadToLogin } from '@/domain/buying/addToCart';
import { getWho } from '@/domain/session/who';

/** False for those who can't take part in a deal yet; they are told what they lack. */
export function mayBuyDeal(): boolean {
  if (leadToLogin()) return false;
  if (getWho().shop === 'certified') return true;
  toast.info('审核未通过，暂不可参与，请联系业务员完成认证');
  return false;
}
