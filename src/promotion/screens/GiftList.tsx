/*
 * Lists the gift sets page by page under a banner, and opens two sheets over the list: one with
 * the parts of a set, one for buying it. The banner, background and rules come from a separate
 * request, which pulling to refresh repeats. A tap on buy goes through the login check and a
 * request for the stock before its sheet opens. Both sheets keep their state here, beside the
 * list, and not in the rows.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { ProductGroup } from '@/domain/cards/combos/ProductGroup';
import { getEventInformation } from '@/domain/goods/api';
import { BottomBar, RedButton } from '@/domain/promotion/ActivityBar';
import { useRules } from '@/domain/promotion/useRules';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { BANNER_RATIO, DealBanner } from '../components/DealBanner';
import { DealFooter } from '../components/DealFooter';
import { DealHeader } from '../components/DealHeader';
import { GiftBuySheet } from '../components/GiftBuySheet';
import { GiftGoodsCard } from '../components/GiftGoodsCard';
import { type GiftGoods, getGroupSku, getMallSearch } from '../giftApi';
import { giftBanner } from '../pictures';

/**
 * These texts are used only when there are rows; an empty list shows its own notice and a bare
 * view as footer.
 */
const FOOTER = { loading: '正在加载...', end: '没有更多啦!' };

/** Gift sets: a shop buys some, and names who may claim them. */
export default function GiftList() {
  // The list doesn't wait for this. While it loads the banner gets null, and the built-in
  // `giftBanner` is used only once loading has ended without a `mainImage`, so it doesn't flash up
  // before the real picture.
  const event = useRecord(getEventInformation, []);
  const { mainImage, backImage, rule } = event.value ?? {};
  const openRules = useRules(rule);
  const paging = usePagedList({
    // A page asks for 20 goods, and the list is given just the `entities` of the answer.
    load: async ({ pageNo }) => (await getMallSearch({ pageNo, pageSize: 20 })).entities,
  });
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  /** The id of the goods whose list is open. Rows can't keep that, as the list uses them for other goods. */
  const [shown, setShown] = useState<{ id: number; isOpen: boolean }>();
  // Closing sets only `isOpen` to false. The goods and their stock stay, so the sheet keeps its
  // content while it goes away, and the next purchase replaces all three.
  const [bought, setBought] = useState<{ goods: GiftGoods; stock: number; isOpen: boolean }>();

  // The login check must come first: if it returns true, the user was led to log in, and neither
  // the busy overlay nor the request starts.
  const buy = (goods: GiftGoods) =>
    !leadToLogin() &&
    run(async () => {
      // The stock is asked for at each tap and not kept from an earlier one, so the sheet starts
      // with the number as it was at that moment.
      const stock = await getGroupSku({ itemId: goods.itemId });
      // The user may have gone to another page while the stock was loading; the answer is then
      // dropped, as the sheet would open for a page he has left.
      if (isInFront()) setBought({ goods, stock, isOpen: true });
    });

  // Each sheet is mounted when it is first needed. After that it stays mounted, and `isOpen` alone
  // shows or hides it.
  return (
    <SafePage style={styles.page} bottomColor={themes.$white}>
      <DealHeader title="礼品购送" ground={backImage} />
      <View style={styles.fill}>
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          onRefresh={event.reload}
          empty={
            <View style={styles.empty}>
              <EmptyInterface />
            </View>
          }
          ListFooterComponent={
            paging.rows.length ? <DealFooter paging={paging} texts={FOOTER} /> : <View />
          }
          ListHeaderComponent={
            <View style={styles.banner}>
              <DealBanner source={mainImage || (event.loading ? null : giftBanner)} />
              <Pressable
                accessibilityRole="button"
                hitSlop={12}
                onPress={openRules}
                style={({ pressed }) => [styles.rules, pressed && styles.pressed]}
              >
                <Text style={styles.rulesText}>活动规则</Text>
              </Pressable>
            </View>
          }
          renderItem={({ item }) => (
            <GiftGoodsCard
              goods={item}
              onShowParts={() => setShown({ id: item.id, isOpen: true })}
              onBuy={() => buy(item)}
            />
          )}
        />
        <LoadingOverlay loading={isBusy} />
      </View>
      <BottomBar>
        <RedButton
          text="查看礼品购送商品"
          onPress={() => leadToLogin() || NavigationService.navigate('PurchasedGifts')}
        />
      </BottomBar>
      {shown ? (
        <ProductGroup
          visible={shown.isOpen}
          itemId={shown.id}
          onCancel={() => setShown({ ...shown, isOpen: false })}
        />
      ) : null}
      {bought ? (
        <GiftBuySheet
          visible={bought.isOpen}
          goods={bought.goods}
          stock={bought.stock}
          onClose={() => setBought({ ...bought, isOpen: false })}
        />
      ) : null}
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#D8353F' },
  fill: { flex: 1 },
  banner: { aspectRatio: BANNER_RATIO },
  rules: {
    position: 'absolute',
    right: 12,
    bottom: 10,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.25)',
  },
  rulesText: { fontSize: 13, color: '$white', textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
  empty: { height: 320, margin: 12, borderRadius: 8, backgroundColor: '$white' },
});
