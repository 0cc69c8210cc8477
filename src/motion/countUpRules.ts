/** What a count shows: whole and not below 0. */
export const countTarget = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? Math.max(0, Math.round(value)) : 0;

/** How many wheels a roll needs, with room for a spring that swings past its end. */
export const wheelCount = (from: number, to: number): number =>
  Math.min(9, String(Math.ceil(Math.max(from, to) + 0.15 * Math.abs(to - from))).length);

/** Stands still to the eye, within a hundredth of its way, after `ms`: the engine's own durations end much sooner for a spring that swings. */
export function countSpring(ms: number, swings: boolean) {
  const ratio = swings ? 0.55 : 1;
  const speed = ((swings ? 4.6 / ratio : 6.6) * 1000) / Math.max(1, ms);
  return { mass: 1, stiffness: speed ** 2, damping: 2 * ratio * speed };
}

/** Where the wheel of 10^k stands, in digits: it turns on only while all lower ones pass from nines to zeros. */
export function wheel(n: number, k: number): number {
  'worklet';
  const v = Math.max(0, n);
  if (k === 0) return v % 10;
  const place = 10 ** k;
  const carry = Math.max(0, (v % place) - (place - 1));
  return (Math.floor(v / place) % 10) + carry;
}

/** How far the place of 10^k has come in, from 0 to 1. */
export function presence(n: number, k: number): number {
  'worklet';
  return k === 0 ? 1 : Math.min(1, Math.max(0, n - (10 ** k - 1)));
}

/** The room of the places that aren't there yet, in digits. */
export function hiddenWheels(n: number, wheels: number): number {
  'worklet';
  let hidden = 0;
  for (let k = 1; k < wheels; k++) hidden += 1 - presence(n, k);
  return hidden;
}
