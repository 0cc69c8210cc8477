/** The value, or the nearer end of its range. */
export function clamp(value: number, least = 0, most = 1): number {
  'worklet';
  return Math.min(most, Math.max(least, value));
}
