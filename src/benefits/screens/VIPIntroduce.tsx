/*
 * Shows the user's membership and the memberships on offer, and sells the chosen one. The loader
 * first looks at the shop in the store: a shop without a member centre gets a message and the page
 * is left, otherwise the offer is requested. The choice is kept as a skuId and turned into a
 * position at each render, from which the product for the buy bar follows. While a purchase runs,
 * isBusy drives the overlay and the back button, and the purchase is given offer.reload to load
 * the offer again.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { useBackWaits } from '@/components/page/useBackWaits';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { canAddToCart } from '@/domain/buying/addToCart';
import { getMemberProduct, type MemberOffer } from '@/domain/promotion/membershipApi';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { MemberBuyBar } from '../components/MemberBuyBar';
import { MemberProducts } from '../components/MemberProducts';
import { MembershipCard } from '../components/MembershipCard';
import { buyMembership } from '../lib/buyMembership';
import { memberHead, memberIntroduction } from '../pictures';

/**
 * Shared by the header and the ground of the picture below it, so that the two join without a
 * seam.
 */
const DARK = '#1E2137';

/** What a membership brings, and what it costs. */
export default function VIPIntroduce({ navigation }: ScreenProps<'VIPIntroduce'>) {
  // Keeps the skuId and not the position, so the choice survives a reload that reorders the
  // products. Undefined until the user picks one.
  const [chosenId, choose] = useState<number>();
  const offer = useRecord(async (): Promise<MemberOffer | null> => {
    const shop = await store.know('authUser');
    // A shop that isn't known passes this test as well, since undefined differs from -1, and the
    // offer is then requested.
    if (shop?.memberShipStatus !== NO_MEMBER_CENTRE)
      return (await getMemberProduct()) ?? { memberShipStatus: 0 };
    // The null returned after this makes the record absent, so an empty view is drawn until the
    // page closes. An empty answer from the server differs: it becomes an offer with status 0 and
    // shows the page without products.
    turnAway(navigation);
    return null;
  }, []);
  // An empty array while loading, after a failure or without products, so the lines below need no
  // further checks.
  const products = offer.value?.memberProductList ?? [];
  // The memberships on offer may have changed when they are loaded again.
  const chosen = Math.max(
    products.findIndex(({ skuId }) => skuId === chosenId),
    0,
  );
  // Undefined when there are no products, in which case the buy bar and the white ground at the
  // bottom are left out.
  const product = products[chosen];

  useLightStatusBar();
  // Passed on to buyMembership along with the product and the reload.
  const isInFront = useInFront();
  const { isBusy, run } = useBusy();
  // Takes isBusy into account and serves as the header's back action, so that leaving is tied to a
  // running purchase.
  const back = useBackWaits(navigation, isBusy);

  return (
    <SafePage bottomColor={product ? themes.$white : undefined}>
      <Header
        title="vip会员"
        titleStyle={styles.title}
        headerStyle={styles.header}
        headerLeftIconColor={themes.$white}
        onLeftClick={back}
      />
      <View style={styles.fill}>
        <RecordPlace record={offer} absent={<View />}>
          {(found) => (
            <ScrollView refreshControl={<PullToRefresh onRefresh={offer.reload} />}>
              <CachedImage source={memberHead} resizeMode="cover" style={styles.head} />
              <View style={styles.content}>
                <MembershipCard offer={found} />
                {products.length ? (
                  <MemberProducts
                    products={products}
                    chosen={chosen}
                    onChoose={(at) => choose(products[at]?.skuId)}
                  />
                ) : (
                  <EmptyView
                    emptyText="暂无会员卡"
                    showBtn={false}
                    imgStyle={styles.nothing}
                    emptyWrapStyle={styles.panel}
                  />
                )}
                <AutoHeightImage uri={memberIntroduction} margins={20} ratio={710 / 720} />
              </View>
            </ScrollView>
          )}
        </RecordPlace>
        <LoadingOverlay loading={isBusy} />
      </View>
      {product ? (
        <MemberBuyBar
          product={product}
          onBuy={() => canAddToCart() && run(() => buyMembership(product, isInFront, offer.reload))}
        />
      ) : null}
    </SafePage>
  );
}

/**
 * The memberShipStatus of a shop whose users are turned away from this page.
 */
const NO_MEMBER_CENTRE = -1;

/**
 * Called from the loader, not while rendering, so it may show a message and navigate.
 */
function turnAway(navigation: Parameters<typeof leave>[0]) {
  toast.info('无法进入会员中心', 1);
  // The page stays for 600 ms, so that the message appears before the screen changes.
  setTimeout(() => leave(navigation), 600);
}

/**
 * The negative margin pulls the membership card 24 up over the picture of 113, which leaves 89 of
 * it visible above the card.
 */
const styles = createStyle({
  header: { backgroundColor: DARK },
  title: { color: '$white' },
  fill: { flex: 1 },
  head: { width: '100%', height: 113, backgroundColor: DARK },
  content: { marginTop: -24, padding: 10, paddingTop: 0, rowGap: 10 },
  panel: { paddingVertical: 16, borderRadius: 8, backgroundColor: '$white' },
  nothing: { width: 90, height: 80 },
});
