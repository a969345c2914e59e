import type { ShippingAddress } from '@/domain/area/addressApi';
import { areaFields } from '@/domain/area/areaFields';
import { type FieldsOf, flag, hidden, id, number, oneOf, record, text } from '@/kernel/param';

const choice = {
  /** The address that the order has now. */
  selectedId: id,
  /** Addresses where this operator does not deliver can't be chosen. */
  operatorId: id,
  /** The order takes any address, whatever the operator's buyers may change otherwise. */
  isTemp: flag,
};

/** Whether an operator delivers there, the list alone shows. */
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
  /** Without an id the form makes a new address. A link could name the street of a thief. */
  CreateAddress: { addressInfo: hidden(address), id },
  InvoiceSelect: {
    /** An order that is being made, or one that was placed without an invoice. */
    from: oneOf('preorder', 'order'),
    orderId: id,
    /** Whether the goods can have a VAT invoice; not unless it is said. */
    supportVAT: flag,
  },
  UserSetting: {
    /** A newer version of the app waits. */
    needShowUpdateHint: flag,
  },
  DestroyAccount: {
    /** 1 after the agreement was read and accepted: its box is ticked. No link does that. */
    confirm: hidden(number),
  },
  LocateSelectAddress: { isLocationPermissionGranted: flag },
};

type AccountParams = typeof accountParams;
declare module '@/kernel/routes' {
  interface RouteParams extends AccountParams {}
}
