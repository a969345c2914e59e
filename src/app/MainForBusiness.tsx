import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { agreeOnShop, compareShops } from '@/domain/entry/sameShop';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { FALLBACK_OPERATOR } from '@/domain/session/relations';
import { getWho, hidesPrices } from '@/domain/session/who';
import { deviceEvents } from '@/kernel/events';
import { useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { TabBar } from './TabBar';
import { guardTab, openFreely } from './tabGuard';
import { tabOptions } from './tabOptions';
import { tabsOf } from './tabs';

const Tab = createBottomTabNavigator();
const tabs = tabsOf('MainForBusiness');

/** The home mode of shop owners. */
export function MainForBusiness() {
  // After a login has run out, the store still has the number, but there is no cart any more.
  const quantity = useCommonData((data) => (data.user?.id ? data.cartCount?.quantity : 0));
  const isLoggedIn = useCommonData((data) => Boolean(data.user?.id));
  useEffect(() => {
    if (!isLoggedIn) return;
    resumeLogin();
    store.know('authUser').then(() => compareShops());
  }, [isLoggedIn]);
  const servedBy = useCommonData((data) => data.authUser?.sellerId);
  useOnShow(() => {
    if (isLoggedIn && servedBy) enterNewShop(servedBy);
  }, [isLoggedIn, servedBy]);
  // `agreeOnShop` also learns whether the user's papers were approved meanwhile.
  useOnAppReturn(() => agreeOnShop({ maxAge: 0 }));
  useEffect(() => {
    const listener = deviceEvents.addListener(REFRESH_CART_PAGE, () =>
      agreeOnShop({ maxAge: A_MINUTE }),
    );
    return () => listener.remove();
  }, []);

  return (
    <Tab.Navigator
      screenOptions={tabOptions}
      screenListeners={{ focus: lookForApproval }}
      tabBar={(props) => (
        <TabBar
          {...props}
          activeColor={themes.$primaryColor}
          inactiveColor={themes.$colorTextNote}
        />
      )}
    >
      {tabs.map(({ name, title, icons, component }, at) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          listeners={{
            tabPress: (event) => (at > 0 ? guardTab(event, name) : openFreely()),
            ...(!COUNTS_CART.includes(name) && { focus: countCart }),
          }}
          options={{
            title,
            tabBarIcon: ({ focused }) => (
              <View>
                <Picture name={icons[focused ? 1 : 0] as PictureName} style={styles.icon} />
                {name === 'TabCartV2' ? <CartBadge quantity={quantity} /> : null}
              </View>
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

/** So often the shops of two phones are compared while the user goes on adding goods. */
const A_MINUTE = 60_000;

/** These tabs load the number in the cart each time they are shown. */
const COUNTS_CART: readonly string[] = ['HomeBusiness', 'TabCartV2'];

/** Loads the number in the cart for a start on another tab, by a link or after a reload. */
async function countCart() {
  const user = await store.know('user');
  if (user?.id) store.know('cartCount');
}

/** Reloads the user's certification while it isn't approved: he comes back to see whether he can buy. */
function lookForApproval() {
  if (hidesPrices(getWho())) store.reload('authUser');
}

/** Asks for the shop again if the app was closed between the login and the choice of a shop. */
async function resumeLogin() {
  const info = await readOperatorInfo();
  if (!info.userId || info.sellerId) return;
  const login = await import('@/login/lib/buyerLogin');
  await login.resumeLogin();
}

/**
 * Enters the user's shop if the phone doesn't know it yet. The platform itself serves him until he has
 * one: if he left the success page of his papers, or his salesman sent them, he would go on filling a
 * cart that he never sees. After a login by a link or by a page of the browser there is no shop here at
 * all, and he would only be offered what all operators have.
 */
async function enterNewShop(servedBy: number) {
  const { userId, sellerId } = await readOperatorInfo();
  const isServedAnew = sellerId === FALLBACK_OPERATOR && servedBy !== FALLBACK_OPERATOR;
  if (!isServedAnew && (userId || sellerId)) return;
  const login = await import('@/login/lib/buyerLogin');
  await login.enterCurrentShop();
  countCart();
}

function CartBadge({ quantity = 0 }: { quantity?: number }) {
  if (!(quantity > 0)) return null;
  return (
    <GradientView start="#FF0101" end="#FF9B7B" style={styles.badge}>
      <Text style={styles.quantity}>{quantity > 99 ? '99+' : quantity}</Text>
    </GradientView>
  );
}

const styles = createStyle({
  icon: { width: 25, height: 25 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    minWidth: 16,
    minHeight: 12,
    paddingHorizontal: 2,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: '$white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  quantity: { fontSize: 9, lineHeight: 11, color: '$white' },
});
