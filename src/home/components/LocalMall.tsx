import { useEffect, useRef, useState } from 'react';
import { Pressable, type ScrollView, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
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
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="回到顶部"
          onPress={() => scroller.current?.scrollTo({ y: 0, animated: true })}
          style={styles.toTop}
        >
          <Icon type="ic-zorva-arrowTop" size={22} color="#4E5969" />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  mall: { flex: 1 },
  toTop: {
    position: 'absolute',
    right: 12,
    bottom: 20,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.94)',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.14)',
  },
});
