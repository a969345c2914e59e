/*
 * Checks with fake timers and a stubbed `AppState` that `LoginHandler.login` gives up only after
 * the user has left the app and come back.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { type SocialModule, socialModule } from '@/device/social';
import { LoginHandler } from './socialAccount';

test('a login that never answers ends when the user has come back', async () => {
  jest.useFakeTimers();
  let change = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    change = listener;
    return { remove: jest.fn() } as never;
  });
  jest.spyOn(socialModule as SocialModule, 'login').mockReturnValue(new Promise(() => {}));

  const ended = jest.fn();
  LoginHandler.login({ channel: 'wechat' }).then(ended);
  await jest.advanceTimersByTimeAsync(60_000);
  change('background');
  await jest.advanceTimersByTimeAsync(60_000);
  // Two minutes have gone by, but `comeBack` starts its timer of 3,000 ms only at 'active' after
  // another state.
  expect(ended).not.toHaveBeenCalled();
  change('active');
  await jest.advanceTimersByTimeAsync(5_000);
  expect(ended).toHaveBeenCalledWith(undefined);
  jest.useRealTimers();
});
