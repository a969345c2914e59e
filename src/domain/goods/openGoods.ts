import type { PricedFor } from '@/domain/session/customer';
import { openUserAuth } from '@/domain/session/userAuth';
import { getWho, mayVisitGoods } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { NavigationService } from '@/kernel/navigation';
import { openLogin } from '@/kernel/openLogin';

type Goods = { id: number; itemId?: number; operatorId?: number | string };

type Visit = {
  /** For whom a salesman orders, or whose prices he looks up. */
  customer?: PricedFor;
  /** Salesmen may pass without a certified shop. */
  letsSalesmenPass?: boolean;
  /** Called before the page opens, with the id of the goods. */
  onVisit?: (itemId: number) => void;
};

/** Opens the page of goods. */
export const openItem = ({ id, itemId = id, operatorId }: Goods, customer?: PricedFor): void =>
  NavigationService.push('ItemDetail', { itemId, operatorId, ...customer });

/** Like `openItem`, if the shop is certified or under review; others get the login or certification. */
export const visitItem = (
  goods: Goods,
  { customer, letsSalesmenPass, onVisit }: Visit = {},
): Promise<void> =>
  whenKnown(() => {
    const who = getWho();
    const isFree = letsSalesmenPass && who.role === 'salesman';
    if (who.role === 'guest') openLogin();
    else if (!mayVisitGoods(who) && !isFree) openUserAuth();
    else {
      onVisit?.(goods.itemId ?? goods.id);
      openItem(goods, customer);
    }
  });
