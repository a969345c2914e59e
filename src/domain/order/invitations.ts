/*
 * Lets a buyer share a timed deal or a group buy in WeChat, or order the goods of a group buy
 * again. Each function takes the promotion's ids from the order and the goods from one line, and
 * does nothing without a line. The two invitations differ in the page they link to and in the
 * label before the price.
 */
import { openPreOrder } from '@/domain/checkout/handOver';
import { shareToWechat } from '@/domain/promotion/shareToWechat';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { env } from '@/kernel/environment';
import { ORDER_SOURCE } from '../checkout/api';
import type { DeliveryInfo, OrderHead, OrderLine } from './orderRecord';

/**
 * A null or undefined value keeps its name with nothing after it: an `operatorId` of 7 without a
 * `skuId` gives "operatorId=7&skuId=".
 */
const query = (values: Record<string, unknown>) =>
  Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value ?? ''))}`)
    .join('&');

/**
 * `what` ends the name as a label for the price; an undefined `displayFee` counts as 0.
 */
const offerOf = ({ skuInfo, displayFee = 0 }: OrderLine, what: string) => ({
  name: `${skuInfo?.skuName ?? ''} ${what}`,
  mainImage: skuInfo?.skuImage,
  price: displayFee,
  evnID: env,
});

/** Invites a friend to a timed deal: its price can fall with each order. */
export async function inviteToDeal(order: Partial<OrderHead>, line: OrderLine | undefined) {
  if (!line) return;
  const { operatorId, extraInfo } = order;
  const { skuId } = line.skuInfo ?? {};
  const page = query({ operatorId, skuId, id: extraInfo?.marketingActivityId });
  await shareToWechat({
    ...offerOf(line, '活动价:'),
    path: `/discount/marketActivity/timeDiscount/index?${page}`,
  });
}

/** Invites a friend to the shop's own group of a group buy, which still lacks members. */
export async function inviteToGroup(order: Partial<OrderHead>, line: OrderLine | undefined) {
  const { authId } = await readOperatorInfo();
  // The link names the inviter by this id, so without it nothing is shared.
  if (!line || !authId) return;
  const { operatorId, extraInfo } = order;
  const page = query({ operatorId, teamworkId: extraInfo?.teamworkId, inviteAuthId: authId });
  await shareToWechat({
    ...offerOf(line, '拼团价: '),
    path: `/discount/marketActivity/inviteGroup?${page}`,
  });
}

/** Orders the goods of a failed group buy again, with a new group. */
export function startGroupAgain(
  {
    operatorId,
    extraInfo,
    deliveryInfo,
  }: Partial<OrderHead> & { deliveryInfo?: DeliveryInfo | null },
  line: OrderLine | undefined,
) {
  if (!line) return;
  const { provinceId, cityId, regionId } = deliveryInfo ?? {};
  // The division ids go along only if there is a province; 1, 2 and 3 become "1,2,3". Null
  // activity ids are turned into undefined.
  openPreOrder('GROUP_BUYING', {
    operatorId,
    orderLineList: [
      {
        skuId: line.skuInfo?.skuId,
        itemId: line.skuInfo?.itemId,
        quantity: line.quantity,
        promotionTag: extraInfo?.promotionTag,
        marketingActivityId: extraInfo?.marketingActivityId ?? undefined,
        marketingActivityType: extraInfo?.activityType ?? undefined,
        teamworkId: extraInfo?.teamworkId,
      },
    ],
    orderSource: ORDER_SOURCE.pdp,
    ...(provinceId && { divisionIds: [provinceId, cityId, regionId].join(',') }),
  });
}
