import { deviceEvents } from '@/kernel/events';
import { readParam } from '@/kernel/param';
import type { RegionAddress } from './addressApi';

/** Tells the form that opened the map which place was picked on it. */
const EVENT_SELECT_ADDRESS_SUCCEED = 'event_select_address_succeed';

/** A place of the map in the platform's regions, with the rest of its address. */
export type LocatedAddress = RegionAddress & { addressDetail: string };

export const tellLocated = (address: LocatedAddress) =>
  deviceEvents.emit(EVENT_SELECT_ADDRESS_SUCCEED, JSON.stringify(address));

export const onLocated = (listener: (address: LocatedAddress) => unknown) =>
  deviceEvents.addListener(EVENT_SELECT_ADDRESS_SUCCEED, (text) => {
    const address = readParam<LocatedAddress>(text);
    if (address.provinceId) listener(address as LocatedAddress);
  });
