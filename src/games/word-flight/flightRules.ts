/*
 * Holds the rules of a flight as pure functions: each takes a state and returns the next one, with
 * no clock or random source of its own. Time enters through advanceFlight, words through
 * submitTiles or submitWord, and help through applyHint and skipRack. Fuel drains while the flight
 * climbs; an empty tank begins a timed fall, which ends on the ground unless enough words reignite
 * it. Racks follow from seed, rack number and tier, so the same moves at the same times give the
 * same flight. Refused moves that change nothing return the state they were given.
 */
import { clamp } from '@/core/clamp';
import type { MiniDifficulty } from '../minigames/miniGames';
import { BAND_KM } from './flightViz';
import { DESI_WORDS, isWord, SEEDS } from './flightWords';
import { rackWords } from './rackWords';

export interface RackTile {
  /**
   * A single capital letter; words elsewhere in the state are lower case.
   */
  ch: string;
  mult: 1 | 2 | 3;
}

/** One flight. It is replaced with everything that happens, never changed. */
export interface FlightState {
  tiles: readonly RackTile[];
  /**
   * Counts the racks dealt so far and feeds the dealing, so it has to go up for new letters to
   * come.
   */
  rack: number;
  /** Found on this rack, in that order. */
  used: readonly string[];
  phase: 'playing' | 'falling' | 'over';
  /**
   * Between 0 and 100.
   */
  fuel: number;
  tier: number;
  /** In metres. */
  altitude: number;
  bestAltitude: number;
  score: number;
  /**
   * Words accepted in a row. A refusal other than for length, a hint, a skip or an empty tank sets
   * it back to 0.
   */
  combo: number;
  maxCombo: number;
  words: number;
  longest: string;
  /** Milliseconds until the ground. */
  fallMs: number;
  /**
   * The altitude at which the tank ran dry; the height during a fall is worked out from it.
   */
  fallFrom: number;
  fallWords: number;
  rescues: number;
  elapsedMs: number;
  seed: number;
  difficulty: MiniDifficulty;
  hints: number;
  /**
   * Adds up the full token price of each hint, even where part of it was paid in fuel.
   */
  hintsUsed: number;
  /** Letters shown of the words of this rack. */
  reveals: Readonly<Record<string, number>>;
}

export type HintKind = 'letter' | 'starter' | 'word';

export const RACK_SIZE = 7;
export const MAX_TIER = 5;
export const FALL_WORDS = 3;
export const START_FUEL = 80;
export const START_HINTS = 3;
export const MAX_HINTS = 9;
export const HINT_COST: Record<HintKind, number> = { letter: 1, starter: 1, word: 3 };
export const HINT_FUEL = 10;
export const HINTED_MULT = 0.5;
export const COMBO_HINT_EVERY = 3;
export const TIER_FUEL = 40;
export const REIGNITE_FUEL = 50;
export const SKIP_COST = 15;
export const FUEL_FOR_LENGTH: Readonly<Record<number, number>> = { 3: 12, 4: 20, 5: 30, 6: 42, 7: 60 };
export const LENGTH_BONUS: Readonly<Record<number, number>> = { 3: 1, 4: 1.5, 5: 2, 6: 3, 7: 5 };
export const SKY_NAMES = ['SUNRISE CITY', 'CLOUD DECK', 'STRATOSPHERE', 'OUTER SPACE'] as const;
/** The dearest rack, spelt out in the best moment. */
export const MAX_WORD_POINTS = 11_000;

const DESI_MULT = 1.5;
const DRAIN: Record<MiniDifficulty, number> = { easy: 2.6, normal: 3.8, hard: 5.5 };
const FALL_MS: Record<MiniDifficulty, number> = { easy: 16_000, normal: 13_000, hard: 10_000 };

/**
 * Words needed on one rack to climb without a full tank: 4 at tier 1, 8 at tier 5.
 */
export const tierGoal = (tier: number): number => 3 + clamp(tier, 1, MAX_TIER);
export const fallDuration = (difficulty: MiniDifficulty): number => FALL_MS[difficulty];
/**
 * Each tier adds 22 percent of the base. Hard at tier 5 burns 5.5 times 1.88, about 10.3 a second.
 */
export const drainPerSecond = ({ difficulty, tier }: Pick<FlightState, 'difficulty' | 'tier'>): number => DRAIN[difficulty] * (1 + 0.22 * (tier - 1));
export const climbSpeed = (tier: number): number => 45 + 30 * (tier - 1);
/**
 * The first word counts once and each further one adds a quarter: a combo of 3 gives 1.5, and 13
 * or more gives 4. A combo of 0 is treated like 1.
 */
export const comboMult = (combo: number): number => 1 + 0.25 * Math.min(Math.max(combo, 1) - 1, 12);
/**
 * Altitudes below the first band would give -1, which the lower bound turns into stage 0.
 */
export const skyStage = (metres: number): number => Math.max(0, BAND_KM.findLastIndex((km) => metres >= 1000 * km));
export const starsFor = (metres: number): number => Math.min(5, Math.floor(metres / 5000));

/**
 * Length goes before the combo, so a long streak changes the praise only for words of up to four
 * letters.
 */
export function ratingFor(length: number, combo: number): string | null {
  if (length >= 7) return 'PERFECT!';
  if (length === 6) return 'AWESOME!';
  if (length === 5) return 'GREAT!';
  return combo >= 3 ? 'NICE!' : null;
}

/** All chance of a flight is a chain of these steps. */
export function rnd(x: number): number {
  // The shift back to unsigned keeps the chain among whole numbers from 0 to 2^32 - 1, so a
  // remainder of it can serve as an index.
  const y = (x ^ (x >>> 15)) >>> 0;
  return (Math.imul(y, 0x85ebca77) + 0x9e3779b9) >>> 0;
}

/** The items in a new order, and where the chain stands after it. */
function shuffled<T>(items: readonly T[], from: number): [T[], number] {
  const all = [...items];
  let h = from;
  // Walks from the end and swaps each place with one at or before it, moving the chain on once per
  // swap. The work is done on a copy, so the given list stays as it was.
  for (let i = all.length - 1; i > 0; i--) {
    h = rnd(h);
    const j = h % (i + 1);
    [all[i], all[j]] = [all[j]!, all[i]!];
  }
  return [all, h];
}

export function dealRack(seed: number, rack: number, tier: number): RackTile[] {
  // Mixing in the rack number gives every rack of a flight its own start, which picks the seed
  // word and then orders its letters.
  const start = rnd((seed + Math.imul(rack + 1, 0x85ebca6b)) >>> 0);
  const [letters, h] = shuffled(SEEDS[start % SEEDS.length]!.toUpperCase().split(''), start);
  const r1 = rnd(h);
  // Gives 0, 1 or 2 doubles at first; from tier 3 on the same draw gives at least one, still
  // capped at two.
  const doubles = Math.min(2, (r1 % 3) + (tier >= 3 ? 1 : 0));
  let r = rnd(r1);
  // At most one triple, and none at tier 1. The chance in a hundred is 45 at tier 2 and 75 at tier
  // 5.
  const triples = tier >= 2 && r % 100 < 25 + 10 * tier ? 1 : 0;
  const mults = letters.map((): RackTile['mult'] => 1);
  // Places triples first, then doubles. A draw that hits a tile already raised is thrown away and
  // the chain moves on; with at most three of seven tiles raised there is always a free one.
  for (let placed = 0; placed < doubles + triples; ) {
    r = rnd(r);
    if (mults[r % RACK_SIZE] !== 1) continue;
    mults[r % RACK_SIZE] = placed < triples ? 3 : 2;
    placed++;
  }
  return letters.map((ch, i) => ({ ch, mult: mults[i]! }));
}

export function createWordFlight(seed = 1, difficulty: MiniDifficulty = 'normal'): FlightState {
  // Turns the seed into an unsigned whole number: -1 becomes 4294967295 and a fraction is cut off.
  // Infinity and NaN fall back to 1.
  const from = Number.isFinite(seed) ? seed >>> 0 : 1;
  return {
    tiles: dealRack(from, 0, 1),
    rack: 0,
    used: [],
    phase: 'playing',
    fuel: START_FUEL,
    tier: 1,
    altitude: 0,
    bestAltitude: 0,
    score: 0,
    combo: 0,
    maxCombo: 0,
    words: 0,
    longest: '',
    fallMs: 0,
    fallFrom: 0,
    fallWords: 0,
    rescues: 0,
    elapsedMs: 0,
    seed: from,
    difficulty,
    hints: START_HINTS,
    hintsUsed: 0,
    reveals: {},
  };
}

/**
 * Words found and letters shown belong to the old rack, so both are emptied. The deal reads the
 * tier from the given state, so a caller that changes the tier must do so before calling this.
 */
const withNewRack = (state: FlightState): FlightState => ({
  ...state,
  rack: state.rack + 1,
  tiles: dealRack(state.seed, state.rack + 1, state.tier),
  used: [],
  reveals: {},
});

/**
 * One call may cover any length of time: what is left after the tank runs dry goes straight into
 * the fall. Steps of zero, negative or non-finite length change nothing, nor does time after the
 * end.
 */
export function advanceFlight(state: FlightState, ms: number): FlightState {
  if (state.phase === 'over' || !Number.isFinite(ms) || ms <= 0) return state;
  let now = state;
  let left = ms;
  if (now.phase === 'playing') {
    const drain = drainPerSecond(now);
    // Stops at the moment the tank is empty, so the climb isn't counted for longer than the fuel
    // lasted. 80 fuel at normal and tier 1 takes 21.05 seconds, and a step of 25 leaves 3.95 for
    // the fall.
    const step = Math.min(left, (1000 * now.fuel) / drain);
    const altitude = now.altitude + (climbSpeed(now.tier) * step) / 1000;
    const fuel = Math.max(0, now.fuel - (drain * step) / 1000);
    now = { ...now, altitude, fuel, bestAltitude: Math.max(now.bestAltitude, altitude), elapsedMs: now.elapsedMs + step };
    left -= step;
    // Requires fuel as well, so a step that ends exactly on an empty tank still begins the fall.
    if (left <= 0 && fuel > 0) return now;
    // The fall brings fresh letters and starts its count of rescuing words at 0.
    now = withNewRack({ ...now, fuel: 0, phase: 'falling', combo: 0, fallMs: fallDuration(now.difficulty), fallFrom: altitude, fallWords: 0 });
  }
  if (left <= 0) return now;
  const step = Math.min(left, now.fallMs);
  const fallMs = now.fallMs - step;
  const fallen = { ...now, fallMs, elapsedMs: now.elapsedMs + step };
  if (fallMs <= 0) return { ...fallen, fallMs: 0, phase: 'over', altitude: 0 };
  // Height follows the time that is left in a straight line: with half of the fall gone, half of
  // fallFrom remains.
  return { ...fallen, altitude: Math.max(0, (now.fallFrom * fallMs) / fallDuration(now.difficulty)) };
}

export type Rejection = 'over' | 'letters' | 'too-short' | 'unknown' | 'duplicate';
/**
 * Both outcomes carry a state, so a caller can store it without looking at accepted; a refusal may
 * have changed it by ending the combo.
 */
export type SubmitResult =
  | { state: FlightState; accepted: false; reason: Rejection }
  | {
      state: FlightState;
      accepted: true;
      points: number;
      fuel: number;
      rating: string | null;
      desi: boolean;
      tierUp: boolean;
      reignited: boolean;
      hinted: boolean;
      hintEarned: number;
    };

/**
 * Too few letters is forgiven, every other reason costs the combo.
 */
const rejected = (state: FlightState, reason: Rejection): SubmitResult => ({
  accepted: false,
  reason,
  state: reason === 'too-short' ? state : { ...state, combo: 0 },
});

/** Judges the word that these tiles spell, in this order. */
export function submitTiles(state: FlightState, indices: readonly number[]): SubmitResult {
  if (state.phase === 'over') return rejected(state, 'over');
  const tiles = indices.map((i) => state.tiles[i]).filter((tile) => tile !== undefined);
  // Catches an index outside the rack, which was filtered out above, and a tile used twice.
  if (tiles.length < indices.length || new Set(indices).size < indices.length) return rejected(state, 'letters');
  const word = tiles.map(({ ch }) => ch).join('').toLowerCase();
  if (word.length < 3) return rejected(state, 'too-short');
  if (!isWord(word)) return rejected(state, 'unknown');
  // Checked last, so a repeat is reported only for a word that the tiles spell and the dictionary
  // has. The list covers this rack alone, so the word counts again on a later one.
  if (state.used.includes(word)) return rejected(state, 'duplicate');

  const { tier } = state;
  const combo = state.combo + 1;
  const desi = DESI_WORDS.has(word);
  // A single shown letter is enough to count as hinted.
  const hinted = (state.reveals[word] ?? 0) > 0;
  const base = tiles.reduce((sum, { mult }) => sum + 10 * mult, 0);
  // Tile values are added first and the rest multiplies. Seven letters with one triple and two
  // doubles make 110; times 5 for length, 4 for the full combo and 5 for the tier that is 11,000,
  // before the two factors in brackets. Rounding comes once, at the end.
  const points = Math.round(base * LENGTH_BONUS[word.length]! * comboMult(combo) * tier * (desi ? DESI_MULT : 1) * (hinted ? HINTED_MULT : 1));
  const fuel = FUEL_FOR_LENGTH[word.length]!;
  // Every third word in a row earns a hint: at 3, 6, 9 and so on.
  let hintEarned = combo % COMBO_HINT_EVERY === 0 ? 1 : 0;
  let next: FlightState = {
    ...state,
    combo,
    used: [...state.used, word],
    maxCombo: Math.max(state.maxCombo, combo),
    words: state.words + 1,
    longest: word.length > state.longest.length ? word : state.longest,
    score: state.score + points,
  };

  let [tierUp, reignited] = [false, false];
  // During a fall a word adds no fuel to the tank; it counts towards the three that reignite it.
  if (state.phase === 'falling') {
    next = { ...next, fallWords: state.fallWords + 1 };
    reignited = next.fallWords >= FALL_WORDS;
    if (reignited) {
      // The climb resumes from the altitude reached in the fall, with half a tank and one tier
      // lower, though never under tier 1.
      next = withNewRack({ ...next, phase: 'playing', fuel: REIGNITE_FUEL, tier: Math.max(1, tier - 1), fallMs: 0, fallWords: 0, rescues: state.rescues + 1 });
    }
  } else {
    const total = state.fuel + fuel;
    // Either a full tank or enough words on this rack will do. At the highest tier neither counts,
    // and fuel just stops at 100.
    tierUp = tier < MAX_TIER && (total >= 100 || next.used.length >= tierGoal(tier));
    if (tierUp) {
      hintEarned++;
      // A filled tank is spent and starts again at 40. A climb earned by words keeps its fuel but
      // never starts below 40: 82 stays 82, 22 becomes 40.
      next = withNewRack({ ...next, tier: tier + 1, fuel: total >= 100 ? TIER_FUEL : Math.max(TIER_FUEL, total) });
    } else next = { ...next, fuel: Math.min(100, total) };
  }
  // Comes after the branches, so the hints of combo and tier are added together and capped at 9
  // once.
  if (hintEarned > 0) next = { ...next, hints: Math.min(MAX_HINTS, next.hints + hintEarned) };
  return { accepted: true, state: next, points, fuel, rating: ratingFor(word.length, combo), desi, tierUp, reignited, hinted, hintEarned };
}

/** Typed letters take the first free tile that has them. */
export function submitWord(state: FlightState, text: string): SubmitResult {
  const taken: number[] = [];
  for (const letter of text.trim().toUpperCase()) {
    // Skips tiles that are already taken, so a doubled letter needs two tiles.
    const tile = state.tiles.findIndex(({ ch }, i) => ch === letter && !taken.includes(i));
    if (tile < 0) return rejected(state, state.phase === 'over' ? 'over' : 'letters');
    taken.push(tile);
  }
  return submitTiles(state, taken);
}

/**
 * The tank must hold more than the price, so a skip can't empty it and set off the fall. The rack
 * is replaced and the combo is lost; a refusal returns the same state.
 */
export const skipRack = (state: FlightState): FlightState =>
  state.phase === 'playing' && state.fuel > SKIP_COST ? withNewRack({ ...state, fuel: state.fuel - SKIP_COST, combo: 0 }) : state;

export function shuffleTiles(state: FlightState): FlightState {
  if (state.phase === 'over') return state;
  // The order comes from the state instead of a random source, so it can be repeated. Tiles move
  // with their multipliers, and indices kept from before no longer point at the same letters.
  const [tiles] = shuffled(state.tiles, rnd(Math.floor(state.seed + state.elapsedMs + 31 * state.words + 7) >>> 0));
  return { ...state, tiles };
}

const wordsOf = ({ tiles }: Pick<FlightState, 'tiles'>) => rackWords(tiles.map(({ ch }) => ch));

export const bonusWords = (state: Pick<FlightState, 'tiles'>): string[] => wordsOf(state).filter(({ length }) => length === RACK_SIZE);

export function lengthCounts(state: Pick<FlightState, 'tiles' | 'used'>): { len: number; found: number; total: number }[] {
  const words = wordsOf(state);
  // The lengths appear in the order in which rackWords first yields them; a length without words
  // is left out.
  return [...new Set(words.map(({ length }) => length))].map((len) => ({
    len,
    found: state.used.filter(({ length }) => length === len).length,
    total: words.filter(({ length }) => length === len).length,
  }));
}

/** The word that the next hint works on: the one that is known best. */
export function hintTarget(state: FlightState): string | null {
  let target: string | null = null;
  const shown = (word: string) => state.reveals[word] ?? 0;
  for (const word of wordsOf(state)) {
    if (state.used.includes(word) || shown(word) >= word.length) continue;
    // Only a strictly larger count replaces the target, so among equals the first word of
    // rackWords stays. Letter hints thus keep finishing one word before they open another.
    if (target === null || shown(word) > shown(target)) target = word;
  }
  return target;
}

/**
 * Tokens go first and each one missing costs 10 fuel. One token towards a price of 3 leaves 20
 * fuel to pay.
 */
export function hintPrice({ hints, phase, fuel }: FlightState, kind: HintKind): { tokens: number; fuel: number } | null {
  const tokens = Math.min(hints, HINT_COST[kind]);
  const price = (HINT_COST[kind] - tokens) * HINT_FUEL;
  // Fuel can pay only while playing, and some has to remain. A price covered by tokens alone is
  // also accepted during a fall.
  return price > 0 && (phase !== 'playing' || fuel <= price) ? null : { tokens, fuel: price };
}

export type HintResult =
  | { state: FlightState; ok: false; reason: 'over' | 'none' | 'broke' }
  | { state: FlightState; ok: true; word: string; shown: number; message: string; paidFuel: number };

function hintMessage(kind: HintKind, word: string, shown: number): string {
  const spelt = word.toUpperCase();
  if (kind === 'starter') return `A ${word.length}-letter word starting with ${spelt[0]}`;
  if (kind === 'word') return `The word: ${spelt}`;
  // One shown letter of a three-letter word gives the letter and two underscores, so the length
  // can be read from it.
  return `${spelt.slice(0, shown).padEnd(word.length, '_')} (${word.length} letters)`;
}

/**
 * The target is looked up before the price, so a rack with nothing left to tell answers none even
 * if the player couldn't pay.
 */
export function applyHint(state: FlightState, kind: HintKind): HintResult {
  if (state.phase === 'over') return { state, ok: false, reason: 'over' };
  const word = hintTarget(state);
  if (word === null) return { state, ok: false, reason: 'none' };
  const price = hintPrice(state, kind);
  if (!price) return { state, ok: false, reason: 'broke' };
  const known = state.reveals[word] ?? 0;
  // A starter hint doesn't take back letters that are already shown. A letter hint can't run past
  // the end, since hintTarget skips words that are fully shown.
  const shown = kind === 'word' ? word.length : kind === 'starter' ? Math.max(1, known) : known + 1;
  // The reveal is stored under the word itself, which is where submitTiles looks when it halves
  // the points.
  return {
    ok: true,
    word,
    shown,
    message: hintMessage(kind, word, shown),
    paidFuel: price.fuel,
    state: {
      ...state,
      hints: state.hints - price.tokens,
      hintsUsed: state.hintsUsed + HINT_COST[kind],
      fuel: state.fuel - price.fuel,
      combo: 0,
      reveals: { ...state.reveals, [word]: shown },
    },
  };
}

/**
 * Unlike hintTarget this keeps fully shown words, so a told word stays on display until it is
 * found or the rack changes.
 */
export function activeHint({ reveals, used }: Pick<FlightState, 'reveals' | 'used'>): { word: string; shown: number } | null {
  const open = Object.entries(reveals).filter(([word, shown]) => shown > 0 && !used.includes(word));
  // Most letters first, then alphabetical, so the choice doesn't depend on the order of the keys.
  // Sorting in place touches only the list that filter has just made.
  const [best] = open.sort(([a, shownA], [b, shownB]) => shownB - shownA || (a < b ? -1 : 1));
  return best ? { word: best[0], shown: best[1] } : null;
}
