const points = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 0 });

const THOUSAND = 1000;
const MILLION = 1_000_000;
const SHORT_FROM = 10_000;
const MINUTE_MS = 60_000;

const whole = (n: number) => Math.max(0, Math.round(n));

/** 1,23,45,678 */
export const fmtPoints = (n: number): string => points.format(whole(n));

/** 9,999, then 12.3k and 1.2M: cut, never rounded up. */
export function fmtShort(n: number): string {
  const all = whole(n);
  if (all < SHORT_FROM) return fmtPoints(all);
  const [unit, sign] = all < MILLION ? [THOUSAND, 'k'] : [MILLION, 'M'];
  return `${Math.floor((all * 10) / unit) / 10}${sign}`;
}

/** Of one: 1 pt, 1 win. XP and seconds stay as they are. */
export const unitFor = (count: number, unit: string): string => (count === 1 ? unit.replace(/^(\w\w+)s$/, '$1') : unit);

/** Nothing once the time has come. */
export function resetsIn(resetsAt: string | null | undefined, now: number): string | null {
  const left = Date.parse(resetsAt ?? '') - now;
  if (!(left > 0)) return null;
  const minutes = Math.floor(left / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}d ${hours % 24}h`;
  return hours > 0 ? `${hours}h` : `${Math.max(1, minutes)}m`;
}
