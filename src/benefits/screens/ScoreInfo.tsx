/*
 * Lists the changes of a user's points under two tabs, one for points received and one for points
 * exchanged. Both tabs share one paged list: the tab index is its query and also picks the
 * request. The page number is added to each answer, because the test for further pages needs it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { getExchangeScoreList, getReceiveScoreList, type ScoreRecord } from '../api';
import { NoPoints } from '../components/NoPoints';

/**
 * The order must match the choice in load: index 0 asks for the received points, index 1 for the
 * exchanged ones.
 */
const TABS = [{ title: '领取记录' }, { title: '兑换记录' }] as const;

/** The points that a user has earned and spent. */
export default function ScoreInfo() {
  const [tab, setTab] = useState(0);
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // Index 0 is falsy and so takes getReceiveScoreList.
      const page = await (tab ? getExchangeScoreList : getReceiveScoreList)(pageNo);
      // Put after the spread, so that the number asked for wins over a pageNo in the answer.
      return { ...page, pageNo };
    },
    // With a pageCount of 3 there is more after page 2, since 3 > 2, but not after page 3. A
    // missing pageCount counts as 0 and ends the list after its first page.
    hasMore: ({ pageCount = 0, pageNo }) => pageCount > pageNo,
    query: [tab],
  });
  return (
    <ListPage
      title="积分明细"
      paging={paging}
      contentContainerStyle={styles.list}
      empty={<NoPoints label="暂无记录" />}
      renderItem={({ item }) => <Row {...item} />}
    >
      <UnderlineTabs
        tabs={TABS}
        page={tab}
        onChange={(_, index) => setTab(index)}
        animated={false}
        underlineStyle={styles.underline}
      />
    </ListPage>
  );
}

function Row({ displayName, pointsChangeAt, changePoints }: ScoreRecord) {
  // A gain of 50 is shown as +50 in the primary colour. A loss of 50 brings its own minus sign, so
  // it is printed as it is, and so is 0.
  const isEarned = changePoints > 0;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {displayName}
        </Text>
        <Text style={styles.time}>{pointsChangeAt}</Text>
      </View>
      <Text style={[styles.points, isEarned && styles.earned]}>
        {isEarned ? `+${changePoints}` : changePoints}
      </Text>
    </View>
  );
}

/**
 * The row's height is fixed: a name of two lines takes 36 and the gap 4, which leaves 36 of the 76
 * for the time.
 */
const styles = createStyle({
  underline: { width: 30, height: 3 },
  list: { paddingTop: 10 },
  row: {
    height: 76,
    marginHorizontal: 12,
    marginBottom: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 4 },
  name: { fontSize: 14, lineHeight: 18, color: '$ink' },
  time: { fontSize: 12, color: '$gray' },
  points: { fontSize: 20, fontWeight: 'bold', color: '$colorTextAssist' },
  earned: { color: '$primaryColor' },
});
