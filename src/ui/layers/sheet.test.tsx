/*
 * Drives SheetHost through real presses, back presses, a sign-out and drags, under fake timers. An
 * answer takes effect only once the leaving animation has ended, so the tests move the clock
 * between a press and its result. The queue of questions is module state that outlives a test,
 * which is why a test that leaves a sheet open closes it before it ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { runSignOutResets } from '@/core/session/signOutResets';
import { OverlayModal, overlayDepth } from './overlay';
import { SheetHost, sheet } from './sheet';

/**
 * 500 ms outlast both the 240 ms arrival and the 170 ms departure of a sheet.
 */
const settle = () => act(() => jest.advanceTimersByTime(500));
/**
 * The wait before the press lets the double-tap guard run out, or the tap would be swallowed; the
 * wait after it lets the sheet leave and its answer arrive.
 */
const press = async (label: string) => {
  await settle();
  await fireEvent.press(screen.getByText(label));
  await settle();
};
/**
 * With metrics given up front, SafeAreaProvider draws its children at once instead of waiting for
 * a native measurement that never comes in a test.
 */
const phone = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 24, right: 0, bottom: 0, left: 0 } };
const host = (
  <SafeAreaProvider initialMetrics={phone}>
    <GestureHandlerRootView>
      <SheetHost />
    </GestureHandlerRootView>
  </SafeAreaProvider>
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('questions wait for the host and for each other, and each gets its own answer', async () => {
  // Both are asked before any host is mounted, so they have to wait in the queue.
  const answers = [sheet.confirm({ title: 'Delete this post?', confirmLabel: 'Delete' }), sheet.confirm({ title: 'Sure?', cancelLabel: 'Stay' })];
  await render(host);
  expect(screen.queryByText('Sure?')).toBeNull();
  // The second half of the double tap that asked.
  await fireEvent.press(screen.getByText('Delete'));
  await settle();
  // The early press answered nothing: had it counted, the first question would be gone by now and
  // this one in its place.
  expect(screen.queryByText('Sure?')).toBeNull();
  await press('Delete');
  expect(screen.queryByText('Delete this post?')).toBeNull();
  await press('Stay');
  expect(await Promise.all(answers)).toEqual([true, false]);
  // Each overlay that was counted in has been counted out again.
  expect(overlayDepth()).toBe(0);
});

test('a question asked by a choice appears once the choices have gone', async () => {
  await render(host);
  const answer = jest.fn();
  await act(() =>
    sheet.actions({
      title: 'Post',
      options: [{ label: 'Block', destructive: true, onPress: async () => answer(await sheet.confirm({ title: 'Block Meher?' })) }],
    }),
  );
  await settle();
  // The sheet is already leaving at the second press, and a sheet takes only its first answer.
  await fireEvent.press(screen.getByText('Block'));
  await fireEvent.press(screen.getByText('Block'));
  // The option's onPress runs after the sheet has gone, so its question hasn't even been asked
  // yet.
  expect(screen.queryByText('Block Meher?')).toBeNull();
  await settle();
  expect(screen.queryByText('Post')).toBeNull();
  await press('OK');
  expect(answer.mock.calls).toEqual([[true]]);
});

test('back cancels the sheet, not the overlay beneath that listened later', async () => {
  const closeOverlay = jest.fn();
  const app = (onRequestClose: () => void) => (
    <>
      {host}
      <OverlayModal transparent onRequestClose={onRequestClose} />
    </>
  );
  // Starts with another handler, so that the later rerender brings a changed onRequestClose.
  const view = await render(app(() => {}));
  // Stays undefined until the promise settles, which tells a cancelled sheet (null) from one that
  // is still open.
  let chosen: string | null | undefined;
  await act(() => {
    void sheet.choose({ title: 'Leave?', buttons: [{ id: 'leave', label: 'Leave', tone: 'danger' }] }).then((id) => (chosen = id));
  });
  // The new handler makes the overlay listen again, now after the sheet did. Later back listeners
  // are called first, so order alone would favour the overlay.
  await view.rerender(app(closeOverlay));
  await act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
  expect(chosen).toBeNull();
  expect(closeOverlay).not.toHaveBeenCalled();
  // With the sheet gone, the same press reaches the overlay.
  await act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(closeOverlay).toHaveBeenCalledTimes(1);
});

test('a sign-out while a sheet closes drops its choice and leaves the next question alone', async () => {
  await render(host);
  const block = jest.fn();
  await act(() => sheet.actions({ title: 'Post', options: [{ label: 'Block', onPress: block }] }));
  await settle();
  await fireEvent.press(screen.getByText('Block'));
  // Block has been pressed but its sheet is still leaving. The reset empties the queue and the new
  // question takes first place, so the end of the old animation must neither run Block nor remove
  // the newcomer.
  await act(() => {
    runSignOutResets();
    sheet.actions({ title: 'Whose phone?', options: [] });
  });
  await settle();
  expect(block).not.toHaveBeenCalled();
  expect(screen.getByText('Whose phone?')).toBeTruthy();
  await press('Cancel');
});

test('an alert has one button', async () => {
  await render(host);
  const closed = jest.fn();
  // The void keeps the promise from act, which would otherwise wait for an answer that only the
  // press below can give.
  await act(() => void sheet.alert('How to play', 'Roast your friends.').then(closed));
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await press('Got it');
  // The confirm dialog beneath gives true; alert drops it and resolves with nothing.
  expect(closed).toHaveBeenCalledWith(undefined);
});

// The limits are 110 points and a speed of 900, and passing either closes: 100 at rest passes
// neither, 120 passes the first, 20 at 1000 the second.
test.each([
  ['100 points, slowly', 100, 0, true],
  ['120 points', 120, 0, false],
  ['a quick flick', 20, 1000, false],
])('a drag of %s', async (_, translationY, velocityY, stays) => {
  await render(host);
  await act(() => sheet.actions({ title: 'Post', options: [{ label: 'Copy link', onPress: () => {} }] }));
  await settle();
  await act(() =>
    fireGestureHandler(getByGestureTestId('sheet'), [
      { state: State.BEGAN, translationY: 0 },
      { state: State.ACTIVE, translationY, velocityY: 0 },
      { translationY, velocityY },
      { state: State.END, translationY, velocityY },
    ]),
  );
  await settle();
  expect(screen.queryByText('Post') !== null).toBe(stays);
  // An open sheet would stay first in the queue and meet the next case.
  if (stays) await press('Cancel');
});
