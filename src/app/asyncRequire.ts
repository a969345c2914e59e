type Paths = { [id: number]: string } | null;
type Bundle = { importAll: (id: number) => unknown };
type Host = { __loadBundleAsync: (path: string) => Promise<void> };

const load = require('expo/internal/async-require-module');

/**
 * What each `import()` comes to. A production build's page does not run the code that later
 * screens share, it names it in a link: that code comes beside the file of the first of them.
 */
function asyncRequire(id: number, paths: Paths, ...rest: unknown[]): Promise<unknown> {
  const shared = globalThis.document?.querySelector<HTMLLinkElement>('#shared-code');
  if (!shared) return load(id, paths, ...rest);
  if (!paths?.[id]) {
    // It is in the first script, or in the shared one.
    try {
      return Promise.resolve((require as unknown as Bundle).importAll(id));
    } catch {}
  }
  load.prefetch(id, paths);
  const host = globalThis as unknown as Host;
  // A module that runs before what it needs is there stays broken.
  return host.__loadBundleAsync(shared.href).then(() => load(id, paths, ...rest));
}

module.exports = Object.assign(asyncRequire, load);
