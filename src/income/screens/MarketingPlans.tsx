/*
 * Shows a searchable, sortable list of goods under a revenue card. The search bar is drawn up to
 * twice: once inside the list header, where it scrolls away, and once as an overlay while the list
 * is scrolled past it or the menu is open. Both copies share the typed text, the submitted search
 * and the menu state, so they look and act as one bar. The scroll handler compares the offset with
 * the measured place of the bar to decide whether the overlay and the button to the top are drawn.
 */
import { useRef, useState } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { ToTopButton } from '@/components/button/ToTopButton';
import { SearchField } from '@/components/form/SearchField';
import type { MomentumFlatListRef } from '@/components/list/MomentumFlatList';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { useAside } from '@/components/page/Aside';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { getSearchResult } from '@/domain/goods/api';
import type { MallGoodsItem } from '@/domain/goods/types';
import { SORT_BAR_HEIGHT, SortBar, type SortCode } from '@/domain/search/SortBar';
import { RevenueCard } from '../components/RevenueCard';
import { SharedGoods } from '../components/SharedGoods';

type Search = { keyword?: string; sort?: SortCode };

/** Scrolled this far, the page has a button that leads back to the top. */
const FAR = 300;

/** Goods that a shop can share with friends, to earn a part of what they buy. */
export default function MarketingPlans() {
  // Holds the submitted search, while `text` below holds what is being typed. Only this one is
  // part of the query, so typing alone loads nothing.
  const [search, setSearch] = useState<Search>({});
  const [text, setText] = useState('');
  const list = useRef<MomentumFlatListRef<MallGoodsItem>>(null);
  // Starts at infinity so that no offset counts as past the bar before onLayout has measured it.
  const [barTop, setBarTop] = useState(Number.POSITIVE_INFINITY);
  // Keeps a coarse zone instead of the exact offset: setting the same zone again changes nothing,
  // so scrolling within a zone does not redraw the page for it.
  const [offset, setOffset] = useState<'top' | 'below' | 'far'>('top');
  // The exact offset lives in a ref because it changes with each scroll event and is read only
  // when the menu opens.
  const scrolled = useRef(0);
  const aside = useAside();
  /** The position of the search bar on the screen when its menu opens. */
  const [menuTop, setMenuTop] = useState(0);
  // The whole pair of value and setter is kept, since it is passed as one prop to both bars.
  const menu = useState(false);
  const [isMenuOpen] = menu;

  // The submitted search is spread into the request for each page, so later pages use the same
  // keyword and sort as the first.
  const paging = usePagedList({
    load: async ({ pageNo }) =>
      (await getSearchResult({ ...search, pageNo, pageSize: 20, rchFlag: true })).entities,
    query: [search],
    keepRows: true,
  });

  // Builds either copy of the bar. Opening the menu stores where the bar stands on the screen, so
  // the overlay covers it exactly: with the bar at 180 and the list scrolled by 50 the overlay
  // starts at 130, and scrolled by 400 it starts at 0, not at -220.
  const bar = (isOnTop: boolean) => (
    <SearchBar
      text={text}
      onType={setText}
      search={search}
      onSearch={setSearch}
      menu={menu}
      isOnTop={isOnTop}
      onOpenMenu={() => setMenuTop(Math.max(0, barTop - scrolled.current))}
    />
  );

  return (
    <SafePage>
      <Header title="融采汇" />
      <KeyboardRoom>
        <PagedList
          ref={list}
          paging={paging}
          idOf={({ id }) => id}
          renderItem={({ item }) => <SharedGoods goods={item} />}
          ListHeaderComponent={
            <>
              <RevenueCard />
              <View onLayout={({ nativeEvent }) => setBarTop(nativeEvent.layout.y)}>
                {bar(false)}
              </View>
            </>
          }
          empty={<NothingThere label={'搜索不到您要的结果\n换个关键词试试哦'} />}
          footerTexts={{ loading: '正在加载...', end: '没有更多啦!' }}
          onEndReachedThreshold={0.15}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            // Must be kept up to date here, as the place of the menu is worked out from it.
            scrolled.current = contentOffset.y;
            aside.follow(contentOffset.y);
            // The far zone is tested first because an offset that far is usually past the bar too.
            // With the bar at 180, an offset of 179 gives 'top', 180 gives 'below' and 300 gives
            // 'far'.
            setOffset(contentOffset.y >= FAR ? 'far' : contentOffset.y >= barTop ? 'below' : 'top');
          }}
        />
        {offset === 'far' ? (
          <ToTopButton
            isAside={aside.isAside}
            style={styles.toTop}
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          />
        ) : null}
        {offset !== 'top' || isMenuOpen ? (
          <View style={[styles.top, isMenuOpen && { top: menuTop }]}>{bar(true)}</View>
        ) : null}
      </KeyboardRoom>
    </SafePage>
  );
}

/**
 * `onType` changes only the text in the field, while `onSearch` replaces the whole search and so
 * starts a load. `isOnTop` marks the overlay copy, the one that draws the sort menu.
 */
type BarProps = {
  text: string;
  onType: (text: string) => void;
  search: Search;
  onSearch: (search: Search) => void;
  menu: readonly [boolean, (isOpen: boolean) => void];
  isOnTop: boolean;
  onOpenMenu: () => void;
};

/** The bar scrolls with the list. A second one stays at the top once this one is out of sight. */
function SearchBar({ text, onType, search, onSearch, menu, isOnTop, onOpenMenu }: BarProps) {
  // Replaces the search as a whole. Blank input becomes undefined, so "  " searches without a
  // keyword. Submitting the field passes no sort and thereby drops the former one, while choosing
  // a sort takes along whatever text is in the field, submitted or not.
  const find = (typed: string, sort?: SortCode) =>
    onSearch({ keyword: typed.trim() || undefined, sort });
  return (
    <>
      <View style={styles.search}>
        <Text style={styles.title}>选品中心</Text>
        <SearchField
          value={text}
          onChange={onType}
          placeholder="搜索商品"
          hasButton
          onSubmit={(typed) => {
            // The keyboard and the sort menu are closed before the search changes, so neither
            // covers the new results.
            Keyboard.dismiss();
            menu[1](false);
            find(typed);
          }}
          onClear={() => onSearch({})}
          style={styles.field}
        />
      </View>
      <SortBar
        sort={search.sort}
        onSort={(sort) => find(text, sort)}
        menu={menu}
        drawsMenu={isOnTop}
        menuTop={SEARCH_HEIGHT + SORT_BAR_HEIGHT}
        onOpenMenu={onOpenMenu}
      />
    </>
  );
}

/**
 * Used for the height of the search row and for the place of the menu below both rows, so the two
 * cannot drift apart.
 */
const SEARCH_HEIGHT = 50;

/**
 * `top` fills the whole page for the sake of the menu. Its 'box-none' lets touches outside the bar
 * reach the list beneath; without it the list could not be scrolled or tapped while the overlay is
 * shown.
 */
const styles = createStyle({
  top: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
  search: {
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    height: SEARCH_HEIGHT,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  title: { fontSize: 16, fontWeight: '600', color: '$ink' },
  field: { flex: 1 },
  toTop: { bottom: 120 },
});
