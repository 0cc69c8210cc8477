const INDIA_AHEAD_MS = 19_800_000;
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] as const;

/** A plan takes place in India, wherever the phone is: the UTC fields are those of its clock there. */
const inIndia = (iso: string) => new Date(Date.parse(iso) + INDIA_AHEAD_MS);

export const fmtDate = (iso: string): number => inIndia(iso).getUTCDate();

export const fmtMonth = (iso: string): string => (MONTHS[inIndia(iso).getUTCMonth()] ?? '').toUpperCase();
