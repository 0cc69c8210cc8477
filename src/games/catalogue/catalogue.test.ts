/*
 * Checks the catalogue as a whole: the tiles of all sections, the look-ups by id and link, and the
 * lists of suggestions drawn from them. Everything but one game is first declared playable, since
 * the index leaves out what can't be played yet. The expected ids and names are those of the real
 * sections, so a change to the content can fail a test here too.
 */
import { syncAgeGates } from '@/core/people/ageGate';
import { catalogGame, catalogGameForHref } from './catalogueIndex';
import { jumpBackIn, suggestedGames } from './jumpBackIn';
import { cinemaGamesFor, findGame, gamesFor } from './launchGames';
import { LAUNCH_GAME_IDS } from './launchGameIds';
import { setPlayableGames } from './playable';
import { relatedPlay } from './relatedPlay';
import { MOVIE_AUCTION_TILE, SECTIONS, levelOf, previewGames, sectionById, sectionGames } from './sections';

const tiles = SECTIONS.flatMap(sectionGames);
/**
 * Left out of the playable games, to show that the index hides such a tile.
 */
const STILL_TO_COME = 'auction';

// Has to run before the first look-up: the index is built once and then kept, without the tiles
// that were `soon` at that moment. The couples' hub is a section and not a tile, so its id is
// added by hand.
beforeAll(() => setPlayableGames(['couples', ...tiles.map(({ id }) => id)].filter((id) => id !== STILL_TO_COME)));

test('every tile has its own id and link, and texts that search can read', () => {
  expect(new Set(tiles.map(({ id }) => id)).size).toBe(tiles.length);
  expect(new Set(tiles.map(({ href }) => href)).size).toBe(tiles.length);
  expect(tiles.filter(({ href }) => href === '/(tabs)/play')).toEqual([]);
  // The range takes an en dash, as in "2–4"; a plain hyphen fails.
  expect(tiles.filter(({ players }) => !/^(Solo|\d+|\d+\+|\d+–\d+)$/.test(players))).toEqual([]);
  expect(tiles.filter(({ time }) => !/^\d+ (min|sec)$/.test(time))).toEqual([]);
  expect(tiles.length).toBeGreaterThan(100);
});

test('a game is found by its id and by any form of its link', () => {
  // The fragment is cut off, and what remains matches a tile with its parameter.
  expect(catalogGameForHref('/party?mode=npat#x')?.id).toBe('party-npat');
  // No tile has `by=zoya` in its link, so the bare path `/ludo` is tried next.
  expect(catalogGameForHref('/ludo?by=zoya#top')?.id).toBe('ludo');
  expect(catalogGameForHref('/snake-showdown?friends=1')?.id).toBe('snake-showdown-live');
  expect(catalogGameForHref('')).toBeNull();
  // The name of an inherited object property must not pass for a game, as it could in a plain
  // object used as a table.
  expect(catalogGame('constructor')).toBeNull();
  // A hub without games of its own still gets an entry, with its section's id and two players.
  expect(catalogGame('couples')).toMatchObject({ section: 'couples', players: '2', href: '/couples' });
  expect(catalogGame(STILL_TO_COME)).toBeNull();
});

test('one is offered favourites, then what was played of late', () => {
  const play = (href: string) => ({ href, title: 'Old', emoji: '🎮', color: '#FFFFFF', at: 1 });
  const recent = ['/ludo', '/ludo?by=zoya', '/play-deck/x', '/tambola'].map(play);
  // Both visits to Ludo vanish behind the favourite, and the unknown favourite `gone` is skipped.
  // Tambola shows its catalogue name in place of the stored "Old", which the deck keeps for want
  // of an entry.
  expect(jumpBackIn(['ludo', 'gone'], recent).map(({ key, id, title }) => [key, id, title])).toEqual([
    ['fav:ludo', 'ludo', 'Ludo'],
    ['recent:/play-deck/x', undefined, 'Old'],
    ['recent:/tambola', 'tambola', 'Tambola'],
  ]);
  expect(jumpBackIn(['ludo', 'atlas'], recent, 1)).toHaveLength(1);
  expect(suggestedGames().map(({ id }) => id)).toEqual(['ludo', 'snake-showdown', 'shabd-daily']);
});

test('a deck is as hard as its cards are on average', () => {
  const level = (...cards: number[]) => levelOf(cards.map((difficulty) => ({ difficulty })));
  // The averages are 1.33 for Easy, 1.4 for Medium and 2.33 for Hard. No cards give no level, and
  // a card without a difficulty counts as easy.
  expect([level(), level(1, 1, 2), level(1, 1, 1, 2, 2), level(2, 2, 3), levelOf([{}])]).toEqual([undefined, 'Easy', 'Medium', 'Hard', 'Easy']);
});

test('each language has films, songs and charades of its own', () => {
  expect(gamesFor('all').map(({ id }) => id)).toEqual(LAUNCH_GAME_IDS);
  expect(cinemaGamesFor('party')).toEqual([]);
  expect(gamesFor('party')).toHaveLength(4);
  expect(cinemaGamesFor('all').slice(-3).map(({ id }) => id)).toEqual(['charades-tollywood', 'charades-kollywood', 'charades-hollywood']);
  expect(findGame('charades-kollywood')).toMatchObject({ region: 'kollywood', name: 'Tamil Movie Charades', spec: { language: 'ta', title: 'Tamil Movie Charades' } });
  expect(findGame('song-hi')).toMatchObject({ name: 'Hindi Song Guess', kind: 'songs' });
  const cinema = sectionById('cinema')!;
  expect(sectionGames(cinema)[0]).toBe(MOVIE_AUCTION_TILE);
  expect(previewGames(cinema)).toHaveLength(8);
});

test('a page about dating leads adults to the couples, and minors past them', () => {
  const idsAt = (age: number) => {
    // Born on the first of January, so the age is exact on whatever day the test runs.
    syncAgeGates(`${new Date().getFullYear() - age}-01-01`);
    return relatedPlay({ type: 'other', slug: 'x', name: 'Dating' }).tiles.map(({ id }) => id);
  };
  expect(idsAt(30)).toEqual(['couples', 'twotruths', 'chits-jodi', 'party-topten']);
  expect(idsAt(15)).toEqual(['twotruths', 'chits-jodi', 'party-topten']);
});
