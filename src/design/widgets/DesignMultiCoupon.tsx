/*
 * Reuses `DesignLayout` for the drawing and replaces what a tap does. A tapped `couponId` is tried
 * as a design link first, and only a value of plain digits goes on to be claimed.
 */
import { useRef } from 'react';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { leadToLogin } from '@/domain/buying/addToCart';
import { getCoupon } from '@/domain/promotion/couponApi';
import { useSubmit } from '@/kernel/useSubmit';
import { receiveCoupon } from '../api';
import { openDesignLink } from '../openDesignLink';
import type { WidgetProps } from '../widget';
import DesignLayout, { type LayoutPicture, type LayoutSettings } from './DesignLayout';

const DOUBLE_TAP_MS = 500;

/** Pictures of coupons: a tap claims one. */
export default function DesignMultiCoupon(props: WidgetProps<LayoutSettings>) {
  const modal = useModal();
  const claim = useSubmit(async (activityId: string) => {
    const endWaiting = toast.loading('', 0);
    const claim = getCoupon(activityId, () => receiveCoupon(activityId));
    // The waiting notice is ended by `finally`, on success and failure alike, before the message
    // of success appears.
    if (!(await claim.finally(endWaiting))) return;
    toast.info('领取成功');
    claimed.current = { activityId, at: performance.now() };
  });
  // A ref, because nothing drawn depends on it. It is written after a successful claim only, so a
  // failed one can be tried again at once.
  const claimed = useRef({ activityId: '', at: 0 });
  /** Ignores the second half of a double tap: its refusal would replace the message of success. */
  const isDoubleTap = (activityId: string) =>
    activityId === claimed.current.activityId &&
    performance.now() - claimed.current.at < DOUBLE_TAP_MS;

  function press({ couponId = '' }: LayoutPicture) {
    const value = String(couponId).trim();
    if (!value || openDesignLink(value, modal)) return;
    // "123" passes and "12a" gets the message. The double tap is ruled out before `leadToLogin` is
    // called.
    if (!/^\d+$/.test(value)) toast.fail('无效活动');
    else if (!isDoubleTap(value) && !leadToLogin()) claim(value);
  }
  return <DesignLayout {...props} onPress={press} />;
}
