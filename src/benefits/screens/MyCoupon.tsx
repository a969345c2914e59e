/*
 * Lists the user's coupons under three tabs, with a field above them that redeems a code. The tab
 * picks the usedStatus, and the paged list loads again when that changes. One load function feeds
 * the whole page: each answer holds a page of coupons and also the counts for the tab titles, and
 * a first page briefly waits for the brand club. On each show the first tab is chosen and the club
 * is asked for again.
 */
import { useRef, useState } from 'react';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { BottomBar, RedButton } from '@/domain/promotion/ActivityBar';
import { CouponCard } from '@/domain/promotion/CouponCard';
import { getCouponList, type MyCoupons } from '@/domain/promotion/couponApi';
import { ExchangeCodeInput } from '@/domain/promotion/ExchangeCodeInput';
import { useWho } from '@/domain/session/who';
import { nameWithCount } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { useBusy } from '@/kernel/useBusy';
import { within } from '@/kernel/utils';
import type { BrandMiniProgram } from '../api';
import { BrandClubBanner, findBrandClub } from '../components/BrandClubBanner';
import { NoCoupons } from '../components/NoCoupons';

/**
 * The count names the field of the answer that belongs in this tab's title. The unused coupons
 * must stay first, because showing the page and redeeming a code both go back to index 0.
 */
const TABS = [
  { name: '已领取', usedStatus: 0, count: 'availableCount' },
  { name: '已使用', usedStatus: 1, count: 'usedCount' },
  { name: '已失效', usedStatus: -1, count: 'expiredCount' },
] as const;

/** How long the first coupons wait for the banner above them once they are there; later ones don't wait. */
const PATIENCE = 700;

/** The user's coupons, and the link to the coupon centre. */
export default function MyCoupon() {
  const isSalesman = useWho().role === 'salesman';
  const [tab, setTab] = useState(0);
  // Stays undefined until the first answer, so the titles get no number before that; afterwards a
  // count missing from the answer is shown as 0.
  const [counts, setCounts] = useState<MyCoupons>();
  const [club, setClub] = useState<BrandMiniProgram>();
  // Holds the running request, not its result, so that load can wait for it later. As a ref it can
  // be replaced without a render.
  const clubAsked = useRef<ReturnType<typeof findBrandClub>>(undefined);
  useOnShow(() => {
    // Coupons may have been claimed, used or won on another page.
    setTab(0);
    clubAsked.current = findBrandClub();
  });
  // Index 1 gives usedStatus 1 and index 2 gives -1; an index outside the table falls back to the
  // unused coupons.
  const { usedStatus } = TABS[tab] ?? TABS[0];
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // The banner only appears together with new coupons below it, so that nothing moves.
      const club = pageNo > 1 ? undefined : clubAsked.current;
      // Whatever is beside detail in the answer is kept as the counts.
      const { detail, ...newest } = await getCouponList({ pageNo, pageSize: 10, usedStatus });
      const patience = counts ? 0 : PATIENCE;
      // Without a club request this is undefined at once. A failed request becomes undefined too,
      // so the banner can't make the coupons fail.
      const newestClub = await (club && within(patience, club).catch(() => undefined));
      setCounts(newest);
      // When a later request for the club fails, its banner stays.
      if (newestClub) setClub(newestClub);
      // An answer without detail becomes an empty page, because the list needs an array in data.
      return { ...detail, data: detail?.data ?? [] };
    },
    query: [usedStatus],
    reloadOnShow: true,
  });
  const { isBusy, run } = useBusy();
  const redeem = (exchange: () => Promise<unknown>) =>
    run(async () => {
      // A failed exchange throws here, so the tab and the list stay as they were.
      await exchange();
      // Going to the first tab changes the query, which loads its list. On the first tab setTab(0)
      // would change nothing, so the list is refreshed by hand.
      if (tab) setTab(0);
      else await paging.refresh();
    });

  return (
    <SafePage bottomColor={isSalesman ? undefined : themes.$white}>
      <Header title="优惠券" headerStyle={styles.header} />
      <ExchangeCodeInput onExchange={redeem} style={styles.code} />
      <UnderlineTabs
        tabs={TABS.map(({ name, count }) => ({
          title: nameWithCount(name, counts && (counts[count] ?? 0)),
        }))}
        page={tab}
        onChange={(_, index) => setTab(index)}
        underlineStyle={styles.underline}
      />
      <PagedList
        key={usedStatus}
        paging={paging}
        idOf={({ id }) => id}
        ListHeaderComponent={<BrandClubBanner club={club} />}
        empty={<NoCoupons />}
        renderItem={({ item }) => (
          <CouponCard data={item} bgType={tab ? 'gray' : 'normal'} style={styles.card} />
        )}
      />
      {isSalesman ? null : (
        <BottomBar>
          <RedButton text="领劵中心" onPress={() => NavigationService.navigate('couponsReceive')} />
        </BottomBar>
      )}
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

const styles = createStyle({
  header: { backgroundColor: 'transparent' },
  code: { marginTop: 10, marginBottom: 4, backgroundColor: '$white' },
  underline: { width: 24, height: 3, borderRadius: 2 },
  card: { marginHorizontal: 10 },
});
