import { providers } from '../data/operators';
import { otherOwners } from '../data/shops';
import type { Goods } from '../data/types';
import { warehouseOf } from '../rules/carts/lines';
import { soldBefore } from '../rules/goods/search';
import { refund } from '../rules/money/money';
import { addUp, noSums } from '../rules/money/sums';
import { shopAddress } from '../rules/orders/placeOrder';
import type { PlatformState } from '../state';
import type { Address } from '../state/addresses';
import type { OrderLine } from '../state/orders';
import { addPerson } from '../state/people';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const DAYS = 396;
const JUICE = 200001;
/** How many shops of the first operator have bought the juice. */
const JUICE_SHOPS = 120;
/** A customer who hasn't ordered yet. */
const IDLE = 22009;

type Shop = {
  authId: number;
  buyerId: number;
  operatorId: number;
  size: number;
  address?: Address;
};
type Shelf = { supplied: Goods[]; own: Goods[] };

/**
 * Thirteen months of sales by the shops without a login. Their purchases and orders look like all others, but
 * are written directly instead of being placed. They don't change the stock: that of the seeds is what these
 * sales have left.
 */
export function seedHistory(state: PlatformState, now: number) {
  for (const owner of otherOwners()) addPerson(state, owner);
  const chance = chances(20);
  const pick = <T>(all: T[]) => all[Math.floor(chance() * all.length)] as T;
  /** Picks an entry, the first ones far more often than the last ones. */
  const pickPopular = <T>(all: T[]) => all[Math.floor(chance() ** 2 * all.length)] as T;

  const shops = shopsOf(state);
  const shelves = new Map(providers.map(({ sellerId }) => [sellerId, shelfOf(state, sellerId)]));
  const juiceShops = shops.filter(({ operatorId }) => operatorId === 1001).slice(0, JUICE_SHOPS);
  const mayBuyJuice = new Set(juiceShops);
  const refunds: { orderId: number; lineId: number; at: number }[] = [];
  let count = 0;

  function order(shop: Shop, placedAt: number, first?: Goods) {
    const { authId, buyerId, operatorId, size, address } = shop;
    const { supplied, own } = shelves.get(operatorId) as Shelf;
    const shelf = supplied.length && (first || chance() < 0.6) ? supplied : own;
    const kinds = new Set(first ? [first] : []);
    for (let more = Math.floor(chance() ** 2 * 4); more >= 0; more--) kinds.add(pickPopular(shelf));
    if (operatorId === 1001 && !mayBuyJuice.has(shop))
      for (const goods of kinds) if (goods.id === JUICE) kinds.delete(goods);
    const [any] = kinds;
    if (!any) return;

    count += 1;
    const id = 5_100_000 + count;
    const purchaseId = 4_100_000 + count;
    const hasPromotion = chance() < 0.15;
    const lines = [...kinds].map((goods, at): OrderLine => {
      const sku = pick(goods.skus.filter(({ listings }) => listings[operatorId]));
      const price = sku.listings[operatorId]?.price ?? 0;
      const quantity = goods.minQuantity * (1 + Math.floor(chance() ** 2 * 5 * size));
      const original = price * quantity;
      const promotions = hasPromotion ? Math.floor(original / 20) : 0;
      const sums = { ...noSums(), original, promotions, total: original - promotions };
      return { id: id * 100 + at, skuId: sku.id, quantity, price, sums };
    });
    const sums = addUp(lines.map((line) => line.sums));
    const paidAt = placedAt + Math.min(now - placedAt, chance() * 600_000);
    const shippedAt = paidAt + (3 + chance() * 18) * HOUR;
    const receivedAt = shippedAt + (18 + chance() * 30) * HOUR;

    state.purchases.push({
      id: purchaseId,
      buyerId,
      placedAt,
      expiresAt: placedAt + DAY,
      payType: 'ONLINE_PAY',
      address,
      couponIds: [],
      vouchers: [],
    });
    state.orders.push({
      id,
      purchaseId,
      kind: 'normal',
      buyerId,
      authId,
      operatorId,
      warehouseCode: warehouseOf(state, any, operatorId).code,
      placedAt,
      payType: 'ONLINE_PAY',
      lines,
      sums,
      moneyMoves: [
        { at: paidAt, kind: 'payment', stage: 1, amount: sums.total, channel: 'adapay-alipay-app' },
      ],
      parcels:
        shippedAt < now
          ? [
              {
                id: id * 10,
                courier: 'ZTO',
                trackingNumber: `76${id}`,
                lines: lines.map((line) => ({ lineId: line.id, quantity: line.quantity })),
                shippedAt,
                receivedAt: receivedAt < now ? receivedAt : undefined,
              },
            ]
          : [],
    });
    if (receivedAt + DAY < now && chance() < 0.04)
      refunds.push({ orderId: id, lineId: id * 100, at: receivedAt + chance() * DAY });
  }

  const today = new Date(now).setHours(0, 0, 0, 0);
  const juice = state.goods.get(JUICE);
  // The first order is today's, so that there is one at any time of the day.
  juiceShops.forEach((shop, at) => {
    order(shop, at ? today - chance() * DAYS * DAY : (today + now) / 2, juice);
  });
  // Larger shops order more often.
  const often = shops.flatMap((shop) => Array<Shop>(Math.ceil(shop.size * 2)).fill(shop));
  for (let ago = DAYS; ago >= 0; ago--) {
    const date = new Date(today);
    date.setDate(date.getDate() - ago);
    const start = date.getTime();
    const growth = 9 + (8 * (DAYS - ago)) / DAYS;
    const isWeekend = date.getDay() % 6 === 0;
    const orders = Math.round(growth * (isWeekend ? 0.6 : 1.1) * (0.8 + chance() * 0.5));
    for (let nth = 0; nth < orders; nth++) {
      // Shops order between 7 a.m. and 10 p.m., most of them in the middle of that.
      const hour = 7 + ((chance() + chance()) / 2) * 15;
      const at = ago ? start + hour * HOUR : start + chance() * (now - start);
      order(pick(often), at);
    }
  }
  for (const { orderId, lineId, at } of refunds)
    refund(state, orderId, [{ lineId, quantity: 1 }], at);
}

/** The certified shops that get a history. Shops with a login keep only their own orders. */
function shopsOf(state: PlatformState): Shop[] {
  const owners = new Set(
    state.accounts.filter(({ id, kind }) => kind === 'buyer' && id > 22000).map(({ id }) => id),
  );
  return state.certifications
    .filter(
      ({ buyerId = 0, authenticationStatus }) =>
        owners.has(buyerId) && buyerId !== IDLE && authenticationStatus === '1',
    )
    .map(({ id, buyerId = 0, sellerId, channelName }) => ({
      authId: Number(id),
      buyerId,
      operatorId: sellerId,
      // Operators outside Beijing have fewer shops, but some larger ones.
      size: (channelName === '超市' ? 1.5 : 0.8) * (sellerId === 1001 ? 1 : 1 + (sellerId % 5) / 2),
      address: shopAddress(state, Number(id)),
    }));
}

function shelfOf(state: PlatformState, operatorId: number): Shelf {
  const sold = [...state.goods.values()]
    .filter(
      ({ skus, parts, status, isHidden }) =>
        !parts && status === 1 && !isHidden && skus.some(({ listings }) => listings[operatorId]),
    )
    // The best-selling goods come first.
    .sort((one, other) => soldBefore(other) - soldBefore(one));
  return {
    supplied: sold.filter(({ vendorId }) => vendorId),
    // Only food and drinks.
    own: sold.filter(({ id, vendorId }) => !vendorId && id < 101100).slice(0, 60),
  };
}

/** Random numbers, which are the same at every start. */
function chances(seed: number) {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}
