/*
 * Turns positions in the bundle, as found in error stacks, into short lists of source lines by
 * means of the source map beside the bundle.
 */
import { readFileSync } from 'node:fs';
import { SourceMap, type SourceMapping } from 'node:module';

/**
 * Parsed at the first call and kept, so later calls use the same map.
 */
let map: SourceMap | undefined;

/** Translates a stack of the bundle into lines of the sources, the nearest first. */
export function inSources(stack: string, bundle: string): string {
  map ??= new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  // Stacks count from 1 and `findEntry` from 0: `bundle:12:5` is looked up as 11, 4, and the line
  // found gets its 1 back. A position without a source becomes an empty string, dropped below.
  const lines = [...stack.matchAll(/bundle:(\d+):(\d+)/g)].map(([, line, column]) => {
    const found = map?.findEntry(Number(line) - 1, Number(column) - 1) as Partial<SourceMapping>;
    return found.originalSource ? `${found.originalSource}:${(found.originalLine ?? 0) + 1}` : '';
  });
  // Leaves out the bundler's own frames and a line equal to the one just before it. The limit
  // applies afterwards, so dropped frames take no room.
  const seen = lines.filter((line, at) => line && line !== lines[at - 1] && !BUNDLER.test(line));
  return seen
    .slice(0, NEAREST)
    .map((line) => `    ${line}`)
    .join('\n');
}
const BUNDLER = /metro-require|metro-runtime/;
const NEAREST = 8;
