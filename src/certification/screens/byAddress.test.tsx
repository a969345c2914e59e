/*
 * Plays three errands on a simulated platform: tying a shop to a further operator, handing a
 * certification to another person, and correcting a refused one. Each test starts its own
 * platform, works the screen as a user would, and then compares the platform's records. Something
 * goes wrong first in each, so the same screen must recover before the valid submission passes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { writeParam } from '@/kernel/param';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, seeVanish, type } from '../../../tests/support/steps';

const BEIJING = { province: '北京', provinceId: 110000, city: '北京市', cityId: 110100 };

/** The shop of the user who is in, and what the platform knows of it. */
async function open(name: 'SelectRegion' | 'ContectUser', more = {}) {
  const platform = await startPlatform('certified shop');
  const shop = platform.state.certifications.find(({ buyerId }) => buyerId === 20001);
  const authId = Number(shop?.id);
  await openScreen(name, { param: writeParam({ authId, ...more }) as never });
  await screen.findByText('提  交');
  // A function instead of a list: each call filters the platform's present relations, so a test
  // can count before and after.
  const relations = () => platform.state.relations.filter((relation) => relation.authId === authId);
  return { platform, relations };
}

test('a shop is tied to one more operator of its city', async () => {
  const { relations } = await open('SelectRegion', { locations: BEIJING });
  const before = relations().length;
  type('推荐人', '12800000000');
  press('提  交');
  await screen.findByText('邀请人电话号码不正确');
  type('推荐人', '');
  press('提  交');
  await screen.findByText('请选择运营中心');
  press('请选择运营商');
  fireEvent.press(await screen.findByText('确定'));
  await seeVanish('请选择运营商');
  press('提  交');
  // The second press follows without waiting for the first to be answered, yet the count below may
  // grow by one only.
  press('提  交');
  await arriveAt('MainForBusiness');
  expect(relations()).toHaveLength(before + 1);
});

test('a certification goes to the person in sight alone', async () => {
  const { platform } = await open('ContectUser');
  type('请输入手机号', '13800000007');
  press('查询');
  await screen.findByText('13800000007');
  // Another number in the field must put the person found before out of play: submitting now asks
  // for a new query instead of using the earlier result.
  type('请输入手机号', '13811111111');
  press('提  交');
  await screen.findByText('请查询关联用户');
  press('查询');
  await screen.findByText('该用户不存在');
  type('请输入手机号', '13800000007');
  press('查询');
  await screen.findByText('13800000007');
  press('提  交');
  await arriveAt('MainForBusiness');
  const copies = platform.state.certifications.filter(({ buyerId }) => buyerId === 20007);
  expect(copies).toHaveLength(1);
});

test('a refused customer corrects the certification; a failed reading can be repeated', async () => {
  const platform = await startPlatform('certified shop');
  const shops = platform.state.certifications.filter(({ buyerId }) => buyerId === 20001);
  // These are the platform's own record objects, so the change alters what it answers, and the
  // last check reads the same objects after the correction.
  for (const shop of shops)
    Object.assign(shop, { authenticationStatus: '2', authenticationDesc: '照片不清晰' });
  platform.switches.failing['/api/user/web/userAuthentication/query'] = 500;
  await openScreen('UserAuthenticate');
  await screen.findByText('重新加载');
  platform.switches.failing = {};
  press('重新加载');
  await screen.findByText('审核失败原因:照片不清晰');
  type('联系人', '王');
  press('提交审核');
  await screen.findByText('请输入正确的联系人');
  type('联系人', '王小满');
  press('提交审核');
  await arriveAt('MainForBusiness');
  expect(shops.filter(({ contact }) => contact === '王小满')).toEqual([
    expect.objectContaining({ authenticationStatus: '0', authenticationDesc: '' }),
  ]);
});
