/*
 * Draws the cart screen and decides when its data is fetched. Showing the page runs `fill`, while
 * a refresh event, a return of the app to the foreground and the reload handlers run `load`; both
 * go through `loadAfter`, which gathers what the request needs inside the callback it gives to
 * `cart.reload`. The result isn't passed down as props: the body and the header buttons select
 * what they need from the shared cart state with `useCart`. The one piece of local state,
 * `isFilling`, tells the body to treat a cart without lines as still loading.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Header } from '@/components/page/Header';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { NoNetworkWrapper } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { LoaderCartDetail } from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { saveDeliverAddress } from '@/domain/area/saveDeliverAddress';
import { finishAdds, isAdding } from '@/domain/buying/adds';
import { CART_ORDERED, REFRESH_CART_PAGE } from '@/domain/buying/events';
import { agreeOnShop } from '@/domain/entry/sameShop';
import { MessageButton } from '@/domain/service/MessageIcon';
import type { Customer } from '@/domain/session/customer';
import { useShopName } from '@/domain/session/useShopName';
import { getWho } from '@/domain/session/who';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { useOnHide, useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { within } from '@/kernel/utils';
import type { CartState } from '../lib/cartState';
import { useCart, useCartActions } from '../lib/useCart';
import { CartContent } from './CartContent';

/** How long the cart waits, when it opens, for goods that were added just before, in milliseconds. */
const PATIENCE = 1_500;

/**
 * Missing data, a missing group and a total of 0 all give false, so a cart that was loaded but is
 * empty counts as having no lines.
 */
const hasLines = ({ data }: CartState) => Boolean(data?.cartGroup?.totalLines);

/** Loads the cart whenever it is shown, and when goods come into it meanwhile. */
export function CartPage({ isPushed }: { isPushed: boolean }) {
  const cart = useCartActions();
  const { operatorId } = usePosition();
  const isInFront = useInFront();

  // The steps in the callback run in order before the inputs of the request are returned: the user
  // is known, the address is saved, and then the adds get their time. A change of this order could
  // have the cart computed for an old address or without the goods just added.
  const loadAfter = (adds: Promise<void>) =>
    cart.reload(async () => {
      // Awaited first, because `isLoggedIn` below is derived from this user; without an id the
      // cart is requested as for a guest.
      const user = await store.know('user');
      store.reload('cartCount');
      // For a salesman the address is saved with `force` on; for other roles it is off.
      const force = getWho().role === 'salesman';
      await saveDeliverAddress({ authId: cart.customer?.authId, force });
      // The wait is bounded by `PATIENCE`, and a rejection from it is swallowed, so neither slow
      // nor failed adds keep the cart from being loaded.
      await within(PATIENCE, adds).catch(() => {});
      return { operatorId, isLoggedIn: Boolean(user?.id) };
    });

  // An already resolved promise stands for "no adds to wait for", so this load goes ahead without
  // using up the 1,500 ms.
  const load = () => loadAfter(Promise.resolve());

  // Bound to the mounted page and not to its being shown, so that an order placed while another
  // page is in front still reaches `cart.forget`.
  useEffect(() => {
    const ordering = deviceEvents.addListener(CART_ORDERED, cart.forget);
    return () => ordering.remove();
  }, [cart]);

  // While goods are being added, an empty cart isn't shown: the user would add them again.
  const [isFilling, setFilling] = useState(false);
  // Loads early and, if that was too early, once more. Suppose the adds take 4 seconds:
  // `loadAfter` stops waiting after 1.5 and loads, `Promise.all` still holds on until the adds are
  // through, and if the cart has no lines by then it is loaded a second time. Meanwhile
  // `isFilling` keeps the placeholder up instead of an empty cart.
  const fill = async () => {
    // Read once, before the adds are awaited: after the wait, the same question would no longer
    // tell whether something was being added when the page opened.
    const isTapped = isAdding(cart.customer);
    setFilling(isTapped);
    const adds = finishAdds(cart.customer);
    await Promise.all([loadAfter(adds), adds]);
    // Reads the state afresh through `getState`, since a value taken at render would predate the
    // load just awaited.
    if (isTapped && !hasLines(cart.getState())) await load();
    setFilling(false);
  };

  useOnShow(() => {
    cart.show();
    fill();
    agreeOnShop({ maxAge: 0 });
    // Goods that are added while another page is in front are loaded at the next show.
    const adding = deviceEvents.addListener(REFRESH_CART_PAGE, load);
    return () => adding.remove();
  });
  // Leaving the page ends edit mode, so the user comes back to the normal cart.
  useOnHide(() => cart.edit(false));
  // Deals may have ended and goods sold out while the app was in the background.
  useOnAppReturn(() => isInFront() && load());

  return (
    <NoNetworkWrapper refresh={load} showHeader headerTitle="进货" showGoBacktIcon={isPushed}>
      <SafePage forceInset={{ bottom: isPushed ? 'always' : 'never' }} bottomColor="#fff">
        <CartHeader isPushed={isPushed} customer={cart.customer}>
          <HeaderButtons />
        </CartHeader>
        <LoginBar />
        <Body onReload={load} isFilling={isFilling} />
      </SafePage>
    </NoNetworkWrapper>
  );
}

type HeaderProps = { isPushed: boolean; customer?: Customer; children?: ReactNode };

/** The tab has no back arrow: its title stands in that place. */
export function CartHeader({ isPushed, customer, children }: HeaderProps) {
  // `null` or `undefined` from `useShopName` gives the general title instead.
  const title = useShopName(customer) ?? '进货';
  return (
    <Header
      title={isPushed ? title : undefined}
      leftContent={isPushed ? undefined : <Text style={styles.title}>{title}</Text>}
      rightContent={children}
    />
  );
}

function Body({ onReload, isFilling }: { onReload: () => unknown; isFilling: boolean }) {
  // While filling, data alone isn't enough: it must contain lines. Otherwise data with 0 lines is
  // enough, and `CartContent` is drawn for the empty cart too.
  const isThere = useCart((state) => (isFilling ? hasLines(state) : Boolean(state.data)));
  // Looked at after `isThere`, so a failed reload doesn't replace a cart that is already on
  // screen.
  const failure = useCart((state) => state.failure);
  const isBusy = useCart((state) => state.isBusy);
  return (
    <View style={styles.body}>
      {isThere ? (
        <CartContent />
      ) : failure ? (
        <LoadFailure reason={failure} onReload={onReload} />
      ) : (
        <LoaderCartDetail />
      )}
      <LoadingOverlay loading={isBusy} />
    </View>
  );
}

function HeaderButtons() {
  const { edit } = useCartActions();
  const isEdit = useCart((state) => state.isEdit);
  // Shadows the function of the same name above and is stricter: it counts valid lines, so a cart
  // holding nothing but invalid goods shows neither of the two buttons.
  const hasLines = useCart(({ tree }) => tree.validLines.length > 0);
  if (!hasLines) return null;
  return (
    <View style={styles.buttons}>
      <Pressable accessibilityRole="button" hitSlop={12} onPress={() => edit(!isEdit)}>
        <Text style={styles.edit}>{isEdit ? '完成' : '编辑'}</Text>
      </Pressable>
      <MessageButton />
    </View>
  );
}

function LoginBar() {
  // Until the platform has told who is there, nobody is a guest.
  const isKnown = useCommonData(() => store.isKnown('user'));
  // A user object without an id is a guest, which is why the id is tested and not the object.
  const isLoggedIn = useCommonData(({ user }) => Boolean(user?.id));
  if (isLoggedIn || !isKnown) return null;
  return (
    <View style={styles.login}>
      <KitButton
        type="primary"
        size="small"
        onPress={() => NavigationService.navigate('Login')}
        style={styles.loginButton}
      >
        登录
      </KitButton>
      <Text style={styles.loginText}>当前未登录，登录后商品将合并到您的账号中</Text>
    </View>
  );
}

const styles = createStyle({
  title: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$darkGray' },
  body: { flex: 1 },
  // Room for the badge, which sticks out of the message icon.
  buttons: { flexDirection: 'row', alignItems: 'center', columnGap: 12, marginRight: 8 },
  edit: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  login: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  loginButton: { height: 28, paddingHorizontal: 12, borderRadius: 14 },
  loginText: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: '$inkSoft' },
});
