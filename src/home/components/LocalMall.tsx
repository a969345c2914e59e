import { useEffect, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { ToTopButton } from '@/components/button/ToTopButton';
import { useAside } from '@/components/page/Aside';
import { createStyle } from '@/components/theme';
import { Busy } from '@/design/Busy';
import { DesignPage } from '@/design/DesignPage';
import { usePosition } from '@/domain/area/position';
import { useNetInfo } from '@/kernel/netInfo';
import { store } from '@/kernel/store';
import type { useSales } from '../lib/useOffers';
import { FlashSaleStrip } from './FlashSaleStrip';
import { HomeOutline } from './HomeOutline';
import { RefreshScrollView } from './RefreshScrollView';

/** Scrolled this far, the page has a button that leads back to the top. */
export const FAR_DOWN = 200;
/** The height of the header above the content, which shows when the page is pulled down. */
const HEAD = 50;
/** How long the page waits to know whether there are sales to show above it. */
const PATIENCE = 1000;

type Props = {
  /** Loaded by the parent, to be there at once when the user comes back from the other mall. */
  offers: ReturnType<typeof useSales>;
  isDraft: boolean;
  /** Don't load the page yet: it may be the other mall's turn. */
  isHeld: boolean;
  onShown: () => void;
  /** Gets how far the page is scrolled. */
  onScrolled: (y: number) => void;
};

/** "本地商城": the sales, and below them the page that the operator has designed. */
export function LocalMall({ offers, isDraft, isHeld, onShown, onScrolled }: Props) {
  const { showNoNetwork } = useNetInfo();
  const { loading } = usePosition();
  const { value: sales, loading: areSalesLoading, reload } = offers;
  const scroller = useRef<ScrollView>(null);
  const [isFarDown, setFarDown] = useState(false);
  const aside = useAside();
  const [isPageThere, setPageThere] = useState(false);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isPageThere) return;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isPageThere]);

  const isReady = isPageThere && (sales !== undefined || !areSalesLoading || isLate);
  useEffect(() => {
    if (isReady) onShown();
  }, [isReady]);

  if (showNoNetwork) return <Busy />;
  return (
    <View style={styles.mall}>
      {loading || isHeld ? null : (
        <DesignPage
          path="/"
          isIndex
          preview={isDraft}
          useFlatList
          containerWrapper={View}
          containerWrapperProps={{
            renderScrollComponent: (props: object) => (
              <RefreshScrollView
                {...props}
                isReady={isReady}
                head={
                  sales?.periods.length ? <FlashSaleStrip {...sales} onChange={reload} /> : null
                }
                onScroller={(view) => {
                  scroller.current = view;
                }}
                handleScrolling={(y) => {
                  setFarDown(y >= FAR_DOWN);
                  onScrolled(y - HEAD);
                  aside.follow(y - HEAD);
                }}
                onRefresh={() => store.set('changedPosition', { refreshId: Math.random() })}
              />
            ),
          }}
          onShown={() => setPageThere(true)}
        />
      )}
      {isReady ? null : <HomeOutline />}
      {isFarDown ? (
        <ToTopButton
          isAside={aside.isAside}
          onPress={() => scroller.current?.scrollTo({ y: 0, animated: true })}
        />
      ) : null}
    </View>
  );
}

const styles = createStyle({
  mall: { flex: 1 },
});
