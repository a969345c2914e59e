/*
 * Drives the certification screens against a simulated platform, in three groups: a shop's own
 * papers, errands that concern an existing certification, and a supplier's papers. A test starts
 * the platform in a named situation, adjusts its state or the app's storage, and opens a screen,
 * in that order, so that the screen starts from the prepared data. Results are checked on the
 * screen, in the platform's records, in its request log and in storage. Records taken from the
 * state are live objects: changing one in mid-test stands for a decision made on the platform
 * meanwhile.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf } from '@/domain/session/relations';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { writeParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  delayCall,
  fillInLogin,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { updateByCondition } from '../api';

describe('the certification of a shop', () => {
  // The mall tests depend on the region id: 110105 has malls to choose from, while a later test
  // swaps in 110108, which has none.
  const CHAOYANG = {
    province: '北京',
    provinceId: 110000,
    city: '北京市',
    cityId: 110100,
    region: '朝阳区',
    regionId: 110105,
    street: '建外街道',
    streetId: 110105001,
  };
  // Everything the form needs except the mall and the tick in the checkbox. The param names differ
  // from those of the record: locations, imagess and licenseNameShow arrive there as location,
  // images and licenseName.
  const complete = {
    model: 'create',
    license: '92110105MA01A2B3X4',
    licenseNameShow: '小满便利店',
    contact: '赵小满',
    shopName: '小满便利店',
    address: '幸福路 1 号',
    locations: CHAOYANG,
    imagess: ['https://pictures.xiaohe.example/licence.jpg'],
    doorHeadPicture: 'https://pictures.xiaohe.example/door.jpg',
  } as const;

  // Ticks the checkbox as well, so that a later submission is judged by the papers and the mall.
  // getByRole throws unless exactly one checkbox is on the page.
  const openForm = async (param: object) => {
    await openScreen('UserAuth', { param: writeParam(param) as never });
    await screen.findByText('提交认证');
    fireEvent.press(screen.getByRole('checkbox'));
  };

  test('a shop chooses one of its area’s malls, and is sent in once', async () => {
    const { state, log } = await startPlatform('new shop');
    await openForm(complete);
    // The button's accessible name joins the label and the present choice, so looking it up by
    // name also checks which mall is chosen.
    const row = await screen.findByRole('button', { name: '区域商城 请选择区域商城' });
    press('提交认证');
    await screen.findByText('请选择区域商城', { exact: true });
    fireEvent.press(row);
    fireEvent.press(await screen.findByText('京禾商贸朝阳运营中心'));
    await screen.findByRole('button', { name: '区域商城 京禾商贸朝阳运营中心' });
    press('提交认证');
    // A second press straight after the first: the log below must still hold a single
    // createAuthAndRelation request.
    press('提交认证');
    await arriveAt('UserAuthSuccess');
    const sent = log.filter(({ path }) => path.endsWith('createAuthAndRelation'));
    expect(sent).toHaveLength(1);
    // The phone number is not among the params. It is the one with which user 20007 logs in, so
    // the form has to supply it from the account.
    expect(state.certifications.at(-1)).toMatchObject({
      buyerId: 20007,
      sellerId: 1004,
      authenticationStatus: '0',
      tel: '13800000007',
      ...{ license: complete.license, licenseName: '小满便利店', contact: '赵小满' },
      ...{ shopName: '小满便利店', address: '幸福路 1 号', location: CHAOYANG },
      images: complete.imagess,
      doorHeadPicture: complete.doorHeadPicture,
    });
    // The shop has only one relation to the operator.
    const relations = state.relations.filter(({ userId }) => userId === 20007);
    // The order counts too: seller 1 first, then the chosen 1004. A second relation to 1004 would
    // make the list longer and fail the check.
    expect(relations.map(({ sellerId }) => sellerId)).toEqual([1, 1004]);
    // 'n' marks a shop that still has to be entered anew. The MyShop tests below start from this
    // value and wait for it to become 'y'.
    expect(await appStorage.get('little_b_committed')).toBe('n');
  });

  test('the mall that was chosen is still chosen after a login anew', async () => {
    const platform = await startPlatform('new shop');
    await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20007,"sellerId":1}');
    await openForm(complete);
    fireEvent.press(await screen.findByRole('button', { name: /^区域商城/ }));
    fireEvent.press(await screen.findByText('京禾商贸朝阳运营中心'));
    // Ends the login on the platform while the form stays open, so the app finds out only when it
    // submits. After the login the user must land on the same form with the mall unchanged.
    platform.state.sessions.clear();
    platform.state.visitor = undefined;
    press('提交认证');
    await arriveAt('Login');
    await fillInLogin(platform, '13800000007');
    await arriveAt('UserAuth');
    await screen.findByRole('button', { name: '区域商城 京禾商贸朝阳运营中心' });
  });

  test('papers that came late are not taken for those of the mall that was chosen since', async () => {
    const platform = await startPlatform('new shop');
    await openForm(complete);
    fireEvent.press(await screen.findByRole('button', { name: /^区域商城/ }));
    fireEvent.press(await screen.findByText('京禾商贸朝阳运营中心'));
    const mall = await screen.findByRole('button', { name: '区域商城 京禾商贸朝阳运营中心' });
    // Holds the request back: the form reports a network failure first, and calling arrive()
    // afterwards lets the papers reach the platform. The app thus believes a submission failed
    // that did in fact get through.
    const arrive = delayCall(platform, 'createAuthAndRelation');
    press('提交认证');
    await screen.findByText(/网络异常/);
    await arrive();
    fireEvent.press(mall);
    fireEvent.press(await screen.findByText('禾丰供应链朝阳运营中心'));
    await screen.findByRole('button', { name: '区域商城 禾丰供应链朝阳运营中心' });
    // The first papers named another mall, so finding them on the platform must not count as
    // success for this one. The user is told of the earlier papers and stays on the form.
    press('提交认证');
    await screen.findByText(/上次提交的内容平台已收到/);
    expect(currentRoute()?.name).toBe('UserAuth');
  });

  test('what is missing is told in the order of the papers', async () => {
    await startPlatform('new shop');
    // With nothing but the model given, all papers are missing at once; the message must name the
    // licence picture, the first in order.
    await openForm({ model: 'create' });
    press('提交认证');
    await screen.findByText('请上传营业执照图片');
  });

  test('a salesman sees which of several malls he has chosen, and can choose again', async () => {
    await startPlatform('salesman');
    await openForm(complete);
    fireEvent.press(await screen.findByRole('button', { name: '区域商城 请选择区域商城' }));
    fireEvent.press(await screen.findByText('京禾商贸朝阳运营中心'));
    // The button is looked up by the name of the first mall, which proves that the choice is
    // shown, and pressing it must open the list again.
    fireEvent.press(await screen.findByRole('button', { name: '区域商城 京禾商贸朝阳运营中心' }));
    fireEvent.press(await screen.findByText('禾丰供应链朝阳运营中心'));
    await screen.findByRole('button', { name: '区域商城 禾丰供应链朝阳运营中心' });
  });

  test('an area without a mall says so', async () => {
    const { log } = await startPlatform('new shop');
    await openForm({ ...complete, locations: { ...CHAOYANG, region: '海淀区', regionId: 110108 } });
    await screen.findByRole('button', { name: '区域商城 该区域暂无商城' });
    press('提交认证');
    await screen.findByText(/正在招商中/);
    // The message alone would not prove that the papers were held back, so the log is checked as
    // well.
    expect(log.some(({ path }) => path.endsWith('createAuthAndRelation'))).toBe(false);
    press('我知道了');
  });

  /** Has the only shop of a user refused, in which he also works. */
  async function refuseShop() {
    const { state } = await startPlatform('certified shop');
    const isOwn = ({ sellerId }: { sellerId: number }) => sellerId === 1001;
    const record = state.certifications.find((each) => each.buyerId === 20001 && isOwn(each));
    const relation = state.relations.find((each) => each.userId === 20001 && isOwn(each));
    if (!record || !relation) throw new Error('no certification');
    // The record and the relation each carry a status, and both are set so that the papers and the
    // user's tie to the operator agree. The stored operator info is built from that relation,
    // which makes the refused shop the current one.
    record.authenticationStatus = '2';
    relation.authenticationStatus = '2';
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(operatorInfoOf(20001, relation)));
    return record;
  }

  test('the current shop can be corrected, also after a reload of the page', async () => {
    const record = await refuseShop();
    const { id, license } = record;
    await openScreen('MyShop');
    fireEvent.press(await screen.findByText('重新提交'));
    await arriveAt('UserAuth');
    // Unmounting and opening again with just the id and the model imitates a page reload: what
    // MyShop handed over is gone, so the form must read the papers itself to show the licence
    // number.
    cleanup();
    const param = { id: Number(id), model: 'edit' } as const;
    await openScreen('UserAuth', { param });
    expect(await screen.findByDisplayValue(license)).toBeTruthy();
    // Approved meanwhile: the papers can only be read, as sending them would put them under review again.
    cleanup();
    record.authenticationStatus = '1';
    await openScreen('UserAuth', { param });
    await screen.findByText('认证详情');
  });

  test('papers that were approved meanwhile don’t fall back under review', async () => {
    const record = await refuseShop();
    await openScreen('MyShop');
    const correct = await screen.findByText('重新提交');
    // The approval falls between the list being drawn and the tap, so the button on screen is
    // already out of date. The tap must lead to the details for reading instead of the form.
    record.authenticationStatus = '1';
    fireEvent.press(correct);
    await screen.findByText('认证详情');
    cleanup();

    // A form that was open before the approval doesn't put the papers under review, either.
    record.authenticationStatus = '2';
    await openForm({ id: record.id, model: 'edit' });
    // Here the form itself is out of date: it was opened while the status was 2. Submitting must
    // leave the 1 alone, although a normal submission sets 0.
    record.authenticationStatus = '1';
    press('提交认证');
    await arriveAt('MainForBusiness');
    expect(record.authenticationStatus).toBe('1');
  });

  test('a refused shop that has moved gets an operator of its new area', async () => {
    const record = await refuseShop();
    const XIHU = { provinceId: 330000, cityId: 330100, region: '西湖区', regionId: 330106 };
    // Only the fields named in XIHU are replaced; the others keep their old values. The platform
    // now places the shop in region 330106, while its seller is still the one from Chaoyang.
    record.location = { ...record.location, ...XIHU };
    await openForm({ id: record.id, model: 'edit' });
    // Nothing is awaited here: the former mall must already be shown when the form opens. The
    // first submission is turned down because of it, and the form then puts the Hangzhou mall in
    // its place.
    screen.getByRole('button', { name: '区域商城 禾丰供应链朝阳运营中心' });
    press('提交认证');
    await screen.findByText(/原商城不服务该地区/);
    await screen.findByRole('button', { name: '区域商城 禾丰供应链杭州运营中心' });
    press('提交认证');
    // The salesman doesn't belong to the new operator, so his number is dropped.
    await screen.findByText(/此业务员电话不属于该区域商城/);
    // Confirming goes on with the submission, without a third press of the submit button. The
    // record ends with seller 1002 and an empty salesman's number.
    press('确定');
    await waitFor(() => expect(record.authenticationStatus).toBe('0'));
    expect(record).toMatchObject({ sellerId: 1002, salesManTel: '' });
  });

  test('after a certification the shop is entered anew in which its owner works', async () => {
    const { state } = await startPlatform('certified shop');
    // Makes user 20002 the one who is logged in, in place of the user with whom this situation
    // starts.
    state.visitor = 20002;
    await appStorage.set('little_b_committed', 'n');
    // There is no sellerId here on purpose: the 1002 expected at the end can then come only from
    // entering the shop of relation 30009.
    const current = { userId: 20002, userRegionRelationId: 30009 };
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(current));
    await openScreen('MyShop');
    await waitFor(async () => expect(await appStorage.get('little_b_committed')).toBe('y'));
    const entered = JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) ?? '{}');
    expect(entered).toMatchObject({ ...current, sellerId: 1002 });
  });

  test('whose only shop has two operators stays with the one for which he works', async () => {
    const { state } = await startPlatform('certified shop');
    state.visitor = 20008;
    await appStorage.set('little_b_committed', 'n');
    // The first relation is skipped, the second becomes the current one and the third is taken off
    // the platform. Storing the second, not the first, shows that the app doesn't simply take the
    // head of the list.
    const [, second, other] = state.relations.filter(({ userId }) => userId === 20008);
    state.relations.splice(state.relations.indexOf(other as never), 1);
    const current = JSON.stringify(operatorInfoOf(20008, second as never));
    await appStorage.set(STORAGE_OPERATOR_INFO, current);
    await openScreen('MyShop');
    await waitFor(async () => expect(await appStorage.get('little_b_committed')).toBe('y'));
    // Compared as text, so the stored info must come out exactly as it went in, down to the order
    // of its keys.
    expect(await appStorage.get(STORAGE_OPERATOR_INFO)).toBe(current);
  });

  test('of several shops the one that is tapped is entered', async () => {
    const { state } = await startPlatform('certified shop');
    state.visitor = 20002;
    // With 'y' there is no entering anew when the page opens, so the stored info can be put down
    // to the tap alone.
    await appStorage.set('little_b_committed', 'y');
    await openScreen('MyShop');
    const shop = { name: '建国烟酒行（文三路店） 禾丰供应链杭州运营中心' };
    fireEvent.press(await screen.findByRole('button', shop));
    await arriveAt('MainForBusiness');
    const entered = JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) ?? '{}');
    expect(entered).toMatchObject({ userId: 20002, sellerId: 1002, userRegionRelationId: 30009 });
  });

  // Two requests race here: MyShop enters the former shop (relation 30007) anew while the user
  // taps another (30009). Whether the first answer arrives late or fails, the tapped shop must
  // win.
  test.each(['comes late', 'is lost'])(
    'so it is while the former one is entered anew, whose answer %s',
    async (fate) => {
      const platform = await startPlatform('certified shop');
      const { handle, state } = platform;
      state.visitor = 20002;
      const former = { userId: 20002, sellerId: 1001, userRegionRelationId: 30007 };
      await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(former));
      await appStorage.set('little_b_committed', 'n');
      // A placeholder until the promise below hands over its resolver. A promise runs its executor
      // at once, so letGo is the real one before anything calls it.
      let letGo = () => {};
      const free = new Promise<void>((done) => {
        letGo = done;
      });
      const isHeld = new Promise<void>((tell) => {
        platform.handle = async (request) => {
          // The platform handles the request first, so the switch to the former shop has already
          // happened there; only the answer is held back. Other requests are answered without
          // delay.
          const answer = await handle(request);
          if (!request.url.includes('changeUserRegion')) return answer;
          // Restored before the wait, so that the changeUserRegion request caused by the tap goes
          // straight through instead of being held too.
          platform.handle = handle;
          tell();
          await free;
          // A TypeError is what fetch throws when the network fails, so the app sees a lost
          // connection and not an error answer from the platform.
          if (fate === 'is lost') throw new TypeError('Network request failed');
          return answer;
        };
      });
      await openScreen('MyShop');
      const shop = { name: '建国烟酒行（文三路店） 禾丰供应链杭州运营中心' };
      const card = await screen.findByRole('button', shop);
      // The tap must wait until the first request is held, or the two might not overlap at all.
      await act(() => isHeld);
      fireEvent.press(card);
      await arriveAt('MainForBusiness');
      await act(async () => letGo());
      // Gives the released answer 300 ms to do its work. Without the pause the checks could pass
      // before a late overwrite with 30007 takes place.
      await act(() => new Promise((done) => setTimeout(done, 300)));
      // Storage and the platform's account are compared separately, since the late request could
      // put back the former shop in either of them.
      expect((await readOperatorInfo()).userRegionRelationId).toBe(30009);
      expect(state.accounts.find(({ id }) => id === 20002)?.relationId).toBe(30009);
    },
  );

  test('the list of shops tells of papers that arrive after their form was left', async () => {
    const record = await refuseShop();
    await openScreen('MyShop');
    await screen.findByText('重新提交');
    // Calls the API directly, as no form is open any more. The reload of authUser after it is what
    // makes the open list show the new status.
    await updateByCondition({ ...record, authenticationStatus: '0' });
    await act(() => store.reload('authUser'));
    await screen.findByText('认证中');
  });

  // Without a visitor both screens must end at Login, whether they were to show a form or a list.
  test.each(['UserAuth', 'MyShop'] as const)('a guest at %s logs in first', async (name) => {
    await startPlatform('guest');
    await openScreen(name);
    await arriveAt('Login');
  });

  test('a refused shop is sent in again with all that was typed, and both its pictures', async () => {
    const record = await refuseShop();
    const { doorHeadPicture } = record;
    await openForm({ id: record.id, model: 'edit' });
    // Each key is a field of the record, each value a placeholder and the text to type there. The
    // same table fills in the form and, further down, builds the expected record.
    const typed = {
      license: ['请输入社会信用代码', '92110105MA01X9Y8Z7'],
      licenseName: ['请输入营业执照名称', '惠民超市有限公司'],
      contact: ['请填写法人代表姓名', '林小清'],
      shopName: ['请输入店铺名称', '惠民超市'],
      address: ['请输入店铺地址', '幸福路 20 号'],
      tel: ['请输入您的联系电话', '13911112222'],
    } as const;
    for (const [placeholder, text] of Object.values(typed)) type(placeholder, text);
    // Numbers pasted from an address book have spaces and a country code.
    type('请输入您的联系电话', '+86 139 1111 2222');
    // The spaces must be gone on arrival: this is expected as 13800000006, and '+86 139 1111 2222'
    // as 13911112222, the number in the table.
    type('请输入业务员电话', '138 0000 0006');
    // The answer is lost, but the papers have arrived: they aren't sent twice.
    loseAnswer('updateByCondition');
    press('提交认证');
    // The status turns from 2 to 0 when the papers arrive, even though the app got no answer to
    // its request.
    await waitFor(() => expect(record.authenticationStatus).toBe('0'));
    expect(record).toMatchObject({
      ...Object.fromEntries(Object.entries(typed).map(([name, [, text]]) => [name, text])),
      salesManTel: '13800000006',
    });
    // The pictures were not touched in the form, so the former ones must still be part of what was
    // sent.
    expect(record.doorHeadPicture).toContain(doorHeadPicture);
    expect(record.images[0]).toContain('licence');
    await waitFor(() => expect(currentRoute()?.name).not.toBe('UserAuth'));
  });
});

// Covers screens that get the id of an existing certification as a param, and the customer's own
// certification page. Phone numbers are typed with spaces in places, to check that they are
// cleaned before use.
describe('by its address', () => {
  const BEIJING = { province: '北京', provinceId: 110000, city: '北京市', cityId: 110100 };

  /** Opens a page for the user's shop, and reads the shop's relations on the platform. */
  async function open(name: 'SelectRegion' | 'ContectUser', more = {}) {
    const platform = await startPlatform('certified shop');
    const shop = platform.state.certifications.find(({ buyerId }) => buyerId === 20001);
    const authId = Number(shop?.id);
    await openScreen(name, { param: writeParam({ authId, ...more }) as never });
    await screen.findByText('提  交');
    const relations = () =>
      platform.state.relations.filter((relation) => relation.authId === authId);
    return { platform, relations };
  }

  test('a shop is tied to one more operator of its city', async () => {
    const { relations } = await open('SelectRegion', { locations: BEIJING });
    const before = relations().length;
    type('推荐人', '12800000000');
    press('提  交');
    await screen.findByText('邀请人电话号码不正确');
    // A well-formed number gets past the check that stopped the one before, so the missing
    // operating centre is reported next.
    type('推荐人', '139 1111 2222');
    press('提  交');
    await screen.findByText('请选择运营中心');
    press('请选择运营商');
    fireEvent.press(await screen.findByText('确定'));
    await seeVanish('请选择运营商');
    press('提  交');
    press('提  交');
    await arriveAt('MainForBusiness');
    expect(relations()).toHaveLength(before + 1);
    // The new relation is the last in the list and holds the salesman's number without the spaces
    // that were typed.
    expect(relations().at(-1)?.salesmanTel).toBe('13911112222');
  });

  test('a certification goes to the person in sight alone', async () => {
    const { platform } = await open('ContectUser');
    type('请输入手机号', '138 0000 0007');
    press('查询');
    await screen.findByText('13800000007');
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
    // Exactly one: the number that was found first and then replaced must not have led to a
    // certification of its own.
    expect(copies).toHaveLength(1);
  });

  test('a refused customer corrects the certification; a failed reading can be repeated', async () => {
    const platform = await startPlatform('certified shop');
    const shops = platform.state.certifications.filter(({ buyerId }) => buyerId === 20001);
    for (const shop of shops)
      Object.assign(shop, { authenticationStatus: '2', authenticationDesc: '照片不清晰' });
    // Makes the reading fail with status 500, so the page offers a retry. The switch is cleared
    // before the retry is pressed, and the refusal with its reason must then appear.
    platform.switches.failing['/api/user/web/userAuthentication/query'] = 500;
    await openScreen('UserAuthenticate');
    await screen.findByText('重新加载');
    platform.switches.failing = {};
    press('重新加载');
    await screen.findByText('审核失败原因:照片不清晰');
    // A single character is turned down as a contact, which shows that the form checks the name
    // before it sends anything.
    type('请输入联系人', '王');
    press('提交审核');
    await screen.findByText('请输入正确的联系人');
    type('请输入联系人', '王小满');
    press('提交审核');
    await arriveAt('MainForBusiness');
    expect(shops.filter(({ contact }) => contact === '王小满')).toEqual([
      expect.objectContaining({ authenticationStatus: '0', authenticationDesc: '' }),
    ]);
  });
});

describe('a supplier’s papers', () => {
  const IDENTIFY = '/api/item/shop/image/identify';
  const SEND = '/api/item/shop/updateVendorByChannel';

  // Compares the whole path, so the requests that upload or identify a picture are not counted as
  // submissions.
  const sent = ({ log }: Platform) => log.filter(({ path }) => path === SEND);

  async function open() {
    const platform = await startPlatform('supplier');
    await openScreen('AuthenticationInformation');
    await screen.findByText('批发商');
    return platform;
  }

  async function addPicture(of: string) {
    standIns.next('picture', 'camera');
    await act(async () => pressButton(`上传${of}`));
  }

  // Changing the business model asks for confirmation; waiting until the dialog is gone keeps the
  // next press from meeting it.
  async function choose(title: string) {
    press(title);
    press('确定');
    await seeVanish('温馨提示');
  }

  test('a brand fills in what its licence does not say, and is remembered as one', async () => {
    const platform = await open();
    // The company name has no field until a licence has been read, so the name expected next comes
    // from the picture.
    expect(screen.queryByText('公司名称', { exact: false })).toBeNull();
    await addPicture('营业执照');
    await screen.findByDisplayValue('杭州绿源食品有限公司');
    type('请输入公司名称', '绿源食品');
    pressButton('提交');
    await screen.findByText('请勾选同意协议');

    fireEvent.press(screen.getByRole('checkbox', { name: '我已阅读并同意' }));
    pressButton('提交');
    await screen.findByText('请上传品牌注册证');
    // Two submissions were stopped, first by the missing consent and then by the missing brand
    // certificate. Neither may have reached the platform.
    expect(sent(platform)).toEqual([]);

    await addPicture('品牌注册证');
    await screen.findByLabelText('查看品牌注册证');
    pressButton('提交');
    await arriveAt('MainForBusiness');
    // The typed name replaces the one read from the licence and goes into three fields. The tax
    // number was never typed, so it must come from the licence.
    expect([...platform.state.vendors.values()]).toEqual([
      expect.objectContaining({
        businessMode: 1,
        companyName: '绿源食品',
        name: '绿源食品',
        shopNames: '绿源食品',
        tin: '91330106MA2GK7T41X',
        attachmentUrl: '',
        brandCertificateUrl: expect.stringMatching(/uploads\/[\w-]{36}\.jpg$/),
      }),
    ]);
    // Storage holds text, so the number 1 in the vendor record is '1' here.
    expect(await appStorage.get('businessMode')).toBe('1');
  });

  test('a licence that is refused is not kept, and the next one may pass', async () => {
    const platform = await open();
    platform.switches.failing[IDENTIFY] = 500;
    await addPicture('营业执照');
    await screen.findByText('请上传正确的证照');
    // The label starts with 上传 while a picture is wanted and with 查看 once there is one, so this
    // button shows that the refused picture was dropped.
    expect(screen.getByRole('button', { name: '上传营业执照' })).toBeTruthy();
    platform.switches.failing = {};
    await addPicture('营业执照');
    await screen.findByLabelText('查看营业执照');
    expect(screen.queryByText('请上传正确的证照')).toBeNull();

    // After a confirmation, another business model empties the form.
    press('批发商');
    // Cancelling must keep the model and the licence; the same choice is then confirmed, and the
    // form is emptied.
    press('取消');
    expect(screen.getByLabelText('查看营业执照')).toBeTruthy();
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
    // The first submission fails on the platform. The log shows that it was sent, and the end of
    // loading shows that the failure has been dealt with, before the form is looked at.
    platform.switches.failing[SEND] = 500;
    pressButton('提交');
    await waitFor(() => expect(sent(platform)).toHaveLength(1));
    await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
    // The pictures survive the failure, so the second submission needs no new uploads.
    expect(screen.getByLabelText('查看国徽面')).toBeTruthy();
    platform.switches.failing = {};
    pressButton('提交');
    await arriveAt('MainForBusiness');
    const picture = expect.stringMatching(/uploads/);
    const [vendor] = [...platform.state.vendors.values()];
    expect(vendor).toMatchObject({
      ...{ businessMode: 6, identificationFrontUrl: picture, identificationBackUrl: picture },
    });
    // Both sides match the same loose pattern above, so this check is needed to show that one
    // picture was not sent twice.
    expect(vendor?.identificationBackUrl).not.toBe(vendor?.identificationFrontUrl);
    expect(await appStorage.get('businessMode')).toBe('6');
  });
});
