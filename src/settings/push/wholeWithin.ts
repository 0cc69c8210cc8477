/** A sent number made whole and brought into its range; anything else is the fallback. */
export const wholeWithin = <Fallback>(value: unknown, least: number, most: number, fallback: Fallback): number | Fallback =>
  typeof value === 'number' && Number.isFinite(value) ? Math.min(most, Math.max(least, Math.round(value))) : fallback;
