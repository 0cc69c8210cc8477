/*
 * Guards the list of games against the folders on disk: each game is registered, ids and screens
 * are unique, games don't import each other, and the content of two daily games doesn't overlap.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setPlayableGames } from '@/games/catalogue/playable';
import { SECTIONS, sectionGames } from '@/games/catalogue/sections';
import { GAMES } from './games';

const ROOMS = join(__dirname, '../games');
/**
 * Only a folder with a game.ts counts as a game, so shared folders are left out and may be
 * imported by several games.
 */
const withGame = readdirSync(ROOMS).filter((folder) => existsSync(join(ROOMS, folder, 'game.ts')));

const sources = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return sources(path);
    return /\.tsx?$/.test(entry.name) ? [path] : [];
  });

test('every game is listed, and no two of them share an id or a screen', () => {
  // arrayContaining lets GAMES hold more than the folders give, such as boardPages.
  expect(GAMES).toEqual(expect.arrayContaining(withGame.map((folder) => require(join(ROOMS, folder, 'game')).game)));
  for (const part of ['ids', 'screens'] as const) {
    const all = GAMES.flatMap((game) => game[part]);
    expect(all).toEqual([...new Set(all)]);
  }
});

// Searches the source text for imports like '@/games/ludo/' or '../ludo/' in single quotes.
test('no game reaches into another: what two need lies in a folder that they share', () => {
  const reached = withGame.flatMap((own) =>
    sources(join(ROOMS, own)).flatMap((file) =>
      withGame
        .filter((other) => other !== own && new RegExp(`from '(@/games|\\.\\./(\\.\\./)*)/?${other}/`).test(readFileSync(file, 'utf8')))
        .map((other) => `${file} imports ${other}`),
    ),
  );
  expect(reached).toEqual([]);
});

test('every tile of the Play tab can be played, but for five that have no game yet', () => {
  setPlayableGames(GAMES.flatMap(({ ids }) => ids));
  const waiting = SECTIONS.flatMap(sectionGames).flatMap(({ id, soon }) => (soon ? [id] : []));
  // toEqual also compares the order, which follows SECTIONS.
  expect(waiting).toEqual(['logic-lock', 'speedrun-path', 'tea-or-coffee', 'guess-the-vibe', 'gk-quiz']);
});

test('Jodi and Word Groups, both played every day, share no group', () => {
  const read = (file: string) => JSON.parse(readFileSync(join(ROOMS, file), 'utf8'));
  const groups: { title: string; words: string[] }[] = read('daily/groups/content/groups.json');
  const days: { groups: typeof groups }[] = read('jodi/content/boards.json').daily;
  // Two groups count as the same from three common words on; two in common still pass.
  const twice = days.flatMap((day) =>
    day.groups.filter(({ words }) => groups.some((other) => words.filter((word) => other.words.includes(word)).length > 2)),
  );
  expect(twice.map(({ title }) => title)).toEqual([]);
});
