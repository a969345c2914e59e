/*
 * Draws the top of the user centre: the person, a membership banner, a row of figures and the
 * order links, over a coloured ground. Identity comes from the shared store and `useWho`, while
 * the numbers are passed in and may arrive later; the header is drawn without them. Nothing is
 * drawn until there is a user id. The role decides which name is shown and whether points appear,
 * and the membership status decides on the badge and, together with `maySeeMembership`, on the
 * banner.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { maySeeMembership, useWho } from '@/domain/session/who';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import type { UserCenter } from '../lib/useUserCenter';
import { memberBadge, memberBanner } from '../pictures';
import { Card, EntryCell } from './EntryCard';
import { UserCenterLinks } from './UserCenterLinks';

type Props = Pick<UserCenter, 'counts' | 'points' | 'hasUpdate'>;

/**
 * The position is the `memberShipStatus`: 0 is 'bg', 1 'effective', 2 'expire'. Reordering the
 * list would give shops the wrong banner.
 */
const MEMBER_STATES = ['bg', 'effective', 'expire'] as const;
/**
 * Must stay the position of 'effective' in `MEMBER_STATES`, as the badge is chosen by this number
 * and the banner by the list.
 */
const ACTIVE = 1;

/** The user's name and picture, his points and coupons, and his orders. */
export function UserCenterHeader({ counts, points, hasUpdate }: Props) {
  const user = useCommonData((data) => data.user);
  const shop = useCommonData((data) => data.authUser);
  const who = useWho();
  // Stands below the hooks, since React needs them called in each render, and above the code that
  // reads the user's fields.
  if (!user?.id) return null;

  const isSalesman = who.role === 'salesman';
  // A missing shop or a status outside 0 to 2 finds no element, and the undefined result leaves
  // out the banner.
  const membership = MEMBER_STATES[shop?.memberShipStatus];
  const mayJoin = maySeeMembership(who);
  // Stricter than the banner's condition: with status 2 the 'expire' banner can be shown, but the
  // badge is not.
  const isMember = shop?.memberShipStatus === ACTIVE;
  // A salesman without a nickname is shown by his mobile number; `||` also covers an empty
  // nickname. Others are shown by the shop's name.
  const name = isSalesman ? user.nickname || user.mobile : shop?.shopName;
  const open = NavigationService.navigate;
  /** Shows "-" instead of 0 until the numbers have loaded. */
  const countIn = (record: object | undefined, count: number | undefined) =>
    record ? count || 0 : '-';
  // Counts and points are separate records, so one can still show "-" while the other has its
  // numbers. Once `counts` is there, a missing `couponNum` becomes 0. For a salesman the points
  // entry is false and is skipped when drawing, and the three others share the width.
  const figures = [
    {
      label: '优惠券',
      count: countIn(counts, counts?.couponNum),
      onPress: () => open('MyCoupon'),
    },
    !isSalesman && {
      label: '积分',
      count: countIn(points, points?.remainingIntegral),
      onPress: () => open('MyIntegral'),
    },
    {
      label: '收藏',
      count: countIn(counts, counts?.itemCollectionNum),
      onPress: () => open('MyCollection'),
    },
    {
      label: '浏览记录',
      count: countIn(counts, counts?.viewHistoryNum),
      onPress: () => open('BrowseRecord'),
    },
  ];

  // The ground comes first and is positioned absolutely, so the later siblings are painted over it
  // and it takes no room. A member's name is cut to one line because the badge takes the place of
  // the second. A user who may not see membership gets no banner, whatever the status.
  return (
    <View>
      <GradientView start="#FF6A4D" end="#F51E1D" isVertical style={styles.ground} />
      <View style={styles.person}>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel="个人资料"
          onPress={() => open('UserInfo')}
        >
          <AvatarImage src={user.avatar} width={60} height={60} style={styles.avatar} />
        </Pressable>
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={isMember ? 1 : 2}>
            {name}
          </Text>
          {isMember && (
            <CachedImage source={{ uri: memberBadge }} style={styles.badge} alt="会员" />
          )}
        </View>
        <UserCenterLinks color="#fff" unread={counts?.unreadNum} hasUpdate={hasUpdate} />
      </View>
      {membership && mayJoin && (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel="会员"
          onPress={() => open('VIPIntroduce')}
          style={styles.membership}
        >
          <CachedImage source={{ uri: memberBanner(membership) }} style={styles.banner} />
        </Pressable>
      )}
      <View style={styles.figures}>
        {figures.map(
          (figure) =>
            figure && (
              <Pressable
                key={figure.label}
                accessibilityRole="link"
                accessibilityLabel={`${figure.label} ${figure.count}`}
                style={({ pressed }) => [styles.figure, pressed && styles.pressed]}
                onPress={figure.onPress}
              >
                <Text style={styles.count}>{figure.count}</Text>
                <Text style={styles.label}>{figure.label}</Text>
              </Pressable>
            ),
        )}
      </View>
      <Orders counts={counts} />
    </View>
  );
}

/**
 * The row of order links. Until `counts` has loaded the badges get undefined, but the links
 * already work.
 */
const Orders = ({ counts }: Pick<Props, 'counts'>) => {
  // Returns a press handler for one tab of the orders page, so `toOrders('all')` in the markup
  // doesn't navigate while rendering.
  const toOrders = (tab: 'all' | 'unpaid' | 'unshipped' | 'unreceived') => () =>
    NavigationService.navigate('Orders', { tab });
  const all = (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="全部订单"
      hitSlop={8}
      style={styles.all}
      onPress={toOrders('all')}
    >
      <Text style={styles.label}>全部</Text>
      <Icon type="item-right-go-arrow" size={12} color="#86909C" />
    </Pressable>
  );
  // Gives the five cells equal shares of one row. The quarter width that `EntryCard` uses would
  // not fit five.
  const cell = { flex: 1 };
  return (
    <Card title="我的订单" right={all}>
      <View style={styles.orders}>
        <EntryCell
          text="待付款"
          icon="paying"
          badge={counts?.payingNum}
          onPress={toOrders('unpaid')}
          style={cell}
        />
        <EntryCell
          text="待发货"
          icon="sending"
          badge={counts?.sendingNum}
          onPress={toOrders('unshipped')}
          style={cell}
        />
        <EntryCell
          text="待收货"
          icon="receiving"
          badge={counts?.receivingNum}
          onPress={toOrders('unreceived')}
          style={cell}
        />
        <EntryCell
          text="待评价"
          icon="evaluation"
          badge={counts?.evaluationNum}
          onPress={() => NavigationService.navigate('CommentList')}
          style={cell}
        />
        <EntryCell
          text="售后"
          icon="afterSales"
          onPress={() => NavigationService.navigate('AfterSales')}
          style={cell}
        />
      </View>
    </Card>
  );
};

/**
 * `SafeTopInset` is in both the ground's height and the person's margin: the colour reaches the
 * top edge of the screen while the content starts below the inset, and the two must change
 * together. With the 60 high avatar the person row takes 20 + 60 + 16 = 96, so without a banner
 * the 66 high figures end at 162, inside the ground's 180. On a screen 375 wide the banner adds 66
 * + 12 = 78, and the figures start at 174, just overlapping the ground's lower edge.
 */
const styles = createStyle({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 180 + SafeTopInset },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginTop: SafeTopInset,
    paddingTop: 20,
    paddingBottom: 16,
    paddingHorizontal: 16,
  },
  avatar: { borderWidth: 2, borderColor: 'rgba(255, 255, 255, 0.7)', backgroundColor: '$white' },
  names: { flex: 1, rowGap: 4 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: '600', color: '$white' },
  badge: { width: 61.5, height: 18 },
  // The margins need a box of their own: phones subtract them from a height set by `aspectRatio`.
  membership: { marginHorizontal: 12, marginBottom: 12 },
  banner: { aspectRatio: 351 / 66 },
  figures: {
    flexDirection: 'row',
    marginHorizontal: 12,
    height: 66,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  figure: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 4 },
  count: { fontSize: 18, lineHeight: 22, fontWeight: '600', color: '$ink' },
  label: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  all: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  orders: { flexDirection: 'row', paddingBottom: 4 },
  pressed: { opacity: 0.6 },
});
