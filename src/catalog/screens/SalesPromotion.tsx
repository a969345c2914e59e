/*
 * Lists goods groups page by page on a decorated background and leads on to the cart. The pictures
 * and the groups are loaded apart from each other, so the list doesn't wait for the background or
 * the banner, and each picture is left out while its address is missing. The operator of the
 * user's position goes into each group's card.
 */
import { View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { GoodsGroupItem } from '@/domain/cards/combos/GoodsGroupItem';
import type { ComboGoodsItem } from '@/domain/cards/combos/types';
import { getActivyImage, getComboWithSubItemInfos } from '@/domain/goods/api';
import { useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';

/**
 * Used both for the size asked for and for the test in `hasMore`. Were the two to differ, a full
 * page could be taken for the last one.
 */
const PAGE = 10;

/** Goods groups of brands, cheaper than their goods one by one. */
export default function SalesPromotion() {
  // A salesman gets no button to the cart at the bottom.
  const isSalesman = useWho().role === 'salesman';
  const { operatorId } = usePosition();
  // The empty dependency list means that no value of this screen makes the pictures load again.
  const { value: images } = useRecord(() => getActivyImage({ type: 2 }), []);
  const paging = usePagedList({
    // `PagedList` needs the bare list, so the entities are taken out of the answer here.
    load: async ({ pageNo }) =>
      (
        await getComboWithSubItemInfos<ComboGoodsItem>({
          pageNo,
          pageSize: PAGE,
          combineItem: 1,
          sourceType: 1,
          inStock: 1,
        })
      ).entities,
    // Exactly 10 entries count as a full page, behind which more may follow; 7 or 0 end the list.
    // The answer's own totals are not consulted.
    hasMore: ({ data }) => data.length === PAGE,
  });
  return (
    <SafePage style={styles.page}>
      {images?.backImage && (
        <SafeImage source={images.backImage} resizeMode="stretch" style={styles.ground} />
      )}
      <Header
        title="品牌搭售"
        titleStyle={styles.title}
        headerStyle={styles.header}
        headerLeftIconColor="#fff"
      />
      <PagedList
        paging={paging}
        idOf={({ id }) => id}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={
          images?.mainImage ? (
            <SafeImage source={images.mainImage} resizeMode="stretch" style={styles.banner} />
          ) : null
        }
        renderItem={({ item }) => (
          <View style={styles.row}>
            <GoodsGroupItem data={item} operatorId={operatorId} />
          </View>
        )}
      />
      {!isSalesman && (
        <View style={styles.bar}>
          <PrimaryButton title="去购物车" onPress={() => NavigationService.navigate('Cart')} />
        </View>
      )}
    </SafePage>
  );
}

/**
 * `ground` is laid over the whole page but rendered first, so what follows is drawn above it, and
 * the transparent header lets it show through. Until it loads the page is plain red. The banner's
 * height is 0.56 of its width: 210 on a page 375 wide.
 */
const styles = createStyle({
  page: { backgroundColor: '#F53F3F' },
  ground: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  header: { backgroundColor: 'transparent' },
  title: { color: '$white' },
  banner: { width: '100%', aspectRatio: 1 / 0.56 },
  row: { paddingTop: 10, paddingHorizontal: 10 },
  bar: { paddingVertical: 8, paddingHorizontal: 12, backgroundColor: '$white' },
});
