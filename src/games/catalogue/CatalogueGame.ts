export type GameLevel = 'Easy' | 'Medium' | 'Hard';

/** What a tile shows of a game. */
export interface CatalogueGame {
  id: string;
  emoji: string;
  name: string;
  desc: string;
  /** "Solo", "2", "3+" or "2–4": search reads it. */
  players: string;
  /** Such as "5 min" or "75 sec": search reads it too. */
  time: string;
  color: string;
  /** With at most one query parameter: `mode`, `v` or `friends`. */
  href: string;
  level?: GameLevel;
  badge?: string;
  /** It can't be played to its end yet, so no list shows it. */
  soon?: boolean;
}

export interface GameSection {
  id: string;
  name: string;
  desc: string;
  emoji: string;
  /** From the header's first colour to its last, which is also that of the section's own tile. */
  colors: readonly [string, string, ...string[]];
  games?: readonly CatalogueGame[];
  /** The hub that opens in place of a list. */
  href?: string;
  badge?: string;
}
