/*
 * Runs the four daily sets over 60 days in a row and checks options, variety, repeatability and
 * rest between repeats, then the headlines and scores of a result.
 */
import HOLLYWOOD from '../../questions/cinema/content/hollywood.json';
import type { CuratedFilm } from '../../questions/cinema/curatedCards';
import { addDaysKey } from '../../puzzles/dayKeys';
import type { Question } from '../../questions/BankQuestion';
import { bundledQuestions } from '../../questions/bundledQuestions';
import GK from '../../questions/content/gk.json';
import WORDS from './content/words.json';
import { cinemaSet, mathsDailySet, offlineGk, quizResult, wordOfDaySet } from './dailyQuestions';

const FACTS = bundledQuestions(GK.map((fact) => ({ ...fact, category: 'gk' })));
const films = HOLLYWOOD.films as unknown as CuratedFilm[];

test.each<[string, (date: string) => Question[]]>([
  ['sums', mathsDailySet],
  ['words', (date) => wordOfDaySet(date, WORDS)],
  ['facts', (date) => offlineGk(date, FACTS)],
  ['films', (date) => cinemaSet(date, films)],
])('%s: five different questions a day, each with its answer once', (kind, setOf) => {
  const days = Array.from({ length: 60 }, (__, i) => setOf(addDaysKey('2026-12-01', i)));
  // Catches a question whose answer is missing or doubled, or that offers the same option twice.
  const broken = days.flat().filter(({ options, answer }) => options.filter((each) => each === answer).length !== 1 || new Set(options).size !== options.length);
  expect(broken).toEqual([]);
  expect(days.filter((set) => new Set(set.map(({ prompt }) => prompt)).size !== 5)).toEqual([]);
  // A second call for the same date must give the same set, down to the order of options.
  expect(setOf('2026-12-01')).toEqual(days[0]);
  expect(days[1]).not.toEqual(days[0]);
  // Sums rest for a week, what comes from a bank for longer. A film city has every third day.
  const turns = days.filter((__, i) => kind === 'sums' || i % 3 === 0).slice(0, 7).flat();
  // Seven turns of five make 35 prompts, and none may repeat. Sums take days 0 to 6, the others
  // days 0, 3 and so on to 18.
  expect(new Set(turns.map(({ prompt }) => prompt)).size).toBe(turns.length);
});

test.each([
  [5, 'Perfect score! 🤯'],
  [4, 'So close to perfect!'],
  [3, 'Nice one!'],
  [2, 'Done for today!'],
])('%i right: %s', (right, headline) => {
  expect(quizResult('Quiz', [0, 1, 2, 3, 4].map((i) => i < right))).toMatchObject({ headline, score: right * 200 });
});
