/*
 * Shows the supplier's coverage as a map above a searchable list, with a column of provinces
 * beside the rows. State, province and search word form one filter, whose JSON is the key under
 * which the list is loaded. The loaded value carries its own filter and key, so old rows stay
 * consistent on screen while new ones are on their way. Changes to the filter go through `choose`,
 * which also corrects the scroll position. Once the map is scrolled away, the column moves out of
 * the page into a scroller of its own.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { Header } from '@/components/page/Header';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { NoFigures } from '@/domain/figures/NoFigures';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type CoverageStatisticRow, getChinaMapDataNew, statisticType } from '../api';
import { ChipRow } from '../components/ChipRow';
import { CoverageMapCard, MAP_CARD } from '../components/CoverageMapCard';
import { CoverageRow } from '../components/CoverageRow';
import { type CoverageFilter, coverageStates, loadCoverage } from '../lib/coverage';

/** Indexes in `coverageStates`. */
const [COVERABLE, PENDING] = [1, 4];

/**
 * The type is part of the identity because an id alone might occur in two kinds of rows. The
 * region 370200 of type 2 gives "2 370200".
 */
const idOf = (row: CoverageStatisticRow) => `${row.statisticType} ${row.statisticId}`;

/** How far the supplier covers the country, region by region, and the way to cover more. */
export default function SupplierAreaManager({ route }: ScreenProps<'SupplierAreaManager'>) {
  const map = useRecord(getChinaMapDataNew, []);
  // The parameter only sets the state at the start; afterwards the chips decide. Without it the
  // list opens with 0, "全部".
  const [state, setState] = useState<number>(route.params.selectStatuIndex ?? 0);
  const [provinceId, setProvinceId] = useState<number>();
  const [word, setWord] = useState('');
  // Trimmed, so typing a space before or after the word doesn't change the key and loads nothing.
  const filter: CoverageFilter = { state, provinceId, name: word.trim() };
  // `filter` is a new object at each render and would never compare equal as a dependency; its
  // text does as long as the choices are the same.
  const key = JSON.stringify(filter);
  // `filter` and `key` are stored as they were when the request began. With `keepValue` the old
  // rows remain during the next request, and a stored key that differs from the current one is
  // what makes them pale.
  const list = useRecord(async () => ({ rows: await loadCoverage(filter), filter, key }), [key], {
    reloadOnShow: true,
    keepValue: true,
  });

  // The provinces come from the list of the whole country, when it isn't searched.
  const [provinces, setProvinces] = useState<CoverageStatisticRow[]>([]);
  const held = list.value;
  useEffect(() => {
    // Tests the filter of the loaded rows, not the current one, which may already be ahead of
    // them. Under a province or a search word the column keeps its former entries, so one can
    // still switch to another province. A new state does replace them.
    if (held && !held.filter.provinceId && !held.filter.name)
      setProvinces(held.rows.filter((row) => row.statisticType === statisticType.province));
  }, [held]);

  const scroller = useRef<ScrollView>(null);
  // A ref, since it changes with every scroll event and nothing drawn depends on it directly; only
  // `isPinned` has to cause a render.
  const offset = useRef(0);
  const [isPinned, setPinned] = useState(false);
  // The visible height below the header, 0 until the first layout. The rows' block is at least
  // this minus `BAR`: with 700 it is 598. Map card, bar and block then add up to `MAP_CARD` + 700,
  // just enough to scroll the map away even if there are few rows.
  const [height, setHeight] = useState(0);
  /** Scrolls back to the first of the new rows, if that is out of sight, and no further. */
  const choose = (change: () => void) => {
    change();
    // At `MAP_CARD` the bar has just reached the top and the first row lies right under it. A
    // smaller offset is left alone, so choosing something while the map is visible doesn't make
    // the page jump.
    if (offset.current > MAP_CARD) scroller.current?.scrollTo({ y: MAP_CARD, animated: false });
  };
  const chooseProvince = (id?: number) => choose(() => setProvinceId(id));

  // Built once and shown in one of two places: within the page, or pinned in a scroller of its
  // own. As the choice is kept in this component, it survives the move.
  const column = provinces.map((province) => (
    <Region
      key={province.statisticId}
      name={province.statisticName}
      isChosen={province.statisticId === provinceId}
      onPress={() => chooseProvince(province.statisticId)}
    />
  ));
  // The sticky index counts the scroll view's children: map card 0, search and bar 1, rows 2. A
  // child added before the bar would shift it. Rows open as provinces only in the unsearched or
  // searched list of the whole country, and only if the column knows them. Their keys include the
  // list's key, so a new filter mounts new rows and none keeps state from the old list.
  return (
    <SafePage>
      <Header title="覆盖营销区域" />
      <View
        style={styles.page}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <KeyboardRoom>
          <ScrollView
            ref={scroller}
            stickyHeaderIndices={[1]}
            keyboardShouldPersistTaps="handled"
            refreshControl={
              <PullToRefresh onRefresh={() => Promise.all([map.reload(), list.reload()])} />
            }
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => {
              offset.current = nativeEvent.contentOffset.y;
              // The margin of 2 lets the column count as pinned even if scrolling comes to rest
              // slightly short of `MAP_CARD`.
              setPinned(offset.current >= MAP_CARD - 2);
            }}
          >
            <CoverageMapCard map={map} />
            <View style={styles.white}>
              <SearchField
                placeholder="请输入服务商名称"
                value={word}
                onChange={(text) => choose(() => setWord(text))}
                style={styles.search}
              />
              <View style={styles.bar}>
                <Region
                  name="全国"
                  isChosen={!provinceId}
                  onPress={() => chooseProvince(undefined)}
                />
                <ChipRow
                  chips={coverageStates.map(({ title }, value) => ({ title, value }))}
                  chosen={state}
                  onChoose={(next) => choose(() => setState(next))}
                  ground="#E8F3FF"
                  color={themes.$brand_color}
                  style={styles.states}
                />
              </View>
            </View>
            <View style={[styles.white, { minHeight: height - BAR }]}>
              {isPinned ? null : <View style={styles.column}>{column}</View>}
              <View style={[styles.rows, held && held.key !== key && styles.pale]}>
                <RecordPlace record={list}>
                  {(shown) =>
                    shown.rows.length ? (
                      shown.rows.map((row, at) => (
                        <CoverageRow
                          key={`${shown.key} ${idOf(row)}`}
                          row={row}
                          filter={shown.filter}
                          isFirst={!at}
                          onOpen={
                            !shown.filter.provinceId &&
                            provinces.some((each) => idOf(each) === idOf(row))
                              ? () => chooseProvince(row.statisticId)
                              : undefined
                          }
                        />
                      ))
                    ) : (
                      <>
                        <NoFigures />
                        {shown.filter.state === COVERABLE && !shown.filter.name ? (
                          // A supplier who has just applied to the last provider looks for him here.
                          <Pressable
                            accessibilityRole="button"
                            hitSlop={12}
                            onPress={() => choose(() => setState(PENDING))}
                          >
                            <Text style={styles.hint}>已申请的服务商在“待处理”中</Text>
                          </Pressable>
                        ) : null}
                      </>
                    )
                  }
                </RecordPlace>
              </View>
            </View>
          </ScrollView>
        </KeyboardRoom>
        {isPinned ? (
          <ScrollView showsVerticalScrollIndicator={false} style={[styles.column, styles.pinned]}>
            {column}
          </ScrollView>
        ) : null}
      </View>
    </SafePage>
  );
}

type RegionProps = { name: string; isChosen: boolean; onPress: () => void };

/**
 * Serves both the column and the "全国" cell in the bar, which is why it has a fixed width and
 * height. Two lines of 19 fit into its 52.
 */
const Region = ({ name, isChosen, onPress }: RegionProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.region, isChosen && styles.white]}
  >
    {isChosen ? <View style={styles.mark} /> : null}
    <Text numberOfLines={2} style={[styles.regionName, isChosen && styles.chosen]}>
      {name}
    </Text>
  </Pressable>
);

const COLUMN = 96;
const REGION = 52;
/**
 * The search field's height of 34 plus its margins of 8 above and below; it has to change along
 * with `styles.search`.
 */
const SEARCH = 50;
/**
 * 102 in all. It places the pinned column right under the sticky part and enters the minimum
 * height of the rows, so it must match what is really drawn.
 */
const BAR = SEARCH + REGION;

/**
 * `column` is absolute and adds nothing to the page's height, so `rows` leaves room for it with a
 * margin of the same width. `pinned` has to come after `column` in the style list to override its
 * `top`.
 */
const styles = createStyle({
  hint: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: '$brand_color' },
  white: { backgroundColor: '$white' },
  page: { flex: 1 },
  search: { height: 34, marginVertical: 8, marginHorizontal: 12 },
  bar: { height: REGION, flexDirection: 'row' },
  column: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: COLUMN,
    overflow: 'hidden',
    backgroundColor: '$colorBackground',
  },
  pinned: { top: BAR },
  region: {
    width: COLUMN,
    height: REGION,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: '$colorBackground',
  },
  mark: {
    position: 'absolute',
    left: 0,
    width: 3,
    height: 20,
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
    backgroundColor: '$brand_color',
  },
  regionName: { fontSize: 14, lineHeight: 19, color: '$inkSoft' },
  chosen: { color: '$brand_color' },
  states: { flex: 1 },
  rows: { minHeight: 320, marginLeft: COLUMN },
  pale: { opacity: 0.5 },
});
