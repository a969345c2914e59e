import { useSyncExternalStore } from 'react';
import type { IconDrawing } from './draw';
import { firstDocuments } from './firstDocuments';
import { firstGlyphs } from './firstGlyphs';
import { firstIcons } from './firstIcons';
import { loadMore } from './loadMore';

type Table<T> = Record<string, T>;
type More = typeof import('./more');

/**
 * A new icon is a line in `moreIcons.ts`, drawn by `<Icon type="its name" />`: the name, and an icon of
 * the package or a drawing of our own from `drawn.ts`. Only what the first screens show stands in
 * `firstIcons.ts`, which comes with the web's first script. `/developer/kit?section=icons` shows all.
 */

/** The drawings of `Icon`. */
export const iconPathTable: Table<IconDrawing> = { ...firstIcons };

/** The kit's own glyphs, drawn by `KitIcon`. */
export const kitGlyphMap: Table<IconDrawing> = { ...firstGlyphs };

/** Complete SVG documents, drawn by `SvgIcon`. */
export const svgIconTable: Table<string> = { ...firstDocuments };

/** The canvas of the drawings that don't lie on "0 0 1024 1024". */
export const iconViewBoxes: Table<string> = {
  'ic-zorva-shoucang1': '0 0 1085 1024',
  'ic-zorva-rightx': '0 0 1035 1024',
  'ic-zorva-zhuxiaojinggao': '0 0 1092 1024',
};

const watchers = new Set<() => void>();
const watch = (watcher: () => void) => {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
};

/** Lays further drawings over a table; one of the same name is replaced. */
export function addDrawings<T>(table: Table<T>, drawings: Table<T>) {
  Object.assign(table, drawings);
  for (const watcher of watchers) watcher();
}

let rest: 'missing' | 'coming' | 'here' = 'missing';

/** False while a name without a drawing may still get one. */
export const hasAllDrawings = () => rest === 'here';

function receive({ moreIcons, moreGlyphs, documents }: More) {
  rest = 'here';
  Object.assign(iconPathTable, { ...moreIcons, ...iconPathTable });
  Object.assign(kitGlyphMap, { ...moreGlyphs, ...kitGlyphMap });
  Object.assign(svgIconTable, { ...documents, ...svgIconTable });
}

function fetchRest() {
  const more: More | Promise<More> = loadMore();
  if (!(more instanceof Promise)) {
    receive(more);
    return;
  }
  rest = 'coming';
  more.then(
    (drawings) => {
      receive(drawings);
      for (const watcher of watchers) watcher();
    },
    () => {
      rest = 'missing';
    },
  );
}

/** A name that is not among the drawings of first screens fetches the others. */
export function findDrawing<T>(table: Table<T>, name: string): T | undefined {
  if (name && !Object.hasOwn(table, name) && rest === 'missing') fetchRest();
  return Object.hasOwn(table, name) ? table[name] : undefined;
}

export function useDrawing<T>(table: Table<T>, name: string): T | undefined {
  const find = () => findDrawing(table, name);
  return useSyncExternalStore(watch, find, find);
}
