import type { OperatorRelation } from '@/domain/session/api';

/** A shop with all operators that serve it. Its own fields are those of the first one. */
export type ShopEntry = OperatorRelation & { list: OperatorRelation[] };

/** The id of the platform's own operator. */
const PLATFORM = 1;

const isOfPlatform = ({ source, sourceType, sellerId }: OperatorRelation) =>
  source === 'BUYER' && sourceType === 'BUYER' && sellerId === PLATFORM;

/**
 * The server lists the relations of a shop one after the other. The first one to the platform
 * itself is left out: every user has it.
 */
export function groupRelationsByShop(relations: readonly OperatorRelation[]): ShopEntry[] {
  const dropped = relations.findIndex(isOfPlatform);
  const shops: ShopEntry[] = [];
  for (const relation of relations.filter((_, at) => at !== dropped)) {
    const last = shops.at(-1);
    // A relation without a certification is a shop of its own.
    if (last?.authId !== undefined && last.authId === relation.authId) last.list.push(relation);
    else shops.push({ ...relation, list: [relation] });
  }
  return shops;
}
