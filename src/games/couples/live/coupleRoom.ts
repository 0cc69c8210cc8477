/*
 * Holds the state of a room for two and decides what each message does to it. The acts return a
 * new state, refuse with a reason, or return the very object they were given when the message
 * doesn't fit the moment; the helpers rely on that identity. A round runs from the lobby, through
 * consent where it is needed, into `tg`, `duo` or `cards`, and from there to a result, the summary
 * or the lobby. `deal` begins each round, `toLobby` and `toSummary` close it, and `view` shows
 * each partner their side.
 */
import { type Field, fitting, oneOf, secret } from '@/games/rooms/fields';
import type { LiveGame, Match, Table } from '@/games/rooms/LiveGame';
import type { GameCard } from '@/games/catalogue/spec/GameSpec';
import { cardsForConsent } from '../deck/deckTurns';
import type { LiveCard } from '../rules/cardTexts';
import { checkCoupleText } from '../rules/coupleText';
import { DUO_NOTE_MAX } from '../rules/duo';
import type { RaatLevel } from '../rules/lateNight';
import { type Seat, type StepResult, type TogetherScore, tgDone, tgHeart, tgNew, tgNext, tgPick, tgScore, tgSkip, type TogetherState, tgView } from '../rules/together';
import { isTgGame, TG_GAMES, tgAdult, type TgGame, type TgHeat } from '../rules/togetherGames';
import { type CardGame, type CardGone, type CardRound, cardNext, cardPick, cardSkip, cardView, newCards, turnOf } from './cardRound';
import { type DuoRound, duoPhase, duoPick, duoResumed, duoScored, duoSeal, duoSealDone, duoUndo, duoView, newDuo } from './duoRound';
import {
  COUPLES_LIVE_ADULT,
  COUPLES_LIVE_GAMES,
  COUPLES_REPLY_MAX,
  coupleFrames,
  type CouplesDeck,
  type CouplesDuo,
  type CouplesLiveGame,
  type CouplesPartner,
  type CouplesPhase,
  type CouplesRoom,
  isDuoLiveGame,
  isStoppable,
  isUnderWay,
} from './protocol';

export type RoomGame = CouplesLiveGame | TgGame;
export type PartnerAge = Pick<CouplesPartner, 'emoji' | 'adultOk' | 'ageLocked' | 'ageKnown'>;
/** Its format tells what a boundary takes out. */
export type OwnCard = LiveCard & Pick<GameCard, 'format'>;
/** A deck that the two made for themselves, with all that it says. */
export type OwnDeck = Omit<CouplesDeck, 'cards'> & { cards: OwnCard[] };

export interface CoupleState extends Match {
  phase: CouplesPhase;
  /**
   * The host comes first and the partner second, null until they join. The place also decides the
   * `Seat` and who has the first turn.
   */
  seats: [string, string | null];
  game: RoomGame;
  heat: TgHeat;
  level: RaatLevel;
  scene: number;
  cup: number;
  ready: string[];
  notice: string | null;
  /** Who has agreed to the ground rules. */
  consent: string[];
  /** What both have agreed to already: an 18+ game asks again after a sweet one. */
  agreed: 'sweet' | 'adult' | null;
  /**
   * What either has ruled out, merged. It lasts through the evening, as nothing that ends a round
   * clears it.
   */
  bounds: string[];
  pausedBy: string | null;
  /**
   * The phase to return to; set together with `paused` and cleared when both resume.
   */
  pausedFrom: CouplesPhase | null;
  resume: string[];
  tally: CouplesRoom['tally'];
  liked: number[];
  rounds: CouplesDuo['rounds'];
  /** The cards of each game that they have had, the last ones at the end. */
  had: Record<string, number[]>;
  /** Who turned the last page, and when. */
  moved: { by: string; at: number } | null;
  /** The Together game that ended last, by its turn: a slow phone may still keep its score. */
  scored: { turn: number; score: TogetherScore } | null;
  /**
   * At most one of `tg`, `duo` and `cards` is set, because `deal` clears all three before it fills
   * one.
   */
  tg: TogetherState | null;
  duo: DuoRound | null;
  cards: CardRound | null;
}

const settings = {
  game: oneOf<RoomGame>(...COUPLES_LIVE_GAMES, ...TG_GAMES),
  /** What the accounts say of the two. */
  ages: secret(fitting<Record<string, PartnerAge>>({}, () => false)),
  deck: secret(fitting<OwnDeck | null>(null, () => false)) as Field<OwnDeck | null>,
};

interface Kind {
  state: CoupleState;
  frames: typeof coupleFrames;
  settings: typeof settings;
}

type At = Table<{ game: RoomGame; ages: Record<string, PartnerAge>; deck: OwnDeck | null }>;

const SUMMARY_MS = 20 * 60_000;
/**
 * Whatever belongs to a single round, in its empty state.
 */
const NOTHING: Pick<CoupleState, 'tg' | 'duo' | 'cards' | 'pausedBy' | 'pausedFrom' | 'resume'> = { tg: null, duo: null, cards: null, pausedBy: null, pausedFrom: null, resume: [] };

/**
 * A Together game can become 18+ through its mood, a deck carries its own flag, and the rest are
 * fixed by name.
 */
const isAdult = (game: RoomGame, heat: TgHeat, deck: OwnDeck | null): boolean =>
  isTgGame(game) ? tgAdult(game, heat) : game === 'deck' ? !!deck?.adult : !!COUPLES_LIVE_ADULT[game];

/**
 * `withTogether` has to come first, since `NOTHING` then drops the `tg` it counts. `agreed`,
 * `bounds`, `had` and the tally stay for the next game.
 */
const toLobby = (state: CoupleState, notice: string | null = null): CoupleState => ({
  ...withTogether(state),
  ...NOTHING,
  phase: 'lobby',
  turn: state.turn + 1,
  due: null,
  ready: [],
  consent: [],
  notice,
});

/**
 * The summary is due to end 20 minutes from now, 1,200,000 ms.
 */
const toSummary = (state: CoupleState, now: number): CoupleState => ({ ...withTogether(state), ...NOTHING, phase: 'over', turn: state.turn + 1, due: now + SUMMARY_MS });

const counted = (state: CoupleState, more: Partial<CoupleState['tally']>): CoupleState['tally'] => ({
  played: state.tally.played + (more.played ?? 0),
  matches: state.tally.matches + (more.matches ?? 0),
  skipped: state.tally.skipped + (more.skipped ?? 0),
});

/**
 * The game on the table counts once it is over; until then the one kept before it does.
 */
export const scoredOf = ({ tg, turn, scored }: CoupleState): CoupleState['scored'] => (tg?.step === 'over' ? { turn, score: tgScore(tg) } : scored);

/** A Together game counts in the summary as far as it was played. */
function withTogether(state: CoupleState): CoupleState {
  // This adds to the tally but leaves `tg` in place, so the caller must drop or replace it, or the
  // same game would be counted twice.
  if (!state.tg) return state;
  const { played, skipped, hits, mode } = tgScore(state.tg);
  // A game without a played card doesn't push out the score kept earlier. In `talk` mode hits
  // aren't agreement, so they add no matches.
  return { ...state, scored: played > 0 ? scoredOf(state) : state.scored, tally: counted(state, { played, skipped, matches: mode === 'talk' ? 0 : hits }) };
}

/**
 * Only for use once the partner has joined.
 */
const pairOf = ({ seats: [a, b] }: CoupleState): [string, string] => [a, b!];

function deal(state: CoupleState, at: At, roles: readonly [string, string] = pairOf(state)): CoupleState {
  const { game, heat, bounds, level, scene, cup } = state;
  const { chance, now, settings: room } = at;
  // Cards already seen are kept per game and variant: truth at heat 1, level 1, scene 0 has the
  // key "truth,1,1,0", and another mood starts a list of its own.
  const bank = [game, heat, level, scene].join();
  const had = state.had[bank] ?? [];
  // Clears the last round and the lobby's lists and appends the dealt refs, so the newest stand at
  // the end.
  const dealt = (refs: readonly number[]): CoupleState => ({
    ...state, ...NOTHING, turn: state.turn + 1, due: null, ready: [], consent: [], notice: null, had: { ...state.had, [bank]: [...had, ...refs] },
  }); // prettier-ignore
  if (isTgGame(game)) {
    const tg = tgNew(game, heat, chance.below(1_000_000_000), bounds, had);
    return { ...dealt(tg.refs), phase: 'together', tg };
  }
  if (isDuoLiveGame(game)) {
    // The duo games take the `cup` setting as their level.
    const duo = newDuo({ game, answerer: roles[0], guesser: roles[1], level: cup, bounds, had, chance, now });
    return { ...dealt(duo.refs), phase: 'answer', duo };
  }
  const cards = newCards({ game: game as CardGame, level, scene, bounds, own: cardsForConsent(room.deck?.cards ?? [], state), had, chance });
  // A deck can be left empty by what the two agreed to, and then the round is refused instead of
  // dealt.
  return cards.cards.length ? { ...dealt(cards.cards.map(({ ref }) => ref)), phase: 'play', cards } : at.refuse('That deck has no card left for you two.');
}

/**
 * The phase follows from the round itself. Tally and `rounds` grow only at the step into `result`,
 * so later changes there can't score the round again.
 */
function withDuo(state: CoupleState, duo: DuoRound): CoupleState {
  if (duo === state.duo) return state;
  const phase = duoPhase(duo);
  if (phase !== 'result' || state.phase === 'result') return { ...state, duo, phase };
  const { pct, matches, total } = duoScored(duo);
  return { ...state, duo, phase, rounds: [...state.rounds, { game: duo.game, pct }], tally: counted(state, { played: total, matches }) };
}

function withCards(state: CoupleState, next: CardRound | CardGone, now: number): CoupleState {
  if (next === state.cards) return state;
  // Without an `outcome` the card is still on the table.
  if (!('outcome' in next)) return { ...state, cards: next };
  const { round, outcome, liked } = next;
  const tally = counted(state, outcome === 'skipped' ? { skipped: 1 } : { played: 1, matches: Number(outcome === 'match') });
  // A date idea that comes up again in a later round is listed once.
  const after = { ...state, cards: round, tally, liked: liked === undefined || state.liked.includes(liked) ? state.liked : [...state.liked, liked] };
  // With ten cards, the one at place 9 leaves `i` at 10, and the summary follows.
  return round.i < round.cards.length ? after : toSummary(after, now);
}

/** A move in the duo game that is being played. */
const duoMove = (state: CoupleState, move: (duo: DuoRound) => DuoRound): CoupleState =>
  state.duo && (state.phase === 'answer' || state.phase === 'guess') ? withDuo(state, move(state.duo)) : state;

/**
 * The counterpart of `duoMove` for what is done with a finished round, such as notes and the board
 * of dares.
 */
function duoAfter(state: CoupleState, move: (duo: DuoRound) => DuoRound): CoupleState {
  if (!state.duo || state.phase !== 'result') return state;
  const duo = move(state.duo);
  return duo === state.duo ? state : { ...state, duo };
}

/** Nobody reads a page so fast. */
const UNREAD_MS = 600;

/**
 * Strictly less: after 599 ms a page is unread, after 600 ms it isn't.
 */
const isUnread = ({ moved }: CoupleState, now: number): boolean => moved !== null && now - moved.at < UNREAD_MS;

/** Both tap "Next" at the same moment: the second tap is for the page that has just gone, whatever it now lands on. */
const isEcho = (state: CoupleState, who: string, now: number): boolean => isUnread(state, now) && state.moved?.by !== who;

/** Texts are checked again as the sender's phone did. */
function checked(text: string, max: number, at: At): string {
  const check = checkCoupleText(text, max);
  return check.ok ? check.text : at.refuse(check.reason);
}

/** Two partners, each with a phone. The room holds what they picked until both may see it. */
export const coupleRoom: LiveGame<Kind> = {
  players: [1, 2],
  settings,
  frames: coupleFrames,
  forTwo: true,
  hostOnly: ['settings', 'start'],

  // `agreed` starts as null, so the first game always goes through consent.
  start: ({ hostId, settings: { game } }) => ({
    ...NOTHING,
    phase: 'lobby',
    turn: 1,
    due: null,
    seats: [hostId, null],
    game,
    heat: 1,
    level: 1,
    scene: 0,
    cup: 0,
    ready: [],
    notice: null,
    consent: [],
    agreed: null,
    bounds: [],
    tally: { played: 0, matches: 0, skipped: 0 },
    liked: [],
    rounds: [],
    had: {},
    moved: null,
    scored: null,
  }),

  join: (state, who) => ({ ...state, seats: [state.seats[0], who] }),

  // Null means that there was no round to call off.
  calledOff: (state, who) => (state.phase === 'paused' || isUnderWay(state) ? toLobby(state, `timeout:${who}`) : null),

  act: {
    settings(state, { game, heat, level, scene, cup }, at) {
      if (state.phase !== 'lobby') return state;
      // The new settings are put together first and checked as a whole, because a mood alone can
      // make the game 18+. Fields that came as null keep their old value.
      const next = {
        ...state,
        game: game ?? state.game,
        heat: heat ?? state.heat,
        level: (level ?? state.level) as RaatLevel,
        scene: scene ?? state.scene,
        cup: cup ?? state.cup,
        // The partner said yes to what they saw.
        ready: [],
        notice: game ? null : state.notice,
      };
      const { deck, ages } = at.settings;
      if (next.game === 'deck' && !deck) return at.refuse('Choose a deck of yours first.');
      // A player without an entry in `ages` counts as not confirmed.
      const grown = at.players.every(({ id }) => ages[id]?.adultOk);
      if (isAdult(next.game, next.heat, deck) && !grown) return at.refuse('Both of you have to confirm that you are 18+ for this one.');
      return next;
    },

    // Saying the same thing twice changes nothing, so nobody is in the list twice.
    ready: (state, { who, on }) =>
      state.phase === 'lobby' && state.ready.includes(who) !== on ? { ...state, ready: on ? [...state.ready, who] : state.ready.filter((id) => id !== who) } : state,

    start(state, { who }, at) {
      if (state.phase !== 'lobby') return state;
      const partner = state.seats.find((id) => id !== who);
      if (!partner) return at.refuse('Your partner isn’t here yet. Send them the link.');
      if (!state.ready.includes(partner)) return at.refuse('Your partner isn’t ready yet.');
      // After `adult` no game asks again; after `sweet` only an 18+ one does.
      const asks = isAdult(state.game, state.heat, at.settings.deck) ? state.agreed !== 'adult' : !state.agreed;
      return asks ? { ...state, phase: 'consent', turn: state.turn + 1, consent: [], notice: null } : deal(state, at);
    },

    consent(state, { who, ok, bounds }, at) {
      if (state.phase !== 'consent') return state;
      // One no is enough. The other's yes is dropped as well, and `agreed` stays as it was.
      if (!ok) return toLobby(state, `declined:${who}`);
      if (state.consent.includes(who)) return state;
      // Both lists of bounds are joined without repeats, so what either rules out holds for the
      // two.
      const next = { ...state, consent: [...state.consent, who], bounds: [...new Set([...state.bounds, ...(bounds ?? [])])] };
      // The second yes deals at once, from `next`, so that the bounds just given already apply.
      return next.consent.length < 2 ? next : deal({ ...next, agreed: isAdult(state.game, state.heat, at.settings.deck) ? 'adult' : 'sweet' }, at);
    },

    // Either may stop the round alone, while going on takes both.
    pause: (state, { who }) => (isStoppable(state) ? { ...state, phase: 'paused', pausedBy: who, pausedFrom: state.phase, resume: [] } : state),

    resume(state, { who }, { now }) {
      if (state.phase !== 'paused' || state.resume.includes(who)) return state;
      const resume = [...state.resume, who];
      if (resume.length < 2) return { ...state, resume };
      // `pausedFrom` can't be null here, since `pause` sets it along with the phase.
      return { ...state, phase: state.pausedFrom!, pausedBy: null, pausedFrom: null, resume: [], duo: state.duo && duoResumed(state.duo, now) };
    },

    end(state, _, { players, now }) {
      // A number in `since` marks someone as away. Whoever is left may then end a running round;
      // otherwise it has to be paused first.
      const alone = isUnderWay(state) && players.some(({ since }) => typeof since === 'number');
      return state.phase === 'paused' || alone ? toSummary(state, now) : state;
    },

    // From the summary; `lobby` does the same from a duo result, and Together games have their own
    // way back in `tg`.
    again: (state, { who }) => (state.phase === 'over' ? toLobby(state, `another:${who}`) : state),
    lobby: (state, { who }) => (state.phase === 'result' ? toLobby(state, `another:${who}`) : state),

    duo: (state, { who, v, i }, { now }) => duoMove(state, (duo) => duoPick(duo, { who, v, i, now })),
    undo: (state, { who, i }) => duoMove(state, (duo) => duoUndo(duo, who, i)),
    // The text is checked inside the move, so one that arrives after the sealing is ignored and
    // not refused.
    seal: (state, { who, text }, at) => duoMove(state, (duo) => duoSeal(duo, who, checked(text, 120, at))),
    sealDone: (state, { who }) => duoMove(state, (duo) => duoSealDone(duo, who)),

    note: (state, { who, i, e, text }, at) =>
      duoAfter(state, (duo) => {
        if (i >= duo.refs.length || duo.mode === 'sort') return duo;
        // `e` and the text arrive in separate messages, and each must leave the other alone. From
        // { e: x, text: "Hi" }, a message with both null leaves { text: "Hi" }, while the text
        // "Yo" gives { e: x, text: "Yo" }.
        const { e: old, ...rest } = duo.notes[i]?.[who] ?? {};
        const mine = text === null ? { ...rest, ...(e && { e }) } : { ...(old && { e: old }), text: checked(text, DUO_NOTE_MAX, at) };
        return { ...duo, notes: { ...duo.notes, [i]: { ...duo.notes[i], [who]: mine } } };
      }),

    open(state, { k, board }) {
      // A tap meant for a board that has since been shuffled is dropped; without a number it
      // applies to the current one.
      const next = duoAfter(state, (duo) => (duo.mode === 'seal' && (board ?? duo.board) === duo.board && !duo.opened.includes(k) ? { ...duo, opened: [...duo.opened, k] } : duo));
      // Each newly opened dare counts as one played.
      return next === state ? state : { ...next, tally: counted(next, { played: 1 }) };
    },
    // The new number makes taps for the old board miss, including the partner's shuffle of the
    // same one.
    shuffle: (state, { board }) =>
      duoAfter(state, (duo) => (duo.mode === 'seal' && (board ?? duo.board) === duo.board ? { ...duo, board: duo.board + 1, opened: [] } : duo)),

    swap: (state, _, at) => (state.phase === 'result' && state.duo ? deal(state, at, [state.duo.guesser, state.duo.answerer]) : state),
    // The roles come from the finished round and not from the seats, because after a swap the host
    // is no longer the one who answers.
    rematch: (state, _, at) => (state.phase === 'result' && state.duo ? deal(state, at, [state.duo.answerer, state.duo.guesser]) : state),

    tg(state, { who, a, v, i }, at) {
      // A pick or heart may follow right after the partner's page turn; the other taps could land
      // on a page their sender hasn't seen.
      if (state.phase !== 'together' || !state.tg || (a !== 'pick' && a !== 'heart' && isEcho(state, who, at.now))) return state;
      if (a === 'again' || a === 'lobby') {
        // Whoever tapped "See our scorecard" twice wants to see it.
        if (state.tg.step !== 'over' || isUnread(state, at.now)) return state;
        return a === 'again' ? deal(withTogether(state), at) : toLobby(state, `another:${who}`);
      }
      // The card named in the message must still be on the table.
      if ((i ?? state.tg.i) !== state.tg.i) return state;
      const seat: Seat = state.seats[1] === who ? 1 : 0;
      // The steps change `tg` in place. Working on a copy leaves the old state whole if a step
      // fails, and lets the two be compared afterwards.
      const tg = structuredClone(state.tg);
      const steps: Record<typeof a, () => StepResult> = {
        pick: () => tgPick(tg, seat, v),
        done: () => tgDone(tg, seat),
        heart: () => tgHeart(tg, seat),
        next: () => tgNext(tg),
        skip: () => tgSkip(tg),
      };
      // What no longer fits came a moment after the partner's tap.
      if (!steps[a]().ok) return state;
      // Only a new card or a new step restarts the 600 ms; a heart doesn't.
      const turned = tg.i !== state.tg.i || tg.step !== state.tg.step;
      return { ...state, tg, moved: turned ? { by: who, at: at.now } : state.moved };
    },

    card(state, { who, a, i, v, text }, at) {
      const { cards } = state;
      // A tap for a card that has gone is dropped, so a late `next` can't take two cards.
      if (state.phase !== 'play' || !cards || i !== cards.i) return state;
      const seats = pairOf(state);
      if (a === 'pick') return v === null ? state : withCards(state, cardPick(cards, who, v, seats), at.now);
      if (a === 'next' || a === 'skip') {
        if (isEcho(state, who, at.now)) return state;
        const next = withCards(state, a === 'next' ? cardNext(cards, seats) : cardSkip(cards), at.now);
        // Recorded only if the card really went, or a vain tap would block the partner's for 600
        // ms.
        return next === state ? state : { ...next, moved: { by: who, at: at.now } };
      }
      // Only the one whose turn it is may reply, and only to a prompt card.
      if (cards.cards[i]!.kind !== 'prompt' || turnOf(cards, seats) !== who || text === null) return state;
      return withCards(state, { ...cards, reply: { by: who, text: checked(text, COUPLES_REPLY_MAX, at) } }, at.now);
    },
  },

  view(state, who, at) {
    const { phase, seats, game, heat, level, scene, cup, consent, bounds, tally, liked, pausedBy, pausedFrom, resume, ready, notice, tg, duo, cards, rounds } = state;
    const { deck, ages } = at.settings;
    const adult = isAdult(game, heat, deck);
    const seat: Seat = seats[1] === who ? 1 : 0;
    // The deck goes out as a number of cards, and each kind of round passes through its own view
    // for this player. `saved` looks at `state.scored` too, since a game skipped to its end would
    // otherwise hide the one kept before it.
    return {
      phase,
      game,
      adult,
      settings: { level, scene: cards?.scene ?? scene, cup },
      seats,
      partners: at.players.map(({ id, name }) => ({ id, name, ...ages[id] })),
      deck: deck && { ...deck, cards: deck.cards.length },
      consent,
      bounds,
      ...cardView(cards, who, seats),
      tally,
      saved: [scoredOf(state), state.scored].some((one) => one !== null && one.score.played > 0),
      liked,
      pausedBy,
      resume,
      pausedFrom,
      v2: true,
      sim: !!duo?.sim,
      ready,
      notice,
      away: at.players.flatMap(({ id, since }) => (typeof since === 'number' ? [{ id, since }] : [])),
      duo: duo && duoView(duo, who, rounds),
      v3: true,
      heat,
      tg: tg && { ...tgView(tg, seat), score: undefined, seats },
    };
  },

  // What two people answer is no match for a board.
  scores: () => [],
};

/**
 * Accepts any value, so it can narrow input whose type isn't known yet.
 */
export const isRoomGame = (value: unknown): value is RoomGame => isTgGame(value) || COUPLES_LIVE_GAMES.some((game) => game === value);
export const needsAdults = isAdult;
