/*
 * Turns the state of the Play tab into one flat list of keyed rows. heroPick chooses the game for
 * the top, and its result goes into buildPlayRows with the jump entries, the selected chip and a
 * plan. The plan sets the order of the blocks, the ids handed to bringForward in two of them, and
 * the place of the couples' tiles. A block whose list is empty gives no rows at all, heading
 * included, while the Browse grid then shows a line of text. No result is kept between calls.
 */
import { bringForward, DEFAULT_PLAY_PLAN, type PlayPlan } from '@/home/shelves/playPlan';
import type { CatalogueGame } from '../catalogue/CatalogueGame';
import { COUPLES_TILES } from '../catalogue/couplesTiles';
import { istDay, rotatingFeaturedId } from '../catalogue/featured';
import type { JumpEntry } from '../catalogue/jumpBackIn';
import { isPlayable } from '../catalogue/playable';
import { PREVIEW_MAX } from '../catalogue/sections';
import { readyGames } from './section/readyGames';

export interface HeroPick {
  kind: 'featured';
  game: CatalogueGame;
  kicker: string;
  cta: string;
}

type HeadId = 'quick' | 'friends' | 'together' | 'party' | 'couples' | 'browse';

/** One row of the Play tab, in the order in which it is drawn. */
export type PlayRow = { key: string } & (
  | { type: 'hero'; pick: HeroPick }
  | { type: 'jump'; tiles: readonly JumpEntry[] }
  | { type: 'daily' | 'friends' | 'league' | 'ai' | 'footer' }
  | { type: 'head'; id: HeadId; title: string; seeAll?: string; live?: boolean }
  | { type: 'pair'; games: readonly [CatalogueGame, CatalogueGame | null] }
  | { type: 'rail'; games: readonly CatalogueGame[] }
  | { type: 'chips'; selected: string }
  | { type: 'empty'; text: string }
);

export const CHIPS = [
  { id: 'cinema', label: 'Movies & songs', glyph: '🎬' },
  { id: 'daily', label: 'Daily', glyph: '🧠' },
  { id: 'life', label: 'Desi Life', glyph: '🍛' },
  { id: 'brain', label: 'Quick Play', glyph: '⚡' },
  { id: 'live', label: 'With friends', glyph: '📡' },
  { id: 'together', label: 'Team night', glyph: '🙌' },
  { id: 'party', label: 'Party', glyph: '🥳' },
  { id: 'community', label: 'Community', glyph: '🌍' },
  { id: 'mine', label: 'My AI games', glyph: '✨' },
] as const;

/** Chips that open a screen of their own. */
export const CHIP_SCREENS = new Map([
  ['community', '/play-section/community'],
  ['mine', '/play-section/mine'],
]);
/**
 * Has to be an id outside CHIP_SCREENS, since chipGames gives no games for those.
 */
export const DEFAULT_CHIP = 'cinema';
export const DAILY_LINEUP = 5;

export const chipGames = (chip: string): CatalogueGame[] => (CHIP_SCREENS.has(chip) ? [] : readyGames(chip));

/** The chips behind which something can be played. */
export const openChips = () => CHIPS.filter(({ id }) => (CHIP_SCREENS.has(id) ? isPlayable(id) : chipGames(id).length > 0));

export const liveIds = (): string[] => readyGames('live').map(({ id }) => id);
export const quickIds = (): string[] => readyGames('brain').map(({ id }) => id);

export const featuredPool = (): CatalogueGame[] => readyGames('together');

/**
 * Tries three sources in turn: the id from the server, the rotating id, then a place in the pool
 * counted from the day. An id that is not in the pool is passed over without an error, so a stale
 * one from the server still leaves a game to show.
 */
export function featuredGame(now: number, serverId?: string | null): CatalogueGame | undefined {
  const pool = featuredPool();
  const named = (id: string | null | undefined) => pool.find((game) => game.id === id);
  // With 4 games and day number 10 the last resort is pool[2]. For an empty pool the divisor
  // becomes 1 instead of 0, and the result is undefined, which heroPick turns into null.
  return named(serverId) ?? named(rotatingFeaturedId(now)) ?? pool[istDay(now) % (pool.length || 1)];
}

export function heroPick(now: number, serverId?: string | null): HeroPick | null {
  const game = featuredGame(now, serverId);
  return game ? { kind: 'featured', game, kicker: 'Featured · Office & college night', cta: 'Get the team together' } : null;
}

/** Cut only after leaving out what is still to come, so that no block looks poorer than it is. */
const preview = (id: string, first: readonly string[] = []) => bringForward(readyGames(id), first).slice(0, PREVIEW_MAX);

/**
 * Each even index opens a row and takes its right-hand neighbour; odd ones return [] and vanish in
 * flatMap. Five games give [0, 1], [2, 3] and [4, null]. The prefix keeps keys apart when one game
 * stands both in the Quick Play block and in the Browse grid.
 */
const pairs = (prefix: string, games: readonly CatalogueGame[]): PlayRow[] =>
  games.flatMap((game, i) => (i % 2 ? [] : { type: 'pair', key: `${prefix}:${game.id}`, games: [game, games[i + 1] ?? null] }));

const head = (id: HeadId, title: string, more: { seeAll?: string; live?: boolean } = {}): PlayRow => ({ type: 'head', key: `h:${id}`, id, title, ...more });

/** A heading with its games; nothing where none can be played. */
const rail = (heading: PlayRow, id: string, games: readonly CatalogueGame[]): PlayRow[] =>
  games.length > 0 ? [heading, { type: 'rail', key: `r:${id}`, games }] : [];

/**
 * Keys inside a block are fixed, so a plan that named the same block twice would put duplicate
 * keys into the list.
 */
function block(id: PlayPlan['blocks'][number], plan: PlayPlan): PlayRow[] {
  switch (id) {
    case 'quick': {
      // bringForward gets the whole list before the cut to PREVIEW_MAX, so the order it returns
      // decides which games are shown.
      const games = preview('brain', plan.quickFirst);
      return games.length > 0 ? [head('quick', 'Quick Play', { seeAll: '/play-section/brain' }), ...pairs('quick', games)] : [];
    }
    case 'friends': {
      const games = preview('live', plan.liveFirst);
      if (games.length === 0) return [];
      const heading = head('friends', 'Play with friends', { seeAll: '/play-section/live', live: true });
      // Built by hand because the 'friends' row sits between heading and games, where rail() has
      // no room for it.
      return [heading, { type: 'friends', key: 'friends' }, { type: 'rail', key: 'r:live', games }];
    }
    case 'together':
      return rail(head('together', 'Office & college night', { seeAll: '/play-section/together' }), 'together', preview('together'));
    // Any id without a case of its own is drawn as the party rail, so a new block id needs its
    // case above.
    default:
      return rail(head('party', 'Party on one phone', { seeAll: '/play-section/party' }), 'party', preview('party'));
  }
}

interface PlayRowsInput {
  hero?: HeroPick | null;
  jump: readonly JumpEntry[];
  chip: string;
  plan?: PlayPlan;
  /** The couples' corner is closed to them. */
  minor?: boolean;
}

export function buildPlayRows({ hero, jump, chip, plan = DEFAULT_PLAY_PLAN, minor = false }: PlayRowsInput): PlayRow[] {
  // For a minor the list is empty, so rail() returns neither heading nor tiles. The rows are made
  // once and spread at one of two places below: before the league, or after the Browse grid.
  const couples = rail(head('couples', 'Couples', { seeAll: '/couples' }), 'couples', minor ? [] : COUPLES_TILES.filter(({ soon }) => !soon));
  // Empty for a chip with its own screen too; the 'empty' row then takes the place of the pairs.
  const games = chipGames(chip);
  return [
    ...(hero ? [{ type: 'hero', key: 'hero', pick: hero } as const] : []),
    ...(jump.length > 0 ? [{ type: 'jump', key: 'jump', tiles: jump } as const] : []),
    { type: 'daily', key: 'daily' },
    ...plan.blocks.flatMap((id) => block(id, plan)),
    ...(plan.couplesEarly ? couples : []),
    { type: 'league', key: 'league' },
    head('browse', 'Browse'),
    { type: 'chips', key: 'chips', selected: chip },
    ...(games.length > 0 ? pairs(`c:${chip}`, games) : [{ type: 'empty', key: `empty:${chip}`, text: 'Nothing here yet.' } as const]),
    ...(plan.couplesEarly ? [] : couples),
    ...(isPlayable('mine') ? [{ type: 'ai', key: 'ai' } as const] : []),
    { type: 'footer', key: 'footer' },
  ];
}
