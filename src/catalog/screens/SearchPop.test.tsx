/*
 * Opens the word page on a started platform and checks what a search leaves behind: requests in
 * the log, the route that follows and the history in `appStorage`. Stored words have to be set
 * between `startPlatform` and `openScreen`, so that the page finds them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { appStorage } from '@/kernel/storage';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';

const SUGGEST = '/api/item/mall/suggest';

test('a word typed fast is asked for once, and then searched', async () => {
  const { log } = await startPlatform('certified shop');
  await openScreen('SearchPop');
  const field = await screen.findByRole('searchbox');
  // The three changes follow each other without a pause, and the log must still hold a single
  // request for suggestions.
  for (const text of ['纯', '纯牛', '纯牛奶 ']) fireEvent.changeText(field, text);
  fireEvent.press(await screen.findByText('晨牧 纯牛奶 250ml'));
  expect(log.filter(({ path }) => path === SUGGEST)).toHaveLength(1);
  await waitFor(() => expect(currentRoute()?.name).toBe('Search'));
  expect(currentRoute()?.params).toMatchObject({ keyword: '晨牧 纯牛奶 250ml' });
  expect(await appStorage.get('searchHistory')).toBe('["晨牧 纯牛奶 250ml"]');
});

test('an empty field searches what stands in it', async () => {
  await startPlatform('certified shop');
  await openScreen('SearchPop', { brandIds: '510' });
  await screen.findByText('热门搜索');
  fireEvent.press(screen.getByText('搜索'));
  await waitFor(() => expect(currentRoute()?.name).toBe('Search'));
  // Nothing was typed, so `keyword` is the default word, while `brandIds` passes unchanged from
  // this page's params to those of the results.
  expect(currentRoute()?.params).toMatchObject({ keyword: '牛奶', brandIds: '510' });
});

test('the last words can be cleared, after a question', async () => {
  await startPlatform('certified shop');
  await appStorage.set('searchHistory', '["酱油"]');
  await openScreen('SearchPop');
  await screen.findByText('酱油');
  fireEvent.press(screen.getByRole('button', { name: '清除搜索记录' }));
  expect(await screen.findByText('是否删除记录？')).toBeTruthy();
  fireEvent.press(screen.getByText('确定'));
  expect(await screen.findByText('清除成功')).toBeTruthy();
  expect(screen.queryByText('酱油')).toBeNull();
});
