const INDIAN = /[\u0900-\u0d7f]/;

/** Indian scripts reach further up and down than Latin letters: their lines need more room. */
export const tallScript = (text: string, fontSize: number): { lineHeight: number } | undefined =>
  INDIAN.test(text) ? { lineHeight: Math.round(fontSize * 1.6) } : undefined;
