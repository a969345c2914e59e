import { type Call, Refusal, userOf, visitorOf } from '../../call';
import { PLATFORM_OPERATOR } from '../../data/operators';
import type { Account } from '../../state/people';
import type { CartOwner } from '../carts/carts';
import type { Buying } from '../carts/lines';
import { currentRelation } from './relations';
import { customersOf } from './salesmen';

/**
 * For whom a call asks for goods and prices: the visitor's own shop, or the customer whom a salesman serves.
 * For a customer, the call must name owner, shop and channel, or it gets other prices; a mere price lookup
 * names only the shop, or only a channel.
 */
export function buyingOf(call: Call): Buying {
  const { operatorId, regionId, authId, userId, customerId = userId } = call.query;
  const { customerChannelId, channelId = customerChannelId } = call.query;
  const visitor = visitorOf(call);
  const isNamed = authId || customerId;
  const served =
    visitor && isNamed ? customerOf(call, visitor, { userId: customerId, authId }) : undefined;
  const relation = served ?? currentRelation(call);
  const isLookup = served && !customerId && !channelId;
  const isWhole = !served || authId;
  return {
    buyerId: relation?.userId ?? visitor?.id ?? 0,
    authId: relation?.authId,
    operatorId: Number(operatorId) || relation?.sellerId || PLATFORM_OPERATOR,
    channelId:
      visitor?.kind === 'salesman' && !isLookup ? (isWhole && Number(channelId)) || 0 : undefined,
    regionId: Number(regionId) || undefined,
  };
}

/** The customer whom a salesman names, at his present operator. */
const customerOf = (
  call: Call,
  salesman: Account,
  { userId, authId }: { userId?: unknown; authId?: unknown },
) =>
  customersOf(call.state, salesman).find(
    (each) =>
      (!userId || each.userId === Number(userId)) &&
      (!authId || each.authId === Number(authId)) &&
      each.sellerId === currentRelation(call)?.sellerId,
  );

export type Shop = CartOwner & { status?: string };

/** Refuses to buy for a shop that isn't certified, for its owner and its salesman alike. */
export function checkCertified(call: Call, { buyerId, status }: Shop) {
  if (status === '1') return;
  const isOwn = buyerId === userOf(call).id;
  throw new Refusal(
    isOwn ? '您尚未通过认证，认证之后才可以购买商品' : '该门店尚未通过认证，认证之后才可以代客下单',
  );
}

/** The visitor's own shop, or that of a customer whom he serves as a salesman. */
export function shopOf(call: Call, userId?: unknown, authId?: unknown): Shop {
  const user = userOf(call);
  const isOwn = !userId || Number(userId) === user.id;
  const relation = isOwn ? currentRelation(call) : customerOf(call, user, { userId, authId });
  if (!relation) throw new Refusal('您不能操作该店铺的购物车');
  return {
    buyerId: relation.userId,
    authId: relation.authId,
    operatorId: relation.sellerId,
    status: relation.authenticationStatus,
  };
}
