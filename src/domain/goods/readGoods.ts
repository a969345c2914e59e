import type { Page } from '@/components/list/requestPage';
import type { MallGoodsItem } from './types';

type Names = {
  id?: number;
  itemId?: number;
  name?: string;
  itemName?: string;
  price?: number | null;
  originalPrice?: number | null;
  beginDate?: string | null;
};

/** Goods as a list of the platform sends them. */
export type SentGoods<Goods extends Names = MallGoodsItem> = Omit<Goods, keyof Names> & Names;
type ReadGoods<Goods> = Goods & { id: number; itemId: number; name: string; itemName: string };

/**
 * Some calls name goods by `itemId` and `itemName`, others by `id` and `name`: this fills in both. Where
 * both are there, `id` is that of the record and `itemId` that of the goods. The former price has two
 * names, too, and `note`, the line under the name, is called `beginDate`.
 */
export function readGoods<Goods extends Names>(record: Goods): ReadGoods<Goods> {
  const id = record.itemId ?? record.id;
  const name = record.itemName ?? record.name;
  const price = record.price ?? record.originalPrice;
  return {
    ...record,
    id,
    itemId: id,
    name,
    itemName: name,
    price,
    note: record.beginDate,
  } as ReadGoods<Goods>;
}

/** The answer to a search: any part may be missing, and `total` may stand in two places. */
export type SentFound<Result extends { entities: Page<Names> }> = Omit<Result, 'entities'> & {
  entities?: (Omit<Result['entities'], 'data'> & { data?: SentOf<Result>[] | null }) | null;
  total?: number;
};
type SentOf<Result extends { entities: Page<Names> }> = SentGoods<
  Result['entities']['data'][number]
>;

export function readFound<Result extends { entities: Page<Names> }>(
  result: SentFound<Result> | null | undefined,
): Result {
  const { entities } = result ?? {};
  const data = (entities?.data ?? []).map(readGoods);
  const total = entities?.total ?? result?.total ?? 0;
  return { ...result, entities: { ...entities, data, total } } as unknown as Result;
}
