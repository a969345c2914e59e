/*
 * Draws grey outlines of pages and lists to show while their content loads. Each loader hands
 * SkeletonBlock a table of shapes, mostly measured from the window's width so that they fit any
 * screen. For a list, one row is described and then repeated at a fixed pitch, and the block cuts
 * off what passes its own height. Positions count from the corner of their own block, so the
 * padding and margins in the styles shift whole blocks without a change to the tables.
 */
import { Pressable, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { createStyle, whiteCard } from '../theme';
import { SkeletonBlock } from './SkeletonBlock';

/** Stands in for the favourites. */
export function LoaderMyCollection() {
  // The long line starts at 140 and is W - 160 wide, so it ends 20 before the right edge, as does
  // the round mark at W - 40. The picture ends at 125 and that of the next row starts at 15 + 130
  // = 145, which leaves 20 between them.
  const { width: W, height: H } = useWindowDimensions();
  return (
    <SkeletonBlock
      width={W}
      height={H}
      repeat={10}
      pitch={130}
      shapes={[
        [15, 15, 110, 110, 4],
        [140, 20, W - 160, 20],
        [140, 55, 60, 10],
        [140, 75, W / 3, 20],
        [140, 110, 60, 10],
        [W - 40, 105, 20, 20, 10],
      ]}
    />
  );
}

/** Stands in for the page of one item. */
export function LoaderItemDetail() {
  // The back button is a real one, so the user can leave while the item still loads. The blocks in
  // the cards and the footer are as large as the window, and the fixed heights of those boxes, 130
  // and 70, cut them with hidden overflow. A shape placed lower than that wouldn't show.
  const { width: W, height: H } = useWindowDimensions();
  return (
    <View style={styles.itemPage}>
      <View style={styles.itemBar}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="返回"
          hitSlop={12}
          onPress={() => NavigationService.pop()}
        >
          <Icon type="ic-zorva-fanhui1-copy" width={28} height={28} color="#000" />
        </Pressable>
        <SkeletonBlock
          width={W}
          height={34}
          shapes={[
            [90, 5, 100, 24, 2],
            [230, 5, 24, 24, 2],
            [280, 5, 24, 24, 2],
          ]}
        />
      </View>
      <SkeletonBlock width={W} height={360} shapes={[[0, 0, W, 360]]} />
      <View style={styles.itemCard}>
        <SkeletonBlock
          width={W}
          height={H}
          shapes={[
            [0, 18, 100, 16],
            [0, 50, 100, 8],
            [0, 74, 310, 16],
            [0, 105, 100, 8],
          ]}
        />
      </View>
      <View style={styles.itemCard}>
        <SkeletonBlock
          width={W}
          height={H}
          shapes={[
            [0, 18, 310, 16],
            [0, 80, 310, 16],
          ]}
        />
      </View>
      <View style={styles.itemFooter}>
        <SkeletonBlock
          width={W}
          height={H}
          shapes={[
            [18, 25, 20, 20],
            [55, 25, 20, 20],
            [90, 25, 20, 20],
            [127, 15, W - 139, 40, 20],
          ]}
        />
      </View>
    </View>
  );
}

/** Stands in for the categories of the goods source. */
export function LoaderGoodsSourceLeft() {
  // Each bar is 37 high at a pitch of 43, which leaves 6 between two bars, the same as the padding
  // above the first.
  const { height: H } = useWindowDimensions();
  return (
    <View style={styles.sourceLeft}>
      <View style={styles.sourceColumn}>
        <SkeletonBlock width={100} height={H} repeat={20} pitch={43} shapes={[[5, 0, 90, 37, 2]]} />
      </View>
    </View>
  );
}

/** Stands in for the goods of the goods source, and the bar above them. */
export function LoaderGoodsSourceRight() {
  // The two shapes end at 15 + 24 = 39, just within the block's height of 40; anything lower would
  // be cut off.
  const { width: W } = useWindowDimensions();
  return (
    <>
      <View style={styles.sourceRight}>
        <SkeletonBlock
          width={W}
          height={40}
          shapes={[
            [5, 15, 77, 24, 2],
            [90, 15, 77, 24, 2],
          ]}
        />
      </View>
      <LoaderSourceGoods />
    </>
  );
}

/** Stands in for the goods alone, where the bar is there already. */
export function LoaderSourceGoods() {
  // The block is as wide as the window, but its round mark ends at W - 110. It therefore stays in
  // view even where a column beside the block pushes up to 110 points of it over the right edge.
  const { width: W, height: H } = useWindowDimensions();
  return (
    <SkeletonBlock
      width={W}
      height={H}
      repeat={10}
      pitch={105}
      shapes={[
        [8, 15, 90, 90, 4],
        [110, 20, 140, 16, 2],
        [110, 40, 110, 16, 2],
        [110, 60, 110, 16, 2],
        [110, 80, 110, 16, 2],
        [W - 130, 77, 20, 20, 10],
      ]}
    />
  );
}

/** Stands in for the cart. */
export function LoaderCartDetail() {
  // The shapes share a right edge at about W - 48, the width of the bar on top: 115 + (W - 163)
  // and (W - 112) + 64 both end there. When one of these numbers changes, the others have to
  // follow. The lowest shape of a row ends at 56 + 75 = 131, within the pitch of 150.
  const { width: W, height: H } = useWindowDimensions();
  return (
    <View style={styles.cart}>
      <SkeletonBlock width={W - 48} height={43} shapes={[[0, 0, W - 48, 43, 2]]} />
      <SkeletonBlock
        width={W}
        height={H}
        repeat={4}
        pitch={150}
        shapes={[
          [0, 15, W - 130, 16, 2],
          [0, 40, W - 130, 8, 2],
          [W - 95, 25, 45, 16, 2],
          [0, 85, 16, 16, 8],
          [30, 56, 75, 75, 2],
          [115, 56, W - 163, 16],
          [115, 80, W - 261, 16],
          [W - 112, 80, 64, 16],
          [115, 104, 52, 16],
          [205, 104, 107, 16],
        ]}
      />
    </View>
  );
}

/** Stands in for goods in two columns. */
export function LoaderSearchResult() {
  const { width: W } = useWindowDimensions();
  // Two cards and the gap of 10 in their row take 2 * (W / 2 - 29) + 10 = W - 48, so 24 stay free
  // at each side, in line with the bar above. In a window 375 wide a card gets 158.5.
  const CARD = W / 2 - 29;
  const card = (
    <View style={styles.resultCard}>
      <SkeletonBlock
        width={CARD}
        height={240}
        shapes={[
          [10, 10, CARD - 20, 130, 8],
          [10, 150, CARD - 20, 16, 2],
          [10, 174, 80, 8, 2],
          [10, 190, 98, 16, 2],
          [10, 214, 80, 8, 2],
          [CARD - 30, 205, 20, 20, 10],
        ]}
      />
    </View>
  );
  // An element is only a description, so the same card can stand here twice, and the row twice
  // below; React mounts a separate view for each place.
  const row = (
    <View style={styles.resultRow}>
      {card}
      {card}
    </View>
  );
  return (
    <>
      <View style={styles.resultBar}>
        <SkeletonBlock
          width={W}
          height={75}
          shapes={[
            [24, 0, W - 48, 22],
            [24, 33, W - 48, 33],
          ]}
        />
      </View>
      {row}
      {row}
    </>
  );
}

/**
 * The bar of the item page grows by the top inset and pads by the same amount, so 50 - 12 = 38
 * points are left for its content on any phone. The result card's height of 240 matches the block
 * drawn in it; change both together.
 */
const styles = createStyle({
  itemPage: { flex: 1, backgroundColor: '$search_bar_fill', overflow: 'hidden' },
  itemBar: {
    height: 50 + SafeTopInset,
    paddingTop: SafeTopInset + 12,
    paddingLeft: 9,
    flexDirection: 'row',
    backgroundColor: '$white',
  },
  itemCard: {
    height: 130,
    marginTop: 10,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
    overflow: 'hidden',
  },
  itemFooter: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 70,
    backgroundColor: '$white',
    overflow: 'hidden',
  },

  sourceLeft: { flexDirection: 'row', marginTop: 12 },
  sourceColumn: { width: 100, paddingTop: 6, backgroundColor: '$white' },
  sourceRight: { marginTop: 12, backgroundColor: '$white' },

  cart: { ...whiteCard, paddingTop: 12, paddingHorizontal: 12, overflow: 'hidden' },

  resultBar: { paddingTop: 12, backgroundColor: '$white' },
  resultRow: { marginTop: 12, flexDirection: 'row', justifyContent: 'center', gap: 10 },
  resultCard: {
    height: 240,
    borderRadius: 8,
    backgroundColor: '$white',
    overflow: 'hidden',
  },
});
