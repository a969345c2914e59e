/*
 * Lets the customer browse categories in two columns: tabs of the first level at the left, and at
 * the right the pictures, second-level headings and third-level cells of the selected one. `load`
 * fetches the tree for `ids` and puts it into the state and into the `known` map, from which a
 * later mount starts. Selection, tree and pictures are brought together by category id on each
 * render. A cell opens the search for its category, a picture its link through `gotoPage`.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle, useScaleSize } from '@/components/theme';
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { useCommonData } from '@/kernel/store';
import { getCategoryInfo } from '../api';
import type { WidgetProps } from '../widget';
import { usePageHeight } from './usePageHeight';

type StripPicture = { url?: string; link?: string };
type Settings = {
  /** Of the first level, joined by ",". */
  ids: string;
  /** Of the pictures above a category. */
  height: number;
  /**
   * Pictures for first-level categories, matched to the tree by `id` and not by position.
   */
  categorySorted: { id: number; carousel?: { carouselItems?: StripPicture[] } }[];
};

/** The categories from the last time, which show at once while they are loaded again. */
const known = new Map<string, OperatorCategoryNode[]>();

/** The categories of the shop: the first level at the left, what is below it at the right. */
export default function DesignCategory({
  designContext: { ids, height: stripHeight = 140, categorySorted = [] },
  gotoPage,
  height,
}: WidgetProps<Settings>) {
  const scaleSize = useScaleSize();
  // All three go through the same scale, so that three cells fit into a row of the strip's width.
  // Before scaling, 3 × 72 = 216 leaves 45 of 261, which makes two gaps of 22.5.
  const [strip, logo, cell] = [scaleSize(261), scaleSize(48), scaleSize(72)];
  // The height from the store goes before the `height` property, which steps in if the store has
  // none or 0.
  const areaHeight = useCommonData(({ cateHeight }) => cateHeight);
  const pageHeight = usePageHeight(areaHeight || height);
  // The map is read on mount only. If `ids` change later, the old tree stays in view until an
  // answer replaces it.
  const [tree, setTree] = useState(() => known.get(ids ?? ''));
  // Matters only while there is no tree: if a later load fails, the categories already there stay
  // in view.
  const [hasFailed, setFailed] = useState(false);
  // `parseInt` stops at the comma, so '12,15' selects 12. Text that begins with no number gives
  // NaN, which equals no id, and the first category is shown.
  const [chosen, setChosen] = useState(() => Number.parseInt(ids ?? '', 10));
  // The number of the latest request. It is a ref because a change needs no render, and because
  // callbacks of older requests must see the current number.
  const newest = useRef(0);

  // Serves both the showing of the page and the reload button. Each call takes a new number and
  // thereby outdates answers that are still on their way.
  function load() {
    if (!ids) return;
    const turn = ++newest.current;
    setFailed(false);
    getCategoryInfo(ids).then(
      (answer) => {
        // If request 1 answers after request 2 has begun, 1 is no longer the newest. Its tree goes
        // neither into the map nor into the state, where it could replace that of other `ids`.
        if (turn !== newest.current) return;
        // A missing answer is kept as an empty tree. Undefined would mean that nothing has been
        // loaded yet, and the page would go on showing the loading state.
        known.set(ids, answer ?? []);
        setTree(answer ?? []);
      },
      () => setFailed(turn === newest.current),
    );
  }
  // Has to stay above the returns below, since hooks must run in the same order on every render.
  useOnShow(load, [ids]);

  if (!ids) return null;
  // An empty array is truthy, so a shop without categories passes here and gets empty columns, not
  // a loading state without end.
  if (!tree)
    return (
      <View style={{ height: pageHeight }}>
        {hasFailed ? <LoadFailure onReload={load} /> : <LoadingOverlay loading />}
      </View>
    );
  // The selected category may be missing from a newer tree. The first one is then shown, while
  // `chosen` keeps its value.
  const shown =
    tree.find(({ operatorCategoryInfo }) => operatorCategoryInfo.id === chosen) ?? tree[0];
  // Tabs, pictures and the key of the right column go by this id and not by `chosen`, so that the
  // right tab is marked in the fallback too. It is undefined for an empty tree.
  const shownId = shown?.operatorCategoryInfo.id;
  // `Number` lets an id that was saved as text match: '12' finds category 12. A category without
  // an entry gives undefined, and the strip is left out.
  const pictures = categorySorted.find(({ id }) => Number(id) === shownId)?.carousel?.carouselItems;
  return (
    <View style={[styles.page, { height: pageHeight }]}>
      <ScrollView
        accessibilityRole="tablist"
        nestedScrollEnabled
        style={[styles.left, { width: scaleSize(90) }]}
        showsVerticalScrollIndicator={false}
      >
        {tree.map(({ operatorCategoryInfo: { id, name } }) => (
          <Pressable
            key={id}
            accessibilityRole="tab"
            aria-selected={id === shownId}
            onPress={() => setChosen(id)}
            style={[styles.first, { height: scaleSize(50) }, id === shownId && styles.chosen]}
          >
            <Text style={[styles.firstName, id === shownId && styles.chosenName]} numberOfLines={1}>
              {name}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      {/* A new scroll view for each category, which begins at its top. */}
      <ScrollView
        key={shownId}
        nestedScrollEnabled
        style={styles.right}
        showsVerticalScrollIndicator={false}
      >
        <Strip
          pictures={(pictures ?? []).filter(({ url }) => url)}
          width={strip}
          height={scaleSize(stripHeight)}
          gotoPage={gotoPage}
        />
        {(shown?.childrenList ?? []).map(({ operatorCategoryInfo: second, childrenList }) => (
          <View key={second.id}>
            <Text accessibilityRole="header" style={styles.secondName}>
              {second.name}
            </Text>
            <View style={[styles.grid, { columnGap: (strip - 3 * cell) / 2 }]}>
              {(childrenList ?? []).map(({ operatorCategoryInfo: third }) => (
                <TouchableOpacity
                  key={third.id}
                  accessibilityRole="link"
                  activeOpacity={0.7}
                  onPress={() => NavigationService.push('Search', { frontCategoryId: third.id })}
                  style={[styles.cell, { width: cell }]}
                >
                  <SafeImage
                    source={buildImageUrl({ src: third.logo, width: logo, height: logo })}
                    style={{ width: logo, height: logo }}
                  />
                  <Text style={styles.thirdName} numberOfLines={1}>
                    {third.name}
                  </Text>
                </TouchableOpacity>
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The caller has already scaled `width` and `height`. They set the size of the requested picture
 * as well as that of the drawn one.
 */
type StripProps = {
  pictures: StripPicture[];
  width: number;
  height: number;
  gotoPage: (link: string) => void;
};

/**
 * Gets only pictures that have an address, so the numbers in the labels count what is visible. A
 * picture without a link is shown but can't be pressed.
 */
function Strip({ pictures, width, height, gotoPage }: StripProps) {
  // Otherwise a category without pictures would keep an empty band of the strip's height and
  // margin.
  if (!pictures.length) return null;
  return (
    <ControlCarousel
      infinite
      autoplay
      dots
      height={height}
      style={[styles.strip, { width }]}
      dotStyle={styles.dot}
      dotActiveStyle={styles.activeDot}
    >
      {pictures.map(({ url, link }, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
          key={index}
          accessibilityRole="link"
          accessibilityLabel={`第${index + 1}张图片`}
          activeOpacity={0.85}
          disabled={!link}
          onPress={() => link && gotoPage(link)}
        >
          <SafeImage
            source={buildImageUrl({ src: url, width, height })}
            resizeMode="cover"
            style={{ width, height, borderRadius: 6 }}
          />
        </TouchableOpacity>
      ))}
    </ControlCarousel>
  );
}

/**
 * A scroll view grows by default; `flexGrow: 0` keeps the left column at its set width and leaves
 * the rest to `right`.
 */
const styles = createStyle({
  page: { flexDirection: 'row', backgroundColor: '$white' },
  left: { flexGrow: 0, backgroundColor: '$colorBackground' },
  first: { paddingHorizontal: 8, justifyContent: 'center' },
  chosen: { backgroundColor: '$white' },
  firstName: { fontSize: 14, textAlign: 'center', color: '$inkSoft' },
  chosenName: { fontWeight: '700', color: '$primaryColor' },
  right: { flex: 1, paddingHorizontal: 12 },
  strip: { marginTop: 12 },
  dot: { width: 8, height: 3, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.8)' },
  activeDot: { width: 16, backgroundColor: '$primaryColor' },
  secondName: {
    marginTop: 16,
    marginBottom: 12,
    fontSize: 14,
    fontWeight: '700',
    textAlign: 'center',
    color: '$ink',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  cell: { alignItems: 'center', rowGap: 6 },
  thirdName: { fontSize: 12, color: '$inkSoft' },
});
