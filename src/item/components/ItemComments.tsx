/*
 * Lets the user read the comments on one item, filtered by a row of pills. The chosen pill selects
 * extra request parameters, the paging hook calls `load` for each page, and the list body draws
 * the hook's state. Each answer also brings the statistics from which the pills take their
 * numbers.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { usePagedList } from '@/components/list/usePagedList';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { createStyle } from '@/components/theme';
import { CommentListBody } from '@/domain/goods/comments/CommentListBody';
import type { ItemComment } from '@/domain/goods/types';
import { type CommentList, getCommentList } from '../api';

/**
 * What each pill adds to the request. `all` adds nothing, so its request carries just the item and
 * the page number.
 */
const FILTERS = {
  all: {},
  withImage: { withImage: true },
  withPursue: { withPursue: true },
} as const;
/**
 * The pills are built from a separate object and their keys are cast to this type, so both objects
 * need the same keys. An unknown key would spread `undefined` and load the comments unfiltered.
 */
type Filter = keyof typeof FILTERS;

/**
 * `load` turns the server's answer into this shape, so the statistics travel along with the rows.
 */
type Page = {
  data: ItemComment[];
  total?: number;
  counts?: CommentList['itemCommentStatisticsInfo'];
};

type Props = {
  itemId: number;
  /** Called by the phone's back key. */
  onLeave: () => void;
};

/** The comments on the goods, ten at a time. */
export function ItemComments({ itemId, onLeave }: Props) {
  useHardwareBack(onLeave);
  const [tabKey, setTabKey] = useState<Filter>('all');
  // `load` reads the item and the filter from this render, so both also stand in `query`, which
  // ties the rows to them.
  const paging = usePagedList({
    load: async ({ pageNo }): Promise<Page> => {
      const answer = await getCommentList({ itemId, pageNo, ...FILTERS[tabKey] });
      // An answer without paging information becomes an empty page instead of an error.
      const { data = [], total } = answer?.itemCommentRenderInfoPaging ?? {};
      return { data, total, counts: answer?.itemCommentStatisticsInfo };
    },
    query: [itemId, tabKey],
    keepRows: true,
  });
  // Until an answer with statistics is there, both numbers are 0. With `hasImage` 3 the second
  // pill reads 带图(3).
  const { hasImage = 0, hasPursue = 0 } = paging.answer?.counts ?? {};
  const tabs = { all: '全部', withImage: `带图(${hasImage})`, withPursue: `追评(${hasPursue})` };
  return (
    <View style={styles.page}>
      <View accessibilityRole="tablist" style={styles.filters}>
        {Object.entries(tabs).map(([key, title]) => (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={key === tabKey}
            onPress={() => setTabKey(key as Filter)}
            style={[styles.pill, key === tabKey && styles.chosen]}
          >
            <Text style={[styles.text, key === tabKey && styles.chosenText]}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <CommentListBody
        paging={paging}
        source="item-detail"
        footerTexts={{
          loading: '正在加载...',
          more: '上划加载更多',
          end: '没有更多了...',
        }}
      />
    </View>
  );
}

const styles = createStyle({
  page: { flex: 1 },
  filters: {
    height: 68,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  pill: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: '#f7f5f1',
  },
  chosen: { backgroundColor: '$primaryColor' },
  text: { fontSize: 13, color: '$darkGray' },
  chosenText: { color: '$white' },
});
