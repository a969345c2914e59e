/*
 * Checks `merge` and `finder` on small route tables whose handlers only return a text, so the text
 * shows which route was hit.
 */
import type { Routes } from './call';
import { finder, merge } from './routing';

const answer = (text: string) => () => text;

test('two answers for one path fail at the start', () => {
  // Parameter names don't count: both GET patterns shrink to "GET /orders/{}" and clash, while
  // POST makes a different shape.
  const one: Routes = { 'GET /orders/{id}': answer('one') };
  expect(() => merge(one, { 'GET /orders/{orderId}': answer('two') })).toThrow('Two answers');
  expect(() => merge(one, { 'POST /orders/{id}': answer('two') })).not.toThrow();
});

test('a path that is named whole goes before a pattern', () => {
  const find = finder({
    'GET /orders/{id}': answer('one'),
    'GET /orders/list': answer('list'),
    'GET /files/{path*}': answer('file'),
  });
  const found = (path: string) => {
    const { handler, params } = find('GET', path);
    return [handler({} as never), params];
  };
  expect(found('/orders/list')).toEqual(['list', {}]);
  // Matching comes before decoding, so "a%2Fb" is still one segment.
  expect(found('/orders/a%2Fb')).toEqual(['one', { id: 'a/b' }]);
  expect(found('/files/a/b.png')).toEqual(['file', { path: 'a/b.png' }]);
  expect(() => found('/orders')).toThrow('没有这个接口');
});
