import { useEffect, useRef, useState } from 'react';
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
};

/** Offers the draws that a paid order has earned. A wheel that is open stays as it is. */
export function PrizeWheelOffer({ isConfirmed }: Props) {
  const [data, setData] = useState<LuckyDrawInfo>();
  const [isShown, setShown] = useState(false);
  const isOpen = useRef(false);
  const show = (isWanted: boolean) => {
    isOpen.current = isWanted;
    setShown(isWanted);
  };
  useEffect(() => {
    let isLeft = false;
    const timer = setTimeout(async () => {
      const found = isOpen.current ? null : await load();
      if (isLeft || !found?.show) return;
      setData(found);
      show(true);
    }, PAUSE);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [isConfirmed]);

  async function refresh() {
    const found = await load();
    if (found) setData(found);
  }
  if (!data || !isShown) return null;
  return <PrizeWheel data={data} setLuckDraw={show} setShowPrizeDialog={refresh} />;
}
