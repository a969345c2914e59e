/**
 * Pages of others that the app shows have no place in its address: a link could then show any of
 * them as ours. The address holds a name for them, which only this tab of the browser knows.
 */
const STORED = 'outsidePages';
const NAME = /^~(\d+)$/;

const read = (): string[] => {
  try {
    return JSON.parse(sessionStorage.getItem(STORED) ?? '[]');
  } catch {
    return [];
  }
};

export function nameOutsidePage(address: string): string | undefined {
  const pages = read();
  const at = pages.indexOf(address);
  if (at >= 0) return `~${at}`;
  try {
    sessionStorage.setItem(STORED, JSON.stringify([...pages, address]));
  } catch {
    return undefined;
  }
  return `~${pages.length}`;
}

export const outsidePageOf = (name: string): string | undefined =>
  read()[Number(NAME.exec(name)?.[1] ?? -1)];

/** They may hold what lets somebody in there as the user who is gone. */
export function forgetOutsidePages() {
  try {
    sessionStorage.removeItem(STORED);
  } catch {
    // Nothing was kept.
  }
}
