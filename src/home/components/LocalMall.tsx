import { useEffect, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { ToTopButton } from '@/components/button/ToTopButton';
import { createStyle } from '@/components/theme';
import { Busy } from '@/design/Busy';
import { DesignPage } from '@/design/DesignPage';
import { useNetInfo } from '@/kernel/netInfo';
import { store } from '@/kernel/store';
import { useSales } from '../lib/useOffers';
import { FlashSaleStrip } from './FlashSaleStrip';
import { RefreshScrollView } from './RefreshScrollView';

const FAR_DOWN = 200;
/** The shop does not wait longer to know whether sales stand above it: they come when they come. */
const TIME_LIMIT = 2000;

type Props = { userId: number; isDraft: boolean };

/** "本地商城": what the operator has laid out, below his sales. */
export function LocalMall({ userId, isDraft }: Props) {
  const { showNoNetwork } = useNetInfo();
  const { value: sales, reload } = useSales(userId);
  const scroller = useRef<ScrollView>(null);
  const [isFarDown, setFarDown] = useState(false);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), TIME_LIMIT);
    return () => clearTimeout(timer);
  }, []);
  if (showNoNetwork) return <Busy />;
  return (
    <View style={styles.mall}>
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
              isReady={sales !== undefined || isLate}
              head={sales?.periods.length ? <FlashSaleStrip {...sales} onChange={reload} /> : null}
              onScroller={(view) => {
                scroller.current = view;
              }}
              handleScrolling={({ nativeEvent }) =>
                setFarDown(nativeEvent.contentOffset.y >= FAR_DOWN)
              }
              onRefresh={() => store.set('changedPosition', { refreshId: Math.random() })}
            />
          ),
        }}
      />
      {isFarDown ? (
        <ToTopButton onPress={() => scroller.current?.scrollTo({ y: 0, animated: true })} />
      ) : null}
    </View>
  );
}

const styles = createStyle({
  mall: { flex: 1 },
});
