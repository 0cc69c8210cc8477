/*
 * Runs a match of two to four teams as a chain of immutable states. `startMatch` deals the cards
 * and builds the first state, and `reduce` answers each action with a new state, or with the same
 * object when the action is refused. `score` and `skip` both end a round through `advance`, which
 * books the result and moves on to the next card or finishes the match. The `can...` checks guard
 * the same actions inside `reduce`, so a screen that asks them agrees with what will happen. Time
 * passes only through `tick` actions.
 */
import { clamp } from '@/core/clamp';
import { shuffle } from '@/core/chance';
import { twoDigits } from '@/core/time';
import type { GameCard, GameSpec } from '../catalogue/spec/GameSpec';

/** A match of teams that hand one phone round. */

export const STREAK_BONUS_AT = 3;
/** A card's own time below this is no time at all. */
const SHORTEST_CARD = 5;

export interface RoundResult {
  /** Its index in the deck. */
  card: number;
  /** Whose turn it was. */
  team: number;
  /** Nobody, when it was skipped. */
  winner: number | null;
  /**
   * The full sum for the card, with doubling and bonus already in it.
   */
  points: number;
  doubled?: true;
  /** Part of the points. */
  bonus?: number;
  fast?: true;
}

export interface PartyMatchState {
  /**
   * Not fixed for the whole match: `extend` puts a copy with more rounds in its place.
   */
  spec: GameSpec;
  /** The deal: round r plays card `order[r]`, and those after the last round are spares. */
  order: readonly number[];
  /**
   * Counts from 0 and stays on the last round played when the match finishes, so that `extend` can
   * go on from `round + 1`.
   */
  round: number;
  /**
   * 'revealed' stops the clock and rules out pass and fifty-fifty, but the card can still be
   * doubled, scored or skipped.
   */
  phase: 'playing' | 'revealed' | 'finished';
  teams: number;
  scores: readonly number[];
  streaks: readonly number[];
  bestStreaks: readonly number[];
  /**
   * One entry per team, as in the other lists. Used powers stay used for the whole match, extra
   * rounds included.
   */
  passUsed: readonly boolean[];
  doubleUsed: readonly boolean[];
  fiftyUsed: readonly boolean[];
  /**
   * Belongs to the card in play, and `advance` clears it.
   */
  doubleActive: boolean;
  /**
   * Swaps made so far by all teams. As many places at the end of `order` hold cards that were
   * already seen.
   */
  passes: number;
  secondsLeft: number;
  history: readonly RoundResult[];
}

export type MatchAction =
  | { type: 'tick' | 'reveal' | 'skip' | 'pass' | 'double' | 'fifty' }
  | { type: 'score'; team: number }
  | { type: 'extend'; rounds: number };

interface MatchOptions {
  teams?: number;
  deal?: (spec: GameSpec, seed: number) => readonly number[];
}

/**
 * Returns a changed copy, so that earlier states stay as they were. An index outside the list
 * changes no entry.
 */
const put = <T>(list: readonly T[], index: number, value: T): T[] => list.map((each, i) => (i === index ? value : each));

/**
 * The card's own time, but never more than the round's: with rounds of 60 seconds, 10 stays 10, 90
 * becomes 60, and 3 is ignored and gives 60.
 */
export function cardSeconds({ cards, roundSeconds }: GameSpec, card: number): number {
  const { seconds } = cards[card] ?? {};
  return seconds !== undefined && seconds >= SHORTEST_CARD ? Math.min(seconds, roundSeconds) : roundSeconds;
}

/**
 * True for a rearrangement of 0 to length - 1. The set catches repeats: [0, 0, 1] has the right
 * length but only two different values.
 */
const isDeal = (order: readonly number[] | undefined, length: number): order is readonly number[] =>
  order?.length === length && new Set(order).size === length && order.every((i) => Number.isInteger(i) && i >= 0 && i < length);

export function startMatch(spec: GameSpec, seed: number, { teams = 2, deal }: MatchOptions = {}): PartyMatchState {
  // 9 teams become 4 and 2.6 become 3, while NaN or an infinite number gives 2.
  const count = Number.isFinite(teams) ? clamp(Math.round(teams), 2, 4) : 2;
  const dealt = deal?.(spec, seed);
  // A deal that leaves out or repeats a card is replaced by the seeded shuffle.
  const order = isDeal(dealt, spec.cards.length) ? dealt : shuffle(spec.cards.length, seed);
  const each = <T>(value: T) => Array.from({ length: count }, () => value);
  return {
    spec,
    order,
    round: 0,
    phase: 'playing',
    teams: count,
    scores: each(0),
    streaks: each(0),
    bestStreaks: each(0),
    passUsed: each(false),
    doubleUsed: each(false),
    fiftyUsed: each(false),
    doubleActive: false,
    passes: 0,
    secondsLeft: cardSeconds(spec, order[0] ?? 0),
    history: [],
  };
}

/**
 * Never more rounds than cards, and at least one even for an empty deck.
 */
export const totalRounds = ({ spec, order }: PartyMatchState): number => Math.max(1, Math.min(spec.rounds, order.length));
/**
 * Teams take turns in a fixed circle: with 3 teams, round 7 belongs to team 1.
 */
export const turnTeam = ({ round, teams }: PartyMatchState): number => round % teams;
/**
 * For an empty order `|| 1` avoids a remainder by zero, and the index falls back to 0.
 */
const cardIndex = ({ order, round }: PartyMatchState) => order[round % (order.length || 1)] ?? 0;
export const currentCard = (state: PartyMatchState): GameCard | undefined => state.spec.cards[cardIndex(state)];

/**
 * The next spare lies just before those already swapped out, and must lie behind the last round.
 * With 12 cards and 10 rounds the places are 11, then 10; the third would be 9, which is still to
 * be played.
 */
const hasSpare = ({ order, passes }: PartyMatchState, rounds: number) => order.length - 1 - passes >= rounds;

export function canPass(state: PartyMatchState): boolean {
  const lifelines = state.spec.deck?.scoring?.lifelines;
  // A deck without scoring rules allows the pass, whereas fifty-fifty has to be listed.
  const allowed = !lifelines || lifelines.includes('skip');
  return state.phase === 'playing' && allowed && !state.passUsed[turnTeam(state)] && hasSpare(state, totalRounds(state));
}

export function canFifty(state: PartyMatchState): boolean {
  const card = currentCard(state);
  const allowed = !!state.spec.deck?.scoring?.lifelines.includes('fifty_fifty') && !state.fiftyUsed[turnTeam(state)];
  // Two options remain after a fifty-fifty, so it takes at least three to start with, and a known
  // right one.
  return state.phase === 'playing' && allowed && (card?.options?.length ?? 0) >= 3 && typeof card?.correct === 'number';
}

/**
 * Still possible after the reveal; only a finished match rules it out.
 */
export const canDouble = (state: PartyMatchState): boolean =>
  state.phase !== 'finished' && !state.doubleActive && !state.doubleUsed[turnTeam(state)];

/** What a team would get for this card, right now. */
export function pointsFor(state: PartyMatchState, team = turnTeam(state)): { points: number; bonus: number; fast: boolean } {
  const { spec, doubleActive, streaks, secondsLeft } = state;
  const rules = spec.deck?.scoring;
  const base = spec.scoring.correct * (doubleActive ? 2 : 1);
  // `streaks` holds the wins before this card, so 2 there makes this the third. Later wins of the
  // same run earn the bonus too.
  const onStreak = (streaks[team] ?? 0) + 1 >= STREAK_BONUS_AT;
  // Doubling the time left compares it with half of the card's time without a fraction. At 0 it is
  // never fast.
  const fast = !!rules?.timeBonus && secondsLeft > 0 && 2 * secondsLeft >= cardSeconds(spec, cardIndex(state));
  // The multiplier adds the base once more, after doubling: a 1-point card that is doubled, on a
  // streak and fast gives 2 + 2 + 1 = 5.
  const bonus = (onStreak ? (rules?.streakMultiplier ? base : 1) : 0) + (fast ? 1 : 0);
  return { points: base + bonus, bonus, fast };
}

function advance(state: PartyMatchState, winner: number | null): PartyMatchState {
  const { spec, order, round, teams, history, doubleActive } = state;
  const team = turnTeam(state);
  // A number that is no team counts as nobody, which also keeps the list look-ups below in range.
  const won = winner !== null && Number.isInteger(winner) && winner >= 0 && winner < teams ? winner : null;
  // Has to be worked out from the old state, since the streak and the doubling change further
  // down.
  const { points, bonus, fast } = won === null ? { points: 0, bonus: 0, fast: false } : pointsFor(state, won);
  let { scores, streaks, bestStreaks } = state;
  // Only the team whose turn it was loses its streak here; the others keep theirs while they wait,
  // also when one of them takes the card.
  if (won !== team) streaks = put(streaks, team, 0);
  if (won !== null) {
    const streak = streaks[won]! + 1;
    scores = put(scores, won, scores[won]! + points);
    streaks = put(streaks, won, streak);
    bestStreaks = put(bestStreaks, won, Math.max(bestStreaks[won]!, streak));
  }
  const result: RoundResult = {
    card: cardIndex(state),
    team,
    winner: won,
    points,
    ...(doubleActive && { doubled: true as const }),
    ...(bonus > 0 && { bonus }),
    ...(fast && { fast: true as const }),
  };
  const after = { ...state, scores, streaks, bestStreaks, history: [...history, result], doubleActive: false };
  // The round number isn't raised on the last card, which `extend` relies on.
  if (round + 1 >= totalRounds(state)) return { ...after, phase: 'finished', secondsLeft: 0 };
  return { ...after, round: round + 1, phase: 'playing', secondsLeft: cardSeconds(spec, order[round + 1]!) };
}

/**
 * Expects `canPass` to have been checked. The two cards trade places, so `order` still holds every
 * card once and the seen one ends up behind the spares.
 */
function swapCard(state: PartyMatchState): PartyMatchState {
  const { order, round, passes, passUsed } = state;
  const spare = order.length - 1 - passes;
  const swapped = put(put(order, round, order[spare]!), spare, order[round]!);
  return { ...state, order: swapped, passes: passes + 1, passUsed: put(passUsed, turnTeam(state), true) };
}

function extend(state: PartyMatchState, more: number): PartyMatchState {
  const { spec, order, passes, round } = state;
  // Asks for at least one more round, and stops short of the passed cards at the end. With 10
  // rounds, 12 cards and 1 pass, 3 more gives min(13, 11) = 11.
  const rounds = Math.min(spec.rounds + Math.max(1, more), order.length - passes);
  if (state.phase !== 'finished' || rounds <= round + 1) return state;
  return { ...state, spec: { ...spec, rounds }, round: round + 1, phase: 'playing', secondsLeft: cardSeconds(spec, order[round + 1]!) };
}

/** Every event of a match. What isn't allowed at that moment changes nothing. */
export function reduce(state: PartyMatchState, action: MatchAction): PartyMatchState {
  // Comes before the check below because it is the one action meant for a finished match.
  if (action.type === 'extend') return extend(state, action.rounds);
  if (state.phase === 'finished') return state;
  const playing = state.phase === 'playing';
  const team = turnTeam(state);
  switch (action.type) {
    case 'tick':
      if (!playing) return state;
      // The tick from 1 goes straight to 0 and reveals the card, so 'playing' never goes on with
      // no time left.
      return state.secondsLeft > 1 ? { ...state, secondsLeft: state.secondsLeft - 1 } : { ...state, secondsLeft: 0, phase: 'revealed' };
    case 'reveal':
      return playing ? { ...state, phase: 'revealed' } : state;
    case 'score':
      return advance(state, action.team);
    case 'skip':
      return advance(state, null);
    case 'pass':
      return canPass(state) ? swapCard(state) : state;
    case 'double':
      return canDouble(state) ? { ...state, doubleActive: true, doubleUsed: put(state.doubleUsed, team, true) } : state;
    case 'fifty':
      return canFifty(state) ? { ...state, fiftyUsed: put(state.fiftyUsed, team, true) } : state;
  }
}

/** Cards that another round could still play. */
export const cardsLeft = ({ order, passes, history }: PartyMatchState): number => order.length - passes - history.length;

export function winner({ phase, scores }: PartyMatchState): number | 'tie' | null {
  if (phase !== 'finished') return null;
  const top = Math.max(...scores);
  // The index in `scores` is the team's number. Two teams sharing the top score make a tie,
  // whatever the others have.
  return scores.filter((score) => score === top).length > 1 ? 'tie' : scores.indexOf(top);
}

export interface TeamStats {
  team: number;
  points: number;
  /**
   * Cards won, also on another team's turn.
   */
  got: number;
  /**
   * Own turns on which nobody won the card.
   */
  skipped: number;
  bestStreak: number;
  /**
   * Doubled cards this team won, whoever did the doubling.
   */
  doubles: number;
}

export function matchStats({ scores, history, bestStreaks }: PartyMatchState): { teams: TeamStats[]; mvp: number | null } {
  const teams = scores.map((points, team): TeamStats => {
    const won = history.filter((round) => round.winner === team);
    return {
      team,
      points,
      got: won.length,
      skipped: history.filter((round) => round.team === team && round.winner === null).length,
      bestStreak: bestStreaks[team] ?? 0,
      doubles: won.filter(({ doubled }) => doubled).length,
    };
  });
  // The longest streak comes first, then points, then fewer skips. Zero means that two teams are
  // equal in all three.
  const byMerit = (a: TeamStats, b: TeamStats) => b.bestStreak - a.bestStreak || b.points - a.points || a.skipped - b.skipped;
  // `toSorted` sorts a copy, so the returned `teams` stay in the order of their numbers.
  const [first, second] = teams.toSorted(byMerit);
  // After sorting only the second can equal the first, so one comparison is enough. A team without
  // a single win is never the best.
  const alone = first && first.got > 0 && (!second || byMerit(first, second) !== 0);
  return { teams, mvp: alone ? first.team : null };
}

export const formatClock = (seconds: number): string => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
