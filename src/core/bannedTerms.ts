/** Words that no name, note or public text of ours may carry: first English, then Hindi as it is typed. */
const BANNED_TERMS: readonly string[] = [
  'porn', 'porno', 'xxx', 'nude', 'nudes', 'boobs', 'tits', 'dick', 'cock', 'pussy', 'vagina', 'penis', 'blowjob', 'orgasm', 'horny', 'masturbate',
  'slut', 'whore', 'rape', 'rapist',
  'suicide', 'suicidal', 'kys', 'self harm', 'kill yourself', 'hang yourself',
  'nigger', 'nigga', 'faggot', 'retard', 'chinki', 'paki', 'katua', 'chamar', 'bhangi',
  'chutiya', 'bhosdike', 'madarchod', 'behenchod', 'bhenchod', 'gandu', 'gaand', 'randi', 'lauda', 'lund', 'chut', 'harami', 'jhatu',
]; // prettier-ignore

/** In Latin letters, digits and Indian scripts; the rest only parts words. */
const padded = (text: string): string => ` ${text.toLowerCase().replace(/[^\u0900-\u0D7Fa-z0-9]+/g, ' ').trim()} `;

/** The terms that a text holds as whole words, each once. */
export function findTerms(text: string, terms: readonly string[]): string[] {
  const words = padded(text);
  return [...new Set(terms)].filter((term) => padded(term).trim() !== '' && words.includes(padded(term)));
}

export const findBannedTerms = (text: string, extraTerms: readonly string[] = []): string[] => findTerms(text, [...BANNED_TERMS, ...extraTerms]);
