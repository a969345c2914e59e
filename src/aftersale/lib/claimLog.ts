import type { AfterSaleLogEntry, ClaimParcel, ReverseOrder } from '../api';

/** The entries meant for the buyer, the newest first. Their ids may be texts. */
export const shownEntries = (entries: readonly AfterSaleLogEntry[]) =>
  entries
    .filter(({ needDisplayCurrentStatus }) => needDisplayCurrentStatus)
    .sort((one, other) => Number(other.id) - Number(one.id));

type Shipment = { parcel: ClaimParcel; text?: string | null; button: string };

const SENT_BACK = 130;
const REPLACED = 200;
const WITH_PARCELS = ['return', 'replacement'];

/** The parcel that an entry is about, if it can be tracked. */
export function parcelOf(
  { currentStatus, currentStatusDisplay }: AfterSaleLogEntry,
  { reverseType, buyerLogisticInfo, warehouseLogisticInfo }: ReverseOrder,
): Shipment | undefined {
  if (!WITH_PARCELS.includes(reverseType?.value ?? '')) return undefined;
  const { code, desc } = currentStatus ?? {};
  if (code === REPLACED && warehouseLogisticInfo?.trackingNumber)
    return { parcel: warehouseLogisticInfo, text: desc, button: '查看换货' };
  if (code === SENT_BACK && buyerLogisticInfo?.trackingNumber)
    return { parcel: buyerLogisticInfo, text: currentStatusDisplay || desc, button: '查看退货' };
  return undefined;
}
