type Bundle = { importAll: (id: number) => unknown };
type Host = { __loadBundleAsync: (path: string) => Promise<void> };

const load = require('expo/internal/async-require-module');

/**
 * What each `import()` comes to. A production build's page does not run the code that later
 * screens share, it names it in a link: that code comes with the first of them.
 */
function asyncRequire(id: number, ...rest: unknown[]): Promise<unknown> {
  const shared = globalThis.document?.querySelector<HTMLLinkElement>('#shared-code');
  if (!shared) return load(id, ...rest);
  try {
    return Promise.resolve((require as unknown as Bundle).importAll(id));
  } catch {
    const host = globalThis as unknown as Host;
    // Both files come side by side.
    load.prefetch(id, ...rest);
    return host.__loadBundleAsync(shared.href).then(() => load(id, ...rest));
  }
}

module.exports = Object.assign(asyncRequire, load);
