/*
 * Runs the recorder hook on fake time, with the microphone, its permission and the upload replaced
 * by mocks. `press` mounts the hook and waits until `start` is through, `recordFor` moves the
 * clock, and counts of `stop`, `upload` and `send` then show what became of the note. After each
 * test the voice hold must have been given back, so a path that forgets to leave voice mode fails
 * here too.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import * as chatMedia from '@/compose/chatMedia';
import { ApiError } from '@/core/rest/ApiError';
import * as awake from '@/platform/keepAwake';
import { type Recording, recorder } from '@/platform/recorder';
import { audioOwners } from '@/ui/sound/audioFocus';
import { useToasts } from '@/ui/layers/toastStore';
import { useVoiceRecorder } from './useVoiceRecorder';

const NOTE = { mediaUrl: 'https://media.test/1.m4a', mediaType: 'audio', meta: { durationMs: 2000 } } as const;
const upload = jest.spyOn(chatMedia, 'uploadVoiceNote').mockResolvedValue(NOTE);
/**
 * The file reports a length of 0, so the 2000 ms expected below can only come from the hook's own
 * clock.
 */
const stop = jest.fn(async () => ({ uri: 'file:///note.m4a', mime: 'audio/mp4', durationMs: 0 }));
const opened = jest.spyOn(recorder, 'start');
const allowed = jest.spyOn(recorder, 'permission');
const send = jest.fn(() => true);
const lastToast = () => useToasts.getState().list.at(-1)?.text;

const recordFor = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function press() {
  const hook = await renderHook(() => useVoiceRecorder(send));
  const rec = () => hook.result.current;
  await act(() => rec().start());
  return { rec, unmount: hook.unmount };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  useToasts.setState({ list: [] });
  allowed.mockResolvedValue({ granted: true, canAskAgain: true });
  // Length follows the fake clock, so moving the timers also brings the recorder to its time
  // limit. At -30 decibels the level is 1 - 30/60 = 0.5.
  opened.mockImplementation(async (): Promise<Recording> => {
    const from = Date.now();
    return { status: () => ({ durationMs: Date.now() - from, decibels: -30 }), stop };
  });
});
afterEach(() => {
  expect(audioOwners.holds('voiceNote')).toBe(false);
  jest.useRealTimers();
});

test('a held note is sent, with its length; one that is too short or dropped is not', async () => {
  const { rec } = await press();
  await recordFor(2000);
  expect(rec()).toMatchObject({ state: 'recording', elapsed: 2000, level: 0.5 });
  await act(() => rec().finish(true));
  expect([upload.mock.calls, send.mock.calls]).toEqual([[['file:///note.m4a', 2000]], [[NOTE]]]);

  await act(() => rec().start());
  // 500 ms is under the shortest note of 700 ms: the recording is stopped, but never uploaded.
  await recordFor(500);
  await act(() => rec().finish(true));
  expect(lastToast()).toBe('Hold to record, release to send.');
  await act(() => rec().start());
  await recordFor(2000);
  await act(() => rec().finish(false));
  // All three recordings were stopped, and only the first was uploaded.
  expect([rec().state, stop.mock.calls.length, upload.mock.calls.length]).toEqual(['idle', 3, 1]);
});

test('a locked note goes on until a minute is full, and is sent once', async () => {
  const { rec } = await press();
  await act(() => void rec().lock());
  // Still short of the 59,850 ms at which a note is sent. The next look at the recorder, 100 ms
  // on, is past it, and the rest of the two seconds shows that it isn't sent twice.
  await recordFor(59_800);
  expect(rec().state).toBe('locked');
  await recordFor(2000);
  expect([rec().state, stop.mock.calls.length, send.mock.calls.length]).toEqual(['idle', 1, 1]);
});

test.each(['released', 'left'])('a finger or a screen gone while the microphone opens leaves no recording: %s', async (how) => {
  // Resolving this by hand lets the test decide when the microphone is open, with the release or
  // the unmount coming first.
  let open = () => {};
  opened.mockReturnValue(new Promise((resolve) => (open = () => resolve({ status: () => ({ durationMs: 0, decibels: null }), stop }))));
  const { result, unmount } = await renderHook(() => useVoiceRecorder(send));
  await act(async () => {
    const started = result.current.start();
    // Although `finish` is asked to send, a release before the recording has begun only cancels
    // it.
    if (how === 'released') await result.current.finish(true);
    else await unmount();
    // Moving by no time at all still lets the waiting promises run.
    await jest.advanceTimersByTimeAsync(0);
    open();
    await started;
  });
  expect([stop.mock.calls.length, upload.mock.calls.length]).toEqual([1, 0]);
});

test('leaving the chat drops the recording', async () => {
  const { unmount } = await press();
  await recordFor(3000);
  await unmount();
  // Long enough to reach the sending limit, had the timer survived the unmount.
  await recordFor(60_000);
  expect([stop.mock.calls.length, upload.mock.calls.length]).toEqual([1, 0]);
});

test('a locked note hears nothing once the app is left, and stays unsent', async () => {
  // Must be in place before the hook mounts, to catch the listener it adds.
  const watching = jest.spyOn(AppState, 'addEventListener');
  const wakes = jest.spyOn(awake, 'keepAwake');
  const { rec } = await press();
  await act(() => void rec().lock());
  expect(wakes).toHaveBeenCalled(); // A phone that falls asleep leaves the app, too.
  // Plays the phone's part: everyone who listens is told that the app went to the background.
  await act(async () => watching.mock.calls.forEach(([, listener]) => (listener as (state: AppStateStatus) => void)('background')));
  await recordFor(60_000);
  expect([rec().state, stop.mock.calls.length, upload.mock.calls.length]).toEqual(['idle', 1, 0]);
});

test('a locked note hears nothing of the call that is taken over its chat', async () => {
  // Changing this value takes the focus from the screen while the hook stays mounted, as a screen
  // laid over the chat does.
  let onShow = true;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={onShow}>{children}</IsFocusedContext>;
  const { result, rerender } = await renderHook(() => useVoiceRecorder(send), { wrapper });
  await act(() => result.current.start());
  await act(() => void result.current.lock());
  onShow = false;
  await rerender({});
  await recordFor(60_000);
  expect([result.current.state, stop.mock.calls.length, upload.mock.calls.length]).toEqual(['idle', 1, 0]);
  // Losing focus marks the screen as gone. Unless its return clears that mark, the new recording
  // would be stopped as soon as it opened.
  onShow = true;
  await rerender({});
  await act(() => result.current.start());
  expect(result.current.state).toBe('recording');
  // Gives the voice hold back before the check that follows each test.
  await act(() => result.current.finish(false));
});

test('a note that the line has kept from its upload goes to the chat as it is', async () => {
  const { rec } = await press();
  await recordFor(2000);
  // An error that may pass isn't shown. The chat is handed the local file in place of an uploaded
  // address.
  upload.mockRejectedValueOnce(new ApiError(0, 'offline'));
  await act(() => rec().finish(true));
  expect([rec().state, lastToast()]).toEqual(['idle', undefined]);
  expect(send.mock.calls).toEqual([[{ mediaUrl: 'file:///note.m4a', mediaType: 'audio', meta: { durationMs: 2000 } }]]);
});

test('what went wrong is said, and the next press records again', async () => {
  allowed.mockResolvedValueOnce({ granted: false, canAskAgain: true });
  const { rec } = await press();
  expect([opened.mock.calls.length, lastToast()]).toEqual([0, 'Allow microphone access to send voice notes.']);

  // Each failure is set up for one call only, so the next press meets a working microphone again.
  opened.mockRejectedValueOnce(new Error('In use.'));
  await act(() => rec().start());
  expect([rec().state, lastToast()]).toEqual(['idle', 'Could not start recording.']);

  await act(() => rec().start());
  await recordFor(1000);
  // A plain error isn't one to recover from: its text is shown, and the chat gets nothing.
  upload.mockRejectedValueOnce(new Error('Voice note too large.'));
  await act(() => rec().finish(true));
  expect([rec().state, lastToast(), send.mock.calls.length]).toEqual(['idle', 'Voice note too large.', 0]);
});
