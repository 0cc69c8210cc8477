import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { parseJson } from '@/core/parseJson';
import { isRecord, num, str } from '@/core/records/readers';

/** Of this run of the server: its rooms end with it. */
const SECRET = randomBytes(32);

export interface Ticket {
  room: string;
  person: string;
  /** Where the room is: phones have it from here. */
  url: string;
}

const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const signed = (text: string) => createHmac('sha256', SECRET).update(text).digest();

/** A JSON web token. */
export function signTicket({ room, person, url }: Ticket, expiresAt: number): string {
  const text = `${part({ alg: 'HS256', typ: 'JWT' })}.${part({ sub: person, room, url, exp: Math.floor(expiresAt / 1000) })}`;
  return `${text}.${signed(text).toString('base64url')}`;
}

/** Null for one that somebody else made, changed, or kept for too long. */
export function readTicket(token: string | null, now: number): Ticket | null {
  const [head, body, signature] = (token ?? '').split('.');
  if (!head || !body || !signature) return null;
  const [given, expected] = [Buffer.from(signature, 'base64url'), signed(`${head}.${body}`)];
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const claims = parseJson(Buffer.from(body, 'base64url').toString());
  return isRecord(claims) && num(claims.exp) * 1000 > now ? { room: str(claims.room), person: str(claims.sub), url: str(claims.url) } : null;
}
