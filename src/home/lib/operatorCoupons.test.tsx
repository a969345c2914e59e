/*
 * Renders a small home that offers the operator's coupons, claims them and compares the platform's
 * coupon count before and after. The cases differ in how the claiming call is answered: a lost
 * answer or a refusal as a duplicate must still end in the success pop-up, while an empty answer
 * must show the failure text and add nothing.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useModal } from '@/components/overlay/ModalProvider';
import { store } from '@/kernel/store';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { loseAnswer } from '../../../tests/support/steps';
import { offerOperatorCoupons } from './operatorCoupons';

function Home() {
  const modal = useModal();
  useEffect(() => {
    store.set('authUser', { sellerId: 1 });
    offerOperatorCoupons(modal);
  }, []);
  return null;
}

test.each<[way: string, told: string | RegExp, more: number]>([
  ['answered', '可立即前往专区使用优惠券', 1],
  ['without an answer', '可立即前往专区使用优惠券', 1],
  ['refused as its call came twice', '可立即前往专区使用优惠券', 1],
  ['answered with nothing', '领取失败', 0],
])('coupons of an operator that are claimed with one tap, %s', async (way, told, more) => {
  const platform = await startPlatform('certified shop');
  const { state, switches, handle } = platform;
  await renderInApp(<Home />);
  const claim = await screen.findByText('一键领取');
  const before = state.coupons.length;
  if (way === 'without an answer') loseAnswer('obtainBatch');
  // The real handler runs first, so the coupon is already booked when the answer says it was
  // refused.
  if (way.startsWith('refused'))
    platform.handle = async (request) => {
      const answer = await handle(request);
      const data = { result: false, msg: '您已领取' };
      return request.url.includes('obtainBatch') ? Response.json({ success: true, data }) : answer;
    };
  if (way === 'answered with nothing') switches.empty = ['obtainBatch'];
  // Two taps in a row must add one coupon, not two.
  fireEvent.press(claim);
  fireEvent.press(claim);
  expect(await screen.findByText(told)).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('一键领取')).toBeNull());
  expect(state.coupons).toHaveLength(before + more);
});
