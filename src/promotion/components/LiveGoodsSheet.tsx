/*
 * Shows the goods of a live broadcast in a modal, as a numbered list that loads page by page. The
 * list fetches by `liveId` and hands the total of each answer to `onCount`. The sheet keeps no
 * count of its own, so the number in its title is whatever the parent passes back as `count`. The
 * title also leads to the cart and shows how much is in it, read from the common store.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { CommonModal } from '@/components/overlay/CommonModal';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { getLiveGoods } from '../liveApi';

type GoodsProps = {
  liveId: Id;
  /** Gets the number of goods, with each page that loads. */
  onCount: (count: number) => void;
};
type Props = GoodsProps & { visible: boolean; count: number; onClose: () => void };

/** The goods that a broadcast shows. */
export function LiveGoodsSheet({ visible, count, onClose, ...goods }: Props) {
  // The sheet takes 85% of the window's height, but at most 600: a window 800 high gives min(600,
  // 680) = 600, and one 600 high gives 510.
  const window = useWindowDimensions();
  return (
    <CommonModal
      visible={visible}
      height={Math.min(600, window.height * 0.85)}
      bgColor="#fff"
      title={<Title count={count} />}
      onClose={onClose}
    >
      <Goods {...goods} />
    </CommonModal>
  );
}

function Title({ count }: { count: number }) {
  // Until the store has a cart count it is taken as 0, and then the label for screen readers names
  // the cart without a number.
  const inCart = useCommonData(({ cartCount }) => cartCount?.quantity ?? 0);
  return (
    <View style={styles.head}>
      <Text accessibilityRole="header" style={styles.title}>{`直播商品 (${count})`}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={inCart ? `进货单，${inCart}件` : '进货单'}
        hitSlop={5}
        onPress={() => NavigationService.navigate('Cart')}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Badge text={inCart}>
          <Icon type="ic-zorva-jinhuodan" size={25} color="#1D2129" />
        </Badge>
      </Pressable>
    </View>
  );
}

/** Mounted each time the sheet opens, so it starts with the first page. */
function Goods({ liveId, onCount }: GoodsProps) {
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      const { entities } = await getLiveGoods(liveId, pageNo);
      // This runs after the await, so outside rendering, and the parent may set state in it. A
      // total that changes between two pages corrects the title with the later page.
      onCount(entities.total);
      return entities;
    },
    query: [liveId],
  });
  return (
    <PagedList
      paging={paging}
      style={styles.list}
      idOf={({ id }) => id}
      footerTexts={{ more: '', end: '-没有更多了-' }}
      renderItem={({ item, index }) => (
        <View>
          <HorizontalGoodsCard
            item={item}
            isSearch
            inSearch
            showActivityLabel
            showCoupon
            wrapStyle={styles.row}
            extraContent={<CartButton goods={item} />}
          />
          <Text style={styles.place}>{index + 1}</Text>
        </View>
      )}
    />
  );
}

/**
 * `place` is positioned against the View around the card, so its `top: 8` and `left: 12` repeat
 * the margins of `row`. Change them together, or the number no longer lies on the card's corner.
 */
const styles = createStyle({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    // As wide as the buttons on the other side, to keep the title in the middle.
    paddingLeft: 69,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '500',
    textAlign: 'center',
    color: '$ink',
  },
  pressed: { opacity: 0.6 },
  list: { backgroundColor: '$colorBackground' },
  row: { marginTop: 8, marginHorizontal: 12 },
  place: {
    position: 'absolute',
    top: 8,
    left: 12,
    width: 27,
    lineHeight: 19,
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
    overflow: 'hidden',
    fontSize: 12,
    textAlign: 'center',
    color: '$white',
    backgroundColor: 'rgba(245, 30, 29, 0.80)',
  },
});
