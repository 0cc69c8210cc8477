/*
 * Checks the word lists that come with the app, and the chains built from them. Most tests collect
 * the offending names and expect an empty list, so a failure shows which entries to mend.
 */
import { drawNorm } from '@/games/answers/drawNorm';
import { atlasCategoryOf, categoryChain } from './categoryChain';
import filmWords from './filmWords.json';
import { DRAW_FILMS, WORD_CATEGORIES, wordCategory } from './wordCategories';

test.each(WORD_CATEGORIES.map(({ id, words }) => [id, words] as const))('%s holds enough words, each once', (_, words) => {
  expect(words.length).toBeGreaterThanOrEqual(50);
  // The language is part of the name: films with one title in two languages are no repeat.
  const names = words.map(({ w, lang = '' }) => `${lang}|${drawNorm(w)}`);
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
});

test('every other spelling belongs to a film that is played, and to one film only', () => {
  for (const [lang, titles] of Object.entries(filmWords.aliases)) {
    expect(Object.keys(titles).filter((title) => !DRAW_FILMS[`${lang}|${drawNorm(title)}`]?.a)).toEqual([]);
    const names = Object.values(DRAW_FILMS).filter((film) => film.lang === lang).flatMap(({ w, a = [] }) => [w, ...a].map(drawNorm));
    expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
  }
});

test('films come with a hint that gives nothing away', () => {
  const hindi = wordCategory('hindi_hits')!.words;
  expect(hindi.filter(({ h }) => h).length / hindi.length).toBeGreaterThan(0.8);
  expect(wordCategory('nothing')).toBeNull();
});

test('a category is a chain of words, found by any of their names', () => {
  const chain = categoryChain('hindi_hits')!;
  expect(chain.display[chain.lookup('ddlj')!]).toBe('Dilwale Dulhania Le Jayenge');
  expect(chain.byLetter.s).toContain('sholay');
  // A title needs two letters to be chained, and "83" has none.
  expect(chain.lookup('83')).toBeNull();
  // The same object, since a chain is built once and kept.
  expect(categoryChain('hindi_hits')).toBe(chain);
  // Categories are found by comparing ids, so a name that every object inherits finds nothing.
  expect(categoryChain('constructor')).toBeNull();
  expect([atlasCategoryOf('famous_places'), atlasCategoryOf('places')]).toEqual(['places', null]);
});
