import { useState } from 'react';
import { Text, View } from 'react-native';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { useRecord } from '@/kernel/useRecord';
import { type ArticleCategory, findArticles, getArticleCategory } from '../api';
import { ArticleCategoryTabs } from '../components/ArticleCategoryTabs';
import { HotItems } from '../components/HotItems';

/** What the platform writes for its shops, by category. */
export default function HotPoint() {
  const categories = useRecord(getArticleCategory, [], { reloadOnShow: true });
  const [chosen, setChosen] = useState<number>();
  const tabs = categories.value ?? [];
  // One that is gone gives way to the first.
  const active = tabs.find(({ id }) => id === chosen) ?? tabs[0];
  return (
    <SafePage forceInset={{ bottom: 'never' }} style={styles.page}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          看点
        </Text>
      </View>
      {active ? (
        <>
          <ArticleCategoryTabs tabs={tabs} activeTab={active.id} handleChangeTab={setChosen} />
          <Articles category={active} />
        </>
      ) : (
        <RecordPlace record={categories}>
          {() => <HotItems loadData={[]} isSearch={false} />}
        </RecordPlace>
      )}
    </SafePage>
  );
}

function Articles({ category: { id } }: { category: ArticleCategory }) {
  const record = useRecord(() => findArticles({ categoryId: id }), [id], { reloadOnShow: true });
  return (
    <RecordPlace record={record}>
      {(rows) => <HotItems loadData={rows} isSearch={record.loading} />}
    </RecordPlace>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#e8e8e8' },
  header: {
    height: 40 + SafeTopInset,
    paddingTop: SafeTopInset,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  title: { fontSize: 20, color: '#2A2A2A' },
});
