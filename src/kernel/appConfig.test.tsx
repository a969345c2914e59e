/*
 * Checks that the app starts with or without its remote settings. `Reader` prints them as JSON, so
 * `{}` stands for none.
 */
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInApp, startPlatform } from '../../tests/support/platform';
import { useAppConfig } from './appConfig';

const Reader = () => <Text>{JSON.stringify(useAppConfig())}</Text>;
const told = /"pointRuleArticleId":\d+/;

test.each([
  ['an answer', undefined, told],
  ['a failure', 500, /^\{\}$/],
  ['no answer in time', 'hang', /^\{\}$/],
] as const)('the start goes on after %s', async (_name, failing, text) => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const platform = await startPlatform();
  // Set before rendering, as the settings are read during the start.
  if (failing) platform.switches.failing['/api/herd/app/config'] = failing;
  await renderInApp(<Reader />);
  expect(screen.getByText(text)).toBeTruthy();

  // The failed call is repeated as soon as the platform answers again.
  platform.switches.failing = {};
  // Only the refused call is followed further; the hanging one is checked just for the start.
  if (failing === 500) expect(await screen.findByText(told)).toBeTruthy();
});
