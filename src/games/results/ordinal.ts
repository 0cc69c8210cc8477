const ENDINGS = ['th', 'st', 'nd', 'rd'];

/** 1st, 2nd, 11th, 21st */
export const ordinal = (n: number): string => `${n}${(Math.floor((n % 100) / 10) !== 1 && ENDINGS[n % 10]) || 'th'}`;
