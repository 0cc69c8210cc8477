import type { Word } from '../answers/drawNorm';
import packs from './content/words.json';

export interface DrawPack {
  id: string;
  name: string;
  emoji: string;
  lang: string;
  /** Its weight in the mix. */
  mix?: number;
  words: readonly Word[];
}

/** Words that no pencil shows stay in the bank for the games that chain or spell them. */
export const DRAW_PACKS: Readonly<Record<string, DrawPack>> = Object.fromEntries(
  Object.entries(packs).map(([id, pack]) => [id, { ...pack, words: (pack.words as readonly BankWord[]).filter(({ undrawable }) => !undrawable) }]),
);

interface BankWord extends Word {
  undrawable?: boolean;
}

export interface DrawPick {
  pack: string;
  word: Word;
}

export const isDrawPack = (category: string): boolean => Object.hasOwn(DRAW_PACKS, category);
export const drawPool = (category: string): DrawPick[] => DRAW_PACKS[category]!.words.map((word) => ({ pack: category, word }));
export const drawMixWeight = ({ mix, lang }: Pick<DrawPack, 'mix' | 'lang'>): number => mix ?? (lang === 'en' ? 1 : 0);

/** Those that are left, or all of them again. */
function unused(pool: readonly DrawPick[], used: readonly string[]): readonly DrawPick[] {
  const left = pool.filter(({ word }) => !used.includes(word.w));
  return left.length ? left : pool;
}

/** The next word. `rand(n)` draws from 0 up to `n`. */
export function pickDrawWord(category: string, used: readonly string[], rand: (limit: number) => number): DrawPick {
  const below = (limit: number) => Math.floor(rand(limit)) % limit;
  const from = (pack: string) => {
    const pool = unused(drawPool(pack), used);
    return pool[below(pool.length)]!;
  };
  if (isDrawPack(category)) return from(category);

  const mixed = Object.values(DRAW_PACKS).filter((pack) => drawMixWeight(pack) > 0);
  const fresh = mixed.filter(({ words }) => words.some(({ w }) => !used.includes(w)));
  const packsLeft = fresh.length ? fresh : mixed;
  let point = (below(10_000) / 10_000) * packsLeft.reduce((sum, pack) => sum + drawMixWeight(pack), 0);
  const chosen = packsLeft.find((pack) => (point -= drawMixWeight(pack)) < 0) ?? packsLeft.at(-1)!;
  return from(chosen.id);
}
