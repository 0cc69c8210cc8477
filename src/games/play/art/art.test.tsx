/*
 * Holds the catalogue and the drawings to each other, then pins how ids and links resolve, how
 * play modes are chosen and which colours tiles get. A new game without a drawing fails the first
 * test.
 */
import { C } from '@/ui/tokens';
import { COUPLES_TILES } from '../../catalogue/couplesTiles';
import { SECTIONS, sectionGames } from '../../catalogue/sections';
import { COUPLES_ART_KINDS, COUPLES_FIGURES } from './couplesArt';
import { gamePlayMode } from './playMode';
import { resolveGameIllustration } from './resolveGameIllustration';
import { illustrationTileColor } from './tileColor';
import { TILE_PICTURES } from './tilePictures';

// Offending ids are collected and compared with an empty list, so a failure prints which games
// lack a drawing.
test('every game of the catalogue has a drawing of its own', () => {
  const games = SECTIONS.flatMap((section) => sectionGames(section));
  const strange = games.filter(({ id, href }) => resolveGameIllustration(id, href)?.id !== id || !TILE_PICTURES.has(id));
  expect(strange.map(({ id }) => id)).toEqual([]);
  const couples = COUPLES_TILES.map(({ id, href }) => resolveGameIllustration(id, href)!.id.replace('couples-', ''));
  expect(couples.filter((key) => !TILE_PICTURES.has(COUPLES_FIGURES[COUPLES_ART_KINDS.get(key)!]))).toEqual([]);
});

// Each row gives id, link, expected drawing and expected section. An id alone and the same id with
// a link can differ: 'party' is 'extra', but with mode=bomb it becomes 'party-bomb'.
test.each([
  ['party', undefined, 'party', 'extra'],
  ['party', '/party?mode=bomb', 'party-bomb', 'live'],
  [undefined, '/couples/start?game=dares', 'couples-dares', 'couples'],
  [undefined, '/couples/start', 'couples-start', 'couples'],
  ['couples-likely', '/couples/kitna', 'couples-kitna', 'couples'],
  ['couples-truth', '/couples/dares', 'couples-truth', 'couples'],
  [undefined, '/chits/KX4P?mode=jodi', 'chits-jodi', 'live'],
  ['jodi', undefined, 'jodi', 'daily'],
  [undefined, '/xox?mode=', 'xox-classic', 'brain'],
  [undefined, '/ludo/K7QF#chat', 'ludo', 'live'],
  ['life', undefined, 'biryani-builder', 'life'],
  ['live-friends', undefined, 'live-friends', 'live'],
])('%s at %s is drawn as %s', (id, href, drawn, section) => {
  expect(resolveGameIllustration(id, href)).toEqual({ id: drawn, section });
});

// 'constructor' must find nothing, as it would be a hit on a plain object's prototype. 'ludo' with
// a puzzles link shows that the link overrules a known id.
test.each([
  [undefined, undefined],
  ['constructor', undefined],
  ['ludo', '/puzzles/unknown'],
  ['couples-likely', '/couples/unknown'],
])('nothing is drawn for %s at %s', (id, href) => {
  expect(resolveGameIllustration(id, href)).toBeNull();
});

test('modes and grounds', () => {
  expect([gamePlayMode('xox-four', '2'), gamePlayMode('ludo', 'Solo'), gamePlayMode('word-hunt', 'Solo'), gamePlayMode('atlas', '2+')]).toEqual([
    'both', 'both', 'solo', 'multiplayer',
  ]);
  // 'song-te' and 'movie-te' are not in the colour table, so they test the choice by kind.
  expect([illustrationTileColor('song-te', '#000'), illustrationTileColor('movie-te', '#000'), illustrationTileColor('nothing', '#000')]).toEqual([
    C.purple, C.orange, '#000',
  ]);
});
