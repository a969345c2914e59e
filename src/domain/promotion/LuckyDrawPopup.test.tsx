/*
 * Runs the prize wheel inside a small parent against a simulated platform, and checks what the
 * user sees and how many draws were sent. `openWheel` prepares platform, user and first record,
 * and `Owner` plays the parent that keeps the record and hides the wheel. Several tests hold back,
 * lose or alter an answer, to fix the order in which the prize, the new record and the closing may
 * happen. The last one checks the resting angle alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { store } from '@/kernel/store';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { hold, loseAnswer, press, pressButton } from '../../../tests/support/steps';
import LuckyDrawPopup from './LuckyDrawPopup';
import { getShowPrizeModal, type LuckyDrawInfo, PrizeType } from './luckyDraw';
import { restAngle } from './usePrizeWheel';

/**
 * Counts the draw requests that reached the log, which shows whether a press was sent or
 * swallowed.
 */
const drawn = ({ log }: { log: { path: string }[] }) =>
  log.filter(({ path }) => path.endsWith('//luckDraw')).length;

type OwnerProps = { first: LuckyDrawInfo; load: () => Promise<LuckyDrawInfo> };

/**
 * `setShown` serves directly as `setLuckDraw`, so a false from the popup swaps it for the text
 * 没有转盘. The tests look for that text to know that the parent was told to close.
 */
function Owner({ first, load }: OwnerProps) {
  const [data, setData] = useState(first);
  const [isShown, setShown] = useState(true);
  if (!isShown) return <Text>没有转盘</Text>;
  const refresh = async () => setData(await load());
  return <LuckyDrawPopup data={data} setLuckDraw={setShown} setShowPrizeDialog={refresh} />;
}

/** Two draws are left: the first wins a coupon, the second goods. */
async function openWheel(change = (wheel: LuckyDrawInfo) => wheel) {
  const platform = await startPlatform('certified shop');
  Object.assign(platform.state, { visitor: 20009 });
  await renderInApp(<Text>主页</Text>);
  await act(() => store.reload('authUser'));
  // `change` is applied to every record, the first and the reloaded ones, so an altered wheel
  // stays altered after a draw.
  const load = async () => change((await getShowPrizeModal(1, 0)) ?? {});
  const first = await load();
  await renderInApp(<Owner first={first} load={load} />);
  return platform;
}

test('each draw is that of another order, and the prize is the one that was drawn', async () => {
  const platform = await openWheel();
  const draw = await screen.findByRole('button', { name: /立即抽奖\(2\)/ });
  fireEvent.press(draw);
  // The second press comes before the first draw is answered. It must not use up another draw,
  // which the count of 1 below confirms.
  fireEvent.press(draw);
  expect(await screen.findByText('恭喜获得平台满减券')).toBeTruthy();
  expect(drawn(platform)).toBe(1);
  fireEvent.press(screen.getByLabelText('关闭'));

  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖\(1\)/ }));
  // The new record names no prizes any more: those of the draw count.
  expect(await screen.findByText('恭喜获得便携牙具盒')).toBeTruthy();
  expect(platform.state.draws.filter(({ drawnAt }) => drawnAt)).toHaveLength(2);
  fireEvent.press(screen.getByText('开心收下'));
  // With no draws left the button can still be pressed, but it answers with a note, and the count
  // of requests stays at 2.
  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖\(0\)/ }));
  expect(await screen.findByText('抽奖次数已用完')).toBeTruthy();
  expect(drawn(platform)).toBe(2);
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(await screen.findByText('没有转盘')).toBeTruthy();
});

test('the prize waits neither for the new record nor for an open wheel', async () => {
  const platform = await openWheel();
  // Just the reload of the record is held back. The prize has to appear although the parent is
  // still waiting for its new data.
  const letRecordCome = hold(platform, 'turntable');
  pressButton('立即抽奖(2)');
  expect(await screen.findByText('恭喜获得平台满减券')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('关闭'));
  await letRecordCome();
  await screen.findByRole('button', { name: /立即抽奖\(1\)/ });

  const letPrizeCome = hold(platform, 'luckDraw//luckDraw');
  pressButton('立即抽奖(1)');
  // Closing in the middle of a draw hides the wheel at once, but the parent hears of it only after
  // the prize has been shown and accepted. Otherwise the popup would be unmounted and the prize
  // never seen.
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(screen.queryByRole('button', { name: /立即抽奖/ })).toBeNull();
  await letPrizeCome();
  expect(await screen.findByText('恭喜获得便携牙具盒')).toBeTruthy();
  press('开心收下');
  expect(await screen.findByText('没有转盘')).toBeTruthy();
});

test('who has closed the wheel is not brought back to read that he has won nothing', async () => {
  const platform = await openWheel((wheel) => ({
    ...wheel,
    prizeItems: wheel.prizeItems?.map((item) => ({ ...item, type: PrizeType.nothing })),
  }));
  const letPrizeCome = hold(platform, 'luckDraw//luckDraw');
  pressButton('立即抽奖(2)');
  fireEvent.press(screen.getByLabelText('关闭'));
  // Notes on each round of the waiting whether a button was on the screen. A popup that flashed up
  // briefly would be missed by a single look at the end.
  const shown = jest.fn();
  await letPrizeCome();
  await waitFor(() => {
    shown(screen.queryByRole('button'));
    expect(screen.getByText('没有转盘')).toBeTruthy();
  });
  expect(shown.mock.calls.filter(([button]) => button)).toEqual([]);
});

test.each([
  ['', []],
  [', also where the new record names no orders', ['orderIds']],
])('who does not learn what he has won reads where it is%s', async (_, missing) => {
  const platform = await openWheel();
  const { handle } = platform;
  // Replaced after the wheel is open, so the first record still has its orders and just the later
  // ones lose the listed fields.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (!request.url.includes('turntable')) return answer;
    const record = await answer.json();
    for (const field of missing) delete record.data[field];
    return Response.json(record);
  };
  const draw = await screen.findByRole('button', { name: /立即抽奖\(2\)/ });
  // The platform carries out the draw but its answer gets lost. The user must read that the draw
  // is done, not that the network is slow, and the request must not be repeated.
  loseAnswer('luckDraw');
  fireEvent.press(draw);
  expect(await screen.findByText(/本次抽奖已完成/)).toBeTruthy();
  expect(screen.queryByText(/网络似乎有点慢/)).toBeNull();
  expect(await screen.findByRole('button', { name: /立即抽奖\(1\)/ })).toBeTruthy();
  expect(drawn(platform)).toBe(1);
});

test('a draw that needs no order, and never arrived, is not called done', async () => {
  // Without order ids the records cannot tell whether an order was used for the draw, so here the
  // network message is the right one.
  const platform = await openWheel((wheel) => ({ ...wheel, orderIds: undefined }));
  platform.switches.failing = { '/api/promotion/luckDraw/webCommon//luckDraw': 'unreachable' };
  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖\(2\)/ }));
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  expect(screen.queryByText(/本次抽奖已完成/)).toBeNull();
});

test('a prize that is not on the wheel is none, and the next draw is open', async () => {
  // Keeps just the items of type 1, so the coupon that the platform draws has no slot on this
  // wheel.
  const others = (wheel: LuckyDrawInfo): LuckyDrawInfo => ({
    ...wheel,
    prizeItems: wheel.prizeItems?.filter(({ type }) => type === 1),
  });
  const platform = await openWheel(others);
  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖\(2\)/ }));
  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖\(1\)/ }));
  expect(screen.queryByText(/恭喜获得/)).toBeNull();
  // The press is repeated until a second request is logged, as one that comes while the wheel is
  // still busy may do nothing.
  await waitFor(() => {
    fireEvent.press(screen.getByRole('button', { name: /立即抽奖/ }));
    expect(drawn(platform)).toBe(2);
  });
});

test('the wheel rests with its prize at the top', () => {
  // Slot 6 lies 6 * 360 / 7 = 308.57 degrees round the wheel, and 1080 - 308.57 = 771.43. Slot 0
  // takes three whole turns, and so does -1, the index of a prize that was not found.
  expect(restAngle(6)).toBeCloseTo(771.43);
  expect(restAngle(0)).toBe(1080);
  expect(restAngle(-1)).toBe(1080);
});
