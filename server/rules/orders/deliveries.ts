/*
 * Finds orders and takes their goods from open pieces to parcels and then to received. `ship`
 * appends a parcel to `order.parcels` and `receive` stamps such parcels later, so both change the
 * order held in the state in place. The status isn't written here but read through `statusOf`. The
 * refusals thrown here come before any change to the order.
 */
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import { nextId } from '../../state/ids';
import type { Order, Parcel } from '../../state/orders';
import { waitsForCancel } from '../aftersale/claimStatus';
import { isWithoutTeam } from '../deals/teams';
import { pay } from '../money/money';
import { dueOf, openPieces, statusOf } from './orders';

export function findOrder({ orders }: Pick<PlatformState, 'orders'>, orderId: number): Order {
  const order = orders.find(({ id }) => id === orderId);
  if (!order) throw new Refusal('订单不存在');
  return order;
}

/** Sends some lines of an order, or all that are left; the operator brings them if there is no courier. */
export function ship(
  state: PlatformState,
  orderId: number,
  by: { courier?: string; trackingNumber?: string } = {},
  lineIds?: number[],
  now = Date.now(),
): Parcel {
  const order = findOrder(state, orderId);
  if (![200, 302, 401].includes(statusOf(order))) throw new Refusal('订单当前不能发货');
  if (isWithoutTeam(state, order, now)) throw new Refusal('拼团尚未成功，不能发货');
  if (waitsForCancel(state, orderId)) throw new Refusal('买家申请了取消订单，请先处理');
  // Without `lineIds` the `?? true` takes all lines, while an empty list takes none and ends in
  // the refusal below. Lines with no open pieces drop out, so a parcel has no empty lines.
  const lines = order.lines
    .filter(({ id }) => lineIds?.includes(id) ?? true)
    .map((line) => ({ lineId: line.id, quantity: openPieces(order, line) }))
    .filter(({ quantity }) => quantity);
  if (!lines.length) throw new Refusal('没有待发货的商品');
  const parcel: Parcel = { id: nextId(state), ...by, lines, shippedAt: now };
  order.parcels.push(parcel);
  return parcel;
}

/** The buyer confirms parcels, by default all on their way. The last one pays a cash-on-delivery order. */
export function receive(
  state: PlatformState,
  orderId: number,
  parcelIds?: number[],
  now = Date.now(),
) {
  const order = findOrder(state, orderId);
  // Parcels already received are skipped, so a second confirmation can't overwrite the first time.
  const coming = order.parcels.filter(
    ({ id, receivedAt }) => !receivedAt && (parcelIds?.includes(id) ?? true),
  );
  if (!coming.length || order.closed) throw new Refusal('没有待收货的包裹');
  for (const parcel of coming) parcel.receivedAt = now;
  // Must follow the loop: the status is read afresh after the parcels are stamped, and cash is
  // booked only if the order then stands at 400 with something still due.
  if (statusOf(order) === 400 && dueOf(order))
    pay(state, order.purchaseId, { channel: 'cash', orderId }, now);
}
