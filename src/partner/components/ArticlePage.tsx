/*
 * Loads one article by its id and draws it in a web view under a header, with an optional foot
 * beneath. `RecordPlace` gets the loaded record and passes its content on; the header and the foot
 * lie outside it, so they don't depend on the article.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Header } from '@/components/page/Header';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { articlePage } from '@/design/articlePage';
import { HtmlWebView } from '@/design/HtmlWebView';
import { getArticle } from '@/domain/session/api';
import { useRecord } from '@/kernel/useRecord';

type Props = {
  title: string;
  articleId: string;
  /** Drawn below the article, even if that couldn't be loaded. */
  foot?: ReactNode;
};

/** A page with an article about the partner programme. */
export function ArticlePage({ title, articleId, foot }: Props) {
  // The loader closes over `articleId`, so the id must stay in the dependency list.
  const article = useRecord(() => getArticle(articleId), [articleId]);
  // Without a foot the bottom colour is left undefined.
  return (
    <SafePage bottomColor={foot ? themes.$primaryColor : undefined}>
      <Header title={title} />
      <View style={styles.fill}>
        <RecordPlace record={article}>
          {({ content }) => (
            <HtmlWebView
              title={title}
              containerStyle={styles.fill}
              source={{ html: content ?? '' }}
              formatHtml={articlePage}
            />
          )}
        </RecordPlace>
      </View>
      {foot}
    </SafePage>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
});
