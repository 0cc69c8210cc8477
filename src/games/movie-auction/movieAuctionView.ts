/*
 * Turns raw records from the server into the typed shapes that the screens draw. toRoom is the
 * widest reader: it hands the lot, the settings, the hero and the movies to smaller readers and
 * puts their results together. Fields that are missing get a fallback, so a screen can use the
 * result without testing each one. Null is kept where it carries meaning, such as no lot, no bid
 * or no seat.
 */
import { isRecord, list, num, numOrNull, objectOf, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import { leaderName } from '../auction-kit/leaderName';
import { isMaIndustry, MA_BUDGET_DEFAULT, type MaIndustry } from './maMoney';
import type { MaHero } from './maRules';
import type { MaMovie, MaResults } from './maScore';

/**
 * The picker reads movieCount to bar heroes with too few films.
 */
export interface MaActor extends MaHero {
  movieCount: number;
}

export interface MaIndustryInfo {
  id: MaIndustry;
  name: string;
  emoji: string;
  language: string;
  actorCount: number;
}

/**
 * The fallbacks for these three lists are deliberately not in them: an unlisted phase is read as
 * 'lobby', a stage as 'reveal' and a status as 'next'. A new value from the server must be added
 * here, or it will be taken for its fallback.
 */
const PHASES = ['auction', 'final'] as const;
const STAGES = ['open', 'sold', 'unsold'] as const;
const STATUSES = ['sold', 'unsold', 'live'] as const;

/**
 * An unknown industry becomes tollywood, so callers need not handle a missing one.
 */
const industryOf = (value: unknown): MaIndustry => (isMaIndustry(value) ? value : 'tollywood');

/**
 * The picture's address is accepted under either spelling, and imageUrl wins when both are there.
 * toMovie does the same for posters.
 */
const toHero = ({ id, name, industry, imageUrl, image_url }: Raw): MaHero => ({
  id: str(id),
  name: str(name),
  industry: industryOf(industry),
  imageUrl: strOrNull(imageUrl) ?? strOrNull(image_url),
});

export const toActor = (raw: Raw): MaActor => ({ ...toHero(raw), movieCount: num(raw.movieCount) });

export const toIndustry = ({ id, name, emoji, language, actorCount }: Raw): MaIndustryInfo => ({
  id: industryOf(id),
  name: str(name),
  emoji: str(emoji, '🎬'),
  language: str(language),
  actorCount: num(actorCount),
});

export const toMovie = ({ id, title, year, posterUrl, poster_url }: Raw): MaMovie => ({
  id: str(id),
  title: str(title, 'Untitled'),
  year: num(year),
  posterUrl: strOrNull(posterUrl) ?? strOrNull(poster_url),
});

function toSettings(value: unknown) {
  const raw: Raw = objectOf(value);
  return {
    budget: num(raw.budget, MA_BUDGET_DEFAULT),
    industry: industryOf(raw.industry),
    actorId: strOrNull(raw.actorId),
    actorName: strOrNull(raw.actorName),
    maxPlayers: num(raw.maxPlayers, 4),
  };
}

/**
 * Takes the whole room, not just its lot, because leaderName needs both.
 */
function toLot(room: Raw) {
  const value = room.lot;
  // A lot without a movie counts as no lot, so the code below can rely on the movie being there.
  if (!isRecord(value) || !isRecord(value.movie)) return null;
  // Null means that nobody has bid yet and must stay apart from 0: the dock chooses between the
  // opening button and the raises by it.
  const { bid } = value;
  return {
    idx: num(value.idx),
    stage: STAGES.find((stage) => stage === value.stage) ?? ('reveal' as const),
    /** By the server's clock. */
    stageEndsAt: num(value.stageEndsAt),
    movie: toMovie(value.movie),
    bid: numOrNull(bid),
    leader: strOrNull(value.leader),
    leaderName: leaderName(room, value),
    opening: num(value.opening),
    nextSmall: num(value.nextSmall),
    nextLarge: num(value.nextLarge),
    passed: texts(value.passed),
    bids: num(value.bids),
    history: list(value.history, ({ userId, name, amount, at }) => ({ userId: str(userId), name: str(name, 'roaster'), amount: num(amount), at: num(at) })),
  };
}

/** A room of the Movie Auction as one player sees it. Money is in lakh. */
export function toRoom(value: unknown) {
  // A reply without serverNow gets the device's own time in its place.
  const raw = objectOf(value);
  const { me, actor, results } = raw;
  // Each step has its own fallback: increments of [25] are read as 25 and 100, and anything that
  // is not an array as 50 and 100.
  const steps: unknown[] = Array.isArray(raw.increments) ? raw.increments : [];
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: PHASES.find((phase) => phase === raw.phase) ?? ('lobby' as const),
    version: num(raw.version),
    serverNow: num(raw.serverNow, Date.now()),
    settings: toSettings(raw.settings),
    minBid: num(raw.minBid, 50),
    increments: [num(steps[0], 50), num(steps[1], 100)] as const,
    actor: isRecord(actor) ? toHero(actor) : null,
    totalLots: num(raw.totalLots),
    timerMs: num(raw.timerMs, 10_000),
    lineup: list(raw.lineup, (movie) => ({ ...toMovie(movie), status: STATUSES.find((status) => status === movie.status) ?? ('next' as const) })),
    players: list(raw.players, ({ id, name, budget, spent, count, movies }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      budget: num(budget),
      spent: num(spent),
      count: num(count),
      movies: list(movies, (movie) => ({ ...toMovie(movie), price: num(movie.price) })),
    })),
    lot: toLot(raw),
    me: isRecord(me) ? { budget: num(me.budget), passed: me.passed === true, leader: me.leader === true } : null,
    results: isRecord(results) && Array.isArray(results.players) ? (results as unknown as MaResults) : null,
    games: num(raw.games),
  };
}

/**
 * Derived from the reader, so a field added to toRoom shows up in the type without a second
 * declaration.
 */
export type MovieAuctionRoom = ReturnType<typeof toRoom>;
/**
 * The lot with its null taken off, for code that runs while a movie is on the block.
 */
export type MaLotView = NonNullable<MovieAuctionRoom['lot']>;
