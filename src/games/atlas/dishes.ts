import { capital } from '@/core/capital';
import { textSeed } from '@/core/chance';
import { TT_STOP_WORDS, ttWords } from '@/games/answers/ttMatch';
import { type AtlasWord, type Entry, type WordList, wordList } from './atlasWords';

export interface Kitchen {
  /** What dishes are made of, and the ways to make them. Those of `any` go with all. */
  parts: Readonly<Record<string, readonly string[]>>;
  /** What may end a name, and which parts before it. What `is` a meal is itself a part of what goes with meals. */
  dishes: readonly { is?: string; take: readonly string[]; names: readonly string[] }[];
  /** Words that make no other dish: hot jalebi is jalebi. */
  plain: readonly string[];
}

/** A word of a dish's name; `id` is null where it is no part that we know. */
interface Piece {
  id: number | null;
  name: string;
}

/** Ghee Roast Paneer Dosa is enough; with more, one dish would last all evening. */
const MOST_PIECES = 3;
const LONGEST_PIECE = 3;

const SMALL: ReadonlySet<string> = new Set([...TT_STOP_WORDS, 'di', 'da', 'nu', 'no', 'n']);

const known = (names: readonly string[]): AtlasWord[] => names.map((name) => ({ names: name, known: true }));
const keyOf = (pieces: readonly Piece[]) => pieces.map(({ id, name }) => String(id ?? name.toLowerCase())).sort().join(' '); // prettier-ignore

/** Nobody can list every dish: one of known parts is a dish, too, and the same in any order and language, with or without a "ki". */
export function withDishes(list: WordList, { parts, dishes, plain }: Kitchen): WordList {
  const words = wordList(known([...Object.values(parts).flat(), ...dishes.flatMap(({ names }) => names)]), true);
  const idsOf = (names: readonly string[] = []) => names.map((name) => words.find(name.split('|')[0]!)!.id);
  const groups = new Map(Object.entries(parts).map(([group, names]) => [group, new Set(idsOf(names))]));
  const takes = new Map<number, string[]>();
  for (const { is, take, names } of dishes) {
    const ids = idsOf(names);
    if (is) groups.set(is, new Set([...(groups.get(is) ?? []), ...ids]));
    for (const id of ids) takes.set(id, [...(takes.get(id) ?? ['any']), ...take]);
  }

  const piecesOf = (said: readonly string[]): Piece[] => {
    if (!said.length) return [];
    for (let length = Math.min(LONGEST_PIECE, said.length); length > 0; length--) {
      const part = words.find(said.slice(0, length).join(' '));
      if (part) return [part, ...piecesOf(said.slice(length))];
    }
    return [{ id: null, name: capital(said[0]!) }, ...piecesOf(said.slice(1))];
  };
  const telling = (text: string) => ttWords(text).filter((word) => !SMALL.has(word));

  const listed = new Map<string, Entry>();
  for (const dish of list.all) {
    for (const name of dish.names.split('|')) {
      const pieces = piecesOf(telling(name));
      const key = keyOf(pieces);
      if (pieces.length > 1 && !listed.has(key)) listed.set(key, list.find(name) ?? dish);
    }
  }

  const isDish = (pieces: readonly Piece[]) => {
    const taken = takes.get(pieces.at(-1)?.id ?? -1);
    const fits = ({ id }: Piece) => id !== null && taken?.some((group) => groups.get(group)?.has(id));
    const isNew = new Set(pieces.map(({ id }) => id)).size === pieces.length;
    return isNew && pieces.length > 1 && pieces.length <= MOST_PIECES && pieces.slice(0, -1).every(fits);
  };
  const dishOf = (said: readonly string[]): Entry | null => {
    const own = list.find(said.join(' '));
    if (own) return own;
    const pieces = piecesOf(said);
    const key = keyOf(pieces);
    const name = pieces.map((piece) => piece.name).join(' ');
    const dish = listed.get(key);
    if (dish) return { ...dish, name };
    // Below zero, it meets no word of the list.
    return isDish(pieces) ? { id: -1 - textSeed(key), names: name, name, known: true, kind: pieces.at(-1)!.name } : null;
  };
  const plainly = (said: readonly string[]): Entry | null => {
    const rest = said.filter((word) => !plain.includes(word));
    // Fresh juice is juice, while any apple is fresh.
    if (rest.length === said.length || !takes.has(piecesOf(rest).at(-1)?.id ?? -1)) return null;
    const dish = dishOf(rest);
    return dish && { ...dish, name: [...said.filter((word) => plain.includes(word)).map(capital), dish.name].join(' ') };
  };
  return { ...list, find: (typed) => list.find(typed) ?? dishOf(telling(typed)) ?? plainly(telling(typed)) };
}
