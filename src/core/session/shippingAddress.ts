/*
 * Keeps one shipping address per user in the phone's storage, under a key that ends in the user
 * id. Each load also deletes the one address once kept for everybody.
 */
import { objectOf } from '../records/readers';
import { readJson, removeStored, writeJson } from '../storedJson';

export interface ShippingAddress {
  name: string;
  phone: string;
  line1: string;
  line2: string;
  city: string;
  state: string;
  pincode: string;
}

export const ADDRESS_PREFIX = 'shop.shippingAddress.v2:';
/** From when the phone kept one address for everybody. */
export const LEGACY_ADDRESS_KEY = 'shop.shippingAddress.v1';

export const addressKey = (uid: string): string => ADDRESS_PREFIX + uid;

const blank = (): ShippingAddress => ({ name: '', phone: '', line1: '', line2: '', city: '', state: '', pincode: '' });

export function loadShippingAddress(uid: string | null): ShippingAddress {
  removeStored(LEGACY_ADDRESS_KEY);
  // What is stored goes over the blanks, so a record without line2 still loads with line2 as ''.
  return { ...blank(), ...(uid ? objectOf(readJson(addressKey(uid))) : {}) };
}

export function saveShippingAddress(uid: string | null, address: ShippingAddress): void {
  if (uid) writeJson(addressKey(uid), address);
}
