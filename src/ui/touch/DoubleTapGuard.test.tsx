/*
 * Renders the guard under fake timers and checks that a changed path and a `guardDoubleTap` call
 * both lay a square over the last noted touch, which is gone again 300 ms later.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { DoubleTapGuard, guardDoubleTap, noteTouch } from './DoubleTapGuard';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only when
 * the name begins with `mock`. It is read at each call, so a new value counts from the next
 * render.
 */
let mockPath = '/compose';
jest.mock('expo-router', () => ({ usePathname: () => mockPath }));

test('the place of the last touch is covered once the screen or the button has gone, and only for a moment', async () => {
  jest.useFakeTimers();
  const pass = () => act(() => jest.advanceTimersByTime(300));
  await render(<DoubleTapGuard />);
  await pass();
  expect(screen.toJSON()).toBeNull();
  noteTouch({ nativeEvent: { changedTouches: [{ pageX: 340, pageY: 800 }] } } as unknown as GestureResponderEvent);
  const changes = [
    async () => {
      mockPath = '/';
      await screen.rerender(<DoubleTapGuard />);
    },
    () => act(guardDoubleTap),
  ];
  for (const change of changes) {
    await change();
    // 340 - 24 = 316 and 800 - 24 = 776; the side is 2 * 24 = 48.
    expect(screen.toJSON()).toHaveStyle({ left: 316, top: 776, width: 48, height: 48 });
    await pass();
    expect(screen.toJSON()).toBeNull();
  }
  jest.useRealTimers();
});
