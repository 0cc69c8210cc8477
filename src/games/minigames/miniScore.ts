export const comboMultiplier = (combo: number): 1 | 2 | 3 => (combo >= 10 ? 3 : combo >= 5 ? 2 : 1);

/** `combo` counts this answer already. */
export const comboScore = (score: number, right: boolean, points: number, combo: number): number =>
  right ? score + points * comboMultiplier(combo) : Math.max(0, score - 1);

/** Each qualifier of a game, such as its difficulty, has a best of its own. */
export const bestKeyFor = (gameId: string, qualifier?: string): string => (qualifier ? `${gameId}.${qualifier}` : gameId);

/** Whose score is the highest; "tie" when nobody stands alone. */
export function mvp(scores: readonly number[]): number | 'tie' | null {
  if (scores.length === 0) return null;
  const top = Math.max(...scores);
  const first = scores.indexOf(top);
  return scores.includes(top, first + 1) ? 'tie' : first;
}
