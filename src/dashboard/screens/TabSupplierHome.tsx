/*
 * Stacks the shop's card, the coverage, the sales overview and the ranking in one scroll view.
 * Overview and ranking have a filter each, so that a choice in one leaves the other alone. The
 * scroll handler compares the position with two thresholds: one brings the button back to the top,
 * the other pins a second copy of the ranking's filter bar above the page. Pulling down reloads
 * the shop, the coverage and the parts under `PulledPage` together.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { ToTopButton } from '@/components/button/ToTopButton';
import { Icon } from '@/components/icons/Icon';
import { useAside } from '@/components/page/Aside';
import { Header } from '@/components/page/Header';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { SafePage } from '@/components/page/SafePage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle, themes } from '@/components/theme';
import { PulledPage, usePulling } from '@/domain/figures/pulling';
import { RankingHead, SupplierGmvRankingCard } from '@/domain/figures/SupplierGmvRankingCard';
import { SupplierTrendCard } from '@/domain/figures/SupplierTrendCard';
import { useSalesFilter } from '@/domain/figures/useSalesFilter';
import { supplier_default_avatarV2, supplier_mine_top_bgV2 } from '@/domain/supplier/pictures';
import { getTerminalCoverage } from '@/domain/supplier/supplierApi';
import { NavigationService } from '@/kernel/navigation';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { CoverageCard } from '../components/CoverageCard';

const FAR_DOWN = 200;

/** The supplier's dashboard: the shops that he reaches, what he sold, and what sells best. */
export default function TabSupplierHome() {
  // Held here and not inside the card, so that `refresh` can reload it along with the rest.
  const coverage = useRecord(getTerminalCoverage, [], { reloadOnShow: true });
  const overviewFilter = useSalesFilter({ period: { preset: 0 } });
  // Shared by the ranking card and the pinned head: a choice made in either shows in both.
  const rankingFilter = useSalesFilter();
  const { parts, reloadParts } = usePulling();

  const scroller = useRef<ScrollView>(null);
  // Set at each scroll event, yet React does not render anew for an unchanged value; what counts
  // is the crossing of `FAR_DOWN`: 199 hides the button, 200 shows it.
  const [isFarDown, setFarDown] = useState(false);
  const aside = useAside();
  const [isPinned, setPinned] = useState(false);
  /** The scroll position at which the ranking's own filter leaves the screen. */
  const rankingAt = useRef(Number.POSITIVE_INFINITY);

  // The promise is fulfilled when the slowest of the three is done, and rejected as soon as one of
  // them is.
  const refresh = () =>
    Promise.all([store.reload('supplierShop'), coverage.reload(), reloadParts()]);

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <Header title="数据看板" leftContent={<InfoButton />} />
      <View style={styles.page}>
        <PulledPage value={parts}>
          <ScrollView
            ref={scroller}
            refreshControl={<PullToRefresh onRefresh={refresh} />}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => {
              const { y } = nativeEvent.contentOffset;
              setFarDown(y >= FAR_DOWN);
              aside.follow(y);
              setPinned(y >= rankingAt.current);
            }}
            contentContainerStyle={styles.content}
          >
            <ShopCard />
            <CoverageCard coverage={coverage} />
            <SupplierTrendCard filter={overviewFilter} />
            <View
              onLayout={({ nativeEvent }) => {
                // `layout.y` is measured within the scrolled content, so it compares directly with
                // `contentOffset.y`. A ranking that starts at 700 is pinned from 760 on. When a
                // card above it grows, `onLayout` runs again and moves the threshold. Until the
                // first layout it is infinite, and nothing is pinned.
                rankingAt.current = nativeEvent.layout.y + 60;
              }}
            >
              <SupplierGmvRankingCard filter={rankingFilter} />
            </View>
          </ScrollView>
        </PulledPage>
        {isPinned ? (
          <View style={styles.pinned}>
            <RankingHead filter={rankingFilter} />
          </View>
        ) : null}
        {isFarDown ? (
          <ToTopButton
            isAside={aside.isAside}
            onPress={() => scroller.current?.scrollTo({ y: 0, animated: false })}
          />
        ) : null}
      </View>
    </SafePage>
  );
}

/**
 * An icon of 28 with 8 around it gives a touch area of 44. It has no text, so the label is what a
 * screen reader tells.
 */
const InfoButton = () => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="品牌商信息"
    hitSlop={8}
    onPress={() => NavigationService.navigate('SupplierInfo')}
  >
    <Icon type="supplier-user-info" size={28} color={themes.$ink} />
  </Pressable>
);

function ShopCard() {
  // Undefined while the shop is not known: name and slogan stay blank then. `||` rather than `??`
  // lets an empty address fall back to the default picture too.
  const shop = useCommonData((data) => data.supplierShop);
  return (
    <View style={styles.shop}>
      <SafeImage
        source={{ uri: shop?.backgroundUrl || supplier_mine_top_bgV2 }}
        resizeMode="stretch"
        style={styles.ground}
      />
      <SafeImage
        source={{ uri: shop?.imageUrl || supplier_default_avatarV2 }}
        style={styles.logo}
      />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {shop?.name}
        </Text>
        <Text numberOfLines={1} style={styles.slogan}>
          {shop?.sloganInfo}
        </Text>
      </View>
    </View>
  );
}

/**
 * `ground` fills the shop's card and is drawn first, beneath logo and names. `pinned` needs its
 * own background, since the cards scroll on behind it.
 */
const styles = createStyle({
  page: { flex: 1 },
  content: { paddingBottom: 24 },
  shop: { height: 160, flexDirection: 'row', alignItems: 'center', padding: 20, columnGap: 12 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  logo: { width: 44, height: 44, borderRadius: 22, backgroundColor: '$white' },
  names: { flex: 1, rowGap: 4 },
  name: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: '$white' },
  slogan: { fontSize: 12, lineHeight: 16, color: '$white' },
  pinned: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingVertical: 10,
    paddingHorizontal: 24,
    backgroundColor: '$white',
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.06)',
  },
});
