import { useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { type Paging, usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import type { MallGoodsItem } from '@/domain/goods/types';
import { getRecommendList } from '../api';
import type { WidgetProps } from '../widget';
import { NothingHere } from './NothingHere';
import { RankBadge } from './RankBadge';
import { usePageHeight } from './usePageHeight';

type Settings = {
  /** The tabs' labels, joined by ",". */
  rankTab: string;
  /** The ids of each tab's goods, joined by ",". */
  itemIds: string[];
  colorTab: string;
};

const PAGE_SIZE = 10;

/** `asked`: how many ids were asked for up to here; the next page begins there. */
type Ranked = { data: MallGoodsItem[]; asked: number };

/** Rankings of goods, behind tabs. */
export default function DesignRankingList({
  designContext: { rankTab, itemIds = [], colorTab },
  gotoPage,
  height,
}: WidgetProps<Settings>) {
  const [selected, setSelected] = useState(0);
  const pageHeight = usePageHeight(height);
  const ids = (itemIds[selected] ?? '').split(',').filter(Boolean);
  const paging: Paging<Ranked> = usePagedList<Ranked>({
    load: ({ pageNo }) => loadRanked(ids, pageNo === 1 ? 0 : (paging.answer?.asked ?? 0)),
    query: [selected],
    enabled: Boolean(rankTab),
    hasMore: ({ asked }) => asked < ids.length,
  });
  if (!rankTab) return null;
  return (
    <View style={{ height: pageHeight }}>
      <UnderlineTabs
        tabs={rankTab.split(',').map((title) => ({ title }))}
        activeTab={selected}
        goToPage={setSelected}
        tabBarBackgroundColor="#fff"
        tabBarActiveTextColor={colorTab || undefined}
        underlineStyle={colorTab ? { backgroundColor: colorTab } : undefined}
      />
      <View style={styles.list}>
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          renderItem={({ item, index }) => (
            <View style={styles.row}>
              <HorizontalGoodsCard item={item} showActivityLabel />
              <RankBadge place={index + 1} />
            </View>
          )}
          empty={<NothingHere label="暂无数据" gotoPage={gotoPage} />}
          footerTexts={{ end: '没有更多啦' }}
        />
      </View>
    </View>
  );
}

/**
 * The next goods of a ranking, in its order. Those off the shelves are left out: where that leaves
 * nothing of a page, the page after it takes its place.
 */
async function loadRanked(ids: string[], start: number): Promise<Ranked> {
  let data: MallGoodsItem[] = [];
  let asked = start;
  while (!data.length && asked < ids.length) {
    const wanted = ids.slice(asked, asked + PAGE_SIZE);
    const found = await getRecommendList(wanted.join(','));
    data = wanted.flatMap((id) => found.find((goods) => String(goods.id) === id) ?? []);
    asked += PAGE_SIZE;
  }
  return { data, asked };
}

const styles = createStyle({
  list: { flex: 1 },
  row: { marginTop: 8, marginHorizontal: 8 },
});
