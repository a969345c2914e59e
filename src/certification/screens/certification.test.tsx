import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { userAuthParamOf } from '@/domain/session/userAuth';
import { writeParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, type } from '../../../tests/support/steps';

const CHAOYANG = {
  province: '北京',
  provinceId: 110000,
  city: '北京市',
  cityId: 110100,
  region: '朝阳区',
  regionId: 110105,
};
const complete = {
  model: 'create',
  license: '92110105MA01A2B3X4',
  licenseNameShow: '小满便利店',
  contact: '赵小满',
  shopName: '小满便利店',
  address: '幸福路 1 号',
  locations: CHAOYANG,
  imagess: ['https://pictures.xiaohe.example/licence.jpg'],
} as const;

const openForm = async (param: object) => {
  await openScreen('UserAuth', { param: writeParam(param) as never });
  await screen.findByText('提交认证');
  fireEvent.press(screen.getByRole('checkbox'));
};

test('a shop chooses one of its area’s malls, and is sent in once', async () => {
  const { state, log } = await startPlatform('new shop');
  await openForm(complete);
  const row = await screen.findByRole('button', { name: '区域商城 请选择区域商城' });
  press('提交认证');
  await screen.findByText('请选择区域商城', { exact: true });
  fireEvent.press(row);
  fireEvent.press(await screen.findByText('京禾商贸朝阳运营中心'));
  await screen.findByRole('button', { name: '区域商城 京禾商贸朝阳运营中心' });
  press('提交认证');
  press('提交认证');
  await arriveAt('UserAuthSuccess');
  const sent = log.filter(({ path }) => path.endsWith('createAuthAndRelation'));
  expect(sent).toHaveLength(1);
  expect(state.certifications.at(-1)).toMatchObject({
    buyerId: 20007,
    sellerId: 1004,
    authenticationStatus: '0',
    tel: '13800000007',
  });
  // The relation to the operator is his first: nothing stands twice.
  const relations = state.relations.filter(({ userId }) => userId === 20007);
  expect(relations.map(({ sellerId }) => sellerId)).toEqual([1, 1004]);
  expect(await appStorage.get('little_b_committed')).toBe('n');
});

test('an area without a mall says so', async () => {
  const { log } = await startPlatform('new shop');
  await openForm({ ...complete, locations: { ...CHAOYANG, region: '海淀区', regionId: 110108 } });
  await screen.findByRole('button', { name: '区域商城 该区域暂无商城' });
  press('提交认证');
  await screen.findByText(/正在招商中/);
  expect(log.some(({ path }) => path.endsWith('createAuthAndRelation'))).toBe(false);
  press('我知道了');
});

test('a refused shop is sent in again with both its pictures', async () => {
  const { state } = await startPlatform('certified shop');
  const record = state.certifications.find(
    ({ buyerId, sellerId }) => buyerId === 20001 && sellerId === 1001,
  );
  if (!record) throw new Error('no certification');
  const { doorHeadPicture } = record;
  record.authenticationStatus = '2';
  await openForm(userAuthParamOf(record, 'edit'));
  type('请输入店铺名称', '惠民超市');
  press('提交认证');
  await waitFor(() => expect(record.authenticationStatus).toBe('0'));
  expect(record).toMatchObject({ shopName: '惠民超市', doorHeadPicture });
  expect(record.images[0]).toContain('licence');
  await waitFor(() => expect(currentRoute()?.name).not.toBe('UserAuth'));
});
