import type { OperatorRelation } from '@/domain/session/api';

/** A shop and all operators that serve it; the first one stands for it. */
export type ShopEntry = OperatorRelation & { list: OperatorRelation[] };

/** The platform's own operator. */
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
    // Without a certification it can belong to no other.
    if (last?.authId !== undefined && last.authId === relation.authId) last.list.push(relation);
    else shops.push({ ...relation, list: [relation] });
  }
  return shops;
}
