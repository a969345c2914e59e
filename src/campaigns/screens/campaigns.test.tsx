import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { getCurrent, getCurrentMonthLast } from '@/components/wheel/dates';
import { NavigationService } from '@/kernel/navigation';
import { request, UPLOAD_PATH } from '@/kernel/request';
import type { Platform } from '../../../server/platform';
import { answerRelease } from '../../../server/rules/suppliers/supply';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { press, pressButton } from '../../../tests/support/steps';
import type { ActivityGoods } from '../api';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

function copy(name: string) {
  const found = platform.state.campaigns.find(({ body }) => body.name === name);
  const activityInfo = { id: found?.id ?? 0, operatorId: found?.operatorId ?? 0, shopId: 20005 };
  return openScreen('CreateActivity', { activityInfo, isCopyActivity: true });
}

test('a copy tells what its operator no longer sells', async () => {
  await copy('坚果满减');
  await screen.findByText(/个商品，共2个规格/);
  expect(screen.queryByText(/已下架/)).toBeNull();

  answerRelease(platform.state, { itemId: 201907, operatorId: 1004, isPassed: false });
  await copy('坚果满减');
  expect(await screen.findByText('部分商品已下架，未能复制')).toBeTruthy();
});

test('an activity that is over is held again from today on', async () => {
  await copy('双十二满减');
  press('活动时间');
  pressButton('确定');
  expect(await screen.findByText(`${getCurrent()}至${getCurrentMonthLast()}`)).toBeTruthy();
});

test('a count is a number, however it is typed', async () => {
  const gift = { skuId: 201902, name: '绿源 杏仁露 240ml', price: 7800 };
  const save = jest.fn();
  await openScreen('ActivityGiftGoods', {
    operatorIds: 1004,
    activitySelectedGoods: [gift],
    setActivitySelectedGoods: save,
  });
  fireEvent.changeText(await screen.findByLabelText(`赠送数量 ${gift.name}`), '007箱');
  const other = screen.UNSAFE_getByProps({ actionText: '继续添加商品' });
  const addMore = other.props.onPress;
  pressButton('保存');
  expect(save).toHaveBeenCalledWith([{ ...gift, inputValue: '7' }]);

  // The second of two quick taps meets the other button of the page that slides away.
  await act(async () => addMore());
  expect(NavigationService.getRootState()?.routes.at(-1)?.name).not.toBe('ActivityAddGiftGoods');
});

test('of the goods that were found, those that stay ticked are added', async () => {
  const add = jest.fn();
  await openScreen('ActivityAddGoods', { operatorIds: 1004, data: [], setData: add });
  const boxes = await screen.findAllByRole('checkbox');
  const name = within(boxes[2] as never).getAllByText(/./)[0]?.props.children;
  for (const at of [0, 1, 2, 1]) fireEvent.press(boxes[at] as never);
  pressButton('查看');
  fireEvent.press((await screen.findAllByRole('button', { name: /^删除/ }))[0] as never);
  await screen.findByText('已选1个商品');
  fireEvent.press(screen.getAllByRole('button', { name: '确定' }).at(-1) as never);
  await waitFor(() => expect(add).toHaveBeenCalledTimes(1));
  const [[added]] = add.mock.calls;
  expect(added.map(({ name }: ActivityGoods) => name)).toEqual([name]);
});

test('a specification that is unticked takes no part, and the last one goes after a question alone', async () => {
  const save = jest.fn();
  const sku = (id: number) => ({ id, attrInfo: `规格${id}`, price: 100, select: true });
  const goods = { id: 1, name: '杂粮脆饼', minPrice: 100, maxPrice: 100, skus: [sku(1), sku(2)] };
  await openScreen('ActivitySelectGoods', {
    operatorIds: 1004,
    activitySelectedGoods: [goods],
    setActivitySelectedGoods: save,
  });
  const [first, second] = await screen.findAllByRole('checkbox');
  fireEvent.press(second as never);
  fireEvent.press(first as never);
  await screen.findByText('确定取消该商品吗');
  press('我再想想');
  pressButton('保存');
  const left = { ...goods, skus: [sku(1), { ...sku(2), select: false }] };
  expect(save).toHaveBeenCalledWith([left]);
});

test('while a badge is on its way to the buyers, all else that he asks goes to the suppliers', async () => {
  await copy('坚果满减');
  await screen.findByText(/个商品，共2个规格/);
  platform.switches.failing[UPLOAD_PATH] = 'wait';
  const sides = (part: string) =>
    platform.log.filter(({ path }) => path.includes(part)).map(({ side }) => side);
  pressButton('上传活动角标');
  await waitFor(() => expect(sides(UPLOAD_PATH)).toEqual(['buyer']));
  await act(() => request('/api/user/web/current-user'));
  expect(sides('current-user').at(-1)).toBe('supplier');
});
