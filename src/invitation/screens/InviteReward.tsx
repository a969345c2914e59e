/*
 * Shows a shop's coupon total and counts above a paged list of the users it invited, with a filter
 * by certification. One request serves both parts: load puts the whole answer into figures and
 * hands its rows to usePagedList. A press on a FilterTag changes filter, which is the list's query
 * and also what load sends. The button below the list opens the page for inviting, with the link
 * back to this one hidden.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { KitIcon } from '@/components/icons/KitIcon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { useModal } from '@/components/overlay/ModalProvider';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { maskMobile } from '@/kernel/mobileNumber';
import { NavigationService } from '@/kernel/navigation';
import { type InvitationRewards, type InvitedUser, invitationRewardsView } from '../api';
import { L_5bg } from '../pictures';

/**
 * Sent as pageSize and compared with the number of rows in hasMore, so both must use this one
 * value.
 */
const PAGE_SIZE = 10;
/**
 * The statuses 1 and 0 are also the keys of STATES below. The chosen entry is found by identity,
 * so the state must hold one of these objects and not a copy.
 */
const FILTERS = [
  { text: '全部', newAuthStatus: '' },
  { text: '已认证', newAuthStatus: 1 },
  { text: '未认证', newAuthStatus: 0 },
] as const;
/**
 * The union of the entries themselves, so that newAuthStatus keeps its literal values up to the
 * request.
 */
type Filter = (typeof FILTERS)[number];

/** The coupons that a shop got for its invitations, and the users whom it has invited. */
export default function InviteReward() {
  const [filter, setFilter] = useState<Filter>(FILTERS[0]);
  // Each answer brings the figures again. They stay while the rows of another filter load.
  const [figures, setFigures] = useState<InvitationRewards>();
  // The filter stands in query because load reads it from the closure: rows fetched for one filter
  // must not be continued with pages of another.
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      const { newAuthStatus } = filter;
      const answer = await invitationRewardsView({ pageNo, pageSize: PAGE_SIZE, newAuthStatus });
      // A missing answer leaves the last figures on the screen.
      if (answer) setFigures(answer);
      // A missing answer counts as a page of 0 rows, for which hasMore is false, so the paging
      // ends there.
      return { data: answer?.infoResponsePaging?.data ?? [] };
    },
    query: [filter],
    reloadOnShow: true,
    // A full page suggests another: 10 rows let the list ask on, 7 end it. With exactly 20 users
    // the second page is full as well, and an empty third one ends the list.
    hasMore: ({ data }) => data.length === PAGE_SIZE,
  });
  // Goes with the white title and back icon, which lie on the coloured ground.
  useLightStatusBar();

  // The figures and filters are the list's header and scroll with the rows, while the bar with the
  // button stays below the list. The id of a row joins mobile number and time, so one number with
  // two times gives two rows with different ids.
  return (
    <SafePage bottomColor={themes.$white}>
      <CachedImage source={L_5bg} resizeMode="cover" style={styles.ground} />
      <Header
        title="邀请奖励"
        headerStyle={styles.header}
        titleStyle={styles.title}
        headerLeftIconColor={themes.$white}
      />
      <PagedList
        paging={paging}
        idOf={({ newUserMobile, newUserAt }) => `${newUserMobile} ${newUserAt}`}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <Figures {...figures} />
            <View style={styles.head}>
              <View accessibilityRole="radiogroup" style={styles.filters}>
                {FILTERS.map((each) => (
                  <FilterTag
                    key={each.text}
                    text={each.text}
                    isChosen={each === filter}
                    onPress={() => setFilter(each)}
                  />
                ))}
              </View>
              <View style={styles.names}>
                <Text style={styles.name}>受邀用户</Text>
                <Text style={styles.name}>认证状态</Text>
              </View>
            </View>
          </>
        }
        renderItem={({ item }) => <Invited {...item} />}
        empty={<EmptyInterface />}
      />
      <View style={styles.bar}>
        <GradientButton
          text="我要得奖励"
          // Pushes a new page: the same poster may be open below, with its link to this page.
          onPress={() => NavigationService.push('SaleInviteShop', { isHiddendData: true })}
          styles={{ container: styles.button }}
        />
      </View>
    </SafePage>
  );
}

/**
 * Tells the user that each invited user who completes certification brings one coupon, and that
 * somebody who closes the account and certifies again brings no further one.
 */
const COUPON_RULES =
  '活动期间，每成功邀请一位用户完成认证，您即获得一张优惠券 若用户在认证成功后选择注销账号并重新注册认证，我们将视为重复参与，因此将不再发放额外优惠券';

/** Shown for a figure that hasn't loaded. */
const UNKNOWN = '--';

/**
 * Gets the answer spread into its props. Before the first answer figures is undefined, which
 * spreads to no props, so the numbers show UNKNOWN. A count of 0 is shown as 0, since ?? replaces
 * only null and undefined.
 */
function Figures(answer: InvitationRewards) {
  const { showMid } = useModal();
  const showRules = () =>
    showMid({
      content: <ActivityRulesModal title="优惠券总数" height={360} content={COUPON_RULES} />,
    });
  // The caption of the sum is itself the button for the rules. Its accessibilityLabel adds that a
  // press shows an explanation, which the icon tells only to the eye.
  return (
    <View style={styles.figures}>
      <Text accessibilityRole="header" style={styles.heading}>
        数据统计
      </Text>
      <Text style={styles.sum}>{answer.userCouponCount ?? UNKNOWN}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="获得优惠券总数(张)，查看说明"
        hitSlop={12}
        onPress={showRules}
        style={styles.sumName}
      >
        <Text style={styles.name}>获得优惠券总数(张)</Text>
        <KitIcon type="question-circle" size={14} color={themes.$inkFaint} />
      </Pressable>
      <View style={styles.counts}>
        <Count name="拉新用户" count={answer.allUserCount} />
        <Count name="已认证" count={answer.authUserCount} />
        <Count name="未认证" count={answer.unAuthUserCount} />
      </View>
    </View>
  );
}

/**
 * The equal flex in styles.count gives the counts the same width, however many digits they have.
 */
const Count = ({ name, count }: { name: string; count?: number | null }) => (
  <View style={styles.count}>
    <Text style={styles.number}>{count ?? UNKNOWN}</Text>
    <Text style={styles.name}>{name}</Text>
  </View>
);

type TagProps = { text: string; isChosen: boolean; onPress: () => void };
/**
 * One radio of the group. The parent holds the choice, so the tags can't disagree about which is
 * checked. The hitSlop of 6 is half the columnGap of 12 in styles.filters, so the touch areas of
 * two neighbours meet without overlapping.
 */
const FilterTag = ({ text, isChosen, onPress }: TagProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    hitSlop={6}
    onPress={onPress}
    style={[styles.tag, isChosen && styles.chosen]}
  >
    <Text style={[styles.tagText, isChosen && styles.chosenText]}>{text}</Text>
  </Pressable>
);

/**
 * Other statuses have no entry here, although the Record type doesn't show it, so a lookup can
 * give undefined.
 */
const STATES: Record<number, { text: string; color: string }> = {
  1: { text: '已认证', color: '#00B42A' },
  0: { text: '未认证', color: '#86909C' },
};

/**
 * The default of -1 stands for a missing status. It has no key in STATES, so such a row shows no
 * state text rather than a wrong one, and the optional chaining keeps it from failing.
 */
function Invited({ newUserMobile, newUserAt, newAuthStatus = -1 }: InvitedUser) {
  const state = STATES[newAuthStatus];
  return (
    <View style={styles.row}>
      <View>
        <Text style={styles.mobile}>{maskMobile(newUserMobile)}</Text>
        <Text style={styles.name}>{formatDate(newUserAt)}</Text>
      </View>
      <Text style={[styles.state, { color: state?.color }]}>{state?.text}</Text>
    </View>
  );
}

/**
 * The style called name is shared by the captions of the figures, the column names and the dates
 * in the rows, so a change shows in all of them. The head rounds only its top corners, so that the
 * white rows continue it without a seam.
 */
const styles = createStyle({
  // A dark colour for the white text, until the picture has loaded.
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 186,
    backgroundColor: '$primaryColor',
  },
  header: { backgroundColor: 'transparent' },
  title: { color: '$white' },
  list: { paddingHorizontal: 12, paddingBottom: 12 },
  figures: {
    alignItems: 'center',
    padding: 16,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  heading: {
    alignSelf: 'flex-start',
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '600',
    color: '$ink',
  },
  sum: { fontSize: 36, lineHeight: 44, fontWeight: '700', color: '$primaryColor' },
  sumName: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  name: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  counts: { alignSelf: 'stretch', flexDirection: 'row', marginTop: 16 },
  count: { flex: 1, alignItems: 'center' },
  number: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$ink' },
  head: {
    marginTop: 12,
    padding: 16,
    paddingBottom: 8,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  filters: { flexDirection: 'row', columnGap: 12 },
  tag: { paddingHorizontal: 16, paddingVertical: 5, borderRadius: 15, backgroundColor: '$fill' },
  chosen: { backgroundColor: '#FFECE8' },
  tagText: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  chosenText: { color: '$primaryColor' },
  names: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: '$white',
  },
  mobile: { fontSize: 15, lineHeight: 22, color: '$ink' },
  state: { fontSize: 14 },
  bar: { backgroundColor: '$white' },
  button: { height: 44, marginVertical: 12 },
});
