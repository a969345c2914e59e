import { useEffect, useEffectEvent, useState } from 'react';
import { getShowPrizeModal, type LuckyDrawInfo } from '@/domain/promotion/luckyDraw';
import { PrizeWheel } from '@/domain/promotion/PrizeWheel';
import { store } from '@/kernel/store';

const AFTER_PAYMENT = 1;
/** The result of the payment is read first. */
const PAUSE = 1000;

const load = () =>
  // Nobody has asked for the wheel: a failure stays untold.
  getShowPrizeModal(store.get('authUser')?.shopId, AFTER_PAYMENT).catch(() => null);

type Props = {
  /** The platform knows of the payment by now, and has given its draw. */
  isConfirmed: boolean;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
};

/** Offers the draws that a paid order has earned. A wheel that is open stays as it is. */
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
