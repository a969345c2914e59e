/*
 * Drives the exchange board and its publishing form as a shop would, by pressing, typing and
 * waiting for texts, and then compares the records that the simulated platform holds. `openBoard`
 * starts the platform, stores the shop's id and opens the board; the tests read and change the
 * platform's arrays directly, so a change made there stands for what another phone did. Helpers
 * such as `hold`, `loseAnswer` and `switches.failing` disturb the network, and have to be set
 * before the press whose request they concern. The last two tables skip the screens and check how
 * form values become a draft.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as dialler from '@/device/dialler';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { holdsAll } from '@/kernel/sending';
import { appStorage } from '@/kernel/storage';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  letTimePass,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import { createExchange, type ListingDraft } from '../api';
import { draftOf, type ListingValues, typedPrice, valuesOf } from '../lib/listingForm';

/**
 * These two ids pick the one certification under which the shop is known to this operator.
 */
const SHOP_OWNER = 20001;
const OPERATOR = 1001;

/** The board as its visitor's shop sees it. */
async function openBoard(tab?: string) {
  // The platform comes first: the shop's id is read from its state, and must be in storage before
  // the screen opens.
  const platform = await startPlatform('certified shop');
  const { exchange, certifications } = platform.state;
  const shop = certifications.find(
    ({ buyerId, sellerId }) => buyerId === SHOP_OWNER && sellerId === OPERATOR,
  );
  // A certification that is not found gives `NaN`, which equals no `shopId`, so both own lists
  // below would be empty.
  const shopId = Number(shop?.id);
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ authId: shopId }));
  await openScreen('ExchangeGoods');
  await screen.findAllByText('茶小憩冰红茶500ml');
  if (tab) fireEvent.press(screen.getByRole('tab', { name: tab }));
  return {
    ...platform,
    platform,
    exchange,
    // A function, since each call filters the present listings and so sees what was added or
    // deleted. The entries are the platform's own objects: to change one is to change the stored
    // listing.
    ownListings: () => exchange.listings.filter((listing) => listing.shopId === shopId),
    ownWants: () => exchange.wants.filter((want) => want.shopId === shopId),
  };
}

/**
 * Waits until at least one such button is there, then takes the topmost of possibly many.
 */
const firstButton = (name: string) => screen.findAllByRole('button', { name }).then(([one]) => one);
const pressFirst = async (name: string) => fireEvent.press((await firstButton(name)) as never);

describe('wants', () => {
  test('two taps and a lost answer leave one want, and show whom to call', async () => {
    const { ownWants, log } = await openBoard();
    const before = ownWants().length;
    await pressFirst('我想要');
    const field = await screen.findByLabelText('留给对方的手机号');
    fireEvent.changeText(field, '138-0000');
    pressButton('确定');
    await screen.findByText('请输入正确的手机号');
    // The refusal happens before sending: no request to create a want may be in the log.
    expect(log.some(({ path }) => path.endsWith('want/record/create'))).toBe(false);

    // The country code, blank and hyphens are dropped on the way: the want must hold
    // "13800000099".
    fireEvent.changeText(field, '+86 138-0000-0099');
    loseAnswer('want/record/create');
    // The second tap follows without a wait, so it falls into the time in which the first is still
    // being sent.
    pressButton('确定');
    pressButton('确定');
    await screen.findByText('卖家联系方式');
    expect(ownWants()).toHaveLength(before + 1);
    expect(ownWants().at(-1)).toMatchObject({ contactWay: '13800000099', status: 0 });

    const dial = jest.spyOn(dialler, 'dial').mockResolvedValue();
    pressButton('联系卖家');
    // Lets pending work finish first, so that a call set off by the tap would have been counted by
    // the next line.
    await act(async () => {});
    expect(dial).not.toHaveBeenCalled();
    // A tap right after the contact appears does not dial, so the one that was meant for the
    // former button can't start a call. One second later the same button works.
    letTimePass(1000);
    pressButton('联系卖家');
    await waitFor(() => expect(dial).toHaveBeenCalledTimes(1));
  });

  test('of a listing that was taken down meanwhile shows that it is', async () => {
    const { exchange } = await openBoard();
    await pressFirst('我想要');
    // The board has been drawn by now and still offers the listings; status 2 is what a delisted
    // one has.
    for (const listing of exchange.listings) listing.status = 2;
    await screen.findByLabelText('留给对方的手机号');
    pressButton('确定');
    await screen.findByText('该货品已下架');
    await seeVanish('留给对方的手机号');
    // A plain string matches a whole text, so the message "该货品已下架" does not count here. More than
    // one match shows that the other cards have been brought up to date too.
    expect((await screen.findAllByText('已下架')).length).toBeGreaterThan(1);
  });

  test('deleting one leaves the listing to its owner', async () => {
    const { ownWants, exchange } = await openBoard('收藏');
    await screen.findAllByText('查看联系方式');
    // Both counts are taken before the deletion: the wants must drop by one, the listings not at
    // all.
    const [count, listings] = [ownWants().length, exchange.listings.length];
    await pressFirst('删除');
    await screen.findByText('是否删除该货品？');
    pressButton('确认');
    await waitFor(() => expect(ownWants()).toHaveLength(count - 1));
    expect(exchange.listings).toHaveLength(listings);
  });

  test('the owner sees what is new before it is marked as seen', async () => {
    const { exchange, platform } = await openBoard('我的');
    // Keeps back the answer with the wanting shops, so that the time before the owner sees them
    // can be examined.
    const letGo = hold(platform, 'want/record/goods/page');
    const unread = await screen.findByRole('button', { name: '99+人想要，有新消息' });
    // A copy of an unread want, given to another shop, raises the count from 120 to 121. As it
    // arrives after the board was loaded, 121 can come from the held answer alone.
    const newest = exchange.wants.find(({ status }) => status === 0);
    if (newest) exchange.wants.push({ ...newest, id: 1, shopId: 1 });
    fireEvent.press(unread);
    await screen.findByText('120人想要该商品');
    // While the answer is held, more than 99 wants are still unread: opening the list must not
    // mark them before they are shown.
    expect(exchange.wants.filter(({ status }) => status === 0).length).toBeGreaterThan(99);
    await letGo();
    await screen.findByText('121人想要该商品');
    expect((await screen.findAllByLabelText('有新消息')).length).toBeGreaterThan(1);
    pressButton('关闭');
    // Once the list is closed the button has lost its "有新消息", though the count stays capped at
    // "99+".
    await screen.findByRole('button', { name: '99+人想要' });
  });
});

describe('own listings', () => {
  test('have their three buttons, and come back once they are delisted', async () => {
    const { ownListings } = await openBoard('我的');
    // Waits for the own listings; without it, the absence of "我想要" could be seen too early and
    // prove nothing.
    await screen.findByRole('button', { name: '99+人想要，有新消息' });
    expect(screen.queryByText('我想要')).toBeNull();
    const before = ownListings().filter(({ status }) => status === 2).length;
    await pressFirst('下架');
    await screen.findByText('是否下架该货品？');
    pressButton('确认');
    await screen.findByText('下架成功');
    expect(ownListings().filter(({ status }) => status === 2)).toHaveLength(before + 1);
  });

  test('go one by one', async () => {
    const { ownListings } = await openBoard('我的');
    await screen.findByRole('button', { name: '99+人想要，有新消息' });
    const before = ownListings();
    // Takes the second button, as deleting the first entry by mistake would pass unnoticed if the
    // first were chosen.
    fireEvent.press(screen.getAllByRole('button', { name: '删除' })[1] as never);
    await screen.findByText('是否删除该货品？');
    pressButton('确认');
    await screen.findByText('删除成功');
    // Compares the whole list, so that the neighbours must be unchanged and in their order.
    expect(ownListings()).toEqual(before.filter((_, at) => at !== 1));
  });

  test('a list that could not be loaded is not called empty', async () => {
    const { switches } = await openBoard();
    // Set after the board has opened, so that it hits the request which the tab sends and not
    // those of the start.
    switches.failing = { 'exchange/user/page': 500 };
    fireEvent.press(screen.getByRole('tab', { name: '我的' }));
    await screen.findByText('重新加载');
    expect(screen.queryByText(/还没有发现商品/)).toBeNull();
  });
});

describe('the form', () => {
  const fill = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text);

  test('publishes once, within the limits, and shows it on the board', async () => {
    const { ownListings } = await openBoard();
    const count = ownListings().length;
    press('我要换货');
    await arriveAt('ExchangePublish');
    // The contact is filled in from the shop's papers after the form opens. Typing starts once
    // that is done.
    await waitFor(() => expect(screen.getByLabelText('联系人').props.value).toBe('林婉清'));

    fill('货品名称', '高仿可乐');
    press('发布');
    await screen.findByText('请选择单位');
    pressButton('单位 请选择');
    // Four characters go in and the button below reads "大箱子": a unit is cut to three.
    fill('自定义单位', '大箱子装');
    fireEvent.press(screen.getByRole('radio', { name: '自定义' }));
    pressButton('确定');
    await screen.findByRole('button', { name: '单位 大箱子' });
    press('6个月以上');
    fill('备注', '可送货到朝阳区内');
    press('发布');
    await screen.findByText('高仿为敏感词信息，请修改');
    // Neither the missing unit nor the refused word in the name has left a listing behind.
    expect(ownListings()).toHaveLength(count);

    fill('货品名称', '北岸汽水 330ml');
    // Above the limit: 1200 is stored as 999. The price of 1.23 is stored in hundredths, as 123.
    fill('数量', '1200');
    fill('出货价', '1.23');
    // An emptied contact must stay empty and not be filled from the papers again.
    fill('联系人', '');
    loseAnswer('exchange/create');
    press('发布');
    press('发布');
    await arriveAt('ExchangeGoods');
    await screen.findByText('北岸汽水 330ml');
    // One more listing, in spite of two taps and a lost answer.
    expect(ownListings()).toHaveLength(count + 1);
    expect(ownListings().at(-1)).toMatchObject({
      ...{ goodsName: '北岸汽水 330ml', quantity: 999, unit: '大箱子', price: 123 },
      ...{ residueValidPeriod: '6个月以上', remark: '可送货到朝阳区内', status: 1 },
      ...{ contactPerson: '', contactWay: '13800000001' },
    });
  });

  test('a changed form asks whether he looks at what has come late of the first one', async () => {
    const { ownListings, switches } = await openBoard();
    press('我要换货');
    await waitFor(() => expect(screen.getByLabelText('联系人').props.value).toBe('林婉清'));
    fill('货品名称', '北岸汽水 330ml');
    pressButton('单位 请选择');
    fireEvent.press(await screen.findByRole('radio', { name: '箱' }));
    pressButton('确定');
    press('6个月以上');
    // Counted before the first attempt, so that a listing which arrives late is included in the
    // difference.
    const count = ownListings().length;
    switches.failing['exchange/create'] = 'unreachable';
    press('发布');
    await screen.findByText(/网络似乎有点慢/);
    switches.failing = {};
    const first = {
      goodsName: '北岸汽水 330ml',
      unit: '箱',
      quantity: 1,
      contactPerson: '林婉清',
      contactWay: '13800000001',
    };
    // Plays the late arrival of the first form: the same values are stored through the API, past
    // the screen.
    await createExchange(draftOf({ ...first, residueValidPeriod: '6个月以上' }, {}));
    // With another quantity the form is no longer the one sent before, so it can't simply be taken
    // for the listing that arrived.
    fill('数量', '5');
    press('发布');
    fireEvent.press(await screen.findByText('去查看'));
    await arriveAt('ExchangeGoods');
    await screen.findByText('北岸汽水 330ml');
    // He chose to look, so the late listing is there and the changed form has not been added to
    // it.
    expect(ownListings()).toHaveLength(count + 1);
  });

  test('opened by a link it leads to the own listings', async () => {
    const { ownListings } = await openBoard();
    // One with a remark, so that the comparison below would notice if saving dropped it.
    const own = ownListings().find(({ remark }) => remark);
    // A copy is needed because `own` is the stored object itself and is changed by the saving.
    const before = { ...own };
    await openScreen('ExchangePublish', { id: own?.id });
    await waitFor(() => expect(screen.getByLabelText('货品名称').props.value).toBeTruthy());
    fill('货品名称', '北岸汽水 330ml');
    press('发布');
    await arriveAt('ExchangeGoods');
    await screen.findByText('北岸汽水 330ml');
    expect(own).toEqual({
      ...before,
      goodsName: '北岸汽水 330ml',
      updatedAt: expect.any(Number),
    });
    // The board was opened without a choice of tab. That "我的" is selected shows that the form led
    // to a board of its own with `tab: 2`.
    expect(screen.getByRole('tab', { name: '我的' })).toBeSelected();
  });

  test('keeps what another phone has changed since the board was opened', async () => {
    const { ownListings } = await openBoard('我的');
    await screen.findByRole('button', { name: '99+人想要，有新消息' });
    const [newest] = ownListings();
    // Changed after the board was loaded, so the card still has the old quantity. Were the form
    // filled from the card, saving the remark would overwrite the 3.
    if (newest) newest.quantity = 3;
    await pressFirst('编辑');
    await waitFor(() => expect(screen.getByLabelText('货品名称').props.value).toBeTruthy());
    fill('备注', '自提');
    press('发布');
    await arriveAt('ExchangeGoods');
    expect(newest).toMatchObject({ remark: '自提', quantity: 3 });
  });

  test('opens for no shop that would fill it in vain', async () => {
    await startPlatform('new shop');
    await openScreen('ExchangeGoods');
    await screen.findByText('门店通过认证后才能换货');
    // The way to the form is missing, not just refused after filling it in.
    expect(screen.queryByText('我要换货')).toBeNull();
    press('去认证');
    await arriveAt('UserAuth');
  });

  test('the contact of the papers replaces nothing that was typed, nor that of a listing', async () => {
    const { platform, ownListings } = await openBoard('我的');
    const [newest] = ownListings();
    if (newest) newest.contactPerson = '店长小林';
    await screen.findByRole('button', { name: '99+人想要，有新消息' });
    // The answer with the contact is held until something has been typed.
    const letGo = hold(platform, 'queryByAuthid');
    press('我要换货');
    await screen.findByLabelText('联系人');
    fill('联系人', '王');
    // Typing and clearing leaves the field as empty as before, yet it counts as touched. The
    // untouched phone number is still filled in when the answer comes.
    fill('联系人', '');
    await letGo();
    await waitFor(() => expect(screen.getByLabelText('联系方式').props.value).toBe('13800000001'));
    expect(screen.getByLabelText('联系人').props.value).toBe('');

    await act(async () => pressButton('返回'));
    fireEvent.press(screen.getByRole('tab', { name: '发现' }));
    fireEvent.press(screen.getByRole('tab', { name: '我的' }));
    await screen.findByRole('button', { name: '99+人想要，有新消息' });
    await pressFirst('编辑');
    // A listing that has a contact keeps it, though the papers name "林婉清".
    await waitFor(() => expect(screen.getByLabelText('联系人').props.value).toBe('店长小林'));
    await seeVanish('单位 请选择');
  });

  // Each row holds the text before a key, the text after it, and the price in hundredths. A third
  // decimal is refused, so "1.234" stays 1.23 and gives 123; "10000" is held at 9999 and gives
  // 999900; "05" reads as 5 and gives 500.
  test.each([
    ['1.23', '1.234', 123],
    ['1.2', '1.2.', 120],
    ['12', '.12', 12],
    ['', '.', 0],
    ['.', '.5', 50],
    ['0', '05', 500],
    ['1000', '10000', 999900],
    ['', '¥12.5', 1250],
  ])('a price of "%s" that becomes "%s" is sent as %i', (former, typed, fen) => {
    const price = typedPrice(typed, former);
    expect(draftOf({ ...valuesOf({}), goodsName: '', price } as ListingValues, {}).price).toBe(fen);
  });

  // Opening and saving a listing unchanged must not alter its price: 12345 becomes a text in the
  // form and 12345 again in the draft, while `null` is sent as 0.
  test.each([[0], [null], [12345], [1999]])(
    'a listing that costs %s is sent as it was',
    (price) => {
      const listing = {
        id: 15001,
        goodsName: '可乐',
        quantity: 3,
        unit: '箱',
        residueValidPeriod: '3个月内',
        price,
        contactPerson: null,
        contactWay: '13800000001',
        remark: null,
        status: 2,
        updatedAt: 0,
        collectStatus: 0,
        wantCount: 0,
        isUnread: false,
      };
      const draft: ListingDraft = draftOf(valuesOf(listing) as ListingValues, listing);
      expect(draft).toMatchObject({ id: 15001, status: 2, price: price ?? 0 });
      // The stored listing counts as holding the draft although its empty fields are `null`. A
      // different quantity, 4 against 3, is enough to say that it does not.
      expect(holdsAll(listing, draft)).toBe(true);
      expect(holdsAll({ ...listing, quantity: 4 }, draft)).toBe(false);
    },
  );
});
