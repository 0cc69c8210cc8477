/*
 * Holds the modes and timings that the Atlas rules and screens share, and turns a raw room record
 * into a typed one. `toAtlas` reads field by field and puts a default where a value is missing or
 * unknown, so screens needn't check for gaps. What the rules in `atlasRoom` send as their view is
 * read here under the same names, so a field renamed there has to be renamed here too.
 */
import { isObject, list, num, numOrNull, objectOf, str, strOrNull, texts, type Raw } from '@/core/records/readers';
import { ATLAS_CATEGORY_MODES } from '@/games/questions/words/categoryChain';

export interface AtlasMode {
  id: string;
  label: string;
  emoji: string;
  blurb: string;
}

/**
 * The ids are what a room's mode setting accepts. `toAtlas` looks a mode up in this list and takes
 * "places" for an id it doesn't find, so removing an entry changes how rooms of that mode are
 * read.
 */
export const ATLAS_MODES: readonly AtlasMode[] = [
  { id: 'places', label: 'Places', emoji: '🌍', blurb: '7,000+ Indian towns, states, capitals and every country' },
  { id: 'movies', label: 'Movies', emoji: '🎬', blurb: 'Bollywood, South & Hollywood hits' },
  { id: 'food', label: 'Food', emoji: '🍛', blurb: 'Street food to sushi' },
  { id: 'names', label: 'Names', emoji: '🧑', blurb: 'Desi first names' },
  ...ATLAS_CATEGORY_MODES,
];

export const LIVES = [1, 2, 3] as const;
/**
 * In milliseconds, for the first lap; the rules shorten the turn from the second lap on.
 */
export const TURN_TIMERS = [10_000, 15_000, 20_000] as const;
/** So long may the others steal a turn. */
export const STEAL_MS = 3000;

/**
 * Has to match the kinds that the rules write into `last`; a kind that is missing here would be
 * read as "word".
 */
const EVENTS = ['word', 'timeout', 'skip', 'out', 'steal'] as const;

/** A room of Atlas, in which each word begins with the last letter of the one before. */
export function toAtlas(raw: Raw) {
  // Read apart from the rest so that a room without settings still gets a mode, lives and a timer.
  const settings = objectOf(raw.settings);
  const { steal, last } = raw;
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: raw.phase === 'playing' || raw.phase === 'final' ? (raw.phase as 'playing' | 'final') : ('lobby' as const),
    settings: {
      mode: ATLAS_MODES.find(({ id }) => id === settings.mode)?.id ?? 'places',
      lives: num(settings.lives, 2),
      timerMs: num(settings.timerMs, 10_000),
    },
    /** Ids of the players, as they take turns. */
    order: texts(raw.order),
    turn: strOrNull(raw.turn),
    /** What the next word begins with; null for any word. */
    letter: strOrNull(raw.letter),
    chain: list(raw.chain, ({ word, by, name, pts, rare, steal: stolen, lat, lon }) => ({
      word: str(word),
      by: str(by),
      name: str(name, 'roaster'),
      pts: num(pts),
      rare: rare === true,
      steal: stolen === true,
      lat: numOrNull(lat),
      lon: numOrNull(lon),
    })),
    chainLength: num(raw.chainLength),
    /** While others may take over somebody's turn. */
    steal: isObject(steal) ? { from: str(steal.from), endsAt: num(steal.endsAt) } : null,
    bomb: raw.bomb === true,
    turnEndsAt: num(raw.turnEndsAt),
    turnTotal: num(raw.turnTotal, 20_000),
    lap: num(raw.lap),
    startsAt: num(raw.startsAt),
    serverNow: num(raw.serverNow, Date.now()),
    last: isObject(last)
      ? { kind: EVENTS.find((kind) => kind === last.kind) ?? 'word', name: str(last.name, 'roaster'), at: num(last.at) }
      : null,
    players: list(raw.players, ({ id, name, lives, points, words, streak, hints, skips, playing, out }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      lives: num(lives),
      points: num(points),
      words: num(words),
      streak: num(streak),
      hints: num(hints),
      skips: num(skips),
      playing: playing === true,
      out: out === true,
    })),
    ready: texts(raw.ready),
    xp: raw.xp !== false,
  };
}

/**
 * Derived from the reader, so a field added to `toAtlas` shows up in the type without a second
 * declaration.
 */
export type AtlasRoom = ReturnType<typeof toAtlas>;
