/*
 * Tests opening messages and marking them read, against a simulated platform that each test starts
 * afresh. They check the route reached, what the screen shows and what the platform has stored.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press } from '../../../tests/support/steps';

/**
 * Counts in the platform's own state, so a change on the screen alone doesn't pass.
 */
const unread = ({ state }: Awaited<ReturnType<typeof startPlatform>>) =>
  state.messages.filter(({ userId, isRead }) => userId === 20001 && !isRead).length;

test('a tapped message opens its order and is read', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('MessageCenter');
  fireEvent.press(await screen.findByText('订单已发货'));
  await arriveAt('OrderDetail');
  expect(currentRoute()?.params).toMatchObject({ orderId: '500013' });
  // The link opens before the message is reported as read, so the count drops later, from three to
  // two.
  await waitFor(() => expect(unread(platform)).toBe(2));
});

test('a promotion opens its goods, wherever its id stands in the link', async () => {
  const { state } = await startPlatform('certified shop');
  const [message] = state.messages;
  // `activityId` stands second here, after `title`. The link is changed before the screen opens
  // and loads it.
  if (message) message.redirectUrl = '/pages/Pagerouting/search?title=a&activityId=9001';
  await openScreen('MessageCenter');
  fireEvent.press(await screen.findByText('订单已发货'));
  await arriveAt('Search');
  expect(currentRoute()?.params).toMatchObject({ activityId: '9001', activityDesc: 'desc' });
});

test('all are marked read, and stay in sight while the new ones can not be had', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('MessageCenter');
  await screen.findByText('订单已发货');
  expect(screen.getAllByLabelText('有新消息')).toHaveLength(3);
  // From here on the list can't load again, so the dots can vanish only through a change to the
  // loaded rows.
  platform.switches.failing = { messageList: 500 };
  press('全部标为已读');
  await waitFor(() => expect(unread(platform)).toBe(0));
  await waitFor(() => expect(screen.queryByLabelText('有新消息')).toBeNull());
  expect(screen.getByText('订单已发货')).toBeTruthy();
  press('全部标为已读');
  await screen.findByText('暂无未读消息');
});
