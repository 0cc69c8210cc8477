/*
 * Checks the question routes against a running town: the filters of `next`, the facts of the day,
 * and the cinema set with its region.
 */
import { cinemaRegionFor } from '@/games/daily/quiz/dailyQuestions';
import { bankQuestion, mcqOnly } from '@/games/questions/BankQuestion';
import { istDateKey } from '@/games/puzzles/dayKeys';
import { startTown } from '../../testing';

test('the server asks what a quiz wants, today’s facts on their own day, and films of the day’s city', async () => {
  const town = await startTown();
  const ask = async (path: string) => ((await town.ask('zoya', 'GET', `/v1/questions/${path}`)) as unknown as { items: Record<string, unknown>[] }).items;
  const riddles = await ask('next?category=riddle&count=15&lang=hinglish%2Cenglish&type=mcq');
  expect(riddles).toHaveLength(15);
  expect(riddles.every(({ category, language, options, answer }) => category === 'riddle' && language === 'hinglish' && (options as unknown[]).includes(answer))).toBe(true);
  expect((await ask('next?category=math&count=5&difficulty=4')).map(({ difficulty }) => difficulty)).toEqual([4, 4, 4, 4, 4]);
  // A category without questions is an empty list, so a phone gets no error for it.
  expect(await ask('next?category=weather&count=5')).toEqual([]);
  expect(await ask(`daily?category=gk&date=${istDateKey()}`)).toHaveLength(3);
  const films = (await town.ask('zoya', 'GET', `/v1/questions/daily?category=cinema&date=${istDateKey()}`)) as unknown as { items: unknown[]; region: string };
  // The films go through the same parsers that the games use, and one that fails them drops out.
  // Five left over means that five can really be played as multiple choice.
  const sound = films.items.map(bankQuestion).filter((film) => film && mcqOnly(film));
  expect([sound.length, films.region]).toEqual([5, cinemaRegionFor(istDateKey())]);
  await town.close();
});
