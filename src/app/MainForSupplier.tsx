import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { TabBar } from './TabBar';
import { tabsOf } from './tabs';

const Tab = createBottomTabNavigator();
const tabs = tabsOf('MainForSupplier');
const ACTIVE = '#3173E8';
const INACTIVE = '#86909c';

/** The home mode of suppliers; it opens on the middle tab. */
export function MainForSupplier() {
  return (
    <Tab.Navigator
      initialRouteName="TabSupplierBrandEngine"
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <TabBar {...props} activeColor={ACTIVE} inactiveColor={INACTIVE} />}
    >
      {tabs.map(({ name, title, icons, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={
            title
              ? {
                  title,
                  tabBarIcon: ({ focused }) => (
                    <Icon
                      type={icons[focused ? 1 : 0]}
                      size={28}
                      color={focused ? ACTIVE : INACTIVE}
                    />
                  ),
                }
              : {
                  tabBarAccessibilityLabel: '品牌引擎',
                  tabBarIcon: () => (
                    <Picture name="navigation_button" style={{ width: 44, height: 44 }} />
                  ),
                }
          }
        />
      ))}
    </Tab.Navigator>
  );
}
