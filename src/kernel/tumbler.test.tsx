/*
 * Draws real trees from Tumbler and checks nesting, failing plugins, triggers and the wrapper.
 * `frame` makes plugins whose label can be found as text and as test ID, `later` delays a value to
 * fix which of two finishes first, and `draw` resolves the plugins before it puts the app element
 * inside.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { type Plugin, Tumbler } from './tumbler';

function Frame({ label, children }: { label?: string; children?: ReactNode }) {
  return (
    <View testID={label}>
      <Text>{label}</Text>
      {children}
    </View>
  );
}
const frame = (label: string, subscribes?: Plugin['subscribes']): Plugin => ({
  component: Frame,
  props: { label },
  subscribes,
});
const later = <T,>(wait: number, value: T) =>
  new Promise<T>((done) => setTimeout(() => done(value), wait));

async function draw(host: Tumbler) {
  await host.render();
  const root = host.reRender(<Text>app</Text>);
  if (root) render(root);
  return root;
}

test('plugins nest in the order they are registered, whichever is there first', async () => {
  // The outer plugin arrives 10 ms after the others, so nesting by arrival would put it inside.
  await draw(
    new Tumbler()
      .plugin(later(10, frame('outer')))
      .plugin(() => frame('middle'))
      .plugin({ component: Frame }),
  );
  expect(screen.getByTestId('outer')).toContainElement(screen.getByTestId('middle'));
  expect(screen.getByTestId('middle')).toContainElement(screen.getByText('app'));
});

test('nothing is drawn when a plugin fails', async () => {
  // `render` logs the failure and returns null; the spy keeps the expected error out of the test
  // output.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const host = new Tumbler().plugin(frame('outer')).plugin(async () => Promise.reject(new Error()));
  expect(await draw(host)).toBeNull();
  log.mockRestore();
});

test('a trigger changes the subscribed plugins; a failing one leaves the others', async () => {
  const host = new Tumbler()
    .plugin(frame('a', { rename: (label, props) => ({ label: `${props.label}-${label}` }) }))
    .plugin(frame('b', { rename: () => Promise.reject(new Error('no')) }))
    .plugin(frame('c'));
  // Before the first render there is no root, so this does nothing; otherwise the label would end
  // as "a-too early-x".
  await host.trigger('rename', () => 'too early');
  await draw(host);
  await act(() => host.trigger('unknown', () => 'x'));
  // The rejection comes only once all handlers have settled, so "a" has its new label by then.
  await act(() => expect(host.trigger('rename', async () => 'x')).rejects.toThrow('no'));
  for (const label of ['a-x', 'b', 'c']) expect(screen.getByText(label)).toBeTruthy();
});

test('of two overlapping triggers the newer wins, unless it fails', async () => {
  const host = new Tumbler().plugin(
    frame('start', { show: ([wait, label]) => later(wait, { label }) }),
  );
  await draw(host);
  const show = (wait: number, label: string) => host.trigger('show', () => [wait, label]);
  // "newer" is applied as turn 2 after 5 ms; "older" ends at 30 ms as turn 1, which is below 2,
  // and is dropped.
  await act(() => Promise.all([show(30, 'older'), show(5, 'newer')]));
  expect(screen.getByText('newer')).toBeTruthy();
  // The failed turn 4 is never applied: turn 3 still exceeds the last applied turn, 2, and "good"
  // shows.
  await act(() =>
    Promise.allSettled([
      show(30, 'good'),
      host.trigger('show', () => Promise.reject(new Error('no'))),
    ]),
  );
  expect(screen.getByText('good')).toBeTruthy();
});

test('the wrapper draws its children once the host is ready', async () => {
  const Wrapper = new Tumbler().plugin(later(5, frame('outer'))).getWrapper();
  render(
    <Wrapper>
      <Text>screen</Text>
    </Wrapper>,
  );
  expect(screen.queryByText('screen')).toBeNull();
  expect(await screen.findByText('screen')).toBeTruthy();
});
