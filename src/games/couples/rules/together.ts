/*
 * Runs the two-seat card games as a state machine. tgNew deals prompts into a TogetherState, and
 * tgPick, tgDone, tgHeart, tgNext and tgSkip then move it through 'pick', 'reveal' and 'over',
 * changing it in place and returning either that state or a refusal. Match and guess cards reveal
 * once both seats have picked, talk cards when tgDone is called. Revealing or skipping a card adds
 * its entry to the log, and tgScore works out the whole result from that log alone. tgView cuts
 * the state down to what one seat may see.
 */
import { indiaClock } from '@/core/indiaClock';
import { rng, shuffle } from '@/core/chance';
import { freshest, percent } from './basics';
import { allowedRefs } from './boundaries';
import { TG_META, type TgGame, type TgHeat, type TgMode, tgOptionCount, tgPrompts } from './togetherGames';

export type Seat = 0 | 1;
type Choice = number | null;

export interface TogetherLogEntry {
  ref: number;
  /** Whose card it was. */
  turn: Seat;
  /**
   * The pick of seat 0, with seat 1's in `b`. Both are null on a talk card and on a skipped one.
   */
  a: Choice;
  b: Choice;
  skip: boolean;
  heart: boolean;
}

/** Changed in place by the steps below. */
export interface TogetherState {
  game: TgGame;
  heat: TgHeat;
  seed: number;
  /** The dealt prompts, in order. */
  refs: number[];
  /**
   * Place in `refs`, not a ref itself. It equals refs.length once the last card is left, so
   * `refs[i]` has nothing to give when the step is 'over'.
   */
  i: number;
  step: 'pick' | 'reveal' | 'over';
  picks: [Choice, Choice];
  heart: boolean;
  log: TogetherLogEntry[];
}

export interface TogetherScore {
  game: TgGame;
  mode: TgMode;
  heat: TgHeat;
  played: number;
  skipped: number;
  hits: number;
  pct: number;
  points: [number, number];
  winner: Seat | null;
  bestRun: number;
  /**
   * Refs of up to three cards that went well, in the order played; empty for talk games.
   */
  highlights: number[];
  /** Each seat's own love language, as a place in `LOVE_LANGUAGES`. */
  lang: [number, number] | null;
  title: string;
  line: string;
}

/** What one seat may see. */
export interface TogetherView {
  game: TgGame;
  heat: TgHeat;
  mode: TgMode;
  refs: number[];
  i: number;
  step: TogetherState['step'];
  turn: Seat | null;
  total: number;
  heart: boolean;
  locked: [boolean, boolean];
  mine: Choice;
  picks: [Choice, Choice] | null;
  log: TogetherLogEntry[];
  score: TogetherScore | null;
}

export type StepResult = { ok: true; s: TogetherState; revealed?: true } | { ok: false; error: string };

/** Whole numbers from 0 up to a limit, the same on both phones. */
export function tgRand(seed: number): (limit: number) => number {
  const next = rng(seed);
  return (limit) => Math.floor(next() * limit);
}

/**
 * Names the boundary bank that allowedRefs gets: dares at heat 2 give 'togetherDares2'. Dares are
 * the one game with a bank here.
 */
const boundBank = (game: TgGame, heat: TgHeat) => (game === 'dares' ? `togetherDares${heat}` : '');

/** What the couple ruled out is never dealt. */
export const tgDeal = (game: TgGame, heat: TgHeat, seed: number, bounds: readonly string[] = [], had: readonly number[] = []): number[] =>
  freshest(allowedRefs(shuffle(tgPrompts(game, heat).length, seed), boundBank(game, heat), bounds), had).slice(0, TG_META[game].rounds);

export const tgNew = (game: TgGame, heat: TgHeat, seed: number, bounds: readonly string[] = [], had: readonly number[] = []): TogetherState => ({
  game,
  heat,
  seed,
  refs: tgDeal(game, heat, seed, bounds, had),
  i: 0,
  step: 'pick',
  picks: [null, null],
  heart: false,
  log: [],
});

/**
 * Even cards belong to seat 0 and odd ones to seat 1, so a skipped card still passes the turn on.
 */
export const tgTurn = (s: { i: number }): Seat => (s.i % 2 === 0 ? 0 : 1);
export const tgMode = (s: { game: TgGame }): TgMode => TG_META[s.game].mode;

const refuse = (error: string): StepResult => ({ ok: false, error });

/**
 * The picks are copied into the log here because turnPage clears them before the next card. A
 * heart sent while the partner was still talking is in `s.heart` by now and goes along.
 */
function reveal(s: TogetherState): StepResult {
  s.step = 'reveal';
  s.log.push({ ref: s.refs[s.i]!, turn: tgTurn(s), a: s.picks[0], b: s.picks[1], skip: false, heart: s.heart });
  return { ok: true, s, revealed: true };
}

/**
 * Clears all that belongs to one card. With ten refs, leaving card 9 makes `i` 10 and ends the
 * game.
 */
function turnPage(s: TogetherState): StepResult {
  s.i += 1;
  s.picks = [null, null];
  s.heart = false;
  s.step = s.i >= s.refs.length ? 'over' : 'pick';
  return { ok: true, s };
}

export function tgPick(s: TogetherState, seat: Seat, option: unknown): StepResult {
  if (s.step === 'reveal') return refuse('Already revealed. Tap Next.');
  if (s.step === 'over') return refuse('The game is over.');
  if (tgMode(s) === 'talk') return refuse('This one is said out loud. Tap Done.');
  // `option` is unknown, so type and range are both checked: a card with two options takes 0 and
  // 1, and refuses 2, 0.5 and the string '1'.
  const offered = Number.isInteger(option) && Number(option) >= 0 && Number(option) < tgOptionCount(s.game, s.heat, s.refs[s.i]!);
  if (!offered) return refuse('Pick one of the options.');
  // A pick is final. Letting a seat pick again would let it change its answer while the partner is
  // still choosing.
  if (s.picks[seat] !== null) return refuse('Locked in. Waiting for your partner.');
  s.picks[seat] = Number(option);
  // The first pick leaves a null in the pair and only returns the state; the second fills it and
  // reveals.
  return s.picks.includes(null) ? { ok: true, s } : reveal(s);
}

export function tgDone(s: TogetherState, _seat: Seat): StepResult {
  if (s.step !== 'pick') return refuse('Tap Next.');
  return tgMode(s) === 'talk' ? reveal(s) : refuse('Pick an option on this card.');
}

export function tgHeart(s: TogetherState, seat: Seat): StepResult {
  if (tgMode(s) !== 'talk' || s.step === 'over') return refuse('Nothing to heart here.');
  if (seat === tgTurn(s)) return refuse('Your partner sends the heart.');
  s.heart = true;
  const last = s.log.at(-1);
  // At 'reveal' the entry is already in the log, so a late heart has to be written there too or
  // tgScore would miss it.
  if (s.step === 'reveal' && last) last.heart = true;
  return { ok: true, s };
}

export function tgNext(s: TogetherState): StepResult {
  if (s.step === 'pick') return refuse('Waiting for both answers, or Skip.');
  return s.step === 'over' ? refuse('The game is over.') : turnPage(s);
}

export function tgSkip(s: TogetherState): StepResult {
  if (s.step === 'over') return refuse('The game is over.');
  // A revealed card already has its entry, so skipping from there only turns the page and doesn't
  // log the card twice.
  if (s.step === 'pick') s.log.push({ ref: s.refs[s.i]!, turn: tgTurn(s), a: null, b: null, skip: true, heart: false });
  return turnPage(s);
}

/**
 * Date ratings may lie one apart: 3 and 4 hit, 2 and 4 don't. Other games need the same option,
 * and a missing pick never hits.
 */
export function tgHit(game: TgGame, a: Choice, b: Choice): boolean {
  if (a === null || b === null) return false;
  return Math.abs(a - b) <= (game === 'ratedate' ? 1 : 0);
}

function longestRun(hits: readonly boolean[]): number {
  let [run, best] = [0, 0];
  for (const hit of hits) {
    // A miss sets the run back to 0: hit, hit, miss, hit counts 1, 2, 0, 1 and the best is 2.
    run = hit ? run + 1 : 0;
    best = Math.max(best, run);
  }
  return best;
}

/** What was picked most often; the earlier one where two are level. */
function favourite(picks: readonly Choice[]): number {
  // Counts options 0 to 4 and passes over nulls. Picks 3, 1, 3, 1 give [0, 2, 0, 2, 0], and
  // indexOf finds 1 first. With no picks at all the answer is 0.
  const counts = [0, 1, 2, 3, 4].map((option) => picks.filter((pick) => pick === option).length);
  return counts.indexOf(Math.max(...counts));
}

/**
 * `hits` must line up with `played` place by place, as both are read with the same index.
 */
function pointsOf(mode: TgMode, played: readonly TogetherLogEntry[], hits: readonly boolean[]): [number, number] {
  const points: [number, number] = [0, 0];
  played.forEach(({ turn, heart }, i) => {
    if (mode === 'talk' && heart) points[turn] += 1;
    // The seat whose turn it is answers about itself, so the point for a right guess goes to the
    // other seat.
    if (mode === 'guess' && hits[i]) points[turn === 0 ? 1 : 0] += 1;
  });
  const together = hits.filter(Boolean).length;
  return mode === 'match' ? [together, together] : points;
}

const topSeat = ([a, b]: readonly [number, number]): Seat | null => (a === b ? null : a > b ? 0 : 1);

export function tgScore({ game, heat, log }: Pick<TogetherState, 'game' | 'heat' | 'log'>): TogetherScore {
  const { mode } = TG_META[game];
  const played = log.filter(({ skip }) => !skip);
  // A played talk card counts as a hit without any picks, so its hits equal the cards played.
  const hits = played.map(({ a, b }) => mode === 'talk' || tgHit(game, a, b));
  // Agreeing on a poor date is a hit but no highlight: both ratings must be at place 3 or above,
  // which is four stars.
  const loved = ({ a, b }: TogetherLogEntry) => game !== 'ratedate' || ((a ?? 0) >= 3 && (b ?? 0) >= 3);
  const points = pointsOf(mode, played, hits);
  const pct = percent(hits.filter(Boolean).length, played.length);
  return {
    game,
    mode,
    heat,
    played: played.length,
    skipped: log.length - played.length,
    hits: hits.filter(Boolean).length,
    pct,
    points,
    winner: mode === 'guess' ? topSeat(points) : null,
    bestRun: longestRun(hits),
    highlights: mode === 'talk' ? [] : played.filter((entry, i) => hits[i] && loved(entry)).map(({ ref }) => ref).slice(0, 3),
    lang: game === 'lovelang' ? [favourite(played.map(({ a }) => a)), favourite(played.map(({ b }) => b))] : null,
    ...tgTier(pct, mode),
  };
}

export function tgTier(pct: number, mode: TgMode): { title: string; line: string } {
  if (mode === 'talk') {
    return pct >= 75
      ? { title: 'Heart to heart', line: 'You showed up for each other tonight.' }
      : { title: 'A good start', line: 'Every card you shared counts.' };
  }
  // The limits run downwards and the first one reached wins, so 89 falls through to 70 and 69 to
  // 45. Putting a lower limit first would hide those above it.
  if (pct >= 90) return { title: 'Perfectly in sync', line: mode === 'guess' ? 'You really know each other.' : 'Two hearts, one wavelength.' };
  if (pct >= 70) return { title: 'Main character couple', line: 'Same wavelength, mostly.' };
  if (pct >= 45) return { title: 'Cute and learning', line: 'A few more chai dates and you will ace it.' };
  if (pct >= 20) return { title: 'Plot twist couple', line: 'Still discovering each other. That is the fun part.' };
  return { title: 'New season unlocked', line: 'So much left to learn. Ask about these over dinner.' };
}

export function tgShareText({ game, mode, pct }: TogetherScore): string {
  const result = { guess: `${pct}% guessed right`, talk: 'a heart to heart', match: `${pct}% in sync` }[mode];
  return `We scored ${result} in ${TG_META[game].name} on Quipzy.`;
}

export { dayStreak as tgStreak } from '@/core/dayStreak';

/**
 * The first ten characters of an ISO string are its date, as in '2026-01-01'.
 */
export const istDay = (ms: number): string => indiaClock(ms).toISOString().slice(0, 10);

/** Neither sees the other's pick before both have picked. */
export function tgView(s: TogetherState, seat: Seat | null): TogetherView {
  // Lists and log entries are copied, since later steps change the state in place and would
  // otherwise alter a view already handed out. `locked` tells that a seat has picked without
  // telling what. A null seat gets no `mine`.
  return {
    game: s.game,
    heat: s.heat,
    mode: tgMode(s),
    refs: [...s.refs],
    i: s.i,
    step: s.step,
    turn: s.step === 'over' ? null : tgTurn(s),
    total: s.refs.length,
    heart: s.heart,
    locked: [s.picks[0] !== null, s.picks[1] !== null],
    mine: seat === null ? null : s.picks[seat],
    picks: s.step === 'pick' ? null : [...s.picks],
    log: s.log.map((entry) => ({ ...entry })),
    score: s.step === 'over' ? tgScore(s) : null,
  };
}
