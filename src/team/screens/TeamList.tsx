/*
 * Shows the team as a paged list of cards with rank, name, inviter, date and sales. The page does
 * no sorting: ranks follow the order in which the rows arrive. The paging reloads when the page
 * shows again, so sums and ranks are renewed together.
 */
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle, whiteCard } from '@/components/theme';
import { getTeamList } from '../api';
import { RankBadge } from '../components/RankBadge';
import { yuan } from '../lib/yuan';

/** The members of a team. Those who have sold the most come first. */
export default function TeamList() {
  const paging = usePagedList({
    load: ({ pageNo }) => getTeamList({ pageNo, pageSize: 20 }),
    reloadOnShow: true,
  });
  // The rank is the index plus one, so the first card gets place 1. A change to the order of the
  // rows would change the ranks with it.
  return (
    <ListPage
      title="我的团队"
      paging={paging}
      renderItem={({ item, index }) => (
        <View style={styles.card}>
          <RankBadge place={index + 1} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {item.name}
            </Text>
            <Text numberOfLines={2} style={styles.text}>
              {`邀请人：${item.refreeName ?? ''}`}
            </Text>
            <Text style={styles.text}>{item.createTime}</Text>
          </View>
          <Text style={styles.money}>{`￥${yuan(item.money)}`}</Text>
        </View>
      )}
    />
  );
}

/**
 * The texts take the width that the badge and the sum leave, so long names are cut short before
 * the sum is.
 */
const styles = createStyle({
  card: { ...whiteCard, flexDirection: 'row', alignItems: 'center', columnGap: 8, padding: 12 },
  texts: { flex: 1, rowGap: 2 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  text: { fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  money: {
    fontSize: 16,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: '$price_color',
  },
});
