import { settings } from '@/kernel/settings';
import type { OperatorInfo, OperatorRelation } from './api';

/** The platform's own operator serves a user until a regional one does. */
export const FALLBACK_OPERATOR = 1;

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

/** The record that the phone stores for the relation in which the user works. */
export const operatorInfoOf = (userId: number, relation: OperatorRelation): OperatorInfo => ({
  sellerId: relation.sellerId,
  userRegionRelationId: relation.id,
  appId: relation.appId,
  userId,
  customerChannel: relation.customerChannel,
  authenticationStatus: relation.authenticationStatus,
  authenticationDesc: relation.authenticationDesc,
  authId: relation.authId,
  salesmanTel: relation.salesmanTel,
});
