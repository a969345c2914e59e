/*
 * Chooses between three homes: that of a shop once there is a user id, that of guests once it is
 * known that there is none, and an outline or reload button until then. `ShopHome` reports its
 * first sight through `onShown`, and this releases the update check, the greeting, the cart count
 * and the points, which wait so as not to delay it. The greeting is remembered at module level by
 * user, shop and status, so a rebuilt home stays silent while a changed status speaks again.
 */
import { type ReactNode, useDeferredValue, useEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { type ModalOperations, useModal } from '@/components/overlay/ModalProvider';
import { useAside } from '@/components/page/Aside';
import { LoadFailure } from '@/components/page/LoadFailure';
import { onDemand } from '@/components/page/onDemand';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { HomeProvider } from '@/design/home';
import { usePosition } from '@/domain/area/position';
import { ADD_CART_SUCCEED_GET_INTEGRAL } from '@/domain/buying/events';
import { agreeOnShop } from '@/domain/entry/sameShop';
import { openLaunchNotice } from '@/domain/links/push';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import type { AuthUser } from '@/domain/session/user';
import { learnSession } from '@/domain/session/whoIsThere';
import { deviceEvents } from '@/kernel/events';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { FloatingButtons } from '../components/FloatingButtons';
import GuestHome from '../components/GuestHome';
import { HomeHeader } from '../components/HomeHeader';
import { HeadGround, HomeOutline } from '../components/HomeOutline';
import { FAR_DOWN, LocalMall } from '../components/LocalMall';
import { checkForUpdate } from '../lib/checkForUpdate';
import { homePopups } from '../lib/popups';
import { Mall, plainHead, useHomeHead, useTallGround } from '../lib/useHomeHead';
import { useSales } from '../lib/useOffers';

const RecommendedMall = onDemand(() => import('../components/RecommendedMall'));

const HomePopups = onDemand(() => import('../components/HomePopups'), { isExtra: true });

/**
 * The last user who was greeted, with his shop and its status. It lives outside the home, which is rebuilt
 * when the page is pulled down. `shop` is undefined while the platform hasn't answered.
 */
let greeted: { userId: number | undefined; shop: string | undefined; isDone?: boolean } | undefined;

/**
 * A key that differs as soon as one part does: seller 1001 with status '1' and no `shopId` gives
 * ",1001,1". Without a user it is ",,".
 */
const shopOf = ({ shopId, sellerId, authenticationStatus }: AuthUser = {}) =>
  [shopId, sellerId, authenticationStatus].join();

/**
 * Settles the shop first and greets last. User and shop may change during the awaits, so they are
 * read after them.
 */
async function greetOnce(userId: number | undefined, modal: ModalOperations) {
  if (userId) await store.know('authUser');
  // A user who changes the shop here is greeted on that shop's home.
  if ((await agreeOnShop()) === 'left') return;
  const shop = store.isKnown('authUser') ? shopOf(store.get('authUser')) : undefined;
  // The user may have left or changed while the answers were awaited.
  if (store.get('user')?.id !== userId) return;
  // An unknown shop on either side counts as the same one: with `greeted.shop` undefined and
  // `shop` ",1001,1", both sides become ",1001,1". A late answer thus brings no second greeting.
  if (greeted && greeted.userId === userId && (greeted.shop ?? shop) === (shop ?? greeted.shop)) {
    greeted.shop ??= shop;
    return;
  }
  const own: typeof greeted = { userId, shop };
  // Set before the next await, so that a second run in the meantime finds it and returns.
  greeted = own;
  const { greet } = await import('../lib/greet');
  await greet(userId, modal, () => greeted === own);
  // Marks its own record, since `greeted` may belong to a later greeting by now.
  own.isDone = true;
}

/**
 * Does nothing until the greeting of this same user has finished, so the first showing doesn't
 * remind on top of it.
 */
async function comeHome(userId: number) {
  if (!greeted?.isDone || greeted.userId !== userId) return;
  const { remindAgain } = await import('../lib/greet');
  remindAgain();
}

/**
 * Made once, so the provider's value stays the same object at every render.
 */
const HOME = { path: '/index' };

/** The home of shops, with their operator's mall. Guests see what the platform offers. */
export default function BusinessHome({ route }: ScreenProps<'HomeBusiness'>) {
  // Deferred, so that the outline is drawn before the home that replaces it.
  const userId = useDeferredValue(useCommonData((data) => data.user?.id));
  const isUserKnown = useDeferredValue(useCommonData(() => store.isKnown('user')));
  const popup = useSyncExternalStore(homePopups.subscribe, homePopups.get);
  const modal = useModal();
  // Phones make few calls at a time: those for what is seen first go before all others.
  const [isShown, setShown] = useState(false);
  // A shop counts as there after its first sight. Guests have no `onShown`, so knowing that there
  // is no user is enough.
  const isThere = userId ? isShown : isUserKnown;
  const shop = useCommonData(({ authUser }) => shopOf(authUser));
  const ground = <HeadGround isTall={useTallGround()} />;

  // Runs once per mounted home. Without the removal, a rebuilt home would leave the old listener
  // active and ask for the points twice.
  useEffect(() => {
    openLaunchNotice();
    const listener = deviceEvents.addListener(ADD_CART_SUCCEED_GET_INTEGRAL, () => {
      getIntegralAndToast(IntegralTaskCode.addToCart);
    });
    return () => listener.remove();
  }, []);
  useOnShow(homePopups.homeShown);
  useEffect(() => {
    if (isThere) checkForUpdate();
  }, [isThere]);
  // `shop` isn't read in the effect, but a new shop or status has to start `greetOnce` again.
  useEffect(() => {
    if (isThere) greetOnce(userId, modal);
  }, [isThere, userId, shop]);
  useOnShow(() => {
    if (!userId || !isThere) return;
    store.reload('cartCount');
    getIntegralAndToast(IntegralTaskCode.home);
    comeHome(userId);
  }, [isThere, userId]);

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <HomeProvider value={HOME}>
        {userId ? (
          <ShopHome
            userId={userId}
            ground={ground}
            isDraft={route.params._pre_ === 1}
            isShown={isShown}
            onShown={() => setShown(true)}
          />
        ) : isUserKnown ? (
          <>
            <HomeHeader head={plainHead} />
            <GuestHome />
          </>
        ) : (
          <UnknownHome ground={ground} />
        )}
        {popup ? <HomePopups popup={popup} /> : null}
      </HomeProvider>
    </SafePage>
  );
}

type ShopProps = {
  userId: number;
  ground: ReactNode;
  isDraft: boolean;
  isShown: boolean;
  onShown: () => void;
};

function ShopHome({ userId, ground, isDraft, isShown, onShown }: ShopProps) {
  // A new `turn` changes the keys below, which mounts the mall afresh.
  const { turn } = usePosition();
  const { head, choose } = useHomeHead(userId);
  const offers = useSales(userId, turn);
  const { isAside, follow } = useAside(FAR_DOWN);
  // The sales are held here, above the malls, so the earlier ones can stay visible while `reload`
  // is under way.
  const open = (mall: Mall) => {
    choose(mall);
    if (mall === Mall.local) offers.reload();
  };
  // The other mall starts at its top.
  useEffect(() => follow(0), [head?.mall]);
  // Until `head` is there, the local mall is already mounted but held. If `head` then names it, it
  // keeps its place and state.
  return (
    <>
      {head ? <HomeHeader head={head} onChoose={open} isLoading={!isShown} /> : ground}
      <View style={styles.body}>
        {head?.mall === Mall.recommended ? (
          <RecommendedMall key={turn} userId={userId} onShown={onShown} onScrolled={follow} />
        ) : (
          <LocalMall
            key={turn}
            offers={offers}
            isDraft={isDraft}
            isHeld={!head}
            onShown={onShown}
            onScrolled={follow}
          />
        )}
        {isShown ? <FloatingButtons userId={userId} turn={turn} isAside={isAside} /> : null}
      </View>
    </>
  );
}

/** Shown while the user isn't known: he may be a guest or a shop. */
function UnknownHome({ ground }: { ground: ReactNode }) {
  // A known user counts as well: the parent's value is deferred, so this may still be drawn for a
  // moment after the answer, and must not show a failure then.
  const isAsking = useCommonData(
    ({ targetLoadings }) => Boolean(targetLoadings?.user) || store.isKnown('user'),
  );
  const [hasFailed, setFailed] = useState(!isAsking);
  // Setting state while rendering is allowed here because `hasFailed` stops the repetition. It is
  // not reset, so the reload button stays in place during a new attempt.
  if (!isAsking && !hasFailed) setFailed(true);
  return (
    <>
      {ground}
      <View style={styles.body}>
        {hasFailed ? <LoadFailure onReload={learnSession} /> : <HomeOutline />}
      </View>
    </>
  );
}

const styles = createStyle({ body: { flex: 1 } });
