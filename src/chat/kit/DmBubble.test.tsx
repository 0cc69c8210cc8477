/*
 * Tests `DmBubble` through what a user can see and press: double tap against single tap on a
 * photo, the heart that is already given, and the system, deleted and failed forms of a message.
 * Fake timers decide how far apart two taps are. The two mocks are shared by the tests and cleared
 * after each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { ChatMessage } from '../messages/chatMessage';
import { DmBubble } from './DmBubble';

const BASE = { id: 'm', content: 'Chai?', created_at: '2026-01-01T10:00:00Z', sender_id: 'asha', avatar_url: null, media_url: null, media_type: null, media_meta: null };
const PHOTO = { content: '', media_url: 'https://quipzy.test/p', media_type: 'image' } as const;
const METRICS = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const onReact = jest.fn();
const onRetry = jest.fn();

/**
 * Without overrides this is a sent text message from the other person. `m` replaces single fields
 * of the message, `props` those of the bubble.
 */
const show = (m: Partial<ChatMessage>, props: Partial<ComponentProps<typeof DmBubble>> = {}) =>
  render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <GestureHandlerRootView>
        <DmBubble m={{ ...BASE, ...m }} mine={false} me="me" status="sent" onReact={onReact} onRetry={onRetry} {...props} />
      </GestureHandlerRootView>
    </SafeAreaProvider>,
  );
/**
 * Runs inside `act`, so that state set by a timer is drawn before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
// Calls counted in one test would otherwise show up in the next, since `onReact` and `onRetry`
// live as long as the module.
afterEach(() => {
  jest.clearAllMocks();
  jest.useRealTimers();
});

test('two quick taps on a photo love it, one opens it', async () => {
  await show(PHOTO);
  const photo = screen.getByLabelText('Photo, tap to open');
  await fireEvent.press(photo);
  // 200 ms between the presses still makes a double tap. The 1000 ms afterwards give a late
  // opening the time to show, so finding no close button means that the photo stayed shut.
  await pass(200);
  await fireEvent.press(photo);
  await pass(1000);
  expect(onReact.mock.calls).toEqual([[expect.objectContaining({ id: 'm' }), '❤️']]);
  expect(screen.queryByLabelText(/Close/)).toBeNull();

  // A lone press opens the photo once 300 ms have passed, and the count of reactions stays at one.
  await fireEvent.press(photo);
  await pass(300);
  expect(screen.getByLabelText(/Close/)).toBeTruthy();
  expect(onReact).toHaveBeenCalledTimes(1);
});

test('a second love takes nothing back', async () => {
  // The heart is already there under the id that `show` passes as `me`, so the double tap has
  // nothing to add and must not send null either.
  await show({ ...PHOTO, reactions: [{ userId: 'me', emoji: '❤️' }] });
  const photo = screen.getByLabelText('Photo, tap to open');
  await fireEvent.press(photo);
  await fireEvent.press(photo);
  expect(onReact).not.toHaveBeenCalled();
});

test('a system message is its line alone, a deleted one says so, a failed one can be sent again', async () => {
  // Given to the system message on purpose: chips drawn under its line would be found by the
  // `Fire` query.
  const reactions = [{ userId: 'me', emoji: '🔥' }];
  const { unmount } = await show({ media_meta: { system: { event: 'disappearing' } }, reactions });
  expect(screen.getByText('Chai?')).toBeTruthy();
  expect(screen.queryByLabelText(/Fire/)).toBeNull();
  await unmount();

  const deleted = await show({ content: '', deleted_at: BASE.created_at });
  expect(screen.getByText('🚫 This message was deleted')).toBeTruthy();
  await deleted.unmount();

  await show({ delivery: 'failed' }, { mine: true, status: 'failed' });
  // The retry line takes the place of the time and ticks, so no tick may appear beside it.
  expect(screen.queryByText('✓')).toBeNull();
  await fireEvent.press(screen.getByText(/^Not sent/));
  expect(onRetry).toHaveBeenCalled();
});
