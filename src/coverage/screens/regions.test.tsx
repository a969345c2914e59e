/*
 * Checks what the coverage screens ask of the platform and how carefully they read its answers.
 * Requests are recorded with listenTo, and answers are replaced or cut off before the tap that
 * depends on them. In the last two tests a call fails to arrive and the page must not take another
 * finding for its success. A new platform for each test keeps visitors and failures apart.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import ChinaMap from '@/components/chart/ChinaMap';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { answerWith, arriveAt, listenTo, press, type } from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test('providers are looked for by name and state, while the provinces stay', async () => {
  // Listening starts before the page opens, so its first request is recorded too.
  const sent = listenTo(platform, 'statisticVendorAuthDetail');
  await openScreen('SupplierAreaManager');
  await screen.findByRole('radio', { name: '河南省' });
  fireEvent.press(screen.getByRole('radio', { name: '可覆盖' }));
  // The spaces around the name must be gone from the request.
  type('请输入服务商名称', ' 洛阳 ');
  await screen.findByText('豫禾供应链洛阳运营中心');
  // No province is chosen yet: type 0 goes out without a statisticId.
  expect(sent.at(-1)).toEqual({ status: 2, statisticType: 0, name: '洛阳' });
  fireEvent.press(screen.getByRole('radio', { name: '河南省' }));
  const inProvince = { status: 2, statisticType: 1, statisticId: 410000, name: '洛阳' };
  await waitFor(() => expect(sent.at(-1)).toEqual(inProvince));
  type('请输入服务商名称', '');
  fireEvent.press(await screen.findByRole('button', { name: '展开洛阳市服务商' }));
  // The city takes the place of the province in type and id, and the emptied search is sent as an
  // empty name, not left out.
  const inCity = { status: 2, statisticType: 2, statisticId: 410300, name: '' };
  await waitFor(() => expect(sent.at(-1)).toEqual(inCity));
});

test('who has not proved what he is applies to nobody', async () => {
  // The visitor is changed before the page opens. His tap on the province must lead to the proof
  // of identity and not to the terms.
  platform.state.visitor = 20019;
  await openScreen('SupplierAreaManager');
  fireEvent.press(await screen.findByRole('button', { name: '河南省，一键覆盖' }));
  await arriveAt('AuthenticationInformation');
});

test('an application that never heard of its withdrawal is not called withdrawn', async () => {
  const statisticName = '鲁禾商贸青岛运营中心';
  const provider = { statisticType: 3, statisticId: 1116, vendorPartnershipId: 19020, status: -2 };
  await openScreen('SupplierAreaManagerCover', { ...provider, statisticName });
  fireEvent.press(await screen.findByRole('button', { name: '取消入驻' }));
  // Just the cancel is cut off. The lookup still works and finds the application waiting, so the
  // withdrawal can't be taken as done.
  platform.switches.failing['partnership/cancel'] = 'unreachable';
  fireEvent.press((await screen.findAllByText('取消入驻')).at(-1) as never);
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  expect(screen.queryByText('取消入驻成功!')).toBeNull();
});

test('an operator is not asked because another one is', async () => {
  const operator = (operatorId: number, status: number) => ({
    ...{ operatorId, operatorName: `运营商${operatorId}`, status },
  });
  // Both provinces list the same two operators: 1 with status 2, under way, and 2 with status 3,
  // which can be opened.
  const province = (provinceId: number, provinceName: string) => ({
    ...{ provinceId, provinceName, operatorSalesList: [operator(1, 2), operator(2, 3)] },
  });
  answerWith(platform, 'operatorsByProvinceMap', [province(35, '福建省'), province(36, '江西省')]);
  await openScreen('SupplierAreaBindShow');
  await screen.findByRole('radio', { name: '江西省' });
  await waitFor(() => screen.UNSAFE_getByType(ChinaMap));
  // The map offers no text or role to press, so its handler is called directly; act lets the
  // resulting state settle before the check.
  act(() => screen.UNSAFE_getByType(ChinaMap).props.onPress?.('江西省'));
  expect(screen.getByRole('radio', { name: '江西省' })).toBeChecked();
  // The application for operator 2 doesn't arrive. A new look at the province finds operator 1
  // under way, and taking that for an answer about operator 2 would hide the failure.
  platform.switches.failing['/api/item/advert/application'] = 'unreachable';
  press('开通区域');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
});
