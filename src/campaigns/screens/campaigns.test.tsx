import { fireEvent, screen } from '@testing-library/react-native';
import type { Platform } from '../../../server/platform';
import { answerRelease } from '../../../server/rules/supply';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { pressButton } from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test('a copy tells what its operator no longer sells', async () => {
  const { state } = platform;
  const nuts = state.campaigns.find(({ body }) => body.name === '坚果满减');
  const activityInfo = { id: nuts?.id ?? 0, operatorId: 1004, shopId: 20005 };
  const copy = { activityInfo, isCopyActivity: true };
  await openScreen('CreateActivity', copy);
  await screen.findByText(/个商品，共2个规格/);
  expect(screen.queryByText(/已下架/)).toBeNull();

  answerRelease(state, { itemId: 201907, operatorId: 1004, isPassed: false });
  await openScreen('CreateActivity', copy);
  expect(await screen.findByText('部分商品已下架，未能复制')).toBeTruthy();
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
  pressButton('保存');
  expect(save).toHaveBeenCalledWith([{ ...gift, inputValue: '7' }]);
});
