/*
 * Runs the supplier's qualification form from the first picture to the home screen, against a test
 * platform that each test starts for itself. The tests act through visible labels and then read
 * what came of it: the platform's request log and vendor records, and the business mode kept in
 * the app's storage. A path put into `platform.switches.failing` answers with that status until
 * the switches are cleared, so one test can see both a refusal and the retry after it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish, type } from '../../../tests/support/steps';

const IDENTIFY = '/api/item/shop/image/identify';
const SEND = '/api/item/shop/updateVendorByChannel';

/**
 * Counts requests by path alone, whatever their answer: one that got a 500 is in the list as well.
 */
const sent = ({ log }: Platform) => log.filter(({ path }) => path === SEND);

async function open() {
  const platform = await startPlatform('supplier');
  await openScreen('AuthenticationInformation');
  await screen.findByText('批发商');
  return platform;
}

/**
 * The camera's answer is queued before the press, because the press is what asks for a picture.
 */
async function addPicture(of: string) {
  standIns.next('picture', 'camera');
  await act(async () => pressButton(`上传${of}`));
}

/**
 * A model is taken over only once its dialog is confirmed. Waiting until the dialog is gone keeps
 * the next step from meeting it.
 */
async function choose(title: string) {
  press(title);
  press('确定');
  await seeVanish('温馨提示');
}

test('a brand fills in what its licence does not say, and is remembered as one', async () => {
  const platform = await open();
  expect(screen.queryByText('公司名称', { exact: false })).toBeNull();
  await addPicture('营业执照');
  await screen.findByDisplayValue('杭州绿源食品有限公司');
  // Replaces the name read from the licence. The vendor record below must carry the typed name in
  // its three name fields, while `tin` still comes from the licence.
  type('请输入公司名称', '绿源食品');
  pressButton('提交');
  await screen.findByText('请勾选同意协议');

  fireEvent.press(screen.getByRole('checkbox', { name: '我已阅读并同意' }));
  pressButton('提交');
  await screen.findByText('请上传品牌注册证');
  expect(sent(platform)).toEqual([]);

  await addPicture('品牌注册证');
  await screen.findByLabelText('查看品牌注册证');
  pressButton('提交');
  await arriveAt('MainForBusiness');
  expect([...platform.state.vendors.values()]).toEqual([
    expect.objectContaining({
      businessMode: 1,
      companyName: '绿源食品',
      name: '绿源食品',
      shopNames: '绿源食品',
      tin: '91330106MA2GK7T41X',
      attachmentUrl: '',
      brandCertificateUrl: expect.stringMatching(/uploads\/\d+\.jpg$/),
    }),
  ]);
  expect(await appStorage.get('businessMode')).toBe('1');
});

test('a licence that is refused is not kept, and the next one may pass', async () => {
  const platform = await open();
  platform.switches.failing[IDENTIFY] = 500;
  await addPicture('营业执照');
  await screen.findByText('请上传正确的证照');
  expect(screen.getByRole('button', { name: '上传营业执照' })).toBeTruthy();
  platform.switches.failing = {};
  await addPicture('营业执照');
  await screen.findByLabelText('查看营业执照');
  expect(screen.queryByText('请上传正确的证照')).toBeNull();

  // Another model begins anew, once that is confirmed.
  press('批发商');
  press('取消');
  expect(screen.getByLabelText('查看营业执照')).toBeTruthy();
  // Picks the model that is already set, which must still empty the form.
  await choose('批发商');
  expect(screen.queryByLabelText('查看营业执照')).toBeNull();
  expect(screen.queryByPlaceholderText('请输入公司名称')).toBeNull();
});

test('a person shows both sides of the identity card', async () => {
  const platform = await open();
  await choose('个人');
  fireEvent.press(screen.getByRole('checkbox', { name: '我已阅读并同意' }));
  await addPicture('人像面');
  await screen.findByLabelText('查看人像面');
  pressButton('提交');
  await screen.findByText('身份证背面图片未上传,请上传后再提交');
  expect(sent(platform)).toEqual([]);

  await addPicture('国徽面');
  await screen.findByLabelText('查看国徽面');
  platform.switches.failing[SEND] = 500;
  pressButton('提交');
  await waitFor(() => expect(sent(platform)).toHaveLength(1));
  // The request is logged before its failure has reached the screen, so the pictures are looked
  // for only after loading ends.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(screen.getByLabelText('查看国徽面')).toBeTruthy();
  platform.switches.failing = {};
  pressButton('提交');
  await arriveAt('MainForBusiness');
  expect(await appStorage.get('businessMode')).toBe('6');
});
