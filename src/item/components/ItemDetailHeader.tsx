/*
 * Draws the page's title bar from the item context. The middle holds a shop name if there is one,
 * else the section tabs, which pass taps to the parent and take the marked tab from it. The right
 * side has the buttons for sharing and for the menu, and stays empty when a customer is set or a
 * supplier previews the goods. Both buttons lead to the same share dialog, since the menu receives
 * its opener too.
 */
import { useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { createStyle } from '@/components/theme';
import { goodsCards } from '@/domain/promotion/shareCards';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';
import { useShopName } from '@/domain/session/useShopName';
import { useCommonData } from '@/kernel/store';
import { type ItemTab, TAB_CONFIG } from '../constants';
import { useItemDetail } from '../lib/itemContext';
import { shareTitles } from '../lib/shareTitles';
import { HeaderMoreMenu } from './HeaderMoreMenu';

type Props = { activeTab: ItemTab; handleChangeTab: (tab: ItemTab) => void };

/** The width of the back button, kept free on both sides of the name. */
const BESIDE_NAME = 66;

/** The header of the page: tabs for its sections, or the name of the shop for which a salesman orders. */
export function ItemDetailHeader({ activeTab, handleChangeTab }: Props) {
  const { customer, isFromVendor } = useItemDetail();
  // While this is empty the tabs are shown, even if a customer is set. The buttons depend on the
  // customer itself, so they are gone in either case.
  const shopName = useShopName(customer);
  // The name gets a fixed width so that a long one is cut to a line and doesn't run under the back
  // button. On a screen 375 wide that leaves 375 − 2 × 66 = 243.
  const { width } = useWindowDimensions();
  return (
    <Header
      title={
        shopName ? (
          <View style={{ width: width - 2 * BESIDE_NAME }}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.shopName}>
              {shopName}
            </Text>
          </View>
        ) : (
          <ItemDetailTabs activeTab={activeTab} handleChangeTab={handleChangeTab} />
        )
      }
      rightContent={customer || isFromVendor ? null : <Buttons />}
    />
  );
}

/**
 * A tap doesn't move the underline by itself. It follows `activeTab`, which the parent changes
 * once the page shows that section.
 */
function ItemDetailTabs({ activeTab, handleChangeTab }: Props) {
  // Below a width of 340 the row shrinks from 170 to 150. The tabs keep their width of 40, so just
  // the gaps between them get smaller.
  const isNarrow = useWindowDimensions().width < 340;
  return (
    <View accessibilityRole="tablist" style={[styles.tabs, isNarrow && styles.narrow]}>
      {TAB_CONFIG.map(({ key, title }) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={key === activeTab}
          onPress={() => handleChangeTab(key)}
          style={styles.tab}
        >
          <Text style={[styles.tabText, key === activeTab && styles.activeText]}>{title}</Text>
          <View style={[styles.underline, key === activeTab && styles.active]} />
        </Pressable>
      ))}
    </View>
  );
}

/** Buttons to share the goods, and to open the menu with other pages. */
function Buttons() {
  // These hooks stand in a component of their own, so no share cards are prepared where the
  // buttons are left out.
  const { staticData, dynamicData, pricedFor } = useItemDetail();
  // The cards need a number, so a missing id becomes 0.
  const { itemId = 0, operatorId, mainImage, advertise } = staticData.itemInfo;
  const user = useCommonData((data) => data.user);
  // Builds both forms of the share card from the same goods. Without dynamic data, as for a
  // looked-up price, `shareTitles` has just the static data to work with.
  const { webPage, miniProgram } = goodsCards({
    ...{ itemId, operatorId, mainImage, advertise },
    // A price that a salesman has looked up for a shop must not be shared.
    titles: shareTitles(staticData, pricedFor ? undefined : dynamicData),
    sharer: user,
  });
  const { openShareModal } = useShareModal(webPage, miniProgram);
  // The menu stays mounted and is switched by `visible`, so it is the menu's own `onHide` that
  // closes it.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.buttons}>
      {canShare ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="分享"
          hitSlop={12}
          onPress={openShareModal}
        >
          <Icon type="ic-zorva-fenxiang" size={20} color="#1A1A1A" />
        </Pressable>
      ) : null}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="更多"
        hitSlop={12}
        onPress={() => setOpen(true)}
      >
        <Icon type="ic-zorva-gengduo1" size="md" color="#1A1A1A" />
      </Pressable>
      <HeaderMoreMenu visible={isOpen} onHide={() => setOpen(false)} handleShare={openShareModal} />
    </View>
  );
}

const styles = createStyle({
  shopName: { fontSize: 17, fontWeight: '600', color: '$darkGray', textAlign: 'center' },
  tabs: {
    width: 170,
    height: 44,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  narrow: { width: 150 },
  tab: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 16, color: '$textColor' },
  activeText: { fontWeight: '600' },
  underline: { position: 'absolute', bottom: 4, width: 12, height: 2, borderRadius: 1 },
  active: { backgroundColor: '$primaryColor' },
  buttons: { flexDirection: 'row', alignItems: 'center', columnGap: 14, marginRight: 7 },
});
