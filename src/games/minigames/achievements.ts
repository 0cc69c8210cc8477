/*
 * Decides which achievements a finished run earns, by testing it against a fixed list and the keys
 * unlocked earlier. It stores nothing itself: the caller passes the unlocked keys in and has to
 * keep the list that comes back for the next run.
 */
import type { MiniDifficulty } from './miniGames';

/** What a finished run says of itself. */
export interface ProgressReport {
  game: string;
  score: number;
  maxCombo?: number;
  difficulty?: MiniDifficulty;
  /** Under which a best is kept; none is read or written without it. */
  bestKey?: string;
  won?: boolean;
  perfect?: boolean;
  /** Days in a row. */
  streak?: number;
}

type Run = ProgressReport & { newBest: boolean };

export interface Achievement {
  id: string;
  title: string;
  emoji: string;
  earned: (run: Run) => boolean;
}

const achievement = (id: string, title: string, emoji: string, earned: Achievement['earned']): Achievement => ({ id, title, emoji, earned });

/**
 * For 'hard-win' a given `won` decides alone, so false refuses it even at 30 points; 20 points
 * count only when `won` is left out. Thresholds don't exclude each other: 50 points can earn both
 * score achievements at once.
 */
export const ACHIEVEMENTS: readonly Achievement[] = [
  achievement('first-game', 'First game!', '🎮', () => true),
  achievement('combo-5', 'On fire: 5 combo', '🔥', ({ maxCombo = 0 }) => maxCombo >= 5),
  achievement('combo-10', 'Unstoppable: 10 combo', '⚡', ({ maxCombo = 0 }) => maxCombo >= 10),
  achievement('score-25', 'Quarter century', '🏏', ({ score }) => score >= 25),
  achievement('score-50', 'Half century', '🏆', ({ score }) => score >= 50),
  achievement('hard-win', 'Hard mode hero', '💀', ({ difficulty, won, score }) => difficulty === 'hard' && (won ?? score >= 20)),
  achievement('perfect', 'Flawless', '💎', ({ perfect }) => perfect === true),
  achievement('streak-3', '3-day streak', '📅', ({ streak = 0 }) => streak >= 3),
  achievement('streak-7', 'Week warrior', '🗓️', ({ streak = 0 }) => streak >= 7),
  achievement('new-best', 'New personal best', '📈', ({ newBest }) => newBest),
];

const REPEATABLE = ['new-best'];

/** Everything but a new best is earned once for each game. */
export function newAchievements(run: Run, unlocked: readonly string[]): { earned: Achievement[]; unlocked: string[] } {
  const earned = ACHIEVEMENTS.filter(
    (each) => (REPEATABLE.includes(each.id) || !unlocked.includes(`${run.game}:${each.id}`)) && each.earned(run),
  );
  // Repeatable ones get no key, which keeps the list free of duplicates however often a best is
  // beaten.
  const kept = earned.filter(({ id }) => !REPEATABLE.includes(id)).map(({ id }) => `${run.game}:${id}`);
  return { earned, unlocked: [...unlocked, ...kept] };
}
