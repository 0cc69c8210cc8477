import { levenshtein } from '@/core/levenshtein';
import { cityKey, keyOfWords, normaliseCollegeName, plainWords } from './collegeWords';

/** Finds the colleges that somebody may mean, before they ask for one that is there already. */

/** The least that a college must score to be shown as similar. */
export const SIMILAR_MIN_SCORE = 0.6;

const TYPO_FROM = 5;
const CODE_TYPO_FROM = 4;
const CODE_MAX = 12;
/** Only an equal name or code is the same college. */
const ALMOST = 0.95;
const CODE_TYPO = 0.8;
const ELSEWHERE = 0.6;

export interface CollegeMatch {
  slug: string;
  name: string;
  short_code: string | null;
  city: string | null;
  state: string | null;
  id: string | null;
  /** From 0 to 1, in hundredths. */
  score: number;
  reason: 'name' | 'alias' | 'short_code';
}

export interface MatchedCollege extends Partial<Pick<CollegeMatch, 'short_code' | 'city' | 'state' | 'id'>> {
  slug: string;
  name: string;
  aliases?: readonly string[] | null;
}

interface Proposal {
  name: string;
  short_code?: string | null;
  city?: string | null;
}

/** How much two lists of words share; long words may differ by a letter. */
export function tokenSimilarity(a: readonly string[], b: readonly string[]): number {
  if (a.length === 0 || b.length === 0) return 0;
  const left = [...b];
  for (const word of a) {
    const at = left.findIndex((other) => other === word || (Math.min(word.length, other.length) >= TYPO_FROM && levenshtein(word, other) <= 1));
    if (at >= 0) left.splice(at, 1);
  }
  return (2 * (b.length - left.length)) / (a.length + b.length);
}

/** Scores any name against that of the proposal. */
function nameScorer(name: string) {
  const [words, plain] = [normaliseCollegeName(name), normaliseCollegeName(name, false)];
  const key = keyOfWords(words);
  return (other: string): number => {
    const otherWords = normaliseCollegeName(other);
    if (key !== '' && keyOfWords(otherWords) === key) return 1;
    return Math.min(ALMOST, Math.max(tokenSimilarity(words, otherWords), tokenSimilarity(plain, normaliseCollegeName(other, false))));
  };
}

/** Scores any short code against what was given as one, or typed in the place of the name. */
function codeScorer({ name, short_code }: Proposal) {
  const given = (short_code ?? '').toUpperCase().replace(/[^A-Z0-9]/g, '');
  const squashed = plainWords(name).replaceAll(' ', '').toUpperCase();
  const probe = given || (squashed.length <= CODE_MAX ? squashed : '');
  const score = (code: string): number => {
    if (code === '') return 0;
    if (code === given || code === squashed) return 1;
    return Math.min(probe.length, code.length) >= CODE_TYPO_FROM && levenshtein(probe, code) <= 1 ? CODE_TYPO : 0;
  };
  return { given, score };
}

export function findCollegeMatches(proposal: Proposal, known: readonly MatchedCollege[], limit = 5): { exact: CollegeMatch | null; similar: CollegeMatch[] } {
  const code = codeScorer(proposal);
  if (normaliseCollegeName(proposal.name).length === 0 && !code.given) return { exact: null, similar: [] };
  const scoreName = nameScorer(proposal.name);
  const wantedCity = cityKey(proposal.city);

  let exact: CollegeMatch | null = null;
  const similar: CollegeMatch[] = [];
  for (const { slug, name, aliases, short_code = null, city = null, state = null, id = null } of known) {
    let [score, reason]: [number, CollegeMatch['reason']] = [scoreName(name), 'name'];
    for (const alias of aliases ?? []) {
      const other = scoreName(alias);
      if (other > score) [score, reason] = [other, 'alias'];
    }
    const byCode = code.score((short_code ?? '').toUpperCase());
    if (byCode === 1 || byCode > score) [score, reason] = [byCode, 'short_code'];

    const here = !wantedCity || !city || cityKey(city) === wantedCity;
    const match = { slug, name, short_code, city, state, id, score: Math.round(100 * score * (here ? 1 : ELSEWHERE)) / 100, reason };
    if (score === 1 && here && !exact) exact = match;
    else if (match.score >= SIMILAR_MIN_SCORE) similar.push(match);
  }
  similar.sort((a, b) => b.score - a.score || a.name.localeCompare(b.name));
  return { exact, similar: similar.filter(({ slug }) => slug !== exact?.slug).slice(0, limit) };
}
