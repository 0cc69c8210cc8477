import type { ShippingAddress } from '@/core/session/shippingAddress';

export type AddressField = keyof ShippingAddress;

/** In the order of the form: the first wrong one is where the user is led. */
export const ADDRESS_FIELDS: readonly AddressField[] = ['name', 'phone', 'line1', 'line2', 'pincode', 'city', 'state'];

const PIN_LENGTH = 6;

const isMobile = (phone: string) => /^[6-9]\d{9}$/.test(phone.replace(/[\s-]/g, '').replace(/^(\+91|0)(?=\d{10}$)/, ''));

const CHECKS: Record<Exclude<AddressField, 'line2'>, [fits: (trimmed: string) => boolean, error: string]> = {
  name: [({ length }) => length >= 2, 'Enter the recipient name'],
  phone: [isMobile, 'Enter a valid 10-digit mobile number'],
  line1: [({ length }) => length >= 3, 'Enter house / street'],
  pincode: [(code) => /^[1-9]\d{5}$/.test(code), 'Enter a valid 6-digit PIN code'],
  city: [Boolean, 'Enter the city'],
  state: [Boolean, 'Enter the state'],
};

/** What is wrong with an address within India, by field. */
export function addressErrors(address: ShippingAddress): Partial<Record<AddressField, string>> {
  const errors: Partial<Record<AddressField, string>> = {};
  for (const field of ADDRESS_FIELDS) {
    if (field === 'line2') continue;
    const [fits, error] = CHECKS[field];
    if (!fits(address[field].trim())) errors[field] = error;
  }
  return errors;
}

/** What can't belong to the field is never typed. A PIN code may be pasted as "560 038". */
export function typedAddress(field: AddressField, text: string): string {
  if (field === 'pincode') return text.replace(/\D/g, '').slice(0, PIN_LENGTH);
  return field === 'phone' ? text.replace(/[^\d+\s-]/g, '') : text;
}

/** As it is sent and kept: an empty landmark is left out. */
export function cleanAddress(address: ShippingAddress): Omit<ShippingAddress, 'line2'> & { line2?: string } {
  const { line2, ...rest } = Object.fromEntries(Object.entries(address).map(([field, text]) => [field, text.trim()])) as unknown as ShippingAddress;
  return line2 ? { ...rest, line2 } : rest;
}
