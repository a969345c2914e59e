/*
 * Builds a bottom tab navigator from the rows that tabsOf gives for 'MainForSupplier' and has the
 * shared TabBar draw it in this mode's two colours. A row with a title gets one of its two icons,
 * chosen by focus; a row without a title gets a picture button, and a label for screen readers.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Icon } from '@/components/icons/Icon';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { settings } from '@/kernel/settings';
import { TabBar } from './TabBar';
import { tabOptions } from './tabOptions';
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
      // The back key leads there, too, and not to the first tab.
      backBehavior="initialRoute"
      screenOptions={tabOptions}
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
                  // The icons come as a pair: index 0 for a tab at rest, index 1 for the focused
                  // one.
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
                  // Without a title TabBar draws no text, so the picture has the slot to itself.
                  tabBarIcon: () => <BrandEngineButton />,
                }
          }
        />
      ))}
    </Tab.Navigator>
  );
}

const button = `${settings.pictureUrl}/appVendor/brandEngine/navigation_button.png`;
const buttonStyle = { width: 44, height: 44 };

/** The platform changes this picture at times; without a network our own stands in for it. */
function BrandEngineButton() {
  const [isMissing, setMissing] = useState(false);
  if (isMissing) return <Picture name="navigation_button" style={buttonStyle} />;
  // The flag stays set while this button is mounted, so a picture that failed is not asked for
  // again until it mounts anew.
  return <CachedImage source={button} style={buttonStyle} onError={() => setMissing(true)} />;
}
