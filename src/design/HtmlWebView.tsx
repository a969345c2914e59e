import { WebFrame } from '@/components/web/WebFrame';
import type { WebFrameProps } from '@/components/web/webFrameProps';

type Props = Omit<WebFrameProps, 'title'> & {
  title?: string;
  /** Turns a fragment into the whole page that is shown, in place of the standard one. */
  formatHtml?: (html: string) => string;
};

/** Shows an HTML fragment in a page of its own, or a page of the web as it is. */
export function HtmlWebView({ title = '内容', source, formatHtml = standardPage, ...rest }: Props) {
  const page =
    'html' in source && source.html ? { html: formatHtml(staying(source.html)) } : source;
  return <WebFrame {...rest} title={title} source={page} />;
}

/** Keeps a text from leading elsewhere by itself, or in its own place: only a link that is tapped may do so. */
const staying = (html: string) =>
  html
    .replace(/<meta\b/gi, '<x-meta')
    // An address may have a parameter of that name: it follows "?", "&" or ";".
    .replace(/([\s"'/])target(?=\s*=)/gi, '$1x-target')
    // Links to another part of the text stay in it.
    .replace(/\shref\s*=\s*["']?#/gi, ' target="_self"$&');

const standardPage = (content: string) => `<!DOCTYPE html>
<html><head>
<meta name="viewport" content="width=device-width, initial-scale=1.0,maximum-scale=1.0, minimum-scale=1.0, user-scalable=no">
<meta charset="utf-8">
<style>
  img { display: block; width: 100%; height: auto }
  html, body { margin: 0; padding: 0 }
</style></head><body>${content}</body></html>`;
