/*
 * Connects the Movie Auction rules to the live room. Each handler that makes or reads a move first
 * calls opened for a copy of the stored auction, lets a rule function change that copy, and then
 * either wraps it with closed or gives back the match it received. closed derives phase, turn and
 * deadline from the auction, so those three stay in step with it. The lobby and start both ask
 * chosen for the hero, so they agree on whether one is picked.
 */
import { rng, textSeed } from '@/core/chance';
import { type Field, fitting, maybe, oneOf, whole } from '../rooms/fields';
import type { Values } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { heroOf } from './heroes';
import { MA_SETTINGS } from './maChecks';
import { MA_BUDGET_DEFAULT, MA_INDUSTRIES, maBudget, maIncrements, maMinBid } from './maMoney';
import { MA_ID, maApplySettings, maBid, maCreate, maJoin, maLeave, maPass, maRename, type MaRefusal, maResults, maStart, type MaState, maTick, maView } from './maRules';
import { MA_SCORING } from './maScore';

/**
 * The phase is held here as well as inside the auction, and the match can be final while its
 * auction is not; opened then brings the auction up to date.
 */
interface AuctionMatch extends Match {
  phase: 'auction' | 'final';
  auction: MaState;
}

/**
 * A value that maBudget does not accept reaches the field reader as undefined, not null.
 */
const budget: Field<number> = { first: MA_BUDGET_DEFAULT, read: (value) => maBudget(value) ?? undefined };

/**
 * For actorId only the shape of the text is tested here. Whether such a hero exists and fits the
 * industry is decided by chosen.
 */
const settings = {
  budget,
  industry: oneOf(...MA_INDUSTRIES),
  actorId: maybe(fitting<string>('', (value) => typeof value === 'string' && MA_ID.test(value))),
};

const frames = {
  /** `version` is that of the price which the bidder saw. */
  bid: { kind: oneOf('open', 'small', 'large'), version: whole(0, 1e9) },
  pass: {},
};

type At = Table<Values<typeof settings>>;

/** The hero that the room has chosen; none while they are of another industry. */
function chosen({ industry, actorId }: Values<typeof settings>) {
  const hero = heroOf(actorId);
  // If the settings say bollywood but still hold the id of a tollywood hero, the hero is found,
  // the industries differ and the result is undefined.
  return hero?.industry === industry ? hero : undefined;
}

/** A copy to work on, with the clock and the names that hold now. */
function opened({ auction, phase, due }: AuctionMatch, { players }: Pick<At, 'players'>): MaState {
  // The rule functions change their argument in place, so without this copy a refused move could
  // leave marks on the stored match. Going through JSON means that the state must be plain data: a
  // Date would come back as text.
  const state = JSON.parse(JSON.stringify(auction)) as MaState;
  // The room's deadline wins over the one stored in the lot, so a deadline that the room has moved
  // also moves the end of the stage.
  if (state.lot && due) state.lot.stageEndsAt = due;
  // The results are worked out before Object.assign clears the lot, so they still see the auction
  // as it stood.
  if (phase === 'final' && state.phase !== 'final') Object.assign(state, { phase, lot: null, results: maResults(state) });
  for (const { id, name } of players) if (state.players[id] && state.players[id].name !== name) maRename(state, id, name);
  return state;
}

/**
 * A lot with idx 3 gives turn 4. With no lot left, a match of ten movies gives turn 11 and no
 * deadline. Without a lot the snap must exist, so call this only once maStart has succeeded.
 */
const closed = (auction: MaState): AuctionMatch => ({
  phase: auction.phase === 'final' ? 'final' : 'auction',
  turn: (auction.lot?.idx ?? auction.snap!.movies.length) + 1,
  due: auction.lot?.stageEndsAt ?? null,
  auction,
});

const refused = (refusal: MaRefusal, who: string, { tell }: At) => tell({ type: 'bidFail', error: refusal.error, code: refusal.code }, { to: who });

export const movieAuctionRoom: LiveGame<{ state: AuctionMatch; frames: typeof frames; settings: typeof settings }> = {
  players: [2, 4],
  settings,
  frames,

  // The order matters: seats first, then the settings, then maStart on the finished auction. Join
  // times rise by one in seat order, so with now at 1000 the second player joins at 1001.
  start(at, last) {
    const { players, now, chance } = at;
    const hero = chosen(at.settings);
    if (!hero) return at.refuse('Pick a hero first.');
    const auction = maCreate('', players[0]!, now);
    players.forEach((player, i) => maJoin(auction, player, now + i));
    // A phone may still hold what it saw of the match before.
    Object.assign(auction, { version: last?.auction.version ?? 1, games: last?.auction.games ?? 0 });
    const set = maApplySettings(auction, { ...at.settings, actorName: hero.name });
    const { films, ...actor } = hero;
    // A hero with fewer films than moviesPerMatch simply gives a shorter match, as slice takes
    // what there is.
    const movies = chance.shuffled(films).slice(0, MA_SETTINGS.moviesPerMatch);
    // Refused settings are passed on as the outcome of the start, so both kinds of failure end in
    // the one refusal below.
    const started = set.ok ? maStart(auction, { actor, movies, timerMs: 1000 * MA_SETTINGS.timerSeconds, scoring: MA_SCORING }, now) : set;
    return started.ok ? closed(auction) : at.refuse(started.error);
  },

  act: {
    bid(state, { who, version, kind }, at) {
      const auction = opened(state, at);
      const bid = maBid(auction, who, version, kind, at.now);
      if (!bid.ok) {
        refused(bid, who, at);
        // The working copy is dropped and the match stays as it was.
        return state;
      }
      at.tell({ type: 'bid', userId: who });
      return closed(auction);
    },
    pass(state, { who }, at) {
      const auction = opened(state, at);
      const pass = maPass(auction, who, at.now);
      if (pass.ok) return closed(auction);
      refused(pass, who, at);
      return state;
    },
  },

  tick(state, at) {
    const auction = opened(state, at);
    // When nothing was due, the copy goes, along with any new names in it; the next call to opened
    // applies those again.
    return maTick(auction, at.now) ? closed(auction) : state;
  },

  leave(state, who, at) {
    const auction = opened(state, at);
    maLeave(auction, who, at.now);
    return closed(auction);
  },

  view(state, who, at) {
    // The room knows better who is here and what time it is.
    const { version, actor, totalLots, lineup, players, lot, me, results } = maView(opened(state, at), who, at.now);
    // The fields are named one by one, so a new field of maView does not reach the players until
    // it is added here.
    return { version, actor, totalLots, lineup, players, lot, me, results };
  },

  // While maResults has nothing to give, the list of scores is empty.
  scores: ({ auction }) => (maResults(auction)?.players ?? []).map(({ id, total }) => ({ id, score: total })),
  lobby,

  /** Bids as far as its own taste goes: the same film is a must for one and nothing to another. */
  bot({ lot, me, settings: { budget: purse }, version }, who, { chance }) {
    // The bot makes no move while it leads, so it does not outbid itself.
    if (!lot || !me || lot.stage !== 'open' || me.leader || me.passed) return null;
    // The seed is made of player and movie, so the taste for a film stays the same from one call
    // to the next and the limit does not jump about during a lot.
    const taste = rng(textSeed(who + lot.movie.id))();
    // With a purse of 1000, an opening of 50 and a taste of 0.5, the limit is 50 + 350 × 0.25 =
    // 137.5. Squaring pulls middling tastes down, so high limits are rarer. The bot's remaining
    // budget caps it.
    const most = Math.min(me.budget, lot.opening + purse * 0.35 * taste * taste);
    if (lot.nextSmall > most) return { type: 'pass' };
    return { type: 'bid', version, kind: lot.bid === null ? 'open' : lot.nextLarge <= most && chance.next() < 0.25 ? 'large' : 'small' };
  },
};

/**
 * A hero who does not fit the industry is shown as none, although the settings still hold the id.
 * This is a function declaration, so the room object above can already refer to it.
 */
function lobby(chosenSettings: Values<typeof settings>) {
  const hero = chosen(chosenSettings);
  return {
    settings: { ...chosenSettings, actorId: hero?.id ?? null, actorName: hero?.name ?? null, maxPlayers: MA_SETTINGS.maxPlayers, mode: 'movie' },
    minBid: maMinBid(chosenSettings.budget),
    increments: maIncrements(chosenSettings.budget),
    timerMs: 1000 * MA_SETTINGS.timerSeconds,
  };
}
