type Options = {
  /** Lets the page's own script run, and no other: whoever wrote the fragment can't guess it. */
  nonce: string;
  windowHeight: number;
};

/**
 * A page around a fragment of HTML that posts the fragment's height, as a text, whenever it
 * changes. The fragment is measured, not the page: that is as high as its view, which follows.
 */
export const autoHeightPage = (html: string, { nonce, windowHeight }: Options): string =>
  `<!DOCTYPE html>
<html><head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${nonce}'; object-src 'none'; frame-src 'none'; base-uri 'none'">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, minimum-scale=1.0, user-scalable=no">
<style>
  html, body { margin: 0; padding: 0 }
  img { max-width: 100%; vertical-align: bottom }
  #fragment > :first-child { margin-top: 0 }
  #fragment { display: flow-root; overflow-wrap: break-word; font: 14px/1.7 sans-serif; color: #333 }
</style></head><body><div id="fragment">${inPoints(html, windowHeight)}</div>
<script nonce="${nonce}">
  var fragment = document.getElementById('fragment');
  var last;
  function report() {
    var box = fragment.getBoundingClientRect();
    var height = String(Math.ceil(box.height));
    // No height means an empty text, unless it is still loading or not laid out yet.
    var isEarly = height === '0' && (!box.width || document.readyState !== 'complete');
    if (height === last || isEarly || !window.ReactNativeWebView) return;
    last = height;
    window.ReactNativeWebView.postMessage(height);
  }
  var timer = setInterval(report, 200);
  addEventListener('load', function () {
    report();
    if (!window.ResizeObserver) return;
    clearInterval(timer);
    new ResizeObserver(report).observe(fragment);
  });
</script></body></html>`;

/**
 * Turns the text's "vh" lengths into points: as the view follows the reported height, they would grow
 * with each report.
 */
const inPoints = (html: string, windowHeight: number) =>
  html.replace(
    // Matches a number only from its beginning: texts may hold very long ones.
    /(?<![\d.])(\d+(?:\.\d+)?|\.\d+)[sld]?vh\b/gi,
    (_, part: string) => `${(Number(part) * windowHeight) / 100}px`,
  );
