/*
 * Takes the update dialog through offering, putting off, downloading and installing, with the
 * server, the download and the installer replaced. The variable `update` is the server's answer:
 * the mocked `useCommonData` hands it to the gate, and a test changes it and rerenders to play a
 * later check. The mocked download keeps its callbacks in `progress`, `finish` and `fail`, so a
 * test must start a download before it calls them. Timers are fake throughout, and `settle` moves
 * them on.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Linking, Text } from 'react-native';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import * as installer from '@/device/packageInstaller';
import type { AppUpdate } from '@/domain/update/appUpdate';
import { untilPutOff } from '@/domain/update/offer';
import { appStorage } from '@/kernel/storage';
import * as store from '@/kernel/store';
import { pressButton } from '../../tests/support/steps';
import { AppUpdateGate } from './AppUpdateGate';

const PUT_OFF = 'appUpdateCancelVersion';
const offer: AppUpdate = {
  isUpgradePop: true,
  version: '2.0.0',
  desc: '首页加载更快',
  pkgUrl: 'https://packages.example/app.apk',
};

let update: AppUpdate | undefined;
let progress: (state: installer.Progress) => void;
let finish: (path: string) => void;
let fail: (error: Error) => void;
const download = jest.spyOn(installer, 'downloadPackage').mockImplementation(
  (_request, onProgress) =>
    new Promise((resolve, reject) => {
      // Each download overwrites these three, so a call reaches the latest download.
      progress = onProgress;
      finish = resolve;
      fail = reject;
    }),
);
const install = jest.spyOn(installer, 'installPackage').mockResolvedValue();

beforeEach(() => {
  jest.useFakeTimers();
  // The selector is not run: whatever part of the store is asked for, the answer is `update`. It
  // is read at each call, so a new value counts from the next render.
  jest.spyOn(store, 'useCommonData').mockImplementation(() => update);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  // Clears the recorded calls but keeps the implementations. `download` and `install` are mocked
  // once for all tests, and restoring them here would leave later tests with the real functions.
  jest.clearAllMocks();
});

const gate = () => (
  <OverlayHost>
    <AppUpdateGate>
      <Text>首页</Text>
    </AppUpdateGate>
  </OverlayHost>
);

/** Shows the gate with the server's answer. */
function show(answer: AppUpdate | undefined) {
  update = answer;
  return render(gate());
}

/**
 * The asynchronous form also lets promises run between the timers, which the stored version and
 * the download need.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

// Each row holds a name, the server's answer, the version put off before and whether the dialog
// shows. A stored '1.9.0' doesn't hold back 2.0.0, and a forced offer shows even if its own
// version was put off.
test.each<[string, AppUpdate | undefined, string | undefined, boolean]>([
  ['a new version', offer, undefined, true],
  ['no answer yet', undefined, undefined, false],
  ['a failed check', {}, undefined, false],
  ['nothing to offer', { ...offer, isUpgradePop: false }, undefined, false],
  ['a version that was put off', offer, '2.0.0', false],
  ['another one than was put off', offer, '1.9.0', true],
  ['a forced one that was put off', { ...offer, forcedUpdate: true }, '2.0.0', true],
])('%s', async (_name, answer, putOff, shown) => {
  if (putOff) await appStorage.set(PUT_OFF, putOff);
  show(answer);
  await settle();
  expect(screen.queryByText('首页加载更快') !== null).toBe(shown);
  // Only an optional offer has the button for later, so the forced row expects the text without
  // the button.
  expect(screen.queryByText('下次再说') !== null).toBe(shown && !answer?.forcedUpdate);
});

test('putting an update off stores its version and closes the dialog', async () => {
  show(offer);
  await screen.findByText('首页加载更快');
  pressButton('下次再说');
  await settle();
  // The dialog closes with an animation.
  await settle();
  expect(screen.queryByText('首页加载更快')).toBeNull();
  expect(await appStorage.get(PUT_OFF)).toBe('2.0.0');
});

test('a download shows its progress, survives a failure and ends in the installer', async () => {
  const { rerender } = show({ ...offer, version: '2.0.0/../../x 1', forcedUpdate: true });
  await screen.findByText('立即更新');
  pressButton('立即更新');
  await settle();
  // The version becomes part of a file name, so its slashes and its space are dropped:
  // '2.0.0/../../x 1' becomes '2.0.0....x1' and can't lead into another folder.
  expect(download.mock.calls[0]?.[0].path).toBe(
    '/Android/data/com.xiaohe.ordering/com.xiaohe.ordering_2.0.0....x1.apk',
  );

  // 10 of 80 is 0.125, and the button itself shows it as 12.5%.
  act(() => progress({ received: 10, total: 80 }));
  pressButton('12.5%');
  // A total of -1 allows no share: 10 / -1 would read as -1000%. Neither a minus sign nor NaN may
  // appear.
  act(() => progress({ received: 10, total: -1 }));
  expect(screen.queryByText(/NaN|-/)).toBeNull();
  act(() => fail(new Error('The connection was lost')));
  await screen.findByText('立即更新');

  pressButton('立即更新');
  await settle();
  act(() => finish('/downloads/new.apk'));
  await screen.findByText('去安装');
  pressButton('去安装');
  const checked = { path: '/downloads/new.apk', packageName: 'com.xiaohe.ordering' };
  // The installer is called once when the download ends and once more by the press on the button.
  expect(install).toHaveBeenCalledTimes(2);
  expect(install).toHaveBeenLastCalledWith(
    expect.objectContaining({ ...checked, sameCertificate: true }),
  );

  // A failed check arrives after the download began. The gate ignores it by then, so the finished
  // package stays on offer.
  update = {};
  rerender(gate());
  await settle();
  expect(screen.getByText('去安装')).toBeTruthy();
});

test('a greeting waits for the open offer, not for a version that comes after it', async () => {
  const { rerender } = show(offer);
  await screen.findByText('立即更新');
  pressButton('立即更新');
  await settle();
  // The download has begun, so the dialog stays with 2.0.0 although the store now holds 3.0.0. The
  // greeting asks about 3.0.0 and must still wait for the open dialog.
  update = { ...offer, version: '3.0.0' };
  rerender(gate());
  const greet = jest.fn();
  untilPutOff(update).then(greet);
  await settle();
  expect(greet).not.toHaveBeenCalled();
  pressButton('下次再说');
  await settle();
  expect(greet).toHaveBeenCalledTimes(1);

  // The dialog is closed and checks are off, so the gate lets this version go at once: the
  // greeting comes without a press and no dialog opens.
  update = { ...offer, version: '4.0.0' };
  rerender(gate());
  untilPutOff(update).then(greet);
  await settle();
  expect(greet).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('首页加载更快')).toBeNull();
});

test('a package is asked for by https, and left to the browser after two failures', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // Only the first installation is refused. It counts as a failure just like the broken download
  // in the second round.
  install.mockRejectedValueOnce(new Error('Signed by somebody else'));
  show({ ...offer, forcedUpdate: true, pkgUrl: 'http://packages.example/app.apk' });
  // The ends are wrapped in functions because `finish` and `fail` are replaced by each download;
  // taken directly, they would belong to an earlier one.
  for (const end of [() => finish('/downloads/new.apk'), () => fail(new Error('No connection'))]) {
    await screen.findByText('立即更新');
    expect(screen.getByText(/下载过程中/)).toBeTruthy();
    pressButton('立即更新');
    await settle();
    expect(download.mock.lastCall?.[0].url).toBe('https://packages.example/app.apk');
    act(end);
    await settle();
  }
  await screen.findByText('立即更新');
  pressButton('立即更新');
  await settle();
  expect(open).toHaveBeenCalledWith('https://packages.example/app.apk');
  expect(screen.queryByText(/下载过程中/)).toBeNull();
  // The third press went to the browser, so the count stays at two.
  expect(download).toHaveBeenCalledTimes(2);
});

// `endsWithUpdate` is false for the app's own version and for an older one, so even a forced offer
// keeps its button for later.
test.each(['1.11.3', '1.11.2'])(
  'nobody is held by %s, which he has or could not install',
  async (version) => {
    show({ ...offer, forcedUpdate: true, version });
    await screen.findByText('首页加载更快');
    pressButton('下次再说');
    await settle();
    await settle();
    expect(screen.queryByText('首页加载更快')).toBeNull();
  },
);

// None of these gives an address to load from, so the offer isn't treated as forced: the press
// only reports a failure, and the dialog can be closed.
test.each([undefined, '', 'javascript:alert(1)'])(
  'nobody is held by a package at %p',
  async (pkgUrl) => {
    show({ ...offer, forcedUpdate: true, pkgUrl });
    await screen.findByText('首页加载更快');
    pressButton('立即更新');
    expect(await screen.findByText('下载失败，请重试')).toBeTruthy();
    pressButton('下次再说');
    await settle();
    await settle();
    expect(screen.queryByText('首页加载更快')).toBeNull();
    expect(download).not.toHaveBeenCalled();
  },
);
