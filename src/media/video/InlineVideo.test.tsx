/*
 * Tests the list video and the full-screen video through what is on the screen, with a double in
 * place of the platform's player. `hear` sends a player event to the component, and `pass` moves
 * the fake clock for the timed retries. `videoBus` and the prefs are the real ones and outlive a
 * single test, so the saved second is set back to 0 after each, and the sound test ends muted
 * again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { Video, VideoEvents, VideoSetup } from '@/platform/video';
import { audioOwners } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import { FullscreenVideo } from './FullscreenVideo';
import { InlineVideo, type InlineVideoProps } from './InlineVideo';
import { videoBus } from './videoBus';

/** The platform's player, without its pictures. */
let mockPlayer: ReturnType<typeof mockVideo>;
/**
 * The state object itself becomes the player, so what `tell`, `play` and `pause` write is at once
 * what the component reads from its fields.
 */
function mockVideo(setup: VideoSetup) {
  const listeners = new Set<[string, (value: never) => void]>();
  const state = { status: 'loading', playing: setup.autoplay ?? false, currentTime: setup.startAt ?? 0, duration: 0, buffered: 0 };
  const tell = (event: keyof VideoEvents, value?: unknown) => {
    // The fields change before the listeners are called, so a listener that looks at the player
    // finds the value it was just told.
    if (event === 'status') state.status = value as string;
    if (event === 'time') state.currentTime = value as number;
    for (const [name, listener] of listeners) if (name === event) listener(value as never);
  };
  const play = (playing: boolean) => () => {
    state.playing = playing;
    tell('playing', playing);
  };
  return Object.assign(state as unknown as Video, {
    setup,
    tell,
    play: play(true),
    pause: play(false),
    seekTo: jest.fn(),
    setMuted: jest.fn(),
    reload: jest.fn(async () => tell('status', 'loading')),
    on: (event: string, listener: (value: never) => void) => {
      // A new pair for each call gives each subscription its own identity: the same listener added
      // twice is heard twice and removed one at a time.
      const entry: [string, typeof listener] = [event, listener];
      listeners.add(entry);
      return () => void listeners.delete(entry);
    },
  });
}
jest.mock('@/platform/video', () => ({
  VideoView: () => null,
  useVideo: (_: string, setup: VideoSetup) =>
    require('react').useState(() => {
      // Made in a state initializer, so there is one player per mount, with the setup of its first
      // render. `mockPlayer` points at the one made last.
      mockPlayer = mockVideo(setup);
      return mockPlayer;
    })[0],
}));

const URI = 'https://quipzy.test/v';
/**
 * The async form also lets promises settle between timers, which the reloads need.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const hear = (event: keyof VideoEvents, value?: unknown) => act(() => mockPlayer.tell(event, value));
const video = (props: Partial<InlineVideoProps> = {}) => (
  <InlineVideo id="v" uri={URI} durationMs={20_000} {...props} />
);
const play = () => fireEvent.press(screen.getByLabelText(/Double tap to play/));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The saved second lives outside the components; left alone, it would become the start of the
  // next test's video.
  videoBus.saveTime(URI, 0);
  jest.useRealTimers();
});

test('a tap plays the video, and a tap on the playing one opens it at its second', async () => {
  const onOpen = jest.fn();
  await render(video({ onOpen }));
  expect(screen.getByLabelText('Video, 0:20. Double tap to play')).toBeTruthy();
  await play();
  expect(mockPlayer.playing).toBe(true);
  await hear('time', 12.4);
  // 20 seconds less 12.4 leaves 7.6, which is rounded to 8.
  expect(screen.getByText('0:08')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('Playing video. Opens full screen'));
  expect(onOpen).toHaveBeenCalledWith(12.4);
  expect(mockPlayer.playing).toBe(false);
});

test('a video goes on where it stopped, but never before its clip', async () => {
  // Each pair is the saved second and the start expected from it: 3 lies before the clip and is
  // raised to 5, while 12 is kept.
  for (const [saved, startAt] of [[3, 5], [12, 12]] as const) {
    videoBus.saveTime(URI, saved);
    const view = await render(video({ clipStart: 5, clipEnd: 25 }));
    await play();
    expect(mockPlayer.setup.startAt).toBe(startAt);
    await hear('time', 14);
    await view.unmount();
    // The saved 14 is a second of the whole file, not the 9 seconds since the clip's start.
    expect([videoBus.active, videoBus.timeOf(URI)]).toEqual([null, 14]);
  }
});

test('a short clip starts over; a long video ends, and next time starts anew', async () => {
  const view = await render(video({ clipStart: 5, clipEnd: 25 }));
  await play();
  await hear('time', 25);
  // Stands for a player that has wrapped to the start of the file by itself. It is below 5 - 0.3,
  // so it brings the second seek to 5.
  await hear('time', 0.1);
  expect(mockPlayer.seekTo.mock.calls).toEqual([[5], [5]]);
  expect(videoBus.active).toBe('v');
  await view.unmount();

  await render(video({ durationMs: 75_000 }));
  await play();
  await hear('time', 74.9);
  await hear('end');
  // The last second heard was 74.9, yet 0 is saved, because a finished video begins anew.
  expect([videoBus.active, videoBus.timeOf(URI)]).toEqual([null, 0]);
  expect(screen.getByLabelText(/Double tap to play/)).toBeTruthy();
});

test('loads a failed video twice more by itself, then when it is asked', async () => {
  await render(video());
  await play();
  for (const [wait, tries] of [[600, 1], [1200, 2]] as const) {
    await hear('status', 'error');
    await pass(wait - 1);
    // One millisecond before the wait is over, the count must still be that of the try before.
    expect(mockPlayer.reload).toHaveBeenCalledTimes(tries - 1);
    await pass(1);
    expect(mockPlayer.reload).toHaveBeenCalledTimes(tries);
  }
  // The third failure sets off no reload of its own; the next one comes from the press.
  await hear('status', 'error');
  await fireEvent.press(screen.getByLabelText('Video could not play. Tap to retry'));
  expect(mockPlayer.reload).toHaveBeenCalledTimes(3);
  expect(screen.queryByText("Couldn't play. Tap to retry")).toBeNull();
});

test('a video that is loaded anew stays silent when another one plays by then', async () => {
  await render(video());
  await play();
  let loaded = () => {};
  // This reload stays open until the test calls `loaded`, so that another video can take over in
  // the middle of it.
  mockPlayer.reload.mockReturnValueOnce(new Promise((resolve) => (loaded = resolve)));
  await hear('status', 'error');
  await pass(600);
  await act(() => {
    videoBus.play('other');
    // Warming keeps the row's player mounted without making it the active one; otherwise it would
    // be gone before the reload ends, and the test would prove nothing.
    videoBus.warm('v');
  });
  await act(async () => loaded());
  expect(mockPlayer.playing).toBe(false);
});

test('sound is one choice for all videos, and is held only while it can be heard', async () => {
  const view = await render(video());
  await play();
  await fireEvent.press(screen.getByLabelText('Unmute'));
  // Unmuting changes the shared preference and also claims the sound; muting below must give that
  // claim back while the video plays on.
  expect([usePrefs.getState().videoMuted, audioOwners.holds('video')]).toEqual([false, true]);
  await fireEvent.press(screen.getByLabelText('Mute'));
  expect(audioOwners.holds('video')).toBe(false);
  await view.unmount();
});

test('a full-screen video stops the one in the list until it closes', async () => {
  // Both states come from one function with the same tree, so a rerender keeps the list video
  // mounted and changes only `visible`.
  const screens = (open: boolean) => (
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 24, right: 0, bottom: 0, left: 0 } }}>
      {video()}
      <FullscreenVideo uri="https://quipzy.test/w" visible={open} onClose={() => {}} />
    </SafeAreaProvider>
  );
  const view = await render(screens(false));
  await play();
  await view.rerender(screens(true));
  // Opening takes the active place from the list video and also suspends the bus; closing has to
  // lift the suspension.
  expect([videoBus.active, videoBus.suspended]).toEqual([null, true]);
  await view.rerender(screens(false));
  expect(videoBus.suspended).toBe(false);
});
