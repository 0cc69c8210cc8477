import { findBannedTerms } from '@/core/bannedTerms';
import questions from './content/questions.json';
import { GUESS_PACKS } from './guessPacks';
import { closeness, parseQuestion, type Question } from './guessRules';

const packs = questions as unknown as Record<string, Question[]>;

test('every question can be answered, is asked once, and says nothing rude', () => {
  const all = Object.values(packs).flat();
  expect(Object.keys(packs).toSorted()).toEqual(GUESS_PACKS.map(({ id }) => id).toSorted());
  expect(new Set(all.map(({ clue }) => clue)).size).toBe(all.length);
  const faulty = all.filter((question) => {
    const { kind, clue, answer } = question;
    if (!clue.trim() || closeness(question, String(answer)) !== 1 || findBannedTerms(JSON.stringify(question)).length) return true;
    if (kind === 'choice') return new Set(question.options).size !== question.options.length || question.options.length < 2;
    return kind === 'emoji' && question.letters.replace(/\s/g, '').length !== question.answer.replace(/\s/g, '').length;
  });
  expect(faulty).toEqual([]);
});

test.each([
  [{ kind: 'estimate', unit: '', answer: 1998 }, '1988', 0.5],
  [{ kind: 'estimate', unit: '', answer: 1983 }, '83', 1],
  [{ kind: 'estimate', unit: '', answer: 2007 }, '98', 0.55],
  [{ kind: 'estimate', unit: 'km', answer: 2000 }, '1,500', 0.5],
  [{ kind: 'estimate', unit: 'km', answer: 2000 }, 'far', 0],
  [{ kind: 'emoji', letters: '', answer: 'Race 2' }, 'race 3', 0],
  [{ kind: 'emoji', letters: '', answer: 'Washing Machine' }, 'wasing machin', 1],
  [{ kind: 'emoji', letters: '', answer: 'Coffee break' }, 'cofee brake', 1],
  [{ kind: 'emoji', letters: '', answer: 'Coffee break' }, 'coffee', 0],
  [{ kind: 'emoji', letters: '', answer: 'Biryani' }, 'hyderabadi biriyani', 1],
  [{ kind: 'emoji', letters: '', answer: 'Biryani' }, 'biryani shop', 0],
  [{ kind: 'emoji', letters: '', answer: 'Biryani' }, 'no biryani', 0],
  [{ kind: 'emoji', letters: '', answer: 'Cheating', aliases: ['Chitting'] }, 'ribbon cutting', 0],
  [{ kind: 'emoji', letters: '', answer: 'College trip', aliases: ['Trip'] }, 'guilt trip', 0],
  [{ kind: 'emoji', letters: '', answer: 'दिवाली' }, 'शुभ होली', 0],
  [{ kind: 'emoji', letters: '', answer: 'Password' }, 'passowrd', 1],
  [{ kind: 'emoji', letters: '', answer: 'Class of 1988' }, 'class of 1998', 0],
  [{ kind: 'choice', options: ['a', 'b'], answer: 'a' }, 'b', 0],
])('%j is %s: %d', (question, guess, close) => expect(closeness({ clue: '?', hint: '', ...question } as Question, guess)).toBeCloseTo(close));

test.each([
  ['Year we met? | 2019', 'estimate'],
  ['How much do I love chai? | Infinity', 'emoji'],
  ['Coldest night? | -5', 'emoji'],
  ['Boss drinks? | Chai | Coffee', 'choice'],
  ['Boss drinks? | Chai |', 'emoji'],
  ['Boss drinks? | ☕', undefined],
])('%s is asked as %s', (text, kind) => expect(parseQuestion(text)?.kind).toBe(kind));
