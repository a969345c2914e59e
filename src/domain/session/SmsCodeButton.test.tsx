/*
 * Presses the SMS button under fake timers and checks its sending, waiting and failure, with a spy
 * on `toast.info` recording what it says. The buttons are rendered without `mobile`, so each keeps
 * its own wait and no test inherits a countdown from another.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { toast } from '@/components/overlay/toast';
import { SmsCodeButton } from './SmsCodeButton';

const info = jest.spyOn(toast, 'info');
beforeEach(() => {
  jest.useFakeTimers();
  info.mockClear();
});
afterEach(() => jest.useRealTimers());

const press = () => act(async () => void fireEvent.press(screen.getByRole('button')));
const pass = (seconds: number) => act(async () => void jest.advanceTimersByTime(seconds * 1000));

test('sends one code for two quick presses, and the next a minute later', async () => {
  // Will hold the resolver of the pending send, so the test decides when sending ends and can
  // press again before that.
  let answer = (_result: unknown) => {};
  const onSendSms = jest.fn(
    () =>
      new Promise<unknown>((resolve) => {
        answer = resolve;
      }),
  );
  render(<SmsCodeButton onSendSms={onSendSms} />);
  await press();
  await press();
  expect(onSendSms).toHaveBeenCalledTimes(1);
  expect(screen.getByText('发送中…')).toBeTruthy();
  await act(async () => answer(true));
  expect(info).toHaveBeenLastCalledWith('验证码发送成功', 2);
  expect(screen.getByText('60s后重新发送')).toBeTruthy();

  // After 60 seconds 60 - 60 = 0 is left, which still counts as waiting; one more second gives -1
  // and frees the button.
  await pass(60);
  expect(screen.getByText('0s后重新发送')).toBeTruthy();
  await press();
  expect(onSendSms).toHaveBeenCalledTimes(1);
  await pass(1);
  await press();
  expect(onSendSms).toHaveBeenCalledTimes(2);
});

test.each([
  ['the reason', async () => ({ error: '发送过于频繁' }), '发送过于频繁'],
  ['a failure without a reason', async () => undefined, '发送失败'],
  ['nothing where the reason was told already', async () => Promise.reject(new Error()), undefined],
])('a code that was not sent shows %s and can be asked for again', async (_, onSendSms, text) => {
  render(<SmsCodeButton onSendSms={onSendSms} />);
  await press();
  // Without a toast `lastCall` is undefined, as the rejected case expects; this relies on the spy
  // being cleared before each test.
  expect(info.mock.lastCall?.[0]).toBe(text);
  expect(screen.getByText('发送验证码')).toBeTruthy();
});
