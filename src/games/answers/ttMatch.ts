import { withoutAccents } from './withoutAccents';

export interface Answer {
  answer: string;
  aliases?: readonly string[];
}

/** A text as it is compared: whole, as it sounds, and word by word. */
export interface IndexKey {
  key: string;
  ph: string;
  toks: string[];
}

/** An answer whose keys were built before, for a list that is guessed at many times. */
export interface IndexedAnswer {
  keys: IndexKey[];
}

export type TtMatchResult =
  | { kind: 'miss' }
  | { kind: 'hit'; slot: number; close: boolean }
  | { kind: 'taken'; slot: number }
  | { kind: 'vague'; slots: number[] };

type Text = string | null | undefined;

const MAX_GUESS = 80;
const SAME = 1e-9;

export const TT_STOP_WORDS: ReadonlySet<string> = new Set(
  'a an the of and or to in on at for from with by is are was were be my your our their this that some any ka ki ke ko se aur wala wali wale'.split(' '),
);

const groups: readonly (readonly string[])[] = [
  ['tv', 'television', 'telly'],
  ['phone', 'mobile', 'cellphone', 'smartphone', 'telephone'],
  ['photo', 'picture', 'pic', 'photograph'],
  ['mother', 'mom', 'mum', 'mummy', 'mumma', 'maa'],
  ['father', 'dad', 'daddy', 'papa'],
  ['fridge', 'refrigerator'],
  ['bike', 'motorcycle', 'motorbike'],
  ['doctor', 'dr'],
  ['saint', 'st'],
  ['hai', 'h', 'hain'],
  ['brother', 'bro', 'bhai', 'bhaiya'],
  ['sister', 'sis', 'didi', 'behen'],
  ['0', 'zero'],
  ['1', 'one', '1st', 'first'],
  ['2', 'two', 'ii', '2nd', 'second'],
  ['3', 'three', 'iii', '3rd', 'third'],
  ['4', 'four', 'iv', '4th', 'fourth'],
  ['5', 'five', '5th', 'fifth'],
  ['6', 'six', 'vi', '6th', 'sixth'],
  ['7', 'seven', 'vii', '7th', 'seventh'],
  ['8', 'eight', 'viii', '8th', 'eighth'],
  ['9', 'nine', 'ix', '9th', 'ninth'],
  ['10', 'ten', '10th', 'tenth'],
  ['11', 'eleven', '11th', 'eleventh'],
  ['12', 'twelve', '12th', 'twelfth'],
];

/** What means the same to somebody who types in a hurry. */
export const TT_SYNONYMS: ReadonlyMap<string, string> = new Map(groups.flatMap(([word, ...others]) => others.map((other) => [other, word!] as const)));

export function ttWords(text: Text): string[] {
  const plain = withoutAccents((text ?? '').toLowerCase()).replace(/&/g, ' and ').replace(/['’‘`]/g, '')
    .replace(/[^a-z0-9]+/g, ' ').trim(); // prettier-ignore
  return plain ? plain.split(' ') : [];
}

/** Om Shanti Om is OSO. Two letters say too little. */
export function initials(name: string): string {
  const words = ttWords(name);
  return words.length > 2 ? words.map((word) => word[0]).join('') : '';
}

/** The first film needs no number, though fans of its sequels give it one. */
export const withoutOne = (text: string): string => text.replace(/\s+((part|chapter)\s+)?1\s*$/i, '');

/** Plural, silent and doubled endings fall away: cities and city are one word. */
export function ttStem(word: string): string {
  let stem = word;
  if (stem.length > 3 && /[^sui]s$/.test(stem)) stem = stem.slice(0, -1);
  if (stem.length > 3 && stem.endsWith('e')) stem = stem.slice(0, -1);
  if (stem.length > 2 && stem.endsWith('y')) stem = `${stem.slice(0, -1)}i`;
  return stem.length > 3 && stem.endsWith('ii') ? stem.slice(0, -1) : stem;
}

export function ttTokens(text: Text): string[] {
  const words = ttWords(text);
  const telling = words.filter((word) => !TT_STOP_WORDS.has(word));
  return (telling.length ? telling : words).map((word) => ttStem(TT_SYNONYMS.get(word) ?? TT_SYNONYMS.get(ttStem(word)) ?? word));
}

export const ttKey = (text: Text): string => ttTokens(text).join('');

/** How a word sounds to an Indian ear: daal, dhal and dal are the same. */
export function ttPhonetic(word: string): string {
  const sound = word.replace(/ph/g, 'f').replace(/w/g, 'v').replace(/q/g, 'k').replace(/ck/g, 'k').replace(/x/g, 'ks').replace(/z/g, 'j')
    .replace(/([kgcjtdpbs])h/g, '$1').replace(/y/g, 'i').replace(/ee/g, 'i').replace(/oo/g, 'u').replace(/ou/g, 'u').replace(/(\D)\1+/g, '$1'); // prettier-ignore
  return sound.length > 4 ? sound.replace(/a$/, '') : sound;
}

export function indexKey(text: Text): IndexKey | null {
  const toks = ttTokens(text);
  const key = toks.join('');
  return key ? { key, ph: ttPhonetic(key), toks } : null;
}

/** Letters to add, drop or change, or neighbours to swap, until one text is the other. */
export function damerau(a: string, b: string): number {
  if (a === b) return 0;
  let [twoBack, before] = [[] as number[], Array.from({ length: b.length + 1 }, (_, j) => j)];
  for (let i = 1; i <= a.length; i += 1) {
    const row = [i];
    for (let j = 1; j <= b.length; j += 1) {
      let cost = Math.min(before[j]! + 1, row[j - 1]! + 1, before[j - 1]! + (a[i - 1] === b[j - 1] ? 0 : 1));
      if (i > 1 && j > 1 && a[i - 1] === b[j - 2] && a[i - 2] === b[j - 1]) cost = Math.min(cost, twoBack[j - 2]! + 1);
      row.push(cost);
    }
    [twoBack, before] = [before, row];
  }
  return before[b.length]!;
}

/** From 0 to 1; a shared beginning counts more. */
export function jaroWinkler(a: string, b: string): number {
  if (a === b) return 1;
  const reach = Math.max(0, Math.floor(Math.max(a.length, b.length) / 2) - 1);
  const taken = new Set<number>();
  let [inA, prefix] = ['', 0];
  for (let i = 0; i < a.length; i += 1) {
    for (let j = Math.max(0, i - reach); j <= Math.min(b.length - 1, i + reach); j += 1) {
      if (taken.has(j) || a[i] !== b[j]) continue;
      taken.add(j);
      inA += a[i];
      break;
    }
  }
  if (!inA) return 0;
  const inB = [...taken].sort((x, y) => x - y).map((j) => b[j]);
  const moved = Array.from({ length: inA.length }, (_, i) => i).filter((i) => inA[i] !== inB[i]).length;
  const jaro = (inA.length / a.length + inA.length / b.length + (inA.length - moved / 2) / inA.length) / 3;
  while (prefix < 4 && prefix < a.length && a[prefix] === b[prefix]) prefix += 1;
  return jaro + prefix * 0.1 * (1 - jaro);
}

export const tokSame = (a: string, b: string): boolean =>
  a === b || (!/[0-9]/.test(a + b) && (ttPhonetic(a) === ttPhonetic(b) || (a.length >= 5 && b.length >= 5 && a[0] === b[0] && damerau(a, b) <= 1)));

/** A single letter says too little to match by; a digit does not. */
const sig = (token: string) => token.length > 1 || /[0-9]/.test(token);
export const numbersIn = (text: string) => (text.match(/[0-9]+/g) ?? []).join();
const typosAllowed = (length: number) => (length < 5 ? 0 : length < 9 ? 1 : length < 14 ? 2 : 3);

/** How far a guess is from an answer, or null when it is another one. Spelling is forgiven, a wrong number never: 1988 is not 1998. */
export function scoreKey(q: IndexKey, k: IndexKey): number | null {
  if (q.key === k.key) return 0;
  const numbers = numbersIn(q.key);
  if (numbers && numbers !== numbersIn(k.key)) return null;
  if (q.ph === k.ph && q.ph.length >= 2) return 1;

  const shorter = Math.min(q.key.length, k.key.length);
  const allowed = typosAllowed(shorter);
  if (allowed > 0 && q.key.length >= 4) {
    const typos = Math.min(damerau(q.key, k.key), damerau(q.ph, k.ph));
    const alike = typos <= allowed ? jaroWinkler(q.key, k.key) : 0;
    const beginsAlike = q.key[0] === k.key[0] || (shorter >= 8 && alike >= 0.9);
    if (typos <= allowed && beginsAlike && (typos === 1 || alike >= 0.88)) return 2 + typos;
  }

  const [guessed, wanted] = [q.toks.filter(sig), k.toks.filter(sig)];
  if (!guessed.length || !wanted.length || (guessed.length === 1 && wanted.length === 1)) return null;
  const matched = guessed.filter((token) => wanted.some((other) => tokSame(token, other))).length;
  const extra = guessed.length - matched;
  const isTelling = (tokens: string[]) => tokens.some((token) => token.length >= 4);
  if (wanted.every((token) => guessed.some((other) => tokSame(other, token))) && extra <= (wanted.length === 1 ? 1 : 2) && isTelling(wanted)) return 4.5 + 0.1 * extra;
  return extra === 0 && isTelling(guessed) ? 5 + (1 - matched / wanted.length) : null;
}

export function indexAnswer({ answer, aliases = [] }: Answer): IndexedAnswer {
  const keys = new Map<string, IndexKey>();
  for (const text of [answer, ...aliases]) {
    const key = indexKey(text);
    if (key && !keys.has(key.key)) keys.set(key.key, key);
  }
  return { keys: [...keys.values()] };
}

const isIndexed = (answers: readonly (Answer | IndexedAnswer)[]): answers is readonly IndexedAnswer[] => !!answers[0] && 'keys' in answers[0];

/** Which of the answers a guess means. */
export function ttMatch(
  guess: Text,
  answers: readonly Answer[] | readonly IndexedAnswer[],
  claimed: (slot: number) => boolean = () => false,
): TtMatchResult {
  const q = indexKey((guess ?? '').slice(0, MAX_GUESS));
  if (!q) return { kind: 'miss' };
  const indexed = isIndexed(answers) ? answers : (answers as readonly Answer[]).map(indexAnswer);
  const same = indexed.findIndex(({ keys }) => keys.some(({ key }) => key === q.key));
  if (same >= 0) return claimed(same) ? { kind: 'taken', slot: same } : { kind: 'hit', slot: same, close: false };
  return closestOf(indexed.map(({ keys }) => Math.min(...keys.map((key) => scoreKey(q, key) ?? Infinity))), claimed);
}

/** Which slot is meant, by how far each is from a guess that is none of them to the letter. */
export function closestOf(scores: readonly number[], claimed: (slot: number) => boolean): TtMatchResult {
  const low = Math.min(...scores);
  if (low === Infinity) return { kind: 'miss' };
  const tied = scores.flatMap((score, slot) => (score - low < SAME ? [slot] : []));
  const open = tied.filter((slot) => !claimed(slot));
  if (tied.length === 1) return claimed(tied[0]!) ? { kind: 'taken', slot: tied[0]! } : { kind: 'hit', slot: tied[0]!, close: true };
  if (open.length > 1) return { kind: 'vague', slots: open };
  return open.length ? { kind: 'hit', slot: open[0]!, close: true } : { kind: 'taken', slot: tied[0]! };
}

/** Names the answer as which a guess was counted. */
export const ttCloseText = (answer: string): string => `${answer}, close enough`;
