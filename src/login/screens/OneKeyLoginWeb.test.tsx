import { fireEvent, screen } from '@testing-library/react-native';
import { webOneKeySdk } from '@/device/oneKeyWeb';
import { standIns } from '@/device/standIns';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, type, whoIsIn } from '../../../tests/support/steps';

jest.mock('@/device/oneKeyWeb', () => {
  const { webOneKeySdk } = jest.requireActual('@/device/oneKeyWeb');
  return { webOneKeySdk: jest.fn(webOneKeySdk) };
});
const sdkOf = jest.mocked(webOneKeySdk);
/**
 * Kept before a test replaces it, so inBrowser can bring the real lookup back after
 * mockReturnValue.
 */
const real = sdkOf.getMockImplementation();
const inBrowser = () => sdkOf.mockImplementation(() => real?.('web'));

async function submit(mobile: string) {
  await screen.findByPlaceholderText('请输入本机手机号码');
  type('请输入本机手机号码', mobile);
  press('认证');
}

test('a user with several operators chooses one, and is told of the app on the home', async () => {
  inBrowser();
  const platform = await startPlatform();
  standIns.next('oneKeyLogin', '13800000002');
  await openScreen('OneKeyLoginWeb');
  // The spaces are deliberate: the login must still match the carrier's 13800000002.
  await submit('138 0000 0002');
  fireEvent.press(await screen.findByText('建国超市（望京店）'));
  await arriveAt('MainForBusiness');
  fireEvent.press(await screen.findByText('返回'));
  expect(currentRoute()?.name).toBe('MainForBusiness');
  expect(whoIsIn(platform)).toEqual([20002]);
});

// Each `upset` runs after inBrowser, or its mocked SDK would be overwritten.
test.each([
  ['without the SDK', () => sdkOf.mockReturnValue(undefined), /^不符合认证要求/],
  ['over Wi-Fi', () => standIns.next('oneKeyAvailable', 'no'), /^不符合认证要求/],
  ['without a token', () => standIns.next('oneKeyLogin', 'fail'), /^认证失败/],
  ['with another number', () => standIns.next('oneKeyLogin', '13800000002'), /不一致/],
])('%s nobody gets in, and the form can be used again', async (_, upset, message) => {
  inBrowser();
  const platform = await startPlatform();
  upset();
  await openScreen('OneKeyLoginWeb', { sid: '7' });
  await submit('13800000001');
  await screen.findByText(message);
  // Not each failure opens a dialog, so the button may be missing.
  const ok = screen.queryByText('确定');
  if (ok) fireEvent.press(ok);
  expect(screen.queryByLabelText('加载中')).toBeNull();
  expect(whoIsIn(platform)).toEqual([]);
  press('其他方式登录');
  await arriveAt('Login');
  // `from` is undefined here, which toEqual ignores.
  expect(currentRoute()?.params).toEqual({ fromOneKeyLogin: true, sid: '7', sid2: '' });
});
