/*
 * Shows a visitor the membership cards that he can buy and the orders through which he or an
 * inviter brought him membership days. The offer joins his present status with prices from the
 * same line pricer that the cart rules supply. The order list is filtered and sorted in full
 * first, and only the requested page is drawn.
 */
import type { Page } from '@/components/list/requestPage';
import type { MemberOffer, MemberOrder } from '@/domain/promotion/membershipApi';
import { type Routes, userOf } from '../call';
import { linePricer } from '../rules/carts/lines';
import {
  daysIn,
  drawMembership,
  membershipStatusOf,
  memberUntil,
} from '../rules/deals/memberships';
import { listingOf } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';

/** The paid membership: its prices, and its buyers. */
export const membershipRoutes: Routes = {
  'GET /api/item/member-product': (call): MemberOffer => {
    const { state } = call;
    const { id } = userOf(call);
    const buying = buyingOf(call);
    const price = linePricer(state, buying);
    // Goods count as a card if they have membership days and their first SKU has a listing with
    // the buyer's operator.
    const cards = [...state.goods.values()].filter(
      ({ membershipDays, skus: [sku] }) =>
        membershipDays && sku && listingOf(sku, buying.operatorId),
    );
    return {
      memberShipStatus: membershipStatusOf(state, id),
      memberShipEndAt: memberUntil(state, id) || null,
      memberProductList: cards.map(({ id: itemId, name, membershipDays }) => {
        // Goods with one SKU have the same id as that SKU.
        const line = price({ id: itemId, skuId: itemId, quantity: 1 });
        // The price type is 0 without a price cut, 1 if the deal behind the cut has a limit, and 2
        // for other cuts.
        return {
          productName: name,
          skuId: itemId,
          itemId,
          price: line.price,
          originalPrice: line.normalPrice,
          priceType: line.cut ? (line.cut.deal.limit ? 1 : 2) : 0,
          productDay: membershipDays,
        };
      }),
    };
  },

  'GET /api/trade/order/member/buyer/list': (call): Page<MemberOrder> => {
    const { state } = call;
    const { id } = userOf(call);
    const found = state.orders
      .filter((order) => order.buyerId === id && daysIn(state, order))
      .sort((one, other) => other.placedAt - one.placedAt);
    const data = pageOf(found, call.query).map((order) => {
      // Without an inviter, or if his account isn't found, buyMode is 0 and his details stay
      // undefined.
      const inviter = state.accounts.find((account) => account.id === order.invitedBy);
      return {
        ...drawMembership(state, order),
        buyMode: inviter ? 1 : 0,
        inviterId: inviter?.id,
        inviterName: inviter?.name,
        inviterMobile: inviter?.mobile,
      };
    });
    // The total counts the orders before paging.
    return { data, total: found.length };
  },
};
