/*
 * Keeps one link in an in-memory store and passes the times by hand, so that expiry needs no
 * waiting.
 */
import { makePendingLinks } from './pendingLinks';

const minute = 60_000;
function setUp() {
  const held = new Map<string, string>();
  return makePendingLinks({
    get: (key) => held.get(key) ?? null,
    set: (key, value) => void held.set(key, value),
    del: (key) => void held.delete(key),
  });
}

// A link lives 20 minutes, and a clock set back is forgiven by one minute only.
test.each([
  [19, '/post/7'],
  [21, null],
  [-2, null],
])('a link taken %i minutes later gives %s, and only once', (minutes, path) => {
  const links = setUp();
  links.save('/post/7', 100 * minute);
  expect(links.take((100 + minutes) * minute)).toBe(path);
  // At this time the link would still be fresh, so null proves that even an expired take removed
  // it.
  expect(links.take(100 * minute)).toBeNull();
});

test('paths that open nothing later leave the stored link alone', () => {
  const links = setUp();
  links.save('/post/7');
  for (const path of ['/ref/ABC', '/onboarding', '/(tabs)', '/+not-found', `/${'a'.repeat(299)}`]) links.save(path);
  expect(links.take()).toBe('/post/7');
});
