type Paths = { [id: number]: string } | null;
type Bundle = { importAll: (id: number) => unknown };
type Host = { __loadBundleAsync: (path: string) => Promise<void> };

const load = require('expo/internal/async-require-module');

const wanted = new Set<string>();
/** Preloads a script: browsers would else fetch it after all pictures of the page. */
function hurry(href: string | undefined) {
  if (!href || !globalThis.document || wanted.has(href)) return;
  wanted.add(href);
  const link = document.createElement('link');
  document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href }));
}

/**
 * Every `import()` calls this. In a production build the code that later screens share does not run at
 * the start: the page only names its file in a link, and it is loaded beside the first of these screens.
 */
function asyncRequire(id: number, paths: Paths, ...rest: unknown[]): Promise<unknown> {
  hurry(paths?.[id]);
  const shared = globalThis.document?.querySelector<HTMLLinkElement>('#shared-code');
  if (!shared) return load(id, paths, ...rest);
  if (!paths?.[id]) {
    // The module is in the first script, or in the shared one.
    try {
      return Promise.resolve((require as unknown as Bundle).importAll(id));
    } catch {}
  }
  hurry(shared.href);
  load.prefetch(id, paths);
  const host = globalThis as unknown as Host;
  // A module that runs before what it needs is there stays broken.
  return host.__loadBundleAsync(shared.href).then(() => load(id, paths, ...rest));
}

module.exports = Object.assign(asyncRequire, load);
