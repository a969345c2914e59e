/*
 * Loads the article categories, shows them as tabs and lists the articles of the active one. A
 * pressed tab sets the chosen id, from which each render finds the active category anew; its id
 * then decides which articles are loaded.
 */
import { useState } from 'react';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type ArticleCategory, findArticles, getArticleCategory } from '../api';
import { ArticleCategoryTabs } from '../components/ArticleCategoryTabs';
import { HotItems } from '../components/HotItems';

/** What the platform writes for its shops, by category. */
export default function HotPoint({ route }: ScreenProps<'HotPoint' | 'TabHotPoint'>) {
  const categories = useRecord(getArticleCategory, [], { reloadOnShow: true });
  // Undefined until a tab is pressed, so the page opens on the first category. If 7 was chosen and
  // a reload brings only 3 and 5, category 3 becomes active.
  const [chosen, setChosen] = useState<number>();
  // Before the categories are there the list is empty and no category is active, so RecordPlace
  // fills the page instead of the tabs.
  const tabs = categories.value ?? [];
  // A chosen category that no longer exists gives way to the first one.
  const active = tabs.find(({ id }) => id === chosen) ?? tabs[0];
  return (
    <SafePage forceInset={{ bottom: 'never' }} style={styles.page}>
      <Header
        title="看点"
        // As a tab of the home the page has no back button.
        leftContent={route.name === 'HotPoint' ? undefined : null}
      />
      {active ? (
        <>
          <ArticleCategoryTabs tabs={tabs} activeTab={active.id} handleChangeTab={setChosen} />
          <Articles category={active} />
        </>
      ) : (
        <RecordPlace record={categories} absent={<NothingThere label="暂无相关文章~" />}>
          {() => <HotItems loadData={[]} isSearch={false} />}
        </RecordPlace>
      )}
    </SafePage>
  );
}

/**
 * A component of its own, because its hook needs the id of an existing category and hooks can't be
 * called under a condition in HotPoint.
 */
function Articles({ category: { id } }: { category: ArticleCategory }) {
  // The id is also given as a dependency, so that the articles follow the active category.
  const record = useRecord(() => findArticles({ categoryId: id }), [id], { reloadOnShow: true });
  return (
    <RecordPlace record={record}>
      {(rows) => <HotItems loadData={rows} isSearch={record.loading} />}
    </RecordPlace>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#F3F4F5' },
});
