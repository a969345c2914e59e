/**
 * Outside web pages that the app shows. Their addresses must not stand in the app's own, or a link could
 * show any page as ours. There they have a short name instead, which only this tab of the browser knows.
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

/** For a logout: the addresses may contain what logs in the former user on those pages. */
export function forgetOutsidePages() {
  try {
    sessionStorage.removeItem(STORED);
  } catch {
    // Nothing was kept.
  }
}
