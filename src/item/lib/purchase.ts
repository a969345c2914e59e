import { toast } from '@/components/overlay/toast';
import { leadToLogin } from '@/domain/buying/addToCart';
import type { ItemDynamicData } from '@/domain/goods/shapeItem';
import { openUserAuth } from '@/domain/session/userAuth';
import { lacksForBuying, type Who } from '@/domain/session/who';

/**
 * What somebody may do with the chosen SKU:
 *
 * - closed: nothing, not even see a bar: a salesman without a customer, or a shop whose
 *   certification is under review or was refused;
 * - unknown: the SKU is not there;
 * - notForSale, barred, soldOut: nobody, or not he, can buy it now;
 * - login, certify: what he lacks comes first;
 * - presale, open: it can be reserved, or bought.
 */
export type Purchase =
  | 'closed'
  | 'unknown'
  | 'notForSale'
  | 'barred'
  | 'login'
  | 'certify'
  | 'soldOut'
  | 'presale'
  | 'open';

type Asked = {
  who: Who;
  dynamicData: ItemDynamicData;
  /** A salesman is ordering for a customer. */
  isServing: boolean;
};

/** The one rule for all buttons that buy: in the bar, the specifications, the chips and the goods groups. */
export function purchaseOf({ who, dynamicData, isServing }: Asked): Purchase {
  const { sku, itemUserBlack, selectedSkuStock, singlePromotion, itemDynamicData } = dynamicData;
  const lack = isServing ? undefined : lacksForBuying(who);
  if (!isServing && (who.role === 'salesman' || lack === 'review')) return 'closed';
  if (!sku.id) return 'unknown';
  if (itemDynamicData.visible === 0) return 'notForSale';
  if (itemUserBlack === 1) return 'barred';
  if (lack === 'login') return 'login';
  if (lack) return 'certify';
  if (selectedSkuStock < 1) return 'soldOut';
  return singlePromotion.promotionType === 'presell' ? 'presale' : 'open';
}

export const REFUSALS = { notForSale: '非卖品暂不可售', barred: '暂不支持购买' } as const;

/** Whether the user can buy now. If not, he is led to the login or certification, or told why. */
export function mayBuy(purchase: Purchase, shareUserId?: number): boolean {
  switch (purchase) {
    case 'open':
    case 'presale':
      return true;
    case 'login':
      leadToLogin();
      return false;
    case 'certify':
      openUserAuth({ isFromItemDetail: true, shareUserId });
      return false;
    case 'closed':
      toast.info('您尚未通过认证，认证之后才可以购买商品', 2);
      return false;
    case 'soldOut':
      toast.info('已售罄，补货中');
      return false;
    case 'unknown':
      return false;
    default:
      toast.info(REFUSALS[purchase]);
      return false;
  }
}
