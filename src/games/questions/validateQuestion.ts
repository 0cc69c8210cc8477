/*
 * Turns a raw record from a file or form into a question and lists everything wrong with it. Each
 * field is taken from the record or else from the defaults, cleaned as text, and only then
 * checked. The value comes back even when there are errors, so callers must look at ok before
 * using it.
 */
import type { Raw } from '@/core/records/readers';
import type { BankQuestion } from './BankQuestion';

export type QuestionValue = Omit<BankQuestion, 'id'>;

export interface QuestionVerdict {
  ok: boolean;
  value: QuestionValue;
  errors: string[];
  warnings: string[];
}

const LONGEST = { prompt: 400, answer: 120, option: 120, explanation: 300 };
const MOST_OPTIONS = 6;
const TYPES = ['mcq', 'truefalse', 'input'];
/** What nobody sees but everybody trips over: control characters, and marks that turn the reading direction. */
const UNSEEN = /[^\P{Cc}\t\n\r]|[\u200B\u202A-\u202E\u2066-\u2069\uFEFF]/gu;

/**
 * Anything but text or a number becomes empty. Tabs and line breaks are left for the second step,
 * which makes them spaces; removed outright they would join two words. The apostrophe goes last,
 * once trimming has put it in front: "'=8" becomes "=8", while "'tis" stays.
 */
export function questionText(value: unknown): string {
  if (typeof value !== 'string' && typeof value !== 'number') return '';
  return String(value).replace(UNSEEN, '').replace(/\s+/g, ' ').trim().replace(/^'(?=[=+\-@])/, '');
}

/**
 * Takes a list or a text with separators; empty items vanish, so "A||B" gives A and B.
 */
export function questionList(value: unknown, separator = '|'): string[] {
  const items: unknown[] = Array.isArray(value) ? value : typeof value === 'string' ? value.split(separator) : [];
  return items.map(questionText).filter(Boolean);
}

/** Reads a question from a file or a form, and says what is wrong with it. */
export function validateQuestion(raw: Raw, defaults: Raw = {}): QuestionVerdict {
  // Only missing, null and empty values fall back to the defaults. A zero stands, so difficulty 0
  // is refused and not replaced.
  const field = (name: string): unknown => (raw[name] === undefined || raw[name] === null || raw[name] === '' ? defaults[name] : raw[name]);
  const word = (name: string) => questionText(field(name));
  const orNull = (name: string) => word(name) || null;
  const options = questionList(field('options'));
  // Missing means 2; a word such as "hard" becomes NaN and fails the check for whole numbers
  // below.
  const difficulty = Number(word('difficulty') || 2);
  const year = word('year');
  const value: QuestionValue = {
    category: word('category').toLowerCase(),
    language: word('language').toLowerCase() || 'english',
    difficulty,
    type: word('type').toLowerCase() || (options.length > 0 ? 'mcq' : 'input'),
    prompt: word('prompt'),
    options,
    answer: word('answer'),
    explanation: orNull('explanation'),
    tags: questionList(field('tags')),
    hints: questionList(field('hints')),
    emoji: orNull('emoji'),
    title: orNull('title'),
    year: year ? Number(year) : null,
    lyric: orNull('lyric'),
    posterId: orNull('posterId'),
    ...(word('status') && { status: word('status') }),
  };
  const { category, type, prompt, answer, explanation } = value;
  // An unknown type counts as a choice too, so it may get errors about its options besides the one
  // about its type.
  const choice = type !== 'input';
  // Each check gives false or a message and all of them run, so one pass reports every fault. The
  // answer must match an option exactly, capitals included.
  const errors = [
    !category && 'category is missing',
    !prompt && 'prompt is missing',
    !answer && 'answer is missing',
    !TYPES.includes(type) && `type must be one of ${TYPES.join(', ')}`,
    !(Number.isInteger(difficulty) && difficulty >= 1 && difficulty <= 5) && 'difficulty must be 1 to 5',
    value.year !== null && !Number.isInteger(value.year) && 'year must be a number',
    prompt.length > LONGEST.prompt && `prompt is longer than ${LONGEST.prompt}`,
    answer.length > LONGEST.answer && `answer is longer than ${LONGEST.answer}`,
    (explanation?.length ?? 0) > LONGEST.explanation && `explanation is longer than ${LONGEST.explanation}`,
    choice && (options.length < 2 || options.length > MOST_OPTIONS) && `a choice needs 2 to ${MOST_OPTIONS} options`,
    choice && new Set(options).size < options.length && 'two options are the same',
    choice && !options.includes(answer) && 'answer is not among the options',
    options.some((option) => option.length > LONGEST.option) && `an option is longer than ${LONGEST.option}`,
  ].filter((error) => error !== false);
  // A missing explanation only warns and doesn't make the question fail.
  return { ok: errors.length === 0, value, errors, warnings: explanation ? [] : ['no explanation'] };
}
