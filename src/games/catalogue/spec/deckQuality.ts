/*
 * Reads through a deck and reports its faults, with a score and a pass or fail. assessDeckQuality
 * visits the cards in order, compares each with those before it, and sends quiz cards on to
 * judgeQuizCard, which hands their options to judgeOptions. The checks report through a Find
 * callback that already knows its card, so they return nothing and all findings land in one list.
 * Checks on the deck as a whole come after the cards, since they need the finished tallies of
 * formats and difficulties.
 */
import type { CardFormat } from './cardFormats';
import { findExplicitTerms } from './explicitTerms';

/** What a freshly written deck is judged by. Every answer and option is a text: it has passed the rules of its form. */
interface JudgedCard {
  prompt: string;
  answer: string;
  options?: readonly string[];
  items?: readonly string[];
  aliases?: readonly string[];
  forbidden?: readonly string[];
  explanation?: string;
  hint?: string;
  format?: CardFormat;
  difficulty?: number;
}

export interface JudgedDeck {
  cards: readonly JudgedCard[];
  kind: string;
  style?: string;
  language?: string;
  title?: string;
  description?: string;
  tagline?: string;
}

export interface QualityIssue {
  /** Its index, or −1 for the whole deck. */
  card: number;
  code: string;
  severity: 'error' | 'warn';
  message: string;
}

export interface QualityReport {
  /** From 0 to 100. */
  score: number;
  passed: boolean;
  errors: number;
  warnings: number;
  issues: QualityIssue[];
  formats: Record<string, number>;
  difficulty: [number, number, number];
  couples?: true;
}

const MOST_ISSUES = 40;

/**
 * Words that say little about a question's subject, in English and romanised Hindi; tellingWords
 * drops them so that 'what is the' does not make two questions look alike.
 */
const FILLERS = new Set(
  'a an the of and or to in on at for from with by is are was were be do does did you your we our they it its this that these those which who what when where why how ka ki ke ko se hai ho kya kaun kaunsa mein aur'.split(' '),
);
const ALL_OR_NONE = /\b(?:all|none|both|neither) of (?:the above|these|them)\b|\binmein se (?:sab|koi nahi)\b/i;
/**
 * The `u` flag makes each emoji one character; without it the class would match half of a
 * surrogate pair, and so many other emoji. None of these patterns has a `g` flag, which would make
 * test() remember its position from one card to the next.
 */
const JOKES = [/\b(?:lol|haha+|your mom|teri maa|batman|nobody knows|who cares|your ex)\b/i, /[😂🤣💀]/u];
const NOT = /\b(?:not|isn[’']t|aren[’']t|nahi|nahin|except|never)\b/i;
const CHANGES = [
  /\b(?:current|currently|reigning|present|latest)\b|\bright now\b/i,
  /\bwho is the (?:prime minister|president|chief minister|ceo|captain|governor|richest)\b|\b(?:most|highest|fastest|record) (?:subscribers|followers|runs ever|paid)\b/i,
];
const DATED = /\b(?:1\d{3}|20\d{2})\b/;
const TRUE_BEGINS = /^(?:true|sach|sahi|nijam|unmai|सच|सही)/i;
const TWO_WAY: readonly string[] = ['true_false', 'this_or_that'];

const plainWords = (text = '') => text.toLowerCase().replace(/[^\u0900-\u0D7Fa-z0-9]+/g, ' ').trim();
/**
 * The added spaces make it match whole words: 'pune' is found in 'where is pune station' but not
 * in 'puneri'.
 */
const holds = (text: string, words: string) => ` ${text} `.includes(` ${words} `);
const tellingWords = (text: string) => new Set(text.split(' ').filter((word) => word && !FILLERS.has(word)));

function overlap(a: ReadonlySet<string>, b: ReadonlySet<string>): number {
  // Shared words over all distinct words: sets of 4 and 5 with 3 in common give 3 / 6 = 0.5. An
  // empty set gives 0, which also avoids dividing 0 by 0.
  if (!a.size || !b.size) return 0;
  const shared = [...a].filter((word) => b.has(word)).length;
  return shared / (a.size + b.size - shared);
}

/** Whether an answer is a year, another number, or words: a lone odd one gives itself away. */
function valueKind(text: string): 'year' | 'number' | 'text' {
  if (/^\s*(?:1\d{3}|20\d{2})\s*$/.test(text)) return 'year';
  // '50%' and '₹1,200' are numbers, while '3 Idiots' is text, since it needs a digit and nothing
  // beyond figures and signs.
  return /\d/.test(text) && /^[\s\d,.%₹$+\-x×/]+$/.test(text) ? 'number' : 'text';
}

type Find = (code: string, message: string, severity?: QualityIssue['severity']) => void;

function judgeOptions({ answer, options = [], format = 'mcq' }: JudgedCard, funny: boolean, find: Find): void {
  const right = plainWords(answer);
  const plain = options.map(plainWords);
  const wrong = options.filter((_, i) => plain[i] !== right);
  if (new Set(plain).size < plain.length) find('duplicate_options', 'Two options are the same.');
  // Options that match the answer are those missing from `wrong`, so this catches both none and
  // several.
  if (options.length - wrong.length !== 1 && format !== 'order') find('multiple_correct', 'Exactly one option must match the answer.');
  const twoWay = TWO_WAY.includes(format);
  for (const option of twoWay ? [] : wrong) {
    const other = plainWords(option);
    // Below four characters an overlap says too little, so a short answer such as 'Goa' is not
    // held against a longer option.
    const long = other.length >= 4 && right.length >= 4;
    if (long && (holds(other, right) || holds(right, other))) find('ambiguous_option', `"${option}" overlaps the answer, so two options could be right.`);
  }
  if (options.some((option) => ALL_OR_NONE.test(option))) find('all_none_above', 'Avoid "All/None of the above".', funny ? 'warn' : 'error');
  if (!funny && options.some((option) => JOKES.some((joke) => joke.test(option)))) find('joke_distractor', 'A wrong option is a joke; distractors must be plausible.');
  if (!twoWay && wrong.length) {
    const long = answer.trim().length;
    const lengths = wrong.map((option) => option.trim().length);
    const longest = Math.max(...lengths);
    // Both conditions must hold, so short texts are spared. An answer of 20 characters against a
    // longest option of 10 is reported (20 > 18, and 10 more); against 12 it is not.
    if (long > 1.8 * longest && long - longest >= 8) find('answer_longest', 'The answer is much longer than the other options (a giveaway).', 'warn');
    else if (lengths.some((length) => Math.abs(length - long) >= 8 && (length < 0.34 * long || length > 3 * long))) find('length_band', 'Options vary a lot in length.', 'warn');
  }
  if (wrong.some((option) => valueKind(option) !== valueKind(answer))) find('type_mismatch', 'Options are not all the same type as the answer.', 'warn');
}

function judgeQuizCard(card: JudgedCard, { style, language }: JudgedDeck, find: Find): void {
  const { prompt, answer, options = [], format = 'mcq' } = card;
  if (options.length >= 2) judgeOptions(card, style === 'funny', find);
  const right = plainWords(answer);
  if (!TWO_WAY.includes(format) && format !== 'order' && right.length >= 4 && holds(plainWords(prompt), right)) find('answer_leak', 'The answer appears in the question.');
  // NOT knows English and romanised Hindi, so decks in other languages skip this check. A deck
  // without a language is taken as English.
  const english = !language || language === 'en' || language === 'hinglish';
  if (format === 'not' && english && !NOT.test(prompt)) find('not_missing', '"Which is NOT" card should say NOT in the question.', 'warn');
  // A year in the question pins the fact down: 'current captain in 1983' passes.
  if (CHANGES.some((pattern) => pattern.test(prompt)) && !DATED.test(prompt)) {
    find('volatile_fact', 'May go out of date (office-holder/record). Prefer stable facts or add a year.', 'warn');
  }
}

/** Judges a deck as a strict quiz master would. */
export function assessDeckQuality(deck: JudgedDeck): QualityReport {
  const { cards, kind, style, title, description, tagline } = deck;
  const [quiz, couples] = [kind === 'quiz' || kind === 'trivia', kind === 'couples'];
  const issues: QualityIssue[] = [];
  const formats: Record<string, number> = {};
  const difficulty: [number, number, number] = [0, 0, 0];
  const met: { prompt: string; answer: string; words: ReadonlySet<string> }[] = [];

  cards.forEach((card, index) => {
    const find: Find = (code, message, severity = 'error') => void issues.push({ card: index, code, severity, message });
    // A card without a format is tallied under its kind's usual one, or under the name of the kind
    // itself.
    const format = card.format ?? (couples ? 'truth' : quiz ? 'mcq' : kind);
    formats[format] = (formats[format] ?? 0) + 1;
    if (card.difficulty === 1 || card.difficulty === 2 || card.difficulty === 3) difficulty[card.difficulty - 1]! += 1;

    const prompt = plainWords(card.prompt);
    const now = { prompt, answer: plainWords(card.answer), words: tellingWords(prompt) };
    const earlier = met.findIndex(({ prompt: other, answer, words }) => {
      const shared = overlap(now.words, words);
      // Any of three grounds will do: three quarters of the words shared, provided this card has
      // at least two; the same prompt; or, in a quiz, the same answer with 0.6 shared.
      return (now.words.size >= 2 && shared >= 0.75) || other === prompt || (quiz && now.answer !== '' && answer === now.answer && shared >= 0.6);
    });
    if (earlier >= 0) find('duplicate_question', `Repeats card ${earlier + 1}.`);
    met.push(now);

    if (couples) {
      const { options = [], items = [], aliases = [], forbidden = [], explanation, hint } = card;
      const terms = findExplicitTerms([card.prompt, card.answer, ...options, ...items, ...aliases, explanation, hint, ...forbidden].join(' | '));
      if (terms.length) find('explicit', `Not couples-safe (${terms.slice(0, 3).join(', ')}). Keep it romantic and non-explicit.`);
    }
    if (quiz) judgeQuizCard(card, deck, find);
  });

  const ofDeck: Find = (code, message, severity = 'warn') => void issues.push({ card: -1, code, severity, message });
  // In a shorter deck an even difficulty or one-sided answers mean little.
  if (quiz && cards.length >= 6) {
    const claims = cards.filter(({ format }) => format === 'true_false');
    const [yes, all] = [claims.filter(({ answer }) => TRUE_BEGINS.test(answer.trim())).length, claims.length];
    // Unmarked cards are in no tally, so a deck with no difficulties at all counts as flat too.
    if (difficulty.filter(Boolean).length <= 1) ofDeck('flat_difficulty', 'Every card has the same difficulty; mix easy → hard.');
    if (all >= 3 && (yes === 0 || yes === all)) ofDeck('tf_bias', 'True/false answers are all the same.');
    if (style === 'tricky' && Object.keys(formats).length <= 1) ofDeck('low_variety', 'Tricky decks should mix formats.');
  }
  if (couples && findExplicitTerms([title, description, tagline].join(' ')).length) ofDeck('explicit', 'Title/description is not couples-safe.', 'error');

  // Counted before the list is cut to MOST_ISSUES, so the score covers findings that the report no
  // longer lists. Two errors and three warnings give 100 − 24 − 9 = 67; warnings alone lower the
  // score but do not fail a deck.
  const errors = issues.filter(({ severity }) => severity === 'error').length;
  const warnings = issues.length - errors;
  return {
    score: Math.max(0, 100 - 12 * errors - 3 * warnings),
    passed: errors === 0,
    errors,
    warnings,
    issues: issues.slice(0, MOST_ISSUES),
    formats,
    difficulty,
    ...(couples && { couples: true as const }),
  };
}
