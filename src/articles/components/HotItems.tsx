/*
 * Lists articles as cards, with a footer that tells whether more are on their way, or shows a note
 * if there are none.
 */
import { FlatList, Text } from 'react-native';
import { NothingThere } from '@/components/page/Empty';
import { createStyle } from '@/components/theme';
import type { ArticleSummary } from '../api';
import { ArticleCard } from './ArticleCard';

type Props = {
  loadData: readonly ArticleSummary[];
  /** More articles are being loaded. */
  isSearch: boolean;
};

/**
 * Without articles the note appears whatever isSearch says; the loading text is seen only below
 * existing rows.
 */
export const HotItems = ({ loadData, isSearch: isLoading }: Props) =>
  loadData.length > 0 ? (
    <FlatList
      data={loadData}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <ArticleCard article={item} />}
      ListFooterComponent={
        <Text style={styles.footer}>{isLoading ? '正在加载...' : '没有更多了...'}</Text>
      }
      style={styles.list}
    />
  ) : (
    <NothingThere label="暂无相关文章~" />
  );

/**
 * The list fills the height that its parent leaves, and scrolls within it.
 */
const styles = createStyle({
  list: { flex: 1 },
  footer: { marginVertical: 10, fontSize: 11, textAlign: 'center', color: '#9B9B9B' },
});
