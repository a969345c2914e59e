import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  currentRoute,
  openScreen,
  renderInApp,
  startPlatform,
} from '../../../tests/support/platform';
import { MessageButton } from './MessageIcon';

test('the icon counts what nobody has read, and leads there', async () => {
  await startPlatform('certified shop');
  await openScreen('About');
  await renderInApp(<MessageButton />);
  expect(await screen.findByText('3')).toBeTruthy();
  fireEvent.press(screen.getByRole('link', { name: '消息' }));
  await waitFor(() => expect(currentRoute()?.name).toBe('MessageCenter'));
});

test('for guests nobody is asked', async () => {
  const { log } = await startPlatform('guest');
  await renderInApp(<MessageButton />);
  expect(log.some(({ path }) => path.endsWith('/unreadCount'))).toBe(false);
});
