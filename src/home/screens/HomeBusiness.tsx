import { useEffect, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { type ModalOperations, useModal } from '@/components/overlay/ModalProvider';
import { onDemand } from '@/components/page/onDemand';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { HomeProvider } from '@/design/home';
import { ADD_CART_SUCCEED_GET_INTEGRAL } from '@/domain/buying/events';
import { openLaunchNotice } from '@/domain/links/push';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { deviceEvents } from '@/kernel/events';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { FloatingButtons } from '../components/FloatingButtons';
import GuestHome from '../components/GuestHome';
import { HomeHeader } from '../components/HomeHeader';
import { LocalMall } from '../components/LocalMall';
import { checkForUpdate } from '../lib/checkForUpdate';
import { homePopups } from '../lib/popups';
import { Mall, useHomeHead } from '../lib/useHomeHead';

const RecommendedMall = onDemand(() => import('../components/RecommendedMall'));

const HomePopups = onDemand(() => import('../components/HomePopups'), { isExtra: true });

/** Whoever came last has been greeted; a pull to refresh builds the home anew. */
let greeted: { userId: number | undefined } | undefined;

async function greetOnce(userId: number | undefined, modal: ModalOperations) {
  if (greeted && greeted.userId === userId) return;
  greeted = { userId };
  const { greet } = await import('../lib/greet');
  await greet(userId, modal);
}

const HOME = { path: '/index' };

/** The home of shop owners: their operator's shop. Guests see what the platform offers. */
export default function BusinessHome({ route }: ScreenProps<'HomeBusiness'>) {
  const userId = useCommonData((data) => data.user?.id);
  const { head, choose } = useHomeHead(userId);
  const popup = useSyncExternalStore(homePopups.subscribe, homePopups.get);
  const modal = useModal();

  useEffect(() => {
    checkForUpdate();
    openLaunchNotice();
    const listener = deviceEvents.addListener(ADD_CART_SUCCEED_GET_INTEGRAL, () => {
      getIntegralAndToast(IntegralTaskCode.addToCart);
    });
    return () => listener.remove();
  }, []);
  useOnShow(homePopups.homeShown);
  useEffect(() => {
    greetOnce(userId, modal);
  }, [userId]);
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
          <GuestHome />
        ) : head ? (
          <View style={styles.body}>
            {head.mall === Mall.recommended ? (
              <RecommendedMall userId={userId} />
            ) : (
              <LocalMall userId={userId} isDraft={route.params._pre_ === 1} />
            )}
            <FloatingButtons userId={userId} />
          </View>
        ) : null}
        {popup ? <HomePopups popup={popup} /> : null}
      </HomeProvider>
    </SafePage>
  );
}

const styles = createStyle({ body: { flex: 1 } });
