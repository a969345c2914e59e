import { useEffect, useRef, useState } from 'react';
import { openHere } from '@/device/wallet';
import { PayChannelName } from '@/domain/payment/channels';
import { useBusy } from '@/kernel/useBusy';
import { requestFriendPayWXPayInfo } from '../api';

type Channel = typeof PayChannelName.WECHATPAY_H5_ADA | typeof PayChannelName.ALIPAY_WAP_ADA;

type Options = {
  purchaseOrderId: number;
  buyerId: number | undefined;
  /** A parameter of the route: the pay page had replaced this one, and now the user is back. */
  wasPaying: boolean | undefined;
  setParams: (params: { isPaying: true | undefined }) => void;
  /** How many ms after a start the payer is asked for the result, if this page stays open. */
  wait: number;
};

/** Pays somebody else's order on a web page, and then asks the payer whether it has worked. */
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
