/** Money is counted in whole lakh of rupees: 100 lakh are one crore. */

export const MA_BUDGET_DEFAULT = 1000;
export const MA_BUDGET_PRESETS = [500, 1000, 2500, 5000, 10_000] as const;

const LEAST = 100;
const MOST = 10_000;

export const MA_INDUSTRIES = ['tollywood', 'bollywood', 'kollywood'] as const;
export type MaIndustry = (typeof MA_INDUSTRIES)[number];
export const isMaIndustry = (value: unknown): value is MaIndustry => MA_INDUSTRIES.some((industry) => industry === value);

const toFive = (amount: number) => Math.max(5, 5 * Math.round(amount / 5));

/** A purse that players may start with, or null. */
export function maBudget(value: unknown): number | null {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isInteger(read) && read >= LEAST && read <= MOST && read % 10 === 0 ? read : null;
}

/** The lowest opening bid of a room with this purse. */
export const maMinBid = (budget: number): number => Math.max(10, 10 * Math.round(budget / 200));

export const maOpeningBid = (budget: number, baseLakh: number): number =>
  Math.min(budget, Math.max(maMinBid(budget), toFive((Math.max(0, baseLakh) * budget) / MA_BUDGET_DEFAULT)));

/** The small and the large raise. */
export const maIncrements = (budget: number): [small: number, large: number] => [toFive(budget * 0.05), toFive(budget * 0.1)];

export function maFmt(amount: number): string {
  const lakh = Math.round(amount);
  return Math.abs(lakh) >= 100 ? `₹${Number((lakh / 100).toFixed(2))}Cr` : `₹${lakh}L`;
}

export const maFmtInc = (step: number): string => `+${maFmt(step).slice(1)}`;
