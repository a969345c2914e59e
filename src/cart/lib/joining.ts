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

/** Has the easy order that waits join the checkout of a cart, unless its user takes it out. */
export function createJoining({ getState, update, untick }: Cart) {
  /** Lines that were to lose their tick, and have it still. */
  let unticked: ReadonlySet<number> = new Set();

  /** Takes the ticks off what can't go along with it: once, for the platform may leave them on. */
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

    /** Asks which one waits. It joins at first, but not where `mayJoin` says no by then. */
    async find(mayJoin: () => boolean) {
      const answer = await quietly(queryEasyOrderList).catch(() => undefined);
      // Without an answer it stays as it was.
      if (!answer) return;
      const easyOrder = answer.data?.[0];
      // Whoever has taken it out, in whichever cart, is not asked again.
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
