import { settings } from '@/kernel/settings';
import type { OperatorRelation } from './userApi';

/** The platform's own operator serves a user until a regional one does. */
const FALLBACK_OPERATOR = 1;

/**
 * The relations that a login lets the user choose from. With several, the first one to the
 * fallback operator is passed over; with a single one there is nothing to choose.
 */
export function selectableRelations(relations: readonly OperatorRelation[]): OperatorRelation[] {
  if (relations.length < 2) return [];
  const fallback = relations.findIndex(({ sellerId }) => sellerId === FALLBACK_OPERATOR);
  return relations.filter(
    ({ appId }, index) => index !== fallback && appId === settings.bodyAppkey,
  );
}
