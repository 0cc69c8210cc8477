/*
 * Checks the helpers behind the Play tab: the grid's rows, the grouping of live games, the
 * countdown, the daily state of Desi Life, the cinema counts and the region read from a game's id.
 * Times are passed in as fixed instants, so the results don't hang on when the tests run.
 */
import type { CatalogueGame } from '../catalogue/CatalogueGame';
import { loadIndustry } from '../questions/cinema/loadIndustry';
import { clockParts, nextMinuteMs, secondsToMidnight } from './cards/dailyClock';
import { gridColumns, gridRows } from './grid/gridRows';
import { CINEMA_COUNTS } from './section/cinemaCounts';
import { liveGroups } from './section/liveGroups';
import { lifeDone } from './section/lifeDone';
import { regionFromGameId } from './section/wordmarks';
import { writeJson } from '@/core/storedJson';

const games = (...ids: string[]) => ids.map((id) => ({ id }) as CatalogueGame);

test('a grid has two columns, three on wide screens, and no heading without games', () => {
  expect([599, 600].map(gridColumns)).toEqual([2, 3]);
  // The first group has a title but no games and vanishes; the last has a game but no title and
  // gives a row without a heading.
  const rows = gridRows([{ key: 'none', title: 'None', games: [] }, { key: 'a', title: 'A', games: games('1', '2', '3') }, { key: 'b', games: games('4') }], 2);
  expect(rows.map(({ key }) => key)).toEqual(['h:a', 'a:1', 'a:3', 'b:4']);
});

test('live games stand by mood, and one that has none stands last', () => {
  const groups = liveGroups(games('quiz-arena', 'guess', 'ludo', 'atlas')).filter((group) => group.games.length > 0);
  // Atlas comes before guess although it was passed in after it, so the order within a group is
  // set by `liveGroups` and not by the input.
  expect(groups.map(({ title, games: [...list] }) => [title, ...list.map(({ id }) => id)])).toEqual([
    ['Bring the board out', 'ludo'],
    ['Fast minds, faster fingers', 'atlas', 'guess'],
    ['More rooms', 'quiz-arena'],
  ]);
});

test('the countdown runs to midnight in India, a minute at a time', () => {
  // Midnight in India is 18:30 UTC. Thirty seconds before it no full minute is left, hence
  // "00:00"; one second after it 86,399 seconds remain, hence "23:59".
  const before = secondsToMidnight(Date.parse('2026-12-23T18:29:30Z'));
  const after = secondsToMidnight(Date.parse('2026-12-23T18:30:01Z'));
  expect([clockParts(before).text, clockParts(after).text]).toEqual(['00:00', '23:59']);
  // Thirty seconds make 30,000 ms, and the 50 ms on top land the tick just after the change.
  expect(nextMinuteMs(before)).toBe(30_050);
});

test('a game of Desi Life is done until the day turns in India', () => {
  // This is 23:30 in India, so the hour added below leads to 00:30 on the next day.
  const evening = Date.parse('2026-01-01T18:00:00Z');
  writeJson('qz.life.chai-rush.day.1', { cups: 3 });
  expect([...lifeDone(evening)]).toEqual(['chai-rush']);
  expect([...lifeDone(evening + 3_600_000)]).toEqual([]);
});

test('the cinema lobby counts what the tables hold', async () => {
  const tables = await Promise.all((['bollywood', 'tollywood', 'kollywood', 'hollywood'] as const).map(loadIndustry));
  const sum = (key: 'films' | 'songs') => tables.reduce((total, table) => total + table[key].length, 0);
  expect(CINEMA_COUNTS).toEqual({ films: sum('films'), songs: sum('songs') });
});

test('a game of films or songs tells whose they are', () => {
  // The ending picks the region, but the start must match too: "movies-te" gives nothing where
  // "movie-en" does. "antakshari" has no ending and still counts as bollywood.
  expect(['song-te', 'emoji-ta', 'movie-en', 'antakshari', 'ludo', 'movies-te'].map(regionFromGameId)).toEqual([
    'tollywood', 'kollywood', 'hollywood', 'bollywood', undefined, undefined,
  ]); // prettier-ignore
});
