/*
 * Runs the task pages against a simulated platform and checks both what the user sees and what the
 * platform has recorded. Each test gets a fresh platform, whose `state` can be read and changed
 * directly and whose `switches.failing` makes requests fail, hang or answer with a given text.
 * Changing the state after a page has opened plays the part of another phone or the supplier. Most
 * of the tests are about requests that are refused, lost or sent twice, where the page must
 * neither claim a success nor repeat a change.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { reopenPage } from '@/components/form/interrupted';
import * as camera from '@/device/lostPhoto';
import { imagePicker } from '@/device/pictures';
import { standIns } from '@/device/standIns';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { NavigationService } from '@/kernel/navigation';
import * as platformFlags from '@/kernel/platform';
import { hearServerTime } from '@/kernel/serverClock';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  comeBack,
  hold,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import { findAddress, stampTexts } from '../lib/checkInPhoto';
import { buttonsOf } from '../lib/taskButtons';

let platform: Platform;
beforeEach(async () => {
  // Sets the server's clock to the phone's again, as one test below moves it to another day.
  hearServerTime(new Date().toUTCString(), Date.now());
  platform = await startPlatform('certified shop');
});

/**
 * Counts the requests whose path ends in `path`, including those that failed.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path)).length;
const tab = (name: string) => screen.findByRole('tab', { name });

// The rows hold only the fields that decide the buttons. For a running task, `cardType` makes the
// difference between a check-in to do, one done and no check-in button at all. An unknown status
// such as 9 offers nothing.
test.each([
  [{ taskStatus: 0, cardType: 1 }, ['取消任务', '联系客服', '打卡记录', '去打卡']],
  [{ taskStatus: 0, cardType: 2 }, ['取消任务', '联系客服', '打卡记录', '已打卡']],
  [{ taskStatus: 0, cardType: 3 }, ['取消任务', '联系客服', '打卡记录']],
  [{ taskStatus: 4, skuList: [{}] }, ['一键加购物车', '领取任务']],
  [{ taskStatus: 4, skuList: [] }, ['领取任务']],
  [{ taskStatus: -3 }, ['联系客服', '打卡记录', '查看原因']],
  [{ taskStatus: 9 }, []],
])('a task in the state %j offers %j', (task, labels) => {
  expect(buttonsOf(task as never, ['AUDITING']).map(({ label }) => label)).toEqual(labels);
});

test('a stamp tells the day and the time without leading zeros', () => {
  // Months count from 0 in `Date`, so 4 is May.
  expect(stampTexts(new Date(2024, 4, 5, 9, 5))).toEqual({ time: '9:5', day: '2024/5/5 星期日' });
});

test('the list opens without its counts, too', async () => {
  // Without counts the page can't know of tasks under way, so it opens the tab for tasks to
  // receive, and the tab names carry no numbers.
  platform.switches.failing['/api/promotion/web/displayTask/statistics'] = 500;
  await openScreen('MyTaskList');
  expect(await screen.findAllByRole('button', { name: '领取任务' })).toBeTruthy();
  expect(await tab('可领取')).toBeTruthy();
  fireEvent.press(await tab('已驳回'));
  expect(await screen.findByRole('link', { name: '湿厕纸黄金货架陈列' })).toBeTruthy();
});

test('a task is received once, also where the answer is lost; without its goods they are bought first', async () => {
  await openScreen('MyTaskList', { status: 4 });
  // The order matters: the shop has signed for the goods of the first task, but not for those of
  // the second.
  const [signed, unsigned] = await screen.findAllByRole('button', { name: '领取任务' });
  if (!signed || !unsigned) throw new Error('no tasks');
  const before = platform.state.shopTasks.length;

  // The platform answers this one with 'purchase', which opens the dialog instead of receiving the
  // task.
  fireEvent.press(unsigned);
  const buy = await screen.findByRole('button', { name: '确认加购' });
  const { failing } = platform.switches;
  failing['cart/add'] = { text: '{"success":false,"message":"商品已下架"}' };
  fireEvent.press(buy);
  expect(await screen.findByText('商品已下架')).toBeTruthy();
  // Lets pending work finish, so that a late success toast would be caught by the next line.
  await act(async () => {});
  expect(screen.queryByText(/^加购成功/)).toBeNull();
  delete failing['cart/add'];
  // Counted after the failed try, so that only the two presses below matter. The second comes
  // while the first is still being sent, and the count may rise by one only.
  const inCart = calls('/cart/add');
  pressButton('确认加购');
  pressButton('确认加购');
  await screen.findByText('加购成功，可前往购物车查看加购的商品');
  expect(calls('/cart/add')).toBe(inCart + 1);
  const { displayTasks, cart, goods } = platform.state;
  for (const skuId of displayTasks[1]?.skuIds ?? []) {
    // The cart also holds lines of other users, so the product alone doesn't identify the line.
    const line = cart.find((each) => each.skuId === skuId && each.userId === 20001);
    expect(line?.quantity).toBe(goods.get(skuId)?.minQuantity);
  }
  // Buying the goods must not receive the task.
  expect(platform.state.shopTasks).toHaveLength(before);

  await seeVanish('确认加购');
  // The platform still carries out the request and only its answer is lost, so the page has to
  // find out by itself that the task was received.
  loseAnswer('/api/promotion/web/displayTask/receive');
  fireEvent.press(screen.getAllByRole('button', { name: '领取任务' })[0] as never);
  await screen.findByText('领取成功');
  expect(platform.state.shopTasks).toHaveLength(before + 1);
  // The number in the tab shows that the counts were loaded again along with the list.
  expect(await tab('进行中(4)')).toBeTruthy();
});

test('a task that another phone has received and cancelled since is not called received', async () => {
  await openScreen('MyTaskList', { status: 4 });
  const [receive] = await screen.findAllByRole('button', { name: '领取任务' });
  const { shopTasks, displayTasks } = platform.state;
  const [known] = shopTasks;
  const taskId = displayTasks[0]?.id;
  if (!known || !taskId || !receive) throw new Error('no task');
  // Added after the list was drawn, so the button is still there to press. The task exists for
  // this shop but has ended, so the check after the refusal must not take it for received.
  shopTasks.push({ ...known, id: 1, taskId, end: { status: 3, by: -1 } });
  fireEvent.press(receive);
  expect(await screen.findByText('您已领取过该任务')).toBeTruthy();
  expect(screen.queryByText('领取成功')).toBeNull();
});

test('a task is cancelled with its reason, also where the answer is lost', async () => {
  // This is the platform's own object, not a copy, so the cancellation shows up in it below.
  const [, running] = platform.state.shopTasks;
  if (!running) throw new Error('no task');
  await openScreen('MyTaskDetails', { id: running.id, taskId: running.taskId });
  await screen.findByText('任务详情');
  fireEvent.press(await screen.findByRole('button', { name: '取消任务' }));
  fireEvent.changeText(await screen.findByPlaceholderText('请输入'), '店里装修');
  loseAnswer('displayUserTask/cancel/batch');
  pressButton('确定');
  await screen.findByText('取消成功');
  expect(running.end).toEqual({ status: 3, by: -1, reason: '店里装修' });
  fireEvent.press(await screen.findByRole('button', { name: '查看原因' }));
  // The `by: -1` recorded above is shown as a cancellation by the shop.
  expect(await screen.findByText('门店取消')).toBeTruthy();
  expect(screen.getByText('店里装修')).toBeTruthy();
});

/** A running task that still needs today's check-in, with camera and position allowed. */
async function readyTask() {
  // With the consent stored, the page doesn't ask for it before locating the phone.
  await appStorage.set(LOCATION_CONSENT, '1');
  standIns.always('permission', 'granted');
  standIns.always('picture', 'file:///photo.png');
  // The last check-in of this task is from today, which is why other tests find it already done.
  const running = platform.state.shopTasks.find(({ id }) => id === 15402);
  if (!running) throw new Error('no task');
  // Removes today's check-in.
  running.checkIns.pop();
  return running;
}

test('no check-in is sent without its stored photo, and none twice', async () => {
  const running = await readyTask();
  const before = running.checkIns.length;
  // The photo can be taken but not stored, so the page has a `shot` without a `proof`.
  platform.switches.failing['/api/user/files/upload'] = 500;

  await openScreen('PicturePunchIn', { id: running.id });
  const button = await screen.findByRole('button', { name: '去拍照' });
  // The clock moves before the photo is taken, as the stamp is made from it.
  hearServerTime(new Date(2024, 4, 5, 9, 5).toUTCString(), Date.now());
  fireEvent.press(button);
  const again = await screen.findByRole('button', { name: '重新上传' });
  expect(screen.queryByRole('button', { name: '提交' })).toBeNull();
  // The stamp has the server's date, not that of the phone.
  expect(screen.getByText('2024/5/5 星期日')).toBeTruthy();

  platform.switches.failing = {};
  fireEvent.press(again);
  // The button reads 提交 while the upload is still running, so its name alone doesn't show that the
  // photo is stored.
  await waitFor(() => expect(screen.getByRole('button', { name: '提交' })).toBeEnabled());
  pressButton('提交');
  // Set before the confirmation, because that press sends the check-in.
  loseAnswer('displayUserCard/create');
  press('确定');
  // The page is left only after a success, so arriving here shows that the lost answer was made up
  // for.
  await arriveAt('MainForBusiness');
  expect(running.checkIns).toHaveLength(before + 1);
  // The check-in must hold the address of the stored photo, not that of the file on the phone.
  expect(running.checkIns.at(-1)?.images[0]).toMatch(/uploads/);
});

test('what the platform answers with nothing is not called done', async () => {
  const running = await readyTask();
  // The request itself succeeds but carries no result, which mustn't pass for a confirmation.
  const nothing = { text: '{"success":true}' };
  const { failing } = platform.switches;
  Object.assign(failing, { 'cancel/batch': nothing, 'displayUserCard/create': nothing });
  Object.assign(failing, { 'displayTask/receive': nothing });
  await openScreen('MyTaskDetails', { id: running.id, taskId: running.taskId });
  fireEvent.press(await screen.findByRole('button', { name: '取消任务' }));
  fireEvent.press(await screen.findByRole('button', { name: '确定' }));
  expect(await screen.findByText('取消失败，请稍后再试')).toBeTruthy();
  // The dialog can be dismissed once the failed request is over; it stays open after a failure.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  pressButton('取消');
  await seeVanish('确认取消任务？');

  await openScreen('PicturePunchIn', { id: running.id });
  fireEvent.press(await screen.findByRole('button', { name: '去拍照' }));
  await waitFor(() => expect(screen.getByRole('button', { name: '提交' })).toBeEnabled());
  pressButton('提交');
  press('确定');
  expect(await screen.findByText('打卡失败，请稍后再试')).toBeTruthy();

  await openScreen('MyTaskList', { status: 4 });
  fireEvent.press((await screen.findAllByRole('button', { name: '领取任务' }))[0] as never);
  expect(await screen.findByText('领取失败，请稍后再试')).toBeTruthy();
});

test('a check-in goes on with its photo where the camera has ended the app', async () => {
  const running = await readyTask();
  const { unmount } = await openScreen('PicturePunchIn', { id: running.id });
  // The picker never answers, as when the system ends the app behind the camera.
  const picker = jest.spyOn(imagePicker, 'showImagePicker').mockImplementation(() => {});
  fireEvent.press(await screen.findByRole('button', { name: '去拍照' }));
  await waitFor(() => expect(picker).toHaveBeenCalled());
  // Takes the page down while the photo is still awaited.
  unmount();

  const taken = { uri: 'file:///camera/1.jpeg', fileName: '1.jpeg', fileSize: 9 };
  // On the next start the device finds the photo that was never handed over.
  const find = jest.spyOn(camera, 'findLostPhoto').mockResolvedValue(taken);
  // The app starts on another page; `reopenPage` then has to lead back to the check-in and go on
  // with the found photo.
  await openScreen('MyTaskList');
  await act(reopenPage);
  await waitFor(() => expect(screen.getByRole('button', { name: '提交' })).toBeEnabled());
  expect(screen.getByText(/西湖区/)).toBeTruthy();
  picker.mockRestore();
  find.mockRestore();
});

test('only Android is asked for all permissions before the phone is located', async () => {
  standIns.always('permission', 'granted');
  // The camera's own entry goes before the general one, so everything but the camera is allowed.
  standIns.always('permission.CAMERA', 'denied');
  expect(await findAddress()).toEqual({ isOff: true });
  // With the same refusal, the position is now found, as the camera's permission doesn't count
  // here.
  const android = jest.replaceProperty(platformFlags, 'isAndroid', false);
  expect(await findAddress()).toEqual({ address: expect.stringContaining('西湖区') });
  android.restore();
});

test('whoever comes back to the app on the next day can check in again', async () => {
  const done = platform.state.shopTasks.find(({ id }) => id === 15402);
  await openScreen('MyTaskDetails', { id: 15402 });
  await screen.findByRole('button', { name: '已打卡' });
  // Taking today's check-in away has the same effect on the page as a new day.
  done?.checkIns.pop();
  await comeBack();
  expect(await screen.findByRole('button', { name: '去打卡' })).toBeEnabled();
});

test('there is one check-in a day, also by a link and on another phone', async () => {
  // The page is opened directly, without the task's buttons, so it has to notice today's check-in
  // by itself.
  await openScreen('PicturePunchIn', { id: 15402 });
  expect(await screen.findByRole('button', { name: '已打卡' })).toBeDisabled();
});

test('counts that never come don’t hold the tasks back', async () => {
  // The request neither succeeds nor fails, so only the page's own time limit can choose the first
  // tab.
  platform.switches.failing['displayTask/statistics'] = 'hang';
  await openScreen('MyTaskList');
  expect((await screen.findAllByRole('button', { name: '领取任务' })).length).toBeGreaterThan(1);
});

test('a task that has ended takes no more photos', async () => {
  // Looks for a task that was turned down, whose status name the button must then show.
  const refused = platform.state.shopTasks.find(({ end }) => end?.status === -3);
  await openScreen('PicturePunchIn', { id: Number(refused?.id) });
  expect(await screen.findByRole('button', { name: '已驳回' })).toBeDisabled();
  expect(screen.queryByRole('button', { name: '去拍照' })).toBeNull();
});

test('a task that ends while its photo is taken says so', async () => {
  const running = await readyTask();
  await openScreen('PicturePunchIn', { id: running.id });
  fireEvent.press(await screen.findByRole('button', { name: '去拍照' }));
  await waitFor(() => expect(screen.getByRole('button', { name: '提交' })).toBeEnabled());
  // The task ends after the page has loaded, so the button is still enabled and only the platform
  // can refuse.
  running.end = { status: 3, by: -2 };
  pressButton('提交');
  press('确定');
  await screen.findByText('任务当前不能打卡');
  // The new label comes from the record, which is loaded again after the refusal.
  expect(await screen.findByRole('button', { name: '已取消' })).toBeDisabled();
});

test('who leaves while he is located takes the note along, and no camera opens', async () => {
  await appStorage.set(LOCATION_CONSENT, '1');
  standIns.always('permission', 'granted');
  const camera = jest.spyOn(imagePicker, 'showImagePicker');
  // Holds back the answer to the address lookup until `letGo` is called.
  const letGo = hold(platform, 'regeo');
  await openScreen('PicturePunchIn', { id: 15401 });
  fireEvent.press(await screen.findByRole('button', { name: '去拍照' }));
  await screen.findByText('正在定位中');
  // Makes sure the lookup is under way before the page is left.
  await waitFor(() => expect(calls('regeo')).toBe(1));
  act(() => NavigationService.pop());
  await seeVanish('正在定位中');
  // The address arrives only now, with the page gone, and must not open the camera any more.
  await letGo();
  expect(camera).not.toHaveBeenCalled();
});
