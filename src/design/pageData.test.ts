/*
 * Checks how paths find pages, how cached data is looked up and dropped, and how the answer and
 * the styles of a page become what views use. Both lists made at the top answer "/topic/8", which
 * lets the tests show which one wins.
 */
import { readSize, toViewStyle } from './nodeStyle';
import {
  findPageData,
  formatDesignData,
  formatDesignPages,
  formatDesignShopPages,
  matchDesignPage,
  omitPageData,
} from './pageData';

/**
 * The "(" would break a pattern built as a regular expression; here it has to match as plain text.
 */
const pages = formatDesignPages([
  { path: '/site' },
  { path: '/topic/:id' },
  { path: '/odd/(', layout: 'x' },
]);
const shopPages = formatDesignPages(
  formatDesignShopPages([{ path: '/home-7', isIndex: true }, { path: '/topic/:name' }], 7),
);

test.each([
  ['/topic/8', shopPages[1]],
  ['/topic/%E8%8A%82', shopPages[1]],
  ['/', shopPages[0]],
  ['/home-7', shopPages[0]],
  ['/site', pages[0]],
  ['/odd/(', pages[2]],
  ['/topic', undefined],
  ['/topic/8/more', undefined],
])('the path %s finds its page, the shop first', (path, page) => {
  expect(matchDesignPage(path, { pages, shopPages })).toBe(page);
});

test('the home is known under "/" and under its own path', () => {
  const data = { designData: [], serviceData: {}, page: {} };
  const lists = { pages, shopPages };
  expect(findPageData({ '/home-7@': data }, lists, '/', '')).toBe(data);
  expect(findPageData({ '/@': data }, lists, '/', '')).toBe(data);
  // The search is part of the key, so data for "?a=1" does not answer a request without it.
  expect(findPageData({ '/@?a=1': data }, lists, '/', '')).toBeUndefined();
});

test('another shop leaves nothing of the former one, also of pages that were found by a pattern', () => {
  const cache = { '/@': null, '/topic/8@?a=1': null, '/home-7@': null, '/site@': null };
  expect(Object.keys(omitPageData(cache, { pages: [], shopPages }))).toEqual(['/site@']);
});

test('the top of a page is the node in no other one, wherever it stands', () => {
  const nodes = [
    { id: 'a', type: 'component' },
    { id: 'top', type: 'container', childIds: ['a'] },
  ];
  const page = formatDesignData({ designData: { body: JSON.stringify(nodes) } });
  // "a" comes first in the list but is a child of "top", so position can't decide.
  expect(page.designData[0]?.root?.id).toBe('top');
  expect(() => formatDesignData({ designData: { body: '[{"id":' } })).toThrow();
});

test.each([
  ['12px', 12],
  ['12.5px', 12.5],
  ['0.5px', 0.5],
  ['-4px', -4],
  [' 8px', 8],
  ['50%', 50],
  ['auto', 0],
  [12, 12],
])('the size %j is %j', (text, size) => {
  expect(readSize(text)).toBe(size);
});

test('only sizes are read as numbers', () => {
  const styles = { borderTopLeftRadius: '8px', opacity: '0.5', color: '#333' };
  // `opacity` holds a number but no size, so it stays the text "0.5".
  expect(toViewStyle(styles)).toEqual({ ...styles, borderTopLeftRadius: 8 });
});
