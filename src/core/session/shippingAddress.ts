import { storage } from '@/platform/storage';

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
  try {
    storage.removeItem(LEGACY_ADDRESS_KEY);
    return { ...blank(), ...(uid ? JSON.parse(storage.getItem(addressKey(uid)) ?? '{}') : {}) };
  } catch {
    return blank();
  }
}

export function saveShippingAddress(uid: string | null, address: ShippingAddress): void {
  if (!uid) return;
  try {
    storage.setItem(addressKey(uid), JSON.stringify(address));
  } catch {
    // The order goes through without it; next time the form is empty.
  }
}
