/*
 * Shows a paged list of coupons under a banner, with a header laid over its top and a button to
 * the user's own coupons below. The scroll offset of the list decides how the header looks. The
 * role and the id of the user steer the paging: a salesman's list is not enabled, and the id is
 * the paging's query.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle, themes } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { BottomBar, RedButton } from '@/domain/promotion/ActivityBar';
import { CouponCard } from '@/domain/promotion/CouponCard';
import { useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { getPageCoupons } from '../api';
import { NoCoupons } from '../components/NoCoupons';
import { couponCentreBanner } from '../pictures';

/** How far the banner scrolls before the page gets a title. */
const TITLE_FROM = 44;

/** The coupons that can be claimed. */
export default function CouponCentre() {
  const isSalesman = useWho().role === 'salesman';
  const userId = useCommonData(({ user }) => user?.id);
  // At an offset of 43 the header is clear with a white icon, at 44 it is white with a title, and
  // scrolling back undoes this. Setting an unchanged value on further scroll events causes no
  // lasting rerenders in React.
  const [hasTitle, setHasTitle] = useState(false);
  const paging = usePagedList({
    // The user's id isn't sent from here; it only stands in `query`, which ties the loaded pages
    // to that user.
    load: ({ pageNo }) => getPageCoupons({ pageNo, pageSize: 20 }),
    query: [userId],
    enabled: !isSalesman,
  });
  // The button at the bottom opens `MyCoupon` only if `leadToLogin` returns something falsy, so
  // the order of the two calls matters.
  return (
    <SafePage bottomColor={themes.$white}>
      <View style={styles.fill}>
        <PagedList
          paging={paging}
          idOf={({ activity }) => activity.id}
          onScroll={({ nativeEvent }) => setHasTitle(nativeEvent.contentOffset.y >= TITLE_FROM)}
          ListHeaderComponent={
            <SafeImage source={couponCentreBanner} style={styles.banner} resizeMode="cover" />
          }
          empty={<NoCoupons />}
          renderItem={({ item }) => {
            // When `remain` falls from 3 to 2, the key goes from, say, "7 3 10" to "7 2 10"; React
            // then mounts a new card and drops the state of the old one.
            const { id, remain, totalRemain, startAt, expiredAt } = item.activity;
            return (
              <CouponCard
                // A new key for new counts, so that the card starts from them.
                key={`${id} ${remain} ${totalRemain}`}
                data={item}
                needReceive
                startAtProp={startAt}
                expiredAtProp={expiredAt}
                style={styles.card}
              />
            );
          }}
        />
        <View style={styles.head}>
          <Header
            title={hasTitle ? '领劵中心' : undefined}
            headerLeftIconColor={hasTitle ? undefined : themes.$white}
            headerStyle={hasTitle ? styles.shown : styles.clear}
          />
        </View>
      </View>
      <BottomBar>
        <RedButton
          text="我的优惠券"
          onPress={() => leadToLogin() || NavigationService.navigate('MyCoupon')}
        />
      </BottomBar>
    </SafePage>
  );
}

/**
 * `head` takes no room in the layout, so the banner begins at the very top, behind the header. It
 * is rendered after the list, which puts it in front.
 */
const styles = createStyle({
  fill: { flex: 1 },
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
  shown: { backgroundColor: '$white' },
  clear: { backgroundColor: 'transparent' },
  banner: { width: '100%', height: 304 },
  card: { marginHorizontal: 10 },
});
