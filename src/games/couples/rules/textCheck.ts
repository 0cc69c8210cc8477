/*
 * Decides whether something a partner typed may be used, and says why if not. Control characters
 * and repeated spaces are tidied first, and the tests then run on the tidied text, which is also
 * what is returned. Notes go through the same tests with their own limits, but a refusal turns
 * them into an empty string without a reason.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { cutAt } from '@/core/cutAt';
import { findExplicitTerms } from '@/games/catalogue/spec/explicitTerms';
import { spicyViolations } from './lateNight';

export const C2_DARE_MAX = 90;
export const C2_NOTE_MAX = 60;

export type TextCheck = { ok: true; text: string } | { ok: false; reason: string };

const CODE = [/[<>]|&[a-z\d#]+;/i, /\$\{|\{\{|\}\}|`/, /\b(?:eval|script|javascript|function|onerror|onload|import|require)\s*[(:=]/i, /(?:javascript|data|vbscript):/i];
const LINK = /https?:|www\.|\.(?:com|in|net|org|io|app|ly|me)\b|@\w/i;

/** A line that a partner wrote, clean enough to be dealt, shown or sent. */
export function c2CheckText(text: unknown, max = C2_DARE_MAX, min = 4): TextCheck {
  if (typeof text !== 'string') return { ok: false, reason: 'Type a short dare.' };
  // oxlint-disable-next-line no-control-regex -- They are what is replaced.
  const clean = text.replace(/[\u0000-\u001F\u007F]/g, ' ').replace(/\s+/g, ' ').trim();
  const reason = refusal(clean, max, min);
  return reason ? { ok: false, reason } : { ok: true, text: clean };
}

/**
 * The first test that fails supplies the message, so length is reported before content.
 */
function refusal(text: string, max: number, min: number): string | null {
  if (text.length < min) return `Write a little more (${min}+ characters).`;
  if (text.length > max) return `Keep it under ${max} characters.`;
  if (CODE.some((sign) => sign.test(text))) return 'Plain words only, no code or tags.';
  if (LINK.test(text)) return 'No links or handles, please.';
  // Spaces and hyphens are removed before counting: "98-76 54 321" becomes 987654321 and is
  // refused.
  if (/\d{6}/.test(text.replace(/[\s-]/g, ''))) return 'No phone numbers, please.';
  const found = [findBannedTerms, findExplicitTerms, spicyViolations].some((find) => find(text).length > 0);
  return found ? 'Keep it sweet, flirty or funny, never explicit.' : null;
}

/** A long note is cut; one that may not be sent is none. */
export function c2CleanNote(note: unknown): string {
  if (typeof note !== 'string') return '';
  // Cutting comes before the check, so length alone does not cost a partner the note.
  const cut = cutAt(note.replace(/\s+/g, ' ').trim(), C2_NOTE_MAX);
  return c2CheckText(cut, C2_NOTE_MAX, 2).ok ? cut : '';
}
