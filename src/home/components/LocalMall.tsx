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

/** From here on a button leads back to the top. */
export const FAR_DOWN = 200;
/** Above the content stands what is pulled into view. */
const HEAD = 50;
/** The page does not wait longer to know whether sales stand above it. */
const PATIENCE = 1000;

type Props = {
  /** They outlast a look at another mall: loaded anew, they would come too late to be seen. */
  offers: ReturnType<typeof useSales>;
  isDraft: boolean;
  /** It is not known yet which mall is open. */
  isHeld: boolean;
  onShown: () => void;
  /** Hears how far the page is scrolled. */
  onScrolled: (y: number) => void;
};

/** "本地商城": what the operator has laid out, below his sales. */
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
