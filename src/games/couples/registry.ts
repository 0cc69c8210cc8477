/*
 * Turns the shared catalogue into what the couples' screens need: how a game starts, its steps,
 * the lists by mood, the invitation text and the targets of old links. `couplesEntry` joins a
 * catalogue game to the Together engine or to a route from `OWN_SCREENS`. The chosen heat is the
 * one thing kept between visits, as stored text that is checked again on each read.
 */
import { readText, writeText } from '@/core/storedJson';
import { COUPLES_GAMES, type CouplesGame, type CouplesMood, startHref } from '../catalogue/couplesGames';
import { cleanRoomCode, isRoomCode } from '../rooms/roomCodes';
import { howToSteps } from './rules/howTo';
import { isTgGame, isTgHeat, TG_META, type TgGame, type TgHeat } from './rules/togetherGames';

export { COUPLES_GAMES, startHref } from '../catalogue/couplesGames';
export { whatsappUrl } from '../rooms/roomLinks';

export type CouplesMode = 'one' | 'two';

export const COUPLES_WAYS = [
  { mode: 'one', title: 'Play on one phone', line: 'Pass it between you' },
  { mode: 'two', title: 'Play on two phones', line: 'Send your partner a link' },
] as const;

/** How a game starts: through the Together engine, or on a screen of its own. */
export interface CouplesEntry {
  id: string;
  name: string;
  time: string;
  adult: boolean;
  steps: readonly string[];
  tg?: TgGame;
  legacy?: {
    route: string;
    /** What it is called in a live room. */
    room?: string;
  };
}

/**
 * Keyed by catalogue id, which can differ from the route: `dates` opens `/couples/date-night`.
 * `heartbeat` has no `room`, so it has no name for a live room.
 */
const OWN_SCREENS: Partial<Record<string, CouplesEntry['legacy']>> = {
  likely: { route: '/couples/likely', room: 'likely' },
  daily: { route: '/couples/daily', room: 'daily' },
  kitna: { route: '/couples/kitna', room: 'kitna' },
  dates: { route: '/couples/date-night', room: 'dates' },
  raat: { route: '/couples/raat', room: 'raat' },
  truth: { route: '/couples/truth', room: 'truth' },
  cups: { route: '/couples/cups', room: 'cups' },
  fantasy: { route: '/couples/fantasy', room: 'fantasy' },
  envelope: { route: '/couples/envelope', room: 'envelope' },
  futuremap: { route: '/couples/future-map', room: 'futuremap' },
  heartbeat: { route: '/couples/heartbeat' },
};

/**
 * Gives undefined for a missing or unknown id, so callers can pass a link's parameter straight in.
 */
export function couplesEntry(id: string | undefined): CouplesEntry | undefined {
  const found = COUPLES_GAMES.find((game) => game.id === id);
  if (!found) return undefined;
  const { name, time, adult } = found;
  // An entry has `tg` or `legacy`, never both filled. A game that is in neither table would get
  // `legacy: undefined` and couldn't be started, so a new one needs a row in `OWN_SCREENS` or a
  // place in the Together engine.
  const start = isTgGame(found.id) ? { tg: found.id } : { legacy: OWN_SCREENS[found.id] };
  const rule = isTgGame(found.id) ? [TG_META[found.id].rule] : [found.how];
  // Written steps win. Without them the single rule chosen above stands as the only step.
  return { id: found.id, name, time, adult, steps: howToSteps(found.id, 'en') ?? rule, ...start };
}

/**
 * A game whose mood has no row here would be missing from lists built by going through these
 * moods.
 */
export const COUPLES_MOODS: readonly { mood: CouplesMood; title: string; sub: string }[] = [
  { mood: 'fun', title: 'Laugh first', sub: 'Quick, silly, no homework' },
  { mood: 'romantic', title: 'Sweet on you', sub: 'For holding hands under the table' },
  { mood: 'deep', title: 'Talk, really', sub: 'Questions that take their time' },
  { mood: 'spicy', title: 'After dark', sub: 'Flirty, never explicit. Skip anything' },
];

/** Minors have no couples' corner; even so no list of theirs would hold an 18+ game. */
export const gamesByMood = (mood: CouplesMood, minor: boolean): CouplesGame[] => COUPLES_GAMES.filter((game) => game.mood === mood && !(minor && game.adult));

export const isCouplesMode = (value: unknown): value is CouplesMode => value === 'one' || value === 'two';

const HEAT_KEY = 'couples.mood';

/**
 * Text that doesn't read as a known heat falls back to 1, so callers always get a valid `TgHeat`.
 */
export function couplesHeat(): TgHeat {
  const heat = Number(readText(HEAT_KEY));
  return isTgHeat(heat) ? heat : 1;
}

export const setCouplesHeat = (heat: TgHeat): void => void writeText(HEAT_KEY, String(heat));

interface CouplesInvite {
  /** The game's name. */
  game: string;
  code: string;
  link: string;
  from?: string;
}

/**
 * Three lines: the invitation, the code and the link. Without a `from`, or with an empty one, the
 * sender speaks as `I`.
 */
export const couplesInviteMessage = ({ game, code, link, from }: CouplesInvite): string =>
  [`${from ? `${from} saved you a seat` : 'I saved you a seat'}: ${game}, just the two of us 💞`, `Code: ${code}`, link].join('\n');

type Params = Readonly<Record<string, unknown>>;

/** Old links open their own screen, unless they lead into a room. */
export const keepsLegacyScreen = (params: Params, keys: readonly string[]): boolean =>
  params['room'] === undefined || keys.some((key) => params[key] !== undefined);

/**
 * Holds just the slugs that differ from the game's id; others pass through `retiredHref`
 * unchanged.
 */
const RETIRED: Partial<Record<string, string>> = { 'date-night': 'dates', scratch: 'cups' };

/**
 * A valid room code wins over the slug. Otherwise the link goes to the game's start: `scratch`
 * without a room leads to `cups`.
 */
export function retiredHref(slug: string, room?: string): string {
  const code = cleanRoomCode(room ?? '');
  return isRoomCode(code) ? `/couples-room/${code}` : startHref(RETIRED[slug] ?? slug);
}
