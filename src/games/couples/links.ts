import { cutAt } from '@/core/cutAt';
import { parseJson } from '@/core/parseJson';
import { webLink } from '@/nav/links';
import { COUPLES_LINK_BASE } from './rules/basics';
import { c2VotesToLink } from './rules/overlap';

/** A game's answers travel inside a link; no server holds them. */

const LINK_VERSION = '1';
export const LINK_MAX_LENGTH = 3000;
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

function utf8Encode(text: string): number[] {
  return Array.from(text).flatMap((letter) => {
    const cp = Math.min(letter.codePointAt(0)!, 0x10ffff);
    if (cp < 0x80) return [cp];
    if (cp < 0x800) return [0xc0 | (cp >> 6), 0x80 | (cp & 0x3f)];
    if (cp < 0x10000) return [0xe0 | (cp >> 12), 0x80 | ((cp >> 6) & 0x3f), 0x80 | (cp & 0x3f)];
    return [0xf0 | (cp >> 18), 0x80 | ((cp >> 12) & 0x3f), 0x80 | ((cp >> 6) & 0x3f), 0x80 | (cp & 0x3f)];
  });
}

/** Trusts what follows a first byte; null only for a letter that doesn't exist. */
function utf8Decode(bytes: readonly number[]): string | null {
  let text = '';
  for (let i = 0; i < bytes.length; ) {
    const first = bytes[i]!;
    const length = first < 0x80 ? 1 : first < 0xe0 ? 2 : first < 0xf0 ? 3 : 4;
    let cp = first & [0x7f, 0x1f, 0x0f, 0x07][length - 1]!;
    for (let k = 1; k < length; k += 1) cp = (cp << 6) | ((bytes[i + k] ?? 0) & 0x3f);
    if (cp > 0x10ffff) return null;
    text += String.fromCodePoint(cp);
    i += length;
  }
  return text;
}

export function b64urlEncode(text: string): string {
  const bytes = utf8Encode(text);
  let out = '';
  for (let i = 0; i < bytes.length; i += 3) {
    const group = (bytes[i]! << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0);
    const letters = Math.min(3, bytes.length - i) + 1;
    for (let k = 0; k < letters; k += 1) out += ALPHABET[(group >> (18 - 6 * k)) & 63];
  }
  return out;
}

export function b64urlDecode(text: string): string | null {
  const bytes: number[] = [];
  let [held, bits] = [0, 0];
  for (const letter of text) {
    const value = ALPHABET.indexOf(letter);
    if (value < 0) return null;
    held = ((held << 6) | value) & 0xffff;
    bits += 6;
    if (bits < 8) continue;
    bits -= 8;
    bytes.push((held >> bits) & 0xff);
  }
  return utf8Decode(bytes);
}

export const encodeState = (state: object): string => LINK_VERSION + b64urlEncode(JSON.stringify(state));

/** What a link carries, unchecked; null for one that is broken or too long. */
export function decodeState(text: unknown): Record<string, unknown> | null {
  if (typeof text !== 'string' || text.length < 2 || text.length > LINK_MAX_LENGTH || !text.startsWith(LINK_VERSION)) return null;
  const state = parseJson(b64urlDecode(text.slice(1)) || 'null');
  return typeof state === 'object' ? (state as Record<string, unknown> | null) : null;
}

export const coupleLink = (game: string, state: object): string => webLink(`${COUPLES_LINK_BASE}/${game}?g=${encodeState(state)}`);

/** One partner's votes for the other's phone; notes grow shorter until the link may be opened. */
export function votesLink(game: string, votes: readonly number[], notes: readonly string[], name: string): string {
  for (let max = 60; max > 0; max -= 6) {
    const state = { ...c2VotesToLink(votes, notes.map((note) => cutAt(note, max))), n: name };
    if (encodeState(state).length <= LINK_MAX_LENGTH) return coupleLink(game, state);
  }
  return coupleLink(game, { ...c2VotesToLink(votes), n: name });
}

export const isInt = (value: unknown, min: number, max: number): value is number => Number.isInteger(value) && Number(value) >= min && Number(value) <= max;

/** A fresh deal, never the same evening twice. */
export const newSeed = (): number => Math.floor(Math.random() * 2_147_483_647);

/** For links that write their seed in nine digits. */
export const shortSeed = (): number => newSeed() % 1_000_000_000;

const SEEDS = 60;

/** For another round: one that brings back as few of these cards as can be. A link has no room for more than a seed. */
export function freshSeed<Card>(roundOf: (seed: number) => readonly Card[], had: readonly Card[]): number {
  const seeds = Array.from({ length: SEEDS }, shortSeed).map((seed) => ({ seed, known: roundOf(seed).filter((card) => had.includes(card)).length }));
  return seeds.reduce((best, each) => (each.known < best.known ? each : best)).seed;
}
