import { useEffect, useState } from 'react';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { ReloadNotice } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { themes } from '@/components/theme';
import { type Article as ArticleText, getArticle } from '@/domain/session/userApi';
import type { ScreenProps } from '@/kernel/routes';
import { HtmlWebView } from '../HtmlWebView';

/** One text of the platform's article centre, such as the user agreement. */
export default function Article({ route }: ScreenProps<'Article'>) {
  const { articleId, title } = route.params;
  const [article, setArticle] = useState<ArticleText>();
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (hasFailed) return;
    getArticle(articleId).then(
      (found) => (found ? setArticle(found) : setFailed(true)),
      () => setFailed(true),
    );
  }, [articleId, hasFailed]);

  return (
    <SafePage>
      <Header title={title ?? article?.title} />
      {article ? (
        <HtmlWebView
          containerStyle={{ flex: 1 }}
          source={{ html: article.content }}
          formatHtml={pageOf}
        />
      ) : null}
      {hasFailed ? <ReloadNotice title="内容加载失败" onReload={() => setFailed(false)} /> : null}
      <LoadingOverlay loading={!article && !hasFailed} />
    </SafePage>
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
