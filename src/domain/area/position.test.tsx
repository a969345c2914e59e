/*
 * Drives the position provider through its loads with a platform that answers only when a test
 * says so. `start` mounts the provider around `Reader`, which prints the context as one text;
 * `asked` collects the open calls in order, and `refreshPages` stands for whoever loads the
 * designed pages. Tests set storage and fake timers before `start`, since the early call begins
 * there, then answer calls, move the clock and compare the printed text.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as userApi from '@/domain/session/api';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import * as client from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { type CommonData, Container, useCommonData } from '@/kernel/store';
import { tumbler } from '@/kernel/tumbler';
import { type ChangedPosition, locationPlugin, usePosition } from './position';
import * as positionApi from './positionApi';

/**
 * One open call of the provider. `answer(7)` resolves it with operator 7 and `city7`; `answer()`
 * rejects it, which the provider treats like a silent platform.
 */
type Asked = { operatorid: Id; answer: (operatorId?: number) => Promise<void> };
let asked: Asked[];
/**
 * Taken from the last render of `Reader`, so `change` works only after `start`.
 */
let store: CommonData;
const refreshPages = jest.fn();

function Reader() {
  store = useCommonData();
  const { loading, operatorId, city } = usePosition();
  // `join` writes undefined as empty text, and `getByText` trims the blanks. So 'ready 7' means an
  // operator without a city, and 'ready' means that neither is known.
  return <Text>{[loading ? 'loading' : 'ready', operatorId, city].join(' ')}</Text>;
}

const change = (changed: ChangedPosition) => act(() => store.refresh('changedPosition', changed));

beforeEach(() => {
  asked = [];
  // Equals the `namespace` stored for 'the next start', so the industry counts as unchanged until
  // a test answers 2.
  jest.spyOn(userApi, 'getShopCategoryInfo').mockResolvedValue(1);
  jest.spyOn(positionApi, 'getAdvanceInfoV2').mockImplementation(
    ({ operatorid }) =>
      new Promise((done, fail) => {
        asked.push({
          operatorid,
          answer: (operatorId) =>
            act(async () => {
              if (operatorId) done({ operatorId, location: { city: `city${operatorId}` } });
              else fail(new Error('no answer'));
            }),
        });
      }),
  );
  // A reset also drops the return value: a promise left pending by one test would otherwise hold
  // back the pages of the next.
  refreshPages.mockReset();
  // Awaits what `refreshPages` returns, so a test decides when the pages have come. Each trigger
  // passes here, 'forgetShopPages' too, whose getter gives undefined.
  jest.spyOn(tumbler, 'trigger').mockImplementation(async (name, getter) => {
    await refreshPages(name, getter({}));
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

async function start(authUser = {}) {
  // This already sends the early call, before anything is rendered.
  const { component: Position, props } = await locationPlugin();
  render(
    <Container initialState={{ authUser }}>
      <Position {...props}>
        <Reader />
      </Position>
    </Container>,
  );
  // Lets the promises of the first load settle, so that `asked[0]` exists when the test goes on.
  await act(async () => {});
}

// Seller 5 is there to show that the stored 7 takes precedence. The provider arrives at the same 7
// as the early call and uses its answer instead of asking again.
test('the stored operator is asked for once, and published after its pages', async () => {
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 7 }));
  let finish = () => {};
  refreshPages.mockReturnValue(
    new Promise<void>((done) => {
      finish = done;
    }),
  );
  await start({ sellerId: 5 });
  expect(asked.map(({ operatorid }) => operatorid)).toEqual([7]);
  await asked[0]?.answer(7);
  expect(refreshPages.mock.calls).toEqual([['refreshShopPages', 7]]);
  expect(screen.getByText(/^loading/)).toBeTruthy();
  await act(async () => finish());
  expect(screen.getByText('ready 7 city7')).toBeTruthy();
});

test('without a stored operator the certification names it', async () => {
  await start({ sellerId: 5 });
  // The early call went out with an empty id. The provider then learns of seller 5, leaves that
  // call aside and asks anew, so the last call is the one that counts.
  expect(asked.at(-1)?.operatorid).toBe(5);
});

test('the newest of two loads wins, and loading ends with it', async () => {
  await start();
  await asked[0]?.answer(1);
  await change({ regionId: 2, userRegionRelationId: 20 });
  await change({ regionId: 3, userRegionRelationId: 30 });
  expect(screen.getByText('loading 1 city1')).toBeTruthy();
  const [, older, newer] = asked;
  expect([older?.operatorid, newer?.operatorid]).toEqual([2, 3]);
  // The older load finds that it is no longer the newest: it neither publishes nor asks for the
  // pages of operator 2.
  await older?.answer(2);
  expect(screen.getByText('loading 1 city1')).toBeTruthy();
  await newer?.answer(3);
  expect(screen.getByText('ready 3 city3')).toBeTruthy();
  expect(refreshPages).not.toHaveBeenCalledWith('refreshShopPages', 2);
});

test('only another relation or a new refresh id reloads', async () => {
  await start();
  await asked[0]?.answer(1);
  // `regionId` is read by a load but doesn't start one; the effect depends on the relation and the
  // refresh id alone.
  await change({ regionId: 2 });
  expect(asked).toHaveLength(1);
  await change({ refreshId: 0.5 });
  expect(asked).toHaveLength(2);
});

test('a failure ends the loading too', async () => {
  await start();
  await asked[0]?.answer();
  expect(screen.getByText(/^ready/)).toBeTruthy();

  // The provider swallows this rejection and publishes the answer without the pages.
  refreshPages.mockRejectedValue(new Error('no pages'));
  await change({ refreshId: 1 });
  await asked[1]?.answer(2);
  expect(screen.getByText('ready 2 city2')).toBeTruthy();
});

test('designed pages that never come do not keep the screens covered', async () => {
  jest.useFakeTimers();
  refreshPages.mockReturnValue(new Promise(() => {}));
  await start();
  await asked[0]?.answer(1);
  expect(screen.getByText(/^loading/)).toBeTruthy();
  // Well beyond the 2,500 ms that the provider waits for pages.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('ready 1 city1')).toBeTruthy();
});

describe('a silent platform', () => {
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  beforeEach(() => jest.useFakeTimers());

  // At 2,500 ms the stored id is published alone, hence no city. The late answer names the same
  // operator, so its pages and city are filled in without covering the screens again, and the
  // first call serves for both.
  test('keeps the screens covered for a moment only; they show with the operator that is known', async () => {
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 7 }));
    await start();
    await wait(3000);
    expect(screen.getByText('ready 7')).toBeTruthy();

    await asked[0]?.answer(7);
    expect(screen.getByText('ready 7 city7')).toBeTruthy();
    expect(refreshPages).toHaveBeenLastCalledWith('refreshShopPages', 7);
    expect(asked).toHaveLength(1);
  });

  test('lets no district pass for the operator that serves it', async () => {
    await start();
    await asked[0]?.answer(1);
    // The platform is asked with the district's id, but until it answers `operatorId` is shown:
    // 110105 must not appear as an operator.
    await change({ regionId: 110105, operatorId: 7, refreshId: 1 });
    expect(asked[1]?.operatorid).toBe(110105);
    await wait(3000);
    expect(screen.getByText('ready 7')).toBeTruthy();
  });

  test('is asked again until it answers, and the screens start afresh for another operator', async () => {
    await start();
    await asked[0]?.answer();
    expect(screen.getByText('ready')).toBeTruthy();
    // Each wait has to outlast the pause before the next attempt. If it were too short,
    // `asked[1]?.` would skip the answer silently and the test would fail only further down.
    await wait(3000);
    await asked[1]?.answer();
    await wait(6000);
    let finish = () => {};
    refreshPages.mockReturnValue(
      new Promise<void>((done) => {
        finish = done;
      }),
    );
    await asked[2]?.answer(5);
    // Operator 5 differs from the unknown one shown so far, so the screens are covered until its
    // pages have come.
    expect(screen.getByText('loading')).toBeTruthy();
    await act(async () => finish());
    expect(screen.getByText('ready 5 city5')).toBeTruthy();
    await wait(100_000);
    expect(asked).toHaveLength(3);
  });
});

describe('the next start', () => {
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const listed = () => refreshPages.mock.calls.length;
  beforeEach(async () => {
    jest.useFakeTimers();
    // Both records must be stored before `start`: with them the early load reports pages at hand,
    // and the provider shows operator 7 while `asked[0]` is still open.
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 7 }));
    await appStorage.set('shopPagesOf', JSON.stringify({ owner: 7, namespace: 1 }));
    jest.spyOn(client, 'request').mockResolvedValue([]);
    await start();
    // Before the platform has told anything.
    expect(screen.getByText('ready 7')).toBeTruthy();
    expect(refreshPages.mock.calls).toEqual([['refreshShopPages', 7]]);
  });

  test('shows the pages of the last one at once, and lists them once', async () => {
    await asked[0]?.answer(7);
    expect(screen.getByText('ready 7 city7')).toBeTruthy();
    // Covers the pause of 1,000 ms and the industry check after it, which must list nothing again.
    await wait(5000);
    expect([listed(), asked.length]).toEqual([1, 1]);
  });

  test.each([
    { what: 'operator', operatorId: 5, industry: 1 },
    { what: 'industry', operatorId: 7, industry: 2 },
  ])('begins anew for another $what', async ({ operatorId, industry }) => {
    jest.mocked(userApi.getShopCategoryInfo).mockResolvedValue(industry);
    let finish = () => {};
    refreshPages.mockReturnValue(
      new Promise<void>((done) => {
        finish = done;
      }),
    );
    await asked[0]?.answer(operatorId);
    // Another operator covers the screens at once, another industry only after the pause of 1,000
    // ms. A wait beyond the 2,500 ms for pages would uncover them again before `finish`.
    await wait(1000);
    expect(screen.getByText(/^loading/)).toBeTruthy();
    await act(async () => finish());
    expect(screen.getByText(`ready ${operatorId} city${operatorId}`)).toBeTruthy();
    expect(refreshPages).toHaveBeenLastCalledWith('refreshShopPages', operatorId);
  });
});

test('who types his number at the login is not disturbed by a late answer', async () => {
  jest.useFakeTimers();
  const page = jest.spyOn(NavigationService, 'getCurrentNav');
  page.mockReturnValue({ name: 'Login', params: {} });
  await start();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // The answer names another operator, which would start the screens afresh. While the login page
  // is current the provider only looks again every second, so the text stays 'ready'.
  await asked[0]?.answer(5);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('ready')).toBeTruthy();
  page.mockReturnValue({ name: 'About', params: undefined });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText('ready 5 city5')).toBeTruthy();
});

// Both loads ask with the same empty id, so the fallback is the whole present position with its
// city, not just an operator id.
test('a forced reload that fails leaves the position as it was', async () => {
  await start();
  await asked[0]?.answer(1);
  await change({ refreshId: 1 });
  await asked[1]?.answer();
  expect(screen.getByText('ready 1 city1')).toBeTruthy();
});

test('the designed pages of the former operator go at once', async () => {
  await start();
  await asked[0]?.answer(1);
  await change({ regionId: 2, userRegionRelationId: 20 });
  // The call for 2 is still open: a different id asked for is enough to drop the pages, without
  // waiting for the answer.
  expect(refreshPages).toHaveBeenLastCalledWith('forgetShopPages', undefined);
  await change({ refreshId: 1 });
  await asked.at(-1)?.answer(2);
});
