/*
 * Builds the five questions of a day for facts, films, words and sums, and turns the marks of a
 * finished quiz into a result. Chance comes from hashes and generators seeded with the date, so a
 * date and a bank give the same set again. For facts and films a part of the bank is chosen by the
 * day's turn, pickDailySet takes five from it and the options are shuffled. The generator's draws
 * follow the order of the questions, so changing that order changes the options too.
 */
import { rng } from '@/core/chance';
import { quoted } from '@/core/quoted';
import type { BankQuestion, Question } from '../../questions/BankQuestion';
import type { CuratedFilm } from '../../questions/cinema/curatedCards';
import { mathSession } from '../../questions/mathSession';
import { dailyHash, dailyKeySeed, dpShuffle, partOfDay } from '../../puzzles/dailyChance';
import { addDaysKey, dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';

export const DAILY_SET_SIZE = 5;

/** The same questions of a bank on every phone, and others tomorrow. */
export function pickDailySet(ids: readonly string[], date: string, kind: string, count: number): string[] {
  // Ranks by a hash of kind, date and id, so the order of the bank doesn't matter; equal ranks
  // fall back to the id, and doubled ids count once.
  const ranked = [...new Set(ids)].map((id) => ({ id, rank: dailyHash(`${kind}|${date}|${id}`) }));
  return ranked
    .toSorted((a, b) => a.rank - b.rank || (a.id < b.id ? -1 : 1))
    .slice(0, count)
    .map(({ id }) => id);
}

export function offlineGk(date: string, bank: readonly BankQuestion[]): BankQuestion[] {
  const next = rng(dailyKeySeed('gk', date));
  const byId = new Map(bank.map((question) => [question.id, question]));
  const ids = partOfDay([...byId.keys()], dayNumberFromKey(date), Math.floor(byId.size / DAILY_SET_SIZE));
  return pickDailySet(ids, date, 'gk', DAILY_SET_SIZE).map((id) => {
    const question = byId.get(id)!;
    return { ...question, options: dpShuffle(next, question.options) };
  });
}

const FILM_CITIES = ['bollywood', 'tollywood', 'hollywood'] as const;
export const CINEMA_REGION_LABEL: Readonly<Record<string, string>> = { bollywood: 'Bollywood', tollywood: 'Tollywood', hollywood: 'Hollywood' };
/**
 * Adding 3 keeps the index between 0 and 2 for days before day 0 as well: -1 gives 2.
 */
export const cinemaRegionFor = (date: string) => FILM_CITIES[((dayNumberFromKey(date) % 3) + 3) % 3]!;

export function cinemaSet(date: string, films: readonly CuratedFilm[]): Question[] {
  const next = rng(dailyKeySeed('cinema', date));
  const byTitle = new Map(films.map((film) => [film[0], film]));
  const titles = [...byTitle.keys()];
  // Each film city has every third day.
  const turn = Math.floor(dayNumberFromKey(date) / FILM_CITIES.length);
  // The turn grows by one from a city's day to its next: days 9 and 12 give 3 and 4.
  return pickDailySet(partOfDay(titles, turn, Math.floor(titles.length / DAILY_SET_SIZE)), date, 'cinema', DAILY_SET_SIZE).map((title, i) => {
    const [, fact, clue, emoji] = byTitle.get(title)!;
    const others = dpShuffle(next, titles.filter((other) => other !== title)).slice(0, 3);
    return { id: `cinema-${date}-${i}`, prompt: clue, options: dpShuffle(next, [...others, title]), answer: title, explanation: `${title} · ${fact}`, emoji };
  });
}

type Word = readonly string[];

export function wordOfDaySet(date: string, words: readonly Word[]): Question[] {
  // Wraps in both directions: day 1 gets word 0, and after the last word the list starts over.
  const today = (((dayNumberFromKey(date) - 1) % words.length) + words.length) % words.length;
  const next = rng(dailyHash(`word|${date}`));
  // Neither the word of a day nearby nor one that was asked this month.
  const others = dpShuffle(next, partOfDay([...words.keys()], today + 30, Math.floor(words.length / DAILY_SET_SIZE)));
  return [today, ...others].slice(0, DAILY_SET_SIZE).map((index, i) => {
    const [word = '', meaning = '', example = ''] = words[index]!;
    // The word's own entry is left out by index, so the list must not hold its meaning a second
    // time.
    const wrong = dpShuffle(next, words.flatMap((each, other) => (other === index ? [] : each[1]!))).slice(0, 3);
    return {
      id: `word-${date}-${i}`,
      prompt: `What does “${word}” mean?`,
      options: dpShuffle(next, [...wrong, meaning]),
      answer: meaning,
      explanation: quoted(example),
      title: word,
      emoji: i === 0 ? '⭐' : undefined,
    };
  });
}

const WEEK = [1, 2, 3, 4, 5, 6];
/**
 * Asks for four times as many as a day shows, to leave room for the ones that get struck out.
 */
const sumsFor = (date: string) => mathSession(dailyHash(`maths|${date}`), 4 * DAILY_SET_SIZE, 1);

/** Easy sums are few, so a day leaves out what the days before it might have asked. */
export function mathsDailySet(date: string): Question[] {
  const asked = new Set(WEEK.flatMap((ago) => sumsFor(addDaysKey(date, -ago)).map(({ prompt }) => prompt)));
  const sums = sumsFor(date);
  const fresh = sums.filter(({ prompt }) => !asked.has(prompt));
  // Fresh sums go first and the rest of today's fill up if there are too few. The Set compares
  // objects, so a sum in both lists is taken once.
  return [...new Set([...fresh, ...sums])].slice(0, DAILY_SET_SIZE).map((sum, i) => ({ ...sum, id: `maths-${date}-${i}` }));
}

export function quizResult(title: string, marks: readonly boolean[]): DailyResult {
  const [total, right] = [marks.length, marks.filter(Boolean).length];
  // Half, rounded up: 3 of 5 is enough not to lose.
  const most = right >= Math.ceil(total / 2);
  return {
    headline: right === total ? 'Perfect score! 🤯' : right === total - 1 ? 'So close to perfect!' : most ? 'Nice one!' : 'Done for today!',
    line: '',
    grid: marks.map((mark) => (mark ? '🟩' : '🟥')).join(''),
    score: right * 200,
    perfect: right === total,
    lost: !most,
    shareTitle: title,
    stats: [
      { label: 'Correct', value: right },
      { label: 'Points', value: right * 200 },
    ],
    tally: { right, of: total },
  };
}
