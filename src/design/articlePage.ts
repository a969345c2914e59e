import { themes } from '@/components/theme';

/** The page around the text of an article, for `HtmlWebView`. */
export const articlePage = (content: string) => `<!doctype html>
<html><head><meta charset="utf-8">
<meta name="referrer" content="no-referrer">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 4px 16px 32px; font: 15px/1.7 sans-serif; color: #333;
    background: ${themes.$colorBackground} }
  h1 { margin: 12px 0; font-size: 21px; line-height: 1.4; color: #1d2129 }
  img { display: block; width: 100%; height: auto }
</style></head><body>${content}</body></html>`;
