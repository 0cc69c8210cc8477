import type { Chance } from '@/core/chance';

const HIDDEN = /[\p{L}\p{N}]/u;
const GIVEN_AWAY = 0.4;
/** A clock that strikes so much early was the host, who goes on. */
const EARLY_MS = 100;

/** A hidden text whose letters drop from half-time on. */
export interface LetterHints {
  /** When it is told. `due` may be a letter before that. */
  endsAt: number;
  due: number | null;
  /** In this order letters drop, and so many have. */
  drops: number[];
  dropped: number;
}

/** The places of a text that are hidden at first. */
export const hiddenIn = (text: string): number[] => Array.from(text).flatMap((char, i) => (HIDDEN.test(char) ? [i] : []));

/** The text word by word, with what has been given away. */
export const maskOf = (text: string, shown: readonly number[]): string[] =>
  Array.from(text, (char, i) => (HIDDEN.test(char) ? (shown.includes(i) ? char.toUpperCase() : '_') : char)).join('').split(/\s+/); // prettier-ignore

function nextDrop({ endsAt, drops, dropped }: LetterHints, secs: number): number {
  const gap = (secs * 500) / (drops.length + 1);
  return dropped < drops.length ? endsAt - gap * (drops.length - dropped) : endsAt;
}

export function hide(text: string, secs: number, { now, chance }: { now: number; chance: Chance }): LetterHints {
  const places = chance.shuffled(hiddenIn(text));
  const hints = { endsAt: now + secs * 1000, due: null, drops: places.slice(0, Math.floor(places.length * GIVEN_AWAY)), dropped: 0 };
  return { ...hints, due: nextDrop(hints, secs) };
}

/** With one letter more, or null when the time is over. */
export function dropLetter<State extends LetterHints>(state: State, secs: number, now: number): State | null {
  if (now < state.due! - EARLY_MS || state.dropped >= state.drops.length || now >= state.endsAt) return null;
  const next = { ...state, dropped: state.dropped + 1 };
  return { ...next, due: Math.max(now + 1, nextDrop(next, secs)) };
}

/** The fastest get most: 100, falling to 40. */
export const speedPoints = (left: number): number => 40 + Math.round(60 * Math.min(1, Math.max(0, left)));
