import { requestList } from '@/components/list/requestPage';
import { ADDRESS_PARAM_PREFIX, ADDRESS_PROVINCE_PARENT_ID } from '@/kernel/constants';

export interface Region {
  id: number;
  /** The id of the region above it. */
  pid: number;
  name: string;
}

type LevelName = (typeof ADDRESS_PARAM_PREFIX)[number];
/** Name and id of each chosen level, as far as levels were chosen. */
export type AddressRecord = { [Level in LevelName]?: string } & {
  [Level in LevelName as `${Level}Id`]?: number;
};

export const getAddressList = (parentId: number) =>
  requestList<Region>(`/api/user/web/address/${parentId}/children`);

export type ChildrenOf = (parentId: number) => Promise<Region[]>;

/** Asks for each region's children once; those that had none or failed are asked again. */
export function rememberChildren(load: ChildrenOf): ChildrenOf {
  const known = new Map<number, Promise<Region[]>>();
  return (parentId) => {
    const held = known.get(parentId);
    if (held) return held;
    const asked = load(parentId);
    known.set(parentId, asked);
    const forget = () => known.delete(parentId);
    asked.then((children) => children.length || forget(), forget);
    return asked;
  };
}

export interface Selection {
  /** The chosen region of each level, province first. */
  ids: number[];
  /** What each wheel lists. */
  columns: Region[][];
}

/**
 * Selects the `wanted` regions, province first. From the first one that doesn't exist, it selects the
 * first region of each level instead.
 */
export async function selectRegions(
  wanted: number[],
  level: number,
  childrenOf: ChildrenOf,
): Promise<Selection> {
  // All levels of a known selection are asked for at once.
  const parents = [ADDRESS_PROVINCE_PARENT_ID, ...wanted.slice(0, level - 1)];
  const ahead = new Map(parents.map((id) => [id, childrenOf(id)]));
  for (const answer of ahead.values()) answer.catch(() => {});

  const selection: Selection = { ids: [], columns: [] };
  let parent: number = ADDRESS_PROVINCE_PARENT_ID;
  let isKept = true;
  for (let place = 0; place < level; place++) {
    const children = await (ahead.get(parent) ?? childrenOf(parent));
    selection.columns.push(children);
    const [first] = children;
    if (!first) return selection;
    isKept &&= children.some(({ id }) => id === wanted[place]);
    parent = isKept ? (wanted[place] as number) : first.id;
    selection.ids.push(parent);
  }
  // Levels below the wheels belong to the address as long as nothing above them has changed.
  if (isKept) selection.ids.push(...wanted.slice(level));
  return selection;
}

export function toAddressRecord({ ids, columns }: Selection): AddressRecord {
  const record: AddressRecord = {};
  ids.forEach((id, place) => {
    const level = ADDRESS_PARAM_PREFIX[place];
    if (!level) return;
    record[`${level}Id`] = id;
    const name = columns[place]?.find((region) => region.id === id)?.name;
    if (name !== undefined) record[level] = name;
  });
  return record;
}

/** An area whose ids may still be the texts that a server or the storage gave. */
export type AddressIds = { readonly [Level in LevelName as `${Level}Id`]?: number | string | null };

/** The ids of an address record, up to the first level that is missing. */
export function idsOfAddress(address: AddressIds | null | undefined): number[] {
  const ids = ADDRESS_PARAM_PREFIX.map((level) => Number(address?.[`${level}Id`]));
  const end = ids.findIndex((id) => !id);
  return ids.slice(0, end < 0 ? undefined : end);
}
