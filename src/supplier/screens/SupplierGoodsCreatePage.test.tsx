/*
 * Drives the goods form against a simulated platform, from typing to what the platform then holds.
 * The tests cover edits, which wait in state.edits until they are released, and new goods, which
 * go straight into state.goods. Many of them lose, hold or fail one answer and then check that
 * nothing is written twice and that the supplier is told the truth. Each test starts on a fresh
 * platform, and the tests for new goods share fillInGoods, which leaves the base price for them to
 * set.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { linePricer } from '../../../server/rules/carts/lines';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  listenTo,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * The log holds every call to the platform; matching by the end of the path lets a test count the
 * requests for one action.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path));
/**
 * Prices one piece as the cart of a buyer at this operator would, so it tells what shops pay and
 * not merely what the goods record says.
 */
const priceOf = (skuId: number, operatorId: number) =>
  linePricer(platform.state, { buyerId: 20008, operatorId })({ id: 1, skuId, quantity: 1 }).price;
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
const open = (itemId: number) => openScreen('SupplierGoodsDetail', { itemId });

test('an edit keeps what the phone does not show, and waits for its release', async () => {
  // The default is evaluated at each call, so rows() reads the goods as they stand at that moment.
  // Only names are compared, since the values are edited.
  const rows = (parameters = platform.state.goods.get(100120)?.parameters) =>
    parameters?.flatMap((group) => group.rows.map(([name]) => name));
  const before = rows();
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
  type('请输入产地', '山东省临沂市');
  type('请输入售价', '60');
  // A barcode takes no decimal point, so this entry must not stick: the field still has to show
  // thirteen digits.
  type('请输入条形码', '690.5');
  expect(screen.getByPlaceholderText('请输入条形码').props.value).toMatch(/^\d{13}$/);
  pressButton('删除包装方式');
  press('确定');
  await seeVanish('包装方式*');
  // In another window somebody has given them another name.
  const goods = platform.state.goods.get(100120);
  // The name changes after the form has loaded, so the submission has to ask about a change made
  // elsewhere before it saves.
  if (goods) platform.state.goods.set(100120, { ...goods, name: '山楂汁' });
  pressButton('提交');
  await screen.findByText(/已在别处被修改/);
  press('确定');
  await waitFor(() => expect(platform.state.edits.size).toBe(1));

  const written = platform.state.edits.get(100120)?.goods;
  // Prices are typed in whole units and kept in hundredths: 60 becomes 6000. The other two amounts
  // were not touched and must come through unchanged.
  expect(written?.skus[0]).toMatchObject({ price: 6000, basePrice: 4680, retailPrice: 550 });
  // Flags that the platform writes as texts go back as texts.
  expect(written?.isNotReturnable).toBe(false);
  // The third entry of the row was not visible in the form, yet it has to survive the edit of the
  // value beside it.
  expect(written?.parameters?.[0]?.rows[0]).toEqual(['产地', '山东省临沂市', 1901]);
  expect(rows(written?.parameters)).toEqual(before?.filter((name) => name !== '包装方式'));
  // The live goods still have their old rows, including 包装方式, because the edit is stored apart
  // until its release.
  expect(rows()).toEqual(before);

  await arriveAt('SupplierGoodsDetail');
  fireEvent.press(await screen.findByRole('button', { name: '发布修改' }));
  tick('京禾商贸朝阳运营中心');
  pressButton('发布');
  await screen.findByText('发布成功');
  // The release brings the edited price to the ticked centre: 60 typed is 6000 in its cart.
  expect(priceOf(100120, 1004)).toBe(6000);
});

test('attributes keep their names and groups, though the platform told none of them', async () => {
  const itemId = 201903;
  // Taken before the form opens, so that the comparison at the end covers the whole trip through
  // loading and saving.
  const before = platform.state.goods.get(itemId)?.parameters;
  expect(before).toHaveLength(3);
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId });
  await screen.findByPlaceholderText('请输入售价');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  press('确定');
  await arriveAt('SupplierGoodsDetail');
  expect(platform.state.edits.get(itemId)?.goods.parameters).toEqual(before);
});

test('an edit whose answer was lost is no change that was made elsewhere', async () => {
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
  type('请输入售价', '60');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  // The platform stores this edit with price 60, but the form hears nothing of it. The record
  // therefore differs from what was loaded, through the supplier's own doing.
  loseAnswer('/api/item/all');
  press('确定');
  await screen.findByText(/网络似乎有点慢/);
  type('请输入售价', '65');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  expect(screen.queryByText(/已在别处被修改/)).toBeNull();
  press('确定');
  await arriveAt('SupplierGoodsDetail');
  // The second try replaces the first: 65 typed is 6500, not the 6000 that was stored when the
  // answer got lost.
  expect(platform.state.edits.get(100120)?.goods.skus[0]?.price).toBe(6500);
});

test('an edit that is thrown away asks and sends nothing more; what was saved all the same is told', async () => {
  await open(100120);
  const edit = async () => {
    fireEvent.press(await screen.findByRole('button', { name: '编辑商品' }));
    await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
    type('请输入售价', '600');
  };
  // Leaves by the back button and confirms. The wording of the question differs by stage, so each
  // caller passes the one it expects.
  const leaveBy = async (question: RegExp) => {
    // The detail page stays mounted under the form, so of several back buttons the last belongs to
    // the page in front.
    fireEvent.press(screen.getAllByRole('button', { name: '返回' }).at(-1) as never);
    await screen.findByText(question);
    press('确定');
    await arriveAt('SupplierGoodsDetail');
  };
  await edit();
  // The check is held back, he leaves, and only then does it answer. Its late answer must not open
  // the question about submitting over the detail page.
  const letCheckGo = hold(platform, '/check-again-update');
  pressButton('提交');
  await waitFor(() => expect(calls('/check-again-update')).toHaveLength(1));
  await leaveBy(/填写内容将会被清空/);
  await letCheckGo();
  expect(screen.queryByText('您确定要提交修改？')).toBeNull();

  await edit();
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  // Now the edit is confirmed and under way when he leaves. It can't be recalled, so the question
  // warns of that, and once the save ends a message tells of it and the detail page offers the
  // release.
  const letEditGo = hold(platform, '/api/item/all');
  press('确定');
  await waitFor(() => expect(calls('/api/item/all')).toHaveLength(1));
  await leaveBy(/仍可能被保存/);
  await letEditGo();
  expect(await screen.findByText('商品已保存，发布前请核对')).toBeTruthy();
  expect(await screen.findByRole('button', { name: '发布修改' })).toBeTruthy();
});

test('no form without what it needs: attributes, one SKU, a category', async () => {
  const path = '/api/seller/item/category-attribute/1010401';
  // Without the attributes the form could not be shown in full, so the page offers no submit
  // button at all.
  platform.switches.failing[path] = 500;
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  expect(await screen.findByText('内容加载失败')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();

  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 200001 });
  expect(await screen.findByText('移动端仅限单规格商品,多规格请前往PC端设置')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();

  // With neither an item nor a category there is nothing to fill in, and the page gives way to the
  // choice of a category.
  await openScreen('SupplierGoodsCreatePage', {});
  await arriveAt('SupplierCategorySelection');
});

/** A form for new goods with all but a price that holds. */
async function fillInGoods(
  path = '已选择  水饮 > 果汁 > 果汁类',
  sourcePage?: 'SupplierAreaManagerCover',
) {
  // Starts to listen before the page opens, so that the last request heard is the search for the
  // typed brand.
  const searched = listenTo(platform, '/api/brands');
  await openScreen('SupplierGoodsCreatePage', {
    sourcePage,
    categoryIds: { levelOne: { id: 1001 }, levelTwo: { id: 10104 }, levelThree: { id: 1010401 } },
  });
  await screen.findByText(path);
  type('请输入商品名称', '野樱莓汁 300ml');
  fireEvent.press(screen.getByRole('button', { name: '品牌 请选择品牌' }));
  fireEvent(await screen.findByPlaceholderText('请输入品牌'), 'submitEditing', {
    nativeEvent: { text: '绿源' },
  });
  fireEvent.press(await screen.findByRole('radio', { name: '绿源' }));
  expect(searched.at(-1)).toEqual({ count: '20', name: '绿源' });
  // Waits for the counter after each picture, so the second is not added before the first has
  // arrived.
  for (const count of ['1/9', '2/9']) {
    standIns.next('picture', 'camera');
    await act(async () => pressButton('添加图片'));
    await screen.findByText(count);
  }
  type('请输入产地', '辽宁省丹东市');
  type('请输入条形码', '6901234567892');
  // Zero is refused on purpose; each test sets its own base price, which has to lie below the
  // selling price of 50.
  type('请输入底价', '0');
  type('请输入售价', '50');
  // Confirms each picker without choosing, so the tests may rely on some value being there but not
  // on which one.
  for (const name of ['保质期', '包装方式']) {
    pressButton(`${name} 请选择${name}`);
    press('确定');
  }
  type('请输入生产许可证编号', 'SC10621060000001');
}

test('goods that came late are shown to who sends them under another name', async () => {
  await fillInGoods();
  type('请输入底价', '40');
  const looked = listenTo(platform, '/searchItemStatistics');
  const { handle } = platform;
  // The real handler runs first, so the goods do exist when the error is thrown. The search is cut
  // off from that moment too, so the form can't find out at once that they were created.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (request.method !== 'POST' || !request.url.endsWith('/api/item')) return answer;
    platform.switches.failing.searchItemStatistics = 'unreachable';
    throw new TypeError('Network request failed');
  };
  pressButton('提交');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  platform.handle = handle;
  type('请输入商品名称', '树莓汁 300ml');
  pressButton('提交');
  fireEvent.press(await screen.findByText('去查看'));
  await arriveAt('SupplierGoodsDetail');
  // Those that nobody has bought yet come first.
  const former = { name: '野樱莓汁 300ml', sortField: '2' };
  // The search uses the name of the first try, not the one now in the field, because goods that
  // came late carry the old name.
  expect(looked).toContainEqual({ ...former, pageNo: '1', pageSize: '10' });
  await screen.findByText(/野樱莓汁 300ml/);
  // The shared ending matches both 野樱莓汁 300ml and 树莓汁 300ml, so a count of one proves that the
  // second submission created nothing.
  const created = [...platform.state.goods.values()].filter(({ name }) =>
    name.includes('莓汁 300ml'),
  );
  expect(created).toHaveLength(1);
});

test('goods that were there before are not taken for a try that came late', async () => {
  await fillInGoods();
  type('请输入底价', '40');
  // Unlike a lost answer, the request does not get through here, so the second submission has to
  // go ahead instead of pointing to earlier goods.
  platform.switches.failing['/api/item'] = 'unreachable';
  pressButton('提交');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  type('请输入商品名称', '果味汽水');
  pressButton('提交');
  await arriveAt('MainForSupplier');
});

test('goods belong to the chosen category also where nobody can tell what lies above it', async () => {
  platform.switches.failing['/api/backCategories/ancestors'] = 500;
  // The shown path stays empty because the ancestors failed to load, but the ids from the route
  // are still there to be sent.
  await fillInGoods('已选择  ', 'SupplierAreaManagerCover');
  type('请输入底价', '40');
  const sent = listenTo(platform, '/api/item');
  pressButton('提交');
  // From there he came, and there he needs them.
  await arriveAt('SupplierAreaManager');
  // Goods made on the way from another page are not announced to the goods list; that happens only
  // without a sourcePage.
  expect(store.get('createdGoods')).toBeUndefined();
  expect(sent[0]).toMatchObject({
    item: { categoryId: 1010401, extra: { categoryList: '[1001,10104,1010401]' } },
  });
});

test('new goods are created once, though the first answer is lost', async () => {
  await fillInGoods();
  const submit = () => pressButton('提交');
  submit();
  expect(await screen.findByText('底价不能为0')).toBeTruthy();
  type('请输入底价', '50');
  submit();
  // The selling price has to be strictly higher: 50 against 50 is refused, 50 against 39.99
  // passes.
  expect(await screen.findByText('售价必须大于底价!')).toBeTruthy();

  type('请输入底价', '39.99');
  type('请输入计量单位，默认为pcs', '瓶');
  type('请输入建议零售价', '5.5');
  type('请输入建议零售价单位', '罐');
  // One submission must suffice: although its answer is lost, the page moves on by itself and the
  // goods exist once.
  loseAnswer('/api/item');
  submit();
  await arriveAt('MainForSupplier');
  expect(store.get('createdGoods')?.name).toBe('野樱莓汁 300ml');
  const created = [...platform.state.goods.values()].filter(({ name }) => name.includes('野樱莓'));
  expect(created).toHaveLength(1);
  expect(created).toMatchObject([
    {
      ...{ name: '野樱莓汁 300ml', brand: '绿源', unit: '瓶', vendorId: 20005 },
      pictures: [expect.stringContaining('/uploads/'), expect.stringContaining('/uploads/')],
    },
  ]);
  expect(created[0]?.skus).toMatchObject([
    {
      ...{ barcode: '6901234567892', basePrice: 3999, price: 5000, listings: {} },
      ...{ retailPrice: 550, retailUnit: '罐' },
    },
  ]);
  // A row starts with name and value; fromEntries ignores whatever follows them, and the groups
  // are flattened because only the content counts here.
  const told = created[0]?.parameters?.flatMap(({ rows }) => rows) ?? [];
  expect(Object.fromEntries(told)).toMatchObject({
    ...{ 产地: '辽宁省丹东市', 生产许可证编号: 'SC10621060000001' },
    ...{ 保质期: expect.stringMatching(/./), 包装方式: expect.stringMatching(/./) },
  });
});
