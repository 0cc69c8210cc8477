import type { Chance } from '@/core/chance';
import { DUO_META, DUO_SEAL_MAX, type DuoGame, type DuoMode, duoDeal, duoOverlap, duoQuickCount, duoScore, duoTier } from '../rules/duo';
import { cupLevelOpen } from '../rules/cardTexts';
import type { AnswerNotes, CouplesDuo, DuoResult } from './protocol';

/** One round of a duo game, with everything that only the room may know. */
export interface DuoRound {
  game: DuoGame;
  mode: DuoMode;
  /** Both play at once. Who guesses somebody's answers has to wait for them. */
  sim: boolean;
  answerer: string;
  guesser: string;
  refs: number[];
  /** By person, in the order of the cards. */
  picks: Record<string, number[]>;
  /** How long each pick took. */
  times: Record<string, number[]>;
  /** Since when each has had their card before them. */
  since: Record<string, number>;
  seals: Record<string, string[]>;
  /** Who is done with sealing. */
  sealed: string[];
  level: number;
  seed: number;
  board: number;
  opened: number[];
  notes: AnswerNotes;
  bounds: string[];
}

interface Deal {
  game: DuoGame;
  answerer: string;
  guesser: string;
  /** Of Sealed Cards. */
  level: number;
  bounds: readonly string[];
  /** Cards of earlier rounds. */
  had: readonly number[];
  chance: Chance;
  now: number;
}

export function newDuo({ game, answerer, guesser, level, bounds, had, chance, now }: Deal): DuoRound {
  const { mode } = DUO_META[game];
  return {
    game,
    mode,
    sim: mode !== 'guess',
    answerer,
    guesser,
    refs: duoDeal(game, chance.below, now, 1, had),
    picks: { [answerer]: [], [guesser]: [] },
    times: { [answerer]: [], [guesser]: [] },
    since: { [answerer]: now, [guesser]: now },
    seals: { [answerer]: [], [guesser]: [] },
    sealed: [],
    // The level that they have just ruled out gives way to the one before it.
    level: cupLevelOpen(level, bounds) ? level : level - 1,
    seed: chance.below(1_000_000_000),
    board: 0,
    opened: [],
    notes: {},
    bounds: [...bounds],
  };
}

const isDone = ({ mode, refs, picks, sealed }: DuoRound, who: string): boolean => (mode === 'seal' ? sealed.includes(who) : picks[who]!.length >= refs.length);

export function duoPhase(round: DuoRound): 'answer' | 'guess' | 'result' {
  if (!isDone(round, round.answerer)) return 'answer';
  if (isDone(round, round.guesser)) return 'result';
  return round.sim ? 'answer' : 'guess';
}

/** Whether it is up to them to play a card. */
const playsNow = (round: DuoRound, who: string): boolean =>
  !isDone(round, who) && (round.sim || who === (duoPhase(round) === 'answer' ? round.answerer : round.guesser));

const added = <Item>(lists: Record<string, Item[]>, who: string, item: Item): Record<string, Item[]> => ({ ...lists, [who]: [...lists[who]!, item] });

/** `i` is the card that they saw; a tap for another one changes nothing. */
export function duoPick(round: DuoRound, { who, v, i, now }: { who: string; v: number; i: number | null; now: number }): DuoRound {
  const { mode, game, picks, times, since, guesser, sim } = round;
  if (mode === 'seal' || !playsNow(round, who) || v >= DUO_META[game].options || (i ?? picks[who]!.length) !== picks[who]!.length) return round;
  const next = { ...round, picks: added(picks, who, v), times: added(times, who, now - since[who]!), since: { ...since, [who]: now } };
  return !sim && duoPhase(next) === 'guess' && who !== guesser ? { ...next, since: { ...next.since, [guesser]: now } } : next;
}

export function duoUndo(round: DuoRound, who: string, i: number | null): DuoRound {
  const { picks, times } = round;
  const mine = picks[who]!;
  if (!mine.length || !playsNow(round, who) || (i ?? mine.length) !== mine.length) return round;
  return { ...round, picks: { ...picks, [who]: mine.slice(0, -1) }, times: { ...times, [who]: times[who]!.slice(0, -1) } };
}

export const duoSeal = (round: DuoRound, who: string, text: string): DuoRound =>
  round.mode === 'seal' && playsNow(round, who) && round.seals[who]!.length < DUO_SEAL_MAX ? { ...round, seals: added(round.seals, who, text) } : round;

export const duoSealDone = (round: DuoRound, who: string): DuoRound =>
  round.mode === 'seal' && playsNow(round, who) ? { ...round, sealed: [...round.sealed, who] } : round;

/** After a pause nobody's card counts as old. */
export const duoResumed = (round: DuoRound, now: number): DuoRound => ({ ...round, since: { [round.answerer]: now, [round.guesser]: now } });

export function duoScored({ mode, answerer, guesser, picks }: DuoRound): Pick<DuoResult, 'pct' | 'matches' | 'total' | 'marks' | 'overlap'> {
  const [answers, guesses] = [picks[answerer]!, picks[guesser]!];
  if (mode === 'seal') return { pct: 0, matches: 0, total: 0, marks: [], overlap: [] };
  if (mode !== 'sort') return { ...duoScore(answers, guesses), overlap: [] };
  const { items, pct } = duoOverlap(answers, guesses);
  return { pct, matches: items.length, total: answers.length, marks: [], overlap: items };
}

function resultOf(round: DuoRound): DuoResult {
  const { mode, answerer, guesser, picks, times, seals, seed, board, opened, bounds, notes } = round;
  const scored = duoScored(round);
  // What somebody said no to stays with them.
  const open = mode === 'guess' || mode === 'both';
  return {
    ...scored,
    tier: duoTier(scored.pct, mode),
    answers: open ? picks[answerer]! : null,
    guesses: open ? picks[guesser]! : null,
    quickA: duoQuickCount(times[answerer]!),
    quickG: duoQuickCount(times[guesser]!),
    dares: [answerer, guesser].flatMap((by) => seals[by]!.map((text) => ({ text, by }))),
    seed,
    board,
    opened,
    bounds,
    notes,
  };
}

/** As one of the two may see it. */
export function duoView(round: DuoRound, who: string, rounds: CouplesDuo['rounds']): CouplesDuo {
  const { game, mode, sim, answerer, guesser, refs, picks, seals, since, level } = round;
  const { count, options } = DUO_META[game];
  const partner = who === answerer ? guesser : answerer;
  const made = mode === 'seal' ? seals : picks;
  return {
    game,
    mode,
    options,
    answererId: answerer,
    guesserId: guesser,
    refs,
    total: mode === 'seal' ? count : refs.length,
    answered: made[answerer]!.length,
    guessed: made[guesser]!.length,
    mine: picks[who] ?? [],
    mySeals: seals[who] ?? [],
    cardAt: since[who] ?? 0,
    level,
    sim,
    partnerDone: isDone(round, partner),
    meDone: isDone(round, who),
    rounds,
    result: duoPhase(round) === 'result' ? resultOf(round) : null,
  };
}
