import { RecordPage } from '@/components/page/RecordPage';
import { themes } from '@/components/theme';
import { getArticle } from '@/domain/session/userApi';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { HtmlWebView } from '../HtmlWebView';

/** One text of the platform's article centre, such as the user agreement. */
export default function Article({ route }: ScreenProps<'Article'>) {
  const { articleId, title } = route.params;
  const article = useRecord(() => getArticle(articleId), [articleId]);
  return (
    <RecordPage
      record={article}
      title={title ?? article.value?.title}
      absent="这篇文章不存在或已下架"
      scrolls={false}
    >
      {({ content }) => (
        <HtmlWebView containerStyle={{ flex: 1 }} source={{ html: content }} formatHtml={pageOf} />
      )}
    </RecordPage>
  );
}

const pageOf = (content: string) => `<!doctype html>
<html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 4px 16px 32px; font: 15px/1.7 sans-serif; color: #333;
    background: ${themes.$colorBackground} }
  img { display: block; width: 100%; height: auto }
</style></head><body>${content}</body></html>`;
