/*
 * Pins down how ids become screens, kinds, names and challenge links, including ids that come from
 * a link and may hold anything. The route table goes straight through gameRoute, while the
 * challenge tests read a link's raw parts and build links from known values.
 */
import { buildChallengeLink, challengeGameName, challengeView } from './challenge';
import { engagementKind } from './engagementKind';
import { PLAY_TAB_ROUTE, gameRoute } from './gameRoute';

// Lookups mind case, so 'Ludo' fits the id pattern but finds no route, and 'constructor' must not
// hit an inherited property. 'party-b' is too short for a mode, and 'party-top10' has digits,
// which a mode can't hold.
test.each([
  [undefined, PLAY_TAB_ROUTE],
  ['', PLAY_TAB_ROUTE],
  ['a'.repeat(81), PLAY_TAB_ROUTE],
  ['-ludo', PLAY_TAB_ROUTE],
  ['constructor', PLAY_TAB_ROUTE],
  ['Ludo', PLAY_TAB_ROUTE],
  ['snake-showdown-live', PLAY_TAB_ROUTE],
  ['jodi', '/arcade/jodi'],
  ['xox-four', '/arcade/xox?v=four'],
  ['shabd.9', '/puzzles/shabd'],
  ['ludo.9', PLAY_TAB_ROUTE],
  ['quick-maths', '/minigames/quick-maths'],
  ['chai-rush', '/life/chai-rush'],
  ['couples-raat', '/couples/raat'],
  ['couples-date-night', '/couples/date-night'],
  ['couples-nobody', PLAY_TAB_ROUTE],
  ['chits-four', '/chits?mode=fourchits'],
  ['party-bomb', '/party?mode=bomb'],
  ['party-doodle', '/draw'],
  ['party-b', PLAY_TAB_ROUTE],
  ['party-top10', PLAY_TAB_ROUTE],
  [`deck:${'x'.repeat(64)}`, `/play-deck/${'x'.repeat(64)}`],
  [`deck:${'x'.repeat(65)}`, PLAY_TAB_ROUTE],
  ['deck:a.b', PLAY_TAB_ROUTE],
  ['movie-te', '/games/movie-te'],
])('%s opens %s', (id, route) => expect(gameRoute(id)).toBe(route));

test('a game that is also a puzzle counts as one', () => {
  expect(['jodi', 'xox-four', 'auto-dash', 'ludo'].map(engagementKind)).toEqual(['puzzle', 'arcade', 'brain', 'party']);
});

test('a challenge is read from whatever a link holds', () => {
  expect(challengeView(['ludo', 'x'], '12', 'zo ya!')).toEqual({
    gameId: 'ludo',
    known: true,
    route: '/ludo',
    name: 'Ludo',
    line: "Beat @zoya's 12",
    score: 12,
    user: 'zoya',
    leaderboard: true,
  });
  // The seven-digit score is expected to be dropped, and the line then names no number.
  expect(challengeView('deck:a', '1234567', undefined)).toMatchObject({
    score: null,
    line: 'You got challenged',
    name: 'Custom Deck',
    leaderboard: false,
  });
  expect(challengeView('<b>', '007', 'zoya')).toMatchObject({ gameId: '', known: false, name: 'Quipzy', score: 7 });
  expect(['catch-the-food', 'word_flight.9'].map(challengeGameName)).toEqual(['Catch the Food', 'Word Flight']);
});

test('a challenge link carries only what is known', () => {
  // A score of -3.5 is expected to go out as 0, and the colon of the deck id to be escaped in the
  // path.
  expect(buildChallengeLink('https://q.test', 'deck:a', -3.5, 'zoya k')).toBe(
    'https://q.test/join/challenge/deck%3Aa?s=0&u=zoya+k',
  );
  expect(buildChallengeLink('https://q.test', 'ludo', null, null)).toBe('https://q.test/join/challenge/ludo');
});
