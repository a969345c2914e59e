/*
 * Renders the provider that `designPlugin` returns and works on its store as pages are loaded and
 * the shop changes. `Reader` puts the store of the latest render into `store`, so a read after a
 * render sees the new state. `openShop` has to run before `store` is used, since it draws the
 * provider.
 */
import { act, render } from '@testing-library/react-native';
import * as client from '@/kernel/request';
import { formatDesignPages, formatDesignShopPages } from './pageData';
import { type DesignStore, designPlugin, useDesign } from './plugin';

/**
 * Each call makes a new array; the provider tells a change of shop by that identity.
 */
const listOf = (owner: number) =>
  formatDesignPages(formatDesignShopPages([{ path: `/home-${owner}`, isIndex: true }], owner));
const answer = { designData: { body: '[{"id":"a","type":"component"}]' } };

let store: DesignStore;
const Reader = () => {
  store = useDesign();
  return null;
};

async function openShop() {
  // No host, owner or pages are given, so setting up the plugin requests nothing.
  const { component: Provider, props } = await designPlugin({
    appType: 'mobile',
    layouts: { 默认布局: [{ partKey: 'body' }] },
  });
  const draw = (shopPages: ReturnType<typeof listOf>) => (
    <Provider {...props} shopPages={shopPages}>
      <Reader />
    </Provider>
  );
  const view = render(draw(listOf(1)));
  return { enter: (owner: number) => view.rerender(draw(listOf(owner))) };
}

test('the home is asked for under its own path, and kept for the shop', async () => {
  const request = jest.spyOn(client, 'request').mockResolvedValue(answer);
  const shop = await openShop();
  await act(() => store.refreshPageData('/', '?a=1'));
  expect(request.mock.calls[0]?.[1]?.data).toEqual({
    appType: 'mobile',
    owner: 1,
    path: '/home-1?a=1',
    release: 1,
    parts: '[{"partKey":"body"}]',
  });
  expect(store.getPageData('/', '?a=1')).toBeTruthy();
  expect(store.getPageData('/')).toBeUndefined();
  // The entry is kept under "/", which the home of shop 1 answers, so it goes with that shop.
  shop.enter(2);
  expect(store.getPageData('/', '?a=1')).toBeUndefined();
});

test('a page that was asked for in the former shop is not kept for the next one', async () => {
  let tell = (_: unknown) => {};
  jest.spyOn(client, 'request').mockReturnValue(
    new Promise((done) => {
      tell = done;
    }),
  );
  const shop = await openShop();
  // This call keeps the lists of shop 1; its answer comes after shop 2 has been entered and must
  // be dropped.
  const asked = store.refreshPageData('/');
  shop.enter(2);
  await act(async () => {
    tell(answer);
    await asked;
  });
  expect(store.getPageData('/')).toBeUndefined();
});

test('a preview shows the draft and is not kept', async () => {
  const request = jest.spyOn(client, 'request').mockResolvedValue(answer);
  await openShop();
  await act(() => store.refreshPageData('/', '', true));
  expect(request.mock.lastCall?.[1]?.data).toMatchObject({ release: 0 });
  expect(store.getPageData('/')).toBeUndefined();
});
