/*
 * Plays a run of one or more turns on a single phone and keeps its phase, clock, scores and
 * result. React state holds what changes at a phase, while the `live` ref holds what a round
 * reports many times a second, so those reports cause no render here. `startTurn` puts a fresh
 * record into `live`; the effect lets time run while `runs` is true. A turn ends through the clock
 * or through the round's `onFinish`, both by way of `endTurn`, which hands over to the next player
 * or calls `finish`. There the result is kept, celebrated and sent to the server.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Api } from '@/core/rest/Api';
import { createStopwatch } from '@/core/stopwatch';
import { useResumePause } from '@/games/saves/saveHooks';
import { hype } from '@/games/shell/voice/hype';
import { celebrate } from '@/motion/Confetti';
import { sfx } from '@/ui/sound/sfx';
import { ttg } from '@/ui/sound/soundTtg';
import { haptic } from '@/ui/touch/haptic';
import { createMiniClock } from './miniClock';
import { MINI_ENDLESS_GAMES, MINI_ENDLESS_MAX_SECONDS, MINI_ROUND_SECONDS, MINI_TIME_BONUS_MS, type MiniDifficulty } from './miniGames';
import { bestOutcome, effectiveBest, miniEndSfx } from './miniOutcome';
import type { MiniStat } from './miniRound';
import { bestKeyFor } from './miniScore';
import { getBest, reportProgress } from './progress';
import { clockAddTime, clockCheckEnd, clockHold, clockRun, clockSeconds, monoNow, roundClock } from './roundClock';
import { grantTimeBonus, timeBonus } from './timeBonus';

const COUNT_IN_MS = 3000;
/**
 * Time is taken from `monoNow` at each look, so a late tick shows a second later but doesn't
 * lengthen the round by drift.
 */
const READ_MS = 100;
/** The last seconds are heard. */
const HEARD = 3;

/**
 * What one turn gathers. It is replaced as a whole at the start of a turn, so no score, bonus key
 * or `over` flag leaks into the next.
 */
const freshTurn = () => ({
  clock: roundClock(MINI_ROUND_SECONDS),
  bonus: timeBonus(),
  over: false,
  score: 0,
  combo: 0,
  stats: [] as readonly MiniStat[],
  /** As the round measures it, else as the frame does. */
  duration: 0,
  played: createStopwatch(),
});

/**
 * Solo goes from intro to playing to done; with two players it is playing, handOver, playing,
 * done.
 */
type Phase = 'intro' | 'playing' | 'handOver' | 'done';

interface RunState {
  phase: Phase;
  turn: number;
  /**
   * The index is the turn, so `scores[0]` is the first player's and, in a solo run, the one that
   * counts for the best.
   */
  scores: readonly number[];
  seed: number;
  /** When play begins, by the phone's clock. */
  startsAt: number | null;
  counting: boolean;
  /** Of the best turn so far. */
  stats: readonly MiniStat[];
  /** To beat, at this difficulty: what the phone knows, until the server says more. */
  best: number;
  /**
   * Null until the server has answered, and it stays null when the call fails.
   */
  award: number | null;
}

const BEFORE: RunState = { phase: 'intro', turn: 0, scores: [], seed: 0, startsAt: null, counting: false, stats: [], best: 0, award: null };

interface RunOptions {
  fuelDriven: boolean;
  /** Rounds without a look of their own are counted in. */
  countsIn: boolean;
}

/** One run of a game: its turns, its clock and its end. */
export function useMiniRun(id: string, { fuelDriven, countsIn }: RunOptions) {
  const [difficulty, setDifficulty] = useState<MiniDifficulty>('normal');
  const [players, setPlayers] = useState(1);
  const [state, setState] = useState(BEFORE);
  const [warming, setWarming] = useState(false);
  const [asking, setAsking] = useState(false);
  const { phase, turn, scores, stats, counting } = state;
  const [paused, setPaused] = useResumePause(phase === 'playing');

  const [clock] = useState(createMiniClock);
  const live = useRef(freshTurn());
  const token = useRef(0);
  const bestKey = bestKeyFor(id, difficulty);
  const solo = players === 1;

  const startTurn = (next: number) => {
    ttg.flush(`/minigames/${id}`);
    ttg.rearm();
    live.current = freshTurn();
    // Outdates a reply still under way for the run before; without this its award could appear in
    // the new one.
    token.current++;
    clock.setState({ seconds: MINI_ROUND_SECONDS, total: MINI_ROUND_SECONDS, pulse: 0 });
    sfx.play('whoosh');
    haptic.thud();
    setAsking(false);
    setPaused(false);
    setWarming(false);
    const now = Date.now();
    setState((old) => ({
      ...old,
      phase: 'playing',
      turn: next,
      scores: next === 0 ? [] : old.scores,
      seed: now + next,
      startsAt: countsIn ? now + COUNT_IN_MS : null,
      counting: countsIn,
      best: getBest(bestKey),
      award: null,
    }));
  };

  const finish = (all: readonly number[], told: readonly MiniStat[]) => {
    const { combo, duration, played } = live.current;
    haptic.party();
    celebrate({ count: 60 });
    const run = ++token.current;
    const score = all[0] ?? 0;
    const sent = Math.max(0, Math.round(score));
    // `prev` is the best from before this score. Reading it after the score was kept would compare
    // the score with itself, and no best would look new.
    const best = solo ? (reportProgress({ game: id, score, maxCombo: combo, difficulty, bestKey }).prev ?? 0) : 0;
    const isNew = solo && bestOutcome(score, best) === 'new';
    hype.play(isNew ? 'newBest' : 'win');
    const sound = miniEndSfx(id, isNew, !solo || score > 0);
    if (sound) sfx.play(sound);
    setState((old) => ({ ...old, phase: 'done', scores: all, stats: told, best }));

    // A duration of 0 means that the round reported none, so the stopwatch stands in, which rests
    // during pauses.
    const seconds = Math.min(MINI_ENDLESS_MAX_SECONDS, Math.round(duration || played.ms() / 1000));
    const extra = { players, ...(solo && { score: sent, difficulty }), ...(solo && MINI_ENDLESS_GAMES.includes(id) && { duration: seconds }) };
    Api.gameComplete(id, players, extra).then(
      ({ award, prevBest }) => {
        if (run !== token.current) return;
        setState((old) => ({ ...old, award, best: effectiveBest(old.best, prevBest) ?? 0 }));
      },
      () => {
        // Offline nothing is booked, and the result promises nothing.
      },
    );
  };

  const endTurn = useEffectEvent(() => {
    const ended = live.current;
    // The clock and the round may both end a turn before React has rendered the new phase; the
    // flag in the ref stops the second call at once, where `phase` would still read `playing`.
    if (ended.over || phase !== 'playing') return;
    ended.over = true;
    const all = [...scores];
    all[turn] = ended.score;
    // `Math.max()` of no scores is -Infinity, so the first turn's stats are taken even at 0
    // points. After that a tie keeps the earlier stats: 30 against 30 changes nothing.
    const told = ended.score > Math.max(...scores) ? ended.stats : stats;
    if (turn + 1 < players) setState((old) => ({ ...old, phase: 'handOver', turn: turn + 1, scores: all, stats: told }));
    else finish(all, told);
  });

  // While any of these holds play up, the effect below is torn down and the time left is banked.
  const runs = phase === 'playing' && !paused && !asking && !warming && !counting;
  useEffect(() => {
    if (!runs) return;
    // The cleanup must bank time in the record it started, even if `live.current` has been
    // replaced by then.
    const mine = live.current;
    mine.played.setRunning(true);
    if (!fuelDriven) mine.clock = clockRun(mine.clock, monoNow());
    const read = () => {
      if (fuelDriven) return;
      const now = monoNow();
      const seconds = clockSeconds(mine.clock, now);
      // The store is written when the whole second changes, not at each of the ten looks.
      if (seconds !== clock.getState().seconds) {
        clock.setState({ seconds });
        if (seconds > 0 && seconds <= HEARD) sfx.play('countdown', 0.7);
      }
      if (!clockCheckEnd(mine.clock, now)) return;
      sfx.play('timeUp');
      endTurn();
    };
    const reading = setInterval(read, READ_MS);
    return () => {
      clearInterval(reading);
      // With 40000 ms banked and 12000 ms run, 28000 ms are banked, and a pause of any length
      // takes nothing from them.
      mine.clock = clockHold(mine.clock, monoNow());
      mine.played.setRunning(false);
    };
  }, [runs, fuelDriven, clock]);

  // The same functions for a whole run, so that a round never draws anew because of them.
  const finishLater = useRef(() => {});
  // The reports are made once, but the effect event reads the phase and scores of the latest
  // render, so a finish is never judged by old state.
  useEffect(() => {
    finishLater.current = () => endTurn();
  }, []);
  const [reports] = useState(() => ({
    onScore: (score: number) => void (live.current.score = score),
    onCombo: (combo: number) => void (live.current.combo = Math.max(live.current.combo, combo)),
    onStats: (stats: readonly MiniStat[]) => void (live.current.stats = stats),
    onDuration: (seconds: number) => void (live.current.duration = seconds),
    onTime(key: string) {
      const granted = grantTimeBonus(live.current.bonus, key, MINI_TIME_BONUS_MS);
      if (granted === 0 || live.current.over) return;
      live.current.clock = clockAddTime(live.current.clock, granted);
      // A grant of 4000 ms adds 4 to the total; the seconds left follow at the next look.
      clock.setState(({ total, pulse }) => ({ total: total + granted / 1000, pulse: pulse + 1 }));
    },
    onWarm: setWarming,
    onPause: () => setPaused(true),
    onFinish: () => finishLater.current(),
  }));

  return {
    ...state,
    difficulty,
    setDifficulty,
    players,
    setPlayers,
    clock,
    reports,
    /** The round stands still. */
    held: paused || asking || counting,
    paused: paused && !asking,
    resume: () => setPaused(false),
    setAsking,
    running: runs,
    start: () => startTurn(0),
    /** Whoever played last still holds the phone. */
    again: () => (solo ? startTurn(0) : setState((old) => ({ ...old, phase: 'handOver', turn: 0, scores: [] }))),
    nextTurn: () => startTurn(turn),
    counted: () => setState((old) => ({ ...old, counting: false })),
  };
}
