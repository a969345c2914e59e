import { readFileSync } from 'node:fs';
import path from 'node:path';

type Region = { id: number; pid: number; name: string };
const ROOT = 1;

let children: Map<number, Region[]> | undefined;

/** The regions directly below one. Provinces are below region 1. */
export function childrenOf(id: number): Region[] {
  children ??= read();
  return children.get(id) ?? [];
}

/** A region with all regions above it, starting with the province. */
export function regionPath(id: number): Region[] {
  const code = String(id);
  if (code.length !== 6) return [];
  const pid = parentOf(code);
  const region = childrenOf(pid).find((each) => each.id === id);
  if (!region) return [];
  return pid === ROOT ? [region] : [...regionPath(pid), region];
}

/**
 * Each line is a province, a city or a district with its code and name. The streets follow, each with the end
 * of its code and its name. Not all provinces have streets.
 */
function read() {
  const found = new Map<number, Region[]>();
  const add = (id: number, pid: number, name: string) => {
    const siblings = found.get(pid);
    if (siblings) siblings.push({ id, pid, name });
    else found.set(pid, [{ id, pid, name }]);
  };
  const text = readFileSync(path.join(__dirname, 'regions.txt'), 'utf8');
  for (const line of text.trim().split('\n')) {
    const [code = '', name = '', ...streets] = line.split(' ');
    add(Number(code), parentOf(code), name);
    for (const street of streets)
      add(Number(code + street.slice(0, 3)), Number(code), street.slice(3));
  }
  return found;
}

function parentOf(code: string) {
  if (code.endsWith('0000')) return ROOT;
  return Number(code.endsWith('00') ? `${code.slice(0, 2)}0000` : `${code.slice(0, 4)}00`);
}
