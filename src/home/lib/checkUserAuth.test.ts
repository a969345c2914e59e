/*
 * Checks when checkUserAuth opens a dialog, with what text, and where its buttons lead. The dialog
 * and navigation are mocked, and fake timers step through the 300 ms delay and the one-second
 * pause. The pause flag lives in the tested module and outlasts a single test, so the hooks around
 * the tests have to let it run out.
 */
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { logOutToHome } from '@/domain/entry/session';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { checkUserAuth } from './checkUserAuth';

jest.mock('@/components/overlay/dialogs', () => ({ showConfirmDialog: jest.fn() }));
const dialog = jest.mocked(showConfirmDialog);

/**
 * The mocked getCurrentNav reads this at each call, so a test can change the page while a reminder
 * is still waiting.
 */
let current = 'HomeBusiness';
const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
jest
  .spyOn(NavigationService, 'getCurrentNav')
  .mockImplementation(() => ({ name: current as 'HomeBusiness', params: undefined }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  current = 'HomeBusiness';
  store.set('authUser', {});
});
afterEach(() => {
  // Ends a pause that is still running; otherwise the next test's reminder would be dropped. It
  // must come before the real timers return.
  jest.runAllTimers();
  jest.useRealTimers();
});

test.each([
  ['0', '认证审核中', undefined, navigate, ['MyShop']],
  ['2', '认证被驳回', '去修改', navigate, ['MyShop']],
  [
    undefined,
    '尚未被认证,请前往认证',
    '去认证',
    replace,
    ['UserAuth', { param: '{"model":"create"}' }],
  ],
  ['4', '尚未被认证,请前往认证', '去认证', replace, ['UserAuth', { param: '{"model":"create"}' }]],
] as const)('status %s: %s', (status, message, okText, open, target) => {
  checkUserAuth(status, true);
  jest.advanceTimersByTime(300);
  const [, text, onOk, options] = dialog.mock.lastCall ?? [];
  expect([text, options?.okText]).toEqual([message, okText]);
  onOk?.();
  expect(open).toHaveBeenCalledWith(...target);
  expect(options?.onCancel).toBe(open === replace ? logOutToHome : undefined);
});

test('only shop owners on the home page are reminded, and once in a second', () => {
  checkUserAuth('1', true);
  // 300 ms until the check plus 1000 ms of pause: status 1 opens nothing but still starts the
  // pause.
  jest.advanceTimersByTime(1300);
  checkUserAuth('3', false);
  checkUserAuth('3', true);
  current = 'Orders';
  jest.advanceTimersByTime(300);
  expect(dialog).not.toHaveBeenCalled();

  current = 'HomeBusiness';
  checkUserAuth('3', true);
  // The dialog opens after 300 ms. The second call, made at 500, is checked at 800, before the
  // pause ends at 1300.
  jest.advanceTimersByTime(500);
  checkUserAuth('3', true);
  jest.advanceTimersByTime(300);
  expect(dialog).toHaveBeenCalledTimes(1);
});

test('nobody is told to certify his shop while the platform has not said how it stands', () => {
  initCommonDataConfigWithChannel(3, 'qrcode');
  store.forgetSession();
  checkUserAuth(undefined, true);
  jest.advanceTimersByTime(300);
  expect(dialog).not.toHaveBeenCalled();
});
