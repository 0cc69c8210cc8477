/** No I, O, 0 or 1. Its 32 symbols divide a byte evenly, so that each is as likely as the others. */
const ALPHABET = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const LENGTH = 8;

const randomBytes = (length: number) => crypto.getRandomValues(new Uint8Array(length));

export const newChannelInviteCode = (rand: (length: number) => Uint8Array = randomBytes): string =>
  Array.from(rand(LENGTH), (byte) => ALPHABET[byte % ALPHABET.length]).join('');

interface LinkLimits {
  revoked_at?: string | null;
  expires_at?: string | null;
  max_uses?: number | null;
  uses?: number | null;
}

export function linkUsable({ revoked_at, expires_at, max_uses, uses }: LinkLimits, now = Date.now()): boolean {
  if (revoked_at || (expires_at && Date.parse(expires_at) <= now)) return false;
  return max_uses === null || max_uses === undefined || (uses ?? 0) < max_uses;
}
