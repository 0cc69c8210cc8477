/*
 * Checks the rules for featured games: the daily rotation, the choice between pinned, fallback and
 * rotating game, and the messages an editor gets. A fixed noon serves as the present, and the
 * first two ids of TOGETHER_GAMES as the pinned and the other game.
 */
import { FEATURED_EMPTY, normalizeFeatured, resolveFeatured, rotatingFeaturedId, validateFeatured } from './featured';
import { TOGETHER_GAMES } from './togetherGames';

const NOON = '2026-03-02T12:00:00.000Z';
const noon = Date.parse(NOON);
const [pinned, other] = TOGETHER_GAMES.map(({ id }) => id) as [string, string];

test('the featured game changes at midnight in India', () => {
  // 18:30 UTC is midnight in India, which runs five and a half hours ahead.
  const midnight = Date.parse('2026-03-01T18:30:00Z');
  const place = (now: number) => TOGETHER_GAMES.findIndex(({ id }) => id === rotatingFeaturedId(now));
  expect(place(midnight)).toBe((place(midnight - 1) + 1) % TOGETHER_GAMES.length);
  // A moment before 1970 gives a negative day, and the index must still land inside the list.
  expect(place(-midnight)).toBeGreaterThanOrEqual(0);
});

// The start counts as inside and the end as outside, so the same noon opens the first case and
// closes the second.
test.each([
  ['inside its time', { gameId: pinned, startAt: NOON }, pinned, 'admin'],
  ['when its time is over', { gameId: pinned, endAt: NOON, fallbackId: other }, other, 'fallback'],
  ['when its time is over, without another', { gameId: pinned, endAt: NOON }, rotatingFeaturedId(noon), 'rotation'],
  ['when it is no such game', { gameId: 'ludo', fallbackId: other }, rotatingFeaturedId(noon), 'rotation'],
])('a pinned game %s', (_, schedule, id, source) => expect(resolveFeatured(schedule, noon)).toEqual({ id, source }));

test('whoever edits the schedule reads what is wrong with it', () => {
  const errors = (input: object) => (validateFeatured(input) as { errors?: string[] }).errors;
  expect(errors({ gameId: 'ludo', startAt: NOON })).toEqual([
    'gameId must be an Office & College Night game',
    'Pick a game before setting a schedule',
  ]);
  expect(errors({ gameId: pinned, startAt: NOON, endAt: NOON })).toEqual(['endAt must be after startAt']);
  expect(errors({ gameId: pinned, startAt: 5, endAt: ' ' })).toEqual(['startAt must be a date', 'endAt must be a date']);
  expect(validateFeatured({ gameId: '', startAt: '', endAt: '', fallbackId: '' })).toEqual({ ok: true, value: FEATURED_EMPTY });
  expect(normalizeFeatured([pinned])).toEqual(FEATURED_EMPTY);
});
