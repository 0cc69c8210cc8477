/*
 * Checks the profile's labels, tab counts and header sizes, and where a swipe between tabs comes
 * to rest, by fixed inputs and results.
 */
import { rubberBand } from '@/nav/pagerMaths';
import { coverVisibleBand, profileCoverHeight, profileRingSize, snapTarget } from './profileGeometry';
import { bannerFor, chunk, emptyFor, fmtDuration, joinedLabel, mutualsLabel, tabsFor } from './profileRules';

const people = (...names: string[]) => names.map((username) => ({ username, avatar_url: null }));

// The count decides, not the preview: 0 gives no label despite a name, and 5 with three names
// shows two and "3 more".
test.each([
  [null, ''],
  [{ count: 0, preview: people('one') }, ''],
  [{ count: 1, preview: [] }, '1 mutual friend'],
  [{ count: 5, preview: [] }, '5 mutual friends'],
  [{ count: 1, preview: people('one') }, 'Friends with @one'],
  [{ count: 1, preview: people('one', 'two') }, 'Friends with @one and @two'],
  [{ count: 5, preview: people('one', 'two', 'three') }, 'Friends with @one, @two + 3 more'],
])('mutual friends %j read "%s"', (mutuals, label) => expect(mutualsLabel(mutuals)).toBe(label));

// Rounded to whole seconds, so 59.6 s carries over to 1:00; minutes run on past an hour.
test.each([
  [undefined, ''],
  [-5, ''],
  [400, '0:00'],
  [500, '0:01'],
  [59_600, '1:00'],
  [3_725_000, '62:05'],
])('a clip of %s ms lasts "%s"', (ms, text) => expect(fmtDuration(ms)).toBe(text));

test('rows, tabs, covers and dates', () => {
  expect(chunk([1, 2, 3, 4, 5, 6, 7]).map((row) => row.length)).toEqual([3, 3, 1]);
  // A count of 0 stays 0, while the fourth tab has none even though `friends` and `laughs` are
  // given.
  expect(tabsFor({ posts: 3, photos: 0, videos: 1, friends: 9, laughs: 9 }).map(({ count }) => count)).toEqual([3, 0, 1, null]);
  expect(tabsFor().map(({ count }) => count)).toEqual([null, null, null, null]);
  expect(bannerFor('gold', 'exams')).toEqual({ colors: ['#1E1704', '#6B5100', '#FFC800'], accent: '#CE82FF' });
  // Both names exist on every plain object, so a bare lookup would find an inherited function
  // instead of falling back.
  expect(bannerFor('constructor', 'toString').accent).toBe('#CD7F32');
  expect(emptyFor('posts', false, 'joel')).toEqual({ emoji: '🦗', title: 'No posts yet', body: '@joel is still lurking. Respect.' });
  expect([joinedLabel('2024-03-03T12:00:00Z'), joinedLabel('soon')]).toEqual(['Joined Mar 2024', '']);
});

test('the header fits its window', () => {
  // A quarter of the height gives 200 and 320; in the 600 high window it gives 150, so the minimum
  // of 24 + 150 wins.
  expect([profileCoverHeight(800, 400, 24), profileCoverHeight(600, 400, 24), profileCoverHeight(1280, 800, 24)]).toEqual([200, 174, 320]);
  expect([profileRingSize(360), profileRingSize(373), profileRingSize(412)]).toEqual([104, 104, 112]);
  expect(coverVisibleBand(400, 200)).toBeCloseTo(0.889, 3);
  expect(coverVisibleBand(0, 200)).toBe(1);
});

// At a width of 400 a drag turns the page beyond 112 pixels, or when a flick faster than 500 goes
// the same way.
test.each([
  ['a flick outwards stays', 0, 40, 900, 0],
  ['a far drag turns the page', 1, -120, 0, 2],
  ['a short one returns', 2, -100, 0, 2],
  ['a flick back in mid-drag returns', 1, -60, 900, 1],
  ['a flick needs a drag', 1, 0, 900, 1],
  ['the last tab has no next', 3, -200, 0, 3],
])('%s', (_, index, dx, vx, tab) => expect(snapTarget(index, dx, vx, 400, 4)).toBe(tab));

test('only drags outwards are held back', () =>
  expect([rubberBand(0, 80, 4), rubberBand(0, -80, 4), rubberBand(3, -80, 4)]).toEqual([20, -80, -20]));
