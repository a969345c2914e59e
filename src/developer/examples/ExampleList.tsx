/*
 * Shows published articles page by page under a row of category tabs. The chosen category is state
 * here: it goes to `usePagedList` as its `query`, and the loader puts it in the request. Tapping a
 * row opens `ExampleRecord` with the article's id.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { getArticleCategory, getArticles } from '@/articles/api';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';

/**
 * Id 0 means no filter, so a real category must not have that id.
 */
const ALL = { id: 0, name: '全部' };

/** An example to copy from: a list that grows, with a filter. */
export default function ExampleList() {
  const [categoryId, setCategoryId] = useState(ALL.id);
  // Until the categories arrive the default is an empty list, which leaves `ALL` as the sole tab.
  const { value: categories = [] } = useRecord(getArticleCategory, []);
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // Category 3 is sent as 3, while the 0 of `ALL` becomes undefined.
      const query = { categoryId: categoryId || undefined, pageNo, pageSize: 10 };
      return (await getArticles({ ...query, status: 'published' })).articles;
    },
    query: [categoryId],
    reloadOnShow: true,
  });
  // Tab keys are strings and ids are numbers: id 3 becomes the key '3', and `Number` turns it back
  // before it is stored.
  return (
    <ListPage
      title="示例：分页列表"
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item: { id, title, author } }) => (
        <Pressable
          accessibilityRole="link"
          style={styles.row}
          onPress={() => NavigationService.navigate('ExampleRecord', { articleId: id })}
        >
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.author}>{author}</Text>
        </Pressable>
      )}
    >
      <UnderlineTabs
        tabs={[ALL, ...categories].map(({ id, name }) => ({ key: `${id}`, title: name }))}
        page={`${categoryId}`}
        tabBarBackgroundColor="#fff"
        onChange={({ key }) => setCategoryId(Number(key))}
      />
    </ListPage>
  );
}

const styles = createStyle({
  row: {
    marginTop: 8,
    marginHorizontal: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  title: { fontSize: 16, lineHeight: 22, color: '$colorText' },
  author: { marginTop: 8, fontSize: 12, color: '$colorTextNote' },
});
