/*
 * Checks the body of a share request and words what the sender reads before and after sending.
 * Unknown input is narrowed step by step to distinct lower-case ids and a cleaned note, or refused
 * with a message fit for display. The functions keep no state, so the limits come from one shared
 * record and the hourly count must be passed in.
 */
import { discountPct } from '@/core/records/productPrice';
import { cleanShareNote, isProductId, PRODUCT_SHARE_LIMITS } from '@/core/records/productShare';
import { num, objectOf } from '@/core/records/readers';
import type { ProductShareResult } from './ProductShareApi';

/** Sending a product to friends and groups. */

type CheckedShare = { ok: true; value: { to: string[]; channels: string[]; note: string } } | { ok: false; error: string };

const { maxFriends, maxChannels, noteMax, perHour } = PRODUCT_SHARE_LIMITS;

export const SHARE_MAX_FRIENDS = maxFriends;
export const SHARE_MAX_CHANNELS = maxChannels;
export const SHARE_NOTE_MAX = noteMax;

/** People and channels have ids of the same form as products. */
const distinctIds = (value: unknown): string[] =>
  Array.isArray(value) ? [...new Set(value.filter(isProductId).map((id) => id.toLowerCase()))] : [];

export function parseProductShareBody(body: unknown, senderId: string): CheckedShare {
  const sent = objectOf(body);
  // Ids are in lower case by now, so the sender's must be too for the comparison to hold.
  const to = distinctIds(sent.to).filter((id) => id !== senderId.toLowerCase());
  const channels = distinctIds(sent.channels);
  const refuse = (error: string): CheckedShare => ({ ok: false, error });
  // Counted after duplicates, malformed ids and the sender are gone, so a share to oneself alone
  // is refused here.
  if (to.length + channels.length === 0) return refuse('Pick at least one friend or channel.');
  if (to.length > maxFriends) return refuse(`Send to up to ${maxFriends} friends at a time.`);
  if (channels.length > maxChannels) return refuse(`Share to up to ${maxChannels} channels at a time.`);
  // Measured without the outer spaces, and before the note is cleaned.
  if (typeof sent.note === 'string' && sent.note.trim().length > noteMax) return refuse(`Keep the note under ${noteMax} characters.`);
  return { ok: true, value: { to, channels, note: cleanShareNote(sent.note) } };
}

/**
 * Never below zero: with a limit of 30, 31 sent leaves 0, and 12 sent leaves 18.
 */
export const shareBudget = (sentThisHour: unknown, limit: number = perHour): number =>
  Math.max(0, limit - Math.max(0, Math.floor(num(sentThisHour))));

export const sendLabel = (friends: number, groups: number): string =>
  friends + groups > 0 ? `SEND TO ${friends + groups}` : 'PICK FRIENDS OR GROUPS';

const counted = (n: number, word: string) => n > 0 && `${n} ${word}${n === 1 ? '' : 's'}`;

/**
 * A zero count turns into false and is filtered out, so " and " stands only between two real
 * groups. The hourly limit takes precedence over the other reasons for skipping.
 */
export function sentToast({ sent, skipped }: ProductShareResult): string {
  const reached = [counted(sent.friends, 'friend'), counted(sent.channels, 'group')].filter(Boolean).join(' and ');
  const result = reached ? `Sent to ${reached}` : 'Nothing sent';
  if (skipped.limited > 0) return `${result}. Some were held back: you hit the hourly limit.`;
  return skipped.notFriends + skipped.notMember > 0 ? `${result}. Some could not receive it.` : result;
}

const rupees = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 0 });

/** What other apps get. */
export function systemShareText(name: string, price: number, link: string, mrp?: number | null): string {
  // The discount comes from the exact price, while the text shows whole rupees: 499.6 of 999 reads
  // ₹500 and 49% off.
  const off = discountPct(price, mrp ?? null);
  return `${name} · ₹${rupees.format(price)}${off ? ` (${off}% off)` : ''} on Quipzy 🔥\n${link}`;
}
