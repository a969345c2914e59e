import type { ReasonKey } from '@/aftersale/constants';
import type { Parcel } from './orders';

/** `cod_cancel` is a request to cancel an order that is paid on delivery. The merchant has to agree. */
export type ClaimKind = ReasonKey | 'cod_cancel';

export type ClaimLine = {
  lineId: number;
  quantity: number;
  /** The refund that the shop asks for, and the highest one possible at that time. */
  amount: number;
  worth: number;
};

type Shipment = Pick<Parcel, 'courier' | 'trackingNumber' | 'shippedAt' | 'receivedAt'>;

/** A claim for goods of an order. Its pieces can't be claimed for again while it is open. */
export type Claim = {
  id: number;
  orderId: number;
  kind: ClaimKind;
  lines: ClaimLine[];
  reason: string;
  notes: string;
  pictures: string[];
  /** The statuses that the claim has had. The last one is the present one. */
  steps: { id: number; at: number; status: number }[];
  rejectReason?: string;
  /** The parcel with returned goods, and that with new ones. */
  sentBack?: Shipment;
  replaced?: Shipment;
};

export type ClaimsState = { claims: Claim[] };
