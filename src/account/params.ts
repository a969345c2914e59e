import type { ShippingAddress } from '@/domain/area/addressApi';
import { areaFields } from '@/domain/area/areaFields';
import { type FieldsOf, flag, hidden, id, number, oneOf, record, text } from '@/kernel/param';

const choice = {
  /** The address that the order has now. */
  selectedId: id,
  /** Addresses where this operator does not deliver can't be chosen. */
  operatorId: id,
  /** The order may go to any address of the buyer, even where he may not choose one otherwise. */
  isTemp: flag,
};

/** Only the list of addresses knows whether the operator delivers there (`isAvailable`). */
type EditedAddress = Omit<ShippingAddress, 'isAvailable'>;

const address = record({
  ...areaFields,
  id,
  receiveUserName: text,
  mobile: text,
  postcode: text,
  detail: text,
  isDefault: flag,
} satisfies FieldsOf<EditedAddress>);

export const accountParams = {
  AddressManage: choice,
  SelectAddress: choice,
  /** Without an id the form makes a new address. Links can't fill it in: they could name a thief's street. */
  CreateAddress: { addressInfo: hidden(address), id },
  InvoiceSelect: {
    /** "preorder" is an order that is being made, "order" one that was placed without an invoice. */
    from: oneOf('preorder', 'order'),
    orderId: id,
    /** Whether the goods can have a VAT invoice; false if missing. */
    supportVAT: flag,
  },
  UserSetting: {
    /** A newer version of the app waits. */
    needShowUpdateHint: flag,
  },
  DestroyAccount: {
    /** 1 once the user has accepted the agreement, which ticks its box. Links can't set it. */
    confirm: hidden(number),
  },
  LocateSelectAddress: { isLocationPermissionGranted: flag },
};

type AccountParams = typeof accountParams;
declare module '@/kernel/routes' {
  interface RouteParams extends AccountParams {}
}
