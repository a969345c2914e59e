/*
 * Puts the same goods through four kinds of cards and checks what visitors see and where their
 * taps lead. A helper starts the test platform, renders one card and then sets the shop's
 * certification status in the store, so the cards have to follow the store. Tables of cases hold
 * the differences between the cards, such as who sees prices and which page opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { CartButton } from '@/domain/buying/CartButton';
import { toGoodsListItem } from '@/domain/goods/goodsListItem';
import { piecesOf } from '@/domain/goods/HighlightText';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem, SkuEntry } from '@/domain/goods/types';
import type { AuthenticationStatus } from '@/domain/session/api';
import { store } from '@/kernel/store';
import {
  currentRoute,
  openScreen,
  renderInApp,
  startPlatform,
} from '../../../tests/support/platform';
import { GoodsListCard } from './GoodsListCard';
import { GoodsTileCard } from './GoodsTileCard';
import { HorizontalGoodsCard } from './HorizontalGoodsCard';
import { ProductCard } from './ProductCard';

/**
 * Amounts are in hundredths: the low price 800 reads as 8 and the price 1000 as 10. With a minimum
 * of 6, one tap on a cart adds six pieces.
 */
const soap: MallGoodsItem = {
  id: 100801,
  name: '香皂',
  operatorId: 1001,
  lowPrice: 800,
  price: 1000,
  isMemberPrice: 0,
  unit: '箱',
  minQuantity: 6,
  inStock: 1,
  skuNum: 1,
};
const skuInfo: SkuEntry = { id: 1, itemId: 100801, price: 1000, areaSku: { minQuantity: 6 } };
/**
 * Both mocks are shared by the whole file, but only the restocking card gets them and a single
 * test taps that card, so its counts hold.
 */
const onAdd = jest.fn();
const onInterest = jest.fn();

type Card = ComponentType<{ item: MallGoodsItem }>;
/**
 * Tile and row get their cart button from outside, as lists supply it; the design card brings its
 * own. The restocking card needs goods converted to a list item with a selected SKU.
 */
const cards: Record<string, Card> = {
  design: ({ item }) => <ProductCard itemData={item} />,
  tile: ({ item }) => <GoodsTileCard item={item} extraContent={<CartButton goods={item} />} />,
  row: ({ item }) => <HorizontalGoodsCard item={item} extraContent={<CartButton goods={item} />} />,
  restock: ({ item }) => (
    <GoodsListCard
      item={toGoodsListItem({ ...item, selectedSkuId: 1, withStockSku: [{ skuInfo }] })}
      onAdd={onAdd}
      onInterest={onInterest}
    />
  ),
};

/**
 * The status is set after rendering, since starting the platform signs in a certified shop first.
 * The act call lets the card draw again before the test looks at it.
 */
async function show(card: string, item: MallGoodsItem, status: AuthenticationStatus = '1') {
  const platform = await startPlatform('certified shop');
  const Card = cards[card] as Card;
  await renderInApp(<Card item={item} />);
  act(() => store.set('authUser', { authenticationStatus: status }));
  return platform;
}

// Each digit of the last two columns is a status: "023" means that shops with status 0, 2 or 3 see
// no price or no cart, and those with 1 do.
test.each<[card: string, hiddenFor: string, noCartFor: string]>([
  ['design', '02', '02'],
  ['tile', '02', '02'],
  ['row', '023', '023'],
  ['restock', '02', '02'],
])('a %s card hides its price from shops with status %s', async (card, hiddenFor, noCartFor) => {
  for (const status of ['0', '1', '2', '3'] as const) {
    await show(card, soap, status);
    const isHidden = hiddenFor.includes(status);
    expect(screen.queryAllByText(/认证后可见/)).toHaveLength(isHidden ? 1 : 0);
    expect(screen.queryAllByText('8')).toHaveLength(isHidden ? 0 : 1);
    // The higher price for comparison has to vanish with the real one; either form of the yen sign
    // counts.
    expect(screen.queryAllByText(/^[¥￥]10$/)).toHaveLength(isHidden ? 0 : 1);
    const carts = screen.queryAllByRole('button', { name: /加入购物车/ });
    expect(carts).toHaveLength(noCartFor.includes(status) ? 0 : 1);
    screen.unmount();
  }
});

// The price of 1000 stays in the goods, so this also proves that a card doesn't show the
// comparison alone when the low price is missing.
test.each(Object.keys(cards))('%s: goods without a price are not free', async (card) => {
  for (const isMemberPrice of [0, 1, 2] as const) {
    await show(card, { ...soap, lowPrice: undefined, isMemberPrice });
    expect(screen.queryByText(/[¥￥]/)).toBeNull();
    screen.unmount();
  }
});

// Mode 1 labels the other price as the original one, 1200 as ¥12; mode 2 shows 700 as 7 beside the
// shop's own 8. Without a mode the tile shows no price, but the row still does.
test('members read what others pay, others what members pay; without a mode there is no price', async () => {
  await show('tile', { ...soap, isMemberPrice: 1, oldCostPrice: 1200 });
  expect(screen.getByText('原价 ¥12')).toBeTruthy();
  screen.unmount();
  await show('tile', { ...soap, isMemberPrice: 2, oldCostPrice: 700 });
  expect([screen.getByText('8'), screen.getByText('7')]).toHaveLength(2);
  screen.unmount();
  await show('tile', { ...soap, isMemberPrice: undefined });
  expect(screen.queryByText('8')).toBeNull();
  screen.unmount();
  await show('row', { ...soap, isMemberPrice: undefined });
  expect(screen.getByText('8')).toBeTruthy();
});

// Three taps of six pieces each become one call with 18, so the taps have to be collected before
// the add goes out.
test('quick taps on a restocking row are one add, of all their pieces', async () => {
  await show('restock', soap);
  const cart = screen.getByRole('button', { name: /加入购物车/ });
  for (const _ of [1, 2, 3]) fireEvent.press(cart);
  await waitFor(() => expect(onAdd).toBeCalledTimes(1));
  expect(onAdd).toBeCalledWith(expect.objectContaining({ itemId: 100801 }), 18, expect.anything());
  // The three taps ask for recommendations only once.
  expect(onInterest.mock.calls.map(([, kind]) => kind)).toEqual(['add']);
});

test.each([
  ['design', true],
  ['tile', false],
])(
  'a %s card looks for what is left of goods that come in several kinds: %s',
  async (card, looks) => {
    // Nothing is in stock, yet there are five kinds. The design card's button has asksSheet set
    // and requests the kinds; the tile's button lacks it and reports the goods as sold out.
    const { log } = await show(card, { ...soap, id: 200001, skuNum: 5, inStock: 0 });
    fireEvent.press(screen.getByRole('button', { name: /加入购物车/ }));
    const isAsked = () => log.some(({ path }) => path.includes('/make-up/'));
    if (looks) await waitFor(() => expect(isAsked()).toBe(true));
    else {
      // Waiting for the message first gives a wrong request the time to appear in the log.
      expect(await screen.findByText('商品已售罄')).toBeTruthy();
      expect(isAsked()).toBe(false);
    }
  },
);

// The card matters as much as the visitor: guests are sent to the login from a tile but reach the
// goods from a design card, and salesmen pass from a tile but not from a row.
test.each([
  ['guest', undefined, 'tile', 'Login'],
  ['guest', undefined, 'design', 'ItemDetail'],
  ['certified shop', '1', 'row', 'ItemDetail'],
  ['certified shop', '3', 'tile', 'UserAuth'],
  ['salesman', undefined, 'tile', 'ItemDetail'],
  ['salesman', undefined, 'row', 'UserAuth'],
] as const)(
  'a tap of a %s with status %s on a %s card opens %s',
  async (visitor, status, card, route) => {
    await startPlatform(visitor);
    await openScreen('About');
    const Card = cards[card] as Card;
    // The same page again so soon would be a double tap.
    const id = ++lastId;
    const { getByRole } = await renderInApp(<Card item={{ ...soap, id }} />);
    act(() => store.set('authUser', { authenticationStatus: status }));
    fireEvent.press(getByRole('link', { name: '香皂' }));
    await waitFor(() => expect(currentRoute()?.name).toBe(route));
  },
);
/**
 * May stand below its use, as test bodies run after the whole module has been evaluated. The first
 * case gets 100802.
 */
let lastId = 100801;

// Just the span with the class lightTitle marks a hit; another span loses its tags and its text
// stays plain. Missing text gives no pieces.
test('the hits of a word stand out in their places', () => {
  const hit = (text: string) => ({ text, isHit: true });
  const plain = (text: string) => ({ text, isHit: false });
  expect(piecesOf('纯<span class="lightTitle">牛奶</span> 1L<span>箱</span>')).toEqual([
    plain('纯'),
    hit('牛奶'),
    plain(' 1L'),
    plain('箱'),
  ]);
  expect(piecesOf(undefined)).toEqual([]);
});

// The line arrives in beginDate as free text instead of a date, and readGoods has to run first, as
// it would for an answer of the platform.
test.each(['tile', 'row', 'restock'])(
  '%s: the line that the platform sends shows',
  async (card) => {
    await show(card, readGoods({ ...soap, beginDate: '本周新到' }));
    expect(screen.getByText('本周新到')).toBeTruthy();
  },
);
