import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useModal } from '@/components/ModalProvider';
import { SvgIcon } from '@/components/SvgIcon';
import { createStyle, themes } from '@/components/theme';
import { tabsOf } from './tabs';

const Tab = createBottomTabNavigator();
const tabs = tabsOf('MainForSeller');
const SellerRelease = tabs[2]?.component;

/** The home mode of sellers: its middle button opens the publish sheet. */
export function MainForSeller() {
  const { showBottom, hide } = useModal();
  const publish = () => showBottom({ content: SellerRelease && <SellerRelease onPress={hide} /> });

  return (
    <Tab.Navigator
      tabBar={(props) => <SellerTabBar {...props} midTap={publish} />}
      screenOptions={{ headerShown: false }}
    >
      {tabs.map(({ name, title, icons, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title,
            tabBarIcon: ({ focused }) => <SvgIcon icon={icons[focused ? 1 : 0]} size="22" />,
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

type Props = BottomTabBarProps & { midTap?: () => void };

function SellerTabBar({ state, descriptors, navigation, midTap }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { height: 49 + bottom }]}>
      {state.routes.map((route, at) => {
        const focused = state.index === at;
        const options = descriptors[route.key]?.options;
        const color = focused ? themes.$primaryColor : themes.$colorTextNote;
        const isMiddle = at === 2;
        return (
          <Pressable
            key={route.key}
            accessibilityRole={isMiddle ? 'button' : 'tab'}
            accessibilityState={isMiddle ? undefined : { selected: focused }}
            accessibilityLabel={options?.title}
            style={styles.slot}
            onPress={isMiddle ? midTap : () => navigation.navigate(route.name)}
          >
            {isMiddle ? (
              <View style={styles.circle}>
                <SvgIcon icon="seller-middle" size="45" />
              </View>
            ) : (
              options?.tabBarIcon?.({ focused, color, size: 22 })
            )}
            <Text style={[styles.title, { color }]}>{options?.title}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = createStyle({
  bar: { flexDirection: 'row', backgroundColor: '#fff' },
  slot: {
    flex: 1,
    height: 49,
    paddingTop: 7,
    paddingBottom: 3,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: '#e8e8e8',
  },
  circle: {
    position: 'absolute',
    top: -24,
    width: 55,
    height: 55,
    borderRadius: 27.5,
    borderWidth: 1,
    borderColor: '#e8e8e8',
    backgroundColor: '#fff',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { fontSize: 11, lineHeight: 13, marginTop: 'auto', textAlign: 'center' },
});
