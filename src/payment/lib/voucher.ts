import { themes } from '@/components/theme';
import { readParam } from '@/kernel/param';
import { type AuditStatus, getCreateOfflineOrderDetail, getOfflineOrderDetail } from '../api';
import { rechargeFaild, rechargeSuccess, recharging } from '../pictures';

const RED = { color: themes.$primaryColor, ground: '#FDEFEF' };

/** The texts and colours of the voucher's page, by its state. */
export const VOUCHER_STATES = {
  commit: {
    title: '线下支付请转至下面银行账户，如转至错误账户后果由您本人承担',
    picture: undefined,
    ...RED,
  },
  edit: { title: '审核不通过', picture: rechargeFaild, ...RED },
  reviewed: { title: '待审核', picture: recharging, color: '#FF9800', ground: undefined },
  success: { title: '已通过', picture: rechargeSuccess, color: '#56BE5D', ground: undefined },
} as const;
export type VoucherState = keyof typeof VOUCHER_STATES;

const BY_AUDIT: Record<AuditStatus, VoucherState> = {
  AUDIT_REJECT: 'edit',
  WAIT_AUDIT: 'reviewed',
  AUDIT_PASS: 'success',
};

export type Voucher = {
  /** Undefined for a state that this version doesn't know. */
  state?: VoucherState;
  /** When the unpaid order is closed. */
  autoCancelTime?: string;
  /** Fen. */
  paidAmount?: number;
  buyerRemark?: string;
  refuseReason?: string;
  /** The pictures that were sent. */
  pictures?: string[];
};

/** An order that still needs a voucher. */
export async function loadUnpaid(orderId: number): Promise<Voucher | null> {
  const answer = await getCreateOfflineOrderDetail(orderId);
  if (!answer) return null;
  const { payExpireAt, paidFee } = answer;
  return { state: 'commit', autoCancelTime: payExpireAt, paidAmount: paidFee };
}

/** A voucher that was sent, with its state. */
export async function loadSent(orderId: number): Promise<Voucher | null> {
  const answer = await getOfflineOrderDetail(orderId);
  if (!answer) return null;
  const { payStatus, payCertificate, ...rest } = answer;
  const state = payStatus && BY_AUDIT[payStatus];
  return state ? { ...rest, state, pictures: readPictures(payCertificate) } : {};
}

function readPictures(text: string | undefined): string[] {
  const list: unknown = readParam(text);
  return Array.isArray(list) ? list.filter((url) => typeof url === 'string') : [];
}

/** "1天02小时05分09秒". Parts that are 0 are left out, except the seconds. */
export function timeLeftText({ d, h, m, s }: { d: string; h: string; m: string; s: string }) {
  const parts = [
    Number(d) ? `${Number(d)}天` : '',
    Number(h) ? `${h}小时` : '',
    Number(m) ? `${m}分` : '',
  ];
  return `${parts.join('')}${s}秒`;
}
