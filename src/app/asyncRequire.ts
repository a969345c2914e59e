type Paths = { [id: number]: string } | null;
type Bundle = { importAll: (id: number) => unknown };
type Host = { __loadBundleAsync: (path: string) => Promise<void> };

const load = require('expo/internal/async-require-module');

const wanted = new Set<string>();
/** Browsers fetch code that is asked for later after all pictures of the page, unless they are told. */
function hurry(href: string | undefined) {
  if (!href || !globalThis.document || wanted.has(href)) return;
  wanted.add(href);
  const link = document.createElement('link');
  document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href }));
}

/**
 * What each `import()` comes to. A production build's page does not run the code that later
 * screens share, it names it in a link: that code comes beside the file of the first of them.
 */
function asyncRequire(id: number, paths: Paths, ...rest: unknown[]): Promise<unknown> {
  hurry(paths?.[id]);
  const shared = globalThis.document?.querySelector<HTMLLinkElement>('#shared-code');
  if (!shared) return load(id, paths, ...rest);
  if (!paths?.[id]) {
    // It is in the first script, or in the shared one.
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
