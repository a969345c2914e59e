import { useEffect, useEffectEvent, useState } from 'react';
import { getShowPrizeModal, type LuckyDrawInfo } from '@/domain/promotion/luckyDraw';
import { PrizeWheel } from '@/domain/promotion/PrizeWheel';
import { store } from '@/kernel/store';

const AFTER_PAYMENT = 1;
/** Gives the user time to read the result of the payment first. */
const PAUSE = 1000;

const load = () =>
  // The user hasn't asked for the wheel, so a failure isn't shown.
  getShowPrizeModal(store.get('authUser')?.shopId, AFTER_PAYMENT).catch(() => null);

type Props = {
  /** The platform has received the payment, and so has given the draw for it. */
  isConfirmed: boolean;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
};

/** Opens the wheel with the draws that a paid order has earned. An open wheel isn't changed. */
export function PrizeWheelOffer({ isConfirmed, isOpen, setOpen }: Props) {
  const [data, setData] = useState<LuckyDrawInfo>();
  const find = useEffectEvent(async () => (isOpen ? null : load()));
  useEffect(() => {
    let isLeft = false;
    const timer = setTimeout(async () => {
      const found = await find();
      if (isLeft || !found?.show) return;
      setData(found);
      setOpen(true);
    }, PAUSE);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [isConfirmed, setOpen]);

  async function refresh() {
    const found = await load();
    if (found) setData(found);
  }
  if (!data || !isOpen) return null;
  return <PrizeWheel data={data} setLuckDraw={setOpen} setShowPrizeDialog={refresh} />;
}
