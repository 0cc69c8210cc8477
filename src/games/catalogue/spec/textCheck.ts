/** Code, markup and links, which no text of a deck may hold. */
export const UNSAFE_TEXT: readonly RegExp[] = [
  /<[a-z/!]/i,
  /javascript:/i,
  /https?:\/\//i,
  /www\./i,
  /\bon\w+\s*=/i,
  /\{\{|\}\}|\$\{/,
  /\b(?:eval|function|require|import)\s*\(/i,
  /\b(?:vbscript|livescript):/i,
  /data:\s*text\/html/i,
  /\b(?:document|window|globalThis)\s*\.\s*\w/i,
  /\bnew\s+function\b/i,
  // oxlint-disable-next-line no-control-regex -- Control characters are what it looks for.
  /[\u0000-\u0008\u000b\u000c\u000e-\u001f\u007f]/,
];

/** Adds the first thing that is wrong with a text, and says whether it is sound. */
export function checkText(errors: string[], path: string, value: unknown, limit: number): value is string {
  if (typeof value !== 'string' || !value.trim()) errors.push(`${path} must be a non-empty string`);
  else if (value.length > limit) errors.push(`${path} exceeds ${limit} characters`);
  else if (UNSAFE_TEXT.some((pattern) => pattern.test(value))) errors.push(`${path} contains code, markup or a link`);
  else return true;
  return false;
}

export const plain = (text: string): string => text.trim().toLowerCase();

export const isOneOf = (list: readonly unknown[], value: unknown): boolean => list.includes(value);

export const isWhole = (value: unknown, min: number, max: number): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= min && value <= max;

/** Checks a list of texts, of which none may come twice; says whether all are sound. */
export function checkTexts(errors: string[], path: string, list: readonly unknown[], limit: number, again: string): boolean {
  const seen = new Set<string>();
  const before = errors.length;
  list.forEach((text, i) => {
    if (!checkText(errors, `${path}[${i}]`, text, limit)) return;
    if (seen.has(plain(text))) errors.push(`${path}[${i}] ${again}`);
    seen.add(plain(text));
  });
  return errors.length === before;
}
