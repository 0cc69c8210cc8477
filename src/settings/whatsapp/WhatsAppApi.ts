/*
 * Reads and changes the WhatsApp consent through three methods on one path. Each answer passes
 * through the same reader, so callers can replace their whole status with it.
 */
import { strOrNull, type Raw } from '@/core/records/readers';
import { get, post, remove } from '@/core/rest/calls';
import { whatsAppOptInPath } from './whatsAppRoutes';

export interface WhatsAppOptInStatus {
  optedIn: boolean;
  phone: string | null;
  /** Whether updates are sent at all. */
  available: boolean;
}

/**
 * Missing fields lean differently: consent needs an exact true, while updates count as available
 * unless the answer is an exact false.
 */
const toStatus = ({ optedIn, phone, available }: Raw): WhatsAppOptInStatus => ({
  optedIn: optedIn === true,
  phone: strOrNull(phone),
  available: available !== false,
});

export const WhatsAppApi = {
  status: async () => toStatus(await get(whatsAppOptInPath())),
  // Consent is sent as a fixed true, so call this only after the user has agreed.
  optIn: async (phone: string) => toStatus(await post(whatsAppOptInPath(), { phone, consent: true })),
  optOut: async () => toStatus(await remove(whatsAppOptInPath())),
};
