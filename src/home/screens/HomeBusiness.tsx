import { lazy, Suspense, useEffect, useRef, useState } from 'react';
import { Pressable, type ScrollView, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { Busy } from '@/design/Busy';
import { DesignPage } from '@/design/DesignPage';
import { HomeProvider } from '@/design/home';
import { openLaunchNotice } from '@/domain/links/push';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { useNetInfo } from '@/kernel/netInfo';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { HomeHeader } from '../components/HomeHeader';
import { RefreshScrollView } from '../components/RefreshScrollView';
import { checkForUpdate } from '../lib/checkForUpdate';
import { Mall, useHomeHead } from '../lib/useHomeHead';

const GuestHome = lazy(() => import('../components/GuestHome'));

const HOME = { path: '/index' };

/** The home of shop owners: their operator's shop. Guests see what the platform offers. */
export default function BusinessHome({ route }: ScreenProps<'HomeBusiness'>) {
  const userId = useCommonData((data) => data.user?.id);
  const { head, choose } = useHomeHead(userId);

  useEffect(() => {
    checkForUpdate();
    openLaunchNotice();
  }, []);
  useOnShow(() => {
    if (!userId) return;
    store.reload('cartCount');
    getIntegralAndToast(IntegralTaskCode.home);
  }, [userId]);

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <HomeProvider value={HOME}>
        {head ? <HomeHeader {...head} onChoose={choose} /> : null}
        {!userId ? (
          <Suspense fallback={null}>
            <GuestHome />
          </Suspense>
        ) : head && head.mall !== Mall.recommended ? (
          <LocalMall isDraft={route.params._pre_ === 1} />
        ) : null}
      </HomeProvider>
    </SafePage>
  );
}

const FAR_DOWN = 200;

/** What the operator has laid out. */
function LocalMall({ isDraft }: { isDraft: boolean }) {
  const { showNoNetwork } = useNetInfo();
  const scroller = useRef<ScrollView>(null);
  const [isFarDown, setFarDown] = useState(false);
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
          <Icon type="item-top" size={24} color="#4E5969" />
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
