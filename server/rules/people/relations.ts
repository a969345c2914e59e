import { type Call, visitorOf } from '../../call';
import { PLATFORM_OPERATOR } from '../../data/operators';
import type { Relation } from '../../state/people';

export const relationsOf = ({ state }: Call, userId: number) =>
  state.relations.filter((relation) => relation.userId === userId);

/** The visitor's relation to the operator that he chose last; by default to a regional one. */
export function currentRelation(call: Call): Relation | undefined {
  const user = visitorOf(call);
  if (!user) return undefined;
  const relations = relationsOf(call, user.id);
  return (
    relations.find(({ id }) => id === user.relationId) ??
    relations.find(({ sellerId }) => sellerId !== PLATFORM_OPERATOR) ??
    relations[0]
  );
}
