/*
 * Weighs a finished score against the best known one and picks the words and the sound that go
 * with it.
 */
import { fmtScore } from '../results/fmtScore';

type Best = number | null | undefined;

/** The best that counts, wherever it is known. */
export function effectiveBest(...bests: Best[]): number | null {
  // Zero, negative and non-finite bests drop out: 0, null, 12 and 30 give 30. The length is
  // checked because `Math.max` of nothing is -Infinity.
  const known = bests.filter((best): best is number => typeof best === 'number' && Number.isFinite(best) && best > 0);
  return known.length > 0 ? Math.max(...known) : null;
}

export function bestOutcome(score: number, best: Best): 'first' | 'new' | 'tie' | 'below' {
  if (!best || best <= 0) return 'first';
  if (score > best) return 'new';
  return score === best ? 'tie' : 'below';
}

/** What to aim at next time. */
export function beatNextLine(lead: string, score: number, best: Best): string {
  const lines = {
    new: 'New personal best!',
    tie: `Tied your best. Beat ${fmtScore(best ?? 0)} next time`,
    below: `Beat ${fmtScore(best ?? 0)} next time`,
    first: score > 0 ? `Beat ${fmtScore(score)} next time` : 'Set your first score',
  };
  return `${lead} · ${lines[bestOutcome(score, best)]}`;
}

/**
 * A new best outranks a win.
 */
export const miniEndSfx = (_run: unknown, newBest: boolean, won: boolean): string | null => (newBest ? 'levelUp' : won ? 'win' : null);
