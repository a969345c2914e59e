/*
 * Drives the invoice screens against a simulated platform, with the app's real store in between.
 * Each test starts the platform from a named seed, opens one screen and acts through labels and
 * roles. The outcome is then read from the store, the platform's state or its request log. The
 * store holds the choice for an order not yet placed, while the state holds titles and purchases.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { store } from '@/kernel/store';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish, type } from '../../../tests/support/steps';

const titlesOf = ({ state }: Awaited<ReturnType<typeof startPlatform>>, userId = 20001) =>
  state.invoiceTitles.filter((title) => title.userId === userId);

test('a new company title is chosen for the order', async () => {
  await startPlatform('new shop');
  await openScreen('InvoiceSelect', { from: 'preorder' });
  // The address is there to show that choosing an invoice adds to this record instead of replacing
  // it; the last check expects both.
  store.set('preOrderCommonData', { selectedAddressId: 1 });
  await screen.findByText('您暂未添加发票信息~');
  press('新建发票信息');
  fireEvent.press(await screen.findByRole('radio', { name: '公司' }));
  type('公司抬头', '美玲小卖部');
  // Has the right length, 18, so the lower-case letters alone cause the refusal.
  type('纳税人识别码', '92110105ma01a2b3x4');
  press('保存');
  await screen.findByText('请输入15或者18或者20位大写字母、数字组成的纳税人识别码');
  type('纳税人识别码', '92110105MA01A2B3X4');
  press('保存');
  // Pressed twice in a row on purpose: findByText rejects several matches, so a list with two such
  // titles would fail the next step.
  press('保存');
  fireEvent.press(await screen.findByText(/美玲小卖部/));
  await arriveAt('MainForBusiness');
  expect(store.get('preOrderCommonData')).toMatchObject({
    selectedAddressId: 1,
    selectedInvoice: { title: '美玲小卖部', invoiceKind: 2, invoiceType: 2 },
  });
});

test.each([
  ['个人', '电子普通发票', {}, { title: '个人', invoiceKind: 2, invoiceType: 1 }],
  [
    'VAT',
    '增值税专用发票',
    {
      公司抬头: '美玲小卖部',
      纳税人识别码: '92110105MA01A2B3X4',
      注册地址: '幸福路 1 号',
      注册电话: '010-65880018',
      开户银行: '华北商业银行',
      银行账号: '6222000100010001000',
    },
    { title: '美玲小卖部', invoiceKind: 3, regBankAccount: '6222000100010001000' },
  ],
] as const)('a title is made: %s', async (_, kind, texts, expected) => {
  const platform = await startPlatform('new shop');
  await openScreen('InvoiceCreate');
  fireEvent.press(await screen.findByRole('radio', { name: kind }));
  for (const [field, text] of Object.entries(texts)) type(field, text);
  press('保存');
  await arriveAt('MainForBusiness');
  // An array in toMatchObject must also match in length, so this proves that exactly one title was
  // made.
  expect(titlesOf(platform, 20007)).toMatchObject([{ ...expected, isDefault: true }]);
});

test.each([
  ['only goods that allow it get a VAT invoice', 'false', undefined],
  ['a missing invoice is asked for once', 'true', 3103],
] as const)('%s', async (_, supportVAT, expected) => {
  const platform = await startPlatform('certified shop');
  // Taken before the screen opens and read again at the end, which works because the platform
  // changes this same object.
  const purchase = platform.state.purchases.find(
    ({ buyerId, invoiceTitle }) => buyerId === 20001 && !invoiceTitle,
  );
  const order = platform.state.orders.find(({ purchaseId }) => purchaseId === purchase?.id);
  await openScreen('InvoiceSelect', { from: 'order', orderId: order?.id, supportVAT });
  const row = await screen.findByText('增值税专用发票');
  expect(Boolean(screen.queryByText('当前订单商品不能开具增值税专用发票'))).toBe(!expected);
  fireEvent.press(row);
  // The second press must not send a second request; the log is counted below.
  fireEvent.press(row);
  if (expected) await arriveAt('MainForBusiness');
  expect(purchase?.invoiceTitle?.id).toBe(expected);
  const asked = platform.log.filter(({ path }) => path.endsWith('invoice/append'));
  expect(asked).toHaveLength(expected ? 1 : 0);
});

test('what is deleted leaves the order too; another title becomes the default', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('InvoiceList');
  store.set('preOrderCommonData', { selectedInvoice: { id: 3102 } });
  await screen.findByText('电子普通发票');
  // This index counts boxes named 设为默认, the next line's counts every checkbox, so 1 here and 2
  // there both mean title 3103.
  fireEvent.press(screen.getAllByRole('checkbox', { name: '设为默认' })[1] as never);
  await waitFor(() => expect(screen.getAllByRole('checkbox')[2]).toBeChecked());
  fireEvent.press(screen.getAllByRole('button', { name: '删除' })[1] as never);
  await screen.findByText('确定删除吗？');
  pressButton('确定');
  await seeVanish('电子普通发票');
  expect(titlesOf(platform).map(({ id, isDefault }) => [id, isDefault])).toEqual([
    [3101, false],
    [3103, true],
  ]);
  // Title 3102 was the chosen one. The check wants null itself, so a missing record, which gives
  // undefined, would fail.
  expect(store.get('preOrderCommonData')?.selectedInvoice).toBeNull();
});
