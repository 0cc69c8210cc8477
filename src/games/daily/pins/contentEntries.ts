/*
 * Gives each pinnable game three tools: an empty entry to fill in, a one-line summary, and a copy
 * of the puzzle the phone would draw for a date. The three exported functions look the game up in
 * one table, and their generic parameter ties the content type to the game. Blank entries have the
 * right shape but fail validateGameContent until they are filled in.
 */
import { gameTitle } from '../../catalogue/gameTitle';
import { rebusSet } from '../emoji/rebus';
import { dcPuzzle } from '../groups/wordGroups';
import { priceSet } from '../price/priceRules';
import { shabdDaily } from '../word/shabdDaily';
import { GC_GAMES, type GameContents, type GcGame, ITEMS_A_DAY } from './gameContent';

/** For whoever prepares what the server pins to a day. */

export const GC_STATUSES = ['draft', 'approved', 'retired'] as const;
/**
 * Object.fromEntries widens its keys to string, so the cast restores the game names.
 */
export const GC_GAME_LABEL = Object.fromEntries(GC_GAMES.map((game) => [game, gameTitle(game)])) as Record<GcGame, string>;

/**
 * The position is the tier, from 0 for 🟨 to 3 for 🟪.
 */
const TIERS = ['🟨', '🟩', '🟦', '🟪'];
/**
 * Calls make once for each item, so no two blanks share an object and editing one leaves the
 * others alone.
 */
const items = <Item>(make: () => Item): Item[] => Array.from({ length: ITEMS_A_DAY }, make);

interface Entry<Content> {
  blank: () => Content;
  summary: (content: Content) => string;
  /** What the phones would draw themselves. */
  bundled: (date: string) => Content;
}

/**
 * Mapped over GcGame, so a game added to GC_GAMES won't compile until it has an entry here.
 */
const ENTRIES: { [Game in GcGame]: Entry<GameContents[Game]> } = {
  'shabd-daily': {
    blank: () => ({ word: '', clue: '' }),
    summary: ({ word, clue }) => `${word} · ${clue}`,
    // Picks out just the pinned fields, as the other bundled functions do, so nothing else from
    // the day's puzzle ends up in an entry.
    bundled(date) {
      const { word, clue } = shabdDaily(date);
      return { word, clue };
    },
  },
  'word-groups': {
    blank: () => ({ groups: TIERS.map((emoji, tier) => ({ tier, emoji, title: '', words: ['', '', '', ''] })) }),
    summary: ({ groups }) => groups.map(({ title }) => title).join(' · '),
    // Cut to four words because validation accepts exactly four in a group.
    bundled: (date) => ({ groups: dcPuzzle(date).groups.map(({ title, emoji, tier, words }) => ({ title, emoji, tier, words: words.slice(0, 4) })) }),
  },
  'price-guess': {
    blank: () => ({ items: items(() => ({ emoji: '', name: '', detail: '', price: 0 })) }),
    summary: (content) => content.items.map(({ emoji, name }) => `${emoji} ${name}`).join(' · '),
    bundled: (date) => ({
      items: priceSet(date).rounds.map(({ emoji, name, detail, price, source }) => ({ emoji, name, detail, price, ...(source && { source }) })),
    }),
  },
  'emoji-decode': {
    blank: () => ({ items: items(() => ({ kind: 'bolly', emoji: '', answer: '', aliases: [], clue: '' })) }),
    summary: (content) => content.items.map(({ emoji, answer }) => `${emoji} ${answer}`).join(' · '),
    // Spreads the aliases into a new array, so editing an entry can't change the list it came
    // from.
    bundled: (date) => ({ items: rebusSet(date).items.map(({ kind, emoji, answer, aliases, clue }) => ({ kind, emoji, answer, aliases: [...aliases], clue })) }),
  },
};

export const gcBlank = <Game extends GcGame>(game: Game): GameContents[Game] => ENTRIES[game].blank();
export const gcSummary = <Game extends GcGame>(game: Game, content: GameContents[Game]): string => ENTRIES[game].summary(content);
export const gcFromBundled = <Game extends GcGame>(game: Game, date: string): GameContents[Game] => ENTRIES[game].bundled(date);
