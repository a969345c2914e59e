/*
 * Drives the share hook through a one-button page, rendered in the app against a platform that is
 * started from a named seed. `open` prepares all this, spies on the native share call and brings
 * up the channels; each test then picks a channel by its text. What follows is checked in three
 * places: the arguments of the spy, the request paths in the platform's log and the texts on the
 * screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { socialModule } from '@/device/social';
import { standIns } from '@/device/standIns';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { goodsCards, type ShareContent } from './shareCards';
import { useShareModal } from './useShareModal';

/**
 * These ids come back in the expected links, such as `url=200001` and `shareUserId=20001`. The
 * picture already has a query, so the first test can see that further parameters are joined to it
 * with `&`.
 */
const cards = goodsCards({
  itemId: 200001,
  operatorId: 1001,
  mainImage: 'https://pictures/1.svg?v=2',
  titles: { webPage: '果味汽水', miniProgram: '果味汽水 ¥12' },
  sharer: { id: 20001 },
});

function Page({ webPage, miniProgram }: { webPage: ShareContent; miniProgram?: ShareContent }) {
  const { openShareModal } = useShareModal(webPage, miniProgram);
  return (
    <Pressable onPress={openShareModal}>
      <Text>分享</Text>
    </Pressable>
  );
}

async function open(
  seed: Parameters<typeof startPlatform>[0],
  page = cards as Parameters<typeof Page>[0],
) {
  const platform = await startPlatform(seed);
  const share = jest.spyOn(socialModule as NonNullable<typeof socialModule>, 'share');
  await renderInApp(<Page {...page} />);
  const button = await screen.findByText('分享');
  fireEvent.press(button);
  // The second press has to do nothing, as the hook ignores it while its panel is open. Two panels
  // would show each channel twice, and `findByText` fails on more than one match.
  fireEvent.press(button);
  // A function rather than a list, so that `waitFor` reads the log afresh on each try.
  const rewards = () =>
    platform.log
      .map(({ path }) => path)
      .filter((path) => /receiveIntegral|obtainForShare/.test(path));
  return { platform, share, rewards };
}

// The spy sits on a module that the tests share; left in place, it would carry its calls into the
// next count.
afterEach(() => jest.restoreAllMocks());

test('friends get the mini program, the moments a web page that names who shared', async () => {
  const { share } = await open('certified shop');
  fireEvent.press(await screen.findByText('微信好友'));
  await waitFor(() => expect(screen.queryByText('请选择分享平台')).toBeNull());
  expect(share).toHaveBeenLastCalledWith(
    expect.objectContaining({
      channel: 'wechat',
      shareType: 'miniProgram',
      path: '/pages/Pagerouting/items?url=200001&operatorId=1001&shareUserId=20001',
      url: expect.not.stringContaining('shareUserId'),
      image: expect.stringContaining('?v=2&x-oss-process='),
      content: '老板，快来看看新到的货源~',
    }),
  );
  // Goods shared by a certified shop bring up the award, which is closed here before sharing
  // again.
  fireEvent.press(await screen.findByText('确定'));
  fireEvent.press(await screen.findByText('分享'));
  fireEvent.press(await screen.findByText('朋友圈'));
  await waitFor(() => expect(share).toBeCalledTimes(2));
  expect(share.mock.lastCall?.[0]).toMatchObject({ channel: 'wechat_circle', title: '果味汽水' });
  expect(share.mock.lastCall?.[0].url).toMatch(/&isShare=1&shareUserId=20001$/);
});

test('sharing goods earns points and coupons', async () => {
  const { platform } = await open('certified shop');
  fireEvent.press(await screen.findByText('微信好友'));
  expect(await screen.findByText('1张优惠券')).toBeTruthy();
  expect(platform.state.coupons.at(-1)).toMatchObject({ userId: 20001 });
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryByText('恭喜您获得')).toBeNull());
});

// The number is how many reward requests are expected. A salesman passes the guest check but is
// shown no coupons; a guest returns before any request; the article lacks `isGoodsShare`, so no
// reward is started.
test.each<[string, Parameters<typeof open>, number]>([
  ['a salesman gets nothing', ['salesman'], 1],
  ['a guest is not asked for', ['guest'], 0],
  ['other pages bring nothing', ['certified shop', { webPage: { title: '文章' } }], 0],
])('%s', async (_, page, calls) => {
  const { rewards, share } = await open(...page);
  fireEvent.press(await screen.findByText('朋友圈'));
  await waitFor(() => expect(share).toBeCalled());
  await waitFor(() => expect(rewards()).toHaveLength(calls));
  expect(screen.queryByText('恭喜您获得')).toBeNull();
});

test('a failed share says so, one that was given up does not', async () => {
  // The outcomes are queued in the order of the two shares below: first given up, then failed.
  standIns.next('share', 'cancel');
  standIns.next('share', 'fail');
  const { share } = await open('certified shop');
  fireEvent.press(await screen.findByText('微信好友'));
  await waitFor(() => expect(share).toBeCalled());
  // Waits until the first share has been rejected; before that, the missing message would prove
  // nothing.
  await share.mock.results[0]?.value.catch(() => {});
  expect(screen.queryByText('分享失败')).toBeNull();
  fireEvent.press(screen.getByText('分享'));
  fireEvent.press(await screen.findByText('微信好友'));
  expect(await screen.findByText('分享失败')).toBeTruthy();
});
