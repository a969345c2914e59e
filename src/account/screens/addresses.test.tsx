/*
 * Plays a buyer who manages and picks shipping addresses, first in the lists and forms, then on
 * the map. A simulated platform, started in each test, holds the addresses; its state shows what
 * was saved, and preOrderCommonData in the store shows what an order has taken. Late answers are
 * made with hold or a waiting switch, which keep a reply back until the test lets it go, so that
 * the order of arrival can be chosen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { type ShippingAddress, updateAddress } from '@/domain/area/addressApi';
import { onLocated } from '@/domain/area/located';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { place } from '../../../server/seeds/place';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, hold, press, pressButton, seeVanish, type } from '../../../tests/support/steps';

describe('addresses', () => {
  // Filters the live state: the address objects are those that the server changes, so a test can
  // keep one and read it again later.
  const ofBuyer = ({ state }: Awaited<ReturnType<typeof startPlatform>>) =>
    state.addresses.filter(({ userId }) => userId === 20001);

  const TIP = '提示：地址需在“我的-账户设置-门店认证资料”中修改';

  test('a new address is sent once, and is there when the list shows again', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('AddressManage');
    await screen.findByText('新建收货地址');
    press('新建收货地址');
    await screen.findByPlaceholderText('请输入收货人姓名');
    press('保  存');
    // The words equal the placeholder, but findByText looks at rendered text, so it is the message
    // that is found.
    expect(await screen.findByText('请输入收货人姓名')).toBeTruthy();
    type('请输入收货人姓名', '张三丰');
    // The blanks typed here must be gone in what the server stores: 13912345678.
    type('请输入联系方式', '139 1234 5678');
    press('保  存');
    expect(await screen.findByText('请选择所在地区')).toBeTruthy();
    press('请选择省市区街道');
    await screen.findByText('建外街道');
    press('确定');
    type('例如街道、楼牌号等', '幸福路 20 号');
    press('保  存');
    // The second press must not make another address: the seed's three become four, not five.
    press('保  存');
    expect(await screen.findByText(/幸福路 20 号/)).toBeTruthy();
    await arriveAt('AddressManage');
    expect(ofBuyer(platform)).toHaveLength(4);
    expect(ofBuyer(platform).at(-1)).toMatchObject({
      ...{ receiveUserName: '张三丰', mobile: '13912345678', detail: '幸福路 20 号' },
      ...{ province: '北京', city: '北京市', region: '朝阳区', street: '建外街道' },
      ...{ provinceId: 110000, cityId: 110100, regionId: 110105, isDefault: false },
    });

    fireEvent.press(screen.getAllByText('设为默认地址').at(-1) as never);
    // Lists the details of the default addresses. A single entry shows that the former default has
    // lost its mark.
    const defaults = () => ofBuyer(platform).flatMap((each) => (each.isDefault ? each.detail : []));
    await waitFor(() => expect(defaults()).toEqual(['幸福路 20 号']));
  });

  test('a number of which a part is hidden stays as it is, or is typed anew as a whole', async () => {
    const platform = await startPlatform('certified shop');
    const address = ofBuyer(platform).find(({ id }) => id === 3002);
    if (!address) throw new Error('no address');
    address.mobile = '138****0001';
    await openScreen('CreateAddress', { id: address.id });
    await screen.findByDisplayValue('138****0001');
    // Taking one digit off the masked number empties the whole field, so that no half-masked
    // number is left to be sent.
    type('请输入联系方式', '138****000');
    expect(screen.getByPlaceholderText('请输入联系方式')).toHaveProp('value', '');
    type('请输入联系方式', '13912345678');
    press('保  存');
    await waitFor(() => expect(address.mobile).toBe('13912345678'));
  });

  test('a street does not outlive its district', async () => {
    const platform = await startPlatform('certified shop');
    const [address] = ofBuyer(platform);
    if (!address) throw new Error('no address');
    await openScreen('CreateAddress', { id: address.id });
    fireEvent.press(await screen.findByText('北京北京市朝阳区建外街道'));
    await screen.findByText('呼家楼街道');
    // No street of this province is known.
    press('河北省');
    await screen.findByText('长安区');
    press('确定');
    await screen.findByText('河北省石家庄市长安区');
    press('保  存');
    await waitFor(() => expect(address.region).toBe('长安区'));
    // The new district comes without a street, so the old one and its id must go, while the
    // default mark stays.
    expect(address).toMatchObject({ street: '', streetId: undefined, isDefault: true });
  });

  // Whether an address can be picked hangs on the seller, isTemp and operatorId. The last column
  // is the id that reaches the order; undefined means that the tap changes nothing. The address at
  // 文三路 is refused if operatorId is given, and taken as 3003 if it is not.
  test.each([
    ['is taken where buyers choose their addresses', 1001, {}, '林师傅', 3002],
    ['of a fixed shop stays', 1002, {}, '林师傅', undefined],
    ['of a temporary shop is taken anywhere', 1002, { isTemp: true }, '林师傅', 3002],
    ['out of reach stays', 1001, { operatorId: 1001 }, '文三路', undefined],
    ['out of reach is taken where that is not known to matter', 1001, {}, '文三路', 3003],
  ] as const)('an address %s', async (_, sellerId, params, name, expected) => {
    await startPlatform('certified shop');
    await appStorage.set('storage_operator_info', JSON.stringify({ sellerId }));
    await openScreen('SelectAddress', { selectedId: '3001', ...params });
    // Another part of the order's record, which must survive the choice.
    store.set('preOrderCommonData', { presaleMobile: '1' });
    const address = await screen.findByText(new RegExp(name));
    if (sellerId === 1002) await screen.findByText(TIP);
    else expect(screen.queryByText(TIP)).toBeNull();
    fireEvent.press(address);
    if (expected) await arriveAt('MainForBusiness');
    expect(store.get('preOrderCommonData')).toEqual({
      presaleMobile: '1',
      ...(expected && { selectedAddressId: expected }),
    });
  });

  test('an order goes to the place that it was sent to, whatever becomes of the address', async () => {
    const { state } = await startPlatform('certified shop');
    const [address] = state.addresses;
    // Makes an order straight in the server state. The purchase must keep its own copy of the
    // address, so the later update through the client's API changes address and not
    // purchase.address.
    const { purchase } = place(state, { ago: 1, goods: { 100718: 1 }, addressId: address?.id });
    const before = purchase.address?.detail;
    await updateAddress({ ...address, detail: '新家 1 号' } as ShippingAddress);
    expect([address?.detail, purchase.address?.detail]).toEqual(['新家 1 号', before]);
  });

  test('what is deleted leaves the order too', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('SelectAddress', { selectedId: 3002 });
    store.set('preOrderCommonData', { selectedAddressId: 3002 });
    await screen.findByText(/林师傅/);
    // The first 删除 belongs to 3002, the address that the order has selected; 3001 and 3003 stay.
    fireEvent.press(screen.getAllByText('删除')[0] as never);
    await screen.findByText('确定删除吗？');
    press('确定');
    await seeVanish(/林师傅/);
    expect(ofBuyer(platform).map(({ id }) => id)).toEqual([3001, 3003]);
    expect(store.get('preOrderCommonData')?.selectedAddressId).toBeUndefined();
  });

  test.each([
    ['AddressManage', 'address/edit', '编辑', '例如街道、楼牌号等', /新家 1 号/],
    ['InvoiceList', 'invoice/add', '新建发票信息', '请填写公司抬头', /新家小卖部/],
  ] as const)(
    '%s shows what arrives after its form was left',
    async (...[list, path, open, field, text]) => {
      const { log, switches } = await startPlatform('certified shop');
      await openScreen(list);
      fireEvent.press((await screen.findAllByRole('button', { name: open }))[0] as never);
      if (list === 'InvoiceList') {
        fireEvent.press(await screen.findByText('公司'));
        type('请填写纳税人识别码', '92110105MA01A2B3X5');
      }
      await screen.findByPlaceholderText(field);
      // The source of the pattern is what gets typed, so the text entered and the text looked for
      // are the same.
      type(field, text.source);
      // Holds the save back. The form is left once the request is in the log; the list then shows
      // without the new text, and must take it in when the switch is cleared.
      switches.failing[path] = 'wait';
      fireEvent.press(screen.getByText(/^保 *存$/));
      await waitFor(() => expect(log.some((call) => call.path.includes(path))).toBe(true));
      pressButton('返回');
      press('确定');
      await arriveAt(list);
      await seeVanish('加载中');
      expect(screen.queryByText(text)).toBeNull();
      switches.failing = {};
      expect(await screen.findByText(text)).toBeTruthy();
    },
  );

  test('a list that could not be loaded is not an empty one', async () => {
    const platform = await startPlatform('certified shop');
    platform.switches.failing['ov/list-all'] = 500;
    await openScreen('AddressManage');
    await screen.findByText('重新加载');
    // A failed load offers another try; the empty notice would claim that there are no addresses.
    expect(screen.queryByText('您暂未添加地址信息~')).toBeNull();
    platform.switches.failing = {};
    press('重新加载');
    expect(await screen.findByText(/林师傅/)).toBeTruthy();
  });
});

describe('an address on the map', () => {
  const SEARCH = '小区/写字楼/学校等';

  test('a place of the map fills the address form, and no other form', async () => {
    await startPlatform('certified shop');
    // A second listener beside the form, which hears of the place once. Region and detail come
    // from the map, while the name 林师傅 stays in the form.
    const other = jest.fn();
    const subscription = onLocated(other);
    await openScreen('CreateAddress', { id: 3002 });
    fireEvent.press(await screen.findByText('定位'));
    fireEvent.press(await screen.findByRole('button', { name: '同意授权' }));
    fireEvent.press(await screen.findByText('庆丰新村'));
    await screen.findByText('浙江省杭州市西湖区西溪街道');
    expect(screen.getByDisplayValue('天目山路庆丰新村 12 幢')).toBeTruthy();
    expect(screen.getByDisplayValue('林师傅')).toBeTruthy();
    expect(other).toHaveBeenCalledTimes(1);
    subscription.remove();
  });

  test('what is found fits what is typed, and can be picked', async () => {
    const platform = await startPlatform('certified shop');
    // Keeps back the answer to the first word 小 while the one to 数码 arrives. Let go afterwards, it
    // is outdated and must not replace the newer results with 西溪小学.
    const letGo = hold(platform, 'keywords=小');
    await openScreen('LocateSelectAddress', { isLocationPermissionGranted: 'true' });
    await screen.findByText('当前');
    type(SEARCH, '小');
    type(SEARCH, '数码');
    await screen.findByText('文三路数码大厦');
    // The map also suggests the typed word as a kind of place, which has no address.
    expect(screen.queryByText('数码')).toBeNull();
    await letGo();
    expect(screen.getByText('文三路数码大厦')).toBeTruthy();
    expect(screen.queryByText('西溪小学')).toBeNull();
    type(SEARCH, '');
    expect(await screen.findByText('当前')).toBeTruthy();
  });

  test('nobody is told of a place whose map was left', async () => {
    const platform = await startPlatform('certified shop');
    const listener = jest.fn();
    const subscription = onLocated(listener);
    // The picked place still needs this call before it is told. Leaving the map while the call
    // hangs must silence it, also when the answer comes.
    const letGo = hold(platform, 'list/tree');
    await openScreen('LocateSelectAddress', { isLocationPermissionGranted: true });
    fireEvent.press(await screen.findByText('庆丰新村'));
    await waitFor(() => expect(platform.log.at(-1)?.path).toContain('list/tree'));
    pressButton('返回');
    await arriveAt('MainForBusiness');
    await letGo();
    expect(listener).not.toHaveBeenCalled();
    subscription.remove();
  });

  test('the phone is found when its location service has been switched on', async () => {
    await startPlatform('certified shop');
    // The permission is there but the service is off, which is a hurdle of its own; 去设置 leads past
    // it, and the page then locates without being reopened.
    standIns.always('locationService', 'off');
    await openScreen('LocateSelectAddress', { isLocationPermissionGranted: true });
    await screen.findByText('定位服务未开启');
    press('去设置');
    expect(await screen.findByText('当前')).toBeTruthy();
    expect(screen.queryByText('定位服务未开启')).toBeNull();
  });

  test('without the permission the map says where to give it', async () => {
    await startPlatform('certified shop');
    await openScreen('CreateAddress');
    fireEvent.press(await screen.findByText('定位'));
    fireEvent.press(await screen.findByRole('button', { name: '暂不授权' }));
    await screen.findByText('打开定位，获取地址');
    // Declining leaves the search usable: places can be found by typing, without a location.
    press('暂不设置');
    type(SEARCH, '数码');
    expect(await screen.findByText('文三路数码大厦')).toBeTruthy();
  });
});
