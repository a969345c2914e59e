import { useEffect, useRef, useState } from 'react';
import { openHere } from '@/device/wallet';
import { PayChannelName } from '@/domain/payment/channels';
import { useBusy } from '@/kernel/useBusy';
import { requestFriendPayWXPayInfo } from '../api';

type Channel = typeof PayChannelName.WECHATPAY_H5_ADA | typeof PayChannelName.ALIPAY_WAP_ADA;

type Options = {
  purchaseOrderId: number;
  buyerId: number | undefined;
  /** From the route: the pay page took this one's place, and now it is back. */
  wasPaying: boolean | undefined;
  setParams: (params: { isPaying: true | undefined }) => void;
  /** ms until the payer is asked how it went, where this page stays open. */
  wait: number;
};

/** Pays for somebody else on a pay page of the browser, and then asks how that went. */
export function usePayOnBehalf({ purchaseOrderId, buyerId, wasPaying, setParams, wait }: Options) {
  const { isBusy, run } = useBusy();
  const [isAsking, setAsking] = useState(wasPaying === true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const pay = (payChannel: Channel) =>
    run(async () => {
      const request = { orderId: purchaseOrderId, payChannel, buyerId: buyerId ?? '' };
      const answer = await requestFriendPayWXPayInfo(request);
      const page =
        payChannel === PayChannelName.WECHATPAY_H5_ADA
          ? answer?.redirectInfo?.orderStr?.wx_h5_pay_url
          : answer?.redirectUrl;
      if (!page) return;
      setParams({ isPaying: true });
      timer.current = setTimeout(() => setAsking(true), wait);
      openHere(page);
    });

  const endAsking = () => {
    setAsking(false);
    setParams({ isPaying: undefined });
  };
  return { pay, isBusy, isAsking, endAsking };
}
