/*
 * Offers removal, a move to the favourites, clearing of invalid goods and a switch of promotion
 * for lines of the cart. Each action adds its own fields to the parameters that the cart's
 * `change` hands in, and sends the call through it. The first three ask in a dialog first; the
 * switch goes out at once.
 */
import { showConfirmDialog } from '@/components/overlay/dialogs';
import type { CartLine, ShopPromotion } from '@/domain/buying/types';
import {
  addProductsToWishlist,
  changeProductPromotion,
  clearInvalidProducts,
  deleteProducts,
} from '../api';
import type { Cart } from './cartStore';
import { useCartActions } from './useCart';

/** What can be done with lines of the cart besides ordering them. */
export const useLineActions = () => lineActions(useCartActions());

const idsOf = (lines: readonly CartLine[]) => lines.map(({ cartLineId }) => cartLineId);

function lineActions({ change }: Cart) {
  // `void` drops the promise of `change`, so the dialog gets nothing to wait for.
  const ask = (title: string, question: string, send: Parameters<typeof change>[0]) =>
    showConfirmDialog(title, question, () => void change(send));

  return {
    remove(lines: readonly CartLine[]) {
      // With nothing chosen there is nothing to confirm, so no dialog opens.
      if (!lines.length) return;
      ask('删除', '确认要删除商品吗？', (params) =>
        deleteProducts({ ...params, cartLineIds: idsOf(lines) }),
      );
    },
    moveToFavourites(lines: readonly CartLine[]) {
      if (!lines.length) return;
      ask('移到收藏', '移动后选中商品将不在购物车展示', (params) =>
        addProductsToWishlist({
          ...params,
          lines: lines.map(({ cartLineId, itemType: type }) => ({ cartLineId, type })),
        }),
      );
    },
    clearInvalid(lines: readonly CartLine[]) {
      ask('清除失效商品', '确认要清除这些商品吗？', (params) =>
        clearInvalidProducts({ ...params, cartLineIds: idsOf(lines) }),
      );
    },
    // Returns the promise of `change`, so the caller can wait for the switch.
    switchPromotion({ cartLineId, shopId }: CartLine, promotion: ShopPromotion) {
      const { activityId: shopActivityId, activityCode: shopActivityCode } = promotion;
      const line = { cartLineId, shopId, shopActivityId, shopActivityCode };
      return change((params) => changeProductPromotion({ ...params, activitySwitchLines: [line] }));
    },
  };
}
