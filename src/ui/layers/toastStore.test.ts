/*
 * Checks which toasts are kept, and for how long, on a fake clock.
 */
import { toast, useToasts } from './toastStore';

const shown = () => useToasts.getState().list.map(({ text }) => text);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the newest three stay, each for its own time', () => {
  toast.err('first');
  jest.advanceTimersByTime(1000);
  toast.info('second', '');
  expect(useToasts.getState().list).toEqual([
    expect.objectContaining({ tone: 'err', emoji: '😬' }),
    expect.objectContaining({ tone: 'info', emoji: '' }),
  ]);
  // The fourth entry pushes out the first, which still had 1600 ms to go.
  toast.ok('third');
  toast.win('fourth');
  expect(shown()).toEqual(['second', 'third', 'fourth']);
  expect(useToasts.getState().list.at(-1)).toMatchObject({ tone: 'ok', rasa: 'veera' });
  // All three came at 1000 ms and are due at 3600; this stops at 3599.
  jest.advanceTimersByTime(2599);
  expect(shown()).toHaveLength(3);
  jest.advanceTimersByTime(1);
  expect(shown()).toEqual([]);
});
