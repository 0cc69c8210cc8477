/*
 * Runs the marks on a hand-set clock and a list of lines, then wraps a fake router to see that
 * taps are reported and navigation goes on.
 */
import { createNavMarks, hrefPath, instrumentRouter } from './navMarks';

test('marks tell the time since the tap, each content once a tap', () => {
  let time = 0;
  const lines: string[] = [];
  const marks = createNavMarks({ now: () => time, log: (line) => lines.push(line) });
  marks.mount('/a');
  marks.tap('/b');
  time = 250.4;
  marks.mount('/b');
  marks.content('post');
  marks.content('post', 'cache');
  // The tap was at 0 and its window is 10,000 ms, so one millisecond more gives no time, as does a
  // mount before any tap.
  time = 10_001;
  marks.mount('/c');
  expect(lines).toEqual([
    '[nav] mount /a +?',
    '[nav] tap /b',
    '[nav] mount /b +250ms',
    '[nav] content post +250ms (net)',
    '[nav] mount /c +?',
  ]);
});

test.each([
  ['/search?q=x', '/search'],
  [{ pathname: '/post/[id]', params: { id: 42 } }, '/post/42'],
  [{ pathname: '/post/[id]' }, '/post/id'],
  [7, '?'],
])('the path of %j is %s', (href, path) => expect(hrefPath(href)).toBe(path));

// The second wrapping finds the flag left by the first, so one push makes one tap; the throw is
// caught before the real push runs.
test('a router is wrapped once, and a failing mark never stops it', () => {
  const pushed: unknown[] = [];
  const router = { push: (href: unknown) => pushed.push(href) };
  const taps: string[] = [];
  const onTap = (path: string) => {
    taps.push(path);
    throw new Error('no');
  };
  instrumentRouter(router, onTap);
  instrumentRouter(router, onTap);
  router.push('/x');
  expect([taps, pushed]).toEqual([['/x'], ['/x']]);
});
