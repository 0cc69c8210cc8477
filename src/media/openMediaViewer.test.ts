/**
 * Checks which route and params reach the router, with fake time deciding which taps count.
 */
const mockPush = jest.fn();
jest.mock('expo-router', () => ({ router: { push: mockPush } }));
const { openMediaViewer, openReels } = require('./openMediaViewer') as typeof import('./openMediaViewer');

/**
 * Splicing empties the call log, so each check sees just the pushes since the last one.
 */
const opened = () => mockPush.mock.calls.splice(0).map(([{ pathname, params }]) => [pathname, params]);

// The tap at 300 ms is dropped and doesn't restart the wait, so the one at 600 ms opens. Its `at`
// of 0.5 isn't above the limit and stays out.
test('opens the viewer once for two quick taps, and says only what isn’t plain', () => {
  jest.useFakeTimers();
  openMediaViewer({ postId: 'p', index: 0, kind: 'video', at: 12.34 });
  jest.advanceTimersByTime(300);
  openMediaViewer({ postId: 'p' });
  expect(opened()).toEqual([['/reels', { start: 'p', kind: 'video', at: '12.3' }]]);
  jest.advanceTimersByTime(300);
  openMediaViewer({ postId: 'p', index: 2, kind: 'image', at: 0.5 });
  jest.advanceTimersByTime(500);
  openReels();
  expect(opened()).toEqual([['/reels', { start: 'p', i: '2', kind: 'image' }], ['/reels', { kind: 'video' }]]);
});
