/*
 * Checks the registry against the catalogue: each game has a mood list, a way to start and some
 * steps, and old links still resolve.
 */
import { COUPLES_GAMES, COUPLES_MOODS, couplesEntry, gamesByMood, keepsLegacyScreen, retiredHref } from './registry';

test('every game of the corner can be found and started', () => {
  const listed = COUPLES_MOODS.flatMap(({ mood }) => gamesByMood(mood, false).map(({ id }) => id));
  // The lists match only if no game has a mood that `COUPLES_MOODS` lacks.
  expect(listed.toSorted()).toEqual(COUPLES_GAMES.map(({ id }) => id).toSorted());
  // Whatever is left here would be a game with neither a Together id nor a route.
  expect(listed.filter((id) => !(couplesEntry(id)?.tg ?? couplesEntry(id)?.legacy?.route))).toEqual([]);
  expect(listed.filter((id) => !couplesEntry(id)?.steps.length)).toEqual([]);
  expect([couplesEntry('nobody'), couplesEntry(undefined)]).toEqual([undefined, undefined]);
});

test('old links lead to their game, or into the room that they name', () => {
  expect([keepsLegacyScreen({}, []), keepsLegacyScreen({ room: 'x' }, []), keepsLegacyScreen({ room: 'x', s: '1' }, ['s'])]).toEqual([true, false, true]);
  // `ab-cd-23` cleans up to a valid code and opens the room; `abc` doesn't, so the slug decides.
  expect(['ab-cd-23', 'abc', undefined].map((room) => retiredHref('date-night', room))).toEqual(['/couples-room/ABCD23', '/couples/start?game=dates', '/couples/start?game=dates']);
  expect(retiredHref('scratch')).toBe('/couples/start?game=cups');
});
