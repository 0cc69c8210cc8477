/*
 * Runs the auction as a set of functions that take a state and return the next one. `start` deals
 * the lots and pauses; `tick` opens a lot, calls it twice and lets the hammer fall; then comes a
 * pause again, until nothing can be sold and the vote or the result follows. Players act through
 * `act`, and `leave` and `silent` keep the game going without them. `due` is the time of the next
 * tick, so a step that changes the stage has to set it too. `view` decides what each player gets
 * to see.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { rng, textSeed } from '@/core/chance';
import { isRecord, text } from '@/core/records/readers';
import { cleanLine, type Field, fitting, line, oneOf, type Values, whole } from '../rooms/fields';
import { freshFirst } from '../rooms/freshFirst';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { blockOf, type Lot, lotsFor, maxBid, purseFor, ratingOf, scoreOf, squadFor, stepsAt, type Won } from './auctionRules';
import { type AuctionMode, DESI_PACKS, fmt, RESET_CHOICES, SQUAD_CHOICES, VOTE_MS } from './auctionView';

export interface AuctionBank {
  cricketers: readonly Lot[];
  packs: Record<string, readonly Lot[]>;
}

interface Custom {
  emoji: string;
  title: string;
  byId: string;
}

/**
 * The lot on the floor. Its stage goes from open, perhaps by way of rtm, to sold or unsold, and
 * then `pause` clears it.
 */
interface Live {
  lot: Lot;
  /**
   * Null together with `leader` until the first bid, which is for the base price.
   */
  bid: number | null;
  leader: string | null;
  bids: number;
  /**
   * How often the lot has been called since the last bid: 0, 1 or 2. Each bid sets it back to 0.
   */
  call: number;
  /**
   * How many late bids have restarted the clock on this lot, up to `MOST_SNIPES`.
   */
  snipes: number;
  stage: 'open' | 'rtm' | 'sold' | 'unsold';
  startedAt: number;
  /** When the hammer falls, unless somebody bids. */
  endsAt: number;
  passed: string[];
  /**
   * Kept in full, because `mayMatch` finds the losing bidders in it. Only the view cuts it down to
   * the last few.
   */
  history: { userId: string; amount: number; at: number }[];
  /**
   * Set when somebody matches the price; `sell` marks the purchase as a match by it. `rtmFrom` is
   * the leader who lost the lot that way.
   */
  rtmBy: string | null;
  rtmFrom: string | null;
}

interface Member {
  purse: number;
  won: Won[];
  /**
   * One match for each player in the whole auction; using it sets this to false.
   */
  rtmLeft: boolean;
}

interface AuctionMatch extends Match {
  phase: 'auction' | 'vote' | 'final';
  mode: AuctionMode;
  squad: number;
  purse: number;
  round: 1 | 2;
  lotNo: number;
  total: number;
  queue: Lot[];
  unsold: Lot[];
  /**
   * The lowest base of the whole deal. It stays the same after that lot has gone, so the limits on
   * bids are reckoned from one figure throughout.
   */
  cheapest: number;
  dearest: number;
  live: Live | null;
  /**
   * Only those still in the game. Whoever leaves is taken out, so a look-up by an id from `sales`
   * or `history` can come back empty.
   */
  people: Record<string, Member>;
  sales: { lot: Lot; userId: string; price: number; bids: number; rtm: boolean; round: number }[];
  /**
   * From the voter's id to the id they voted for, so a second vote replaces the first.
   */
  votes: Record<string, string>;
  line: { id: number; kind: string; text: string; at: number };
}

const MOST_CUSTOM = 40;
/** Lots that players wrote themselves; they come by a request of their own. */
const custom: Field<Custom[]> = {
  first: [],
  fixed: true,
  // Takes the list as a whole or not at all: more than 40 lots, one entry that is no record, or
  // one title that is banned or under 3 characters after cleaning gives undefined. An empty emoji
  // isn't an error and becomes a present.
  read(value) {
    if (!Array.isArray(value) || value.length > MOST_CUSTOM || !value.every(isRecord)) return undefined;
    const lots = value.map(({ emoji, title, byId }) => ({ emoji: cleanLine(text(emoji), 4) || '🎁', title: cleanLine(text(title), 40), byId: text(byId) }));
    return lots.some(({ title }) => title.length < 3 || findBannedTerms(title).length) ? undefined : lots;
  },
};

/**
 * `squadSize` accepts the sizes of all modes, since a field doesn't know which mode was picked;
 * `start` checks it against the mode. 7000 is put first and filtered out of the rest, so it is
 * listed once.
 */
const settings = {
  mode: oneOf('ipl', 'desi', 'anything'),
  pack: oneOf(...DESI_PACKS.map(({ id }) => id)),
  squadSize: oneOf(...new Set(Object.values(SQUAD_CHOICES).flat())),
  resetMs: oneOf(7000, ...RESET_CHOICES.filter((ms) => ms !== 7000)),
  auctioneer: oneOf('auto', 'host'),
  rtm: fitting<boolean>(true, (value) => typeof value === 'boolean'),
  custom,
};
/**
 * These check only the shape and range of what a phone sends. Whether a step or a target fits the
 * game is decided in `act`.
 */
const frames = { bid: { step: whole(0, 200), price: whole(0, 1e6) }, pass: {}, rtm: {}, next: {}, hammer: {}, end: {}, vote: { target: line(60) } };

type At = Table<Values<typeof settings>, AuctionBank>;

const GAP_MS = 2200;
const SOLD_MS = 3600;
const RTM_MS = 4000;
const LATE_MS = 2000;
const MOST_SNIPES = 5;
const HISTORY = 8;
const SHOWN_SALES = 6;

const nameOf = ({ players }: At, id: string | null) => players.find((player) => player.id === id)?.name ?? 'Somebody';

/**
 * The id grows with each line, so the same words said twice still count as a new line. Id 0 is the
 * empty line from the start, which the view leaves out.
 */
const say = (state: AuctionMatch, kind: string, text: string, { now }: At): AuctionMatch => ({ ...state, line: { id: state.line.id + 1, kind, text, at: now } });
/**
 * Needs a lot on the floor; with `live` null it would make one that holds nothing but the change.
 */
const withLive = (state: AuctionMatch, change: Partial<Live>): AuctionMatch => ({ ...state, live: { ...state.live!, ...change } });

/**
 * The most that a member may bid now, from the purse, the places already filled, the squad size
 * and the cheapest base. `who` must still be in `people`.
 */
const limitOf = (state: AuctionMatch, who: string) => {
  const { purse, won } = state.people[who]!;
  return maxBid(purse, won.length, state.squad, state.cheapest);
};
/**
 * Gives the reason why this lot can't go to `who`, or null if it can.
 */
const blocked = (state: AuctionMatch, who: string, lot: Lot) => blockOf(lot, state.people[who]!.won, state.squad, limitOf(state, who));
/** Squads only fill and purses only empty: what fits nobody now never will. */
const sellable = (state: AuctionMatch, lots: readonly Lot[]) => lots.filter((lot) => Object.keys(state.people).some((id) => !blocked(state, id, lot)));

/** When the clock is looked at next: at each call, and when the hammer falls. */
function callAt({ bids, call, endsAt }: Live, resetMs: number): number {
  // With 7000 ms on the clock the first call comes 3500 ms before the end and the second 1750 ms
  // before it. Without a bid there is nothing to call, so the next look is at the end itself.
  if (!bids || call >= 2) return endsAt;
  return endsAt - resetMs * (call === 0 ? 0.5 : 0.25);
}
/** After a break in the line the room waits longer than the lot knows. */
const hammerAt = ({ live, due }: AuctionMatch): number => Math.max(live!.endsAt, due ?? 0);
/**
 * Reads `call`, `bids` and `endsAt` from the lot, so it has to come after the change to them.
 */
const clocked = (state: AuctionMatch, { settings: { resetMs } }: At): AuctionMatch => ({ ...state, due: callAt(state.live!, resetMs) });

/** Without a squad there is nothing to vote for. */
function openVote(state: AuctionMatch, at: At): AuctionMatch {
  // Covers both a table of two and an auction where nothing was sold: they go straight to the
  // result.
  if (allVoted(state, at)) return finish(state);
  const closed: AuctionMatch = { ...state, phase: 'vote', live: null, turn: state.turn + 1, due: at.now + VOTE_MS };
  return say(closed, 'end', 'That is the last hammer. Vote for the best squad!', at);
}

/** The host opens each lot. Nobody waits for one whose phone is silent. */
const isHeld = ({ settings: { auctioneer }, players, hostId }: At) => auctioneer === 'host' && players.some(({ id, away }) => id === hostId && !away);

/** Between two lots. */
function pause(state: AuctionMatch, at: At): AuctionMatch {
  // Without a time no tick comes, so the lot waits for the host's `next`.
  const next = { live: null, due: isHeld(at) ? null : at.now + GAP_MS };
  const queue = sellable(state, state.queue);
  if (queue.length) return { ...state, ...next, queue };
  // The second round is made of what stayed unsold in the first and still fits somebody. In round
  // 2 the list is empty here, so the auction ends once the queue does.
  const unsold = state.round === 1 ? sellable(state, state.unsold) : [];
  if (!unsold.length) return openVote(state, at);
  return say({ ...state, ...next, round: 2, queue: at.chance.shuffled(unsold), unsold: [] }, 'round2', 'Second chance for the unsold. Bargains, anyone?', at);
}

/** The next lot may have waited for a host who has gone. */
const unlessDeserted = (state: AuctionMatch, at: At): AuctionMatch => (state.phase === 'auction' && !state.live && state.due === null ? pause(state, at) : state);

/** Nobody has said anything yet. */
const UNBID = { bid: null, leader: null, bids: 0, call: 0, snipes: 0, stage: 'open', passed: [], history: [], rtmBy: null, rtmFrom: null } as const satisfies Partial<Live>;

function openLot(state: AuctionMatch, at: At): AuctionMatch {
  const [lot, ...queue] = state.queue;
  // An empty queue goes back through `pause`, which starts the second round or ends the selling.
  if (!lot) return pause(state, at);
  const { now } = at;
  const endsAt = now + at.settings.resetMs;
  const live: Live = { ...UNBID, lot, startedAt: now, endsAt };
  // `due` is the end itself, as no call can come before the first bid.
  const opened: AuctionMatch = { ...state, live, queue, lotNo: state.lotNo + 1, turn: state.turn + 1, due: endsAt };
  return say(opened, 'open', `${lot.title}. Who opens at ${fmt(state.mode, lot.base)}?`, at);
}

function sell(state: AuctionMatch, at: At): AuctionMatch {
  const { lot, leader, bid, bids, rtmBy } = state.live!;
  // The leader may have left the game, so the look-up can fail; then the lot counts as unsold and
  // no purse is touched.
  const buyer = leader === null ? undefined : state.people[leader];
  const until = { endsAt: at.now + SOLD_MS };
  if (!buyer || bid === null) {
    const unsold = withLive({ ...state, unsold: [...state.unsold, lot], due: until.endsAt }, { stage: 'unsold', ...until });
    return say(unsold, 'unsold', `${lot.title}: unsold. Brutal.`, at);
  }
  const rtm = rtmBy !== null;
  // This is the one place where money leaves a purse. A bid by itself takes nothing.
  const owner = { ...buyer, purse: buyer.purse - bid, won: [...buyer.won, { lot, price: bid, rtm }] };
  const sold: AuctionMatch = {
    ...state,
    people: { ...state.people, [leader!]: owner },
    sales: [...state.sales, { lot, userId: leader!, price: bid, bids, rtm, round: state.round }],
    due: until.endsAt,
  };
  return say(withLive(sold, { stage: 'sold', ...until }), 'sold', `Sold to ${nameOf(at, leader)} for ${fmt(state.mode, bid)}!`, at);
}

/** Who lost the bidding and may still take the lot at its price. */
const mayMatch = (state: AuctionMatch) => {
  const { lot, leader, bid, history } = state.live!;
  // A set, since somebody who bid four times is still one candidate.
  const bidders = new Set(history.map(({ userId }) => userId));
  // The check on `people` has to come first: a bidder may have left, and `limitOf` needs a member.
  return [...bidders].filter((id) => id !== leader && state.people[id]?.rtmLeft && limitOf(state, id) >= bid! && !blocked(state, id, lot));
};

function hammerFalls(state: AuctionMatch, at: At): AuctionMatch {
  const { leader, lot } = state.live!;
  // Without a leader, with matching switched off, or with nobody able to match, the lot is decided
  // at once.
  if (!leader || !at.settings.rtm || !mayMatch(state).length) return sell(state, at);
  const endsAt = at.now + RTM_MS;
  return say(withLive({ ...state, due: endsAt }, { stage: 'rtm', endsAt }), 'rtm', `Right to match on ${lot.title}?`, at);
}

/** Once nobody else can say anything the hammer needn't wait. */
function unlessDecided(state: AuctionMatch, at: At): AuctionMatch {
  const { live } = state;
  if (live?.stage !== 'open') return state;
  // The lowest price that would be taken next: the base on a fresh lot, else the bid plus the
  // smallest step.
  const price = live.bid === null ? live.lot.base : live.bid + stepsAt(state.mode, live.bid)[0]!;
  // The leader, those who have passed, those whose squad can't take the lot and those who can't
  // pay the next price no longer count. If nobody is left the hammer falls early, also on a lot
  // without a bid when all have passed.
  const open = Object.keys(state.people).some((id) => id !== live.leader && !live.passed.includes(id) && !blocked(state, id, live.lot) && limitOf(state, id) >= price);
  return open ? state : hammerFalls(state, at);
}

/** A bid goes with its bidder, and the lot opens anew, also for those whom its price had put off. */
function withoutGoneLeader(state: AuctionMatch, at: At): AuctionMatch {
  const { live, people } = state;
  // A lot that is already sold or unsold keeps its stage and is cleared by the next pause.
  if (!live?.leader || people[live.leader] || (live.stage !== 'open' && live.stage !== 'rtm')) return state;
  // `UNBID` also empties the passes and the calls and ends a running match, so all who stay start
  // level with a full clock.
  return clocked(withLive(state, { ...UNBID, endsAt: at.now + at.settings.resetMs }), at);
}

const voters = (state: AuctionMatch) => Object.keys(state.people).length;
/** Whoever bought nothing has no squad to vote for. */
const mayVote = ({ people }: AuctionMatch, who: string, target?: string) =>
  Object.entries(people).some(([id, { won }]) => id !== who && won.length > 0 && (target === undefined || id === target));
/** Of two players each could only help the other. Nobody waits for those who are away. */
const allVoted = (state: AuctionMatch, { players }: At) => voters(state) < 3 || players.every(({ id, away }) => away || state.votes[id] || !mayVote(state, id));
const unlessAllVoted = (state: AuctionMatch, at: At) => (state.phase === 'vote' && allVoted(state, at) ? finish(state) : state);
const votesFor = (state: AuctionMatch, id: string) => Object.values(state.votes).filter((target) => target === id).length;

function standingsOf(state: AuctionMatch) {
  const all = Object.entries(state.people).map(([id, { purse, won }]) => {
    const rating = ratingOf(state.mode, won, state.squad, state.dearest);
    const votes = votesFor(state, id);
    const spent = won.reduce((sum, { price }) => sum + price, 0);
    const profit = won.reduce((sum, { lot }) => sum + lot.value, 0) - spent;
    // The most votes that one player can get is one from each of the others, so the score is given
    // the number of players less one: 3 at a table of four.
    return { id, score: scoreOf(rating, votes, voters(state) - 1), votes, spent, purse, lots: won.length, rating, profit };
  });
  // Equal scores are settled by profit, the worth of the lots less what was paid for them.
  return all.sort((a, b) => b.score - a.score || b.profit - a.profit);
}

function awardsOf(state: AuctionMatch, at: At) {
  const { sales, mode } = state;
  // `toSorted` leaves the sales in the state untouched. On a tie the earlier sale stays in front,
  // and with no sales at all this is undefined.
  const best = (value: (sale: AuctionMatch['sales'][number]) => number) => sales.toSorted((a, b) => value(b) - value(a))[0];
  const [steal, splash, war] = [best(({ lot, price }) => lot.value - price), best(({ price }) => price), best(({ bids }) => bids)];
  // The two with the most votes. The award below needs a clear lead, so with 2 votes each nobody
  // gets it.
  const [loved, next] = standingsOf(state).toSorted((a, b) => b.votes - a.votes);
  // Gives a list of one or none, so an award without a winner drops out when the lists are spread
  // together.
  const award = (id: string, emoji: string, label: string, userId: string | undefined, detail: string) => (userId ? [{ id, emoji, label, userId, name: nameOf(at, userId), detail }] : []);
  return [
    ...award('steal', '🧠', 'Steal of the day', steal && steal.lot.value > steal.price ? steal.userId : undefined, `${steal?.lot.title} for ${fmt(mode, steal?.price ?? 0)}, worth ${fmt(mode, steal?.lot.value ?? 0)}`),
    ...award('splash', '💸', 'Biggest cheque', splash?.userId, `${fmt(mode, splash?.price ?? 0)} for ${splash?.lot.title}`),
    ...award('war', '🔥', 'Won the bid war', war && war.bids >= 5 ? war.userId : undefined, `${war?.lot.title} after ${war?.bids} bids`),
    ...award('loved', '🗳️', 'Dressing-room favourite', loved && loved.votes > (next?.votes ?? 0) ? loved.id : undefined, `${loved?.votes} vote${loved?.votes === 1 ? '' : 's'}`),
  ];
}

/**
 * With no time set, no further tick is asked for.
 */
const finish = (state: AuctionMatch): AuctionMatch => ({ ...state, phase: 'final', live: null, due: null });
const isOpen = (state: AuctionMatch) => state.phase === 'auction' && state.live?.stage === 'open';
/** A small copy: everybody gets all of them with every bid. */
const short = ({ id, emoji, title, role, overseas, rating, value }: Lot) => ({ id, emoji, title, role, overseas, rating, value });

export const auctionRoom: LiveGame<{ state: AuctionMatch; frames: typeof frames; settings: typeof settings; bank: AuctionBank }> = {
  players: [2, 12],
  settings,
  frames,
  hostOnly: ['next', 'hammer', 'end'],

  start(at) {
    const { players, settings: chosen, bank, chance } = at;
    const { mode, pack } = chosen;
    const own = chosen.custom.map(({ emoji, title, byId }, i): Lot => {
      // A lot that a player wrote gets its price and its hidden worth by chance: a draw of 3 gives
      // a base of 50, and a second draw of 4 a worth of 50 * 6 = 300.
      const base = 10 * (2 + chance.below(6));
      return { id: `own-${i}`, emoji, title, sub: '', base, value: base * (2 + chance.below(9)), byId };
    });
    // The mix and the anything mode draw on all packs; otherwise only the chosen one is used.
    const packs = pack === 'mix' || mode === 'anything' ? Object.values(bank.packs).flat() : bank.packs[pack]!;
    const known = mode === 'ipl' ? bank.cricketers : packs;
    // The players' own lots stand in front so that the cut below reaches the bank's lots first. In
    // ipl mode they are left out.
    const all = [...(mode === 'ipl' ? [] : own), ...freshFirst(known, ({ id }) => id, at)];
    const sizes = SQUAD_CHOICES[mode];
    // A size that this mode doesn't offer becomes its first choice, and `squadFor` lowers the size
    // further when there are too few lots for everybody.
    const squad = squadFor(players.length, sizes.includes(chosen.squadSize) ? chosen.squadSize : sizes[0]!, all.length);
    // Cut first and shuffled afterwards: the other way round, the order that `freshFirst` made
    // would be lost before the cut.
    const queue = chance.shuffled(all.slice(0, lotsFor(players.length, squad, all.length)));
    const purse = purseFor(mode, squad);
    const state: AuctionMatch = {
      phase: 'auction',
      turn: 0,
      due: null,
      mode,
      squad,
      purse,
      round: 1,
      lotNo: 0,
      total: queue.length,
      queue,
      unsold: [],
      cheapest: Math.min(...queue.map(({ base }) => base)),
      dearest: Math.max(...queue.map(({ value }) => value)),
      live: null,
      people: Object.fromEntries(players.map(({ id }) => [id, { purse, won: [], rtmLeft: true }])),
      sales: [],
      votes: {},
      line: { id: 0, kind: '', text: '', at: at.now },
    };
    return pause(state, at);
  },

  act: {
    // A refusal returns the state unchanged and tells the bidder alone. The checks run from the
    // clock through the price to the squad and the purse, and only a bid that passes them all is
    // told to the table.
    bid(state, { who, step, price }, at) {
      const { live } = state;
      const no = (error: string) => {
        at.tell({ type: 'bidFail', error }, { to: who });
        return state;
      };
      if (!state.people[who]) return state;
      // Checked against the time as well as the stage, because a bid can arrive after the end but
      // before the tick that closes the lot.
      if (!isOpen(state) || !live || at.now >= hammerAt(state)) return no('Too late! The hammer fell.');
      // Two quick taps are one bid.
      if (live.leader === who) return price === live.bid ? state : no('You lead already.');
      if (live.passed.includes(who)) return no('You passed on this one.');
      // On a fresh lot the step is ignored and the base counts. Later a bid of 200 with a step of
      // 25 makes 225, and the phone must have sent 225 as its price.
      const amount = live.bid === null ? live.lot.base : live.bid + step;
      // It has to be the price that the bidder saw.
      if (amount !== price || (live.bid !== null && !stepsAt(state.mode, live.bid).includes(step))) return no('Someone bid first. Check the new price.');
      const why = blocked(state, who, live.lot);
      if (why) return no(why);
      if (amount > limitOf(state, who)) return no('That would leave too little for the rest of your squad.');
      const isLate = live.bids > 0 && hammerAt(state) - at.now < LATE_MS;
      const sniped = isLate && live.snipes < MOST_SNIPES;
      // A bid with 1500 ms left and 2 late ones so far brings back the full 7000 ms. With 5
      // already used, the bid counts but the 1500 ms stay.
      const endsAt = isLate && !sniped ? hammerAt(state) : at.now + at.settings.resetMs;
      at.tell({ type: 'bid', userId: who, sniped });
      const history = [...live.history, { userId: who, amount, at: at.now }];
      const raised = withLive(state, { bid: amount, leader: who, bids: live.bids + 1, call: 0, snipes: live.snipes + Number(sniped), endsAt, history });
      // The clock is set before the check for a decision: if the hammer falls at once, that step
      // sets its own `due`, which must not be overwritten.
      return unlessDecided(clocked(sniped ? say(raised, 'snipe', 'A late one! The clock goes on.', at) : raised, at), at);
    },
    pass(state, { who }, at) {
      const { live } = state;
      // The leader can't pass, since their bid would still stand.
      if (!isOpen(state) || !state.people[who] || live!.leader === who || live!.passed.includes(who)) return state;
      return unlessDecided(withLive(state, { passed: [...live!.passed, who] }), at);
    },
    rtm(state, { who }, at) {
      // The list is worked out afresh, so somebody whose purse or squad doesn't allow the match is
      // turned away here too.
      if (state.live?.stage !== 'rtm' || !mayMatch(state).includes(who)) return state;
      const people = { ...state.people, [who]: { ...state.people[who]!, rtmLeft: false } };
      // `leader` changes before the sale, so `sell` charges the one who matches, at the price that
      // stood. The stage is then sold, which shuts out any second match.
      return sell(withLive({ ...state, people }, { rtmBy: who, rtmFrom: state.live.leader, leader: who }), at);
    },
    next: (state, _, at) => (state.phase === 'auction' && !state.live && at.settings.auctioneer === 'host' ? openLot(state, at) : state),
    // The host may close the lot without waiting for the calls; a match can still follow.
    hammer: (state, _, at) => (isOpen(state) && at.settings.auctioneer === 'host' ? hammerFalls(state, at) : state),
    // This also works with a lot on the floor. A lot still open is dropped then, and its leader
    // neither pays nor gets it.
    end: (state, _, at) => (state.phase === 'auction' ? openVote(state, at) : state),
    vote(state, { who, target }, at) {
      if (state.phase !== 'vote' || !state.people[who] || !mayVote(state, who, target)) return state;
      // A vote can be changed until the last one that is awaited comes in.
      return unlessAllVoted({ ...state, votes: { ...state.votes, [who]: target } }, at);
    },
  },

  // What a tick means depends on where the game stands: it ends the vote, opens a lot, sells one
  // that nobody matched, clears one that is decided, or moves an open one to its next call.
  tick(state, at) {
    const { live, phase } = state;
    if (phase === 'vote') return finish(state);
    if (!live) return openLot(state, at);
    if (live.stage === 'rtm') return sell(state, at);
    if (live.stage !== 'open') return pause(state, at);
    // Three ticks decide a lot with a bid: call 0 to 1, 1 to 2, then the hammer. A lot without one
    // falls at the first.
    if (!live.bids || live.call >= 2) return hammerFalls(state, at);
    const call = live.call + 1;
    const words = `${fmt(state.mode, live.bid!)}. Going ${call === 1 ? 'once' : 'twice'}…`;
    return say(clocked(withLive(state, { call }), at), call === 1 ? 'once' : 'twice', words, at);
  },

  leave(state, who, at) {
    const { [who]: gone, ...people } = state.people;
    if (!gone) return state;
    // Each entry is a pair of voter and target, so this drops the leaver's own vote and also the
    // votes for them, whose voters can then choose again.
    const votes = Object.fromEntries(Object.entries(state.votes).filter((vote) => !vote.includes(who)));
    const left: AuctionMatch = { ...state, people, votes };
    if (state.phase === 'vote') return unlessAllVoted(left, at);
    // The order matters: the bid of a leader who has gone must be taken back before the lot is
    // checked for a decision, or the lot could be closed on that bid.
    return unlessDecided(withoutGoneLeader(unlessDeserted(left, at), at), at);
  },
  // An absent host no longer holds back the next lot, and an absent voter no longer holds back the
  // result.
  silent: (state, at) => unlessAllVoted(unlessDeserted(state, at), at),

  view(state, who, at) {
    const { mode, live, people, votes, phase, due, queue, unsold, sales } = state;
    // Undefined for somebody who isn't in the auction; they get the same view with `me` as null.
    const me = people[who];
    const namedBid = ({ userId, amount, at: when }: Live['history'][number]) => ({ userId, name: nameOf(at, userId), amount, at: when });
    // The worth of the lot on the floor stays hidden until it is sold, and an unsold one doesn't
    // give it away either.
    const closed = live?.stage === 'sold';
    const price = live?.bid ?? null;
    // While lots are still to come, a squad is as good as those it has; from the vote on its gaps count, as they do in the result.
    const rated = (won: readonly Won[]) => (mode === 'ipl' && won.length ? ratingOf(mode, won, state.phase === 'auction' ? won.length : state.squad, state.dearest) : null);
    return {
      squad: state.squad,
      purseStart: state.purse,
      round: state.round,
      lotNo: state.lotNo,
      totalLots: state.total,
      queueLeft: queue.length,
      unsoldCount: unsold.length,
      nextLotAt: phase === 'auction' && !live ? (due ?? 0) : 0,
      upNext: queue.slice(0, 2).map(({ emoji, title }) => ({ emoji, title })),
      players: at.players.flatMap(({ id }) => {
        const member = people[id];
        return member ? [{ id, purse: member.purse, count: member.won.length, rtmLeft: member.rtmLeft, rating: rated(member.won), won: member.won.map((each) => ({ ...each, lot: short(each.lot) })) }] : [];
      }),
      live: live && {
        ...live,
        lot: { ...live.lot, value: closed ? live.lot.value : undefined, by: live.lot.byId ? nameOf(at, live.lot.byId) : undefined },
        n: state.lotNo,
        round: state.round,
        base: live.lot.base,
        leaderName: live.leader && nameOf(at, live.leader),
        endsAt: hammerAt(state),
        stageEndsAt: hammerAt(state),
        history: live.history.slice(-HISTORY).map(namedBid),
        incs: stepsAt(mode, price ?? live.lot.base),
        nextMin: price === null ? live.lot.base : price + stepsAt(mode, price)[0]!,
        rtmCandidates: live.stage === 'rtm' ? mayMatch(state) : [],
      },
      me: me
        ? { purse: me.purse, maxBid: limitOf(state, who), block: live?.stage === 'open' ? blocked(state, who, live.lot) : null, rtmLeft: me.rtmLeft, passed: live?.passed.includes(who) ?? false }
        : null,
      sales: sales.slice(-SHOWN_SALES).map((sale) => ({ ...sale, lot: short(sale.lot), name: nameOf(at, sale.userId) })),
      votes: { count: Object.keys(votes).length, mine: votes[who] ?? null, voters: voters(state) },
      voteEndsAt: phase === 'vote' ? (due ?? 0) : 0,
      standings: phase === 'final' ? standingsOf(state).map((each) => ({ ...each, name: nameOf(at, each.id) })) : [],
      awards: phase === 'final' ? awardsOf(state, at) : [],
      line: state.line.id ? state.line : null,
    };
  },

  scores: (state) => standingsOf(state).map(({ id, score }) => ({ id, score })),
  // Lots still waiting in the queue aren't counted as dealt.
  dealt: ({ sales, unsold, live }) => [...sales.map(({ lot }) => lot), ...unsold, ...(live ? [live.lot] : [])].map(({ id }) => id),
  lobby: ({ custom: lots }, players) => ({
    custom: lots.map(({ emoji, title, byId }, i) => ({ id: `own-${i}`, emoji, title, byId, by: players.find(({ id }) => id === byId)?.name ?? null })),
  }),

  /** Knows a good player when it sees one, and pays about what they are worth. */
  bot({ phase, live, me, players, votes, settings: { mode }, squad, purseStart }, who, { chance, hostId }) {
    if (phase === 'vote') {
      const others = (players as { id: string; rating: number | null; count: number }[]).filter(({ id, count }) => id !== who && count > 0);
      // Goes by the rating where there is one, else by the number of lots.
      const best = others.toSorted((a, b) => (b.rating ?? b.count) - (a.rating ?? a.count))[0];
      return votes.mine || !best ? null : { type: 'vote', target: best.id };
    }
    if (!live && who === hostId) return { type: 'next' };
    if (live?.stage !== 'open' || !me || live.leader === who || me.passed) return null;
    // Between 0.6 and 1.4 for a draw from 0 to 1. The seed is the bot and the lot, so its opinion
    // stays the same at each bid on that lot.
    const taste = 0.6 + 0.8 * rng(textSeed(who + live.lot.id))();
    // An even share of the purse, bent by taste and rating: 4500 for 5 places is 900, which a
    // rating of 90 leaves at 900 and one of 80 halves to 450.
    const fair = (purseStart / squad) * taste * (mode === 'ipl' ? ((live.lot.rating ?? 80) - 70) / 20 : 1);
    const price = live.nextMin as number;
    // It will pay the base even for a lot it thinks little of, but never more than its own limit.
    if (me.block || price > Math.min(me.maxBid, Math.max(fair, live.lot.base))) return { type: 'pass' };
    if (live.bid === null) return { type: 'bid', step: 0, price };
    const steps = live.incs as number[];
    const bold = steps[1]!;
    // Now and then it takes the second step instead of the smallest, if that stays within both its
    // limit and what it finds fair.
    const step = chance.next() < 0.3 && live.bid + bold <= Math.min(me.maxBid, fair) ? bold : steps[0]!;
    return { type: 'bid', step, price: live.bid + step };
  },
};
