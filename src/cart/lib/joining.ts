import { notify } from '@/kernel/notify';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';
import { queryEasyOrderList } from '../api';
import { apartFromEasyOrder, type CartState, type Ticked } from './cartState';

type Cart = {
  getState: () => CartState;
  update: (changes: Partial<CartState>) => void;
  untick: (lines: readonly Ticked[]) => void;
};

/** Adds the user's unpaid easy order to the checkout of a cart, unless he takes it out. */
export function createJoining({ getState, update, untick }: Cart) {
  /** Lines that we have unticked, but that the platform still has ticked. */
  let unticked: ReadonlySet<number> = new Set();

  /** Unticks what can't join the easy order; only once, as the platform may leave it ticked. */
  function keepApart() {
    const apart = apartFromEasyOrder(getState());
    const lines = apart.filter(({ cartLineId }) => !unticked.has(cartLineId));
    unticked = new Set(apart.map(({ cartLineId }) => cartLineId));
    const [first] = lines;
    if (!first) return;
    const goods = lines.length > 1 ? `${first.title}等${lines.length}种商品` : first.title;
    notify.info(`${goods}不能随待补单订单一起结算，已取消勾选`);
    untick(lines);
  }

  return {
    keepApart,

    /** Finds the unpaid easy order. It joins the checkout by default, unless `mayJoin` says no by then. */
    async find(mayJoin: () => boolean) {
      const answer = await quietly(queryEasyOrderList).catch(() => undefined);
      // Without an answer, the known easy order stays.
      if (!answer) return;
      const easyOrder = answer.data?.[0];
      // An easy order that the user has taken out, in any of his carts, stays out.
      const choice = store.get('easyOrderChoice');
      const isWanted = choice?.orderId !== easyOrder?.order.orderId || choice?.isJoined;
      const joins = isWanted && (getState().easyOrderChecked || mayJoin());
      update({ easyOrder, easyOrderChecked: Boolean(easyOrder && joins) });
      keepApart();
    },

    join(easyOrderChecked: boolean) {
      const orderId = getState().easyOrder?.order.orderId;
      if (orderId) store.set('easyOrderChoice', { orderId, isJoined: easyOrderChecked });
      update({ easyOrderChecked });
      keepApart();
    },
  };
}
