/*
 * Shows how the team of a group buy stands and which guide picture fits that state.
 * `GroupBuyBlock` picks the guide by the team's status and draws nothing for a status without one.
 * It then passes its props on unchanged to `Forming` while the team still lacks members, or to
 * `Ended` once it has formed or failed. Nothing is loaded here: when the countdown ends,
 * `onTimeUp` tells the owner, who has to supply the new status.
 */
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Icon } from '@/components/icons/Icon';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { CountDown } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { reachesSocialApps } from '@/device/social';
import { inviteToGroup, startGroupAgain } from '@/domain/order/invitations';
import type { Order, OrderLine } from '@/domain/order/orderRecord';
import { PageStyle } from '@/domain/order/pageStyle';
import { GROUP_BUY_HEADERS } from '@/domain/promotion/pictures';
import { NavigationService } from '@/kernel/navigation';
import * as urls from '../pictures';

type Props = {
  order: Order;
  line: OrderLine | undefined;
  /** State of the buyer's team: 0 forming, 1 formed, 2 failed. */
  teamworkStatus: number | undefined;
  /** 2 and 3: the group buy is over. */
  flowingStatus: number | undefined;
  onTimeUp: () => unknown;
};

/**
 * Indexed by `teamworkStatus`, so the order has to stay forming, formed, failed.
 */
const GUIDES = [
  urls.group_booking_invite,
  urls.group_booking_invite_deliver,
  urls.group_booking_invite_fail,
];
const MARGINS = 48;
const GUIDE_RATIO = 702 / 180;
const OUTCOME_RATIO = 702 / 200;

/** The team of a paid group buy, with a button that invites more shops. */
export function GroupBuyBlock(props: Props) {
  const { teamworkStatus = -1 } = props;
  // This lookup is also the guard for the whole block. An undefined status becomes -1, which has
  // no entry, and neither has 3, so both end in null. Below this check the status can only be 0, 1
  // or 2.
  const guide = GUIDES[teamworkStatus];
  if (!guide) return null;
  return (
    <>
      <View style={[PageStyle.orderInfoContainer, styles.card]}>
        {teamworkStatus === 0 ? <Forming {...props} /> : <Ended {...props} />}
      </View>
      <View style={[PageStyle.orderInfoContainer, styles.card]}>
        <Text accessibilityRole="header" style={styles.title}>
          拼团攻略
        </Text>
        <AutoHeightImage uri={guide} margins={MARGINS} ratio={GUIDE_RATIO} />
      </View>
    </>
  );
}

/**
 * Shows the places of a team that is still forming, the time left and the invitation. The
 * countdown appears only with an `endTime`, and its days are left out once they count as zero.
 */
function Forming({ order, line, onTimeUp }: Props) {
  const { differenceTeamworkNum, teamworkNum, endTime } = order;
  // With `teamworkNum` 5 and `differenceTeamworkNum` 2, the places 0 to 2 pass `at < 5 - 2` and
  // get a portrait, while 3 and 4 get the empty outline. A missing team size gives no places at
  // all.
  const missing = differenceTeamworkNum ?? 0;
  const size = teamworkNum ?? 0;
  // The refund badge ignores touches, so the part of the button beneath it can still be pressed.
  // Where no social app can be reached the button is gone, and the badge is centred by itself
  // instead.
  return (
    <>
      <Text style={styles.lead}>{`还差${missing}人成团`}</Text>
      {endTime ? (
        <CountDown until={endTime} onEnd={onTimeUp} style={PageStyle.timeTextCon}>
          {({ d, h, m, s }) => (
            <Text style={PageStyle.timeText}>
              {`剩余${Number(d) ? `${d} 天 : ` : ''}${h} : ${m} : ${s}结束`}
            </Text>
          )}
        </CountDown>
      ) : null}
      <View style={styles.members}>
        {Array.from({ length: size }, (_, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: places of a group have nothing else
          <Member key={at} at={at} isThere={at < size - missing} />
        ))}
      </View>
      <View style={styles.wide}>
        {reachesSocialApps ? (
          <GradientButton
            text="邀请好友拼团"
            styles={{ container: styles.button, btnTitle: styles.buttonText }}
            onPress={() => inviteToGroup(order, line)}
          />
        ) : null}
        <View
          pointerEvents="none"
          style={[
            styles.badge,
            reachesSocialApps ? [PageStyle.inviteBtnDesc, styles.onButton] : styles.alone,
          ]}
        >
          <Text style={styles.badgeText}>不成团自动退款</Text>
        </View>
      </View>
    </>
  );
}

/**
 * Shared by the icon, the portrait and the styles, so the sizes change together. Each place after
 * the first moves left by a quarter, 11 of 44, so a row of five is 44 + 4 × 33 = 176 wide.
 */
const AVATAR = 44;

/**
 * Portraits are stock pictures chosen by position, not the members' own. The remainder starts the
 * set again when a team is larger than the number of pictures.
 */
const Member = ({ at, isThere }: { at: number; isThere: boolean }) => (
  <View style={[styles.member, at > 0 && styles.overlaps, !isThere && styles.free]}>
    {isThere ? (
      <CachedImage
        source={GROUP_BUY_HEADERS[at % GROUP_BUY_HEADERS.length]}
        style={styles.avatar}
      />
    ) : (
      <Icon type="group-buy-default-avatar" size={AVATAR} />
    )}
  </View>
);

const FAILED = 2;

/**
 * Handles a formed and a failed team alike, with the picture, text and action chosen by
 * `isFailed`. A formed team leads to other group buys; a failed one can be started again.
 */
function Ended({ order, line, teamworkStatus, flowingStatus = 0 }: Props) {
  const isFailed = teamworkStatus === FAILED;
  // `flowingStatus` counts only for a failed team. Status 2 with flowing status 3 disables the
  // button, status 2 with flowing status 1 or none leaves it open for a new start, and a formed
  // team keeps its button whatever the value is.
  const isOver = isFailed && (flowingStatus === 2 || flowingStatus === 3);
  const text = isFailed ? (isOver ? '活动已结束' : '再发起拼团') : '查看其他拼团商品';
  const picture = isFailed ? urls.detail_group_buy_fail : urls.detail_group_buy_succeed;
  return (
    <>
      <AutoHeightImage uri={picture} margins={MARGINS} ratio={OUTCOME_RATIO} />
      {isFailed ? (
        <Text style={styles.failed}>
          {`尚未在${order.teamworkHour ?? 0}小时内邀够${order.teamworkNum ?? 0}人`}
        </Text>
      ) : null}
      <View style={styles.wide}>
        <GradientButton
          text={text}
          enabled={!isOver}
          styles={{ container: styles.button, btnTitle: styles.buttonText }}
          onPress={() =>
            isFailed ? startGroupAgain(order, line) : NavigationService.navigate('GroupActivity')
          }
        />
      </View>
    </>
  );
}

const styles = createStyle({
  card: {
    minHeight: 0,
    marginTop: 12,
    paddingHorizontal: 12,
    paddingBottom: 12,
    alignItems: 'center',
  },
  title: {
    alignSelf: 'flex-start',
    marginBottom: 8,
    fontSize: 15,
    fontWeight: '600',
    color: '$darkGray',
  },
  lead: { marginBottom: 6, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$darkGray' },
  members: { flexDirection: 'row', marginVertical: 14 },
  member: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  overlaps: { marginLeft: -AVATAR / 4 },
  free: { borderWidth: 1, borderStyle: 'dashed', borderColor: '$inkOff' },
  avatar: { width: AVATAR, height: AVATAR },
  wide: { alignSelf: 'stretch' },
  button: { height: 44, marginHorizontal: 12, marginVertical: 8 },
  buttonText: { fontSize: 16 },
  badge: { paddingHorizontal: 6, backgroundColor: '#FFE8B8' },
  onButton: { top: 0, right: 12 },
  alone: { alignSelf: 'center', borderRadius: 8 },
  badgeText: { fontSize: 10, lineHeight: 16, color: '#C25B00' },
  failed: { marginTop: 8, fontSize: 14, lineHeight: 20, color: '#F8820A' },
});
