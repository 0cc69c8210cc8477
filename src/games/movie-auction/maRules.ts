/*
 * Leads a room from the lobby through the auction of one film after another to the final results.
 * `maStart` freezes a match in `snap` and puts up the first film; from there `maTick` moves each
 * lot from reveal to open to sold or unsold and on to the next. `maBid` and `maPass` act in
 * between, and a lot closes early once nobody else can raise. No timer runs here, so the caller
 * has to call `maTick` as deadlines pass. `maView` makes the picture of the room that one viewer
 * gets.
 */
import { text } from '@/core/records/readers';
import { cleanLine } from '../rooms/fields';
import { isMaIndustry, MA_BUDGET_DEFAULT, maBudget, maFmt, type MaIndustry, maIncrements, maMinBid, maOpeningBid } from './maMoney';
import { type MaFilm, type MaMovie, type MaResults, maScore, type MaScoring } from './maScore';

/**
 * The life of one room of the Movie Auction. Every operation changes the state that it is given, takes the time as an
 * argument, and raises `version` for each change that players must see.
 */

const LEAST_PLAYERS = 2;
const MOST_PLAYERS = 4;
const NAME = { min: 2, max: 20 };
/**
 * Older bids fall out of the lot's history, while its `bids` goes on counting them.
 */
const HISTORY = 8;
const REVEAL_MS = 3000;
const HOLD_MS = 3200;
const DEBOUNCE_MS = 500;
const PURGE_MS = 24 * 60 * 60_000;
/**
 * Shown by `maView` until a match brings its own timer.
 */
const TIMER_MS = 10_000;

/** Of heroes and of uploaded pictures. */
export const MA_ID = /^[a-z0-9][a-z0-9-]{0,63}$/i;

export type MaBidKind = 'open' | 'small' | 'large';

export interface MaHero {
  id: string;
  name: string;
  industry: MaIndustry;
  imageUrl: string | null;
}

export interface MaMatch {
  actor: MaHero;
  /** As they come up. */
  movies: MaFilm[];
  timerMs: number;
  scoring: MaScoring;
}

export interface MaPlayer {
  id: string;
  name: string;
  joinedAt: number;
  spent: number;
  bids: number;
  won: { movieId: string; price: number }[];
}

export interface MaLot {
  /**
   * The place in `snap.movies`.
   */
  idx: number;
  stage: 'reveal' | 'open' | 'sold' | 'unsold';
  /**
   * A deadline, not an action: the stage stays until `maTick` is called at or after it.
   */
  stageEndsAt: number;
  /** The version since which its price and stage stand. */
  since: number;
  bid: number | null;
  leader: string | null;
  passed: string[];
  bids: number;
  history: { userId: string; amount: number; at: number }[];
}

export interface MaState {
  code: string;
  hostId: string;
  createdAt: number;
  purgeAt: number;
  phase: 'lobby' | 'auction' | 'final';
  players: Record<string, MaPlayer>;
  /**
   * The setting for the next match. The one being played uses the copy in `snap`.
   */
  budget: number;
  industry: MaIndustry;
  actorId: string | null;
  actorName: string | null;
  maxPlayers: number;
  /**
   * Null until the first start. It stays after the end, so that purses and films of the finished
   * match can still be shown.
   */
  snap: (MaMatch & { budget: number }) | null;
  lot: MaLot | null;
  version: number;
  /**
   * One entry for each film decided, with `userId` null and price 0 when nobody bought it. Entries
   * outlive a buyer who leaves.
   */
  sales: { movieId: string; userId: string | null; price: number }[];
  results: MaResults | null;
  games: number;
  xpAwarded: boolean;
  historySaved: boolean;
  /**
   * By player id, for the pause between two bids of one person.
   */
  lastBidAt: Record<string, number>;
}

type Code = 'invalid' | 'phase' | 'started' | 'full' | 'timer' | 'stale' | 'passed' | 'leader' | 'debounce' | 'budget';
export interface MaRefusal {
  ok: false;
  error: string;
  code: Code;
}
/**
 * Refusals are returned, not thrown, so callers have to look at `ok`.
 */
type Outcome<More = unknown> = ({ ok: true } & More) | MaRefusal;

export const fail = (error: string, code: Code): MaRefusal => ({ ok: false, error, code });
const NOT_HERE = fail('Join the room first.', 'invalid');

/** A text that somebody typed, as one clean line. */
export const maLine = (value: unknown, max: number): string => cleanLine(text(value), max).trim();

/** All but Latin letters, digits and the scripts of India. */
// oxlint-disable-next-line no-misleading-character-class -- It is a range of code points.
const OTHER_SIGNS = /[^A-Za-z0-9 ._\-\u0900-\u0dff]/g;

/** A name as players may bear it, or null. */
export function maName(value: unknown): string | null {
  // Signs are removed before the length is tested, so "A!!" is too short. Removal can leave two
  // spaces side by side: "Ra & Jo" turns into "Ra Jo" by the second replacement.
  const name = maLine(value, 40).replace(OTHER_SIGNS, '').replace(/ +/g, ' ').trim();
  return name.length >= NAME.min && name.length <= NAME.max ? name : null;
}
export const MA_NAME_RULE = `Names are ${NAME.min}–${NAME.max} letters or numbers.`;

const newPlayer = ({ id, name }: { id: string; name: string }, joinedAt: number): MaPlayer => ({ id, name, joinedAt, spent: 0, bids: 0, won: [] });

interface Options {
  budget?: unknown;
  industry?: MaIndustry;
  actorId?: string | null;
  actorName?: string | null;
  maxPlayers?: number;
}

/**
 * The host is the first player. A budget that `maBudget` refuses falls back to the default without
 * an error, and the number of seats is pressed into 2 to 4, so 9 gives 4.
 */
export function maCreate(code: string, host: { id: string; name: string }, now: number, options: Options = {}): MaState {
  return {
    code,
    hostId: host.id,
    createdAt: now,
    purgeAt: now + PURGE_MS,
    phase: 'lobby',
    players: { [host.id]: newPlayer(host, now) },
    budget: maBudget(options.budget) ?? MA_BUDGET_DEFAULT,
    industry: options.industry ?? 'tollywood',
    actorId: options.actorId ?? null,
    actorName: options.actorName ?? null,
    maxPlayers: Math.min(MOST_PLAYERS, Math.max(LEAST_PLAYERS, options.maxPlayers ?? MOST_PLAYERS)),
    snap: null,
    lot: null,
    version: 1,
    sales: [],
    results: null,
    games: 0,
    xpAwarded: false,
    historySaved: false,
    lastBidAt: {},
  };
}

export function maJoin(state: MaState, user: { id: string; name: string }, now: number): Outcome<{ known: boolean }> {
  // Stands before the other checks so that a player who comes back gets in during an auction or
  // into a full room. Nothing changes, so the version stays.
  if (state.players[user.id]) return { ok: true, known: true };
  if (state.phase !== 'lobby') return fail('This auction already started. Catch the next one!', 'started');
  if (Object.keys(state.players).length >= state.maxPlayers) return fail(`Room is full (${state.maxPlayers} players max).`, 'full');
  state.players[user.id] = newPlayer(user, now);
  state.version += 1;
  return { ok: true, known: false };
}

export function maRename(state: MaState, userId: string, typed: unknown): Outcome {
  const player = state.players[userId];
  if (!player) return NOT_HERE;
  // Allowed again in the final phase, as the settings are.
  if (state.phase === 'auction') return fail('Names lock once the auction starts.', 'phase');
  const name = maName(typed);
  if (!name) return fail(MA_NAME_RULE, 'invalid');
  player.name = name;
  state.version += 1;
  return { ok: true };
}

/** Whatever stands before a refused setting holds. */
export function maApplySettings(state: MaState, patch: { budget?: unknown; industry?: unknown; actorId?: unknown; actorName?: unknown }): Outcome {
  if (state.phase === 'auction') return fail('Settings lock during the auction.', 'phase');
  // In a patch, undefined leaves a setting alone; for the hero, null takes the choice away.
  if (patch.budget !== undefined) {
    const budget = maBudget(patch.budget);
    if (budget === null) return fail('Budget must be ₹1–100 Cr.', 'invalid');
    state.budget = budget;
  }
  if (patch.industry !== undefined) {
    if (!isMaIndustry(patch.industry)) return fail('Pick Tollywood, Bollywood or Kollywood.', 'invalid');
    // A hero belongs to an industry, so a new industry drops the chosen one. This has to come
    // before the hero is read, or a patch with both would lose its new hero. Sending the same
    // industry again keeps the hero.
    if (patch.industry !== state.industry) Object.assign(state, { industry: patch.industry, actorId: null, actorName: null });
  }
  if (patch.actorId !== undefined) {
    const { actorId } = patch;
    if (actorId !== null && !(typeof actorId === 'string' && MA_ID.test(actorId))) return fail('Pick a hero from the list.', 'invalid');
    state.actorId = actorId;
    state.actorName = actorId === null ? null : maLine(patch.actorName, 60) || null;
  }
  state.version += 1;
  return { ok: true };
}

/** Nobody has said anything yet. */
const unbid = () => ({ bid: null, leader: null, passed: [], bids: 0, history: [] });

/**
 * `since` is handed in because the caller has just raised the version to it.
 */
const newLot = (idx: number, now: number, since: number): MaLot => ({
  idx,
  stage: 'reveal',
  stageEndsAt: now + REVEAL_MS,
  since,
  ...unbid(),
});

/**
 * Undefined while no lot is up, which callers use as the sign that there is nothing to bid on.
 */
export const curMovie = ({ snap, lot }: MaState): MaFilm | undefined => (lot ? snap?.movies[lot.idx] : undefined);

/** The version rises with whatever changes a film's price or stage; a bid has to know of it. */
function changeLot(state: MaState, change: Partial<MaLot>): void {
  // Raised before `since` is set, so that both bear the new number: from version 7 the two become
  // 8, and a bid made on sight of 7 is stale.
  state.version += 1;
  Object.assign(state.lot!, change, { since: state.version });
}

function showNext(state: MaState, idx: number, now: number): void {
  state.version += 1;
  state.lot = newLot(idx, now, state.version);
}

export function maStart(state: MaState, match: MaMatch, now: number): Outcome {
  // The final phase isn't refused, so the same room can play another match with the players it
  // has.
  if (state.phase === 'auction') return fail('Already running.', 'phase');
  if (Object.keys(state.players).length < LEAST_PLAYERS) return fail('Need at least 2 players.', 'invalid');
  if (!match.movies.length) return fail('This hero has no movies yet.', 'invalid');
  // A deep copy, so that changes to the caller's heroes or scoring can't reach a match under way.
  const snap = JSON.parse(JSON.stringify(match)) as MaMatch;
  // Purses and purchases of the match before are wiped; names and places in the room stay.
  for (const player of Object.values(state.players)) Object.assign(player, { spent: 0, bids: 0, won: [] });
  Object.assign(state, {
    phase: 'auction',
    snap: { ...snap, budget: state.budget },
    sales: [],
    results: null,
    xpAwarded: false,
    historySaved: false,
    lastBidAt: {},
    games: state.games + 1,
  });
  showNext(state, 0, now);
  return { ok: true };
}

/**
 * The frozen purse wins over the setting, since the budget may be changed again once the match is
 * over, and the old sums must still add up.
 */
const purseOf = ({ snap, budget }: MaState) => snap?.budget ?? budget;
/**
 * A leading bid isn't taken off yet; `closeLot` charges it when the film is sold.
 */
export const moneyLeft = (state: MaState, { spent }: MaPlayer): number => purseOf(state) - spent;

export function maNextAmount(state: MaState, kind: MaBidKind): number {
  const film = curMovie(state);
  if (!film) return 0;
  const { bid } = state.lot!;
  // The first bid has one price, whatever the kind. With a purse of 1000 and a base of 50 it is
  // 50; the raises are then 50 and 100, so the next bid is 100 or 150.
  if (bid === null) return maOpeningBid(purseOf(state), film.baseLakh);
  const [small, large] = maIncrements(purseOf(state));
  return bid + (kind === 'large' ? large : small);
}

/** Who can still bid on the film. */
export function maEligible(state: MaState): string[] {
  const { lot } = state;
  if (!lot) return [];
  // Measured by the cheapest next step: whoever can't pay the small raise can't pay the large one
  // either.
  const next = maNextAmount(state, 'small');
  return Object.values(state.players)
    .filter((player) => player.id !== lot.leader && !lot.passed.includes(player.id) && moneyLeft(state, player) >= next)
    .map(({ id }) => id);
}

function closeLot(state: MaState, now: number): void {
  // Settles a film for the leader, or as unsold when there is none, and starts the time for which
  // the outcome is shown.
  const [{ leader, bid }, film] = [state.lot!, curMovie(state)!];
  const buyer = leader === null ? undefined : state.players[leader];
  // A film that already has an entry in `sales` isn't sold or listed again, so nobody is charged
  // twice for one id.
  const again = state.sales.some(({ movieId }) => movieId === film.id);
  const sold = !again && buyer !== undefined && bid !== null && moneyLeft(state, buyer) >= bid;
  if (sold) {
    buyer.spent += bid;
    buyer.won.push({ movieId: film.id, price: bid });
  }
  if (!again) state.sales.push({ movieId: film.id, userId: sold ? buyer.id : null, price: sold ? bid : 0 });
  changeLot(state, { stage: sold ? 'sold' : 'unsold', stageEndsAt: now + HOLD_MS });
}

/**
 * The leader isn't among the eligible, so when all others have passed or can't afford the next
 * raise, the film goes to the leader at once. If nobody has bid, it ends unsold. During the reveal
 * nothing is closed.
 */
const closeIfDecided = (state: MaState, now: number) => {
  if (state.lot?.stage === 'open' && !maEligible(state).length) closeLot(state, now);
};

/**
 * `version` is the one the bidder had on the screen. The price isn't sent along but worked out
 * here from `kind`.
 */
export function maBid(state: MaState, userId: string, version: number, kind: MaBidKind, now: number): Outcome<{ amount: number }> {
  const { phase, lot, snap, players } = state;
  const player = players[userId];
  if (!player) return NOT_HERE;
  if (phase !== 'auction' || !lot || !snap) return fail('No auction running.', 'phase');
  if (lot.stage === 'reveal') return fail('Bidding opens in a sec…', 'phase');
  if (lot.stage !== 'open') return fail('This movie is already decided.', 'phase');
  // The deadline counts even when `maTick` hasn't closed the lot yet.
  if (now >= lot.stageEndsAt) return fail('Too late! The hammer fell.', 'timer');
  // Somebody else's pass in between leaves the price as it was.
  if (version < lot.since || version > state.version) return fail('Someone bid first. Check the new price.', 'stale');
  if (lot.passed.includes(userId)) return fail('You passed on this movie.', 'passed');
  if (lot.leader === userId) return fail("You're already the highest bidder.", 'leader');
  // The first bid passes because of -Infinity. Refused bids don't set the time, so a failed tap
  // doesn't hold up the next one.
  if (now - (state.lastBidAt[userId] ?? -Infinity) < DEBOUNCE_MS) return fail('Easy, one tap at a time!', 'debounce');
  const [amount, left] = [maNextAmount(state, kind), moneyLeft(state, player)];
  if (amount > left) return fail(`Not enough budget. You have ${maFmt(left)} left.`, 'budget');

  player.bids += 1;
  state.lastBidAt[userId] = now;
  // The new price gets the full timer again, however little was left. The newest bid stands first
  // in the history, so the cut at eight drops the oldest.
  changeLot(state, {
    bid: amount,
    leader: userId,
    bids: lot.bids + 1,
    history: [{ userId, amount, at: now }, ...lot.history].slice(0, HISTORY),
    stageEndsAt: now + snap.timerMs,
  });
  // Has to follow the change, since who may still bid depends on the new price and leader.
  closeIfDecided(state, now);
  return { ok: true, amount };
}

export function maPass(state: MaState, userId: string, now: number): Outcome {
  const { phase, lot } = state;
  if (!state.players[userId]) return NOT_HERE;
  if (phase !== 'auction' || !lot) return fail('No auction running.', 'phase');
  // Passing is possible during the reveal, but the lot waits for its opening before it can close.
  if (lot.stage !== 'open' && lot.stage !== 'reveal') return fail('This movie is already decided.', 'phase');
  // Otherwise the film could go to somebody who has declined it.
  if (lot.leader === userId) return fail("You're the highest bidder. You can't pass.", 'leader');
  if (lot.passed.includes(userId)) return fail('Already passed.', 'passed');
  lot.passed.push(userId);
  // `since` stays as it is, because a pass changes no price.
  state.version += 1;
  closeIfDecided(state, now);
  return { ok: true };
}

/** Gone for good: what they own goes back, and where they led, the bidding opens anew, also for those whom its price had put off. */
export function maLeave(state: MaState, userId: string, now: number): void {
  const { players, lot, snap } = state;
  if (!players[userId]) return;
  // Goes first, so that the check at the end no longer counts the one who left. Their sales stay
  // listed, which keeps those films from being put down as unsold.
  delete players[userId];
  state.version += 1;
  if (lot?.stage === 'open' && lot.leader === userId) {
    // Clearing the bids also clears the passes, and the timer starts afresh. With nobody left who
    // can pay the opening bid, the next line closes the film unsold.
    changeLot(state, { ...unbid(), stageEndsAt: now + snap!.timerMs });
  }
  closeIfDecided(state, now);
}

export function maResults(state: MaState): MaResults | null {
  const { results, snap, players, sales } = state;
  // Results once stored are returned as they are, so somebody who leaves after the end doesn't
  // change them. Before the first match there are none, and the answer is null.
  if (results || !snap) return results;
  const scored = maScore(snap, Object.values(players), purseOf(state));
  // What a player bought who has left was wanted, and what never came up might have been.
  return { ...scored, unsold: scored.unsold.filter((film) => sales.some(({ movieId, userId }) => movieId === film.movieId && userId === null)) };
}

/** The clock of the film on the table. True when it changed something. */
export function maTick(state: MaState, now: number): boolean {
  const { phase, lot, snap } = state;
  // A call before the deadline does nothing. A call that comes very late moves one stage, and the
  // next deadline counts from `now`, so no film is skipped.
  if (phase !== 'auction' || !lot || !snap || now < lot.stageEndsAt) return false;
  if (lot.stage === 'reveal') {
    changeLot(state, { stage: 'open', stageEndsAt: now + snap.timerMs });
    // All may have passed during the reveal; then the film is closed in the same tick instead of
    // waiting out its timer.
    closeIfDecided(state, now);
  } else if (lot.stage === 'open') {
    closeLot(state, now);
  } else if (lot.idx + 1 < snap.movies.length) {
    showNext(state, lot.idx + 1, now);
  } else {
    // `maResults` is worked out before the assignment takes place, from the finished sales, and
    // stored from then on.
    Object.assign(state, { phase: 'final', lot: null, results: maResults(state) });
    state.version += 1;
  }
  return true;
}

/**
 * Picks fields by name instead of spreading, so that whatever else a `MaFilm` carries isn't sent
 * along.
 */
const shown = ({ id, title, year, posterUrl }: MaMovie): MaMovie => ({ id, title, year, posterUrl });
const LOST: Omit<MaMovie, 'id'> = { title: '?', year: 0, posterUrl: null };

/** The room as one person may see it. Verdicts, gross and base prices stay behind until the end. */
export function maView(state: MaState, viewer: string, serverNow: number) {
  const { code, hostId, phase, version, budget, industry, actorId, actorName, maxPlayers, snap, lot, sales, games } = state;
  const players = Object.values(state.players).sort((a, b) => a.joinedAt - b.joinedAt);
  const [film, me] = [curMovie(state), state.players[viewer]];
  const nameOf = (id: string) => state.players[id]?.name ?? 'roaster';
  const statusOf = ({ id }: MaFilm, i: number) => {
    // The film on the table stays `live` while its outcome is shown. At index 2, films 0 and 1 are
    // looked up in the sales and film 3 is `next`.
    if (i >= lot!.idx) return i === lot!.idx ? 'live' : 'next';
    return sales.some(({ movieId, userId }) => movieId === id && userId) ? 'sold' : 'unsold';
  };
  return {
    game: 'movie-auction',
    code,
    hostId,
    phase,
    version,
    serverNow,
    settings: { budget, industry, actorId, actorName, maxPlayers, mode: 'movie' },
    minBid: maMinBid(budget),
    increments: maIncrements(budget),
    actor: snap?.actor ?? null,
    totalLots: snap?.movies.length ?? 0,
    timerMs: snap?.timerMs ?? TIMER_MS,
    lineup: phase === 'auction' && snap && lot ? snap.movies.map((movie, i) => ({ ...shown(movie), status: statusOf(movie, i) })) : [],
    players: players.map((player) => ({
      id: player.id,
      name: player.name,
      budget: moneyLeft(state, player),
      spent: player.spent,
      count: player.won.length,
      movies: player.won.map(({ movieId, price }) => {
        // Should the film not be found in the match, a placeholder keeps the purchase and its
        // price in the list.
        const movie = snap?.movies.find(({ id }) => id === movieId);
        return { ...(movie ? shown(movie) : { id: movieId, ...LOST }), price };
      }),
    })),
    lot:
      lot && film
        ? {
            idx: lot.idx,
            stage: lot.stage,
            stageEndsAt: lot.stageEndsAt,
            movie: shown(film),
            bid: lot.bid,
            leader: lot.leader,
            leaderName: lot.leader && nameOf(lot.leader),
            opening: maOpeningBid(purseOf(state), film.baseLakh),
            nextSmall: maNextAmount(state, 'small'),
            nextLarge: maNextAmount(state, 'large'),
            passed: [...lot.passed],
            bids: lot.bids,
            history: lot.history.map((line) => ({ ...line, name: nameOf(line.userId) })),
          }
        : null,
    me: me ? { budget: moneyLeft(state, me), passed: lot?.passed.includes(viewer) ?? false, leader: lot?.leader === viewer } : null,
    results: phase === 'final' ? state.results : null,
    games,
  };
}
