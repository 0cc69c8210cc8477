import { tgPrompts } from './togetherGames';

/** This or That by link: ten pairs, and what each of the two picked. */
export interface ChooseInvitation {
  v: 1;
  ids: string[];
  /** 0 or 1, or −1 for a skipped pair. */
  a: number[];
  b?: number[];
}

export const CHOOSE_ROUNDS = 10;

/** A pair's id is its place: new ones stand at the end of the deck. */
export const CHOOSE_PAIRS: readonly { id: string; q: string; options: readonly [string, string] }[] = tgPrompts('thisthat', 1).map(({ q, o }, i) => ({ id: `p${i}`, q, options: [o[0]!, o[1]!] }));

const known = new Set(CHOOSE_PAIRS.map(({ id }) => id));
const isPicks = (value: unknown): value is number[] => Array.isArray(value) && value.length === CHOOSE_ROUNDS && value.every((pick) => pick === -1 || pick === 0 || pick === 1);

export function validChooseInvitation(value: unknown): ChooseInvitation | null {
  if (typeof value !== 'object' || !value || Array.isArray(value)) return null;
  const { v, ids, a, b } = value as Record<string, unknown>;
  const pairs = Array.isArray(ids) ? ids.filter((id): id is string => typeof id === 'string' && known.has(id)) : [];
  if (v !== 1 || !Array.isArray(ids) || ids.length !== CHOOSE_ROUNDS || new Set(pairs).size !== CHOOSE_ROUNDS || !isPicks(a)) return null;
  if (b === undefined) return { v, ids: pairs, a };
  return isPicks(b) ? { v, ids: pairs, a, b } : null;
}
