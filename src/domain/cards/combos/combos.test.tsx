/*
 * Checks the goods group components by what stands on the screen and by what reaches the test
 * platform. Each test starts the platform before it asks or renders anything, then shows one
 * component through `renderInApp`. Two tests take their groups from the platform through
 * `findGroups`, the other two use the fixed `goods`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { queryCartCount } from '@/domain/buying/api';
import { getComboWithSubItemInfos } from '@/domain/goods/api';
import { renderInApp, startPlatform } from '../../../../tests/support/platform';
import { PPDSGoodsActivity } from './PPDSGoodsActivity';
import { PPDSGoodsList } from './PPDSGoodsList';
import { ProductGroup } from './ProductGroup';
import type { ComboGoodsItem } from './types';

const ADD = '/api/trade/cart/add';
const findGroups = async () => {
  const query = { pageNo: 1, pageSize: 20, combineItem: 1, sourceType: 1, inStock: 1 } as const;
  return (await getComboWithSubItemInfos<ComboGoodsItem>(query)).entities.data;
};

test('quick taps on a goods group add it once, and nothing else', async () => {
  const { log } = await startPlatform('certified shop');
  const [first, second, ...others] = await findGroups();
  // Read before the taps, so that the test compares growth and doesn't need an empty cart.
  const { quantity: before = 0 } = await queryCartCount();
  if (!first || !second) throw new Error('no goods group');
  await renderInApp(<PPDSGoodsActivity data={[first, second, ...others]} />);
  const add = await screen.findByRole('button', { name: `${first.name}加入购物车` });
  fireEvent.press(add);
  fireEvent.press(add);
  await waitFor(() => expect(log.filter(({ path }) => path === ADD)).toHaveLength(1));
  // One request alone could still carry a doubled quantity, so the cart is counted too: 3 pieces
  // before and a minimum of 6 must give 9.
  expect(await queryCartCount()).toMatchObject({
    quantity: before + (first.minQuantity ?? 0),
  });

  fireEvent.press(screen.getByText('更多＞'));
  expect(await screen.findByText('商品组商品')).toBeTruthy();
  // The page shows only the first group, so the second name proves that the sheet lists the rest.
  expect(screen.getByText(second.name)).toBeTruthy();
});

/**
 * Has no `unit`, so the row falls back to "pcs". Both prices are above 0 and would be visible if
 * `isOrder` didn't hide them.
 */
const goods = {
  id: 1,
  itemId: 1,
  skuId: 1,
  name: '苏打水',
  price: 300,
  originalPrice: 500,
  attributes: [
    { attrKey: '颜色', attrVal: '红' },
    { attrKey: '尺码', attrVal: 'L' },
  ],
  number: 2,
};

test('a cart shows what is in a group without prices and buttons', async () => {
  await startPlatform('certified shop');
  await renderInApp(<PPDSGoodsList data={[goods]} closed={() => {}} isOrder disabled />);
  // Waits for the row to appear; only after that do the checks for absent texts below mean
  // anything.
  expect(await screen.findByText('颜色：红,尺码：L')).toBeTruthy();
  expect(screen.getByText('共2pcs')).toBeTruthy();
  expect(screen.queryByText(/¥|建议零售价/)).toBeNull();
  expect(screen.queryByText('加入购物车')).toBeNull();
});

test('without stock the group can not be bought from its own page', async () => {
  await startPlatform('certified shop');
  const open = jest.fn();
  // The empty promotion has no type, so the buttons get their usual colours.
  const dynamicData = { singlePromotion: {} as never, selectedSkuStock: 0 };
  const show = (stock: number) => (
    <PPDSGoodsList
      data={[goods]}
      closed={() => {}}
      dynamicData={{ ...dynamicData, selectedSkuStock: stock }}
      handleOpenSkuModal={open}
      skuModalDefauSelectIdx={3}
    />
  );
  const view = await renderInApp(show(0));
  fireEvent.press(await screen.findByText('立即购买'));
  expect(open).not.toHaveBeenCalled();
  // Otherwise the first sheet's button would remain, and the search for the text would find two.
  view.unmount();
  await renderInApp(show(5));
  fireEvent.press(await screen.findByText('立即购买'));
  expect(open).toHaveBeenCalledWith('buy-now', 3);
});

test('a sheet tells what is in a group that is known by its id only', async () => {
  await startPlatform('certified shop');
  const [group] = await findGroups();
  if (!group) throw new Error('no goods group');
  await renderInApp(<ProductGroup visible itemId={group.itemId} onCancel={() => {}} />);
  // A row has this line only if its goods have a barcode, so the count relies on all goods of the
  // group having one.
  const goods = await screen.findAllByText(/^条形码：/);
  expect(goods).toHaveLength(group.comboSubItemInfos?.length ?? 0);
});
