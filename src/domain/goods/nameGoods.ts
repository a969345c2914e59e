type Named = { id?: number; itemId?: number; name?: string; itemName?: string };
type NamedTwice<Record> = Record & { id: number; itemId: number; name: string; itemName: string };

/**
 * Some calls name goods by `itemId` and `itemName`, others by `id` and `name`: as they arrive each
 * gets both. Where both are there, `id` is that of the record and `itemId` that of the goods.
 */
export function nameGoods<Record extends Named>(record: Record): NamedTwice<Record> {
  const id = record.itemId ?? record.id;
  const name = record.itemName ?? record.name;
  return { ...record, id, itemId: id, name, itemName: name } as NamedTwice<Record>;
}
