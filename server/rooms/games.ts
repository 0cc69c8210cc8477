import { sectionGames, SECTIONS } from '@/games/catalogue/sections';
import { gameTitle } from '@/games/catalogue/gameTitle';
import { atlasRoom } from '@/games/atlas/atlasRoom';
import { auctionRoom } from '@/games/auction/auctionRoom';
import { cricketRoom } from '@/games/cricket/cricketRoom';
import { bingoRoom } from '@/games/bingo/bingoRoom';
import { coupleRoom } from '@/games/couples/live/coupleRoom';
import { courtRoom } from '@/games/court/courtRoom';
import { COURT_GAME_ID } from '@/games/court/courtRules';
import { pairsRoom } from '@/games/chits/rules/pairsRoom';
import { reelRoom } from '@/games/chits/rules/reelRoom';
import { kqtpRoom, sitaRamaRoom } from '@/games/chits/rules/rolesRoom';
import { slapRoom } from '@/games/chits/rules/slapRoom';
import { deckRoom } from '@/games/decks/live/deckRoom';
import { drawRoom } from '@/games/draw/drawRoom';
import { guessRoom } from '@/games/guess/guessRoom';
import { ludoRoom } from '@/games/ludo/ludoRoom';
import { bombRoom } from '@/games/party/bomb/bombRoom';
import { doodleRoom } from '@/games/party/doodle/doodleRoom';
import { imposterRoom } from '@/games/party/imposter/imposterRoom';
import { npatRoom } from '@/games/party/npat/npatRoom';
import { topTenRoom } from '@/games/party/topten/topTenRoom';
import { transifyRoom } from '@/games/party/transify/transifyRoom';
import { type Fields, oneOf } from '@/games/rooms/fields';
import { boxRoom } from '@/games/boxes/boxRoom';
import type { AnyLiveGame } from '@/games/rooms/LiveGame';
import { maName } from '@/games/movie-auction/maRules';
import { movieAuctionRoom } from '@/games/movie-auction/movieAuctionRoom';
import { showdownRoom } from '@/games/snake-showdown/showdownRoom';
import { snakesRoom } from '@/games/snakes/snakesRoom';
import { tambolaRoom } from '@/games/tambola/tambolaRoom';
import { TOP10_SEED } from '@/games/top-ten/topTenSeed';
import { xoxRoom } from '@/games/xox/xoxRoom';
import type { Database } from '../database';
import { roomDeckOf } from '../families/decks/deckStore';
import { ATLAS_WORDS, AUCTION_LOTS, BOMB_DECKS, CHITS, DOODLE_WORDS, GUESS_QUESTIONS, LITERAL_TITLES, NPAT_WORDS, TAMBOLA_CALLS, WORD_PAIRS } from './banks';
import { PACE, type Room } from './room';

export interface Entry {
  rules: AnyLiveGame;
  /** Its id in the catalogue, where that is another one. */
  id?: string;
  bank?: unknown;
  /**
   * What the host also sets by a request of its own, `POST …/rooms/<code>/<name>`: the field of the request and the
   * setting that it becomes.
   */
  posts?: Record<string, { field: string; setting: string }>;
  /** Lists that everybody in the room may add to before the match: the field of the request, and the setting that keeps it. */
  adds?: Record<string, string>;
  /** Between matches players may take another name for this room; null for one that nobody may have. */
  names?: (typed: unknown) => string | null;
  /** Looks up what the settings only name, for whoever opens the room or changes them. */
  fetch?: (db: Database, settings: Record<string, unknown>, who: string) => Record<string, unknown>;
}

/** One room, several games: the setting `mode` says which one is played. */
export interface Modes {
  modes: Record<string, Entry>;
}

export const LIVE_GAMES: Record<string, Entry | Modes> = {
  atlas: { rules: atlasRoom, bank: ATLAS_WORDS },
  auction: { rules: auctionRoom, bank: AUCTION_LOTS, adds: { lots: 'custom' } },
  bingo: { rules: bingoRoom },
  boxes: { rules: boxRoom },
  couples: { rules: coupleRoom },
  cricket: { rules: cricketRoom },
  court: { rules: courtRoom, id: COURT_GAME_ID },
  guess: { rules: guessRoom, bank: GUESS_QUESTIONS, posts: { custom: { field: 'lines', setting: 'custom' } } },
  deck: {
    rules: deckRoom,
    posts: { deck: { field: 'deckId', setting: 'deckId' } },
    fetch: (db, { deckId }, who) => ({ deck: roomDeckOf(db, String(deckId), who) }),
  },
  draw: { rules: drawRoom },
  ludo: { rules: ludoRoom },
  'movie-auction': { rules: movieAuctionRoom, names: maName },
  snakes: { rules: snakesRoom },
  'snake-showdown': { rules: showdownRoom, id: 'snake-showdown-live' },
  tambola: { rules: tambolaRoom, bank: TAMBOLA_CALLS },
  chits: {
    modes: {
      kqtp: { rules: kqtpRoom, bank: CHITS },
      sitarama: { rules: sitaRamaRoom, bank: CHITS },
      fourchits: { rules: slapRoom, bank: CHITS, id: 'chits-four' },
      jodi: { rules: pairsRoom, bank: CHITS },
      mayhem: { rules: reelRoom, bank: CHITS },
    },
  },
  party: {
    modes: {
      npat: { rules: npatRoom, bank: NPAT_WORDS },
      imposter: { rules: imposterRoom, bank: WORD_PAIRS },
      doodle: { rules: doodleRoom, bank: DOODLE_WORDS },
      topten: { rules: topTenRoom, bank: TOP10_SEED },
      transify: { rules: transifyRoom, bank: LITERAL_TITLES },
      bomb: { rules: bombRoom, bank: BOMB_DECKS },
    },
  },
  xox: { rules: xoxRoom },
};

type Settings = Record<string, unknown>;

export const isLive = (game: string): boolean => Object.hasOwn(LIVE_GAMES, game);

export function entryOf(game: string, { mode }: Settings): Entry {
  const entry = LIVE_GAMES[game]!;
  return 'modes' in entry ? (entry.modes[mode as string] ?? Object.values(entry.modes)[0]!) : entry;
}

export function settingsOf(game: string, settings: Settings): Fields {
  const entry = LIVE_GAMES[game]!;
  const own = entryOf(game, settings).rules.settings as Fields;
  return 'modes' in entry ? { mode: oneOf(...Object.keys(entry.modes)), ...own } : own;
}

/** How long a room stays open in which nobody is. */
export const expiryOf = ({ game, settings }: Pick<Room, 'game' | 'settings'>): number => PACE.expiry * (entryOf(game, settings).rules.patient ? 24 : 1);

/** The settings that the game has, as they are or as somebody wants them. */
export function mixed(game: string, old: Settings, wanted: Settings): Settings {
  const all = { ...old, ...wanted };
  return Object.fromEntries(Object.entries(settingsOf(game, all)).map(([name, { first, read }]) => [name, read(all[name]) ?? first]));
}

/** Those that others may read. */
export function openSettings(rules: AnyLiveGame, settings: Settings): Settings {
  return Object.fromEntries(Object.entries(settings).filter(([name]) => !rules.settings[name]?.secret));
}

/** The id by which the catalogue, the boards and everybody's points know what is played. */
export function catalogueIdOf(game: string, settings: Settings): string {
  if (!isLive(game)) return game;
  const hasModes = 'modes' in LIVE_GAMES[game]! && typeof settings.mode === 'string';
  return entryOf(game, settings).id ?? (hasModes ? `${game}-${settings.mode as string}` : game);
}

let emojis: Map<string, string> | undefined;

/** How invites and recent matches call a room. */
export function titleOf(game: string, settings: Settings): { title: string; emoji: string; mode: string | null } {
  if (game === 'squad') return { title: typeof settings.name === 'string' ? settings.name : 'Squad', emoji: '🛋️', mode: null };
  emojis ??= new Map(SECTIONS.flatMap(sectionGames).map(({ id, emoji }) => [id, emoji]));
  const id = catalogueIdOf(game, settings);
  const mode = [settings.mode, settings.variant].find((value) => typeof value === 'string') ?? null;
  return { title: gameTitle(id), emoji: emojis.get(id) ?? emojis.get(game) ?? '🎮', mode };
}
