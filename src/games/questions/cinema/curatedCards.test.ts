/*
 * Holds the film and song tables to the rules that the cards rely on, and pins the text helpers
 * with small examples. The first two tests load the real tables of a region and build cards from
 * them, so an edit to the content alone can fail them. The later ones need no table, though they
 * do lean on the list of names.
 */
import { LAUNCH_GAMES } from '@/games/catalogue/launchGames';
import { levelOf } from '@/games/catalogue/sections';
import { cinemaFacts, curatedMovieCards, curatedSongCards, songHint, titleLeak } from './curatedCards';
import { loadIndustry } from './loadIndustry';

const REGIONS = ['bollywood', 'tollywood', 'kollywood', 'hollywood'] as const;

test.each(REGIONS)('the bank of %s gives no title away and repeats none', async (region) => {
  const { films, songs, antakshari } = await loadIndustry(region);
  expect(films.length).toBeGreaterThanOrEqual(150);
  expect(songs.length).toBeGreaterThanOrEqual(60);
  expect(antakshari.length).toBeGreaterThanOrEqual(40);
  for (const titles of [films.map(([title]) => title), songs.map(({ title }) => title)]) {
    // Films and songs are compared apart, so a film and a song may share a title.
    expect(new Set(titles.map((title) => title.toLowerCase())).size).toBe(titles.length);
  }
  // Songs need no such check here, since songHint tests its own pieces for leaks.
  const telling = films.filter(([title, fact, clue, , hint]) => [fact, clue, hint].some((text) => titleLeak(text, title)));
  expect(telling).toEqual([]);
  const cards = [...curatedMovieCards(films, 'guess_title'), ...curatedMovieCards(films, 'emoji_decode'), ...curatedSongCards(songs), ...antakshari];
  // Comparing the offending cards with an empty list prints them when the test fails.
  expect(cards.filter(({ prompt, answer, difficulty }) => !prompt || prompt.length > 200 || answer.length > 80 || ![1, 2, 3].includes(difficulty))).toEqual([]);
});

test.each(LAUNCH_GAMES.filter(({ region }) => region !== 'party'))('$name is as hard as its tile says', async ({ region, kind, level, spec }) => {
  const { films, songs, antakshari } = await loadIndustry(region as (typeof REGIONS)[number]);
  const ofSongs = spec.gameType === 'song_chain' ? antakshari : curatedSongCards(songs);
  // The first 60 cards decide the level, so the order within a table matters as well as its
  // difficulties.
  expect(levelOf((kind === 'movies' ? curatedMovieCards(films, spec.gameType) : ofSongs).slice(0, 60))).toBe(level);
});

test('a fact stands in brackets unless the clue names one', () => {
  const prompts = (clue: string) => curatedMovieCards([['Muthu', '1995', clue, '🐎', 'h', 1]], 'guess_title')[0]!.prompt;
  expect([prompts('A cart driver.'), prompts('Rajinikanth drives.')]).toEqual(['A cart driver. (1995)', 'Rajinikanth drives.']);
  // Years come first wherever they stand in the text, a repeated name counts once, and the longer
  // word "Nanis" yields nothing.
  expect(cinemaFacts('Aishwarya Rajesh in 2019, and Aishwarya Rajesh again; Nanis')).toEqual(['2019', 'Aishwarya Rajesh']);
});

// In the first row the bracket goes, then "Dil Se" is passed over because it shares "dil" with the
// title. The last row has two blank pieces and a double space in the title, and still counts three
// words.
test.each([
  ['Dil Se (2001);Other', 'Dil Se Re', 'Other'],
  ['Queen and King', 'Song', 'Queen'],
  ['96', 'Song', 'the film “96”'],
  ['', 'Kolaveri', '1 word'],
  [' ; ', 'Why  This Kolaveri', '3 words'],
])('the hint of a song from “%s”', (album, title, hint) => expect(songHint({ title, album, emoji: '' })).toBe(hint));

test.each([
  ['The lion sleeps', 'The Lion King', 'lion'],
  ['Kingdom', 'The King', 'king'],
  ['Catwalk', 'Cat', undefined],
  ['the', 'The King', undefined],
])('“%s” and the title “%s”', (text, title, leak) => expect(titleLeak(text, title)).toBe(leak));
