/*
 * Runs the sheet against a simulated platform, from opening it for an item to the calls that it
 * makes to `addCart` and `buyNow`. `start` seeds the platform, renders `Sheet` and waits for the
 * loaded content; the tests then tap by label and role as a user would. Both callbacks are mocks
 * shared by the tests, so counts of calls depend on what ran before within a test. Cases that
 * never reach the loaded sheet, or must alter the platform first, do the steps of `start`
 * themselves.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { SkuSelectModal } from './SkuSelectModal';
import type { SkuSheetSource } from './SkuSheetButtons';
import { useSkuSheet } from './useSkuSheet';

const addCart = jest.fn();
const buyNow = jest.fn();

type Options = { itemId: number; source?: SkuSheetSource };

function Sheet({ itemId, source }: Options) {
  const { open, props } = useSkuSheet();
  // Opens the sheet on mount, as a tap in a page would; another `itemId` opens it again.
  useEffect(() => open({ itemId, operatorId: 1001 }), [itemId]);
  return <SkuSelectModal {...props} source={source} addCart={addCart} buyNow={buyNow} />;
}

async function start(
  itemId: number,
  seed: Parameters<typeof startPlatform>[0] = 'certified shop',
  source?: SkuSheetSource,
) {
  const platform = await startPlatform(seed);
  await renderInApp(<Sheet itemId={itemId} source={source} />);
  // The quantity is part of the content, which is mounted only when static and dynamic data are
  // both there.
  await screen.findByLabelText('数量');
  return platform;
}
const button = (name: string) => screen.queryByRole('button', { name });
/**
 * The tap sets the changing state before its handler first awaits, so the overlay is already up
 * when this wait begins.
 */
const isLoaded = () => waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());

test('the sheet hands on the SKU and the quantity that it shows at the tap', async () => {
  await start(200001);
  fireEvent.press(screen.getByLabelText('增加'));
  fireEvent.press(screen.getByRole('radio', { name: '500ml' }));
  await isLoaded();
  fireEvent.press(screen.getByRole('button', { name: '立即购买' }));
  await waitFor(() => expect(buyNow).toBeCalledTimes(1));
  expect(buyNow.mock.calls[0][0]).toMatchObject({
    sku: { id: 2000012, price: 1500 },
    quantity: 12,
  });
  // Tells the two callbacks apart: a mix-up of the flag given to `send` would show here.
  expect(addCart).not.toBeCalled();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('an SKU that does not load gives way to the one before', async () => {
  const { switches } = await start(200001);
  // Set after `start`, so that the first load succeeds and there is an SKU to fall back on.
  switches.failing['/api/item/render/dynamic'] = 500;
  fireEvent.press(screen.getByRole('radio', { name: '青柠味' }));
  await isLoaded();
  // The failed load drops the pending choice, and the chips again follow the SKU still loaded.
  expect(screen.getByRole('radio', { name: '白桃味' })).toBeChecked();
  expect(button('加入购物车')).toBeEnabled();
});

test('a goods group is bought once by two taps, and never above its limit', async () => {
  const { log } = await start(200009);
  const add = screen.getByRole('button', { name: '加入购物车' });
  // One `act` holds both taps, so no render comes between them: a button disabled by state alone
  // would let the second through.
  act(() => {
    fireEvent.press(add);
    fireEvent.press(add);
  });
  await waitFor(() => expect(addCart).toBeCalledTimes(1));
  expect(log.filter(({ path }) => path.endsWith('/maxBuyCount'))).toHaveLength(1);

  await start(200009);
  fireEvent.press(screen.getByLabelText('增加'));
  fireEvent.press(screen.getByLabelText('增加'));
  fireEvent.press(screen.getByRole('button', { name: '加入购物车' }));
  expect(await screen.findByText('不可操作,已达购买件数限制')).toBeTruthy();
  // Still the one call from the first half; the refused order added none.
  expect(addCart).toBeCalledTimes(1);
});

test('goods that are gone from a list that still shows them open no sheet', async () => {
  await startPlatform('certified shop');
  await renderInApp(<Sheet itemId={999999} />);
  expect(await screen.findByText('抱歉，该商品已经找不到了~')).toBeTruthy();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('who may not buy finds no button', async () => {
  // A salesman without a customer gets an empty footer, whereas sold-out goods below keep a
  // disabled button.
  await start(200001, 'salesman');
  expect(button('加入购物车')).toBeNull();
  await start(200018);
  expect(button('已售罄，补货中')).toBeDisabled();
});

test('a presale is reserved, or goes into the cart where only that is offered', async () => {
  await start(200005, 'certified shop', 'origin');
  expect(button('立即预约')).toBeEnabled();
  expect(button('加入购物车')).toBeNull();
  // The digit after ¥ matters: hidden prices would leave the line out.
  expect(screen.getByText(/^定金，预售价 ¥\d/)).toBeTruthy();
  await start(200005, 'certified shop', 'add-cart');
  expect(button('立即预约')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: '加入购物车' }));
  await waitFor(() => expect(addCart.mock.lastCall?.[0]).toMatchObject({ sku: { id: 200005 } }));
});

test('a shop under review reads no price', async () => {
  const platform = await startPlatform('certified shop');
  // Has to happen between seeding and rendering, which `start` does in one go.
  for (const relation of platform.state.relations) relation.authenticationStatus = '0';
  await renderInApp(<Sheet itemId={200001} />);
  expect(await screen.findByText('¥认证后可见')).toBeTruthy();
  expect(button('加入购物车')).toBeNull();
});
