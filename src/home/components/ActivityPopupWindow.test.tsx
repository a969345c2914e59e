/*
 * Presses the pop-up's picture once for each kind of target and checks which page opens with which
 * parameters.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { ActivityPopupWindow } from './ActivityPopupWindow';

// The kind comes as a number or as a text, so one row has "3".
test.each([
  [1, '100102', 'ItemDetail', { itemId: '100102', operatorId: 1004 }],
  [2, '/topic/summer', 'Activity', { path: '/topic/summer' }],
  ['3', 1002, 'Search', { frontCategoryId: 1002 }],
  [4, 'https://example.com/', 'ActivityWeb', { url: 'https://example.com/' }],
])('the picture of the day of kind %j and %j opens %s %j', async (skipType, skipValue, ...page) => {
  await startPlatform('saving shop');
  // The goods page must get this `sellerId` as its `operatorId`.
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 1004 }));
  const opened = jest.fn();
  // Both ways of opening end in one mock, so a row fixes the page but not whether it is pushed.
  for (const way of ['navigate', 'push'] as const)
    jest
      .spyOn(NavigationService, way)
      .mockImplementation((...given: unknown[]) => opened(...given));
  const close = jest.fn();
  await renderInApp(<ActivityPopupWindow activityData={{ skipType, skipValue }} onClose={close} />);
  fireEvent.press(screen.getByRole('link', { name: '活动' }));
  // Closing comes last, so the page has been opened by then.
  await waitFor(() => expect(close).toHaveBeenCalled());
  expect(opened.mock.calls).toEqual([page]);
});
