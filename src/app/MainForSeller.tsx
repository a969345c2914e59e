/*
 * Builds the sellers' tabs from the list of `tabsOf` and gives the shared tab bar a centre button,
 * which opens a sheet instead of a tab.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { useModal } from '@/components/overlay/ModalProvider';
import { themes } from '@/components/theme';
import { TabBar } from './TabBar';
import { tabOptions } from './tabOptions';
import { tabsOf } from './tabs';

/**
 * Created once outside the component, since a new navigator on each render would mount all tabs
 * again.
 */
const Tab = createBottomTabNavigator();
const tabs = tabsOf('MainForSeller');
/**
 * Taken by position, so reordering the list changes what the sheet shows. With fewer than three
 * entries the sheet has no content.
 */
const SellerRelease = tabs[2]?.component;

/** The home mode of sellers: its middle button opens the publish sheet. */
export function MainForSeller() {
  const { showBottom, hide } = useModal();
  // The content gets `hide`, so a press inside it can close the sheet.
  const publish = () => showBottom({ content: SellerRelease && <SellerRelease onPress={hide} /> });

  return (
    <Tab.Navigator
      tabBar={(props) => (
        <TabBar
          {...props}
          activeColor={themes.$primaryColor}
          inactiveColor={themes.$colorTextNote}
          centre={{ icon: <SvgIcon icon="seller-middle" size="45" />, onPress: publish }}
        />
      )}
      screenOptions={tabOptions}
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
