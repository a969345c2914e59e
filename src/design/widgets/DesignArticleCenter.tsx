/*
 * Shows articles page by page under a row of tabs. The selected tab yields `categoryIds`, which is
 * both the filter of the request and the query of `usePagedList`, so that another tab means
 * another list. The cards open the `Article` screen, and `NothingHere` is what an empty list
 * shows.
 */
import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { CachedImage } from '@/components/picture/CachedImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { getArticleList, type LatestArticle } from '../api';
import type { WidgetProps } from '../widget';
import { NothingHere } from './NothingHere';
import { usePageHeight } from './usePageHeight';

type Category = { id: number; name: string };

/** `ids`: the categories of the first tab. */
type Settings = { ids: string };

/**
 * Used by the request and by `hasMore`, which must agree: if the request asked for fewer, a full
 * first page would already look like the last.
 */
const PAGE_SIZE = 10;

/** The articles of the platform, newest first, behind tabs for their categories. */
export default function DesignArticleCenter({
  designContext: { ids },
  serviceDatas: { _DATA_: categories },
  gotoPage,
  height,
}: WidgetProps<Settings, Category[]>) {
  // An index into `tabs` and not the id of a category; 0 is the tab for all.
  const [selected, setSelected] = useState(0);
  // The list scrolls by itself and so needs an outer view of fixed height, of which it fills what
  // the tabs leave.
  const pageHeight = usePageHeight(height);
  // With `ids` of '3,5' and a category 5 among the data, the first tab asks for '3,5' and the
  // other for '5'. The first thus covers what the operator has set, which need not match the
  // categories that got a tab.
  const tabs = [
    { title: '全部', ids: ids ?? '' },
    ...(categories ?? []).map((category) => ({ title: category.name, ids: String(category.id) })),
  ];
  // The index may point past the end if fewer categories come later, hence the `?.`.
  const categoryIds = tabs[selected]?.ids ?? '';
  // Switched off while the operator has set no `ids`, whichever tab is selected.
  const paging = usePagedList({
    // An answer that is missing, marked `empty` or without data becomes one with an empty array,
    // since `hasMore` reads `data.length`.
    load: async ({ pageNo }) => {
      const answer = await getArticleList({ pageSize: PAGE_SIZE, pageNo, categoryIds });
      return { ...answer, data: (!answer?.empty && answer?.data) || [] };
    },
    query: [categoryIds],
    enabled: Boolean(ids),
    // Judges by the length of the data: 10 articles mean that more may follow, 7 that the end is
    // reached. With exactly 20 articles the second page is full too, so the end only shows with a
    // third, empty one.
    hasMore: ({ data }) => data.length >= PAGE_SIZE,
  });
  return (
    <View style={{ height: pageHeight }}>
      <UnderlineTabs
        tabs={tabs}
        activeTab={selected}
        goToPage={setSelected}
        tabBarBackgroundColor="#fff"
      />
      <View style={styles.list}>
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          renderItem={({ item }) => <Card article={item} />}
          empty={<NothingHere label="抱歉，没有文章" gotoPage={gotoPage} />}
          footerTexts={{ end: '没有更多啦' }}
        />
      </View>
    </View>
  );
}

/**
 * Opens the article with `buttons: false`, as it is only to be read and no form waits for a
 * consent.
 */
function Card({ article: { id, title, description, headImageUrl } }: { article: LatestArticle }) {
  return (
    <TouchableOpacity
      accessibilityRole="link"
      activeOpacity={0.85}
      onPress={() =>
        NavigationService.navigate('Article', { articleId: id, title, buttons: false })
      }
      style={styles.card}
    >
      <View style={styles.head}>
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        <Icon type="ic-zorva-right" size={14} color="#86909C" />
      </View>
      <View style={styles.head}>
        <Text style={styles.text} numberOfLines={2}>
          {description}
        </Text>
        {headImageUrl ? (
          <CachedImage
            source={buildImageUrl({ src: headImageUrl, width: 48, height: 48 })}
            style={styles.picture}
          />
        ) : null}
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  list: { flex: 1 },
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  title: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  text: { flex: 1, fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  picture: { width: 48, height: 48, borderRadius: 4 },
});
