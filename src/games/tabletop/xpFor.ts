const XP = [40, 25, 15, 10] as const;

/** What a place earns; half of it at a table with bots. */
export function xpFor(place: number, bots: boolean): number {
  const whole = XP[Math.min(XP.length, Math.max(1, place)) - 1] ?? 10;
  return bots ? Math.round(whole / 2) : whole;
}
