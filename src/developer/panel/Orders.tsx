/*
 * Offers ready-made orders as chips and opens the order confirmation with the chosen one. Each
 * order is a list of lines made by `buy`, some of them carrying the fields of a promotion. The
 * seller is read from the store at the press and not while rendering, so a login in the meantime
 * counts.
 */
import { ORDER_SOURCE } from '@/domain/checkout/api';
import { openPreOrder, type PreOrderLine } from '@/domain/checkout/handOver';
import { store } from '@/kernel/store';
import { Chip, Row, Section } from './parts';

/**
 * `more` is spread last, so it can add fields or override the first two: `buy(200023, 1,
 * exchange)` gives the SKU, the quantity and both activity fields.
 */
const buy = (skuId: number, quantity: number, more: PreOrderLine = {}): PreOrderLine => ({
  skuId,
  quantity,
  ...more,
});
const group = { marketingActivityId: 9022, marketingActivityType: 8, promotionTag: 'groupBuy' };
const exchange = { marketingActivityId: 9004, marketingActivityType: 3 };
/**
 * Has the same `bundleId` as the line of SKU 200016 below, which puts the gift and the goods it
 * comes with in one bundle.
 */
const gift = { bundleId: 9002, promotionTag: 'freeGift' };

/**
 * Eighteen SKUs, which with the two written out in 二十种商品 make the twenty that its title promises.
 */
const shelf = [
  100201, 101016, 100322, 100430, 100433, 100301, 100302, 100309, 100525, 100916, 100917, 100106,
  100117, 100401, 100405, 100504, 100505, 100506,
];

/**
 * The titles serve as labels and React keys. 库存不足 asks for 99,999 pieces to exceed the stock.
 */
const orders: Record<string, PreOrderLine[]> = {
  普通商品: [buy(100101, 2), buy(100204, 2), buy(200013, 1), buy(200014, 1)],
  '满减、赠品、换购': [
    buy(200014, 8),
    buy(200016, 4, { shopActivityId: 9002, bundleId: 9002 }),
    buy(200020, 1, gift),
    buy(200023, 1, exchange),
  ],
  二十种商品: [buy(200009, 1), buy(200015, 1), ...shelf.map((skuId) => buy(skuId, 6))],
  预售: [buy(200005, 2)],
  拼团: [buy(100110, 2, group)],
  库存不足: [buy(100101, 99_999)],
};

/** Opens the order confirmation with some goods, as the cart and product pages do. */
export const Orders = () => (
  <Section title="确认订单">
    <Row>
      {Object.entries(orders).map(([title, orderLineList]) => (
        <Chip
          key={title}
          text={title}
          onPress={() =>
            openPreOrder('itemDetail', {
              operatorId: store.get('authUser')?.sellerId,
              orderLineList,
              orderSource: ORDER_SOURCE.pdp,
            })
          }
        />
      ))}
    </Row>
  </Section>
);
