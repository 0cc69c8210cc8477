/** Whole percents that add up to 100: the largest remainders are rounded up. */
export function pollPercents(counts: readonly number[]): number[] {
  const sum = counts.reduce((total, count) => total + count, 0);
  if (sum === 0) return counts.map(() => 0);
  const shares = counts.map((count) => (100 * count) / sum);
  const percents = shares.map(Math.floor);
  const left = 100 - percents.reduce((total, percent) => total + percent, 0);
  const byRemainder = shares.map((share, i) => ({ i, rest: share - percents[i]! })).sort((a, b) => b.rest - a.rest);
  for (const { i } of byRemainder.slice(0, left)) percents[i]! += 1;
  return percents;
}
