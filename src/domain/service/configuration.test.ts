/*
 * Checks how settings are read from a mocked `request`: first one value of each kind against its
 * default, then the service phone. What `answer` sets stays in force until it is set again, so
 * each case sets its own reply before reading.
 */
import * as client from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { readConfiguration } from './configuration';
import { getServicePhone } from './customerService';

const request = jest.spyOn(client, 'request');
/**
 * Puts each value in the shape that `readConfiguration` unpacks: `count: '3'` becomes `count: {
 * key: 'count', value: '3' }`.
 */
const answer = (values: object) =>
  request.mockResolvedValue(
    Object.fromEntries(Object.entries(values).map(([key, value]) => [key, { key, value }])),
  );

test('each value is read by itself, and a broken one gives way to its stand-in', async () => {
  answer({
    sound: '[1,1001]',
    cut: '[1,10',
    list: '{"0":1}',
    address: 'https://img.example/a.png',
    quoted: '"text"',
    empty: '',
    count: '3',
    code: '"4"',
    missing: null,
  });
  const read = await readConfiguration({
    sound: [] as number[],
    cut: [7],
    list: [8],
    address: '',
    quoted: '',
    empty: {},
    count: 0,
    code: 1,
    missing: { a: 1 },
    unknown: false,
  });
  // `list` parses to an object while its default is an array, so [8] stays. `code` parses to the
  // text "4" and becomes 4, because its default is a number.
  expect(read).toEqual({
    sound: [1, 1001],
    cut: [7],
    list: [8],
    address: 'https://img.example/a.png',
    quoted: 'text',
    empty: {},
    count: 3,
    code: 4,
    missing: { a: 1 },
    unknown: false,
  });
});

test('the service phone is known in any case', async () => {
  answer({ kefuNumber: '{"kefuNumber":"4001234567"}' });
  expect(await getServicePhone()).toBe('4001234567');
  for (const broken of ['null', '{"kefuNumber"', '[]', null]) {
    answer({ kefuNumber: broken });
    expect(await getServicePhone()).toBe(settings.servicePhone);
  }
  request.mockRejectedValue(new Error('refused'));
  expect(await getServicePhone()).toBe(settings.servicePhone);
});
