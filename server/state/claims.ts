import type { ReasonKey } from '@/aftersale/constants';
import type { Parcel } from './orders';

/** `cod_cancel`: an order that is paid on delivery is cancelled once the merchant agrees. */
export type ClaimKind = ReasonKey | 'cod_cancel';

export type ClaimLine = {
  lineId: number;
  quantity: number;
  /** What the shop asks for, and the most that it could ask for then. */
  amount: number;
  worth: number;
};

type Shipment = Pick<Parcel, 'courier' | 'trackingNumber' | 'shippedAt' | 'receivedAt'>;

/** What a shop wants back for goods of an order. Their pieces are set aside while it is open. */
export type Claim = {
  id: number;
  orderId: number;
  kind: ClaimKind;
  lines: ClaimLine[];
  reason: string;
  notes: string;
  pictures: string[];
  /** The statuses that it went through; the last one is its own. */
  steps: { id: number; at: number; status: number }[];
  rejectReason?: string;
  /** The goods on their way back, and new ones on their way to the shop. */
  sentBack?: Shipment;
  replaced?: Shipment;
};

export type ClaimsState = { claims: Claim[] };
