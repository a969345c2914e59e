/*
 * Opens the Article screen with a good and a garbled articleId; the garbled one must show the
 * not-found page without calling for an article.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../tests/support/platform';

test.each([
  ['28', '小禾集用户注册协议', 1],
  ['<b>', '页面不存在', 0],
])('a link to the article %s shows: %s', async (articleId, text, calls) => {
  const { log } = await startPlatform();
  await openScreen('Article', { articleId });
  expect(await screen.findByText(text)).toBeTruthy();
  expect(log.filter(({ path }) => path.includes('article'))).toHaveLength(calls);
});
