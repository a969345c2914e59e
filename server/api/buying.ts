import { type Call, visitorOf } from '../call';
import { PLATFORM_OPERATOR } from '../data/operators';
import type { Buying } from '../rules/lines';
import { currentRelation } from './account';

/** For whom a call asks about goods: the visitor in his shop, or the customer whom a salesman serves. */
export function buyingOf(call: Call): Buying {
  const { operatorId, regionId, authId } = call.query;
  const visitor = visitorOf(call);
  const served =
    visitor?.kind === 'salesman'
      ? call.state.relations.find((relation) => authId && relation.authId === Number(authId))
      : undefined;
  const relation = served ?? currentRelation(call);
  return {
    buyerId: relation?.userId ?? visitor?.id ?? 0,
    operatorId: Number(operatorId) || relation?.sellerId || PLATFORM_OPERATOR,
    regionId: Number(regionId) || undefined,
  };
}
