import { useEffect, useState } from 'react';
import { getShowPrizeModal, type LuckyDrawInfo } from '@/domain/promotion/luckyDraw';
import { PrizeWheel } from '@/domain/promotion/PrizeWheel';
import { store } from '@/kernel/store';

const AFTER_PAYMENT = 1;
/** The result of the payment is read first. */
const PAUSE = 1000;

const load = () =>
  // Nobody has asked for the wheel: a failure stays untold.
  getShowPrizeModal(store.get('authUser')?.shopId, AFTER_PAYMENT).catch(() => null);

/** Offers the draws that a paid order has earned. */
export function PrizeWheelOffer() {
  const [data, setData] = useState<LuckyDrawInfo>();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    let isLeft = false;
    const timer = setTimeout(async () => {
      const found = await load();
      if (isLeft || !found?.show) return;
      setData(found);
      setShown(true);
    }, PAUSE);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, []);

  async function refresh() {
    const found = await load();
    if (found) setData(found);
  }
  if (!data || !isShown) return null;
  return <PrizeWheel data={data} setLuckDraw={setShown} setShowPrizeDialog={refresh} />;
}
