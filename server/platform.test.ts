/*
 * Checks the platform as a whole by handing requests to its handle function. Each test builds its
 * own platform with start, so no state passes from one test to the next, and speaks through call,
 * which keeps the cookie of one visitor. What an answer does not show, such as an SMS code or a
 * captcha, is read from platform.state, and the /dev calls play the other side or move time. Many
 * refusals come as success false with a message, others as a status of 401 or 404, so the tests
 * look at whichever carries the reason.
 */
import { createCipheriv } from 'node:crypto';
import { settings } from '@/kernel/settings';
import { createPlatform, type Platform } from './platform';
import { pay } from './rules/money/money';
import { sendVoucher } from './rules/orders/purchases';
import type { SeedName } from './state';
import { digestOf } from './state/people';

const LOCKED = '您的账号已被锁定，如有疑问请联系客服';

/** Calls either server as a visitor with cookies. */
function visit(platform: Platform) {
  // Each visit has a cookie of its own, so two visits to one platform act as two separate people.
  let cookie = '';
  return async (call: string, body?: object, server = settings.buyerUrl) => {
    // The blank parts the method from the path; anything after a second blank would be dropped.
    const [method = 'GET', path = ''] = call.split(' ');
    // A form is sent without a content-type set here, because that header has to carry the
    // boundary chosen when the form is encoded.
    const isForm = body instanceof FormData;
    const response = await platform.handle(
      new Request(server + path, {
        method,
        headers: { cookie, ...(body && !isForm && { 'content-type': 'application/json' }) },
        body: isForm || !body ? (body as FormData) : JSON.stringify(body),
      }),
    );
    // Only the name and value are kept, not attributes such as Path. An answer that sets no cookie
    // leaves the old one, so calls that build on a login must be awaited in turn.
    cookie = response.headers.get('set-cookie')?.split(';')[0] ?? cookie;
    const text = await response.text();
    // Only text that opens with the key success is parsed. For anything else, such as a page or
    // the answer to an upload, these three are undefined and the test has to look at text.
    const { success, data, message } = text.startsWith('{"success"') ? JSON.parse(text) : {};
    return { status: response.status, text, success, data, message };
  };
}

const start = (seed?: SeedName) => {
  const platform = createPlatform(seed);
  return { platform, call: visit(platform) };
};

/**
 * The cipher needs 16 bytes for the key and 16 for the IV, and fieldKey serves as both.
 */
function encrypt(text: string) {
  const cipher = createCipheriv('aes-128-cbc', settings.fieldKey, settings.fieldKey);
  // final adds the last padded block, without which the text could not be decrypted.
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

const W = '/api/user/web';
const R = `${W}/buyer/sign-up`;
/**
 * The account goes encrypted and the password as a digest. more is spread last, so a test can add
 * a captcha or replace a field.
 */
const passwordLogin = (identify: string, password = 'xiaohe123', more = {}) => ({
  identify: encrypt(identify),
  password: digestOf(password),
  appVersion: '1.11.3',
  ...more,
});

async function smsLogin(platform: Platform, call: ReturnType<typeof visit>, mobile: string) {
  await call(`POST ${W}/login/login-send-sms-code-NoCaptcha`, { mobile });
  // The newest code is the last in the state, so the sending has to be finished before it is read.
  const code = platform.state.smsCodes.at(-1)?.code ?? '';
  return call(`POST ${R}/registerfast-by-mobileAndSmsCode`, {
    mobile: encrypt(mobile),
    smsCode: encrypt(code),
    appVersion: '1.11.3',
  });
}

test('one login counts on both servers until the logout', async () => {
  const { call } = start();
  const login = await call(`POST ${W}/login/buyer/identify`, passwordLogin('13800000001'));
  expect(login.data.userId).toBe(20001);
  // The cookie set by the buyer server goes along to the supplier server; both are answered by the
  // same platform.
  const atSupplier = await call(`GET ${W}/current-user`, undefined, settings.supplierUrl);
  expect(atSupplier.data.mobile).toBe('13800000001');
  await call(`POST ${W}/logoutv2`);
  expect((await call(`GET ${W}/current-user`)).data).toBeNull();
});

// The password of lvyuan is accepted at the supplier server, and 13800000002 gets in with a
// captcha, so those two rows fail for the reason they name and not for the password.
test.each([
  ['a wrong password', passwordLogin('13800000001', 'wrong1'), '账号或密码错误'],
  ['a supplier among the buyers', passwordLogin('lvyuan'), '账号或密码错误'],
  ['a missing captcha', passwordLogin('13800000002'), '图片验证码错误'],
  ['a locked account', passwordLogin('13800000003'), LOCKED],
])('refuses %s with its reason, not with a 401', async (_, body, message) => {
  const { call } = start();
  const answer = await call(`POST ${W}/login/buyer/identify`, body);
  expect(answer).toMatchObject({ status: 200, success: false, message });
  expect((await call(`GET ${W}/current-user`)).data).toBeNull();
});

test('a supplier logs in at the supplier server, which knows no buyer logins', async () => {
  const { call } = start();
  const login = (path: string, account: string, server: string) =>
    call(`POST ${W}/login/${path}`, passwordLogin(account), server);
  // Each account is tried on the path where it is valid, so the 404 comes from the choice of
  // server and not from the login.
  expect((await login('identify', 'lvyuan', settings.buyerUrl)).status).toBe(404);
  expect((await login('buyer/identify', '13800000001', settings.supplierUrl)).status).toBe(404);
  expect((await login('identify', 'lvyuan', settings.supplierUrl)).data.userId).toBe(20005);
});

test('switches upset the paths that they name', async () => {
  const { platform, call } = start();
  const { switches, log } = platform;
  // A number becomes the status of the failure, while an object with text replaces the body and
  // leaves the status at 200.
  switches.failing = { [`${W}/current-user`]: 500, 'app/config': { text: '<html>' } };
  switches.empty = ['/api/misc/'];
  expect((await call(`GET ${W}/current-user`)).message).toBe('系统错误');
  // This path begins with the failing one and must still answer, so a key in failing may not match
  // as a mere prefix.
  expect((await call(`GET ${W}/current-user-industryid`)).success).toBe(true);
  expect((await call('GET /api/herd/app/config')).text).toBe('<html>');
  expect((await call('GET /api/misc/app/img/findImg')).data).toBeNull();
  expect((await call('GET /api/unheard-of')).status).toBe(404);
  // The log has one entry for each call, in order, with failed and unknown paths included.
  expect(log.map(({ status }) => status)).toEqual([500, 200, 200, 200, 404]);
});

test('a captcha opens the way once', async () => {
  const { platform, call } = start();
  const { token } = (await call(`GET ${W}/get-captcha`)).data;
  // The captcha is sent in lower case, so the server must not insist on its capitals.
  const captcha = platform.state.captchas.get(token)?.toLowerCase();
  const body = passwordLogin('13800000002', 'xiaohe123', { captcha, token });
  expect((await call(`POST ${W}/login/buyer/identify`, body)).success).toBe(true);
  // The body is the same as before, but the first login has used up its captcha.
  expect((await call(`POST ${W}/login/buyer/identify`, body)).message).toBe('图片验证码错误');
});

test('a new number is registered with the platform as its operator, not certified', async () => {
  const { platform, call } = start();
  const { userId } = (await smsLogin(platform, call, '13911112222')).data;
  const relations = await call(
    `POST ${W}/userRegionRelations/findAuthRegionInfoListByUserIdAndIndustry`,
    { userId },
  );
  // toEqual demands exactly one relation, while objectContaining leaves the other fields of it
  // open.
  expect(relations.data).toEqual([
    expect.objectContaining({ sellerId: 1, appId: 'riredeve', authenticationStatus: '3' }),
  ]);
});

test('an SMS code serves once, in time, and for its own purpose', async () => {
  const { platform, call } = start();
  // The number and the code go unencrypted here, unlike in smsLogin; the server takes both forms.
  const loginWith = (smsCode: string) =>
    call(`POST ${R}/registerfast-by-mobileAndSmsCode`, { mobile: '13800000001', smsCode });
  const send = async () => {
    await call(`POST ${W}/login/login-send-sms-code-NoCaptcha`, { mobile: '13800000001' });
    return platform.state.smsCodes.at(-1)?.code ?? '';
  };

  const code = await send();
  // The wrong code is picked so that it differs from the real one, whatever that is. A wrong try
  // must not use up the code, because the next line still logs in with it.
  expect((await loginWith(code === '000000' ? '111111' : '000000')).message).toBe('短信验证码错误');
  expect((await loginWith(code)).success).toBe(true);
  expect((await loginWith(code)).message).toBe('请先获取短信验证码');

  const late = await send();
  // Ages the codes at once, so that the test need not wait for them to run out.
  await call('POST /dev/expire', { codes: true });
  expect((await loginWith(late)).message).toBe('短信验证码已过期，请重新获取');

  const password = digestOf('newpass1');
  // The code is fresh and right but was sent for a login, so its purpose is what the reset must
  // refuse.
  const reset = { mobile: '13800000001', smsCode: await send(), password, confirm: password };
  expect((await call(`POST ${W}/password/reset-by-sms`, reset)).success).toBe(false);
});

test('an outside identity that is bound logs in from then on', async () => {
  const { platform, call } = start();
  const first = await call(`POST ${W}/third-part/app/we-chat/loginv2`, { code: 'unbound' });
  expect(first.data.extra.iserror).toBe('true');
  // Nothing in this body names the outside identity, so the server has to remember it from the
  // call before.
  await call(`POST ${R}/bind/mobile-and-password`, {
    identify: '13800000001',
    password: digestOf('xiaohe123'),
  });
  // A new visit brings no cookie, so the binding must be kept by the platform and not by the first
  // session.
  const second = await visit(platform)(`POST ${W}/third-part/app/we-chat/loginv2`, {
    code: 'unbound',
  });
  expect(second.data).toMatchObject({ userId: 20001, extra: { iserror: 'false' } });
});

test('guests are answered at the start of the client, and sent away where a login is due', async () => {
  const { platform, call } = start();
  const paths = [
    `${W}/current-user`,
    `${W}/current-user-authentication`,
    '/api/trade/cart/query/count?cartType=cart.ovane.normal',
    '/api/web/misc/message/queryList',
    '/api/herd/app/config',
    '/api/user/ov/locationv2?operatorid=',
    `${W}/current-user-industryid`,
    '/api/design/page/list?owner=1&appType=mobile',
  ];
  for (const path of paths) expect(await call(`GET ${path}`)).toMatchObject({ success: true });
  expect((await call(`POST ${W}/changeUserRegion`, {})).status).toBe(401);
  // Guests get no session of their own: a page with many calls at once would leave many behind.
  expect(platform.state.sessions.size).toBe(0);
});

test('a number is no proof: what belongs to others is neither read nor changed', async () => {
  const { platform, call: owner } = start();
  const { state } = platform;
  await smsLogin(platform, owner, '13800000001');
  // This visitor shares the platform with the owner but never logs in.
  const stranger = visit(platform);
  expect((await stranger(`POST ${W}/login/singinByUserId`, { userid: 20001 })).status).toBe(401);

  const comment = { sourceId: 6201, orderLineId: 50002300, comment: '差评', images: [] };
  const sent = await owner('POST /api/trade/order/management/buyer/app/order/add/comment', [
    comment,
  ]);
  expect(sent.message).toBe('评论不存在');

  const brand = {
    brandName: '麦小匠',
    category: '其它',
    username: '王经理',
    mobile: '13900000001',
  };
  const apply = (more: object) =>
    stranger(`POST ${W}/brandTraderJoin/addOrUpdate`, {
      ...{ ...brand, companyName: '麦小匠食品公司', id: '' },
      ...more,
    });
  // The first call has an empty id and receives the one of the new application. Only the third
  // call sends that id, and it gets the same id back and changes the name in place.
  const { data: id } = await apply({});
  await apply({ username: '骗子' });
  expect((await apply({ id, brandName: '麦大匠' })).data).toBe(id);
  expect(state.brandApplications[0]).toMatchObject({ username: '王经理', brandName: '麦大匠' });

  const link = 'GET /api/trade/order/management/pay/order/400001/detail';
  expect((await stranger(link)).data.buyerName).toBe('林婉清');
  // Until the payment, the link shows the name of the buyer even to a stranger. Afterwards toEqual
  // allows him the status and the amount and no other field, while the owner still sees the name.
  pay(state, 400001, { channel: 'alipay-app' });
  expect((await stranger(link)).data).toEqual({ status: 200, paidAmount: 12850 });
  expect((await owner(link)).data.buyerName).toBe('林婉清');
});

test('the phone and the card of a wallet change with a code to its own phone alone', async () => {
  const { platform, call } = start('certified shop');
  const wallet = '/api/wallet/web/masgetBankaccount';
  const card = {
    bankaccount: '6222000100010005555',
    bank: '华北商业银行朝阳支行',
    bankcode: '313100000101',
  };
  const holder = { ...card, accountname: '林婉清', idcardno: '1', certfront: '1', certback: '1' };
  // Three ways to get round the phone of the wallet: a code sent to another number, a new card
  // without a code, and a new number with the old card. Each must be refused with a message about
  // the phone.
  for (const [path, body] of [
    ['Tools/codeAuthSend', { mobilephone: '13900000001' }],
    ['UserInfo/updateUserInfo', { ...holder, mobilephone: '13800000001' }],
    [
      'UserInfo/updateUserInfo',
      { ...holder, bankaccount: '6222000100010001234', mobilephone: '13900000001' },
    ],
  ] as const)
    expect((await call(`POST ${wallet}${path}`, body)).message).toMatch(/手机号/);
  // Checked after all three requests, so a refusal that had still stored something would show
  // here.
  expect(platform.state.wallets[0]).toMatchObject({
    mobile: '13800000001',
    bankAccount: '6222000100010001234',
  });
});

test('uploaded pictures are named in the order of the parts, whatever they are called', async () => {
  const { call } = start();
  const form = new FormData();
  // JavaScript lists keys that look like whole numbers in rising order, so an object would put 2
  // before 10. These names show whether the answer keeps the order of the parts, which is why the
  // raw text is matched below.
  for (const name of ['10', '2'])
    form.append('file', { uri: `picture ${name}`, name, type: 'image/png' } as never);
  const { text } = await call('POST /api/user/files/upload', form);
  const [, first = '', second = ''] = /^{"10":"(.+)","2":"(.+)"}$/.exec(text) ?? [];
  // The answer holds full addresses, but call puts the server in front itself, so only the path is
  // passed on.
  expect((await call(`GET ${new URL(first).pathname}`)).text).toBe('picture 10');
  expect((await call(`GET ${new URL(second).pathname}`)).text).toBe('picture 2');
});

test('regions lead from the provinces down to a street', async () => {
  const { call } = start();
  const names = [];
  for (const [pid, id] of [
    [1, 110000],
    [110000, 110100],
    [110100, 110105],
    [110105, 110105001],
  ]) {
    const { data } = await call(`GET ${W}/address/${pid}/children`);
    // Each id found here is the pid of the next round. A missing region leaves undefined in the
    // list, which shows the level that failed.
    names.push(data.find((region: { id: number }) => region.id === id)?.name);
  }
  expect(names).toEqual(['北京', '北京市', '朝阳区', '建外街道']);
});

test('the other side reviews shops, looks at vouchers, ships and closes', async () => {
  const { platform, call } = start();
  const { state } = platform;
  const shop = state.certifications.find((each) => each.authenticationStatus === '0');
  await call('POST /dev/review', { authId: shop?.id, status: '2', reason: '门头照不清晰' });
  // The review names only the certification; the relation with the same authId has to take over
  // its status and reason.
  expect(state.relations.find(({ authId }) => authId === shop?.id)).toMatchObject({
    authenticationStatus: '2',
    authenticationDesc: '门头照不清晰',
  });

  sendVoucher(state, 400005, ['/pictures/voucher.svg']);
  expect((await call('POST /dev/voucher', { purchaseOrderId: 400005, passed: true })).data).toBe(
    true,
  );
  const step = async (orderId: number, name: string) =>
    (await call('POST /dev/order', { orderId, step: name })).data;
  expect(await step(500005, 'ship')).toBe(300);
  expect(await step(500005, 'receive')).toBe(400);
  // The awaits run one after the other. Closing leads to 500 or 505, depending on the order that
  // is closed.
  expect([await step(500001, 'close'), await step(500020, 'close')]).toEqual([500, 505]);
  // 500001 was closed just above, so it can no longer be shipped.
  expect(await call('POST /dev/order', { orderId: 500001, step: 'ship' })).toMatchObject({
    success: false,
    message: '订单当前不能发货',
  });
});

test('a deal, or a coupon, is moved by hand', async () => {
  const { call } = start('certified shop');
  const price = async () =>
    (await call('GET /api/item/render/dynamic?skuId=100201')).data.activityForSku.activity;
  const before = await price();
  // If the deal had already begun, moving its start into the past would prove nothing.
  expect(before.startAt).toBeGreaterThan(Date.now());
  await call('POST /dev/activity', { id: 9012, startsIn: -1000, endsIn: 60_000 });
  const { startAt, expiredAt } = await price();
  // From -1000 to 60 000 is 61 000. The match is exact, so both times have to be reckoned from one
  // reading of the clock.
  expect([startAt < Date.now(), expiredAt - startAt]).toEqual([true, 61_000]);
  expect((await call('POST /dev/activity', { id: 9103, startsIn: 0 })).success).toBe(true);
  expect((await call('POST /dev/activity', { id: 1 })).message).toBe('活动不存在');
});

test('a shop trades in the categories that it has bound, in its order', async () => {
  const { call } = start('certified shop');
  const B = '/api/item/operator/category/binding';
  const who = { userId: 20001, operatorId: 1001 };
  const { data: tree } = await call(`GET ${B}/user-category-tree`);
  type Node = { operatorCategoryInfo: { id: number } };
  const idsOf = (answer: { result: { operatorCategoryWithChildrenInfoList: Node[] } }) =>
    answer.result.operatorCategoryWithChildrenInfoList.map(
      ({ operatorCategoryInfo }) => operatorCategoryInfo.id,
    );
  const [first, second, third] = idsOf(tree);
  // The place in ids becomes sort: third and first, in that order, are sent with 0 and 1.
  const bind = (ids: unknown[]) =>
    call(`POST ${B}/user-category-bind`, {
      ...who,
      operatorCategoryIds: ids.map((operatorCategoryId, sort) => ({ operatorCategoryId, sort })),
    });
  expect((await bind([second])).success).toBe(true);
  expect((await bind([third, first])).success).toBe(true);
  // One unknown category refuses the whole list, and the binding made before it has to stay as it
  // was.
  expect((await bind([first, 5])).success).toBe(false);
  const { data } = await call(`GET ${B}/home-user-category?userId=20001&operatorId=1001`);
  // second is gone, because a new binding replaces the old one, and third leads although the tree
  // lists it after first.
  expect(idsOf(data)).toEqual([third, first]);
});
