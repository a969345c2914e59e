/*
 * Checks that the readers of a route keep each top-level key of its sample and then count the
 * result as complete.
 */
import { params } from '@/app/params';
import { isComplete, readParams } from '@/kernel/param';
import { samples } from './samples';

test.each(Object.entries(samples))('%s takes its sample', (name, sample) => {
  const readers = params[name];
  // A sample whose route has no readers passes unchecked.
  if (!readers) return;
  const found = readParams(readers, sample);
  expect(Object.keys(found).sort()).toEqual(Object.keys(sample).sort());
  expect(isComplete(readers, found)).toBe(true);
});
