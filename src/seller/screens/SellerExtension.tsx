/*
 * Lists the promotion tools below a head that leads to the support page and to the membership
 * page. Pressing a tool either opens the purchase sheet or, for a tool without `purchase`, the
 * seller alert. The sheet is driven by two states, the tool it shows and whether it is open, and
 * can itself lead on to the support page.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { KitModal } from '@/components/overlay/KitModal';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { ExtensionItem } from '../components/ExtensionItem';
import { ExtensionVip, OpenVipButton } from '../components/ExtensionVip';
import { Ground } from '../components/Ground';
import { MemberBadge } from '../components/MemberBadge';
import { PurchaseSheet } from '../components/PurchaseSheet';
import { openSupportPage } from '../lib/openSupportPage';
import { type PromotionTool, promotionTools } from '../lib/promotionTools';
import { useNotice } from '../lib/useNotice';

/**
 * Needs nothing from the component, so it stands outside; the button in the head and the
 * membership section share it.
 */
const openVip = () => NavigationService.navigate('OpenVipPage');

/** The tools with which a shop wins customers. */
export default function SellerExtension() {
  const notice = useNotice();
  /** The tool in the sheet. It is kept while the sheet slides out. */
  const [tool, setTool] = useState<PromotionTool>();
  // Can't be derived from `tool`, which stays set after the sheet has closed.
  const [isOpen, setOpen] = useState(false);
  useLightStatusBar();

  // An ordinary press handler, not a hook, so it may be called conditionally.
  const use = (wanted: PromotionTool) => {
    // Returns before either state changes, so the sheet stays closed.
    if (!wanted.purchase) return notice();
    // React batches both updates into one render, so the sheet opens with the wanted tool and not
    // with the previous one. The sheet is keyed by the tool's title, so a different tool mounts it
    // anew with fresh state.
    setTool(wanted);
    setOpen(true);
  };
  // Leaves `tool` alone on purpose: clearing it here would empty the sheet while it is still
  // moving.
  const close = () => setOpen(false);

  return (
    <View style={styles.page}>
      <Ground height={370} radius={15} />
      <View style={styles.head}>
        <SvgIcon icon="extension-shop-logo" size={60} />
        <Pressable accessibilityRole="button" onPress={() => openSupportPage()} style={styles.shop}>
          <Text style={styles.name}>我要开店</Text>
          <MemberBadge />
        </Pressable>
        <OpenVipButton onPress={openVip} style={styles.open} />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <ExtensionVip onOpenVip={openVip} />
        <Text accessibilityRole="header" style={styles.heading}>
          推广神器
        </Text>
        {promotionTools.map((each) => (
          <ExtensionItem key={each.title} tool={each} onPress={() => use(each)} />
        ))}
      </ScrollView>
      <KitModal popup maskClosable animationType="slide-up" visible={isOpen} onClose={close}>
        {tool ? (
          <PurchaseSheet
            key={tool.title}
            tool={tool}
            onClose={close}
            onOpenShop={() => {
              // Closes the sheet as well as navigating, so that it isn't still open when the user
              // comes back.
              close();
              openSupportPage();
            }}
          />
        ) : null}
      </KitModal>
    </View>
  );
}

/**
 * The inset is added to the height of `head` and repeated as its top padding, because the height
 * includes the padding. With an inset of 44 the head is 134 high and its content keeps 90. In
 * `heading` the line height equals the height, which centres the single line vertically, so change
 * both together.
 */
const styles = createStyle({
  page: { flex: 1, backgroundColor: '#f3f4f5' },
  head: {
    height: 90 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  shop: { flex: 1, gap: 6 },
  name: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$white' },
  open: { width: 85, height: 32 },
  content: { paddingHorizontal: 10, paddingBottom: 20, gap: 10 },
  heading: {
    height: 44,
    fontSize: 18,
    lineHeight: 44,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
});
