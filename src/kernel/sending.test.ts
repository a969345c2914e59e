/*
 * Puts the sending functions through a network that loses calls or answers and delivers some late,
 * and checks what the user is told and what the platform holds in the end. A test builds
 * `network`, whose `send` takes a fate and the effect the call has on plain variables or rows
 * standing for the platform. Between taps `comeLate` delivers what is overdue, and `tell` turns
 * the outcome of a tap into a word to compare. The functions under test keep lost tries in module
 * state that outlives a test, so the user, the record name or the page decides which earlier tries
 * a tap can see.
 */
import { act, renderHook } from '@testing-library/react-native';
import { NavigationService } from './navigation';
import { notify } from './notify';
import { NO_ANSWER, Refusal } from './request';
import { doOnce, gainOnce, holdsAll, save, useCreate, withdraw } from './sending';
import { store } from './store';

/**
 * What becomes of a call: "late" it comes before the user's next tap, "later" before the one after,
 * "between" just ahead of the next call, and "last" after it.
 */
type Fate =
  'good' | 'refused' | 'call lost' | 'answer lost' | 'late' | 'later' | 'between' | 'last';

/** A platform behind a bad network; `act` is what a call does there. */
function network() {
  // Calls that have left the phone but not reached the platform. Their senders were already told
  // that no answer came.
  let onTheWay: { act: () => unknown; fate: Fate }[] = [];
  const arrive = (due: Fate) => {
    const coming = onTheWay.filter(({ fate }) => fate === due);
    // Taken off the list before they run, so that each call takes effect at most once.
    onTheWay = onTheWay.filter(({ fate }) => fate !== due);
    for (const { act } of coming)
      try {
        // A late call may be refused by the platform, say because the order is cancelled already.
        // Nobody is waiting for that answer any more, so it is swallowed and must not fail the
        // test.
        act();
      } catch {}
  };
  // Plays one call. What is due "between" lands first, so it can make this very call be refused.
  // "good" and "answer lost" both take effect at once and differ in what the sender hears; "call
  // lost" never takes effect; the remaining fates wait in `onTheWay`. If `act` itself throws a
  // `Refusal`, that is the platform's answer and reaches the sender.
  const send = async (fate: Fate, act: () => unknown) => {
    arrive('between');
    if (fate === 'refused') throw new Refusal('验证码错误');
    if (fate === 'good' || fate === 'answer lost') act();
    else if (fate !== 'call lost') onTheWay.push({ act, fate });
    if (fate !== 'good') throw new Error(NO_ANSWER);
    // Reached after a good call alone, so a "last" call overwrites what this one has just set.
    arrive('last');
    return true;
  };
  // To be called before each tap. A "later" call becomes "late" only after the late ones have
  // landed, so it survives this tap and lands ahead of the next.
  const comeLate = () => {
    arrive('late');
    onTheWay = onTheWay.map((call) => (call.fate === 'later' ? { ...call, fate: 'late' } : call));
  };
  return { send, comeLate };
}

// Each test has a user of its own: some forms are left for good.
let users = 100;
// Lost tries are remembered by user id in places that no test clears. A fresh id keeps one test's
// unanswered tries from being taken for another's.
beforeEach(() => store.set('user', { id: ++users }));

/** What a tap came to. */
const tell = (sent: Promise<unknown>) =>
  sent.then(
    (answer) => (answer === false ? 'earlier' : 'done'),
    (failure) => (failure instanceof Refusal ? 'refused' : 'failed'),
  );

test('a value that was sent once more, without an answer, does not come after the next one', async () => {
  const { send, comeLate } = network();
  let value = '';
  // Takes several fates because `save` sends twice after an unanswered try: the first is for the
  // call itself, the next for its repetition. When they run out, calls are good.
  const tap = (form: string, ...fates: Fate[]) => {
    comeLate();
    const set = () => {
      value = form;
    };
    return tell(save('twice', () => send(fates.shift() ?? 'good', set)));
  };
  // B is set, but its repetition gets no answer, so B has to stay on the list of unanswered
  // values. C's first call sets C, then B's leftover lands and the value is B again. C's own
  // repetition sets C once more; without it the test would end with B.
  expect([
    await tap('A', 'call lost'),
    await tap('B', 'good', 'last'),
    await tap('C', 'good'),
  ]).toEqual(['failed', 'done', 'done']);
  expect(value).toBe('C');
});

/** The taps of a user: what the form holds, and what becomes of the call. */
type Taps = [form: string, fate: Fate][];

test.each<[taps: Taps, told: string[], kept: string]>([
  [
    [
      ['A', 'call lost'],
      ['A', 'good'],
    ],
    ['failed', 'done'],
    'A',
  ],
  [
    [
      ['A', 'answer lost'],
      ['B', 'good'],
    ],
    ['failed', 'done'],
    'B',
  ],
  [
    [
      ['A', 'late'],
      ['B', 'good'],
    ],
    ['failed', 'done'],
    'B',
  ],
  [
    [
      ['A', 'last'],
      ['B', 'good'],
    ],
    ['failed', 'done'],
    'B',
  ],
  [
    [
      ['A', 'answer lost'],
      ['B', 'call lost'],
      ['C', 'good'],
    ],
    ['failed', 'failed', 'done'],
    'C',
  ],
])('a value that is set: %j', async (taps, told, kept) => {
  const { send, comeLate } = network();
  let value = '';
  const heard: string[] = [];
  for (const [form, fate] of taps) {
    comeLate();
    // The fate in the row is for the first call of a tap. A repetition by `save` finds the list
    // empty and is good.
    const fates = [fate];
    const set = () =>
      send(fates.shift() ?? 'good', () => {
        value = form;
      });
    // The page may have been left in between: nothing of it is asked.
    heard.push(await tell(save('record', set)));
  }
  expect([heard, value]).toEqual([told, kept]);
});

// The late write is played by hand, after every tap is over, to test the check that `save` makes
// five seconds after a value that followed an unanswered one. In the second row B's repetition was
// lost, so B counts as an older try next to A, and a B that turns up is replaced by C. In the
// third row C was never sent from here, so it is left alone.
test.each<[name: string, taps: [form: string, ...Fate[]][], late: string, end: string]>([
  ['an older try that comes after all brings nothing back', [['A', 'call lost'], ['B']], 'A', 'B'],
  [
    'nor does one that was sent once more',
    [['A', 'call lost'], ['B', 'good', 'call lost'], ['C']],
    'B',
    'C',
  ],
  ['what somebody else has written since stays', [['A', 'call lost'], ['B']], 'C', 'C'],
])('%s', async (name, taps, late, end) => {
  jest.useFakeTimers();
  const { send } = network();
  let value = '';
  for (const [text, ...fates] of taps) {
    const set = () => {
      value = text;
    };
    // `read` looks at `value` when it is called, not now, and so sees what was written after the
    // tap.
    const kept = { sent: { text }, read: async () => ({ text: value }) };
    await tell(save(name, () => send(fates.shift() ?? 'good', set), kept));
  }
  expect(value).toBe(taps.at(-1)?.[0]);
  value = late;
  // Well past the five seconds, and the clock moves asynchronously so that reading and sending
  // again can finish before the value is checked.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(value).toBe(end);
  jest.useRealTimers();
});

// The second tap calls `set` twice, as the first try got no answer. Its first call sets A and the
// repetition is refused; that refusal proves the platform has the value, so the tap still counts
// as done.
test('a value that the platform does not take a second time is set', async () => {
  let value = '';
  const set = async () => {
    if (value) throw new Refusal('审核中，不能修改');
    value = 'A';
    return true;
  };
  expect(await tell(save('papers', () => network().send('call lost', set)))).toBe('failed');
  expect(await tell(save('papers', set))).toBe('done');
});

test.each<[fates: Fate[], told: string[]]>([
  [
    ['call lost', 'good'],
    ['failed', 'done'],
  ],
  [['answer lost'], ['done']],
  [
    ['late', 'good'],
    ['failed', 'done'],
  ],
  [
    ['last', 'good'],
    ['failed', 'done'],
  ],
  [
    ['good', 'good'],
    ['done', 'done'],
  ],
])('what can happen once: %j', async (fates, told) => {
  const { send, comeLate } = network();
  let times = 0;
  // The platform's rule: the first call cancels, any further one is refused. So `times` ends at 1
  // whatever the network does, and the interest lies in what the user hears.
  const cancel = () => {
    if (times) throw new Refusal('订单已取消');
    times++;
  };
  const heard: string[] = [];
  for (const fate of fates) {
    comeLate();
    // `doOnce` gets a call that is already under way. In the row "good", "good" the second is
    // refused, yet the order is found cancelled, which is what the user wanted.
    heard.push(await tell(doOnce(send(fate, cancel), async () => times === 1)));
  }
  expect([heard, times]).toEqual([told, 1]);
});

test('a refusal of what has not happened is told', async () => {
  const refuse = async () => {
    throw new Refusal('订单已发货');
  };
  expect(await tell(doOnce(refuse(), async () => false))).toBe('refused');
  const find = async () => ({ state: '已发货' });
  // Finding something is not enough when `wanted` is given: the order exists, but is sent off
  // instead of cancelled. The next line finds the very state that was wanted, and the same refusal
  // turns into success.
  expect(await tell(doOnce(refuse(), find, { state: '已取消' }))).toBe('refused');
  expect(await tell(doOnce(refuse(), find, { state: '已发货' }))).toBe('done');
});

// In the second row the first count is 0 and is kept after the lost answer. The code arrives late,
// the second try is refused as used, and 1 > 0 shows that it has worked. After an answered try the
// count is taken anew: in the last row it is 1 before and after, so the refusal stands.
test.each<[taps: Taps, told: string[], kept: number]>([
  [[['A', 'answer lost']], ['done'], 1],
  [
    [
      ['A', 'late'],
      ['A', 'good'],
    ],
    ['failed', 'done'],
    1,
  ],
  [
    [
      ['A', 'call lost'],
      ['A', 'refused'],
    ],
    ['failed', 'refused'],
    0,
  ],
  // Only what was sent before may have come since.
  [
    [
      ['A', 'late'],
      ['B', 'refused'],
    ],
    ['failed', 'refused'],
    1,
  ],
  [
    [
      ['A', 'between'],
      ['B', 'refused'],
    ],
    ['failed', 'refused'],
    1,
  ],
  [
    [
      ['A', 'good'],
      ['A', 'good'],
    ],
    ['done', 'refused'],
    1,
  ],
])('a code that is redeemed, where only a count tells: %j', async (taps, told, kept) => {
  const { send, comeLate } = network();
  const redeemed: string[] = [];
  const heard: string[] = [];
  for (const [code, fate] of taps) {
    comeLate();
    const redeem = () => {
      if (redeemed.includes(code)) throw new Refusal('兑换码已使用');
      redeemed.push(code);
    };
    const count = async () => redeemed.length;
    heard.push(await tell(gainOnce(code, () => send(fate, redeem), count)));
  }
  expect([heard, redeemed.length]).toEqual([told, kept]);
});

test('of two coupons that are claimed at once, a count does not tell which one has come', async () => {
  let coupons = 0;
  const count = async () => coupons;
  // Filled in by the promise below, whose body runs at once; from then on the test decides when
  // A's answer is lost.
  let lose = () => {};
  const lost = new Promise<never>((_, fail) => {
    lose = () => fail(new Error(NO_ANSWER));
  });
  const slow = tell(gainOnce('A', () => lost, count));
  // B starts while A is still open, which makes both first counts unknown. The coupon that B
  // brings must not be credited to A, although the count has grown from 0 to 1 since A was sent.
  expect(await tell(gainOnce('B', async () => ++coupons, count))).toBe('done');
  lose();
  expect(await slow).toBe('failed');
  const refuse = async () => {
    throw new Refusal('已领完');
  };
  // A's entry outlives its lost answer, and with it the unknown first count, so a second try can't
  // be explained by the count either.
  expect(await tell(gainOnce('A', refuse, count))).toBe('refused');
});

test('a coupon that came while the next one was being counted is not taken for that one', async () => {
  let coupons = 0;
  let tellCount = () => {};
  const slow = new Promise<void>((done) => {
    tellCount = done;
  });
  const first = tell(
    gainOnce(
      'A',
      async () => ++coupons,
      async () => coupons,
    ),
  );
  // B's first count is held back and will say 0, as if taken before A's coupon came; later counts
  // give the true 1. Compared naively, 1 > 0 would make B's refusal a success.
  const counts = [slow.then(() => 0)];
  const refuse = async () => {
    throw new Refusal('已领完');
  };
  const second = tell(gainOnce('B', refuse, async () => counts.pop() ?? coupons));
  expect(await first).toBe('done');
  tellCount();
  expect(await second).toBe('refused');
});

test.each<[taps: Taps, wantsMore: boolean, told: string[], kept: string]>([
  [
    [
      ['A', 'call lost'],
      ['A', 'good'],
    ],
    false,
    ['failed', 'done'],
    'A',
  ],
  [[['A', 'answer lost']], false, ['done'], 'A'],
  [
    [
      ['A', 'late'],
      ['A', 'good'],
    ],
    false,
    ['failed', 'done'],
    'A',
  ],
  [
    [
      ['A', 'call lost'],
      ['B', 'good'],
    ],
    false,
    ['failed', 'done'],
    'B',
  ],
  [
    [
      ['A', 'late'],
      ['B', 'good'],
    ],
    false,
    ['failed', 'looks'],
    'A',
  ],
  [
    [
      ['A', 'late'],
      ['B', 'good'],
    ],
    true,
    ['failed', 'done'],
    'AB',
  ],
  // What has come late is not the next one.
  [
    [
      ['A', 'late'],
      ['A', 'good'],
      ['A', 'call lost'],
    ],
    false,
    ['failed', 'done', 'failed'],
    'A',
  ],
  // One more is no second try.
  [
    [
      ['A', 'good'],
      ['A', 'good'],
    ],
    false,
    ['done', 'done'],
    'AA',
  ],
])('what would come twice: %j, then more is wanted: %s', async (taps, wantsMore, told, kept) => {
  const { send, comeLate } = network();
  // Somebody has made the same long ago.
  const rows = [{ id: 1, text: 'A' }];
  const heard: string[] = [];
  // Resolving with false means that the user wants to look first, which opens the new records
  // through `show`; true means that he sends all the same.
  jest.spyOn(notify, 'ask').mockResolvedValue(wantsMore);
  const show = jest.fn();
  // A copy each time: `rows` grows in place, and a list from before the tap that grew along would
  // make no record look new.
  const { result } = renderHook(() => useCreate(async () => [...rows], show));
  for (const [text, fate] of taps) {
    comeLate();
    const create = () => send(fate, () => rows.push({ id: rows.length + 1, text }));
    const end = await tell(result.current({ text }, create));
    // A tap that ends in `show` also rejects as refused, so the call to `show` is what tells the
    // two apart.
    heard.push(show.mock.calls.length ? 'looks' : end);
  }
  expect([
    heard,
    rows
      .slice(1)
      .map(({ text }) => text)
      .join(''),
  ]).toEqual([told, kept]);
});

test.each<[first: Fate, told: string[], kept: string]>([
  ['call lost', ['failed', 'done'], 'XB'],
  ['late', ['failed', 'looks'], 'AX'],
])('what another phone has sent is no earlier try, after a %s', async (first, told, kept) => {
  const { send, comeLate } = network();
  const rows: { id: number; text: string }[] = [];
  const add = (text: string) => rows.push({ id: rows.length + 1, text });
  jest.spyOn(notify, 'ask').mockResolvedValue(false);
  const show = jest.fn();
  const { result } = renderHook(() => useCreate(async () => [...rows], show));
  // X appears between the taps. If A was lost, X is new but doesn't hold A, so B is sent without a
  // question. If A came late, A alone matches and the user is asked about it.
  const tap = (text: string, fate: Fate) =>
    tell(result.current({ text }, () => send(fate, () => add(text))));
  const heard = [await tap('A', first)];
  comeLate();
  add('X');
  const end = await tap('B', 'good');
  heard.push(show.mock.calls.length ? 'looks' : end);
  expect([heard, rows.map(({ text }) => text).join('')]).toEqual([told, kept]);
  // Only his own is shown to him.
  if (show.mock.calls.length) expect(show).toHaveBeenCalledWith([{ id: 1, text: 'A' }]);
});

describe('what only a lost answer needs', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const hang = () => new Promise<never>(() => {});
  const fail = async () => {
    throw new Error(NO_ANSWER);
  };
  const refuse = async () => {
    throw new Refusal('已领完');
  };

  // The first count serves only to judge a failure, so a good call resolves without the clock
  // being moved. A refused one waits at most two seconds for it.
  test.each([
    ['hangs', hang],
    ['fails', fail],
  ])('a count that %s holds neither the call nor its answer up', async (name, count) => {
    const send = jest.fn(async () => true);
    expect(await tell(gainOnce(name, send, count))).toBe('done');
    const refused = tell(gainOnce(name, refuse, count));
    await jest.advanceTimersByTimeAsync(2_000);
    expect(await refused).toBe('refused');
    // The gain may have been counted already.
    const counts = [count, async () => 5];
    // The first count is of no use and a later one would say 5. An unknown first count must not be
    // read as 0, or this lost call would be reported as a gain.
    const lost = tell(gainOnce(name, fail, () => (counts.shift() ?? count)()));
    await jest.advanceTimersByTimeAsync(2_000);
    expect(await lost).toBe('failed');
  });

  // Checked before and after each tap: an answered call uses the list loaded ahead and adds no
  // request of its own. The list for the next record is loaded once the clock moves on.
  test('the list is there before the tap, and anew for the next record', async () => {
    const list = jest.fn(async (): Promise<{ id: number }[]> => []);
    const { result } = renderHook(() => useCreate(list, () => {}));
    for (const times of [1, 2]) {
      await act(() => jest.advanceTimersByTimeAsync(1_000));
      expect(list).toHaveBeenCalledTimes(times);
      expect(await act(() => tell(result.current({}, async () => true)))).toBe('done');
      expect(list).toHaveBeenCalledTimes(times);
    }
  });

  test('a list that hangs holds up only who sends at once, for two seconds', async () => {
    const open = () => renderHook(() => useCreate(hang, () => {})).result.current;
    const send = jest.fn(async () => true);
    const soon = tell(open()({}, send));
    await jest.advanceTimersByTimeAsync(1_900);
    expect(send).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(await soon).toBe('done');

    // This form has been open for the whole two seconds when the user taps, so the wait is already
    // over and the clock needn't move again.
    const create = open();
    await jest.advanceTimersByTimeAsync(2_000);
    expect(await act(() => tell(create({}, send)))).toBe('done');
  });

  // The first list fails, so nothing proves that a record found later is new. That is why the
  // question calls the outcome unknown even when a matching record is there; the record can still
  // be shown. Refusing to go on leaves `send` at one call.
  test.each([
    ['still missing', fail, []],
    ['there', async () => [{ id: 1, text: 'A' }], [[{ id: 1, text: 'A' }]]],
  ])('without a list before, he is asked before a second try: it is %s', async (_, load, seen) => {
    const lists = [fail];
    const list = async (): Promise<{ id: number; text: string }[]> => (lists.shift() ?? load)();
    const ask = jest.spyOn(notify, 'ask').mockResolvedValue(false);
    // The spy may still hold calls from earlier tests, and the questions are compared in full
    // below.
    ask.mockClear();
    const show = jest.fn();
    const { result } = renderHook(() => useCreate(list, show));
    const send = jest.fn(fail);
    const tap = () => act(() => tell(result.current({ text: 'A' }, send)));
    expect([await tap(), await tap(), send.mock.calls.length]).toEqual(['failed', 'refused', 1]);
    expect(ask.mock.calls.map(([question]) => question)).toEqual(['上次提交结果未知，仍要提交？']);
    expect(show.mock.calls.flat()).toEqual(seen);
  });
});

test('what the next user of a phone has got before does not count as sent by the last one', async () => {
  const fail = (reason: Error) => async () => {
    throw reason;
  };
  // Both users redeem the same code. Were the first count kept by code alone, the second user's 3
  // coupons would be measured against the first one's 0, and his refusal could pass for a success.
  store.set('user', { id: 1 });
  expect(await tell(gainOnce('A', fail(new Error(NO_ANSWER)), async () => 0))).toBe('failed');
  store.set('user', { id: 2 });
  const refused = fail(new Refusal('兑换码已使用'));
  expect(await tell(gainOnce('A', refused, async () => 3))).toBe('refused');
});

test('who comes back to a form is asked before the same is sent again', async () => {
  const { send, comeLate } = network();
  const rows = [{ id: 1 }];
  // The single false is used up first: he looks. Every later question gets true.
  jest.spyOn(notify, 'ask').mockResolvedValue(true).mockResolvedValueOnce(false);
  const show = jest.fn();
  const open = (page: string) => {
    jest.spyOn(NavigationService, 'getPageKey').mockReturnValue(page);
    return renderHook(() => useCreate(async () => [...rows], show)).result.current;
  };
  const tap = (create: ReturnType<typeof open>, fate: Fate) =>
    tell(create({}, () => send(fate, () => rows.push({ id: rows.length + 1 }))));
  expect(await tap(open('first'), 'late')).toBe('failed');
  comeLate();
  const again = open('second');
  // The record that came late would settle the matter on the page that sent it. Here the page has
  // another key, so the user may mean a new record and has to decide. The form is empty, and an
  // empty content is held by any record.
  expect([await tap(again, 'good'), show.mock.calls, rows.length]).toEqual([
    'refused',
    [[[{ id: 2 }]]],
    2,
  ]);
  // He has seen it, and wants another one.
  expect([await tap(again, 'good'), rows.length]).toEqual(['done', 3]);
});

test('what came just ahead of its second try is refused then, and done', async () => {
  const { send } = network();
  const rows = [{ id: 1, text: 'A' }];
  const { result } = renderHook(() =>
    useCreate(
      async () => [...rows],
      () => {},
    ),
  );
  // Lands for the first tap at the moment the second is sent, after the list was read and nothing
  // new found. The second is then refused, and the list read after that refusal holds the claim,
  // so the tap is done.
  const claim = () => {
    if (rows.length > 1) throw new Refusal('该商品已申请售后');
    rows.push({ id: 2, text: 'A' });
  };
  const tap = (fate: Fate) => tell(result.current({ text: 'A' }, () => send(fate, claim)));
  expect([await tap('between'), await tap('good')]).toEqual(['failed', 'done']);
});

// Row 1 of the platform is an old withdrawal of the same 500, which must not be taken for the lost
// one: ids decide what is new. In the third row the 300 is not sent at first, because the 500
// turned up; the user hears of that and taps again. In the last row the refusal puts the older
// memory back, so the 500 that lands afterwards is still recognised.
test.each<[taps: Taps, wantsMore: boolean, told: string[], kept: number[]]>([
  [[['500', 'answer lost']], false, ['done'], [500]],
  [
    [
      ['500', 'late'],
      ['500.00', 'good'],
    ],
    false,
    ['failed', 'earlier'],
    [500],
  ],
  [
    [
      ['500', 'late'],
      ['300', 'good'],
      ['300', 'good'],
    ],
    false,
    ['failed', 'earlier', 'done'],
    [500, 300],
  ],
  [
    [
      ['500', 'call lost'],
      ['500', 'good'],
    ],
    false,
    ['failed', 'refused'],
    [],
  ],
  [
    [
      ['500', 'call lost'],
      ['500', 'good'],
      ['500', 'good'],
    ],
    true,
    ['failed', 'done', 'done'],
    [500, 500],
  ],
  // A refused one tells nothing of the one before it.
  [
    [
      ['500', 'later'],
      ['500', 'refused'],
      ['500', 'good'],
    ],
    true,
    ['failed', 'refused', 'earlier'],
    [500],
  ],
])(
  'a withdrawal, also where the app was closed in between: %j, it is wanted all the same: %s',
  async (taps, wantsMore, told, kept) => {
    const { send, comeLate } = network();
    const rows = [{ id: 1, amount: 500 }];
    const heard: string[] = [];
    const ask = jest.spyOn(notify, 'ask').mockResolvedValue(wantsMore);
    store.set('user', { id: 1 });
    for (const [typed, fate] of taps) {
      comeLate();
      const amount = Number(typed);
      const pay = () => send(fate, () => rows.push({ id: rows.length + 1, amount }));
      heard.push(await tell(withdraw('wallet', amount, async () => [...rows], pay)));
    }
    expect([heard, rows.slice(1).map(({ amount }) => amount)]).toEqual([told, kept]);
    // The next user of the phone knows nothing of it.
    ask.mockClear();
    // The memory is kept by user as well as purse, so the same purse name raises no question here.
    store.set('user', { id: 2 });
    await withdraw(
      'wallet',
      1,
      async () => [],
      async () => true,
    );
    expect(ask).not.toHaveBeenCalled();
  },
);

test.each<[comes: boolean, fate: Fate, told: string, kept: number]>([
  [true, 'good', 'earlier', 1],
  [false, 'good', 'done', 1],
  [false, 'answer lost', 'done', 1],
  [false, 'call lost', 'failed', 0],
])('a withdrawal that comes while its user is asked (%s) is not paid twice', async (...row) => {
  const [comes, fate, told, kept] = row;
  const { send } = network();
  const rows: { id: number; amount: number }[] = [];
  const pay = () => rows.push({ id: rows.length + 1, amount: 500 });
  const tap = (of: Fate) =>
    tell(
      withdraw(
        'wallet',
        500,
        async () => [...rows],
        () => send(of, pay),
      ),
    );
  // The first tap finds nothing remembered and asks nothing. The second asks, and the lost payment
  // may land during the question. `withdraw` must therefore read the list again after the answer:
  // in the first row it then finds the 500 and sends nothing, leaving one payment instead of two.
  jest.spyOn(notify, 'ask').mockImplementation(async () => {
    if (comes) pay();
    return true;
  });
  expect([await tap('call lost'), await tap(fate), rows.length]).toEqual(['failed', told, kept]);
});

test('a record holds what was sent, as servers write it', () => {
  const record = {
    id: 7,
    mobile: '138****0001',
    quantity: '2',
    detail: '幸福路1号',
    images: ['a', '//img/b.jpg'],
  };
  // Stars match any digit at their place, so "138****0001" fits 13800000001. The text "2" equals
  // the number 2, outer blanks and "https:" are dropped, a null matches a missing field, and the
  // pictures may come in another order. The unsent `id` is not compared.
  expect(
    holdsAll(record, {
      mobile: '13800000001',
      quantity: 2,
      detail: ' 幸福路1号',
      street: null,
      images: ['https://img/b.jpg', 'a'],
    }),
  ).toBe(true);
  // Each differs in a single field, as fields that were not sent don't count. "1380000" fails by
  // length, since stars stand for one digit each, and ["a"] fails because the record has a picture
  // more than was sent.
  for (const other of [
    { mobile: '13800000002' },
    { mobile: '1380000' },
    { quantity: 9 },
    { detail: '幸福路2号' },
    { street: '望京' },
    { images: [] },
    { images: ['a'] },
    { images: ['a', 'c'] },
  ])
    expect(holdsAll(record, other)).toBe(false);
});
