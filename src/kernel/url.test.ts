/*
 * Checks that escaping and query parsing undo each other.
 */
import { escapeInLink, parseUrl, searchToParams } from './url';

test('a name stays readable in a link, and is read as it was', () => {
  expect(escapeInLink('绿源 食品')).toBe('绿源 食品');
  expect(escapeInLink(undefined)).toBe('');
  // Unescaped, "&" would end the value, "+" would read as a blank and "#" would start the hash.
  const name = '兄弟&朋友=1+1？100% #2?';
  const link = `https://m.xiaohe.example/auth/InviteShopVerify?sellerName=${escapeInLink(name)}&from=qr#top`;
  expect(searchToParams(parseUrl(link).search)).toEqual({ sellerName: name, from: 'qr' });
});
