import { rng } from '@/core/chance';
import { isRecord } from '@/core/records/readers';
import type { CuratedFilm } from '../../questions/cinema/curatedCards';
import { dailyHash, dailyKeySeed, dpShuffle } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';

export interface Question {
  id: string;
  prompt: string;
  /** The answer is among them. */
  options: string[];
  answer: string;
  explanation: string;
  emoji?: string;
}

export const DAILY_SET_SIZE = 5;
const MIN_FROM_SERVER = 3;

/** The same questions of a bank on every phone, and others tomorrow. */
export function pickDailySet(ids: readonly string[], date: string, kind: string, count: number): string[] {
  const ranked = [...new Set(ids)].map((id) => ({ id, rank: dailyHash(`${kind}|${date}|${id}`) }));
  return ranked
    .toSorted((a, b) => a.rank - b.rank || (a.id < b.id ? -1 : 1))
    .slice(0, count)
    .map(({ id }) => id);
}

export function offlineGk(date: string, bank: readonly Omit<Question, 'id'>[]): Question[] {
  const next = rng(dailyKeySeed('gk', date));
  const byPrompt = new Map(bank.map((question) => [question.prompt, question]));
  return pickDailySet([...byPrompt.keys()], date, 'gk', DAILY_SET_SIZE).map((prompt, i) => {
    const question = byPrompt.get(prompt)!;
    return { ...question, id: `gk-${date}-${i}`, options: dpShuffle(next, question.options) };
  });
}

/** What the server sent, if it makes a quiz. */
export function serverSet(items: unknown): Question[] | null {
  const sound = (Array.isArray(items) ? items : []).filter(
    (item): item is Question =>
      isRecord(item) &&
      [item.id, item.prompt, item.answer, item.explanation].every((text) => typeof text === 'string') &&
      Array.isArray(item.options) &&
      item.options.length >= 2 &&
      item.options.includes(item.answer),
  );
  return sound.length >= MIN_FROM_SERVER ? sound.slice(0, DAILY_SET_SIZE) : null;
}

const FILM_CITIES = ['bollywood', 'tollywood', 'hollywood'] as const;
export const cinemaRegionFor = (date: string) => FILM_CITIES[((dayNumberFromKey(date) % 3) + 3) % 3]!;

export function cinemaSet(date: string, films: readonly CuratedFilm[]): Question[] {
  const next = rng(dailyKeySeed('cinema', date));
  const byTitle = new Map(films.map((film) => [film[0], film]));
  const titles = [...byTitle.keys()];
  return pickDailySet(titles, date, 'cinema', DAILY_SET_SIZE).map((title, i) => {
    const [, fact, clue, emoji] = byTitle.get(title)!;
    const others = dpShuffle(next, titles.filter((other) => other !== title)).slice(0, 3);
    return { id: `cinema-${date}-${i}`, prompt: clue, options: dpShuffle(next, [...others, title]), answer: title, explanation: `${title} · ${fact}`, emoji };
  });
}

type Word = readonly string[];

export function wordOfDaySet(date: string, words: readonly Word[]): Question[] {
  const today = (((dayNumberFromKey(date) - 1) % words.length) + words.length) % words.length;
  const next = rng(dailyHash(`word|${date}`));
  const others = dpShuffle(next, [...words.keys()].filter((i) => i !== today));
  return [today, ...others].slice(0, DAILY_SET_SIZE).map((index, i) => {
    const [word = '', meaning = '', example = ''] = words[index]!;
    const wrong = dpShuffle(next, words.flatMap((each, other) => (other === index ? [] : each[1]!))).slice(0, 3);
    return {
      id: `word-${date}-${i}`,
      prompt: `What does “${word}” mean?`,
      options: dpShuffle(next, [...wrong, meaning]),
      answer: meaning,
      explanation: `“${example}”`,
      emoji: i === 0 ? '⭐' : undefined,
    };
  });
}

function easySum(next: () => number): Omit<Question, 'id'> {
  const draw = (lo: number, hi: number) => lo + Math.floor(next() * (hi - lo + 1));
  const pick = <Item>(items: readonly Item[]) => items[Math.floor(next() * items.length)]!;
  let [prompt, explanation, answer] = ['', '', 0];
  if (pick(['sum', 'sum', 'sequence']) === 'sum') {
    const sign = pick(['+', '−']);
    const a = draw(sign === '+' ? 2 : 5, 20);
    const b = sign === '+' ? draw(2, 20) : draw(1, a);
    answer = sign === '+' ? a + b : a - b;
    [prompt, explanation] = [`${a} ${sign} ${b} = ?`, `${a} ${sign} ${b} = ${answer}`];
  } else {
    const [start, step] = [draw(1, 30), draw(2, 5)];
    answer = start + 5 * step;
    const shown = [0, 1, 2, 3, 4].map((i) => start + i * step).join(', ');
    [prompt, explanation] = [`${shown}, ? — what comes next?`, `Add ${step} each time`];
  }
  const options = new Set([answer]);
  const spread = Math.max(3, Math.round(answer * 0.12));
  while (options.size < 4) {
    const offset = draw(1, spread);
    const near = answer + (next() < 0.5 ? -offset : offset);
    if (near >= 0) options.add(near);
  }
  return { prompt, explanation, answer: String(answer), options: dpShuffle(next, [...options].map(String)) };
}

export function mathsDailySet(date: string): Question[] {
  const next = rng(dailyHash(`maths|${date}`));
  const sums = new Map<string, Omit<Question, 'id'>>();
  while (sums.size < DAILY_SET_SIZE) {
    const sum = easySum(next);
    if (!sums.has(sum.prompt)) sums.set(sum.prompt, sum);
  }
  return [...sums.values()].map((sum, i) => ({ ...sum, id: `maths-${date}-${i}` }));
}

export function quizResult(title: string, marks: readonly boolean[]): DailyResult {
  const [total, right] = [marks.length, marks.filter(Boolean).length];
  const most = right >= Math.ceil(total / 2);
  return {
    headline: right === total ? 'Perfect score! 🤯' : right === total - 1 ? 'So close to perfect!' : most ? 'Nice one!' : 'Done for today!',
    line: 'Same questions for everyone today',
    grid: marks.map((mark) => (mark ? '🟩' : '🟥')).join(''),
    score: right * 200,
    perfect: right === total,
    lost: !most,
    shareTitle: `${title} ${right}/${total}`,
    stats: [{ label: 'Correct', value: `${right}/${total}` }],
  };
}
