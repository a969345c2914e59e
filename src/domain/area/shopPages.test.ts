/*
 * Checks how an operator's pages and the user's industry are fetched, and how answers asked for
 * ahead are used up. Both server calls are spied on, while the variables that hold early answers
 * outlive a single test, so the order of calls within each test matters.
 */
import * as userApi from '@/domain/session/api';
import * as client from '@/kernel/request';
import { hasNewIndustry, loadNamespaceAhead, loadPagesAhead, loadShopPages } from './shopPages';

const listPages = jest.spyOn(client, 'request');
const askIndustry = jest.spyOn(userApi, 'getShopCategoryInfo');

beforeEach(() => {
  // Of these three only the first has a non-empty path, so only it may come through the filter.
  listPages.mockReset().mockResolvedValue([{ path: '/index', id: 1 }, { id: 2 }, { path: '' }]);
  askIndustry.mockReset().mockResolvedValue(3);
});

test('lists the pages of an operator that have a path', async () => {
  expect(await loadShopPages(7)).toEqual({
    owner: 7,
    namespace: 3,
    shopPages: [{ path: '/index', id: 1 }],
  });
  expect(listPages).toHaveBeenCalledWith('/api/design/page/list', {
    data: { owner: 7, appType: 'mobile' },
    headers: { 'with-wrapper': '1', 'design-site-namespace': '3' },
    quiet: true,
  });
});

test('without an answer the operator has no pages', async () => {
  // The industry is asked for before the listing, so namespace 3 survives the failure while the
  // owner becomes empty.
  listPages.mockRejectedValue(new Error('no answer'));
  expect(await loadShopPages(7)).toEqual({ owner: '', namespace: 3, shopPages: [] });
});

test('the industry asked for ahead serves one load; a failed one is asked for again', async () => {
  loadNamespaceAhead();
  await loadShopPages(7);
  expect(askIndustry).toHaveBeenCalledTimes(1);
  // The first load used up the early answer, so this one has to send a second call.
  await loadShopPages(7);
  expect(askIndustry).toHaveBeenCalledTimes(2);

  askIndustry.mockRejectedValueOnce(new Error('no answer'));
  loadNamespaceAhead();
  // Gives the rejection time to clear the early call; otherwise the load would await the failed
  // promise and reject too.
  await new Promise((done) => setTimeout(done));
  expect(await loadShopPages(7)).toMatchObject({ owner: 7, namespace: 3 });
});

test('the next start lists the pages of the last one without waiting for the industry', async () => {
  await loadShopPages(7);
  // This promise never settles, so a load that waited for the industry would hang here.
  askIndustry.mockReturnValue(new Promise(() => {}));
  expect(await loadPagesAhead(8)).toBe(false);
  // Ids are compared as strings: the stored 7 matches '7'.
  expect(await loadPagesAhead('7')).toBe(true);
  listPages.mockClear();
  expect(await loadShopPages(7)).toMatchObject({ owner: 7, namespace: 3, shopPages: [{ id: 1 }] });
  expect(listPages).not.toHaveBeenCalled();

  askIndustry.mockResolvedValue('3');
  expect(await hasNewIndustry()).toBe(false);
  askIndustry.mockResolvedValue(4);
  // The check itself asks ahead, so its answer 4 serves the following load.
  expect(await hasNewIndustry()).toBe(true);
  expect(await loadShopPages(7)).toMatchObject({ namespace: 4 });
});

test('a user without an industry has no new one at the next start', async () => {
  // So the platform writes what it doesn't know.
  askIndustry.mockResolvedValue(null as never);
  await loadShopPages(7);
  expect(await hasNewIndustry()).toBe(false);
});
