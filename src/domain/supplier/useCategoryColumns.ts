import { useState } from 'react';
import { type Loaded, useRecord } from '@/kernel/useRecord';
import { type BackCategory, getCategory } from './goodsApi';

/**
 * Three columns of categories; each lists those below the choice in the column before it. A choice empties
 * the deeper columns at once, and late answers to earlier choices are dropped.
 */
export function useCategoryColumns() {
  /** The chosen ones, the first level first. */
  const [path, setPath] = useState<readonly BackCategory[]>([]);
  const [one, two] = path;
  const columns: Loaded<BackCategory[]>[] = [
    useRecord(() => getCategory(0), []),
    useRecord(() => one && getCategory(one.id), [one?.id]),
    useRecord(() => two && getCategory(two.id), [two?.id]),
  ];
  return {
    columns,
    path,
    /** Chooses a category in the column at `place`; without a category, all of that column. */
    choose(place: number, category?: BackCategory) {
      setPath([...path.slice(0, place), ...(category ? [category] : [])]);
    },
  };
}
