/*
 * Stacks the blocks in one scrolling list and picks a component for each by its `adTemplate`.
 * `withCategories` puts a marker entry among the advertisements, which the list recognises and
 * draws from `categories`. The list does not add that entry itself, so `data` must have gone
 * through `withCategories` for the categories to appear.
 */
import { FlatList, type FlatListProps } from 'react-native';
import { Boundary } from '@/components/page/Boundary';
import { createStyle } from '@/components/theme';
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import type { HomeAd } from '../../api';
import { HomeAdBanner } from './HomeAdBanner';
import { HomeAdGoodsRow } from './HomeAdGoodsRow';
import { HomeAdTabbedGoods } from './HomeAdTabbedGoods';
import { HomeAdZones } from './HomeAdZones';
import { HomeUserCategoryBlock } from './HomeUserCategoryBlock';

/** The block with the user's own categories. It is the second one, or the only one. */
const OWN_CATEGORIES = '-1';

/**
 * Builds a new array and leaves `ads` alone. From a, b, c it makes a, own, b, c; from an empty
 * list, just the own entry.
 */
export const withCategories = (ads: HomeAd[]): HomeAd[] => [
  ...ads.slice(0, 1),
  { adTemplate: OWN_CATEGORIES },
  ...ads.slice(1),
];

type Props = {
  /**
   * Entries are keyed by their place, so after a change of order a block of the same kind takes
   * over the state, such as the selected tab, of the one that stood there before.
   */
  data: HomeAd[];
  categories: OperatorCategoryNode[];
  onScroll: FlatListProps<HomeAd>['onScroll'];
};

/** The blocks that the operator recommends. */
export const HomeAdList = ({ data, categories, onScroll }: Props) => (
  <FlatList
    data={data}
    keyExtractor={(_, at) => String(at)}
    renderItem={({ item }) => (
      <Boundary fallback={() => null}>
        {item.adTemplate === OWN_CATEGORIES ? (
          <HomeUserCategoryBlock nodes={categories} />
        ) : (
          <Block ad={item} />
        )}
      </Boundary>
    )}
    // Keeps all blocks mounted, as they would lose their selected tab.
    windowSize={201}
    showsVerticalScrollIndicator={false}
    onScroll={onScroll}
    scrollEventThrottle={16}
    contentContainerStyle={styles.content}
  />
);

/**
 * `String` lets the number 1 and the text "1" choose the same block. A template that is missing or
 * unknown draws nothing.
 */
function Block({ ad }: { ad: HomeAd }) {
  switch (String(ad?.adTemplate)) {
    case '1':
      return <HomeAdBanner {...ad} />;
    case '2':
      return <HomeAdGoodsRow {...ad} />;
    case '3':
      return <HomeAdZones {...ad} />;
    case '4':
      return <HomeAdTabbedGoods {...ad} />;
    default:
      return null;
  }
}

const styles = createStyle({ content: { paddingBottom: 20 } });
