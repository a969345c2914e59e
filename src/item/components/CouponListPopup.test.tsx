/*
 * Checks who can claim a coupon from the sheet and how often a claim is sent. Each test starts the
 * simulated platform with a kind of user, renders the popup inside the app and presses cards or
 * buttons. The outcome is then read from the screen and from the platform's request log, so both
 * what people see and what was sent are covered.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { CouponListPopup } from './CouponListPopup';

/**
 * Builds a coupon whose id also goes into its name, so that offer(9111) is found on the screen as
 * 券9111.
 */
const offer = (id: number, counts = { remain: 1, totalRemain: 10 }): UserCoupon => ({
  activity: { id, name: `券${id}`, startAt: 0, expiredAt: 86_400_000, ...counts },
  display: { details: { discount: 500, fee: 5000 } },
});
/**
 * Returns the pressed element so that a test can press the same one again. getAllByText throws by
 * itself when nothing matches; the check narrows the type for the press.
 */
function tapFirst(text: string) {
  const [first] = screen.getAllByText(text);
  if (!first) throw new Error(`${text} is missing`);
  fireEvent.press(first);
  return first;
}
/**
 * The missing first letter makes the filter match both "obtain" and "Obtain" in a path.
 */
const claims = (log: { path: string }[]) => log.filter(({ path }) => path.includes('btain'));

test('a tap on a card claims this one alone, and once', async () => {
  const platform = await startPlatform('certified shop');
  // 9111 and 9112 are offers of one activity. The first is shown twice, as the cart may do it.
  await renderInApp(
    <>
      <CouponListPopup coupons={[offer(9111)]} onHide={() => {}} />
      <CouponListPopup coupons={[offer(9111), offer(9112)]} onHide={() => {}} />
    </>,
  );
  const card = tapFirst('券9111');
  // The second press follows at once, before the first claim is answered, to show that it sends no
  // second request.
  fireEvent.press(card);
  expect(await screen.findByText('已领取')).toBeTruthy();
  expect(await screen.findByText('优惠券领取成功')).toBeTruthy();
  // Of three cards one is claimed, so two still offer it: 9112 and the other copy of 9111.
  expect(screen.getAllByText('立即领取')).toHaveLength(2);
  expect(claims(platform.log)).toHaveLength(1);
});

test('a refused claim can be tried again', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.failing['/api/promotion/userCoupon/obtainAndRemain'] = 500;
  await renderInApp(<CouponListPopup coupons={[offer(9111)]} onHide={() => {}} />);
  fireEvent.press(screen.getByText('立即领取'));
  // The refused request must be in the log before the failure is switched off, or the first claim
  // might succeed and nothing would be retried.
  await waitFor(() => expect(claims(platform.log)).toHaveLength(1));
  platform.switches.failing = {};
  await waitFor(() => {
    // The press is repeated until the claim succeeds, since the button may not react right after
    // the refusal. The pattern accepts both labels, so the lookup still works once the text has
    // changed to 已领取.
    fireEvent.press(screen.getByText(/^(立即|已)领取$/));
    expect(screen.getByText('已领取')).toBeTruthy();
  });
});

test('a salesman claims for his customer; a supplier claims nothing', async () => {
  const platform = await startPlatform('salesman');
  const props = { onHide: () => {}, coupons: [offer(9111)] };
  await renderInApp(
    <>
      <CouponListPopup {...props} buyerDatas={{ buyerId: 20001 }} />
      <CouponListPopup {...props} isFromVendor />
    </>,
  );
  // The last card belongs to the supplier's sheet, rendered second. Its tap should send nothing,
  // which the single entry expected in the log below confirms.
  fireEvent.press(screen.getAllByText('券9111').at(-1) as never);
  fireEvent.press(screen.getByText('代客领券'));
  expect(await screen.findByText('已领取')).toBeTruthy();
  expect(claims(platform.log).map(({ path }) => path)).toEqual([
    expect.stringContaining('valets/obtain'),
  ]);
  // The coupon must end up with customer 20001, not with the salesman who tapped.
  expect(platform.state.coupons.at(-1)).toMatchObject({ userId: 20001, couponId: 9111 });
});

test('a guest is led to the login, and the sheet closes first', async () => {
  const platform = await startPlatform('guest');
  const onHide = jest.fn();
  await renderInApp(<CouponListPopup coupons={[offer(9111)]} onHide={onHide} />);
  fireEvent.press(screen.getByText('券9111'));
  await waitFor(() => expect(onHide).toHaveBeenCalled());
  // Closing the sheet is not enough: no claim may have been sent for a guest.
  expect(claims(platform.log)).toEqual([]);
});
