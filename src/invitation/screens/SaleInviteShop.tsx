/*
 * Sets up InvitationPage for a shop that invites other shops, with shopLink as the maker of its
 * link. The activity is read separately and feeds only the notice, so the rest of the page doesn't
 * wait for it here. Of the links in the body, one loads the delivery area and opens it in a
 * dialog, the other leads to the figures in InviteReward. The load goes through useBusy, whose
 * state InvitationPage receives.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { useModal } from '@/components/overlay/ModalProvider';
import { Marquee } from '@/components/text/Marquee';
import { createStyle, themes } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getSupplierInfo } from '@/domain/supplier/supplierApi';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { getProgressActivityInfo, type InvitationActivity } from '../api';
import { InvitationPage } from '../components/InvitationPage';
import { shopLink } from '../lib/links';
import { sale_invite_shop_share, saleInviteShopShareBg } from '../pictures';

/** A shop invites others. While an activity runs, it gets a coupon for each that is certified. */
export default function SaleInviteShop({ route }: ScreenProps<'SaleInviteShop'>) {
  const { isHiddendData } = route.params;
  const { operatorId } = usePosition();
  const { showMid } = useModal();
  const { value: activity } = useRecord(getProgressActivityInfo, []);
  const { isBusy, run } = useBusy();

  // Has to be started through run, as the link below does, for isBusy to cover the request.
  async function showArea() {
    // Without an operator there is no area to ask for, and the press does nothing.
    if (!operatorId) return;
    // The answer or its extra may be missing; area is then undefined and the dialog still opens
    // under its title.
    const area = (await getSupplierInfo(operatorId))?.extra?.salesAreaName;
    showMid({ content: <ActivityRulesModal title="配送范围" height={350} content={area} /> });
  }

  return (
    <InvitationPage
      background={saleInviteShopShareBg}
      sharePicture={sale_invite_shop_share}
      toLink={shopLink}
      nameSize={18}
      busy={isBusy}
      notice={<ActivityNotice activity={activity} />}
    >
      <View style={styles.links}>
        <PageLink title="配送范围" onPress={() => run(showArea)} />
        {isHiddendData ? null : (
          <>
            <Text style={styles.line}>|</Text>
            <PageLink title="数据统计" onPress={() => NavigationService.navigate('InviteReward')} />
          </>
        )}
      </View>
    </InvitationPage>
  );
}

/**
 * The result type unknown lets a handler return the promise of run as well as nothing. The hitSlop
 * widens the touch area of the small text without moving it.
 */
const PageLink = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <Pressable
    accessibilityRole="link"
    hitSlop={8}
    onPress={onPress}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <Text style={styles.link}>{title}</Text>
  </Pressable>
);

function ActivityNotice({ activity }: { activity?: InvitationActivity }) {
  const { showMid } = useModal();
  // An activity that hasn't loaded, none at all and one without a start all end here, so the
  // notice says that invitations bring no reward until a start time is known.
  if (!activity?.startAt)
    return (
      <View style={styles.notice}>
        <Marquee text="当前暂无活动,您可正常邀请,但无奖励" style={styles.noticeText} />
      </View>
    );
  const time = `${formatDate(activity.startAt)} 至 ${formatDate(activity.expireAt)}`;
  // The empty text lets an activity without a description still show its period, and keeps the
  // replace below from failing on undefined.
  const rules = activity.desc ?? '';
  const showRules = () =>
    showMid({
      content: (
        <ActivityRulesModal title="活动规则" height={360}>
          <Text style={styles.rules}>{`活动时间\n${time}`}</Text>
          <Text style={[styles.rules, styles.more]}>{rules}</Text>
        </ActivityRulesModal>
      ),
    });
  // The marquee gets its text on one line: each run of white space, line breaks included, becomes
  // a single blank, so "a\n\n b" turns into "a b". The dialog gets the rules unchanged and keeps
  // their line breaks.
  return (
    <Pressable accessibilityRole="button" onPress={showRules} style={styles.notice}>
      <Marquee text={`活动时间: ${time}${rules.replace(/\s+/g, ' ')}`} style={styles.noticeText} />
      <Icon type="ic-zorva-right" size={12} color={themes.$primaryColor} />
    </Pressable>
  );
}

/**
 * The notice is 40 high with or without an activity, so the page below doesn't jump when one
 * arrives.
 */
const styles = createStyle({
  links: { flexDirection: 'row', alignItems: 'center', columnGap: 12, marginTop: 12 },
  link: { paddingVertical: 4, fontSize: 14, lineHeight: 20, color: '$primaryColor' },
  line: { fontSize: 12, color: '$lightGray' },
  pressed: { opacity: 0.6 },
  notice: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 16,
    backgroundColor: '#FFF3F1',
  },
  noticeText: { fontSize: 13, lineHeight: 20, color: '$primaryColor' },
  rules: { fontSize: 15, lineHeight: 20, color: '$inkSoft' },
  more: { marginTop: 20 },
});
