import { type ReactNode, useEffect, useState } from 'react';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { deviceEvents } from '@/kernel/events';
import { QUICK_BUY_EVENT } from './events';
import { quickBuy, type SkuQuestion, setQuickBuyHost } from './quickBuy';

/** The sheet's code comes with the first goods that need it. */
const loadSheet = async () => (await import('./QuickBuySheet')).default;
type Sheet = Awaited<ReturnType<typeof loadSheet>>;

/**
 * Stands once, around the navigator: every list buys through it, by `quickBuy` or with the event
 * that the cards of designed pages send.
 */
export function QuickBuyHost({ children }: { children?: ReactNode }) {
  const [isCovered, setCovered] = useState(false);
  const [Sheet, setSheet] = useState<Sheet>();
  const [question, setQuestion] = useState<SkuQuestion>();
  // The last question stays visible while the sheet moves out.
  const [shown, setShown] = useState<SkuQuestion>();
  if (question && question !== shown) setShown(question);

  useEffect(() => {
    setQuickBuyHost({
      cover: setCovered,
      prepare: async () => {
        const loaded = await loadSheet();
        setSheet(() => loaded);
      },
      show: setQuestion,
    });
    const listener = deviceEvents.addListener(QUICK_BUY_EVENT, (goods) => quickBuy(goods));
    return () => {
      setQuickBuyHost(undefined);
      listener.remove();
    };
  }, []);

  return (
    <>
      {children}
      <LoadingOverlay loading={isCovered} />
      {Sheet && shown ? (
        <Sheet key={shown.id} visible={question !== undefined} question={shown} />
      ) : null}
    </>
  );
}
