/*
 * Serves questions in two ways. `next` draws at random from a bank of written questions and
 * generated sums, narrowed by the query. `daily` gives what belongs to one date: a cinema set for
 * the day's region, or facts from a file. The bank is built once and then shared by later
 * requests, so they must filter it into new lists and not change it.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { cinemaRegionFor, cinemaSet } from '@/games/daily/quiz/dailyQuestions';
import { type BankQuery, fitsQuery } from '@/games/questions/BankQuery';
import type { BankQuestion } from '@/games/questions/BankQuestion';
import { loadIndustry } from '@/games/questions/cinema/loadIndustry';
import { mathSession } from '@/games/questions/mathSession';
import { parseImport } from '@/games/questions/questionFiles';
import { dailyQuestionsPath, nextQuestionsPath } from '@/games/questions/questionRoutes';
import { shuffled } from '@/games/minigames/miniChance';
import { resolveDailyDate } from '@/games/puzzles/dayKeys';
import { serverNow } from '../../clock';
import { Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import TODAYS_GK from './todaysGk.json';

const MOST = 50;
const SUMS_A_LEVEL = 30;

/** Everything that the server can ask. A broken row would be a fault of the file, so it stops the server's tests. */
export function questionBank(): BankQuestion[] {
  // Read from the folder of this code at run time, so the JSON file has to lie beside it.
  const { rows, error } = parseImport(readFileSync(path.join(__dirname, 'questionBank.json'), 'utf8'), 'json');
  const broken = rows.find(({ ok }) => !ok);
  if (error || broken) throw new Error(error ?? `question ${broken?.row}: ${broken?.errors.join(', ')}`);
  // The hash serves as the id, so a question keeps it when rows are moved. The assertions hold
  // because a row that isn't ok has already thrown.
  const written = rows.map(({ value, hash }) => ({ ...value!, id: hash! }));
  // Five levels of 30 make 150 sums. The first four characters of each id give way to "sum-".
  const sums = [1, 2, 3, 4, 5].flatMap((level) => mathSession(level, SUMS_A_LEVEL, level)).map((sum) => ({ ...sum, id: `sum-${sum.id.slice(4)}` }));
  return [...written, ...sums];
}

/**
 * "a,,b" gives two entries, and a missing value stays undefined instead of becoming an empty list.
 */
const listed = (value: string | undefined) => value?.split(',').filter(Boolean);

export function questions({ app }: Services): void {
  let bank: BankQuestion[] | undefined;

  app.get(nextQuestionsPath.pattern, (c) => {
    asker(c);
    const { category, count, lang, tag, has, type, difficulty } = c.req.query();
    const query: BankQuery = { category: category ?? '', langs: listed(lang), types: listed(type), tag, has: has === 'emoji' || has === 'poster' ? has : undefined };
    // Built by the first request that needs it, so a broken file shows there and not at the start.
    bank ??= questionBank();
    const fitting = bank.filter((question) => fitsQuery(question, query) && (!difficulty || question.difficulty === Number(difficulty)));
    // Between 1 and 50: "abc" and "0" both become 1, and "500" becomes 50.
    const wanted = Math.min(MOST, Math.max(1, Number(count) || 1));
    return c.json({ items: shuffled(Math.random, fitting).slice(0, wanted) });
  });

  app.get(dailyQuestionsPath.pattern, async (c) => {
    asker(c);
    // The date comes from the phone, so it is checked against the server's clock before anything
    // is looked up by it.
    const day = resolveDailyDate(c.req.query('date'), serverNow());
    if (!day.ok) throw new Refusal(400, 'bad_date', day.error);
    const category = c.req.query('category');
    if (category === 'cinema') {
      const region = cinemaRegionFor(day.date);
      const films = cinemaSet(day.date, (await loadIndustry(region)).films);
      return c.json({ items: films.map((film) => ({ ...film, category, type: 'mcq' })), region });
    }
    // The facts are keyed by what follows the year, so 2026-12-16 looks under "12-16" and finds
    // the same facts each year. A day without an entry gives an empty list.
    const facts = category === 'gk' ? ((TODAYS_GK as Record<string, object[]>)[day.date.slice(5)] ?? []) : [];
    return c.json({ items: facts.map((fact, i) => ({ ...fact, id: `today-${day.date}-${i}` })), region: null });
  });
}
