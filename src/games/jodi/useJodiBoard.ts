/*
 * Runs one board for the screen: it opens the puzzle, keeps the picks and guesses, and answers
 * each move with sound, touch and toasts. `submit` puts the picks through the rules, stores the
 * day's state and calls `finish` once the board is over. Only the board of the day is stored and
 * counted; practice leaves no result behind. The result shows a moment after the last guess.
 */
import { useEffect, useState } from 'react';
import { celebrate } from '@/motion/Confetti';
import { useLater } from '@/motion/useLater';
import { useShake } from '@/motion/useShake';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { arcadeDay, arcadeLiveStreak, arcadeParseStats, arcadeRecord, JODI_STATS } from '../arcade/dayRecords';
import { JODI_GAME_ID } from '../catalogue/gameIds';
import { awardXp, reportProgress, store } from '../minigames/progress';
import {
  JODI_FRESH,
  JODI_MAX_MISTAKES,
  type JodiDayState,
  jodiCheck,
  jodiForDay,
  jodiGuess,
  jodiNumber,
  jodiOver,
  jodiPractice,
  jodiReshuffle,
  jodiRestored,
  jodiTiles,
  jodiTried,
  jodiWon,
} from './jodiRules';

const SEEN = 'arcade.jodi.seenHowTo';
const dayKey = (day: string) => `arcade.jodi.${day}`;
const STREAK_MS = 900;
/** The last group is seen before the result covers it. */
const LAST_LOOK_MS = 1100;

/**
 * The day's tiles are shuffled by its number, so reopening the board deals the same order.
 * Practice starts fresh each time.
 */
function openBoard(practice: number | null) {
  const day = arcadeDay();
  const { puzzle, tiles } = practice === null ? { puzzle: jodiForDay(day), tiles: null } : jodiPractice(practice);
  return {
    day,
    puzzle,
    dealt: tiles ?? jodiTiles(puzzle, jodiNumber(day)),
    begun: practice === null ? jodiRestored(puzzle, store.get(dayKey(day))) : JODI_FRESH,
  };
}

/** One board from its first pick to its result. `practice` is a seed, or null for the board of the day. */
export function useJodiBoard(practice: number | null) {
  // Read once, so a board left open past midnight stays with the day it began.
  const [{ day, puzzle, dealt, begun }] = useState(() => openBoard(practice));
  const [state, setState] = useState(begun);
  const [tiles, setTiles] = useState<readonly string[]>(dealt);
  const [picks, setPicks] = useState<readonly string[]>([]);
  const [stats, setStats] = useState(() => arcadeParseStats(store.get(JODI_STATS)));
  // The how-to shows only on an untouched board, and not after it was dismissed once.
  const [learning, setLearning] = useState(() => begun.guesses.length === 0 && store.get(SEEN) !== '1');
  // A board that was already finished opens at its result, with no wait.
  const [atResult, setAtResult] = useState(() => jodiOver(begun));
  const { style: shaking, shake } = useShake();
  const later = useLater();

  const over = jodiOver(state);
  useEffect(() => {
    if (!over) return;
    const timer = setTimeout(setAtResult, LAST_LOOK_MS, true);
    return () => clearTimeout(timer);
  }, [over]);

  // Called only from `submit`, so reopening a finished board does not record or reward it again.
  const finish = (end: JodiDayState) => {
    const won = jodiWon(end);
    if (won) {
      haptic.party();
      sfx.play('win');
      celebrate({ emojis: ['🧩', '🔥', '✨'] });
    } else sfx.play('lose');
    if (practice !== null) return;

    const next = arcadeRecord(stats, day, won);
    setStats(next);
    store.set(JODI_STATS, JSON.stringify(next));
    const streak = arcadeLiveStreak(next, day);
    if (won && streak > 1) later(() => sfx.play('streak'), STREAK_MS);
    // A win without mistakes scores 5, one with three mistakes 2, a loss 0.
    const score = won ? JODI_MAX_MISTAKES - end.mistakes + 1 : 0;
    reportProgress({ game: JODI_GAME_ID, score, won, perfect: won && end.mistakes === 0, streak, bestKey: JODI_GAME_ID });
    // Counts the groups found, so a lost board can earn something too.
    void awardXp(JODI_GAME_ID, end.solved.length);
  };

  const submit = () => {
    if (over || picks.length !== 4) return;
    // A repeated guess stops here and costs no life.
    if (jodiTried(state, picks)) {
      sfx.play('buzz');
      toast.info('Already tried that one!', '🔁');
      return;
    }
    // Taken from the same state as `next`, since `jodiGuess` returns the new state but not the
    // verdict.
    const verdict = jodiCheck(puzzle, picks, state.solved);
    const next = jodiGuess(puzzle, state, picks);
    setState(next);
    // Stored on each guess, so leaving the board does not give lives back.
    if (practice === null) store.set(dayKey(day), JSON.stringify(next));
    if (verdict.kind === 'correct') {
      haptic.success();
      sfx.play(verdict.group.level >= 2 ? 'levelUp' : 'correct');
      // Wrong picks stay selected, so that one word can be swapped.
      setPicks([]);
    } else {
      haptic.error();
      sfx.play(verdict.kind === 'oneAway' ? 'buzz' : 'wrong');
      shake(10);
      if (verdict.kind === 'oneAway') toast.info('One away! 🤏', '👀');
    }
    // Uses `next`, because `state` still holds the board before this guess.
    if (jodiOver(next)) finish(next);
  };

  const tap = (word: string) => {
    const picked = picks.includes(word);
    haptic.tick();
    sfx.play(picked ? 'tap' : 'pop', 0.6);
    if (picked) setPicks(picks.filter((other) => other !== word));
    else if (picks.length < 4 && !over) setPicks([...picks, word]);
  };
  // The new order is not stored. Words of found groups stay in `tiles` too.
  const shuffle = () => {
    haptic.tap();
    sfx.play('swipe');
    setTiles(jodiReshuffle(tiles, Math.random));
  };
  const begin = () => {
    store.set(SEEN, '1');
    setLearning(false);
  };
  const clear = () => setPicks([]);
  const streak = arcadeLiveStreak(stats, day);
  return { day, puzzle, state, tiles, picks, stats, streak, learning, over, atResult, shaking, submit, tap, shuffle, begin, clear };
}

export type JodiBoardState = ReturnType<typeof useJodiBoard>;
