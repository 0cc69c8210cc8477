/**
 * Formats rupee amounts with Indian digit grouping; inr shows either no paise or two digits of
 * them, while shortInr drops trailing zeros.
 */
const whole = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 0 });
const withPaise = new Intl.NumberFormat('en-IN', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
const short = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 2 });

/** ₹499, ₹1,00,000, ₹149.50. */
export function inr(amount: number | string): string {
  const rupees = Number(amount);
  // Text that isn't a number and infinite amounts both end here.
  if (!Number.isFinite(rupees)) return '₹—';
  return `₹${(Math.abs(rupees % 1) < 0.005 ? whole : withPaise).format(rupees)}`;
}

/** Within a sentence: ₹49.5. */
export const shortInr = (amount: number): string => `₹${short.format(amount)}`;
