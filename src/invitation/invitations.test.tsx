/*
 * Follows an invitation from the link on a poster to the account and shop that come of it, against
 * a platform that runs inside the test. Links are made by the app's own functions and resolved
 * like incoming ones, so both ends are checked against each other. The tests of the invited fill
 * in the sign-up page and then compare the route, the phone's storage and the platform's state,
 * also after lost answers and failing requests. The last two cover a shop's rewards and the
 * referral code.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Image } from 'react-native';
import { params } from '@/app/params';
import { resolveLink } from '@/app/routeLinks';
import { socialModule } from '@/device/social';
import { operatorInfoOf } from '@/domain/session/relations';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { readParams, writeParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../server/platform';
import { customersOf } from '../../server/rules/people/salesmen';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  press,
  pressButton,
  takeSmsCode,
  type,
  whoIsIn,
} from '../../tests/support/steps';
import { salesmanLink, shopLink } from './lib/links';

/**
 * Has no account until a test registers it. Its last four digits reappear in the shop name 用户2222.
 */
const NEW = '13911112222';
const SALESMAN = '13800000006';
/**
 * What the page gets from a salesman's link. `isFromInvateShop` is text here, as in an address;
 * the certification later gets a real boolean.
 */
const fromSalesman = {
  sellerId: 1001,
  salesManPhone: SALESMAN,
  isFromInvateShop: 'true',
};
/**
 * The number after the spread replaces the salesman's, so the inviting shop's own stands in both
 * phone fields.
 */
const fromShop = {
  ...fromSalesman,
  salesManPhone: '13800000001',
  operatorId: 1001,
  oldUserId: 20001,
  oldUserMobile: '13800000001',
  oldStoreId: 1001,
  oldStoreName: '惠民便利店',
};

/** Resolves a link to the parameters that its page gets. */
const open = (link: string, page: 'InviteShopVerify' | 'SaleInviteShopVerify') => {
  // Only the path and the query are resolved; the host plays no part.
  const { pathname, search } = new URL(link);
  const target = resolveLink(pathname + search);
  expect(target?.name).toBe(page);
  // The result is typed: `sellerId` comes back as the number 1001, though it was text in the
  // address.
  return readParams(params[page] ?? {}, target?.params);
};

// The names contain characters with a meaning in addresses, such as &, #, %, + and ?, besides
// quotes, slashes and no name at all.
test.each(['朝阳 & 通州 #1 店', '50%+50%=100%?', '“老王”\\烟酒/茶', undefined])(
  'no name breaks a link: %s',
  (name) => {
    const inviter = { sellerId: 1001, userId: 20001, mobile: '13800000001', operatorName: name };
    const common = { sellerId: 1001, salesManPhone: '13800000001', isFromInvateShop: 'true' };
    expect(open(salesmanLink(inviter), 'InviteShopVerify')).toEqual(common);
    // The operator's name appears in neither result. The shop's name must come back unchanged, and
    // an undefined one adds no `oldStoreName`.
    expect(open(shopLink({ ...inviter, shopName: name }), 'SaleInviteShopVerify')).toEqual({
      ...common,
      oldUserId: 20001,
      oldUserMobile: '13800000001',
      oldStoreId: 1001,
      ...(name && { oldStoreName: name }),
    });
  },
);

describe('a poster', () => {
  // Searched by type, because the background and the frame of the QR code have no label.
  const pictures = () => screen.UNSAFE_getAllByType(Image);
  const loaded = { nativeEvent: { source: {} } };
  const saveButton = () => screen.getByRole('button', { name: '保存到相册' });
  const isOff = () => saveButton().props.accessibilityState?.disabled;

  async function openPoster() {
    const { state } = await startPlatform('salesman');
    // The seller in the link comes from the record on the phone, so the salesman's relation is
    // stored before the page opens. The test of sharing shows what happens without it.
    const relation = state.relations.find(({ userId }) => userId === 20006);
    if (relation)
      await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(operatorInfoOf(20006, relation)));
    await openScreen('InviteShop');
  }

  test('is saved once each of its pictures is there', async () => {
    await openPoster();
    await screen.findByLabelText('邀请二维码');
    // `last` is the first picture in the tree but the last to load here. As long as it is
    // outstanding, saving must stay off.
    const [last, ...others] = pictures();
    for (const picture of others) fireEvent(picture, 'load', loaded);
    expect(isOff()).toBe(true);
    // A failed picture offers a retry, and a successful load after that must still make the poster
    // complete.
    fireEvent(last as never, 'error', {});
    fireEvent.press(screen.getByText('图片加载失败，点击重试'));
    // Searched again, because the retry may have mounted the pictures anew.
    for (const picture of pictures()) fireEvent(picture, 'load', loaded);
    expect(isOff()).toBe(false);
    pressButton('保存到相册');
    await screen.findByText('保存成功');
  });

  test('its link is sent as a card, but never without its operator', async () => {
    const share = jest.spyOn(socialModule as never, 'share') as jest.SpyInstance;
    await openPoster();
    await screen.findByLabelText('邀请二维码');
    pressButton('分享微信好友');
    await waitFor(() => expect(share).toHaveBeenCalledTimes(1));
    // The card's link is opened as a receiver would open it, which checks its content and not its
    // spelling.
    expect(open(share.mock.calls[0][0].url, 'InviteShopVerify')).toEqual(fromSalesman);
    share.mockClear();
    await appStorage.set(STORAGE_OPERATOR_INFO, '');
    await openScreen('InviteShop');
    // The name appears even without the stored record. Waiting for it shows that the inviter has
    // loaded, so the hint below is due to the absent seller and not to an early tap.
    await screen.findAllByText('禾丰供应链朝阳运营中心');
    pressButton('分享微信好友');
    await screen.findByText('分享异常，重新刷新页面在点击');
    expect(share).not.toHaveBeenCalled();
  });
});

describe('whoever is invited', () => {
  // Leaves the page ready to be sent: the number, its code and the ticked box. The tests press the
  // button themselves.
  async function fillIn(platform: Platform, mobile = NEW) {
    await screen.findByPlaceholderText('请输入手机号');
    type('请输入手机号', mobile);
    await takeSmsCode(platform, '请输入验证码');
    fireEvent.press(screen.getByRole('checkbox'));
  }
  // Undefined as long as nobody has registered with the new number.
  const newcomer = ({ state }: Platform) => state.accounts.find(({ mobile }) => mobile === NEW);
  // An absent or empty record reads as an empty object, so comparisons fail with a clear
  // difference and not with a parse error.
  const shopInStorage = async () =>
    JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) || '{}');
  // The certification gets its data as JSON in one route parameter, which is parsed here for the
  // comparison.
  const certification = () =>
    JSON.parse((currentRoute()?.params as { param?: string } | undefined)?.param ?? '{}');

  test('by a salesman becomes his customer and goes on to the certification', async () => {
    const platform = await startPlatform();
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    press('立即入驻');
    // A second tap must not disturb the registration that the first has begun.
    press('立即入驻');
    await arriveAt('UserAuth');
    const id = newcomer(platform)?.id;
    expect(certification()).toEqual({
      model: 'create',
      isFromInvateShop: true,
      sellerId: 1001,
      sellerName: '禾丰供应链朝阳运营中心',
      shopPhoneNum: NEW,
      salesManTel: SALESMAN,
    });
    const salesman = { kind: 'salesman', mobile: SALESMAN } as const;
    // The customer list is worked out by the platform's own rule, so this checks the tie to the
    // salesman and not just the existence of an account.
    expect(customersOf(platform.state, salesman)).toContainEqual(
      expect.objectContaining({ userId: id, sellerId: 1001 }),
    );
  });

  test('and leaves the papers for later is still with his operator and salesman', async () => {
    const platform = await startPlatform();
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    press('立即入驻');
    await arriveAt('UserAuth');
    const chaoyang = { provinceId: 110000, cityId: 110100, regionId: 110105 };
    // Names only a place, neither a seller nor a salesman. What the page shows of them below must
    // therefore come from the registration.
    const param = { model: 'create', locations: chaoyang };
    await openScreen('UserAuth', { param: writeParam(param) as never });
    await screen.findByRole('button', { name: '区域商城 禾丰供应链朝阳运营中心' });
    expect(screen.getByPlaceholderText('请输入业务员电话').props.value).toBe(SALESMAN);
  });

  test('by a shop on a phone in use gets a shop of his own, and counts for the inviter', async () => {
    const platform = await startPlatform('certified shop');
    // The phone begins with the record of the shop that is logged in. After the registration it
    // must hold the newcomer's instead.
    await appStorage.set(
      STORAGE_OPERATOR_INFO,
      JSON.stringify({ userId: 20001, sellerId: 1001, userRegionRelationId: 30001 }),
    );
    await openScreen('SaleInviteShopVerify', fromShop);
    fireEvent.press(await screen.findByText(/^配送范围/));
    fireEvent.press(await screen.findByText('我知道了'));
    await fillIn(platform);
    press('立即入驻');
    await arriveAt('UserAuth');
    const id = newcomer(platform)?.id;
    expect(await shopInStorage()).toMatchObject({ userId: id, sellerId: 1001 });
    expect(certification()).toMatchObject({ currentUserId: id, oldUserId: 20001 });
    // The invitation joins the new user to the shop that invited him, not to a salesman.
    expect(platform.state.invitations.at(-1)).toMatchObject({ userId: id, inviterId: 20001 });
  });

  test('where a name is enough is welcomed at once', async () => {
    const platform = await startPlatform();
    // Asking whether a name is needed fails while the form is filled in. Once that works again,
    // the first tap brings up the field for the name, and the second registers.
    platform.switches.failing.needShopName = 500;
    await openScreen('InviteShopVerify', { ...fromSalesman, sellerId: 1002 });
    await fillIn(platform);
    platform.switches.failing = {};
    press('立即入驻');
    await screen.findByPlaceholderText('请输入店铺名称');
    type('请输入店铺名称', '春风小店');
    press('立即入驻');
    await arriveAt('UserAuthDefaultSuccess');
    expect(platform.state.relations.at(-1)).toMatchObject({
      shopname: '春风小店',
      authenticationStatus: '1',
    });
  });

  test('by a shop where a number is enough brings its coupon at once', async () => {
    const platform = await startPlatform();
    // With seller 1002 a shop's guest is asked for no name and no papers, so the shop gets a name
    // made from the number and the invitation is rewarded at once.
    await openScreen('SaleInviteShopVerify', { ...fromShop, sellerId: 1002 });
    await fillIn(platform);
    press('立即入驻');
    await arriveAt('UserAuthDefaultSuccess');
    const { relations, invitations } = platform.state;
    expect(relations.at(-1)?.shopname).toBe('用户2222');
    expect(invitations.at(-1)).toMatchObject({ inviterId: 20001, isRewarded: true });
  });

  test.each(['InviteShopVerify', 'SaleInviteShopVerify'] as const)(
    'with a number that has an account is shown the way to it by %s',
    async (route) => {
      // The user who is logged in on this phone is not the one who registers.
      const platform = await startPlatform('new shop');
      await openScreen(route, fromSalesman);
      // This number belongs to the shop in `fromShop`, so it can't be registered again.
      await fillIn(platform, '13800000001');
      press('立即入驻');
      await screen.findByText('手机号已注册，可以直接登录小禾集');
      press('去登录');
      await arriveAt('Login');
      // On the way to the login the former user of the phone has been logged out.
      expect(whoIsIn(platform)).toEqual([]);
    },
  );

  // Each row spoils one part of the link: a phone number of seven digits, no seller, or no mark of
  // an invitation. The page must notice before it registers anyone.
  test.each([{ salesManPhone: '1380000' }, { sellerId: undefined }, { isFromInvateShop: '' }])(
    'by half a link is told so: %j',
    async (part) => {
      const platform = await startPlatform();
      await openScreen('InviteShopVerify', { ...fromSalesman, ...part });
      await fillIn(platform);
      press('立即入驻');
      await screen.findByText('链接失效，请重新分享后再次打开');
      expect(newcomer(platform)).toBeUndefined();
    },
  );

  test('without a shop here is told so, and can go on', async () => {
    const platform = await startPlatform();
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    const { handle } = platform;
    // Lets the platform answer as usual and then moves the newcomer's relations to another app.
    // This has to come after the real handling, since the relation doesn't exist before it.
    platform.handle = async (request) => {
      const answer = await handle(request);
      for (const relation of platform.state.relations)
        if (relation.userId === newcomer(platform)?.id) relation.appId = 'sibling';
      return answer;
    };
    // The shop stored for this phone's last user must not be used instead.
    await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20002,"sellerId":1001}');
    press('立即入驻');
    await screen.findByText('无用户注册信息');
    press('确定');
    await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
    // The newcomer, who has an account but no shop here, isn't left logged in.
    expect(whoIsIn(platform)).toEqual([]);
  });

  test('gets in though the answer was lost', async () => {
    const platform = await startPlatform();
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    // The account and its login exist on the platform, though the page never hears of it. It must
    // find that out and not report a failure.
    loseAnswer('registerfast-by-mobileAndSmsCode');
    press('立即入驻');
    await arriveAt('UserAuth');
    expect(whoIsIn(platform)).toContain(newcomer(platform)?.id);
  });

  test('gets in by the next code when the login was lost with the answer', async () => {
    const platform = await startPlatform();
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    loseAnswer('registerfast-by-mobileAndSmsCode');
    // Now the page can't ask who is logged in either, so it can only report the slow network.
    platform.switches.failing['current-user'] = 'unreachable';
    press('立即入驻');
    await screen.findByText(/网络似乎有点慢/);
    platform.switches.failing = {};
    // The login is gone but the account remains. The next try uses a number that is registered
    // already, and must still let its owner in.
    platform.state.sessions.clear();
    // Chat apps reload the page when the user comes back to it.
    await openScreen('InviteShopVerify', fromSalesman);
    await fillIn(platform);
    press('立即入驻');
    await arriveAt('UserAuth');
    expect(whoIsIn(platform)).toContain(newcomer(platform)?.id);
  });
});

test('the rewards of a shop: its figures, and its guests as far as they are certified', async () => {
  await startPlatform('certified shop');
  await openScreen('InviteReward');
  await screen.findByText('139****1701');
  expect(screen.getByText('25')).toBeTruthy();
  fireEvent.press(screen.getByRole('radio', { name: '未认证' }));
  // The filter removes a certified guest, while one without certification stays. The counts
  // checked below keep their values.
  await waitFor(() => expect(screen.queryByText('139****1702')).toBeNull());
  expect(screen.getByText('139****1704')).toBeTruthy();
  // 16 coupons, and 16 certified shops.
  expect(screen.getAllByText('16')).toHaveLength(2);
  expect(screen.getByText('没有更多啦！')).toBeTruthy();
});

test('a referral code can be shared once it is there, and stands alone for a photo', async () => {
  const { switches } = await startPlatform('certified shop');
  // Fails the first request for the code, so the button for sharing has nothing to offer and must
  // be absent until the page has been loaded again.
  switches.failing['qrcode-url'] = 500;
  await openScreen('SalesmanShare');
  await screen.findByText('内容加载失败');
  expect(screen.queryByText('分享')).toBeNull();
  switches.failing = {};
  press('重新加载');
  await screen.findByText('分享');
  // A tap on the code hides what surrounds it, such as the phone number.
  fireEvent.press(screen.getByLabelText(/^二维码/));
  expect(screen.queryByText('手机号码')).toBeNull();
  // Plays the phone's back button, which must bring the full page back and not leave it. `act` is
  // needed because the event doesn't come through the testing library.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.getByText('手机号码')).toBeTruthy();
});
