export type DealTag = { label: string; start?: string; end?: string };

const DEAL = { start: '#FF9535', end: '#F56311' };
const PRESENT = { start: '#FF0101', end: '#FF9B7B' };

/** Tags for goods that were bought by a deal, by the `masterId` of their line. */
export const dealTags: Readonly<Record<number, DealTag | undefined>> = {
  5: { label: '拼团', ...DEAL },
  6: { label: '定时约惠', ...DEAL },
  8: { label: '礼品购送', ...PRESENT },
  9: { label: '礼品领取', ...PRESENT },
};
