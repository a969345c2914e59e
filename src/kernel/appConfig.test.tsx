import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startPlatform } from '../../tests/support/platform';
import { appConfigPlugin, useAppConfig } from './appConfig';

const Reader = () => <Text>{JSON.stringify(useAppConfig())}</Text>;

test.each([
  ['an answer', undefined, /"pointRuleArticleId":\d+/],
  ['a failure', 500, /^\{\}$/],
  ['no answer in time', 'hang', /^\{\}$/],
] as const)('the start goes on after %s', async (_name, failing, text) => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const platform = await startPlatform();
  if (failing) platform.switches.failing['/api/herd/app/config'] = failing;
  const beside = jest.fn(() => new Promise(() => {}));
  const { component: Config, props } = await appConfigPlugin(beside);
  expect(beside).toHaveBeenCalledTimes(1);
  render(
    <Config {...props}>
      <Reader />
    </Config>,
  );
  expect(screen.getByText(text)).toBeTruthy();
});
