/*
 * Makes random secrets and codes, fingerprints them for storage, and hashes and checks passwords
 * with scrypt.
 */
import { createHash, randomBytes, randomInt, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const stretch = promisify<string, Buffer, number, Buffer>(scrypt);

/** Tokens and codes are kept only as this; the bearer alone knows them. */
export const fingerprint = (secret: string) => createHash('sha256').update(secret).digest('hex');

export const newSecret = () => randomBytes(32).toString('base64url');
/**
 * Draws 0 to 999999 and pads it, so 42 becomes `000042`.
 */
export const newCode = () => String(randomInt(1_000_000)).padStart(6, '0');

/**
 * The salt is stored in front of the hash, since the check needs it again. Base64 has no colon, so
 * splitting there is unambiguous.
 */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64')}:${(await stretch(password, salt, 32)).toString('base64')}`;
}

/**
 * Null still costs one scrypt run, then fails on length. That comparison must come first, because
 * `timingSafeEqual` throws on buffers of unequal length.
 */
export async function passwordFits(password: string, stored: string | null): Promise<boolean> {
  const [salt = '', hash = ''] = (stored ?? '').split(':');
  const computed = await stretch(password, Buffer.from(salt, 'base64'), 32);
  const expected = Buffer.from(hash, 'base64');
  return expected.length === computed.length && timingSafeEqual(expected, computed);
}
