/*
 * Shows the operator's page under a search and scan header, and starts what may pop up over it.
 * Some steps run once when the screen mounts, others again at each show: the update check, the
 * reminder of a missing certification and the offer for new users. Pop-ups come from three
 * sources: the modal, the shared homePopups store and the coupons held by useNewUserCoupons.
 * Pulling the page down reloads the certification and may replace this home with the business one.
 */
import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, type ScrollViewProps, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { GradientView } from '@/components/page/GradientView';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { onDemand } from '@/components/page/onDemand';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { Busy } from '@/design/Busy';
import { DesignPage } from '@/design/DesignPage';
import { openLaunchNotice } from '@/domain/links/push';
import { getWho, isCertifiedShop, useWho } from '@/domain/session/who';
import { SafeTopInset } from '@/kernel/constants';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { useNetInfo } from '@/kernel/netInfo';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { NewUserCouponWindow } from '../components/coupons/NewUserCouponWindow';
import { checkForUpdate } from '../lib/checkForUpdate';
import { checkUserAuth } from '../lib/checkUserAuth';
import { offerOperatorCoupons } from '../lib/operatorCoupons';
import { homePopups } from '../lib/popups';
import { useNewUserCoupons } from '../lib/useNewUserCoupons';

const HomePopups = onDemand(() => import('../components/HomePopups'), { isExtra: true });

/**
 * Imports the greeting when it is needed. This home uses just its offer of notices, which waits
 * until the home is in front.
 */
async function offerNotices() {
  const greeting = await import('../lib/greet');
  await greeting.offerNotices();
}

/** The first tab of the general tab bar, with the operator's page. */
export default function HomeTabScreen({ route }: ScreenProps<'Home'>) {
  const { showNoNetwork } = useNetInfo();
  const isBuyer = useWho().role === 'shop';
  const authUser = useCommonData((data) => data.authUser);
  const status = authUser?.authenticationStatus;
  // The store hands out the same object until a pop-up is published or closed, as
  // useSyncExternalStore needs a stable snapshot.
  const popup = useSyncExternalStore(homePopups.subscribe, homePopups.get);
  const modal = useModal();
  const { coupons, isClaiming, offer, claim, close } = useNewUserCoupons();

  // Showing the home releases whoever waits in untilInFront. The function that homeShown returns
  // marks the home as hidden and closes an open activity or coupon pop-up, while the other kinds
  // stay.
  useOnShow(homePopups.homeShown);
  useEffect(() => {
    offerOperatorCoupons(modal);
    openLaunchNotice();
    offerNotices().catch(console.log);
    // A shop under examination (0) or refused (2) is reminded once per mount, not each time it
    // comes back to this tab. The status is the one known at the first render.
    if (status === '0' || status === '2') checkUserAuth(status, isBuyer);
  }, []);
  useOnShow(async () => {
    checkForUpdate();
    // A missing status or 3 is reminded at each show. Runs that follow each other within a second,
    // such as after a change of status, still open one dialog, as checkUserAuth pauses.
    if (!status || status === '3') checkUserAuth(status, isBuyer);
    const isNew = await offer();
    // offer gives false for users who aren't new or have already claimed. For such a shop the
    // record is loaded again, since its certification may have moved on; status 1 has nothing left
    // to wait for.
    if (!isNew && isBuyer && status !== '1') store.reload('authUser');
  }, [isBuyer, status]);

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <GradientView style={styles.header}>
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索商品"
          onPress={() => NavigationService.navigate('SearchPop')}
          style={styles.search}
        >
          <Text style={styles.hint}>搜索</Text>
          <Icon type="ic-zorva-search" size={18} color="#999999" />
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="扫一扫"
          hitSlop={8}
          onPress={() => NavigationService.navigate('ScanPage')}
        >
          <Icon type="ic-zorva-saoyisao" size={25} color="#fff" />
        </Pressable>
      </GradientView>
      {showNoNetwork ? (
        <HomeTabScroll>
          <Busy />
        </HomeTabScroll>
      ) : (
        <DesignPage
          path="/"
          isIndex
          useFlatList
          containerWrapper={View}
          containerWrapperProps={{
            // Gives the list inside the page the same scroller as the offline view. HomeTabScroll
            // spreads these props first, so its own refresh control and content style win over
            // those of the list.
            renderScrollComponent: (props: ScrollViewProps) => <HomeTabScroll {...props} />,
          }}
          preview={route.params._pre_ === 1}
          authUser={authUser}
        />
      )}
      <LoadingOverlay loading={isClaiming} />
      {coupons.length > 0 ? (
        <NewUserCouponWindow coupons={coupons} onClaim={claim} onClose={close} />
      ) : null}
      {popup ? <HomePopups popup={popup} /> : null}
    </SafePage>
  );
}

/** Shops that have been certified meanwhile are led to their own home. */
async function refresh() {
  // Must finish before getWho is asked, or the shop would be judged by its old status and stay on
  // this home.
  await store.reload('authUser');
  if (isCertifiedShop(getWho())) replaceToBusinessHome();
}

/** The page, above an arc that continues the header's colour. */
const HomeTabScroll = ({ children, ...rest }: ScrollViewProps & { children?: ReactNode }) => (
  <ScrollView
    {...rest}
    refreshControl={<PullToRefresh onRefresh={refresh} />}
    contentContainerStyle={styles.content}
  >
    <GradientView style={styles.arc} />
    {children}
  </ScrollView>
);

/**
 * The arc starts 500 above the content and is 635 high, so 135 of it reaches below the top edge.
 * It is 108% wide and begins at -4%, which lets it stand out by 4% on both sides.
 */
const styles = createStyle({
  header: {
    paddingTop: SafeTopInset,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
  },
  search: {
    flex: 1,
    height: 30,
    marginVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '$white',
  },
  hint: { fontSize: 14, color: '#999999' },
  content: { minHeight: '100%' },
  arc: {
    position: 'absolute',
    top: -500,
    left: '-4%',
    width: '108%',
    height: 635,
    borderBottomLeftRadius: 50,
    borderBottomRightRadius: 50,
  },
});
