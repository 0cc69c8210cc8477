/*
 * Checks which kind, game and language a page's topic leads to, one row for each rule or clash of
 * rules.
 */
import { type GameTopic, relatedGamesFor } from './relatedGames';

/**
 * These defaults match no rule, so each row shows the effect of its own fields alone; with none,
 * the answer is "fun".
 */
const of = (topic: Partial<GameTopic>) => relatedGamesFor({ type: 'other', slug: 'x', name: 'X', ...topic });

// A row holds a label, the topic's fields, the expected kind, one id that must be among the
// answers, and the language.
test.each([
  ['a Telugu film', { type: 'movie', description: 'A Telugu epic' }, 'movies', 'charades-tollywood', 'te'],
  ['a film of no language', { type: 'movie' }, 'movies', 'together-movie', null],
  ['a song of no language', { type: 'song' }, 'music', 'song-hi', null],
  ['both languages', { type: 'album', description: 'Hindi and Telugu' }, 'music', 'antakshari-te', 'te'],
  ['a sport with a name', { type: 'sport', name: 'Pro Kabaddi' }, 'sports', 'guess', null],
  ['a sport without one', { type: 'sport', name: 'The Lions' }, 'cricket', 'auction', null],
  ['an employer that a film is named after', { type: 'movie', slug: 'tcs' }, 'office', 'office', null],
  ['dating', { type: 'movie', tags: ['Dating'] }, 'couples', 'couples', null],
  ['a place in a name', { name: 'Goa again' }, 'travel', 'atlas', null],
  ['anything else', {}, 'fun', 'ludo', null],
])('%s', (_, topic, kind, id, lang) => {
  const related = of(topic);
  expect(related).toMatchObject({ kind, lang });
  expect(related.ids).toContain(id);
});
