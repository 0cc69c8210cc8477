/*
 * Compares two partners' votes on the same cards and packs one partner's votes for a link. A card
 * reaches the result only if both gave it more than 0, so a refusal is not revealed. Votes travel
 * as lists of card indices, and reading them back rebuilds a full list in which unnamed cards
 * count as 0.
 */
import { percent } from './basics';
import { c2CleanNote } from './textCheck';

/** 2 yes, 1 maybe, 0 no. */
type Votes = readonly number[];

export interface BlindItem {
  k: number;
  kind: 'yes' | 'maybeIf';
  notes: string[];
}

const places = (...lists: readonly (readonly unknown[])[]) => Array.from({ length: Math.max(...lists.map(({ length }) => length)) }, (_, k) => k);

/** What both would like. A card that one of them refused is nowhere in it. */
export function c2Blind(votesA: Votes, votesB: Votes, notesA: readonly unknown[] = [], notesB: readonly unknown[] = []): { items: BlindItem[]; pct: number } {
  const cards = places(votesA, votesB).map((k) => ({ k, a: votesA[k] ?? 0, b: votesB[k] ?? 0 }));
  const items = cards.filter(({ a, b }) => a > 0 && b > 0).map(({ k, a, b }): BlindItem => {
    // A note is a condition on a maybe, so one left beside a yes is not passed on.
    const notes = [a === 1 && c2CleanNote(notesA[k]), b === 1 && c2CleanNote(notesB[k])].filter((note): note is string => Boolean(note));
    return { k, kind: a === 2 && b === 2 ? 'yes' : 'maybeIf', notes };
  });
  // Cards that neither liked are left out of the base: with [2, 1, 0, 2] and [2, 2, 2, 0], two
  // shared out of four liked give 50.
  return { items, pct: percent(items.length, cards.filter(({ a, b }) => a > 0 || b > 0).length) };
}

export interface VotePayload {
  y: number[];
  m: number[];
  t: Record<string, string>;
}

export function c2VotesToLink(votes: Votes, notes: readonly unknown[] = []): VotePayload {
  const at = (vote: number) => votes.flatMap((each, k) => (each === vote ? [k] : []));
  const said = at(1).map((k) => [String(k), c2CleanNote(notes[k])] as const);
  return { y: at(2), m: at(1), t: Object.fromEntries(said.filter(([, note]) => note)) };
}

/** Read from a link: anything may stand in it. */
export function c2VotesFromLink(payload: unknown, count: number): { votes: number[]; notes: string[] } {
  const votes = Array.from({ length: count }, () => 0);
  const notes = votes.map(() => '');
  const fields: Record<string, unknown> = typeof payload === 'object' && payload ? { ...payload } : {};
  const inside = (k: unknown): k is number => Number.isInteger(k) && Number(k) >= 0 && Number(k) < count;
  const mark = (list: unknown, vote: number) => {
    if (Array.isArray(list)) for (const k of list.filter(inside)) votes[k] = vote;
  };
  mark(fields['m'], 1);
  // Runs after the maybes so that a card named in both lists ends as a yes. The notes come last
  // because they are kept only where the final vote is 1.
  mark(fields['y'], 2);
  for (const [key, note] of Object.entries(fields['t'] ?? {})) {
    const k = /^\d+$/.test(key) ? Number(key) : -1;
    if (inside(k) && votes[k] === 1) notes[k] = c2CleanNote(note);
  }
  return { votes, notes };
}
