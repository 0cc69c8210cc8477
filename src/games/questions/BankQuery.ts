/*
 * Describes which questions a quiz wants, tests a question against that, and turns the description
 * into a text key. A filter that is left out lets everything through.
 */
import type { BankQuestion } from './BankQuestion';

export interface BankQuery {
  category: string;
  langs?: readonly string[];
  tag?: string;
  has?: 'emoji' | 'poster';
  types?: readonly string[];
  difficulty?: number;
}

const CHOICES = ['mcq', 'truefalse'] as const;
export const QUIZ_QUERY: BankQuery = { category: 'quiz', langs: ['english', 'hinglish'], types: CHOICES };
export const GK_QUERY: BankQuery = { category: 'gk', langs: ['english', 'hinglish'], types: CHOICES };
export const RIDDLE_QUERY: BankQuery = { category: 'riddle', langs: ['hinglish', 'english', 'hindi'], types: CHOICES };

/**
 * Missing fields leave their place empty, so values can't slip into another's: `QUIZ_QUERY` gives
 * "quiz|english+hinglish|||mcq+truefalse|". Lists keep their order, so the same languages in
 * another order make another key.
 */
export const queryKey = ({ category, langs, tag, has, types, difficulty }: BankQuery): string =>
  [category, langs?.join('+'), tag, has, types?.join('+'), difficulty].join('|');

/**
 * An empty `langs` or `types` list fits no question, unlike one left out.
 */
export const fitsQuery = (question: BankQuestion, { category, langs, tag, has, types }: BankQuery): boolean =>
  question.category === category &&
  (!langs || langs.includes(question.language)) &&
  (!tag || question.tags.includes(tag)) &&
  (has !== 'emoji' || Boolean(question.emoji)) &&
  (has !== 'poster' || Boolean(question.posterId)) &&
  (!types || types.includes(question.type));
