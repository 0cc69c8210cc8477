import { ageOn, todayInIndia } from '@/core/people/birthDate';

/** Words that make a private person's name of the capitalised word beside them. */
export const PRIMARY_NAME_CUES = ['sir', 'maam', 'madam', 'mam', 'prof', 'professor', 'mr', 'mrs', 'ms', 'dr', 'didi', 'bhaiya'];
export const SECONDARY_NAME_CUES = ['named', 'aka', 'alias'];

const HANDLE = /(?:^|\s)@[\w.]{2,}/;
const NAME = /^[A-Z][a-z]{2,}$/;
const SOMEBODY_OF = /[a-z]{3}\s+(?:from|of|in)\s+(?:section|sec|class|div|batch|cse|ece|eee|mech|it|civil)\b/i;

const plain = (word: string) => word.toLowerCase().replaceAll("'", '');
const isCue = (word: string) => [...PRIMARY_NAME_CUES, ...SECONDARY_NAME_CUES].includes(plain(word));
const isName = (word = '') => NAME.test(word) && !PRIMARY_NAME_CUES.includes(plain(word));

/** Whether a text seems to be about somebody who never asked for an audience. */
export function namesPrivateIndividual(text: string | null | undefined): boolean {
  const said = (text ?? '').replaceAll('’', "'");
  const words = said.replace(/[^a-z' ]+/gi, ' ').split(/\s+/).filter(Boolean);
  return HANDLE.test(said) || words.some((word, i) => isCue(word) && (isName(words[i + 1]) || isName(words[i - 1]))) || SOMEBODY_OF.test(said);
}

/** Whole years on today's date in India; null for a text that isn't written as a date. */
export function ageOnIst(birthDate: unknown, now = Date.now()): number | null {
  const [, y, m, d] = (typeof birthDate === 'string' && /^(\d{4})-(\d{2})-(\d{2})$/.exec(birthDate)) || [];
  return y ? ageOn({ y: Number(y), m: Number(m), d: Number(d) }, todayInIndia(now)) : null;
}
