/*
 * Runs an endless series of questions for a game that supplies the questions, levels and points.
 * An answer goes through two steps: tell reports score and combo to the parent, then answer stores
 * them and draws the next question. Both work from the same stored run, so tell has to come before
 * answer, with the same result.
 */
import { useState } from 'react';
import { sfx } from '@/ui/sound/sfx';
import { makeRand, type Rand } from '../minigames/miniChance';
import type { MiniDifficulty } from '../minigames/miniGames';
import type { MiniRoundProps } from '../minigames/miniRound';
import { comboScore } from '../minigames/miniScore';
import type { Seen } from '../questions/freshQuestion';

interface QuestionGame<Question> {
  fresh: (rand: Rand, level: number, seen: Seen) => Question;
  levelFor: (right: number, difficulty: MiniDifficulty) => number;
  pointsFor: (level: number) => number;
}

/** One question after the other: right answers raise the level, unbroken ones multiply the points. */
export function useQuestionRun<Question>(
  { seed, difficulty, initialScore, onScore, onCombo }: MiniRoundProps,
  { fresh, levelFor, pointsFor }: QuestionGame<Question>,
) {
  // Generator and record of seen questions live as long as the component. Each call of ask moves
  // them on, so it must not be called just to look at a question.
  const [ask] = useState(() => {
    const rand = makeRand(seed);
    const seen: Seen = {};
    return (level: number) => fresh(rand, level, seen);
  });
  const [run, setRun] = useState(() => ({ k: 0, right: 0, score: initialScore, combo: 0, question: ask(levelFor(0, difficulty)) }));
  const level = levelFor(run.right, difficulty);

  // Uses the level the question was asked at: the answer that lifts the player to a new level is
  // still paid at the old one.
  const scored = (isRight: boolean) => {
    const combo = isRight ? run.combo + 1 : 0;
    return { combo, score: comboScore(run.score, isRight, pointsFor(level), combo) };
  };
  const tell = (isRight: boolean) => {
    const { combo, score } = scored(isRight);
    onScore(score);
    onCombo?.(combo);
  };
  const answer = (isRight: boolean) => {
    const { combo, score } = scored(isRight);
    const right = run.right + (isRight ? 1 : 0);
    const next = levelFor(right, difficulty);
    // One sound at most: a new level takes precedence over a streak reached by the same answer.
    if (next > level) sfx.play('levelUp');
    else if (combo === 5 || combo === 10) sfx.play('streak');
    setRun({ k: run.k + 1, right, score, combo, question: ask(next) });
  };
  return { ...run, level, tell, answer };
}
