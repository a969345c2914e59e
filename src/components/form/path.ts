type Key = string | number;
type Tree = Record<Key, unknown>;

export function readPath(tree: Tree, path: Key[]) {
  return path.reduce<unknown>((node, key) => (node as Tree | undefined)?.[key], tree);
}

/** A copy of the tree with the value at that place; the branches beside it stay the same objects. */
export function writePath(tree: Tree, [key, ...rest]: Key[], value: unknown): Tree {
  if (key === undefined) return tree;
  const copy = (Array.isArray(tree) ? [...tree] : { ...tree }) as Tree;
  if (rest.length === 0) copy[key] = value;
  else {
    const branch = copy[key] ?? (typeof rest[0] === 'number' ? [] : {});
    copy[key] = writePath(branch as Tree, rest, value);
  }
  return copy;
}

const isRecord = (value: unknown): value is Tree =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** A copy of the tree with the changes laid over it, record by record. */
export function mergeTree(tree: Tree, changes: Tree): Tree {
  const copy = { ...tree };
  for (const [key, value] of Object.entries(changes)) {
    const held = copy[key];
    copy[key] = isRecord(held) && isRecord(value) ? mergeTree(held, value) : value;
  }
  return copy;
}

/** Nothing, an empty text and an empty list are the same to a person who fills in a form. */
export const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (Array.isArray(value) && value.length === 0);

export function sameContent(a: unknown, b: unknown): boolean {
  if (a === b || (isEmpty(a) && isEmpty(b))) return true;
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((entry, index) => sameContent(entry, b[index]));
  if (![a, b].every((side) => isRecord(side) || isEmpty(side))) return false;
  const [left, right] = [a || {}, b || {}] as [Tree, Tree];
  return Object.keys({ ...left, ...right }).every((key) => sameContent(left[key], right[key]));
}
