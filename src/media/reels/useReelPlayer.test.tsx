/*
 * Runs the player hook on a fake video whose events the tests fire by hand. The fake is shared, so
 * calls from earlier steps are cleared before those that count.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { VideoEvents } from '@/platform/video';
import { useReelPlayer } from './useReelPlayer';

/**
 * Keeps the latest listener of each event. Jest lets a mock factory use outer variables only if
 * their names begin with "mock".
 */
const mockHeard = new Map<string, (value?: number) => void>();
const mockVideo = {
  status: 'readyToPlay',
  duration: 4,
  play: jest.fn(),
  pause: jest.fn(),
  seekTo: jest.fn(),
  setRate: jest.fn(),
  setLoop: jest.fn(),
  setMuted: jest.fn(),
  on: (event: keyof VideoEvents, listener: () => void) => {
    mockHeard.set(event, listener);
    return () => {};
  },
};
jest.mock('@/platform/video', () => ({ useVideo: () => mockVideo }));
const hear = (event: keyof VideoEvents, value?: number) => act(() => mockHeard.get(event)!(value));

const clip = { uri: 'https://quipzy.test/v', active: true, startAt: 0, clipStart: 1, clipEnd: 4, rate: 1 };

test.each([
  ['starts over', undefined],
  ['starts over once it is asked for again', jest.fn()],
])('a clip that ends with its video %s at its own start', async (_, onEnded) => {
  const { result } = await renderHook(() => useReelPlayer({ ...clip, onEnded }));
  // This is 2.8 s into a clip of 3, short of the 2.9 from which playing rewinds. The end event
  // itself has to move the time to 3.
  await hear('time', 3.8);
  mockVideo.seekTo.mockClear();
  await hear('end');
  if (onEnded) {
    expect(onEnded).toHaveBeenCalledTimes(1);
    await act(() => result.current.toggle());
  }
  // Exactly one seek, to second 1 of the video, where the clip starts.
  expect(mockVideo.seekTo.mock.calls).toEqual([[1]]);
  expect(mockVideo.play).toHaveBeenCalled();
});

test('a tap stops a video that still loads, before it begins to play', async () => {
  mockVideo.status = 'loading';
  const { result } = await renderHook(() => useReelPlayer(clip));
  // The case above with `onEnded` paused the same fake.
  mockVideo.pause.mockClear();
  await act(() => result.current.toggle());
  expect(result.current.stopped).toBe(true);
  expect(mockVideo.pause).toHaveBeenCalled();
});
